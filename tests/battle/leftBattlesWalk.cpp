// Each kind of battle is left in the middle, or comes late. The player does something else, and finds his tries and
// buttons as they should be.
#include "battle/run/MSSceneManger.h"
#include "core/color/ColorTxt.h"
#include "core/fields/recordValues.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "practice/rules/caveFloors.h"
#include "pvp/rob/PVPController.h"
#include "support/PvpWalk.h"
#include "support/RaidWalk.h"
#include "support/RoomWalk.h"
#include "towers/hall/HZCopyCtrl.h"
#include "towers/hall/YingLingDianMgr.h"

#include <gmock/gmock.h>

namespace {

class LeftBattles : public RoomWalk<PvpWalk<RaidWalk<>>> {
public:
    void fightStage() { enterStage("copy1"); }
    void fightByHand() {
        enterStage("copy5");
        await(
            "his turn", [this] { return isShown("turnArrow"); }, 120'000);
    }

    void plunder() {
        openTab(PopKey::PVP_ROBMAIN);
        game.setDelay(answerTime);
        PVPController::getInstance().send1902(jory);
    }

    void challengeInTheArena() {
        openTab(PopKey::PVP_BEYOND_SERVER);
        game.setDelay(answerTime);
        tapIn("rank8", "_N_btn_challenge");
    }

    void raid() { openAndTap(PopKey::AIR_BOSS, "_N_btn_zhandou"); }
    void raidWithTheGuild() { openAndTap(PopKey::GUILD_BOSS, "_N_btn_zhandou"); }

    void attackADiscoveredBoss() {
        open(PopKey::BOSSATTACK_VIEW);
        game.setDelay(answerTime);
        tapIn("boss1", "_L_btn_zdbtn");
    }

    void runTheHallAlone() {
        open(PopKey::YLD_COPY_ENTRANCE);
        tapAndWait("_N_bitmap_bg_one");
        tapAndWait("_N_btn_next");
        game.setDelay(answerTime);
        tapAndWait("_N_btn_fight");
    }

    void runTheHallInAPair() {
        open(PopKey::YLD_COPY_ENTRANCE);
        tapAndWait("_N_bitmap_bg_two");
        tapAndWait("_N_btn_build");
        tapAndWait("_N_btn_next");
        awaitPage(PopKey::YLD_COPY_ENEMY_TWO);
        inviteAndAwaitTheGuest("_N_btn_yaoqing", text(1897));
        game.setDelay(answerTime);
        tapAndWait("_N_btn_fight");
    }

    void fightInATeam() {
        open(PopKey::PVP_OVER_SERVER_ROOM);
        tapAndWait("_N_btn_build");
        tapAndWait("_btn_kspp");
        game.setDelay(answerTime);
        tapAndWait("YES");
    }

    void fightInTheCave() {
        open(PopKey::UI_CAVE_ENTER);
        List<SCMD5201Info> cells;
        for (int id = 1; id <= 30; ++id)
            cells.push_back(id == 1 ? caveCell(id, true, {caveFloors::monster}) : caveCell(id, false));
        game.session().state().edit("cave").set("cells", toValue(SCMD5201{cells})["a_list"]);
        tap("_N_btn_enter");
        waitFor("cell1");
        pass(600);
        game.setDelay(answerTime);
        tap("cell1");
    }

    void hunt() {
        open(PopKey::MYS_ENTER);
        beginHunt();
        game.setDelay(answerTime);
        tap("_btn_fight");
    }

    void climbTheEmblemTower() { openAndTap(PopKey::HZ_COPY, "_N_btn_fight"); }

    void climbTheGemTower() {
        open(PopKey::GEM_COPY);
        tapAndWait("_N_btn_enter");
        tap("hero3");
        game.setDelay(answerTime);
        tap("_N_btn_challenge");
    }

    void climbTheBossTower() {
        open(PopKey::COPY_SIGN_TOWER);
        game.setDelay(answerTime);
        tapIn("floor8", "_L_btn__jinru");
    }

protected:
    void enterStage(std::string_view stage) {
        openArea(1);
        tap(stage);
        waitFor("drops");
        tap("_R_btn_maoxian_3");
    }

    void openAndTap(int page, std::string_view button) {
        open(page);
        pass(500);
        game.setDelay(answerTime);
        tap(button);
    }

    void leave() {
        await(
            "the battle", [this] { return MinorController::isSceneShown() && isShown("_btnReturn"); }, 30'000);
        game.session().answer("marquee");
        pass(1500);
        EXPECT_FALSE(isShown("marquee"));
        tap("_btnReturn");
        pass(600);
    }

    int hallRunsLeft() {
        HZCopyCtrl::getInstance().toGetTimeAndCD();
        pass(200);
        return YingLingDianMgr::getInstance().leftTime;
    }

    Millis answerTime = 0; // to the request for the battle
};

struct Kind {
    const char* name;
    void (LeftBattles::*begin)();
    bool freesTheWay = false; // by its own end, which comes soon

    friend void PrintTo(const Kind& kind, std::ostream* out) { *out << kind.name; }
};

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

class LateBattle : public LeftBattle {};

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
    if (GetParam().freesTheWay) {
        await(
            "its end", [] { return MinorController::getInstance().isFree(); }, 60'000);
        pass(1000);
        if (isShown("_N_btn_bg_1"))
            tapAndWait("_N_btn_bg_1"); // the plunder's result
    }

    moveClock(600); // the hall has rested, if that was its run
    const int runs = hallRunsLeft();
    if (!GetParam().freesTheWay) {
        runTheHallAlone();
        EXPECT_EQ(takeWarning(), text(992));
        EXPECT_EQ(hallRunsLeft(), runs);
    }
    goHome();
    awaitPage(PopKey::UI_MAIN_PAGE);
    EXPECT_TRUE(MinorController::getInstance().isFree());

    runTheHallAlone();
    await("the next battle", &MinorController::isSceneShown);
    EXPECT_EQ(hallRunsLeft(), runs - 1);
}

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
    answerTime = 2000;
    (this->*GetParam().begin)();
    EXPECT_FALSE(MinorController::getInstance().switchScene(1));
    EXPECT_EQ(takeWarning(), text(990));
    await("the battle", &MinorController::isSceneShown, 60'000);
    EXPECT_NE(MSSceneManger::getInstance().sceneId, 1);
}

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
    game.setSilent(true);
    MinorController& run = MinorController::getInstance();
    ASSERT_TRUE(run.switchScene(1));
    await("the first", &MinorController::isSceneShown);
    run.exitScene();
    EXPECT_FALSE(run.switchScene(2));
    CustomSocket::getInstance().addEventListener(CustomSocket::CONNECT, {this, [this] { game.setSilent(false); }});
    await("the first script", [&run] { return run.isFree(); });
    ASSERT_TRUE(run.switchScene(2));
    awaitBattle();
    await(
        "the second's result", [&run] { return run.isResultShown(); }, 120'000);
}

TEST_F(LeftBattles, OnTheHomePageAreOverAtOnce) {
    loginByDay();
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    leave();
    EXPECT_TRUE(MinorController::getInstance().isFree());
}

} // namespace
