/*
 * Shows the level award and the upgrade targets on the same layout as JLView. Each part has its
 * own notification and is redrawn by itself; becoming active redraws both from what the manager
 * holds. The target states are asked for when the page is built.
 */
#include "welfare/awards/SWView.h"

#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"

namespace {

constexpr ListSetup targetRows{
    .grid = {.row = 3, .rowSide = JLCellRender::rowHeight, .colSide = JLCellRender::rowWidth, .rowGap = 5},
    .isTween = true,
    .barGap = 10};

} // namespace

void SWView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    // The page's layout is set in the callback of the cell's, because onInitView makes a
    // JLCellRender straight away.
    loadClass({JLCellRender::LAYOUT}, {this, [this] { setUiRPath("welfare/welfare_jl.ui"); }});
}

void SWView::onInitView() {
    levelAward = make<JLCellRender>();
    targets = make<SWList>(targetRows, q("_targetList"));
    replaceElement(levelAward, q("_levelAward"));
    hide("_chargeAwards", "nothing");
    WelfareRequest::getInstance().requestSWInfo();
}

void SWView::listen(Listening& on) {
    on.notification(WelfareEvent::WELFARE_JL_CHANGE, {this, &SWView::showLevelAward});
    on.notification(WelfareEvent::WELFARE_SW_CHANGE, {this, &SWView::showTargets});
}

void SWView::onActive() {
    showLevelAward();
    showTargets();
}

void SWView::showLevelAward() {
    const WelfareAwardVo* award = WelfareManager::getInstance().getFixedAwardVo();
    // Without a level award the cell is hidden and keeps its old data.
    levelAward->setVisible(award != nullptr);
    if (award)
        levelAward->setData(AwardRow::of(*award));
}

void SWView::showTargets() {
    std::vector<AwardRow> rows;
    for (const WelfareCfg& target : WelfareManager::getInstance().getSWCfgs())
        rows.push_back(AwardRow::of(target));
    targets->data().update(rows, &AwardRow::id);
}
