// The summon races: the rank lists that pages have asked for since the login, and the table of prizes.
// One for the whole run.
#pragma once

#include "core/tables/Table.h"
#include "summon/race/YLCallActivityCfgVo.h"
#include "summon/race/rankRules.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class YLCallActivityManager : public Model<YLCallActivityManager> {
public:
    // Sent on the model, with the rank type.
    static constexpr std::string_view EVENT_RANK_LIST_BACK = "event_rank_list_back";
    static constexpr std::string_view EVENT_GET_REWARD_SUCC = "event_get_reward_succ";

    // The last is no race of its own: it names who first drew an orange card, and only its prize is claimed by hand.
    static constexpr int RANK_TYPE_PURPLE_CARDE = 6, RANK_TYPE_TIMES = 7, RANK_TYPE_STAR_NUMS = 8,
                         RANK_TYPE_ORANGE_CARDE = 9;
    static constexpr int ACTIVITY_ID_PURPLE = 48, ACTIVITY_ID_TIMES = 49, ACTIVITY_ID_STAR_NUMS = 50;

    YLCallActivityManager();

    // Between a race's page, its ranking and its activity; -1 for anything else.
    static int getKeyByRankType(int rankType);
    static int getRankTypeByKey(int key);
    static int getAcitiveIDByKey(int key);

    static double getAcitivityEndTime(); // of the first race that runs, in server seconds; -1 while none does

    void setRankList(SCMD1306 record); // without an own row in it, the earlier one stays
    const List<SCMD1306Node>* getListByType(int rankType) const;
    const SCMD1306Node* getMyRankVoByType(int rankType) const;
    int getMyRankByType(int rankType) const; // -1 without an own row

    bool hasGetReward(int rankType) const;
    void setHasGetReward(int rankType, bool taken);

    // In the order of the activities and then of the file, each row once.
    std::vector<const YLCallActivityCfgVo*> getCfgList(int activityId) const {
        return getCfgListByIdList({activityId});
    }
    std::vector<const YLCallActivityCfgVo*> getCfgListByIdList(const std::vector<int>& activityIds) const;

private:
    ForLogin<std::map<int, List<SCMD1306Node>>> lists; // all three by rank type
    ForLogin<std::map<int, SCMD1306Node>> ownRows;
    ForLogin<std::map<int, bool>> prizesTaken;
    Table<std::vector<YLCallActivityCfgVo>> prizes;
};
