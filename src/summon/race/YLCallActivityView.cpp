/*
 * Turns the prize rows of the running races into list items and rebuilds them whole on each
 * relevant change. Only the orange ranking is asked of the server, since the other rows merely
 * lead to their race's page. Its answer passes through the model, whose event carries the rank
 * type, and comes back here to redraw.
 */
#include "summon/race/YLCallActivityView.h"

#include "pages/ShowContentEvent.h"
#include "summon/cards/YLCallActivityList.h"
#include "summon/race/YLCallActivityCtrl.h"
#include "summon/race/YLCallActivityManager.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int orange = YLCallActivityManager::RANK_TYPE_ORANGE_CARDE;

void claim() {
    YLCallActivityCtrl::getInstance().reqReward(orange);
}

Prize prizeOf(const YLCallActivityCfgVo& row) {
    Prize prize{.id = row.id, .giftId = row.gift_id, .condition = row.condition};
    if (row.type != orange) {
        const int key = YLCallActivityManager::getKeyByRankType(row.type);
        prize.pressed = {nullptr, [key] { ShowContentEvent::send(ContentType::TYPE_YINGLING_CALL_ACTIVITY, key); }};
        return prize;
    }
    const YLCallActivityManager& races = YLCallActivityManager::getInstance();
    // The own place is -1 without an own row, and goes to the row's condition like that.
    const bool mayClaim = row.admits(races.getMyRankByType(orange)) && !races.hasGetReward(orange);
    prize.button = mayClaim ? Prize::Button::claim : Prize::Button::greyClaim;
    prize.pressed = &claim;
    if (const List<SCMD1306Node>* ranking = races.getListByType(orange))
        prize.winner = ranking->front().c_userName;
    return prize;
}

} // namespace

void YLCallActivityView::listen(Listening& on) {
    RacePrizesPage::listen(on);
    for (const auto change :
         {YLCallActivityManager::EVENT_RANK_LIST_BACK, YLCallActivityManager::EVENT_GET_REWARD_SUCC})
        on.event(YLCallActivityManager::getInstance(), change, {this, &YLCallActivityView::onRankingChanged});
}

void YLCallActivityView::showTime() {
    showTimeUntil(YLCallActivityManager::getAcitivityEndTime());
}

// Draws at once from what the model holds; later events redraw it.
void YLCallActivityView::onActive() {
    RacePrizesPage::onActive();
    showPrizes();
}

void YLCallActivityView::askServer() {
    YLCallActivityCtrl::getInstance().reqRank(orange);
}

// Other races' rankings arrive on the same events and change nothing on this page.
void YLCallActivityView::onRankingChanged(Event& event) {
    if (event.data.get<int>() == orange)
        showPrizes();
}

void YLCallActivityView::showPrizes() {
    const std::vector<int> running = WelfareManager::getInstance().activeIdList();
    std::vector<Prize> prizes;
    for (const YLCallActivityCfgVo* row : YLCallActivityManager::getInstance().getCfgListByIdList(running))
        prizes.push_back(prizeOf(*row));
    // Judged by the rows found, so a running activity without prizes counts as none. It has to
    // come before the move, which empties the vector.
    setShown("_noRace", prizes.empty());
    list->setItems(std::move(prizes), &Prize::id);
}
