#include "core/notify/GameDispatcher.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/lineup/YLMateMgr.h"
#include "heroes/picker/YLFilterHelper.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "home/sources/VipSource.h"
#include "items/bag/LendingSource.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using namespace YLSelectInstance;

struct Roster : PracticeTest {
    Roster() {
        for (const char* name : {"merc_info_change", "merc_exinfo_change", "merc_lv_change"})
            GameDispatcher::addNotify(name, {this, [this, name] { heard.push_back(name); }});
        connect();
        roster.dispose();
        YLStartController::getInstance().initMercInfo();
        game.settle();
    }

    std::vector<std::string> push(int cmd, const Message& record) {
        heard.clear();
        game.session().send(cmd, record);
        game.settle();
        return heard;
    }

    static std::vector<int> ids(const std::vector<MercBaseInfo>& heroes) {
        std::vector<int> mercIds;
        for (const MercBaseInfo& hero : heroes)
            mercIds.push_back(hero.mercId);
        return mercIds;
    }

    YLStartManager& roster = YLStartManager::getInstance();
    std::vector<std::string> heard;
};

TEST_F(Roster, AnswersAboutTheTeamThatTheServerSent) {
    EXPECT_THAT(ids(roster.getTeamMember(1)), ElementsAre(1, 2, 3));
    EXPECT_THAT(roster.getMerInitValuesByKey("resId"), ElementsAre(1651, 106, 101, 101));
    EXPECT_EQ(roster.getTeamAvgLv(1), 16); // 18, 17 and 14
    EXPECT_EQ(roster.getTeamAvgLv(2), 0);
    EXPECT_EQ(roster.get_now_cost(), 8 + 8 + 5);
    EXPECT_EQ(roster.getLvLimit({.mercCfgId = 101, .tupoNum = 2}), 150);
    EXPECT_EQ(roster.getLvLimit({.mercCfgId = 999}), 0);
}

TEST_F(Roster, BaseRecordsCountOnlyAfterExtendedOnes) {
    const SCMD1500 list{{{.a_mercId = 9, .b_mercCfgId = 101, .c_lv = 1}}};
    const SCMD1501 extended{{{.a_mercId = 9}}};
    roster.dispose();
    EXPECT_THAT(push(1500, list), IsEmpty());
    EXPECT_THAT(roster.getMercArr(), IsEmpty());
    EXPECT_THAT(push(1501, extended), ElementsAre("merc_exinfo_change"));
    EXPECT_THAT(push(1500, list), ElementsAre("merc_info_change"));
    EXPECT_THAT(push(1501, extended), ElementsAre("merc_exinfo_change", "merc_info_change"));
    EXPECT_THAT(push(1500, SCMD1500{{{.a_mercId = 9, .c_lv = 2}}}), ElementsAre("merc_lv_change", "merc_info_change"));

    EXPECT_THAT(push(1502, SCMD1502{{{9}}}), ElementsAre("merc_info_change"));
    EXPECT_FALSE(roster.getBaseInfoByMercId(9) || roster.getExInfoByMercId(9));
}

TEST_F(Roster, SortsTheLineUpFirstAndLentHeroesLast) {
    struct Guild : LendingSource {
        int secondsOnLoan(int mercId) const override { return mercId == 8; }
    } guild;
    LendingSource::provide(&guild);
    const std::vector<MercBaseInfo> heroes{
        {8, 108, 99, 1, 1}, {7, 103, 5},        {6, 104, 5},       {5, 101, 5},
        {4, 102, 6},        {3, 108, 99, 2, 2}, {2, 108, 9, 1, 4}, {1, 102, 1, 1, 3},
    };
    EXPECT_THAT(ids(YLSortHelper::sorted(heroes)), ElementsAre(1, 2, 3, 4, 5, 6, 7, 8));
}

TEST_F(Roster, AModeOffersWhatItsRivalsHaveNotChosen) {
    YLSelectManager& choices = YLSelectManager::getInstance();
    choices.setTYPE(MERC_SELECT_SUB);
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SUB), ElementsAre(2, 3));
    EXPECT_THAT(ids(YLFilterHelper::getMercs(MERC_SELECT_MATE)), ElementsAre(4));
    EXPECT_THAT(ids(YLFilterHelper::getMercs(MERC_SELECT_EQUIP, {.hasMain = false})), ElementsAre(2, 3, 4));
    EXPECT_THAT(ids(YLFilterHelper::getMercs(MERC_SELECT_EQUIP, {.hasBattle = false})), ElementsAre(4));

    push(1502, SCMD1502{{{2}}});
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SUB), ElementsAre(3));
}

TEST_F(Roster, AccountLevelsGrantCostEnergyAndMateSlots) {
    const YLChuzhanManager& levels = YLChuzhanManager::getInstance();
    EXPECT_EQ(levels.get_cost_by_lv(18), 47);
    EXPECT_EQ(levels.getPower(29, 31), 30 + 40);
    struct Vip : VipSource {
        std::optional<int> privilegeLimit(int type) const override { return type == 12 ? 5 : 0; }
    } vip;
    VipSource::provide(&vip);
    EXPECT_EQ(levels.get_cost_by_lv(18), 52);
    EXPECT_EQ(levels.get_cost_by_lv(101), 0);

    for (const int level : {24, 25}) {
        YLMateCtrl::getInstance().onLevelReached(level);
        EXPECT_EQ(YLMateMgr::getInstance()._mainpageBlick, level == 25);
    }
}

} // namespace
