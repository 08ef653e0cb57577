/*
 * Lists the heroes in the bag with their ticks, and sends the ticked ones to be decomposed. The
 * described hero and the ticks are separate: YLCailiaoMgr keeps the id of the first, `decomposing`
 * the others. A tap on a cell changes both, the select button just the ticks.
 */
#include "growth/bag/YLBagDecomposeView.h"

#include "growth/materials/decomposeRules.h"
#include "growth/materials/decomposing.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/roster/YLStartManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

namespace {

int& shownHeroId() {
    return YLCailiaoMgr::getInstance()._curDeCompose;
}

const MercBaseInfo* shownHero() {
    return YLStartManager::getInstance().getBaseInfoByMercId(shownHeroId());
}

BagEntry entryOf(const MercBaseInfo& hero) {
    BagEntry entry = BagEntry::ofHero(hero.mercId, templateOf(hero));
    entry.badge = "Lv." + std::to_string(hero.mercLv);
    entry.isTicked = decomposing::isSelected(hero.mercId);
    return entry;
}

void showDetails() {
    if (shownHero())
        YLZiLiaoManager::getInstance().setCurMecrId(shownHeroId());
}

} // namespace

void YLBagDecomposeView::onInitView() {
    bindTouchEvent("_N_btn_select", {this, [this] { setAll(!selectsAll); }});
    // The callback clears the ticks and puts the select button back to its unselected state.
    bindTouchEvent("_N_btn_use_2", {this, [this] { decomposing::request({this, [this] { setAll(false); }}); }});
    bindToDescribed("_N_btn_detail", {this, [] { showDetails(); }});
}

std::vector<BagEntry> YLBagDecomposeView::listEntries() {
    // Comes first because the count below and the ticks of the entries read the same selection,
    // which may still hold heroes that are gone or locked.
    decomposing::dropGoneAndLocked();
    const int selected = decomposing::selectedCount();
    setText("_N_label_fjnum", selected > 0 ? std::to_string(selected) : "");
    setShown("_N_canvas_fjnum", selected > 0);

    const std::vector<MercBaseInfo> heroes = decomposeRules::heroesInBag();
    // If the described hero is not in the bag, the first one takes its place; an empty bag leaves
    // the id alone.
    if (!heroes.empty() && std::ranges::count(heroes, shownHeroId(), &MercBaseInfo::mercId) == 0)
        shownHeroId() = heroes.front().mercId;
    std::vector<BagEntry> entries;
    for (const MercBaseInfo& hero : heroes)
        entries.push_back(entryOf(hero));
    return entries;
}

std::optional<BagPage::Description> YLBagDecomposeView::describe() const {
    const MercBaseInfo* hero = shownHero();
    const MercInitCfgVo* kind = hero ? templateOf(*hero) : nullptr;
    if (!kind)
        return std::nullopt;
    return Description{entryOf(*hero), kind->name, Color::StarColor(kind->star), kind->candi,
                       decomposeRules::verdict(*hero)};
}

void YLBagDecomposeView::choose(int mercId) {
    shownHeroId() = mercId;
    // A second tap on the same hero takes its tick away but leaves it described. BagPage redraws
    // after this returns.
    if (const MercBaseInfo* hero = shownHero())
        decomposing::toggle(*hero);
}

void YLBagDecomposeView::setAll(bool isOn) {
    // Remembers the last use of the button and is not derived from the ticks, so ticking heroes
    // one by one leaves it unchanged.
    selectsAll = isOn;
    decomposing::setAll(isOn, decomposeRules::heroesInBag());
    setText("_N_btn_select", decomposing::selectAllCaption(isOn));
    updateInfo();
}
