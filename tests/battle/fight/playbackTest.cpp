/*
 * Plays whole battles from pushed messages and checks what the playback asks of a screen that
 * merely notes its calls. A test starts a run with one step, pushes the battle record and compares
 * the notes, the pauses and the final STEP_COMPLETE. Where the screen holds its effects or
 * signals, the test ends them by hand, which shows what the playback waits for. Further tests
 * cover battles played turn by turn, battles left early and the written report.
 */
#include "battle/RunTest.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileUtil.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLCommonEvent.h"
#include "support/scratch.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class PlaybackTest : public RunTest {
protected:
    PlaybackTest() { listenFor("STEP_COMPLETE"); }

    // A new run whose only step is this battle, up to the moment when it begins.
    void begin(const SCMD2100& record, int actionPoints = 0, List<SCMD20000EventBlood> bloods = {}, int copy = stage) {
        // A test may begin several battles, so the run before is cleared away first.
        run.disposeViewResource();
        enter(copy);
        const bool byHand = record.i_type.value == SCMD2100::HAND;
        push(2000, walk(1, {{1, byHand ? 5 : 1, std::uint32_t(record.a_battleId), {}, {}, actionPoints, bloods}}));
        ASSERT_TRUE(passUntil([] { return StepHandOut::status() != 0; }));
        screen.notes.clear();
        // Cleared before the record is pushed, because a battle that is skipped completes its step
        // within that push.
        heard.clear();
        push(2100, record);
    }

    void finish() {
        ASSERT_TRUE(passUntil([this] { return !heard.empty(); }));
    }

    // Counts in steps of 1 ms and takes the note away, so the next call finds the next attack. A
    // result of 1000 means that none came.
    Millis timeToNextAttack() {
        Millis waited = 0;
        for (; screen.take({"attack"}).empty() && waited < 1000; ++waited)
            pass(1);
        return waited;
    }

    static void signal(std::string_view name) { MinorDispatcher::simpleDispatch(name); }
};

TEST_F(PlaybackTest, ShowsFogActionsAndResultAndThenLetsTheRunGoOn) {
    begin(battleOf(500, {blow(1), blow(2, wolf, hero, -30)}), 0, {{hero, 85}});
    // The units stay hidden until the fog has passed.
    EXPECT_FALSE(screen.roleVisible);
    finish();
    EXPECT_THAT(screen.notes,
                ElementsAre("clearCell", "monsters 901", "effect fog", "enterFight",                           //
                            "effect 7", "attack 1 7", "hit 901 -10", "number 901 -10 0", "bar monster 901 90", //
                            "effect 7", "attack 901 7", "hit 1 -30", "number 1 -30 0", "bar hero 1 70",        //
                            "effect win1", "exitFight", "bar hero 1 85"));
    EXPECT_TRUE(screen.roleVisible);
    EXPECT_THAT(screen.effectsShown(), IsEmpty());
    EXPECT_THAT(heard, ElementsAre("STEP_COMPLETE"));
}

TEST_F(PlaybackTest, ThePausesFollowTheSpeed) {
    const struct {
        int speed;
        Millis first, between;
    } cases[] = {{2, 150, 250}, {4, 75, 125}, {6, 50, 55}};
    for (const auto& c : cases) {
        StepHandOut::multiple = c.speed;
        begin(battleOf(500, {blow(1), blow(2)}));
        EXPECT_EQ(timeToNextAttack(), c.first);
        EXPECT_EQ(timeToNextAttack(), c.between);
    }
}

TEST_F(PlaybackTest, AnActionWaitsForItsHitsItsCellEffectAndItsUltimate) {
    screen.holdsEffects = screen.holdsSignals = true;
    SCMD2100Action sweep = blow(1);
    // With two targets the action needs two END_A_HIT; the loop below sends one and leaves the
    // other among the open ends.
    sweep.e_hits.push_back({secondHero, 5, 0, 0});
    const std::function<void()> ends[] = {
        [] { signal("END_A_HIT"); },
        [this] { screen.finishEffect("7"); },
        [this] {
            screen.inUltimate = false;
            signal("END_A_AOYI");
        },
    };
    // Each of the three ends comes last once; with last = 1 the order is 2, 0, 1.
    for (std::size_t last = 0; last < std::size(ends); ++last) {
        screen.inUltimate = true;
        begin(battleOf(500, {sweep, blow(2)}));
        timeToNextAttack();
        signal("END_A_ATTACK");
        signal("END_A_HIT");
        ends[(last + 1) % 3]();
        ends[(last + 2) % 3]();
        // The full 1000 ms pass without an attack while one end is open.
        EXPECT_EQ(timeToNextAttack(), 1000) << last;
        ends[last]();
        // The pause starts with the last end, not with the attack.
        EXPECT_EQ(timeToNextAttack(), 250) << last;
    }
}

TEST_F(PlaybackTest, NumbersTakeTheirFigureAndStyleFromTheHit) {
    SCMD2100Action action = blow(1);
    // The fourth figure, -340, is shown instead of the second. The flag 128 arrives as -128 in a
    // signed byte and still has to count as critical.
    action.e_hits = {{wolf, -100, -128, -340}, // critical, as the byte arrives
                     {wolf, 0, 128 | 32, 0},
                     {wolf, 0, 128, 0},
                     {secondHero, 0, 0, 0}, // nothing among equals
                     {secondHero, 12, 0, 0}};
    begin(battleOf(500, {action}));
    finish();
    EXPECT_THAT(screen.take({"number"}),
                ElementsAre("number 901 -340 1", "number 901 0 2", "number 901 0 0", "number 2 12 0"));
}

TEST_F(PlaybackTest, OvertimeAndItsBoxComeBeforeTheLevelUp) {
    SCMD2100 lost = battleOf(500, {blow(1)});
    // A loss while heroes still stand is overtime, which brings its own effect and box.
    lost.e_isWin = 0;
    screen.holdsEffects = true;
    begin(lost, 0, {{hero, 130}});
    // The level-up arrives in the middle of the battle and is kept until the box has been closed.
    GameDispatcher::sendNotify(YLCommonEvent::MERC_LV_CHANGE, MercLevelChange{hero, 2});
    timeToNextAttack();
    for (const char* effect : {"7", "lose1", "dumiao"})
        screen.finishEffect(effect);
    ASSERT_EQ(Alert::openAlerts().size(), 1u);
    EXPECT_EQ(Alert::openAlerts().front()->text(), LanguageConfig::Get(950));
    EXPECT_THAT(screen.take({"levelUp"}), IsEmpty());

    tap("OK");
    EXPECT_THAT(screen.take({"levelUp", "bar"}), ElementsAre("levelUp 1", "bar hero 1 130"));
    EXPECT_THAT(heard, IsEmpty());
    // The step isn't complete until the level-up's effect has ended as well.
    screen.finishEffect("Lv.up1");
    EXPECT_THAT(heard, ElementsAre("STEP_COMPLETE"));
}

TEST_F(PlaybackTest, LeavingInFullTakesTheOvertimeBoxAlong) {
    SCMD2100 lost = battleOf(500, {blow(1)});
    lost.e_isWin = 0;
    begin(lost);
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
    // After a logout there is no run to go on, so the step isn't reported as complete.
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(PlaybackTest, EveryThirdActionTakesAPointAndTheEndTheRest) {
    const struct {
        int points;
        // The third action takes the first point and the sixth the second; the ninth would take a
        // third, but there were only two.
        std::vector<int> spentAfterEachAction;
    } cases[] = {{3, {0, 0, 1, 1}}, {2, {0, 0, 1, 1, 1, 2, 2, 2, 2}}};
    for (const auto& c : cases) {
        screen.holdsEffects = true;
        begin(battleOf(500, List<SCMD2100Action>(c.spentAfterEachAction.size(), blow(1))), c.points);
        for (const int spent : c.spentAfterEachAction) {
            timeToNextAttack();
            EXPECT_EQ(stages.actionPower, -spent);
            screen.finishEffect("7");
        }
        screen.finishEffect("win1");
        // Of three points one was taken during the battle, and the end takes the other two.
        EXPECT_EQ(stages.actionPower, -c.points);
    }
}

TEST_F(PlaybackTest, OnlyTheOwnAngerCountsAndNeverBelowNothing) {
    SCMD2100 record = battleOf(500, {blow(1), blow(2)});
    const auto anger = [](int time, int team, int change) {
        return SCMD2100ON{time, SCMD2100ON::ANGER, SCMD2100ON::angerArg(team, change)};
    };
    // Changes are in hundredths. At 1 the team has 10, while the other team's 50 is ignored. At 2
    // the loss of 20 stops at 0, so the next gain gives 150 and not 140. The change at 3 lies
    // after the last action and isn't shown.
    record.g_otherNotice = {anger(2, 1, -2000),  anger(1, 1, 1000), anger(1, 2, 5000),
                            anger(2, 1, 15'000), anger(3, 1, 1000), {2, SCMD2100ON::MATES_JOIN}};
    int notices = 0;
    const Owner listener;
    GameDispatcher::addNotify(TipsManager::TIP_SHOWN, {&listener, [&] { ++notices; }});
    begin(record);
    finish();
    EXPECT_EQ(notices, 1) << "of the mates";
    EXPECT_EQ(takeTip(), "") << "it goes with the battle";
    EXPECT_THAT(screen.take({"anger"}), ElementsAre("anger 10 100", "anger 0 100", "anger 150 100"));
}

TEST_F(PlaybackTest, AHandBattleOffersTheSkillBarUntilItsLastTurn) {
    const auto turn = [](List<SCMD2100Action> actions, int next) {
        SCMD2100 record = battleOf(600, std::move(actions));
        record.i_type = SCMD2100::HAND;
        record.k_next_turn = next;
        // Only the first turn brings the units; later ones carry on with the hit points that are
        // left.
        if (next != 1)
            record.b_inits.clear();
        return record;
    };
    const auto steps = [this] {
        pass(1000);
        return screen.take({"skillBar", "attack", "effect fog", "effect win"});
    };
    // The first turn has no actions, so the skill bar comes at once and the fog waits for the
    // first blow.
    begin(turn({}, 1));
    EXPECT_EQ(game.last(2100).as<CCMD2100>().a_type.value, SCMD2100::HAND);
    EXPECT_THAT(steps(), ElementsAre("skillBar"));

    run.setCmd({{hero, 7}});
    push(2100, turn({blow(1)}, 2));
    EXPECT_EQ(game.last(2101).as<CCMD2101>().a_fight_id, 600);
    EXPECT_THAT(steps(), ElementsAre("effect fog", "attack 1 7", "skillBar"));
    EXPECT_THAT(heard, IsEmpty());

    push(2100, turn({blow(2)}, SCMD2100::NO_NEXT_TURN));
    EXPECT_THAT(steps(), ElementsAre("attack 1 7", "effect win1"));
    // Two blows of 10 in two different turns have been taken from the same 100 hit points.
    EXPECT_EQ(battle.getCondition(wolf)->hp, 80);

    push(2100, turn({blow(2)}, SCMD2100::NO_NEXT_TURN)); // once more, as after a reconnection
    // The battle is over, so the repeated turn is neither played nor taken from the hit points
    // again.
    EXPECT_THAT(steps(), IsEmpty());
}

TEST_F(PlaybackTest, ABattleThatWasLeftSaysNothingAndWaitsForNobody) {
    SCMD2100 lost = battleOf(500, {blow(1)});
    lost.e_isWin = 0;
    lost.g_otherNotice = {{1, SCMD2100ON::MATES_JOIN}};
    begin(lost);
    // Left while it plays, the battle still completes its step but skips the mates' tip.
    run.exitScene();
    finish();
    EXPECT_EQ(takeTip(), "");

    begin(lost);
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
    // Nobody will press the button any more, so leaving closes the box and lets the step complete.
    run.exitScene();
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
    finish();

    SCMD2100 turn = battleOf(600, {});
    turn.i_type = SCMD2100::HAND;
    turn.k_next_turn = 1;
    begin(turn);
    EXPECT_THAT(heard, IsEmpty());
    // The battle is waiting for the player's orders; leaving ends that wait within the call.
    run.exitScene();
    EXPECT_THAT(heard, ElementsAre("STEP_COMPLETE"));
}

TEST_F(PlaybackTest, ABattleWithOtherHitPointsThanTheRunKnowsIsSkipped) {
    SCMD2100 record = battleOf(500, {blow(1)});
    // The record gives the hero 55 hit points where the run has 100.
    record.b_inits.push_back({0, hero, 102, 55, me, 1, 100, 0, {}});
    begin(record, 2, {{hero, 40}});
    EXPECT_THAT(log, HasSubstr("1" + LanguageConfig::Get(989) + "副本初始血量：100战斗血量：55"));
    // No effect is played, but the run's figure for the hero is still applied, and both action
    // points are spent.
    EXPECT_THAT(screen.take({"clearCell", "effect", "bar"}), ElementsAre("clearCell", "bar hero 1 40"));
    EXPECT_EQ(stages.actionPower, -2);
    EXPECT_THAT(heard, ElementsAre("STEP_COMPLETE"));
}

TEST_F(PlaybackTest, AsksNothingOfAScreenThatTheLastBattleHasEmptied) {
    begin(battleOf(500, {blow(1)}), 0, {{hero, 40}}, 3);
    finish();
    // The blood change of 40 mustn't ask for a bar after the screen has been cleared.
    EXPECT_EQ(screen.notes.back(), "clearCopy");
}

TEST_F(PlaybackTest, ADesktopKeepsTheReport) {
    // The last blow takes far more than the wolf has, so the report has it fall.
    SCMD2100Action first = blow(1), last = blow(5, hero, wolf, -200);
    first.d_damageHp = -4;
    first.e_hits[0].c_status = SCMD2100Hit::CRITICAL;
    first.f_buffs = {{wolf, 3, 0, 2}};
    last.f_buffs = {{wolf, 3, 0, 0}};
    SCMD2100 record = battleOf(500, {first, last});
    // The tick at 2 falls between the actions at 1 and 5, and so do its lines in the report. The
    // one at 0 changes nothing and leaves no line.
    record.d_buffDamages = {{2, wolf, 3, -5, -20}, {0, hero, 3, 0, 0}};

    // Set before the battle begins, since the report is kept on a desktop.
    ConfigManager::OSType = OS_WINDOWS;
    begin(record);
    finish();
    EXPECT_THAT(BattleReport::path(500), testing::StartsWith(scratchFolder().string()));
    EXPECT_EQ(FileUtil::readToString(BattleReport::path(500)),
              "Pip uses Slash\r\n"
              "Pip gives up 4 HP.\r\n"
              "Wolf takes a critical hit. Wolf loses 10 HP.\r\n"
              "Wolf (Poison:hurts\r\nbadly) effect\r\n"
              "Maximum HP -20\r\n"
              "Wolf suffers from (Poison:hurts\r\nbadly) and loses 5 HP.\r\n"
              "Pip uses Slash\r\n"
              "Wolf loses 200 HP.\r\n"
              "Wolf falls.\r\n");
    EXPECT_THAT(screen.take({"buff"}), ElementsAre("buff on 901 3", "buff off 901 3"));
    // The tick lowers the maximum from 100 by 20.
    EXPECT_EQ(battle.getCondition(wolf)->maxHp, 80);
}

} // namespace
