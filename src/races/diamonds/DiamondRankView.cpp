#include "races/diamonds/DiamondRankView.h"

#include "core/tables/LanguageConfig.h"
#include "pages/diamondActivities.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "summon/cards/YLCallRankList.h"

namespace {

constexpr int ownPlaceText = 1299, timeLeftText = 1309, unrankedText = 1827;

std::string measureLabel() {
    const int activityId = DiamondRankRewardManager::getInstance().currentSelectActivityId;
    const DiamondActivity* activity = diamondActivityWith(&DiamondActivity::id, activityId);
    return activity ? LanguageConfig::Get(activity->measureText) : "";
}

} // namespace

void DiamondRankView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({YLCallRankItem::LAYOUT}, {this, [this] { setUiRPath("yingling/zhaohuan/paihang.ui"); }});
}

void DiamondRankView::onInitView() {
    list = make<YLCallRankList>();
    replaceElement(list, q("_list"));
    setText("_N_lbl_pmbq", LanguageConfig::Get(ownPlaceText));
    setText("_N_lbl_jsbq_0", LanguageConfig::Get(timeLeftText));
}

void DiamondRankView::onActive() {
    ContentView::onActive();
    countdown.restart(t("_N_lbl_djs_0"));
    showRanking();
}

void DiamondRankView::awaitRanking(int rankType) {
    type = rankType;
    ranking.reset();
}

void DiamondRankView::updateInfo(const List<SCMD1306Node>& rows, int rankType) {
    if (rankType != type)
        return;
    ranking = diamondLines::rankingOf(rows);
    if (isActive())
        showRanking();
}

void DiamondRankView::showRanking() {
    if (!ranking) {
        setText("_N_lbl_mypm", "");
        return list->show({}, rankRules::ownLine(nullptr), measureLabel());
    }
    const int place = ranking->own.rank;
    setText("_N_lbl_mypm", place > 0 ? std::to_string(place) : LanguageConfig::Get(unrankedText));
    list->show(ranking->lines, ranking->own, measureLabel());
}
