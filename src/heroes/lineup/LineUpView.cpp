/*
 * Fills ten cells and a combo list from the `HeroSet` that a subclass supplies, then runs the
 * highlight over the combos frame by frame. `refresh` rebuilds the page and restarts the cycle at
 * the first combo; a tap on a combo restarts it there with a longer hold. The cycle's indices
 * point into `combos`, so a new list must be followed by `startCycle`, which drops the old cycle.
 */
#include "heroes/lineup/LineUpView.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt.h"
#include "heroes/lineup/YLMateBtnList.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/roster/HeroSet.h"
#include "heroes/roster/YLCommonEvent.h"

#include <algorithm>

namespace {

constexpr int campBackground = 8;

// Compares the template's `mainId`, so heroes of different templates that share it all light up;
// an empty cell or a hero without a template never does.
bool showsMemberOf(const YLMateItem& cell, const MercComboVo& combo) {
    const MercInitCfgVo* kind = cell._vo ? templateOf(*cell._vo) : nullptr;
    return kind && std::ranges::count(combo.role_arr, kind->mainId) > 0;
}

} // namespace

void LineUpView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setBackgroundKey(campBackground);
    // Cells can be made only once their layout is loaded, so the page's own layout is set in the
    // callback.
    loadClass({YLMateItem::LAYOUT, YLMateBtn::LAYOUT}, {this, [this] { setUiRPath("yingling/yingling_mate.ui"); }});
}

void LineUpView::onInitView() {
    for (int number = 1; number <= 2 * cellsInGroup; ++number) {
        const Ref<YLMateItem> cell = cells.emplace_back(make<YLMateItem>());
        replaceElement(cell, q("_item_" + std::to_string(number)));
        cell->addTouchListener({this, &LineUpView::onTouch});
    }
    comboList = make<YLMateBtnList>();
    replaceElement(comboList, q("_list"));
    comboList->onSelect({this, [this](const MercComboVo* combo) { onComboTapped(combo); }});

    effect = make<ColorTxt>(t("_N_label_des").get());
    effect->name = "effect";
    effect->touchable = false;
}

void LineUpView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_POINT_CHANGE, {this, &LineUpView::showFigures});
    on.frame({this, &LineUpView::onFrame});
}

void LineUpView::refresh() {
    showGroup(MercBaseInfo::BATTLE_TEAM, 0);
    showGroup(MercBaseInfo::MATES, cellsInGroup);
    setShown("_crown", cells[0]->_vo && cells[0]->_vo->pos == MercBaseInfo::CAPTAIN_POS);
    showFigures();
    combos = heroes().combosInOrder();
    setShown("_noCombo", combos.empty());
    startCycle(0, ComboCycle::usualHold);
}

void LineUpView::showGroup(int state, int firstCell) {
    std::vector<MercBaseInfo> group = heroes().teamInOrder(state);
    // Heroes without a template are dropped before the cells are filled, so the others close up
    // without a gap.
    std::erase_if(group, [](const MercBaseInfo& hero) { return !templateOf(hero); });
    for (int i = 0; i < cellsInGroup; ++i)
        cells[firstCell + i]->setInfo(i < std::ssize(group) ? std::optional(group[i]) : std::nullopt);
}

void LineUpView::showCost(int cost, int cap) {
    setText("_N_label_cost_num", std::to_string(cost) + "/" + std::to_string(cap));
}

void LineUpView::showPoint(int point) {
    setText("_N_label_point", std::to_string(point));
}

void LineUpView::onTouch(TouchEvent& event) {
    for (const Touch* touch : event.getTouches(event.currentTarget))
        onCellTouch(static_cast<YLMateItem&>(*event.currentTarget), *touch);
}

void LineUpView::startCycle(int first, int hold) {
    cycle.reset();
    if (!combos.empty())
        cycle.emplace(static_cast<int>(combos.size()), first, hold);
    showCombo(cycle ? combos[first] : nullptr);
    showHighlight();
}

void LineUpView::onComboTapped(const MercComboVo* combo) {
    if (const auto found = std::ranges::find(combos, combo); found != combos.end())
        startCycle(static_cast<int>(found - combos.begin()), ComboCycle::chosenHold);
}

void LineUpView::onFrame() {
    if (!cycle)
        return;
    const int namedBefore = cycle->named();
    cycle->advance();
    // The list and the texts are set again only when a new combo reaches full strength; the
    // highlight changes with the frames.
    if (cycle->named() != namedBefore)
        showCombo(combos[cycle->named()]);
    showHighlight();
}

void LineUpView::showCombo(const MercComboVo* combo) {
    // Set before the list is filled, since each button compares its row with `_curCombo` to decide
    // on its frame.
    YLMateMgr::getInstance()._curCombo = combo;
    comboList->setItems(combos);
    setText("_N_label_title", combo ? combo->name : "");
    t("_N_label_title")->setColor(Color::StarColor(combo ? combo->star : 1));
    effect->setTxt(combo ? combo->effect : "");
}

void LineUpView::showHighlight() {
    for (const Ref<YLMateItem>& cell : cells)
        cell->set_choose(cycle && showsMemberOf(*cell, *combos[cycle->lit()]) ? cycle->strength() : 0);
}
