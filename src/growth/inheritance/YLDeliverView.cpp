/*
 * Lets the player choose an heir, a giver and the parts to pass, and shows what would come of it.
 * The choice of heroes lives in `YLSelectManager`, the ticks and the automatic purchase live here.
 * Whatever changes ends in `showPlan`, which asks the rules for a new plan and redraws hint,
 * outcome, parts and price from it; `refresh` renews the two rows of heroes before that. The
 * button passes the ticks to `YLDeliverCtrl`, which calls back `playPassage`.
 */
#include "growth/inheritance/YLDeliverView.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "growth/inheritance/YLDeliverCtrl.h"
#include "growth/inheritance/YLDeliverList.h"
#include "growth/inheritance/YLDeliverMgr.h"
#include "heroes/roster/YLCommonEvent.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemEvent.h"
#include "items/bag/ItemManager.h"

using namespace YLSelectInstance;

namespace {

constexpr int diamondsText = 211;
constexpr std::pair<std::string_view, int> captions[] = {{"_L_label_title", 1590},
                                                         {"_N_label_good_2", 1501},
                                                         {"_N_label_cost_1", 216},
                                                         {"_N_label_cost_2", 1591},
                                                         {"_N_btn_sure", 1592}};

// Parts count from 0 and the layout's rows from 1: `ultimate` is "_mc_1" and `level`, the sixth,
// is "_mc_6".
std::string partRow(std::size_t part) {
    return "_mc_" + std::to_string(part + 1);
}

void write(TextField& label, const TextSegment& words) {
    label.setText(words.text);
    label.setColor(words.color);
}

} // namespace

void YLDeliverView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({EmblemMer::LAYOUT}, {this, [this] { setUiRPath("yingling/yingling_deliver.ui"); }});
}

void YLDeliverView::onInitView() {
    heirs = makeRow("_heirs", MERC_SELECT_DELIVER_MAIN);
    givers = makeRow("_givers", MERC_SELECT_DELIVER_SUB);
    heirLine = CentredLine(*t("_N_des1"));
    giverLine = CentredLine(*t("_N_des2"));
    for (const auto& [label, caption] : captions)
        setText(label, LanguageConfig::Get(caption));

    for (std::size_t part = 0; part < ticked.size(); ++part) {
        bindTouchEvent(partRow(part), {this, [this, part] { flipPart(part); }});
    }
    bindTouchEvent("_N_cost_touch", {this, &YLDeliverView::flipAutoBuy});
    bindTouchEvent("_N_btn_sure", {this, [this] { YLDeliverCtrl::getInstance().inherit(ticked, autoBuy); }});
}

Ref<YLDeliverList> YLDeliverView::makeRow(std::string_view placeholder, int mode) {
    const auto row = make<YLDeliverList>(q(placeholder), mode);
    row->name = placeholder;
    // Both rows list the same heroes, so `mode` is what tells whether the touched one is to be
    // heir or giver.
    row->onSelect({this, [this, mode](const MercBaseInfo& hero) { pick(mode, hero.mercId); }});
    return row;
}

void YLDeliverView::listen(Listening& on) {
    on.notification(YLCommonEvent::MERC_INFO_CHANGE, {this, &YLDeliverView::refresh});
    on.notification(ItemEvent::ITEM_CHANGE, {this, &YLDeliverView::showPlan});
}

void YLDeliverView::onActive() {
    ContentView::onActive();
    // The ids are taken once for each showing, so the heroes keep their places while their levels
    // and stars change.
    listed = idsOf(inheritanceRules::candidates());
    refresh();
}

void YLDeliverView::playPassage(int heirId, int giverId) {
    // The rows are made in `onInitView`, and the controller may call before that.
    if (!skin())
        return;
    if (const Ref<EquipMer> cell = heirs->cellOf(heirId))
        cell->PlayEffect(EquipMer::SUCCESS_RING);
    if (const Ref<EquipMer> cell = givers->cellOf(giverId))
        cell->PlayEffect(EquipMer::FAILURE_RING);
}

void YLDeliverView::refresh() {
    std::vector<MercBaseInfo> heroes;
    // A hero that has left the roster since the list was taken drops out here.
    for (const int mercId : listed)
        if (const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(mercId))
            heroes.push_back(*hero);
    heirs->setHeroes(heroes);
    givers->setHeroes(heroes);
    showPlan();
}

void YLDeliverView::showPlan() {
    // The ticks go in as the player set them. The plan leaves out those that the pair is not
    // offered, and `ticked` itself stays as it is.
    const InheritancePlan plan = inheritanceRules::plan(ticked);
    write(*t("_N_des3"), plan.hint);
    heirLine.show(plan.heirLine);
    giverLine.show(plan.giverLine);
    for (std::size_t part = 0; part < ticked.size(); ++part) {
        const auto row = q(partRow(part));
        // An empty text means that the part is not on offer. Without a valid pair that holds for
        // all of them, and just the hint remains.
        setShown(row, !plan.offers[part].text.empty());
        write(*t("_N_label_name", row), plan.offers[part]);
        setShown(q("_N_canvas_choose", row), ticked[part]);
    }
    showPrice(plan);
}

void YLDeliverView::showPrice(const InheritancePlan& plan) {
    // Without a template for the cost item, the icon and the name stay blank and the colour is
    // that of quality 1.
    const ItemCfg* item = ItemManager::getInstance().get_cfg(YLDeliverMgr::getInstance().getCostItemCfg());
    bitmap("_N_bitmap_icon")->loadFitted(item ? item->IconPath() : "");
    write(*t("_N_label_good"), {LanguageConfig::phrase("{0} x{1}", item ? item->name : "", plan.total),
                                Color::StarColor(item ? item->quality : 1)});
    write(*t("_N_label_goodhave"),
          {std::to_string(plan.owned), plan.owned >= plan.total ? Color::COLOR_GREEN : Color::COLOR_RED});
    // The diamonds are shown whether or not the automatic purchase is on, so the player can weigh
    // it first.
    setText("_N_label_cost", std::to_string(plan.autoCost) + LanguageConfig::Get(diamondsText));
}

void YLDeliverView::pick(int mode, int mercId) {
    YLSelectManager::getInstance().setSelectArr(mode, {mercId});
    // The ticks were meant for the former pair. They are cleared before `refresh`, which would
    // otherwise draw the new pair's plan with them.
    ticked.reset();
    refresh();
}

void YLDeliverView::flipPart(std::size_t part) {
    ticked.flip(part);
    showPlan();
}

void YLDeliverView::flipAutoBuy() {
    // The plan does not depend on this switch, so its mark is all that needs redrawing.
    autoBuy = !autoBuy;
    setShown("_N_canvas_auto", autoBuy);
}
