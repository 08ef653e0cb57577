/*
 * Lists the prizes of the activity in `currentSelectActivityId`, with the time it has left. That
 * id is read from the model at each step and not kept in the page, so one page serves whichever
 * activity was opened last.
 */
#include "races/diamonds/DiamondRankRewardView.h"

#include "core/tables/LanguageConfig.h"
#include "pages/ShowContentEvent.h"
#include "pages/diamondActivities.h"
#include "races/diamonds/DiamondRankRewardManager.h"
#include "races/diamonds/diamondLines.h"
#include "summon/cards/YLCallActivityList.h"

namespace {

// It looks the activity up at the press, not when the rows are made; an id that the table lacks
// does nothing.
void openRanking() {
    const int activityId = DiamondRankRewardManager::getInstance().currentSelectActivityId;
    if (const DiamondActivity* activity = diamondActivityWith(&DiamondActivity::id, activityId))
        ShowContentEvent::send(activity->rankPage, activity->rankKey);
}

} // namespace

void DiamondRankRewardView::showTime() {
    showTimeOf(DiamondRankRewardManager::getInstance().currentSelectActivityId,
               LanguageConfig::Get(diamondLines::overText));
}

void DiamondRankRewardView::onActive() {
    RacePrizesPage::onActive();
    const DiamondRankRewardManager& model = DiamondRankRewardManager::getInstance();
    std::vector<Prize> prizes;
    // The first place can serve as the row's id because the prize table holds it just once for
    // each activity.
    for (const DiamondRankRewardVo& band : model.getOneActivityArr(model.currentSelectActivityId))
        prizes.push_back({.id = band.minRank, .giftId = band.libaoId, .condition = band.desc, .pressed = &openRanking});
    list->setItems(std::move(prizes), &Prize::id);
}
