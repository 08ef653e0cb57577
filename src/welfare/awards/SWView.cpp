#include "welfare/awards/SWView.h"

#include "welfare/WelfareManager.h"
#include "welfare/awards/JLList.h"
#include "welfare/centre/WelfareRequest.h"

void SWView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({JLCellRender::LAYOUT}, {this, [this] { setUiRPath("welfare/welfare_jl.ui"); }});
}

void SWView::onInitView() {
    levelAward = make<JLCellRender>();
    targets = make<JLList>(3);
    replaceElement(levelAward, q("_levelAward"));
    replaceElement(targets, q("_targetList"));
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
    levelAward->setVisible(award != nullptr);
    if (award)
        levelAward->setData(AwardRow::of(*award));
}

void SWView::showTargets() {
    std::vector<AwardRow> rows;
    for (const WelfareCfg& target : WelfareManager::getInstance().getSWCfgs())
        rows.push_back(AwardRow::of(target));
    targets->setRows(std::move(rows));
}
