/*
 * Builds runs through the sample stages and checks them in two ways: the script by itself, for its
 * path, events and rate, and then as the client takes it, with every battle record replayed into
 * the client's state and the hit points, anger and winner compared. A RunPlan and a number make a
 * Run; the events of its script lead by key to the battle records, and its outcomes follow in the
 * order of the battles. Where the last battle is fought by hand, the run is not finished until its
 * rounds are played.
 */
#include "practice/fight/Run.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepManager.h"
#include "core/config/AccountInfo.h"
#include "practice/fight/parties.h"
#include "practice/fight/replay.h"
#include "practice/sampleMaps.h"
#include "practice/stageTables.h"
#include "support/UiTest.h"

#include <gmock/gmock.h>

#include <set>

using namespace fight;

namespace {

constexpr int account = 20001;
constexpr int mainHeroes[] = {1651, 1671, 1691, 1711, 1731};

// With the companions that a new player has.
Party beginners(int mainHero, int level) {
    // The companions are never below level 2: level 1 gives 1, 2 and 2, level 5 gives 5, 5 and 5.
    const int theirs = std::max(level, 2);
    return partyOf(heroes::lineUpOf({{mainHero, level}, {102, theirs}, {103, theirs}}), account, "Rowan");
}

RunPlan planFor(const CopyVo& copy, Party party) {
    return {.copy = copy, .party = std::move(party), .strength = stageTables::termsOf(copy.id).strength};
}

std::vector<CopyVo> toured() {
    std::vector<CopyVo> copies = stageTables::copies();
    // Stages without enemy groups are left out, since the path test takes the last group for the
    // boss and needs at least one.
    std::erase_if(copies, [](const CopyVo& copy) { return stageTables::groupsIn(copy.id).empty(); });
    return copies;
}

std::vector<Tile> cellsOf(const fight::Run& run) {
    // Stage table and script count cells from 1, tiles count from 0, hence each - 1. The start is
    // put in by hand, as the steps hold only the moves.
    std::vector<Tile> cells{{run.plan.copy.roleStartX - 1, run.plan.copy.roleStartY - 1}};
    for (const SCMD20000Step& step : run.script.b_steps)
        for (const SCMD20000Move& move : step.c_playerMove)
            cells.push_back({move.a_x.value - 1, move.b_y.value - 1});
    return cells;
}

TEST(ScriptMaker, ThePartyWalksEveryFloorCellAndMeetsTheBossLast) {
    for (const CopyVo& copy : toured())
        for (int number = 1; number <= 5; ++number) {
            SCOPED_TRACE(copy.name + ", run " + std::to_string(number));
            // Ten times the strength, so that no lost fight cuts the path short.
            const fight::Run run(planFor(copy, scaled(partyOf(cast::players()[0]), 1000)), number);
            const MapData map = sampleMap(copy.xmlId);
            const std::vector<Tile> cells = cellsOf(run);
            std::set<Tile> floor{cells[0]};
            for (std::size_t i = 1; i < cells.size(); ++i) {
                // Each move must go to a neighbouring cell, through a side on which the map leads
                // on.
                EXPECT_TRUE(std::ranges::any_of(allSides, [&](Side side) {
                    return neighbour(cells[i - 1], side) == cells[i] && map.leadsOn(cells[i - 1], side);
                }));
                // A set, since the party may cross a cell more than once on its way.
                if (map.nodeValue(cells[i]) == BLOCK_ROAD)
                    floor.insert(cells[i]);
            }
            EXPECT_EQ(std::ssize(floor), std::ranges::count(map.smallMapNodeList, '0'));

            const std::vector<SpecialMG> groups = stageTables::groupsIn(copy.id);
            const Tile lair{groups.back().x - 1, groups.back().y - 1};
            // find gives the first visit, so this says both that the lair is the last cell and
            // that the party was not there before.
            EXPECT_EQ(std::ranges::find(cells, lair), cells.end() - 1);
            EXPECT_EQ(run.script.c_events.size(), groups.size() + stageTables::collectionsIn(copy.id).size());
            EXPECT_EQ(run.rate, 100);
            EXPECT_LT(run.script.b_steps.back().d_explor.value, 100) << "it shows while the last battle plays";
            EXPECT_LT(std::ssize(cells) + 2 * std::ssize(groups), copy.actionPower);
        }
}

TEST(ScriptMaker, ALostFightEndsTheScriptAtTheRateReached) {
    const fight::Run run(planFor(*stageTables::copy(5), scaled(beginners(1651, 1), 30)), 1);
    EXPECT_FALSE(run.won);
    EXPECT_EQ(run.outcomes.size(), 1u);
    EXPECT_EQ(run.script.c_events.back().a_stepNum, run.script.b_steps.back().a_stepNum);
    const std::vector<Tile> cells = cellsOf(run);
    // The last cell, where the party fell, is not counted. Five different cells before it would
    // give 500 / 23 = 21.
    EXPECT_EQ(run.rate, std::ssize(std::set(cells.begin(), cells.end() - 1)) * 100 / 23);
    EXPECT_EQ(run.script.b_steps.back().d_explor.value, run.rate);
}

TEST(ScriptMaker, ABossWhoIsFoughtByHandBarsTheRestOfTheMapUntilHeFalls) {
    int falls = 0, stands = 0;
    for (int strength = 20; strength <= 400; strength += 20) {
        RunPlan plan = planFor(*stageTables::copy(5), scaled(beginners(1651, 5), strength));
        plan.endsByHand = true;
        fight::Run run(plan, 1);
        if (!run.handBattle())
            continue; // it ended on the way
        // Read before the battle is played: if the boss stands, the rate must stay at what the
        // script showed.
        const int shown = run.script.b_steps.back().d_explor.value;
        EXPECT_LT(shown, 100);
        run.playOut();
        EXPECT_EQ(run.rate, run.won ? 100 : shown);
        ++(run.won ? falls : stands);
    }
    // The twenty strengths from 20 to 400 have to bring both endings, or one half of the check
    // above would never be tried.
    EXPECT_GT(falls, 0);
    EXPECT_GT(stands, 0);
}

// Gear, grades and mates make a team up to three and a half times as strong as its levels alone.
TEST(ScriptMaker, ATeamOfTheRecommendedLevelWithItsGearUsuallyWinsInShortFights) {
    constexpr int tries = 10, fairStrength = 350;
    for (const CopyVo& copy : toured()) {
        if (copy.type != SceneType::COPY)
            continue;
        std::size_t fights = 0, actions = 0;
        for (const int mainHero : mainHeroes) {
            const Party team = beginners(mainHero, stageTables::dropsOf(copy.id).recommendLev);
            int wins = 0;
            // Raises the strength by 50 until seven of ten tries are won, from 100 to 350 at most.
            // When the loop ends, wins holds the count of the last strength tried.
            for (int strength = 100; wins < tries * 7 / 10 && strength <= fairStrength; strength += 50) {
                const RunPlan plan = planFor(copy, scaled(team, strength));
                wins = 0;
                for (int number = 1; number <= tries; ++number) {
                    const fight::Run run(plan, number);
                    wins += run.won;
                    // The last event is left out of the mean, be it the final battle of a won run
                    // or the fight that ended a lost one. Fights at strengths that proved too weak
                    // do count.
                    for (const SCMD20000Event& event : run.script.c_events)
                        if (event.b_type.value == StepEventInfo::TYPE_BATTLE && &event != &run.script.c_events.back()) {
                            ++fights;
                            actions += run.recordOf(static_cast<int>(event.c_key))->c_actions.size();
                        }
                }
            }
            EXPECT_GE(wins, tries * 7 / 10) << copy.name << " with " << mainHero;
        }
        // The division drops the fraction, so a mean of 20.9 actions still passes as 20.
        EXPECT_THAT(actions / fights, testing::AllOf(testing::Ge(8u), testing::Le(20u))) << copy.name;
    }
}

struct RunsInTheClient : UiTest {
    // The client knows its own team by this id, so it has to be the account that the parties here
    // are made with.
    RunsInTheClient() { AccountInfo::id = account; }

    // A hand battle is fought with plain attacks.
    static void play(fight::Run& run) {
        // The manager is one for the whole process, so what the run before left in it has to go
        // first.
        BattleConditionMgr::getInstance().clearBattleCondition();
        StepManager::getInstance().initSteps(run.script);
        // Counts battles alone, because outcomes has no entry for the events that are skipped
        // below.
        std::size_t fought = 0;
        for (const SCMD20000Event& event : run.script.c_events) {
            if (event.b_type.value == StepEventInfo::TYPE_BATTLE) {
                replay(*run.recordOf(static_cast<int>(event.c_key)));
            } else if (event.b_type.value == StepEventInfo::TYPE_HAND_BATTLE) {
                replay(run.handBattle()->opening());
                // The client's state decides whether another round is played, so the mark for the
                // next turn is tested along with the rest.
                while (BattleConditionMgr::getInstance().hasNextTurn())
                    replay(run.playRound({}));
            } else {
                continue;
            }
            // Read after the replay, when a hand battle has been played to its end too.
            const Outcome& outcome = run.outcomes.at(fought++);
            expectClientToKnow(outcome.own);
            expectClientToKnow(outcome.foe);
            EXPECT_EQ(BattleConditionMgr::getInstance().isWin(), outcome.won);
            for (const SCMD20000EventBlood& blood : event.g_bloods)
                EXPECT_EQ(BattleConditionMgr::getInstance().getCondition(blood.a_mercId)->hp, blood.b_blood);
        }
        // No outcome may be left over without an event of its own.
        EXPECT_EQ(fought, run.outcomes.size());
    }
};

TEST_F(RunsInTheClient, EveryStageEndsWithTheSimulatorsHitPoints) {
    for (const CopyVo& copy : toured())
        for (int number = 1; number <= 10; ++number) {
            SCOPED_TRACE(copy.name + ", run " + std::to_string(number));
            // The remainder goes round the five main heroes, and the level climbs from one to ten
            // above the stage's. Even numbers end by hand.
            RunPlan plan = planFor(copy, beginners(mainHeroes[number % 5], copy.lev + number));
            plan.endsByHand = number % 2 == 0;
            fight::Run run(plan, number);
            play(run);
        }
}

TEST_F(RunsInTheClient, ADuelIsAFewStepsAndABattleForEachOpponent) {
    for (int number = 1; number <= 10; ++number) {
        // The second opponent goes from player 3 to player 12, so with number 10 the party meets
        // the same opponent twice.
        RunPlan plan{.copy = {.id = 900, .name = "Duel", .roleStartX = 6, .roleStartY = 8, .xmlId = 7},
                     .party = partyOf(heroes::lineUpOf(cast::players()[0]), account, "Rowan"),
                     .opponents = {partyOf(cast::players()[12]), partyOf(cast::players()[number + 2])},
                     .endsByHand = number % 2 == 0};
        fight::Run run(plan, number);
        // The start and four moves.
        EXPECT_EQ(cellsOf(run).size(), 5u);
        EXPECT_EQ(run.script.c_events.size(), 2u);
        play(run);
        EXPECT_EQ(BattleConditionMgr::getInstance().getAllYLConditions().size(), 9u) << "with the four mates";
    }
}

} // namespace
