/*
 * Shows the ranking of one type, or an empty list until it has come. `awaitRanking` sets the type,
 * `askServer` requests it, and `updateInfo` keeps the reply and draws it. The time left and the
 * caption of the measured value come from the activity in `currentSelectActivityId`, not from the
 * type.
 */
#include "races/diamonds/DiamondRankView.h"

#include "core/tables/LanguageConfig.h"
#include "pages/diamondActivities.h"
#include "races/diamonds/DiamondRankRewardController.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "summon/cards/YLCallRankList.h"

namespace {

constexpr int unrankedText = 1827;

std::string measureLabel() {
    const int activityId = DiamondRankRewardManager::getInstance().currentSelectActivityId;
    const DiamondActivity* activity = diamondActivityWith(&DiamondActivity::id, activityId);
    return activity ? LanguageConfig::Get(activity->measureText) : "";
}

} // namespace

void DiamondRankView::showTime() {
    // With no activity chosen the id is 0, and the time is left untouched.
    if (const int openedLast = DiamondRankRewardManager::getInstance().currentSelectActivityId)
        showTimeOf(openedLast, LanguageConfig::Get(diamondLines::overText));
}

void DiamondRankView::onActive() {
    RaceRankingPage::onActive();
    showRanking();
}

void DiamondRankView::askServer() {
    DiamondRankRewardController::getInstance().requestRanking(type);
}

void DiamondRankView::awaitRanking(int rankType) {
    type = rankType;
    ranking.reset();
}

void DiamondRankView::updateInfo(const List<SCMD1306Node>& rows, int rankType) {
    // After a quick change from type 3 to type 5, the late reply for 3 ends here and cannot
    // replace the awaited one.
    if (rankType != type)
        return;
    ranking = diamondLines::rankingOf(rows);
    // A page that is not active only keeps the ranking; `onActive` draws it later.
    if (isActive())
        showRanking();
}

void DiamondRankView::showRanking() {
    if (!ranking) {
        setText("_N_lbl_mypm", "");
        return list->show({}, rankRules::ownLine(nullptr), measureLabel());
    }
    showOwnPlace(ranking->own.rank, LanguageConfig::Get(unrankedText));
    list->show(ranking->lines, ranking->own, measureLabel());
}
