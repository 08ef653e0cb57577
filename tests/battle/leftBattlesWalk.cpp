// Each kind of battle is left in the middle, or comes late. The player does something else, and finds his tries and
// buttons as they should be.
#include "battle/run/MSSceneManger.h"
#include "core/color/ColorTxt.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "support/FightWalk.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"

#include <gmock/gmock.h>

namespace {

// Adds the two steps shared by the tests below: leaving a battle by its own button, and counting
// the hall's runs.
class LeftBattles : public FightWalk<> {
protected:
    // Waits up to 30 seconds for both the scene and its button, since a scene may be on show
    // before it can be left. It therefore also proves that a battle has begun: a refused entry
    // fails here.
    void leave() {
        await(
            "the battle", [this] { return MinorController::isSceneShown() && isShown("_btnReturn"); }, 30'000);
        // The notice is sent while the battle is on show and must stay away for 1.5 seconds.
        // CostsNoOtherTryAndLocksNothing then finds it after the exit, so it was held back and not
        // lost.
        game.session().answer("marquee");
        pass(1500);
        EXPECT_FALSE(isShown("marquee"));
        tap("_btnReturn");
        pass(600);
    }

    // Asks anew and leaves 200 ms for the answer before it reads the count. Read at once, leftTime
    // could still be that of an earlier answer.
    int hallRunsLeft() {
        YingLingDianMgr::getInstance().cdTime.ask();
        pass(200);
        return YingLingDianMgr::getInstance().leftTime;
    }
};

struct Kind {
    const char* name;
    void (LeftBattles::*begin)();
    bool freesTheWay = false; // by its own end, which comes soon

    // GoogleTest finds this by the argument's type and prints the name. Without it, a failure
    // would show the bytes of the struct.
    friend void PrintTo(const Kind& kind, std::ostream* out) { *out << kind.name; }
};

// Only LeftBattle runs over these. LateBattle takes the table below, whose battles begin with an
// answer that can be held back.
const Kind entered[] = {
    {"Stage", &LeftBattles::fightStage},
    {"HandBattle", &LeftBattles::fightByHand},
    {"EmblemTower", &LeftBattles::climbTheEmblemTower},
};

// The server leads into these.
const Kind askedFor[] = {
    {"Plunder", &LeftBattles::plunder, true},
    {"Arena", &LeftBattles::challengeInTheArena},
    {"Raid", &LeftBattles::raid},
    {"GuildBoss", &LeftBattles::raidWithTheGuild},
    {"DiscoveredBoss", &LeftBattles::attackADiscoveredBoss, true},
    {"HallAlone", &LeftBattles::runTheHallAlone},
    {"HallInAPair", &LeftBattles::runTheHallInAPair},
    {"TeamBattle", &LeftBattles::fightInATeam},
    {"Cave", &LeftBattles::fightInTheCave, true},
    {"Hunt", &LeftBattles::hunt},
    {"GemTower", &LeftBattles::climbTheGemTower},
    {"BossTower", &LeftBattles::climbTheBossTower},
};

class LeftBattle : public LeftBattles, public testing::WithParamInterface<Kind> {};

// A suite is instantiated by its fixture's name, so a class of its own lets the late tests run
// over askedFor alone.
class LateBattle : public LeftBattle {};

// The names become part of the test names, so within one table they must be unique and hold only
// letters, digits and underscores.
constexpr auto nameOf = [](const auto& kind) { return kind.param.name; };
INSTANTIATE_TEST_SUITE_P(Entered, LeftBattle, testing::ValuesIn(entered), nameOf);
INSTANTIATE_TEST_SUITE_P(AskedFor, LeftBattle, testing::ValuesIn(askedFor), nameOf);
INSTANTIATE_TEST_SUITE_P(AskedFor, LateBattle, testing::ValuesIn(askedFor), nameOf);

TEST_P(LeftBattle, CostsNoOtherTryAndLocksNothing) {
    loginByDay();
    (this->*GetParam().begin)();
    leave();
    EXPECT_TRUE(isShown("marquee"));
    if (isShown("_N_bitmap_fh"))
        tapAndWait("_N_bitmap_fh"); // the way out of the cave
    // These battles are waited for until they have ended by themselves. The others still go on
    // unseen, which the hall's refusal below relies on.
    if (GetParam().freesTheWay) {
        await(
            "its end", [] { return MinorController::getInstance().isFree(); }, 60'000);
        pass(1000);
        if (isShown("_N_btn_bg_1"))
            tapAndWait("_N_btn_bg_1"); // the plunder's result
    }

    moveClock(600); // the hall has rested, if that was its run
    const int runs = hallRunsLeft();
    // The left battle bars the hall: the try ends with text 992, and the count is the same as
    // before.
    if (!GetParam().freesTheWay) {
        runTheHallAlone();
        EXPECT_EQ(takeWarning(), text(992));
        EXPECT_EQ(hallRunsLeft(), runs);
    }
    // Going home frees a run that was left, so the same entry now succeeds and takes exactly one
    // run.
    goHome();
    awaitPage(PopKey::UI_MAIN_PAGE);
    EXPECT_TRUE(MinorController::getInstance().isFree());

    runTheHallAlone();
    await("the next battle", &MinorController::isSceneShown);
    EXPECT_EQ(hallRunsLeft(), runs - 1);
}

// Nobody returns to the battle after leave(), so both the news and the letter must come from its
// going on unseen, under the same title.
TEST_F(LeftBattles, AHandBattleIsFoughtOutAndALetterTellsOfIt) {
    constexpr const char* title = "Cinder Hollow: victory";
    loginByDay();
    fightByHand();
    leave();
    await("the news", [this] { return isShown("news"); });
    EXPECT_EQ(dynamic_cast<ColorTxt&>(*shown("news")).text(), title);
    open(PopKey::MAIL);
    tap("mail6");
    expectText("_N_label_title", title);
}

TEST_P(LateBattle, LetsNoOtherBeginBeforeIt) {
    loginByDay();
    // The answer takes two seconds, so the switch to scene 1 falls between the asking and the
    // battle. It must be refused, and the scene shown at last must not be 1.
    answerTime = 2000;
    (this->*GetParam().begin)();
    EXPECT_FALSE(MinorController::getInstance().switchScene(1));
    await("the battle", &MinorController::isSceneShown, 60'000);
    EXPECT_NE(MSSceneManger::getInstance().sceneId, 1);
}

// Each round leaves a stage that still plays, then begins a fight with others at once. The second
// leave() fails unless that fight came on show, and goHome() frees the way for the next round.
TEST_F(LeftBattles, MakeWayForAFightThatOthersWaitIn) {
    loginByDay();
    for (const auto begin : {&LeftBattles::runTheHallInAPair, &LeftBattles::fightInATeam}) {
        fightStage();
        leave();
        (this->*begin)();
        leave();
        goHome();
    }
}

TEST_F(LeftBattles, OverADeadLinkBarTheNextNoLongerThanForTheLink) {
    loginByDay();
    // With a silent server the first script can't come, so after the exit the run stays barred.
    game.setSilent(true);
    MinorController& run = MinorController::getInstance();
    ASSERT_TRUE(run.switchScene(1));
    await("the first", &MinorController::isSceneShown);
    run.exitScene();
    EXPECT_FALSE(run.switchScene(2));
    // The server speaks again only when the client has made a new link, so the first run can be
    // freed only through that reconnection.
    CustomSocket::getInstance().addEventListener(CustomSocket::CONNECT, {this, [this] { game.setSilent(false); }});
    await("the first script", [&run] { return run.isFree(); });
    ASSERT_TRUE(run.switchScene(2));
    awaitBattle();
    await(
        "the second's result", [&run] { return run.isResultShown(); }, 120'000);
}

TEST_F(LeftBattles, AnImpatientTapOnAPaidEntryIsNoOtherBattle) {
    loginByDay();
    game.session().state().edit("dailyCounts").set("bossTower", 2); // the free ones
    // Leaves two seconds between the paid entry and its battle. The second tap falls into them and
    // must pass without a warning, as the battle asked for is about to begin.
    answerTime = 2000;
    climbTheBossTower();
    tapAndWait("YES");
    ASSERT_FALSE(MinorController::getInstance().isFree());
    tapIn("floor8", "_L_btn__jinru");
    EXPECT_EQ(takeWarning(), "");
}

// The tutorial takes it for a stage that he has seen, and goes on.
TEST_F(LeftBattles, TeachNothingWhenTheirMapComesAfterThePlayerHasLeft) {
    int lessons = 0;
    GameDispatcher::addNotify(MGEvents::GUIDE_TRIGGER_GUIDE_ENTER_COPY, {this, [&lessons] { ++lessons; }});
    loginByDay();
    game.setDelay(2000);
    MinorController& run = MinorController::getInstance();
    ASSERT_TRUE(run.switchScene(1));
    await("the scene", &MinorController::isSceneShown);
    // Had the lesson been triggered before the exit, a count of 0 afterwards would say nothing
    // about late maps.
    ASSERT_EQ(lessons, 0);
    run.exitScene();
    pass(1500);
    EXPECT_EQ(lessons, 0);
}

TEST_F(LeftBattles, OnTheHomePageAreOverAtOnce) {
    loginByDay();
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    // The scene was entered without opening another page first, so the run must be free right
    // after the exit, with no goHome() between.
    leave();
    EXPECT_TRUE(MinorController::getInstance().isFree());
}

} // namespace
