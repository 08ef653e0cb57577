/*
 * Plays runs on the real copy screen, from the switch of scene through script, steps and battle to
 * the result and the request for its award. The first test silences the server and sends each
 * record itself, while the TrueRun tests let the practice server answer and disturb the run with
 * exits, a logout, lost links, slow answers and waiting results. Their helpers follow a run by
 * StepHandOut::status() and by the number of requests sent, which counts from the last
 * game.requests.clear().
 */
#include "Walk.h"
#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/CopyScreen.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GameMgr.h"
#include "core/notify/notifications.h"
#include "engine/text/TextField.h"
#include "heroes/roster/YLStartManager.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "support/storedTables.h"
#include "ui/windows/PopContainer.h"

#include <algorithm>

// The run on the real copy screen, with a script of the walk's own.
TEST_F(Walk, ARunGathersFightsAndAsksForItsResult) {
    putCopies(R"([{"id":1, "name":"Ford", "type":1, "xmlId":2, "bgRes":2, "roleStartX":5, "roleStartY":5}])");
    putBinaryTable("minorFight_specialMG.cfg", "[]");
    putBinaryTable("minorFight_collection.cfg", "[]");
    login();
    // Login needs the server's answers, so the silence starts only after it.
    game.setSilent(true);
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    expectSent(2000);

    game.session().send(2002, SCMD2002{1, {}, {}, 40, 100, 0});
    // From its start at (5, 5) the role walks to (6, 5), (7, 5) and back to (6, 5). The second
    // event names battle 500, the id that the 2100 record below carries.
    game.session().send(2000, SCMD20000{.a_attenders = {{1, 102, 100, 1, 100, 0, {}}},
                                        .b_steps = {{1, {}, {{6, 5}}, 5}, {2, {}, {{7, 5}}, 15}, {3, {}, {{6, 5}}, 15}},
                                        .c_events = {{1, 2, 8, {{2, 40}}, {{530, 1}}}, {2, 1, 500, {}, {}, 2}}});
    // The attacker has no item and the skill no row, which must not hold the battle up.
    game.session().send(2100, SCMD2100{.a_battleId = 500,
                                       .c_actions = {{1, 901, -1, 0, {{1, -30, 0, 0}}, {}}},
                                       .e_isWin = 1,
                                       .i_type = SCMD2100::AUTO});
    expectSent(2003);
    // The 2002 record above gave 40, and 40 - 3 - 2 = 35.
    EXPECT_EQ(MSSceneManger::getInstance().actionPower, 35) << "three moves, and the battle's two points";

    game.session().send(2003, SCMD2003{.a_fightType = 1, .b_isWin = 1});
    await("the home page", [this] { return !MinorController::isSceneShown() && isShown("_T_txt_name"); });
}

namespace {

// The practice world's runs on the real copy screen, and what can come between.
class TrueRun : public Walk {
protected:
    static constexpr Millis longestRun = 200'000;
    static constexpr int bossScene = MinorController::SCENE_ID_2_FALSE_BATTLE, stageByHand = 5;

    static MinorController& run() { return MinorController::getInstance(); }
    static BattleConditionMgr& battle() { return BattleConditionMgr::getInstance(); }

    void awaitLong(std::string_view what, const std::function<bool()>& done) { await(what, done, longestRun); }

    void enterAndAwait(int stage, int status) {
        // Clearing here makes timesSent count the requests of this run alone.
        game.requests.clear();
        ASSERT_TRUE(run().switchScene(stage));
        awaitLong("a step's event", [&] { return StepHandOut::status() == status; });
    }

    void awaitUltimate() {
        // The battle must wait for a tap here, so a test that calls this again first switches
        // _isAutoHand off.
        enterAndAwait(bossScene, StepStauts::STAUTS_HAND_BATTLE);
        waitFor("turnArrow");
        tap("_N_bitmap_zd");
        awaitLong("the ultimate", [] { return CopyScreen::get().fight().playingAoyi(); });
    }

    void expectHitPointsOfTheServer() {
        // Both sides are read after the fight, so the server's last run and the client's
        // conditions must still exist when this is called.
        for (const fight::Fighter& hero : runs::last(game.session())->plan.party.team)
            EXPECT_EQ(battle().getCondition(hero.id)->hp, hero.hp) << hero.id;
    }

    void awaitTheResult() {
        awaitLong("the result", [this] { return timesSent(2003) > 0 && !MinorController::isSceneShown(); });
        // The wait ends at one request or more, so this is what catches a second one.
        EXPECT_EQ(timesSent(2003), 1);
        expectHitPointsOfTheServer();
    }

    void expectACleanRun() {
        enterAndAwait(1, StepStauts::STAUTS_BATTLE);
        // This is looked at while a battle is on, when a changed speed or a picture left by an
        // earlier ultimate would still show.
        EXPECT_EQ(StepHandOut::multiple, 2);
        for (const char* leftOver : {"ultimateDarkness", "ultimateName", "turnArrow", "_N_bitmapex_max"})
            EXPECT_FALSE(isShown(leftOver)) << leftOver;
        awaitTheResult();
    }
};

TEST_F(TrueRun, PlaysToItsEndUnseenAndAsksForNothing) {
    login();
    tap("_B_m_btn_2"); // the home page would end it
    pass(500);
    enterAndAwait(1, StepStauts::STAUTS_BATTLE);
    pass(400);
    tap("_btnReturn");
    // Leaving the screen does not stop the run, so no other can start until it is over.
    EXPECT_FALSE(run().switchScene(1));
    awaitLong("the end", [] { return run().hasAward(); });
    expectHitPointsOfTheServer();
    pass(2000);
    // An unseen run ends with its award waiting, and no result is asked for even two seconds
    // later.
    EXPECT_EQ(timesSent(2003), 0);

    tap("_N_btn_setting");
    pass(500);
    // Returning to the home page is what ends the run, after which a new one can be entered.
    tap("_B_m_btn_1");
    EXPECT_FALSE(GameMgr::InStatus(GameMgr::MINOR_FIGHT));
    expectACleanRun();
}

TEST_F(TrueRun, AnUltimateEndsUnseenOrWithItsRun) {
    login();
    awaitUltimate();
    // Without setFree the run goes on unseen, so the ultimate plays to its end and the speed
    // returns to 2 by itself.
    run().exitScene();
    awaitLong("its end", [] { return !CopyScreen::get().fight().playingAoyi(); });
    EXPECT_EQ(StepHandOut::multiple, 2);
    run().setFree();

    // Here the run is ended early, in the middle and late in the ultimate, and the speed must be
    // back at 2 at once, with no time passed.
    for (const Millis intoIt : {100, 900, 1900}) {
        run()._isAutoHand = false;
        awaitUltimate();
        pass(intoIt);
        run().exitScene();
        run().setFree();
        EXPECT_EQ(StepHandOut::multiple, 2);
    }
    expectACleanRun();
}

TEST_F(TrueRun, ALogoutInAnUltimateLeavesNothingToTheNextRole) {
    login(Realm::veteran);
    awaitUltimate();
    pass(900);
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    waitFor("loginBackground");
    game.requests.clear();
    // The rest of the ultimate would be over by now, and its battle must not send a turn after the
    // logout.
    pass(5000);
    EXPECT_EQ(timesSent(2101), 0);
    login();
    expectACleanRun();
}

TEST_F(TrueRun, GoesOnOverLostLinksAndChangesOfSpeed) {
    login(Realm::veteran);
    enterAndAwait(stageByHand, StepStauts::STAUTS_BATTLE);
    game.drop();
    // The speed is changed every 230 ms while the link is restored. The limit of 500 taps allows
    // about 115 seconds before the test fails.
    for (int taps = 0; !isShown("turnArrow"); ++taps) {
        ASSERT_LT(taps, 500);
        tap("_N_canvas_speedHitArea");
        pass(230);
    }
    // The silent server takes the turn but does not answer it. The link is then dropped with the
    // silence lifted, so the run can go on only if the client recovers the answer over a new link.
    game.setSilent(true);
    tap("_N_bitmap_zd");
    expectSent(2101);
    game.setSilent(false);
    game.drop();
    awaitTheResult();
    EXPECT_TRUE(battle().isWin());
}

// An echo that overtakes the answer ends the resending and the watch over the link, as any data does.
class LinkLostBehindAnEcho : public TrueRun, public testing::WithParamInterface<bool> {
protected:
    // The server must already be silent with a request open. The echo gets 200 ms to arrive before
    // the link goes, and the silence is lifted only afterwards, so that the answer cannot come
    // over the old link.
    void loseTheLink() {
        push(106, {});
        pass(200);
        GetParam() ? game.dropInSilence() : game.drop();
        game.setSilent(false);
    }
};

INSTANTIATE_TEST_SUITE_P(InSilence, LinkLostBehindAnEcho, testing::Bool());

// It has no way back.
TEST_P(LinkLostBehindAnEcho, DoesNotHoldUpTheIntroduction) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    awaitLong("his turn", [this] { return isShown("turnArrow"); });
    pass(300);
    game.setSilent(true);
    tap("_N_bitmap_zd");
    expectSent(2101);
    loseTheLink();
    awaitLong("the main screen", [this] { return isShown("_T_txt_name"); });
}

TEST_P(LinkLostBehindAnEcho, TakesNoResultAway) {
    login(Realm::veteran);
    enterAndAwait(1, StepStauts::STAUTS_BATTLE);
    // The silence starts when the steps are complete, so the battle still gets its answers and
    // only the request for the result stays open.
    MinorDispatcher::getInstance().addEventListener(StepEvent::ALL_STEP_COMPLETE,
                                                    {this, [this] { game.setSilent(true); }});
    awaitLong("the request", [this] { return timesSent(2003) > 0; });
    loseTheLink();
    awaitLong("the result", [] { return run().isResultShown(); });
}

TEST_F(TrueRun, AScriptThatComesAfterItsSceneWasLeftPlaysInNoOther) {
    login();
    // The scene is left after 500 ms, so its script, due after 2500 ms, is still on its way. The
    // two laps try another scene and then the same one.
    game.setDelay(2500);
    for (const int next : {2, 1}) {
        ASSERT_TRUE(run().switchScene(1));
        expectSent(2000);
        pass(500);
        run().exitScene();
        EXPECT_FALSE(MinorController::isSceneShown());
        // No scene can be entered until the late script has come and the controller is free again.
        EXPECT_FALSE(run().switchScene(next));
        await("its script", [] { return run().isFree(); });
        game.requests.clear();
        ASSERT_TRUE(run().switchScene(next));
        awaitTheResult();
        waitFor("_L_btn_close_1");
        pass(1000);
        tap("_L_btn_close_1");
        // This is longer than the server's delay, so answers to the closing of the result arrive
        // before the next lap.
        pass(3000);
    }
}

TEST_F(TrueRun, AResultThatABattleHasCoveredComesBackAfterTheBattlesOwn) {
    login();
    push(2003, SCMD2003{.a_fightType = 3, .n_awardCopyId = 7});
    waitFor("_L_btn_close_1");
    enterAndAwait(1, StepStauts::STAUTS_BATTLE);
    awaitTheResult();
    // The run's own result, for scene 1, comes first, and the covered one, for scene 7, follows
    // it. Each closing asks for the award of its own scene.
    for (const int scene : {1, 7}) {
        await("a result", [this] { return isShown("_L_btn_close_1") && !PopContainer::lock(); });
        tap("_L_btn_close_1");
        EXPECT_EQ(expectSent(2004).as<Int16>().value, scene);
        pass(1000);
    }
    EXPECT_FALSE(isShown("_L_btn_close_1"));
}

TEST_F(TrueRun, ASlowServerIsAskedForTheAwardOfEachOfTwoResultsOfAStage) {
    login();
    for (int result = 0; result < 2; ++result)
        push(2003, SCMD2003{.a_fightType = 3, .n_awardCopyId = 7});
    // The second result is closed while the first award may still be unanswered. Both name stage
    // 7, yet each must send its own request.
    game.setDelay(3000);
    for (const int awards : {1, 2}) {
        await("a result", [this] { return isShown("_L_btn_close_1") && !PopContainer::lock(); });
        tap("_L_btn_close_1");
        pass(500);
        EXPECT_EQ(timesSent(2004), awards);
    }
}

TEST_F(TrueRun, AWaitingResultHidesNoFightThatFollowsTheOneBefore) {
    login();
    enterAndAwait(1, StepStauts::STAUTS_BATTLE); // its pictures are loaded then, so that the fight begins at once
    run().disposeViewResource();
    pass(1000);
    for (const int scene : {7, 8})
        push(2003, SCMD2003{.a_fightType = 3, .n_awardCopyId = scene});
    await("the first result", [this] { return isShown("_L_btn_close_1") && !PopContainer::lock(); });
    // Closing the first result leaves the one for scene 8 waiting, and it must not open over the
    // fight that starts next.
    tap("_L_btn_close_1");
    ASSERT_TRUE(run().enterPushedScene(1));
    awaitLong("a battle", [] { return StepHandOut::status() == StepStauts::STAUTS_BATTLE; });
    EXPECT_TRUE(MinorController::isSceneShown());
    EXPECT_FALSE(isShown("_L_btn_close_1"));
}

TEST_F(TrueRun, TheHomePageBeneathDoesNotEndARunThatIsWatched) {
    login();
    enterAndAwait(1, StepStauts::STAUTS_BATTLE);
    // With the scene still shown, setFree must leave the run alone. It ends a run only once
    // exitScene has been called, as in the tests of the ultimate.
    run().setFree();
    awaitTheResult();
}

TEST_F(TrueRun, HeroesThatRiseInAHandBattleShowItAndAreListedInTheResult) {
    login();
    // The stage is opened on the server first, as a new role has not reached it.
    stages::open(game.session(), stageByHand);
    // This is a copy, so it keeps the old level when the roster changes.
    const MercBaseInfo before = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM).front();
    run()._isAutoHand = true;
    enterAndAwait(stageByHand, StepStauts::STAUTS_HAND_BATTLE);
    awaitLong("a level-up", [] { return battle().hasLevUp(); });
    const int level = YLStartManager::getInstance().getBaseInfoByMercId(before.mercId)->mercLv;
    ASSERT_GT(level, before.mercLv);
    const auto levelLabel = std::dynamic_pointer_cast<TextField>(
        std::static_pointer_cast<Sprite>(shown("_N_mc_mercItem1"))->findByName("_N_label_level"));
    // The roster already holds the new level here, while the label waits for the effect.
    EXPECT_EQ(levelLabel->text(), "Lv." + std::to_string(before.mercLv)) << "before its effect";
    awaitLong("its effect", [&] { return levelLabel->text() == "Lv." + std::to_string(level); });

    // The handler shares ownership, so it stays valid even if it is called after this test's
    // locals are gone.
    const auto result = std::make_shared<SCMD2003>();
    GameDispatcher::addNotify(SceneEvent::COPY_RESULT,
                              {this, [result](Event& event) { *result = event.data.get<SCMD2003>(); }});
    awaitTheResult();
    ASSERT_FALSE(result->j_levUpYl.empty());
    EXPECT_EQ(result->j_levUpYl.front().c_levNext.value, level);
    // The battle has already raised the hero, and the result lists the same rise, which must not
    // be added again.
    EXPECT_EQ(YLStartManager::getInstance().getBaseInfoByMercId(before.mercId)->mercLv, level) << "paid once";
}

} // namespace
