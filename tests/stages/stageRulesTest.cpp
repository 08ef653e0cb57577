/*
 * Checks the plain rules behind the stage screens by calling them directly, with no login, page or
 * server. Inputs are plain numbers or small records, and no test depends on another. The figures
 * sit where a rule changes its answer, such as a rate of 99 against 100 or six level-ups against
 * seven.
 */
#include "battle/run/MSSceneManger.h"
#include "stages/info/keyMazeRules.h"
#include "stages/map/flagRules.h"
#include "stages/result/resultRules.h"
#include "stages/trial/trialRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

// With isHideOpen set, hideExplorationRate picks the flag while the text still shows searchRate: 5
// searched and 100 hidden give copy_icon_qizi2 and "5%". Type 7 has its own flag and no crown,
// even at quality 3.
TEST(FlagRules, TheFlagTellsTheSearchAndTheCrownTheQuality) {
    struct {
        CopyVo copy;
        CopyProgress made;
        std::string_view flag, crown, rate;
    } cases[] = {
        {{.quality = 4}, {}, "copy_icon_qizi3", "", "NEW!!"},
        {{.quality = 1}, {.searchRate = 99}, "copy_icon_qizi3", "copy_icon_yhg", "99%"},
        {{.quality = 2}, {.searchRate = 100}, "copy_icon_qizi2", "copy_icon_jhg", "100%"},
        {{}, {.searchRate = 100, .hideExplorationRate = 99, .isHideOpen = true}, "copy_icon_qizi", "", "100%"},
        {{}, {.searchRate = 5, .hideExplorationRate = 100, .isHideOpen = true}, "copy_icon_qizi2", "", "5%"},
        {{.type = 7, .quality = 3}, {}, "ysmg_icon_ta01", "", "NEW!!"},
        {{.type = 7, .quality = 3}, {.searchRate = 40}, "ysmg_icon_ta01", "", ""},
    };
    for (const auto& c : cases)
        EXPECT_EQ(std::tuple(flagRules::flagOf(c.copy, c.made), flagRules::crownOf(c.copy),
                             flagRules::rateText(c.copy, c.made)),
                  std::tuple(c.flag, c.crown, std::string(c.rate)));
}

TEST(KeyMazeRules, ListsTheSevenFloorsBelowInColoursThatRepeat) {
    EXPECT_THAT(keyMazeRules::floorsBelow(1), IsEmpty());
    EXPECT_THAT(keyMazeRules::floorsBelow(-3), IsEmpty());
    EXPECT_THAT(keyMazeRules::floorsBelow(8), ElementsAre(1, 2, 3, 4, 5, 6, 7));
    EXPECT_THAT(keyMazeRules::floorsBelow(15), ElementsAre(8, 9, 10, 11, 12, 13, 14));
    // Floors 2 and 11 share a green, so the colours must start again between them.
    for (const auto& [floor, colour] : {std::pair{2, 0x00FF00u}, {3, 0x0000FFu}, {10, 0xFF0000u}, {11, 0x00FF00u}})
        EXPECT_EQ(keyMazeRules::colourOf(floor), colour) << floor;
}

TEST(ResultRules, TheBarAndTheRewardsTakeTheirPlaces) {
    EXPECT_EQ(resultRules::barWidth(0, 1000), 0);
    // 1 of 1000 would be 0.18 of the 180 wide bar, so a small share is raised to 5.
    EXPECT_EQ(resultRules::barWidth(1, 1000), 5);
    // 2,000,000,000 * 180 does not fit in 32 bits, so the share needs wider arithmetic.
    EXPECT_EQ(resultRules::barWidth(2'000'000'000, 4'000'000'000), 90);
    EXPECT_EQ(resultRules::barWidth(1000, 1000), 180);
    EXPECT_EQ(resultRules::barWidth(7, 0), 0);
    // From two level-ups on, each further one adds 30 until six: 485 + 4 * 30 = 605.
    for (const auto& [levelUps, top] : {std::pair{0, 415}, {1, 485}, {2, 485}, {3, 515}, {6, 605}, {7, 605}})
        EXPECT_EQ(resultRules::rewardsTop(levelUps), top) << levelUps;
}

TEST(ResultRules, OnlyTheRoomBattleHasAScoreAmongItsGoods) {
    SCMD2003 result;
    // The later of the two 30000 entries is the score, and both leave the goods.
    result.k_goods = {{30000, 12}, {7, 2}, {30000, 35}};
    result.g_crystal = 5;
    result.a_fightType = 14;
    EXPECT_EQ(resultRules::scoreOf(result), 35);
    EXPECT_THAT(resultRules::goodsOf(result), ElementsAre(IdAndCount{7, 2}, IdAndCount{531, 5}));

    result.a_fightType = 1;
    result.k_goods = {{30000, 12}};
    result.e_gold = 1200;
    EXPECT_EQ(resultRules::scoreOf(result), std::nullopt);
    EXPECT_THAT(resultRules::goodsOf(result),
                ElementsAre(IdAndCount{30000, 12}, IdAndCount{530, 1200}, IdAndCount{531, 5}));
}

TEST(TrialRules, TriesAndTheSweepsPrice) {
    // The extra parentheses keep the macro from splitting its argument at the commas inside the
    // braces.
    EXPECT_TRUE((TrialTries{.times = 5, .totalTimes = 5}.areUsedUp()));
    EXPECT_FALSE((TrialTries{.times = 4, .totalTimes = 5}.areUsedUp()));
    EXPECT_FALSE((TrialTries{.times = 5, .totalTimes = 5, .freeTimes = 1}.areUsedUp()));
    // A total of -1 means no limit, so 99 tries do not use it up.
    EXPECT_FALSE((TrialTries{.times = 99, .totalTimes = -1}.areUsedUp()));
    EXPECT_EQ(trialRules::diamondsForSweep(20, 100, 60), 60);
    EXPECT_EQ(trialRules::diamondsForSweep(20, 100, 640), 20);
}
