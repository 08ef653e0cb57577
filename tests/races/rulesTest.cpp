/*
 * Checks the choices and sums behind the shop, tower, race and ranking pages by calling their rule
 * functions directly, without a login or a page. Tables of cases pair inputs with expected
 * results, mostly on both sides of a limit.
 */
#include "core/config/AccountInfo.h"
#include "races/diamonds/diamondLines.h"
#include "races/race/raceRules.h"
#include "races/shops/marketRules.h"
#include "races/tower/towerRules.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

TEST(MarketRules, APriceIsCutAndNeverRaised) {
    const struct {
        int factor, full;
        std::int64_t price;
    } cases[] = {{80, 100, 80}, {29, 100, 28}, {80, 99, 79}, {100, 100, 100}, {150, 100, 100}};
    for (const auto& c : cases)
        EXPECT_EQ(marketRules::priceAt(c.factor / 100.0, c.full), c.price) << c.factor;
}

TEST(TowerRules, AStarIsEarnedAtItsThresholdAndNoneWithoutAClear) {
    const SignTowerVo floor{.copyId = 1, .rangeTime = 45, .rangeRound = 15, .deadTimes = 0};
    // Limits are inclusive: 45 and 15 still earn their stars, 46 and 16 lose them. A record of
    // zeros is within all limits, yet earns nothing without a clear.
    const std::pair<SCMD5300Info, std::string> cases[] = {
        {{3, 0, 0, 0, 0}, "----"},   {{3, 1, 45, 15, 0}, "****"}, {{3, 1, 46, 15, 0}, "*-**"},
        {{3, 1, 45, 16, 0}, "**-*"}, {{3, 2, 45, 15, 1}, "***-"},
    };
    for (const auto& [record, lit] : cases) {
        std::string stars;
        for (const towerRules::Star& star : towerRules::starsOf(record, floor))
            stars += star.isEarned ? '*' : '-';
        EXPECT_EQ(stars, lit);
    }
    // Seven clears count as 1, the most the first star can reach.
    EXPECT_EQ(towerRules::starsOf({3, 7, 0, 0, 0}, floor)[0].reached, 1);
}

TEST(RaceRules, ARowLooksByItsStateUnlessItsOpenRaceGoesByARanking) {
    using enum raceRules::Look;
    const struct {
        int tab, state;
        const char* player;
        bool isOpen;
        raceRules::Look look;
    } cases[] = {
        {1, 0, "", true, outOfReach}, {1, 0, "Mira", true, wonByAnother},  {1, 1, "Mira", true, claimable},
        {4, 2, "", true, claimed},    {1, 3, "Mira", true, outOfReach},    {5, 2, "", true, toRanking},
        {8, 0, "Mira", true, leader}, {8, 0, "Mira", false, wonByAnother},
    };
    for (const auto& c : cases)
        EXPECT_EQ(raceRules::lookOf({.prizeState = c.state, .playerName = c.player}, raceTabs[c.tab - 1], c.isOpen),
                  c.look)
            << "tab " << c.tab << ", state " << c.state;
}

SCMD1306Node rowOf(int rank, int userId, int server = 0) {
    return {.a_rank = rank, .b_userId = userId, .c_userName = "Somebody", .g_ServerId = server};
}

TEST(DiamondLines, OnlyALastAndRankedOwnRowLeavesTheList) {
    // The own row is recognised by this global id. As the last row with rank 57 it moves to
    // ranking.own; with rank 0, or in first place, it stays in the list. Short lists are filled to
    // ten: two rows held, eight of "---".
    AccountInfo::id = 7;
    const struct {
        List<SCMD1306Node> rows;
        int held, ownRank;
    } cases[] = {
        {{}, 0, 0},
        {{rowOf(1, 1), rowOf(2, 2), rowOf(57, 7)}, 2, 57},
        {{rowOf(1, 1), rowOf(0, 7)}, 2, 0},
        {{rowOf(1, 7), rowOf(2, 2)}, 2, 0},
        {List<SCMD1306Node>(12, rowOf(1, 1)), 12, 0},
    };
    for (const auto& c : cases) {
        const diamondLines::Ranking ranking = diamondLines::rankingOf(c.rows);
        EXPECT_EQ(std::ssize(ranking.lines), std::max(c.held, 10));
        EXPECT_EQ(std::ranges::count(ranking.lines, "---", &RankLine::name), std::max(0, 10 - c.held));
        EXPECT_EQ(ranking.own.rank, c.ownRank);
    }
}

TEST(DiamondLines, ARowNamesItsServer) {
    // Ids above 10000 are shown with the offset taken off, so 10005 becomes IOS5. Server 0 gives
    // no name at all.
    const auto lines = diamondLines::rankingOf({rowOf(1, 1, 10005), rowOf(2, 2, 37), rowOf(3, 3, 0)}).lines;
    EXPECT_EQ(lines[0].server, "IOS5服");
    EXPECT_EQ(lines[1].server, "37服");
    EXPECT_EQ(lines[2].server, "");
    EXPECT_EQ(lines[2].guild, "-");
}

} // namespace
