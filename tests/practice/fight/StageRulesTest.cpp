/*
 * Plays the stage rules from the client's end: commands go out through the socket, the fixture
 * keeps the answers, and the tests compare them with the state of the session. A run has steps
 * that need their order: the scene, the script, the battle by hand where the script ends in one,
 * the result and the award. Many tests repeat a step, lose a run or ask for something that is
 * refused, to see that nothing is paid, taught or told twice and nothing already reached is lost.
 */
#include "battle/run/SceneType.h"
#include "battle/run/StepEventInfo.h"
#include "net/records/notices.h"
#include "net/records/stages.h"
#include "net/records/towers.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

#include <set>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct StageRules : PracticeTest {
    StageRules() {
        // The vectors grow in the order of arrival, so back() is the latest answer of its kind.
        keep(2000, scripts);
        keep(2002, scenes);
        keep(2003, results);
        keep(2100, battles);
        keep(9002, refusals);
        // Each list is added to the ones before it, so rates also shows when a list was sent
        // twice.
        socket.addCmdListener(2001, {nullptr, [this](const SCMD2001& list) {
                                         for (const SCMD2001Copy& copy : list.a_copyList)
                                             rates.emplace_back(copy.a_copyId.value, copy.b_explorationStatus.value);
                                     }});
    }

    template <class Record>
    void keep(int cmd, std::vector<Record>& heard) {
        // The listener holds a reference, so the vector must live for as long as the test sends
        // commands.
        socket.addCmdListener(cmd, {nullptr, [&heard](const Record& record) { heard.push_back(record); }});
    }

    void send(int cmd, const auto& body) {
        socket.sendMessage(cmd, body);
        // Lets the game finish its work, so that a test can read the answer in its next line.
        game.settle();
    }

    void enter(int copyId) {
        send(2002, Int16(copyId));
        send(2000, CCMD20000{copyId, 1});
    }

    // With plain attacks alone.
    void fightByHand() {
        // The battle by hand is the script's last event, and its key is the id of the battle.
        const int battleId = static_cast<int>(scripts.back().c_events.back().c_key);
        send(2100, CCMD2100{SCMD2100::HAND, battleId, 0});
        // Every answer goes into battles, so the condition reads the newest one. Without orders
        // the heroes fall back on the plain attack.
        while (battles.back().k_next_turn.value != SCMD2100::NO_NEXT_TURN)
            send(2101, CCMD2101{battleId, {}});
    }

    // Enough for a stage that plays itself. One that ends by hand needs fightByHand between the
    // script and the result.
    void clear(int copyId) {
        enter(copyId);
        send(2003, CCMD2003{copyId});
        send(2004, Int16(copyId));
    }

    int amount(Currency currency) { return purse::amount(game.session(), currency); }
    // Looks at the latest script only, so it has to be called before the next stage is entered.
    int eventsOfType(int type) {
        return static_cast<int>(std::ranges::count(scripts.back().c_events, Int8(type), &SCMD20000Event::b_type));
    }

    std::vector<SCMD20000> scripts;
    std::vector<SCMD2002> scenes;
    std::vector<SCMD2003> results;
    std::vector<SCMD2100> battles;
    std::vector<SCMD9002> refusals;
    std::vector<std::pair<int, int>> rates;
};

TEST_F(StageRules, ARunPaysWhatItsResultNamesOnceAndOpensTheNextStage) {
    connectTo(Realm::newPlayer);
    EXPECT_EQ(amount(Currency::gold), 0);
    constexpr int ironOre = 3001;
    const int ore = bag::count(game.session(), ironOre);
    enter(1);
    // A new player has 120, and the stage takes 5.
    EXPECT_EQ(amount(Currency::energy), 115);
    connectTo(Realm::newPlayer); // the run outlasts its link
    send(2003, CCMD2003{1});
    const SCMD2003 result = results.at(0);
    EXPECT_EQ(std::pair(result.b_isWin.value, result.l_sexplore.value), std::pair(1, 100));

    // Asks for the award twice and for the result again each time; the gold and the ore below must
    // still match a single payment.
    for (int again = 0; again < 2; ++again) {
        send(2004, result.n_awardCopyId);
        send(2003, CCMD2003{1});
    }
    EXPECT_GT(result.e_gold, 0u);
    EXPECT_EQ(amount(Currency::gold), static_cast<int>(result.e_gold));
    EXPECT_EQ(bag::count(game.session(), ironOre) - ore,
              std::ranges::find(result.k_goods, Int16(ironOre), &SCMD2003AwardGet::a_cfgId)->b_num);
    const Value role = game.session().state()["role"];
    EXPECT_EQ(role["c_level"].toInt(), result.h2_levAfterAward.value);
    EXPECT_EQ(role["d_currExp"].toInt64(), result.h3_expAfterAward);
    // Just one list, although the award was asked for twice: stage 1 at its full rate, and stage 2
    // newly open at 0.
    EXPECT_THAT(rates, ElementsAre(std::pair(1, 100), std::pair(2, 0)));
}

TEST_F(StageRules, ASecondSweepBeforeTheAwardLosesNothing) {
    connectTo(Realm::level18);
    const int gold = amount(Currency::gold);
    // No award is fetched between the two sweeps, so the single one below has to pay the sum of
    // both.
    for (int tap = 0; tap < 2; ++tap)
        send(2009, CCMD2009{1, 0, 1});
    send(2004, Int16(1));
    EXPECT_EQ(amount(Currency::gold) - gold, static_cast<int>(results.at(0).e_gold + results.at(1).e_gold));
}

TEST_F(StageRules, ABoxIsOpenedOnceAndAnotherTryGoesOtherwise) {
    connectTo(Realm::level18);
    clear(1);
    EXPECT_EQ(eventsOfType(StepEventInfo::TYPE_OPENBOX), 1);
    clear(1);
    EXPECT_EQ(eventsOfType(StepEventInfo::TYPE_OPENBOX), 0);
    // The second scene is the first one sent after the box was opened, and has to list it.
    EXPECT_EQ(scenes.at(1).c_boxList.size(), 1u);
    std::set<unsigned> gold;
    for (int again = 0; again < 4; ++again) {
        clear(1);
        gold.insert(results.back().e_gold);
    }
    // At least two of the four runs must pay different gold, or each try would be the same run
    // again.
    EXPECT_GT(gold.size(), 1u);
}

TEST_F(StageRules, TheTeamLearnsOnceFromARunAndFromASweep) {
    connectTo(Realm::newPlayer);
    const auto level = [this] { return heroes::lineUpOf(game.session()).team.front().base.c_lv.value; };
    clear(1);
    const int afterTheRun = level();
    EXPECT_GT(afterTheRun, 1);
    EXPECT_EQ(results.back().j_levUpYl.at(0).b_levPre.value, 1);
    // Asking again has to show the same rise in level without teaching the team a second time.
    send(2003, CCMD2003{1});
    EXPECT_EQ(results.back().j_levUpYl.at(0).c_levNext.value, afterTheRun);
    EXPECT_EQ(level(), afterTheRun);

    send(2009, CCMD2009{1, 0, 5});
    // No award has been fetched since, so it is the sweep itself that teaches.
    EXPECT_GT(level(), afterTheRun);
    EXPECT_EQ(results.back().j_levUpYl.at(0).c_levNext.value, level());
}

TEST_F(StageRules, OnlyTheHeroesWhoWentInLearnAlsoIfTheyHaveLeftTheTeamSince) {
    connectTo(Realm::level18);
    std::vector<SCMD2301> mines;
    keep(2301, mines);
    const List<SCMD1500Info> before = heroes::all(game.session());
    const auto miner = static_cast<int>(heroes::lineUpOf(game.session()).team.back().base.a_mercId);
    send(2301, CCMD2301{{miner}});
    // The answer to 2301 names the stage to enter, and the miner is the only hero sent there.
    enter(mines.at(0).a_mapId);
    // The miner leaves the team while the run is still open, so a lesson given to the team of the
    // moment would miss him.
    send(1515, CCMD1515{static_cast<unsigned>(miner), 0});
    send(2003, CCMD2003{mines.at(0).a_mapId});
    ASSERT_GT(results.at(0).h1_exp, 0u);

    std::vector<int> taught;
    for (const SCMD1500Info& hero : before) {
        const SCMD1500Info now = heroes::find(game.session(), hero.a_mercId).value();
        // Level and experience are compared as a pair, because a hero who rises a level could end
        // on the same experience figure.
        if (std::pair(now.c_lv.value, now.f_exp) != std::pair(hero.c_lv.value, hero.f_exp))
            taught.push_back(static_cast<int>(hero.a_mercId));
    }
    EXPECT_THAT(taught, ElementsAre(miner));
}

TEST_F(StageRules, ALostRunKeepsTheBestRateAndOpensNothing) {
    connectTo(Realm::newPlayer);
    game.session().state().edit("heroes").editArray().resize(1);
    // Taken before the first run, so that storing it again undoes whatever a run has taught.
    const SCMD1500Info novice = heroes::all(game.session()).front();
    stages::open(game.session(), 4);
    int best = 0;
    for (int again = 0; again < 6; ++again) {
        heroes::store(game.session(), novice); // else it would learn enough to win
        clear(4);
        ASSERT_EQ(results.back().b_isWin.value, 0);
        // The run's own rate may go up or down, the best one only up: 20, 35 and 10 would have to
        // show as 20, 35 and 35.
        best = std::max(best, results.back().c_explore.value);
        EXPECT_EQ(results.back().l_sexplore.value, best);
    }
    EXPECT_EQ(stages::rateOf(game.session(), 4), best);
    // No value at all means a stage that is not open; an open one without a run has the rate 0.
    EXPECT_EQ(stages::rateOf(game.session(), 5), std::nullopt);
}

TEST_F(StageRules, ALostDuelKeepsTheBestRateOfAWonOne) {
    connectTo(Realm::level18);
    const int duel = 4;
    EXPECT_EQ(results::recordOf(game.session(), {.copyId = duel, .rate = 100}).l_sexplore.value, 100);
    // A duel that ends at 36 must not pull the 100 down.
    EXPECT_EQ(results::recordOf(game.session(), {.copyId = duel, .rate = 36}).l_sexplore.value, 100);
}

TEST_F(StageRules, AFoundBossResultTellsHowMuchOfHisHealthIsGone) {
    constexpr int lair = 16005, total = 1'000'000;
    connectTo(Realm::veteran);
    // Fetched anew at each call, as the runs in between change the state.
    const auto boss = [this]() -> Value& {
        return game.session().state().edit("discoveredBosses").edit("found").editArray().front();
    };
    boss().set("c_power", total);
    boss().set("d_totalPower", total);
    do {
        send(2204, Int32(1));
        clear(lair);
        // A hundredth of the total is 10,000 points, so 345,000 points gone show as 34.
        EXPECT_EQ(results.back().c_explore.value, (total - boss()["c_power"].toInt()) / (total / 100));
    } while (results.back().b_isWin.value == 0 && results.size() < 20);
    // He has to last for three runs or more, or the test would not show that his wounds stay from
    // one run to the next.
    EXPECT_GT(results.size(), 2u);
    EXPECT_EQ(results.back().c_explore.value, 100);
}

TEST_F(StageRules, RefusesAClosedStageAndTooLittleEnergy) {
    connectTo(Realm::level18);
    enter(15);
    EXPECT_EQ(refusals.front().b_Content, "That stage is not open yet.");
    refusals.clear();
    enter(21);
    EXPECT_EQ(refusals.front().b_Content, "That stage needs level 20.");
    // Neither refusal has cost any energy.
    EXPECT_EQ(amount(Currency::energy), 96);
    purse::add(game.session(), Currency::energy, -92);
    // 96 - 92 leaves 4, and the stage takes 5. clear goes on to ask for the result and the award,
    // which must bring nothing either.
    clear(1);
    EXPECT_EQ(amount(Currency::energy), 4);
    EXPECT_THAT(scripts, IsEmpty());
    EXPECT_THAT(results, IsEmpty());
}

TEST_F(StageRules, TheLastStageEndsByHand) {
    connectTo(Realm::veteran);
    enter(5);
    fightByHand();
    send(2003, CCMD2003{5});
    EXPECT_EQ(results.at(0).b_isWin.value, 1);
}

TEST_F(StageRules, AHeroLentByTheGuildFightsInTheTrial) {
    constexpr int mate = 1001, theirs = 106;
    connectTo(Realm::level18);
    Kept<guilds::Membership> me(game.session(), "guild");
    me.borrowed = {{mate, "Maelis", worldClock::now() + 60, {{mate, theirs, 40, 1}}}};
    // The loan has to be in the state before the trial is entered, and its end still lies ahead.
    me.writeNow();
    enter(5010);
    ASSERT_FALSE(scripts.back().d_exAttends.empty());
    EXPECT_EQ(scripts.back().d_exAttends.back().b_cfgId.value, theirs);
    enter(1);
    // The number of extra fighters must change between the trial and an ordinary stage.
    EXPECT_NE(scripts.back().d_exAttends.size(), scripts.front().d_exAttends.size());
}

TEST_F(StageRules, ADuelsScriptFollowsItsSceneAndItsFeatureHearsTheOutcomeOnce) {
    const_cast<CopyVo*>(stageTables::copy(5))->type = SceneType::PVP; // it is fought by hand
    // Static, so that a lambda without captures can reach it.
    static std::vector<bool> outcomes;
    const auto plan = [](Session& session, const CopyVo& copy) {
        // Starts from the usual plan and changes only the opponents.
        fight::RunPlan duel = runs::usualPlan(session, copy);
        duel.opponents = {fight::partyOf(*cast::named("Pell"))};
        return duel;
    };
    const auto decided = [](Session&, const fight::Run& run, Result&) { outcomes.push_back(run.won); };
    const runs::Kind duel(SceneType::PVP, {.plan = plan, .decided = decided});

    connectTo(Realm::level18);
    runs::grant(game.session(), 5);
    // Unlike enter, this sends no 2000: the script has to come with the scene.
    send(2002, Int16(5));
    ASSERT_EQ(scripts.size(), 1u);
    EXPECT_THAT(outcomes, IsEmpty());
    fightByHand();
    // One round more than the battle has; the outcome must not be told a second time.
    send(2101, CCMD2101{battles.back().a_battleId, {}});
    EXPECT_THAT(outcomes, ElementsAre(true));
    EXPECT_EQ(battles.front().f_names.at(1).b_name, "Pell");
}

TEST_F(StageRules, TheIntroductionCannotBeLost) {
    connectTo(Realm::newPlayer);
    for (const int mainHero : {1651, 1671, 1691, 1711, 1731})
        for (int again = 0; again < 8; ++again) {
            game.session().state().edit("role").set("g_creatCfg", mainHero);
            enter(10000);
            EXPECT_EQ(scripts.back().a_attenders.size(), 5u);
            EXPECT_EQ(scripts.back().a_attenders[0].b_cfgId.value, mainHero);
            EXPECT_EQ(eventsOfType(StepEventInfo::TYPE_BATTLE), 2);
            EXPECT_TRUE(runs::last(game.session())->won);

            enter(10001);
            // The client counts anger in hundredths, so this is 100 in the simulator.
            EXPECT_EQ(scenes.back().f_startAnger.value, 10000);
            // Only the first try of each main hero waits, so both a late start and a prompt one
            // are played.
            moveClock(again == 0 ? 60 : 0); // a phone may load slowly
            fightByHand();
            const fight::Outcome& boss = runs::last(game.session())->outcomes.at(0);
            EXPECT_TRUE(boss.won);
            EXPECT_LE(boss.rounds, 7) << "far from the overtime";
            EXPECT_GE(std::ranges::count_if(boss.own.team, &fight::Fighter::isAlive), 3);
        }
    // Five heroes with eight tries enter both parts, 80 entries in all, and none may cost energy.
    EXPECT_EQ(amount(Currency::energy), 120);
}

} // namespace
