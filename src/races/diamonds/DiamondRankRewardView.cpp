#include "races/diamonds/DiamondRankRewardView.h"

#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "pages/diamondActivities.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "summon/cards/YLCallActivityList.h"

namespace {

constexpr int timeLeftText = 1309;

void openRanking() {
    const int activityId = DiamondRankRewardManager::getInstance().currentSelectActivityId;
    if (const DiamondActivity* activity = diamondActivityWith(&DiamondActivity::id, activityId))
        ShowContentEvent::send(activity->rankPage, activity->rankKey);
}

} // namespace

void DiamondRankRewardView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({YLCallActivityItem::LAYOUT}, {this, [this] { setUiRPath("yingling/zhaohuan/huodong.ui"); }});
}

void DiamondRankRewardView::onInitView() {
    list = make<YLCallActivityList>();
    replaceElement(list, q("_list"));
    setText("_N_lbl_jsbq", LanguageConfig::Get(timeLeftText));
}

void DiamondRankRewardView::onActive() {
    ContentView::onActive();
    countdown.restart(t("_N_lbl_djs"));

    DiamondRankRewardManager& model = DiamondRankRewardManager::getInstance();
    std::vector<Prize> prizes;
    for (const DiamondRankRewardVo& band : model.getOneActivityArr(model.currentSelectActivityId))
        prizes.push_back({.id = band.minRank, .giftId = band.libaoId, .condition = band.desc, .pressed = &openRanking});
    list->setItems(std::move(prizes), &Prize::id);
}
