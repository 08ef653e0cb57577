/*
 * Keeps what the server has told about each ranking (the list, the player's own row and whether
 * the prize is taken) and finds the prizes in the table. setRankList stores a reply and then
 * dispatches an event with the ranking's type, upon which listeners read the new state through the
 * getters. A small table links page key, ranking and activity, so that each can be found from
 * another.
 */
#include "summon/race/YLCallActivityManager.h"

#include "core/display/PopKey.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "welfare/WelfareManager.h"

#include <algorithm>

namespace {

using Manager = YLCallActivityManager;

struct Race {
    int key, rankType, activityId;
};

// The order counts: getAcitivityEndTime answers with the first race in this table that has begun.
constexpr Race races[] = {
    {PopKey::YL_CALL_ACTIVITY_PURPLE_CARD_RANK, Manager::RANK_TYPE_PURPLE_CARDE, Manager::ACTIVITY_ID_PURPLE},
    {PopKey::YL_CALL_ACTIVITY_TIMES_RANK, Manager::RANK_TYPE_TIMES, Manager::ACTIVITY_ID_TIMES},
    {PopKey::YL_CALL_ACTIVITY_STAR_NUMS_RANK, Manager::RANK_TYPE_STAR_NUMS, Manager::ACTIVITY_ID_STAR_NUMS},
};

Race raceWith(int Race::*column, int value) {
    const auto found = std::ranges::find(races, value, column);
    // A value that is not in the table gives -1 in each column, so the three lookups built on this
    // return -1 for an unknown key or ranking.
    return found != std::end(races) ? *found : Race{-1, -1, -1};
}

} // namespace

YLCallActivityManager::YLCallActivityManager()
    : prizes([] {
          return XMLParser::parseItemToArray<YLCallActivityCfgVo>({"yl_call_active.xml", "item"}, {"activity_id_list"});
      }) {}

int YLCallActivityManager::getKeyByRankType(int rankType) {
    return raceWith(&Race::rankType, rankType).key;
}

int YLCallActivityManager::getRankTypeByKey(int key) {
    return raceWith(&Race::key, key).rankType;
}

int YLCallActivityManager::getAcitiveIDByKey(int key) {
    return raceWith(&Race::key, key).activityId;
}

double YLCallActivityManager::getAcitivityEndTime() {
    for (const Race& race : races)
        if (const auto* notice = WelfareManager::getInstance().getHDByType(race.activityId);
            WelfareManager::isBegin(notice))
            return notice->endTime;
    return -1;
}

void YLCallActivityManager::setRankList(SCMD1306 record) {
    const int rankType = record.a_type.value;
    // The player's own row is taken before the empty places are filled and the list is moved away.
    // The record comes by value because these steps change it.
    if (const std::optional<SCMD1306Node> own = rankRules::takeOwnRow(record.c_rankList))
        ownRows[rankType] = *own;
    rankRules::fillEmptyPlaces(record.c_rankList);
    lists[rankType] = std::move(record.c_rankList);
    prizesTaken[rankType] = record.hasGetReward();
    // Sent last, so that a listener finds the list, the own row and the prize flag already in
    // place.
    dispatchEventWith(EVENT_RANK_LIST_BACK, rankType);
}

const List<SCMD1306Node>* YLCallActivityManager::getListByType(int rankType) const {
    return findIn(lists, rankType);
}

const SCMD1306Node* YLCallActivityManager::getMyRankVoByType(int rankType) const {
    return findIn(ownRows, rankType);
}

int YLCallActivityManager::getMyRankByType(int rankType) const {
    const SCMD1306Node* own = getMyRankVoByType(rankType);
    // Without a row of the player's own the rank is -1, which cannot be mistaken for a place.
    return own ? own->a_rank.value : -1;
}

bool YLCallActivityManager::hasGetReward(int rankType) const {
    // A ranking not heard of yet counts as not taken.
    const bool* taken = findIn(prizesTaken, rankType);
    return taken && *taken;
}

void YLCallActivityManager::setHasGetReward(int rankType, bool taken) {
    // This works without a stored list too, so the error reaction can set the flag before a
    // ranking has arrived.
    prizesTaken[rankType] = taken;
    dispatchEventWith(EVENT_GET_REWARD_SUCC, rankType);
}

std::vector<const YLCallActivityCfgVo*>
YLCallActivityManager::getCfgListByIdList(const std::vector<int>& activityIds) const {
    std::vector<const YLCallActivityCfgVo*> rows;
    // The rows follow the order of the ids and, within an id, that of the table. For the ids 7 and
    // 9, a row listed under both appears once, among those of 7. Ids of 0 or less match nothing.
    for (const int id : activityIds)
        for (const YLCallActivityCfgVo& row : *prizes)
            if (id > 0 && std::ranges::count(row.activity_id_list, id) > 0 && std::ranges::count(rows, &row) == 0)
                rows.push_back(&row);
    return rows;
}
