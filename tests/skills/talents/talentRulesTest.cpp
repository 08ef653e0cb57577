/*
 * Pins down the talent rules with worked numbers: which step comes next, how a server record turns
 * into nine levels, how percentages read, what finishing early costs and how many heroes train at
 * once per VIP level. The tests are plain calls on small tables of input and expected result.
 */
#include "skills/talents/talentRules.h"

#include "skills/talents/talentTextRules.h"
#include "vip/VipManager.h"

#include <gtest/gtest.h>

using namespace talentRules;

namespace {

TEST(TalentRules, AttributesAndSkillsTakeTurns) {
    using enum TalentStep;
    const struct {
        Talents talents;
        TalentStep step;
        // Counts from 1 and names the first attribute at the lowest level, also where the step is
        // a skill: 2, 2, 1, 1, 1, 1 gives 3.
        int slot;
    } cases[] = {
        {{}, attribute, 1},
        {{{2, 2, 1, 1, 1, 1, 0, 0, 0}}, attribute, 3},
        {{{3, 3, 3, 3, 3, 3, 1, 1, 0}}, skill, 1},
        {{{3, 3, 3, 3, 3, 3, 1, 1, 1}}, attribute, 1},
        {{{1, 2, 2, 2, 2, 2, 0, 0, 0}}, skill, 1}, // the first attribute decides
        {{{1, 2, 2, 2, 2, 2, 1, 0, 0}}, attribute, 1},
        {{{10, 10, 10, 10, 10, 10, 5, 4, 0}}, skill, 1},
        {{.levels = {10, 10, 10, 10, 10, 10, 5, 5, 0}, .points = 4}, finished, 1},
        {{.levels = {10, 10, 10, 10, 10, 10, 5, 5, 0}, .points = 10}, skill, 1},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(nextStep(c.talents), c.step) << testing::PrintToString(c.talents.levels);
        EXPECT_EQ(nextAttribute(c.talents), c.slot) << testing::PrintToString(c.talents.levels);
    }
}

TEST(TalentRules, MissingSlotsAreAtZeroAndUnknownOnesAreSkipped) {
    // Attributes fill slots 1 to 6 and skills 7 to 9, so {2, 4} lands at index 1 and {9, 1} at
    // index 8.
    const SCMD1544Info entry{.b_attrList = {{2, 4}, {0, 9}, {7, 9}}, .c_skillList = {{9, 1}, {6, 9}, {10, 9}}};
    EXPECT_EQ(Talents::of(entry).levels, (std::array{0, 4, 0, 0, 0, 0, 0, 0, 1}));
}

TEST(TalentRules, PercentagesReadShort) {
    // Both results fit a growth cut to one decimal before it is multiplied: 0.3 * 7 is 2.1, while
    // 0.35 * 7 would be 2.45.
    EXPECT_EQ(talentTextRules::bonusLine({.growValue = 0.35}, 7), "2.1%");
    EXPECT_EQ(talentTextRules::bonusLine({.growValue = 0.3}, 10), "3%");
    EXPECT_EQ(talentTextRules::percent(successPercent({.showSucessValue = 0.55})), "55%");
}

TEST(TalentRules, FinishingCostsByTheMinutesLeft) {
    // The first price is one above 120 * 0.95 = 114. Part of a minute still costs 1, and no time
    // left or an overdue end costs nothing.
    for (const auto& [seconds, price] : {std::pair{7200.0, 115}, {90, 2}, {0.4, 1}, {0, 0}, {-600, 0}})
        EXPECT_EQ(finishPrice({.timeDiscount = 0.95}, seconds), price) << seconds;
}

TEST(TalentRules, HigherVipLevelsTrainMoreHeroesAtOnce) {
    // A nextLevel of 0 stands for a null record: from level 8 on, no higher level brings another
    // place.
    const struct { int level, places, nextLevel; } cases[] = {{0, 1, 3}, {3, 2, 8}, {8, 3, 0}, {15, 3, 0}};
    for (const auto& c : cases) {
        const VipLevelVo* next = VipManager::getInstance().getNextVipVo(c.level);
        EXPECT_EQ(VipManager::getInstance().getTalentNumById(c.level), c.places) << c.level;
        EXPECT_EQ(next ? next->id : 0, c.nextLevel) << c.level;
    }
}

} // namespace
