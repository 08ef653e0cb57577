/*
 * Checks the rules by which a hero may join the team or the mates, and what account levels grant.
 * The account's level is shared state that decides the cost cap and the mate slots, so the table
 * test sets it before asking.
 */
#include "heroes/HeroesTest.h"
#include "heroes/lineup/YLCheckHelper.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/lineup/YLMateMgr.h"
#include "support/vipStanding.h"

namespace {

using namespace kinds;
using TeamRules = HeroesTest;

TEST_F(TeamRules, RefuseTooDearATeamATwinAndAMateWithoutASlot) {
    // The team costs 8 + 14 + 8, and the cap is the level + 29.
    own({{1, guard, 1, 1, 1},
         {2, vesper, 1, 1, 2},
         {3, zephyr, 1, 1, 3},
         {4, isolde, 1, 2, 4},
         {5, bramble},
         {6, zephyr},
         {7, isolde}});
    // Bramble makes the cost 30 + 5 = 35, which level 6 just allows with 6 + 29. As captain Isolde
    // replaces Guard, so 30 - 8 + 11 = 33 fits level 4 and not level 3.
    const struct {
        int mode, level, hero;
        std::string refusal;
    } cases[] = {
        {MERC_SELECT_SUB, 6, 5, ""}, // exactly the cap
        {MERC_SELECT_SUB, 5, 5, text(116)},
        {MERC_SELECT_SUB, 20, 6, text(117) + "Zephyr"},
        {MERC_SELECT_SUB, 20, 4, ""},
        {MERC_SELECT_MAIN, 4, 4, ""}, // the old captain's cost leaves with him
        {MERC_SELECT_MAIN, 3, 4, text(114)},
        {MERC_SELECT_MAIN, 101, 2, ""}, // a member is not tested, even at a cap of 0
        {MERC_SELECT_MAIN, 20, 7, text(115) + "Queen Isolde"},
        {MERC_SELECT_MATE, 25, 5, ""},
        {MERC_SELECT_MATE, 24, 5, text(1204)},
        {MERC_SELECT_MATE, 25, 2, text(119) + "Count Vesper"},
        {MERC_SELECT_SHENGJI_MAIN, 1, 6, ""},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        AccountInfo::level = c.level;
        // With false the check lets even a refused hero pass, and without a warning.
        EXPECT_TRUE(YLCheckHelper::check(c.mode, c.hero, false));
        EXPECT_EQ(YLCheckHelper::check(c.mode, c.hero, true), c.refusal.empty());
        EXPECT_EQ(takeWarning(), c.refusal);
    }

    // With Isolde these make five mates, and a sixth finds no seat.
    controller.setMercBase({{8, pip, 1, 2, 5}, {9, tansy, 1, 2, 6}, {10, marina, 1, 2, 7}, {11, quill, 1, 2, 8}});
    EXPECT_EQ(YLCheckHelper::refusal(MERC_SELECT_MATE, 6), text(113));
}

TEST_F(TeamRules, AccountLevelsGrantCostEnergyAndMateSlots) {
    const YLChuzhanManager& levels = YLChuzhanManager::getInstance();
    EXPECT_EQ(levels.get_cost_by_lv(18), 47);
    // Two levels are gained on the way from 29 to 31, with 10 for each.
    EXPECT_EQ(levels.getPower(29, 31), 10 + 10);
    setVipStanding(1, {{VIPTypeDefine::VIP_PRIVILEGE_EXTRA_COST, 5}});
    EXPECT_EQ(levels.get_cost_by_lv(18), 52);
    // A level outside the table gives 0, and the extra 5 is not added to it.
    EXPECT_EQ(levels.get_cost_by_lv(101), 0);

    for (const int level : {24, 25}) {
        YLMateCtrl::getInstance().onLevelReached(level);
        EXPECT_EQ(YLMateMgr::getInstance()._mainpageBlick, level == 25);
    }
}

} // namespace
