/*
 * Checks the village's calculations without a window or a server: prices, combos, a run's state
 * and progress, the heroes on offer and the summing of results. Each test hands hand-made records
 * to a free function and compares what comes back. The prices and combos also read the game's own
 * tables, so their expected figures change with that data. The expedition cases pass the time in
 * as 100, which keeps them off the clock.
 */
#include "village/villageRules.h"
#include "heroes/roster/MercInitCfgVo.h"
#include "practice/rules/village.h"
#include "village/expeditions/expeditionRules.h"

#include <gtest/gtest.h>

namespace {

using namespace villageRules;
using namespace expeditionRules;

// Type 2 at level 12 becomes 212, so a level must stay below 100. The plot doubles as the id, so
// two buildings of one town need different plots.
SCMD5020Info building(int type, int level, int pos, bool built = true) {
    return {.a_id = pos, .b_cfg = 100 * type + level, .c_pos = pos, .d_state = built ? 1 : 0, .e_new = 0};
}

TEST(VillageRules, PricesGoByWholeMinutes) {
    // 89.9 seconds are 1.498 minutes and count as 1, while 90 are 1.5 and count as 2. A time
    // already past costs the same as the shortest.
    const std::pair<double, int> cases[] = {{-5, 1}, {89.9, 1}, {90, 4}, {31 * 60, 50}, {1e10, 0}};
    for (const auto& [seconds, price] : cases)
        EXPECT_EQ(speedCost(Village::tables().buildingPrices(), seconds), price) << seconds;
    // Eight minutes lie beyond the first row's 5 and cost 10 + 0.5 * (8 - 5) = 11.5.
    EXPECT_EQ(speedCost({{.id = 5, .cost = 1}, {.id = 30, .cost = 10, .rate = 0.5}}, 8 * 60), 12) << "11.5 rounds up";
    // As doubles, 90 * 0.7 falls just short of 63, so cutting off the fraction would give 62.
    EXPECT_EQ(reducedWood(90, 30), 63);
}

// Plots lie in rows of three, so 9 touches 12 but 3 doesn't touch 4. The lower level decides: 12
// beside 5 gives combo level 2, 12 beside 12 gives 3.
TEST(VillageRules, NeighboursOfMatchingKindsFormTheLevelThatBothReach) {
    const struct {
        std::vector<SCMD5020Info> town;
        std::string combos; // level, first plot and second plot of each
    } cases[] = {
        {{building(2, 12, 2), building(11, 5, 1)}, "2:2-1 "},
        {{building(2, 12, 9), building(11, 12, 12)}, "3:9-12 "},
        {{building(2, 1, 4), building(11, 20, 5), building(2, 20, 6)}, "1:4-5 5:6-5 "},
        {{building(2, 12, 1), building(11, 5, 5)}, ""},   // diagonal
        {{building(2, 12, 3), building(11, 5, 4)}, ""},   // the ends of two rows
        {{building(2, 12, 10), building(11, 5, 13)}, ""}, // no plot
        {{building(2, 12, 1), building(11, 5, 2, false)}, ""},
        {{building(2, 12, 1), building(11, 99, 2)}, ""}, // no row
    };
    for (const auto& c : cases) {
        std::string found;
        for (const VillageBuildComboInfo& combo : activeCombos(Village::tables(), c.town))
            found += std::to_string(combo.comboCfg->lv) + ":" + std::to_string(combo.pos_1) + "-" +
                     std::to_string(combo.pos_2) + " ";
        EXPECT_EQ(found, c.combos);
    }
}

TEST(ExpeditionRules, ProgressStaysOnTheTrack) {
    using enum ExpeditionState;
    // The span from -longest to longest doesn't fit an int, so it must be taken in a wider type.
    constexpr int longest = std::numeric_limits<int>::max();
    const struct {
        int start, end, percent, awards;
        ExpeditionState state;
        double progress;
    } cases[] = {
        {50, 250, 0, 0, running, 0.25}, {150, 250, 0, 0, running, 0}, {200, 200, 0, 0, running, 0},
        {100, 100, 0, 0, running, 1},   {0, 99, 0, 0, ended, 1},      {50, 250, 0, 1, awardsWaiting, 1},
        {0, 0, 50, 0, paused, 0.5},     {0, 0, -100, 0, paused, 0},   {-longest, longest, 0, 0, running, 0.5},
    };
    for (const auto& c : cases) {
        // From 50 to 250 the time 100 gives 50 / 200 = 0.25. An end equal to now still counts as
        // running, an end of 0 is a pause that shows its stored percentage, and waiting awards
        // outrank the times.
        const SCMD5000Info run{
            .a_id = 1, .b_start_time = c.start, .c_end_time = c.end, .d_process = c.percent, .f_award_num = c.awards};
        EXPECT_EQ(stateOf(run, 100), c.state) << c.start << " to " << c.end;
        EXPECT_NEAR(progressOf(run, 100), c.progress, 1e-6) << c.start << " to " << c.end;
    }
}

TEST(ExpeditionRules, OffersEachFamilyOnceAndNoneThatIsOutElsewhere) {
    const auto hero = [](int id, int family, int star) {
        MercInitCfgVo made;
        made.id = id, made.mainId = family, made.star = star;
        return made;
    };
    const MercInitCfgVo young = hero(1, 1, 3), grown = hero(2, 1, 5), other = hero(3, 3, 4), twin = hero(4, 4, 4);
    const MercInitCfgVo card = hero(5, 5, 21);
    const Heroes owned{&young, &grown, &other, &twin, &card};
    // More stars come first, and of the two with four stars the higher id leads. The crew's own
    // hero goes to the front and shuts out its family; one that is out elsewhere takes its family
    // off the list.
    EXPECT_EQ(candidates(owned, {}, {}), (Heroes{&grown, &twin, &other}));
    EXPECT_EQ(candidates(owned, {&young}, {&young}), (Heroes{&young, &twin, &other}));
    EXPECT_EQ(candidates(owned, {}, {&young}), (Heroes{&twin, &other}));
}

TEST(ExpeditionRules, ResultsAddUpByDungeon) {
    std::vector<SCMD5006Info> rows;
    // Dungeon 7 comes in first, yet dungeon 3 is row 0. Its turns are 2 + 1 and its awards 30 +
    // 15.
    gatherResults(rows, {{7, 1, {{1, 5, 1}}}, {3, 2, {{14, 0, 30}}}, {7, 1, {{2, 5, 1}}}});
    gatherResults(rows, {{3, 1, {{14, 0, 15}}}});
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0].b_turns.value, 3);
    ASSERT_EQ(rows[0].c_awards.size(), 1u);
    EXPECT_EQ(rows[0].c_awards[0].c_num, 45);
    EXPECT_EQ(rows[1].c_awards.size(), 2u) << "an item and a hero of one id";
}

} // namespace
