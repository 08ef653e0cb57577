/*
 * Drives a run from its entry to its award, with the test as the server and a screen that notes
 * what it is told. After loading, the client sends 2002, and 2000 where it must ask for the
 * script; the script's steps are then played, the result is asked for and the award taken. Leaving
 * closes the screen, but the run may go on unseen and bar other entries until it ends or is freed.
 * takeSent and take hand over what has gathered and forget it, so the next check sees only what is
 * new.
 */
#include "battle/RunTest.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/SceneType.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"
#include "core/assets/GAssetsMgr.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/GameMgr.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "engine/display/Quad.h"
#include "heroes/roster/YLStartManager.h"
#include "login/LoginController.h"
#include "net/CustomSocket.h"
#include "net/records/bossRaids.h"
#include "net/records/notices.h"
#include "net/records/rob.h"
#include "pvp/joinPvp.h"
#include "pvp/rob/PVPController.h"
#include "pvp/rob/PVPManager.h"
#include "raids/joinRaids.h"
#include "support/RecordingAudio.h"
#include "support/storedAssets.h"
#include "ui/modal/Loading.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Commands = std::vector<int>;

class StageRun : public RunTest {
protected:
    // The awaited notice is taken out of heard, so that tests which compare heard with their own
    // list don't find it there.
    void awaitLastStep() {
        listenFor("ALL_STEP_COMPLETE");
        ASSERT_TRUE(passUntil([this] { return std::erase(heard, "ALL_STEP_COMPLETE false") > 0; }));
    }

    // Needs an entered scene. It returns at the last step, about a second before the result is
    // asked for in most scenes, so tests can still act in between.
    void playToTheEnd() {
        push(2000, walk(1));
        awaitLastStep();
    }

    // As a server does that answers in order.
    void refuse() {
        // The echo 106 behind the refusal shows that nothing else is on its way. Either alone
        // frees nothing at once: a refusal without an echo takes about six seconds, and an echo
        // may simply be faster than the answer.
        push(9002, SCMD9002{1});
        push(106, {});
    }

    void noteResults() {
        GameDispatcher::addNotify(
            SceneEvent::COPY_RESULT,
            {this, [this](Event& event) { fightTypes.push_back(event.data.get<SCMD2003>().a_fightType.value); }});
    }

    // The scenes whose awards are asked for when the player closes so many results.
    std::vector<int> closeResults(int count) {
        // Closing a result sends 2004 with the id of its copy and brings up the next one that
        // waits. So the list gives the order in which results were shown.
        std::vector<int> scenes;
        for (int result = 0; result < count; ++result) {
            run.requestGetAwardAndShowUI();
            pass(10);
            scenes.push_back(game.last(2004).as<Int16>().value);
        }
        return scenes;
    }

    std::vector<int> fightTypes; // of the results shown

    static std::string tipOf(int text) { return "tip " + LanguageConfig::Get(text); }
    static bool inBattleScene() { return GameMgr::InStatus(GameMgr::MINOR_FIGHT); }
};

// These copies name no background, so this also enters without one of its pictures.
TEST_F(StageRun, LoadsBehindTheBusyIndicatorThenAsksAndPlacesTheUnits) {
    listenFor("MAIN_SYS_NOTIC_CHANGE");
    // The screen now reports its map only on finishMap(), which lets both records arrive before
    // it.
    screen.holdsMap = true;
    pass(500); // for the indicator's own clip
    ASSERT_TRUE(run.switchScene(stage));
    EXPECT_TRUE(Loading::isPlaying());
    EXPECT_FALSE(screen.shown);

    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    EXPECT_FALSE(Loading::isPlaying());
    EXPECT_THAT(takeSent(), ElementsAre(2002, 2000));
    EXPECT_THAT(heard, ElementsAre("MAIN_SYS_NOTIC_CHANGE false"));

    push(2002, SCMD2002{stage, {}, {{9}}, 30, 120, 2500});
    push(2000, walk(1));
    frames(30);
    EXPECT_THAT(screen.notes, ElementsAre("clearCopy", "map", "type 1")) << "all else waits for the map";

    screen.finishMap();
    // The map reports its end twice, but the units must be placed once.
    screen.finishMap();
    EXPECT_TRUE(inBattleScene());
    EXPECT_THAT(screen.take({"anger", "weather", "unit", "heroes"}),
                ElementsAre("anger 25 120", "weather 4", "unit '3' 6 8 1 1", "unit '6' 6 9 2 2", "unit '' 1 71 2 1",
                            "unit 'door' 11 0 1 2", "unit '1' 0 0 1 2", "heroes 1 2"));
}

TEST_F(StageRun, BarsAndAngerFollowRecordsThatComeAfterTheMap) {
    enter(stage);
    SCMD20000 script = walk(1);
    script.d_exAttends = {{7, 104, 100, 1, 100, 0, {}}};
    push(2002, SCMD2002{stage, {}, {}, 30, 100, 10'000});
    push(2000, script);
    // The anger comes from the last number of 2002: 10'000 gives 100 here, as 2500 gives 25 above.
    // The supporting mate follows after five places for the team, of which three are empty.
    EXPECT_THAT(screen.take({"anger", "heroes"}), ElementsAre("anger 100 100", "heroes 1 2 0 0 0 7"));
}

TEST_F(StageRun, AScriptMayBeginWithSupportMatesAlone) {
    enter(stage);
    // A script with steps but nobody to walk them can't begin a run, so the next one must still
    // count as the first.
    push(2000, SCMD20000{.b_steps = walk(1).b_steps});
    EXPECT_THAT(screen.take({"heroes"}), IsEmpty()) << "the rest of another run's";
    SCMD20000 script = walk(1);
    script.d_exAttends = std::exchange(script.a_attenders, {});
    push(2000, script);
    // The five places of the team stay empty, and the mates come behind them.
    EXPECT_THAT(screen.take({"heroes"}), ElementsAre("heroes 0 0 0 0 0 1 2"));
    awaitLastStep();
}

TEST_F(StageRun, ABattleWithoutAKnownTypeIsWhatWasAskedFor) {
    enter(stage);
    push(2000, walk(1, {{1, 1, 500}}));
    SCMD2100 record = battleOf(500, {blow(1)});
    // With type 0 the record itself doesn't say what battle it is. Its id 500 matches the one
    // asked for, so the blow must still be shown.
    record.i_type = 0;
    push(2100, record);
    pass(3000);
    EXPECT_THAT(screen.take({"attack"}), ElementsAre("attack 1 7"));
}

TEST_F(StageRun, TheBossTrialNumbersItsGroupsAndLendsBeginnersItsStyle) {
    run.switchScene(2);
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    EXPECT_THAT(screen.take({"unit ''"}), ElementsAre("unit '' 2 1 1 1", "unit '' 1 2 2 1"));

    for (const auto& [level, style] : {std::pair{4, "type 2"}, {5, "type 1"}}) {
        // The scene on show still waits for its script. Without the refusal, the exit would leave
        // a run that bars the next entry.
        refuse();
        run.exitScene();
        AccountInfo::level = level;
        run.switchScene(stage);
        ASSERT_TRUE(passUntil([this] { return screen.shown; }));
        // The same stage is drawn as type 2 at level 4 and as type 1 from level 5.
        EXPECT_THAT(screen.notes, Contains(style));
    }
}

TEST_F(StageRun, RefusesWhatCannotStart) {
    EXPECT_FALSE(run.switchScene(404));
    EXPECT_FALSE(run.switchScene(50));
    EXPECT_THAT(log, HasSubstr("scene 50 cannot be entered"));

    setEnergy(5);
    EXPECT_FALSE(run.switchScene(stage));
    EXPECT_FALSE(run.switchScene(7));
    // Both tries with too little energy send 2502 and nothing that would begin a scene.
    EXPECT_THAT(takeSent(), ElementsAre(2502, 2502));
    EXPECT_EQ(stages.sceneId, 0);

    enter(2);
    push(2000, walk(9));
    EXPECT_FALSE(run.switchScene(3));
    // The tip depends on the state: 990 while a battle is on show, 992 once it was left but still
    // goes on, and 993 when the way is free but there is no team.
    EXPECT_EQ(takeTip(), tipOf(990));

    run.exitScene();
    EXPECT_FALSE(run.switchScene(3));
    EXPECT_EQ(takeTip(), tipOf(992)) << "advice for a battle that was left";
    run.setFree();
    YLStartManager::getInstance().baseMercDic.clear();
    EXPECT_FALSE(run.switchScene(3));
    EXPECT_EQ(takeTip(), tipOf(993));
}

TEST_F(StageRun, OfTwoEntriesTheFirstCounts) {
    EXPECT_TRUE(run.switchScene(stage));
    EXPECT_FALSE(run.switchScene(4));
    // Long enough for a second scene to load too, if it had been taken.
    pass(3000);
    EXPECT_THAT(screen.take({"map", "type"}), ElementsAre("map", "type 1"));
}

TEST_F(StageRun, LoadsTheFacesOfFoesOnTheWayToThem) {
    const std::string face = battlePictures::monsterHead(0);
    putPicture(face, 8, 8);
    enter(stage);
    // The battle is nine steps away, so a face that loads now was fetched because of the record,
    // and not because the fight began.
    push(2000, walk(9, {{9, 1, 500}}));
    push(2100, battleOf(500, {}));
    EXPECT_TRUE(passUntil([&] { return GAssetsMgr::getInstance().hasTexture(face); }));
    EXPECT_THAT(screen.take({"monsters"}), IsEmpty());
}

TEST_F(StageRun, AsksForAllBattlesAtOnceAndWaitsForOneThatIsMissing) {
    // A key above the range of int. It is sent as a negative number and must still match the
    // record that comes back.
    constexpr std::uint32_t highKey = 0x8000'0001;
    enter(stage);
    push(2000, walk(3, {{1, 1, 500}, {2, 1, highKey}}));
    EXPECT_THAT(takeSent(), ElementsAre(2100, 2100));

    push(2100, battleOf(500, {blow(1)}));
    pass(3000);
    // The party fights at step 1, goes on to step 2 and stands there, as that record hasn't come.
    EXPECT_THAT(screen.take({"move", "attack"}), ElementsAre("move 0 0 1 1", "attack 1 7", "move 0 0 2 1"));
    EXPECT_EQ(game.last(2100).as<CCMD2100>().b_id, int(highKey));

    push(2000, SCMD20000{.c_events = {{3, 1, 600}}}); // asks for another meanwhile
    // This answer overtakes the one the party waits for. Records are kept by id, so the blow of 2
    // at step 2 comes before that of 901 at step 3.
    push(2100, battleOf(600, {blow(1, wolf, hero)}));
    push(2100, battleOf(int(highKey), {blow(1, secondHero)}));
    pass(1000);
    EXPECT_THAT(screen.take({"attack"}), ElementsAre("attack 2 7", "attack 901 7"));
}

TEST_F(StageRun, EachCopyTypeBeginsAndEndsInItsOwnWay) {
    joinPvp();
    joinRaids();
    PVPManager::getInstance().reportId = 77;
    listenFor("CAVE_BATTLE_FINISH");
    // One row for each type: whether the client asks for the script itself, what it sends right
    // after the last step and after a second, and whether the scene stays open for a result.
    const struct {
        int type;
        bool asksForScript;
        Commands atOnce, aSecondLater;
        bool staysShown = true;
    } cases[] = {
        {1, true, {}, {2003}},   {2, true, {}, {2003}},      {3, true, {}, {}, false}, {4, false, {1903}, {}},
        {5, false, {}, {2205}},  {6, false, {}, {2403}},     {7, true, {}, {2003}},    {8, true, {}, {2003}},
        {9, true, {}, {2003}},   {10, false, {}, {2003}},    {11, true, {}, {}},       {12, false, {}, {2003}},
        {13, false, {}, {1158}}, {15, false, {}, {}, false}, {17, false, {}, {2003}},  {18, false, {}, {}, false},
        {19, false, {}, {2003}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.type);
        run.switchScene(c.type);
        ASSERT_TRUE(passUntil([this] { return screen.shown; }));
        EXPECT_EQ(takeSent(), (c.asksForScript ? Commands{2002, 2000} : Commands{2002}));

        playToTheEnd();
        // 950 and then 60 ms lie on either side of the second that passes between the last step
        // and the result request.
        pass(950);
        EXPECT_EQ(takeSent(), c.atOnce);
        if (c.type == SceneType::PVP)
            push(1903, SCMD1903{}); // or it would be asked for again
        // A plunder, and the scenes that close by themselves, are free at once. The others are
        // freed only by their request.
        EXPECT_EQ(run.isFree(), c.type == 4 || !c.staysShown);
        pass(60);
        EXPECT_EQ(takeSent(), c.aSecondLater);
        EXPECT_TRUE(run.isFree());
        EXPECT_EQ(screen.shown, c.staysShown);
        EXPECT_EQ(inBattleScene(), c.type != 3);
        EXPECT_EQ(std::erase(heard, "CAVE_BATTLE_FINISH"), c.type == 15 ? 1u : 0u);
        // The request has already gone out, so leaving now must not send it again.
        run.exitScene();
        EXPECT_THAT(takeSent(), IsEmpty()) << "no result is asked for twice";
    }
}

TEST_F(StageRun, ARunThatEndsUnseenAsksForNothingAndKeepsItsOwnType) {
    listenFor("story");
    enter(stage);
    push(2000, walk(2, {{1, StepEventInfo::TYPE_STORY, 7}}));
    run.exitScene();
    // The sweep names another copy while the first run still plays. If its type took over,
    // hasAward() below would no longer speak for the run that was left.
    run.requestSaoDang(3); // of a type that would end at once
    takeSent();
    awaitLastStep();
    EXPECT_THAT(heard, IsEmpty()) << "nobody is told its story";
    pass(2000);
    EXPECT_THAT(takeSent(), IsEmpty());
    EXPECT_TRUE(run.hasAward());

    // The unseen run has ended, but it still counts as a battle until it is freed.
    run.setFree();
    EXPECT_TRUE(run.isFree());
    EXPECT_FALSE(inBattleScene());
}

TEST_F(StageRun, WhoTurnsBackInTheLastSecondIsStillToldHowItWent) {
    enter(stage);
    playToTheEnd();
    // Half of the second before the result request is over. Leaving now only closes the screen,
    // and the request follows when the second is full.
    pass(500);
    run.exitScene();
    EXPECT_THAT(takeSent(), IsEmpty());
    pass(600);
    EXPECT_THAT(takeSent(), ElementsAre(2003));
}

TEST_F(StageRun, ARaidThatEndsUnseenMakesWayForTheNext) {
    joinRaids();
    for (const int type :
         {SceneType::BOSS_ATTACK, SceneType::WORLD_BOSS, SceneType::GUILD_BATTLE, SceneType::GUILD_BOSS}) {
        SCOPED_TRACE(type);
        bool isNextEntered = false;
        // The listener refers to variables of this round, so its owner must not live longer than
        // they do.
        const Owner feature;
        GameDispatcher::addNotify(SceneEvent::ENDED_UNSEEN, {&feature, [&](Event& event) {
                                                                 EXPECT_EQ(event.data.toInt(), type);
                                                                 // The next entry is tried from within the notice.
                                                                 // The run must therefore be free before it tells of
                                                                 // its end, or a feature that waits for it would be
                                                                 // refused.
                                                                 isNextEntered = run.switchScene(type);
                                                             }});
        enter(type);
        push(2000, walk(2));
        run.exitScene();
        EXPECT_FALSE(run.switchScene(type));
        awaitLastStep();
        EXPECT_TRUE(isNextEntered);
        // Ends the entry that the listener has made, so that the second half begins with a free
        // run.
        run.disposeViewResource();

        isNextEntered = false;
        enter(type);
        playToTheEnd();
        run.exitScene(); // in the last second, so the server may tell no result
        pass(1000);
        EXPECT_TRUE(isNextEntered);
        run.disposeViewResource();
    }
}

TEST_F(StageRun, FreeingEndsARunThatStillPlaysUnseen) {
    listenFor("MAIN_SYS_NOTIC_CHANGE");
    enter(stage);
    push(2000, walk(5, {{1, 1, 500}}));
    push(2100, battleOf(500, {blow(1), blow(2)}));
    // Frees the run in the middle of a battle: one blow was shown, another and four steps are
    // still to come.
    ASSERT_TRUE(passUntil([this] { return !screen.take({"attack"}).empty(); }));
    run.exitScene();
    run.setFree();
    EXPECT_FALSE(inBattleScene());
    EXPECT_EQ(heard.back(), "MAIN_SYS_NOTIC_CHANGE true");

    enter(stage);
    pass(1000);
    // A second in the new scene would be enough for a timer of the old run to show itself.
    EXPECT_THAT(screen.notes, IsEmpty()) << "neither its battle nor its steps go on";
}

// The screen closes at once, but nothing else begins until the script has come, or never will.
TEST_F(StageRun, WhoTurnsBackBeforeTheScriptHasLeftHisRunLikeAnyOther) {
    listenFor("RUN_LEFT");
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"its script",
         [&] {
             // The script has come, so the run is an ordinary left one: it isn't free yet, but
             // from now on setFree() can end it.
             push(2000, walk(9));
             push(106, {});
             EXPECT_FALSE(run.isFree());
             EXPECT_TRUE(run.isLeft());
             run.setFree();
         }},
        {"a refusal", [&] { refuse(); }},
        {"no echo in time",
         [&] {
             push(9002, SCMD9002{1});
             pass(6100);
         }},
    };
    for (const auto& [name, end] : ends) {
        SCOPED_TRACE(name);
        enter(stage);
        run.exitScene();
        EXPECT_FALSE(screen.shown);
        // Freeing has no effect while the script may still come. It would otherwise begin in
        // whatever scene is entered next.
        run.setFree(); // as the home page does
        EXPECT_FALSE(run.switchScene(2));
        EXPECT_EQ(takeTip(), tipOf(990));
        EXPECT_THAT(heard, IsEmpty());
        end();
        EXPECT_TRUE(run.isFree());
        // Only a run that has really begun is announced as left. A refused one never was a battle.
        EXPECT_EQ(std::erase(heard, "RUN_LEFT"), name == std::string_view("its script") ? 1u : 0u);
        enter(2);
        push(2000, walk(9));
        // The next run gets its script and echo as usual, and must not be closed by what was noted
        // about the last.
        push(106, {});
        EXPECT_TRUE(screen.shown);
        run.disposeViewResource();
    }
}

TEST_F(StageRun, AScriptBeginsNoFinishedBattleAnew) {
    noteResults();
    enter(stage);
    playToTheEnd();
    pass(1000);
    push(2000, walk(9));
    // The run is over but still waits for its result, so a script that comes now must be dropped,
    // and the result must be shown once.
    EXPECT_FALSE(StepManager::getInstance().inStep());
    push(2003, SCMD2003{.a_fightType = 1});
    EXPECT_THAT(fightTypes, ElementsAre(1));
}

TEST_F(StageRun, AnEntryThatWasRefusedMakesWayForAFightThatTheServerHasBegun) {
    screen.holdsMap = true;
    enter(stage);
    // A stage whose script may still come keeps its place. Only the refusal makes way, and then
    // the same call succeeds.
    EXPECT_FALSE(run.enterPushedScene(4)) << "its script is still to come";
    refuse();
    ASSERT_TRUE(run.enterPushedScene(4));
    // This is the map of the refused stage. It must not pass for the map of scene 4, so the units
    // wait for the second finishMap().
    screen.finishMap(); // late
    ASSERT_TRUE(passUntil([this] { return game.commands() == Commands{2002}; }));
    push(2000, walk(1));
    EXPECT_THAT(screen.take({"unit"}), IsEmpty());
    screen.finishMap();
    EXPECT_THAT(screen.take({"unit", "heroes"}), ElementsAre("unit 'door' 11 0 1 2", "unit '1' 0 0 1 2", "heroes 1 2"));
}

TEST_F(StageRun, AScriptThatComesAfterTheEchoStillPlays) {
    enter(stage);
    // The echo alone doesn't mean that no script will come, so the run goes on waiting.
    push(106, {});
    push(2000, walk(1));
    EXPECT_FALSE(run.isFree());
    awaitLastStep();
}

TEST_F(StageRun, AScriptThatIsPushedEarlyWaitsForThePictures) {
    ASSERT_TRUE(run.switchScene(10));
    push(2000, walk(1));
    // Brings one more step while the pictures still load. It must be added to the first script and
    // not replace it.
    push(2000, SCMD20000{.b_steps = {{2, {}, {{2, 1}}, 20}}});
    run.setFree(); // as the home page does
    EXPECT_FALSE(screen.shown);
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    // Step 1 is not the last, as step 2 was added behind it.
    EXPECT_FALSE(StepManager::getInstance().isEnded(1));
    awaitLastStep();
}

TEST_F(StageRun, TakesTheScriptOfEachPushedFightBeforeItsScene) {
    for (const int scene : {10, 12, 17}) {
        enter(scene);
        push(2000, walk(1));
        // The scene's own record comes after the script here, and must not reset what has already
        // begun.
        push(2002, SCMD2002{scene});
        EXPECT_FALSE(run.isFree()) << scene;
        awaitLastStep();
        pass(1000);
        run.exitScene();
    }
}

TEST_F(StageRun, TheRestOfAHandBattleThatWasLeftTakesNoOtherStagesPlace) {
    enter(stage);
    push(2000, walk(1, {{1, StepEventInfo::TYPE_HAND_BATTLE, 500}}));
    pass(1000);
    run.exitScene();
    run.setFree();
    enter(2);
    // Only steps and nobody to walk them: the rest of the hand battle, which must not count as the
    // script of scene 2.
    push(2000, SCMD20000{.b_steps = {{2, {}, {{2, 1}}, 20}}});
    push(2000, walk(9));
    // Step 9 is the last one and 8 isn't, so the walk of nine steps was taken as this scene's own
    // script.
    EXPECT_TRUE(StepManager::getInstance().isEnded(9));
    EXPECT_FALSE(StepManager::getInstance().isEnded(8));
}

TEST_F(StageRun, NoOtherBattleBeginsWhileOneIsAskedFor) {
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"the answer to its second sending, after a lost link",
         [&] {
             game.drop();
             // The request is made without a link, and goes out once the client is connected
             // again. Until its answer comes it bars others like any that was sent.
             EXPECT_TRUE(run.askForFight(1902, 7)) << "it waits for the next link";
             game.settle();
             EXPECT_THAT(takeSent(), ElementsAre(1902));
             EXPECT_FALSE(run.isFree());
             refuse();
         }},
        {"a refusal",
         [&] {
             push(106, {}); // faster than any answer
             EXPECT_FALSE(run.isFree());
             pass(3000);
             refuse();
         }},
        {"its answer", [&] { run.enterPushedScene(404); }},
        {"no echo in time",
         [&] {
             push(9002, SCMD9002{4900});
             pass(6100);
         }},
    };
    for (const auto& [name, end] : ends) {
        SCOPED_TRACE(name);
        EXPECT_TRUE(run.askForFight(1902, 7));
        // The same request again is accepted but not sent twice, while a different one is refused.
        EXPECT_TRUE(run.askForFight(1902, 7)) << "an impatient second time";
        EXPECT_FALSE(run.switchScene(2));
        EXPECT_FALSE(run.askForFight(5402));
        EXPECT_EQ(takeTip(), "") << "it begins any moment";
        EXPECT_THAT(takeSent(), ElementsAre(1902));
        end();
        EXPECT_TRUE(run.switchScene(2));
        run.disposeViewResource();
    }
}

// Or he pays for tries that he can't use yet.
TEST_F(StageRun, WhoHasLeftARunIsToldSoBeforeTriesAreOfferedToHim) {
    joinPvp();
    PVPController& plunders = PVPController::getInstance();
    // No free tries are left, so a plunder would normally lead to an offer of more. The tip about
    // the left run has to come first.
    push(1900, SCMD1900{.a1_freeRobNum = 0, .a2_totalRobNum = 5, .b_shuijingNum = 50});
    enter(stage);
    push(2000, walk(9));
    run.exitScene();
    plunders.rob(7);
    EXPECT_EQ(takeTip(), tipOf(388));
}

// The answer about the first would be taken for that about the second, whose own is then never asked for.
TEST_F(StageRun, APlunderThatWasLeftAndNeverComesIsAskedAboutBeforeTheNextBegins) {
    constexpr int first = 77, second = 78;
    joinPvp();
    PVPController::getInstance();
    push(1902, SCMD1902{SceneType::PVP, first});
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    run.exitScene();
    push(9002, SCMD9002{1});
    // The refusal ends the first entry, which still has a report open. 1903 asks about it while 77
    // is the current one.
    push(106, {});
    ASSERT_TRUE(run.isFree());
    EXPECT_THAT(takeSent(), Contains(1903));

    push(1902, SCMD1902{SceneType::PVP, second});
    // If 1903 has gone out again, its answer arrives when the second plunder is already known, and
    // must not take away the report id 78.
    if (testing::Value(takeSent(), Contains(1903)))
        push(1903, SCMD1903{});
    EXPECT_EQ(PVPManager::getInstance().reportId, second);
}

// The server may take the price each time.
TEST_F(StageRun, AStageThatIsEnteredWhileTheSessionComesBackAsksForOneScript) {
    game.drop();
    game.settle();
    // The scene loads before the session is resumed, so both the end of loading and resume() have
    // a reason to send the request. It must go out once.
    ASSERT_TRUE(run.switchScene(stage));
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    push(9002, SCMD9002{4900}); // as the answer to the login, any data ends the resending
    CustomSocket::getInstance().resume();
    EXPECT_THAT(takeSent(), ElementsAre(2002, 2000));
}

TEST_F(StageRun, AScriptThatWasLostWithTheLinkIsAskedForAgain) {
    enter(stage);
    push(106, {}); // faster than the script
    pass(9000);    // the link is dead, though nothing more was asked
    // Forgets what was sent until now, so that the check below sees only what resume() sends.
    takeSent();
    CustomSocket::getInstance().resume(); // as the login does
    EXPECT_THAT(takeSent(), ElementsAre(2002, 2000));
    // The old script never came, so the run must still be waiting and play the new one.
    EXPECT_FALSE(run.isFree());
    push(2000, walk(1));
    awaitLastStep();
}

// As a script: any data ends the resending, and what is still awaited was lost with the link.
TEST_F(StageRun, WhatABattleStillAwaitsIsAskedForAgainOnTheNextLink) {
    const auto loseTheLink = [&] {
        // The order matters: data first ends the resending, and then the link is lost. What goes
        // out after resume() thus comes from the battle's own memory of what it awaits.
        push(9002, SCMD9002{4900}); // about something else
        game.drop();
        game.settle();
        takeSent();
        CustomSocket::getInstance().resume(); // as the login does
    };
    enter(stage);
    push(2000, walk(1, {{1, StepEventInfo::TYPE_BATTLE, 500}}));
    pass(2000); // he stands before his foe
    takeSent();
    loseTheLink();
    // First the record of the battle is missing, later the result. Each must be asked for anew at
    // its own time.
    EXPECT_THAT(takeSent(), Contains(2100));
    push(2100, battleOf(500, {blow(1)}));
    awaitLastStep();
    pass(1000);
    EXPECT_THAT(takeSent(), Contains(2003));
    loseTheLink();
    EXPECT_THAT(takeSent(), Contains(2003));
}

// It comes as a stage's does. Nothing reads the feature's own answer, which the link may lose or bring alone.
TEST_F(StageRun, TheResultAgainstAFoundBossIsAskedForUntilItHasCome) {
    joinRaids();
    for (const bool hasCome : {true, false}) {
        SCOPED_TRACE(hasCome);
        enter(SceneType::BOSS_ATTACK);
        playToTheEnd();
        pass(1000);
        // Only 2003 counts as the result here. After 2205 alone the run still waits, so 2205 is
        // asked for again on the next link.
        hasCome ? push(2003, SCMD2003{.a_fightType = 7}) : push(2205, SCMD2205{});
        game.drop();
        game.settle();
        takeSent();
        CustomSocket::getInstance().resume(); // as the login does
        EXPECT_EQ(testing::Value(takeSent(), Contains(2205)), !hasCome);
        run.disposeViewResource();
    }
}

// The client doesn't ask for such a script, so no server tells it that there is none.
TEST_F(StageRun, APushedFightWhoseScriptWasLostMakesWayForTheNext) {
    enter(SceneType::GUILD_BATTLE);
    push(2002, SCMD2002{SceneType::GUILD_BATTLE});
    takeSent();
    game.drop();
    game.settle();
    CustomSocket::getInstance().resume(); // as the login does
    for (int second = 0; second < 9; ++second) {
        // A record each second keeps the link from being taken for dead, so it must be the run
        // itself that gives up waiting for the script.
        push(2002, SCMD2002{SceneType::GUILD_BATTLE}); // the link lives
        pass(1000);
    }
    EXPECT_TRUE(run.enterPushedScene(SceneType::GUILD_BATTLE));
}

TEST_F(StageRun, ALateFightLeavesTheStageOnShow) {
    for (const bool isEchoFaster : {true, false}) { // than the script
        SCOPED_TRACE(isEchoFaster);
        enter(stage);
        // With the echo the client might think that its entry was passed over and let the other
        // fight in. The script is still awaited in both cases.
        if (isEchoFaster)
            push(106, {});
        EXPECT_FALSE(run.enterPushedScene(4));
        EXPECT_EQ(takeTip(), tipOf(990));
        push(2002, SCMD2002{stage});
        push(2000, walk(1));
        awaitLastStep();
        pass(1000);
        // The result is asked for with the stage's id, so the refused fight hasn't changed which
        // copy is played.
        EXPECT_EQ(game.last(2003).as<CCMD2003>().a_copyId.value, stage);
        run.disposeViewResource();
    }
}

TEST_F(StageRun, ALateResultWaitsForTheEndOfTheBattleOnShow) {
    constexpr int ofTheBattle = 5, ofTheLast = 1;
    noteResults();
    enter(stage);
    playToTheEnd();
    pass(1000);
    // Leaves a result that is still awaited. It and the sweep's arrive during the next battle and
    // have to wait.
    run.exitScene();
    run.requestSaoDang(3);
    enter(2);
    push(2003, SCMD2003{.a_fightType = ofTheLast, .n_awardCopyId = stage});
    push(2000, walk(1));
    push(2003, SCMD2003{.a_fightType = SCMD2003::SWEEP, .n_awardCopyId = 3});
    EXPECT_THAT(fightTypes, IsEmpty());
    EXPECT_TRUE(screen.shown);

    awaitLastStep();
    pass(1000);
    push(2003, SCMD2003{.a_fightType = ofTheBattle, .n_awardCopyId = 2});
    // The battle's own result comes last but is shown first. The two that waited follow in the
    // order of their arrival, and each award is asked for with its own copy.
    EXPECT_THAT(closeResults(3), ElementsAre(2, stage, 3));
    EXPECT_THAT(fightTypes, ElementsAre(ofTheBattle, ofTheLast, SCMD2003::SWEEP));
}

TEST_F(StageRun, EachOfTwoResultsIsShownAndPaid) {
    noteResults();
    enter(stage);
    playToTheEnd();
    pass(1000);
    // The sweep's result comes while the stage waits for its own. It must not pass for that one,
    // so the stage stays open and the sweep's is shown second.
    push(2003, SCMD2003{.a_fightType = SCMD2003::SWEEP, .n_awardCopyId = 3});
    EXPECT_TRUE(screen.shown);
    push(2003, SCMD2003{.a_fightType = 1, .n_awardCopyId = stage});
    EXPECT_THAT(fightTypes, ElementsAre(1));
    EXPECT_THAT(closeResults(2), ElementsAre(stage, 3));
    EXPECT_THAT(fightTypes, ElementsAre(1, SCMD2003::SWEEP));
}

TEST_F(StageRun, AStageThatLoadsAgainAsksForItsOwnScript) {
    enter(stage);
    refuse();
    run.exitScene();
    ASSERT_TRUE(run.switchScene(stage));
    // The script of the refused entry comes while the stage loads again. It is ignored, and the
    // stage still sends its own 2000.
    push(2000, walk(9));
    ASSERT_TRUE(passUntil([this] { return screen.shown; }));
    EXPECT_THAT(takeSent(), ElementsAre(2002, 2000));
    push(2000, walk(1));
    awaitLastStep();
    pass(1000);
    listenFor("COPY_RESULT");
    push(2003, SCMD2003{});
    // Neither the first entry nor the ignored script may leave a second listener or result behind.
    EXPECT_THAT(heard, testing::SizeIs(1));
}

TEST_F(StageRun, ClosingAResultEndsNoOtherBattle) {
    push(2003, SCMD2003{.a_fightType = SCMD2003::SWEEP});
    ASSERT_TRUE(run.switchScene(5));
    // Closes the sweep's result while scene 5 loads. The closing may end only what the result
    // belongs to; the same is tried while the scene plays and after it was left.
    run.requestGetAwardAndShowUI();
    ASSERT_TRUE(passUntil([this] { return screen.shown; })) << "it was still loading";

    push(2000, walk(9));
    run.requestGetAwardAndShowUI();
    EXPECT_TRUE(screen.shown);
    run.exitScene();
    push(2003, SCMD2003{.a_fightType = SCMD2003::SWEEP});
    run.requestGetAwardAndShowUI();
    // The left run still reaches its last step, so the third closing didn't stop it either.
    awaitLastStep();
}

TEST_F(StageRun, ALogoutCancelsTheResultRequestAndAnEntryThatStillLoads) {
    enter(stage);
    playToTheEnd();
    LoginController::getInstance().isFirstLogin = true;
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    EXPECT_FALSE(LoginController::getInstance().isFirstLogin);
    // Longer than the second after which the result would be asked for. The request must not go
    // out into the next session.
    pass(2000);

    ASSERT_TRUE(run.switchScene(stage));
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(2000);
    // Covers both logouts: no result request of the first run, and no 2002 or 2000 from the entry
    // that was still loading.
    EXPECT_THAT(takeSent(), IsEmpty());
    EXPECT_FALSE(screen.shown || Loading::isPlaying());
}

TEST_F(StageRun, TheIntroductionNeedsNoTeamAndLeadsToTheMainView) {
    YLStartManager::getInstance().baseMercDic.clear();
    LoginController::getInstance().isFirstLogin = true;
    listenFor("evt_logined_in");
    enter(10000);
    playToTheEnd();
    // The first part leads into the second by itself. It asks for no result, only for the scene
    // and script of 10001.
    ASSERT_TRUE(passUntil([this] { return game.commands() == Commands{2002, 2000}; }));
    EXPECT_EQ(game.last(2000).as<CCMD20000>().cpoyId.value, 10001);
    EXPECT_THAT(heard, IsEmpty());

    playToTheEnd();
    // The main view comes after the same second as a result request, and only after the second
    // part.
    pass(1010);
    EXPECT_THAT(heard, Contains("evt_logined_in"));
    EXPECT_FALSE(screen.shown || inBattleScene() || LoginController::getInstance().isFirstLogin);
}

TEST_F(StageRun, TheResultIsAnnouncedAndItsAwardTaken) {
    const auto audio = RecordingAudio::install();
    noteResults();
    for (const char* name : {"CopyCounter", "BOSS_FOUND", "EXIT_SCENE", "evt_show_content_2001"})
        listenFor(name);
    enter(7);
    playToTheEnd();
    pass(1000);
    push(2003, SCMD2003{.a_fightType = 9});
    EXPECT_FALSE(screen.shown);
    // Closes the result without opening a page. That is why the first EXIT_SCENE below isn't
    // followed by evt_show_content_2001, as the second is.
    run.requestGetAwardAndShowUI(false);
    push(2003, SCMD2003{.a_fightType = 1, .b_isWin = 1, .n_awardCopyId = 33});
    push(2201, SCMD2201{});
    pass(500);
    EXPECT_THAT(fightTypes, ElementsAre(9, 1));
    EXPECT_THAT(audio->started(), testing::IsSupersetOf({"Lose", "Win"}));

    stages.initCopy({{{stage, 0}}});
    stages.setAreaVo(stages.freshAreaVo());
    run.requestGetAwardAndShowUI();
    game.settle();
    // 33 is the copy named in the result, though scene 7 was played: the award follows the record.
    EXPECT_EQ(game.last(2004).as<Int16>().value, 33);
    EXPECT_THAT(heard, ElementsAre("CopyCounter", "EXIT_SCENE", "CopyCounter", "BOSS_FOUND", "EXIT_SCENE",
                                   "evt_show_content_2001 2001"));
}

TEST_F(StageRun, FiveSweepsNeedFiveTimesTheEnergy) {
    // One run costs 6, so five need 30. 29 is one too few, which sends 2502 in place of the sweep.
    setEnergy(29);
    run.requestSaoDang(stage, 5);
    run.requestSaoDang(7, 5); // only ordinary stages are tested
    EXPECT_THAT(takeSent(), ElementsAre(2502, 2009));

    setEnergy(30);
    run.requestSaoDang(stage, 5);
    game.settle();
    EXPECT_EQ(game.last(2009).as<CCMD2009>().c_times.value, 5);
}

TEST_F(StageRun, ASweepThatIsRefusedAfterALostLinkOffersItsOwnTries) {
    enter(stage);
    const auto button = engine.nativeStage().add<Quad>(50, 50);
    button->addTouchListener({this, [this](TouchEvent& event) {
                                  if (event.touch(TouchPhase::ended))
                                      run.requestSaoDang(3);
                              }});
    tap(*button);
    game.drop();
    game.settle();
    push(106, {}); // faster than the refusal
    // The sweep was asked for copy 3 while the run is in another stage. Until the refusal comes it
    // is the sweep's copy that more tries would be offered for, and afterwards the run's own
    // again.
    EXPECT_EQ(StageRequests::refusedCopy(), 3);
    pass(3000);
    refuse();
    EXPECT_EQ(StageRequests::refusedCopy(), stage);
}

TEST_F(StageRun, OnlyTheNewestAreasKeyMazeOpensItsPage) {
    listenFor("evt_show_content_2002");
    stages.copyVo = stages.getCopyVo(7);
    run.openCopyInfoUI();
    // Copy 7 isn't in the newest area yet, so there is only a tip. Once initCopy names it there,
    // the same call opens the page.
    EXPECT_EQ(takeTip(), tipOf(994));

    stages.initCopy({{{7, 0}}});
    run.openCopyInfoUI();
    EXPECT_THAT(heard, ElementsAre("evt_show_content_2002 2002"));
}

} // namespace
