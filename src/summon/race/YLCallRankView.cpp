/*
 * Shows one race's ranking, with everything derived from the page's key: the rank type for the
 * request and the rows, the activity for the time, and the caption of the score. The request's
 * answer lands in the model, and its event leads back to showRanking, which reads all of it anew.
 */
#include "summon/race/YLCallRankView.h"

#include "core/display/PopKey.h"
#include "core/tables/LanguageConfig.h"
#include "summon/cards/YLCallRankList.h"
#include "summon/race/YLCallActivityCtrl.h"
#include "summon/race/YLCallActivityManager.h"

namespace {

std::string_view scoreCaption(int key) {
    switch (key) {
    case PopKey::YL_CALL_ACTIVITY_PURPLE_CARD_RANK: return "新抽紫卡数";
    case PopKey::YL_CALL_ACTIVITY_TIMES_RANK: return "召唤次数";
    case PopKey::YL_CALL_ACTIVITY_STAR_NUMS_RANK: return "所抽卡牌总星数";
    default: return {};
    }
}

} // namespace

void YLCallRankView::listen(Listening& on) {
    RaceRankingPage::listen(on);
    on.event(YLCallActivityManager::getInstance(), YLCallActivityManager::EVENT_RANK_LIST_BACK,
             {this, &YLCallRankView::onRankingChanged});
}

void YLCallRankView::showTime() {
    showTimeOf(YLCallActivityManager::getAcitiveIDByKey(key));
}

// Shows the rows kept from an earlier answer, if there are some, without waiting for the next
// event.
void YLCallRankView::onActive() {
    RaceRankingPage::onActive();
    showRanking();
}

void YLCallRankView::askServer() {
    YLCallActivityCtrl::getInstance().reqRank(YLCallActivityManager::getRankTypeByKey(key));
}

void YLCallRankView::onRankingChanged(Event& event) {
    // The event carries a rank type and not a key, so the key is translated before comparing.
    if (event.data.get<int>() == YLCallActivityManager::getRankTypeByKey(key))
        showRanking();
}

void YLCallRankView::showRanking() {
    const YLCallActivityManager& races = YLCallActivityManager::getInstance();
    const int rankType = YLCallActivityManager::getRankTypeByKey(key);
    showOwnPlace(races.getMyRankByType(rankType), LanguageConfig::phrase("无"));

    std::vector<RankLine> lines;
    // Null while no list of this type is held; the own line is shown all the same.
    if (const List<SCMD1306Node>* rows = races.getListByType(rankType))
        for (const SCMD1306Node& row : *rows)
            lines.push_back(rankRules::lineOf(row));
    list->show(lines, rankRules::ownLine(races.getMyRankVoByType(rankType)), LanguageConfig::phrase(scoreCaption(key)));
}
