// A new player's first battles: the two scenes of the introduction, then the first stage.
// With CORVALLIN_PICTURES set to a folder, it leaves pictures of the way there.
#include "Walk.h"

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "battle/run/StepHandOut.h"
#include "battle/run/StepManager.h"
#include "core/config/AccountInfo.h"
#include "items/economy/EconomyManager.h"
#include "practice/rules/runs.h"
#include "ui/modal/TipsManager.h"

#include <algorithm>

namespace {

// In milliseconds, so two minutes. The waits for a whole scene or battle hand it to await; the
// waits for something short leave it out.
constexpr Millis longestScene = 120'000;

// The helpers tap named controls as a player would, then compare the client's managers with the
// run that the server keeps in its session. watchTheFirstScene has to come before
// fightTheBossByHand, since each begins by expecting the request that starts its own scene, 10000
// and then 10001.
class FirstBattles : public Walk {
protected:
    void look(const std::string& moment) {
        // The brackets make a std::string first; without them, adding '/' to the char pointer
        // would move the pointer instead of joining text. No time passes here, so callers let the
        // screen settle before they look.
        if (const char* folder = std::getenv("CORVALLIN_PICTURES"))
            saveScreenshot(folder + ('/' + moment + ".png"));
    }

    void awaitEvent(int status) {
        await(
            "a step's event", [&] { return StepHandOut::status() == status; }, longestScene);
    }

    // The long wait comes before expectSent because such a request goes out when a run has played
    // to its end, not right after a tap.
    Request awaitSent(int cmd) {
        await(
            "the end of a run", [&] { return std::ranges::count(game.commands(), cmd) > 0; }, longestScene);
        return expectSent(cmd);
    }

    void awaitSkillBar() {
        await(
            "a hero's turn", [&] { return isShown("turnArrow"); }, longestScene);
        pass(300);
    }

    void expectHitPointsOfTheServer() {
        // Heroes are matched by id, and getCondition has to know each hero of the plan, as its
        // result is used at once. A mismatch names the hero and the loop goes on.
        for (const fight::Fighter& hero : runs::last(game.session())->plan.party.team)
            EXPECT_EQ(BattleConditionMgr::getInstance().getCondition(hero.id)->hp, hero.hp) << hero.id;
    }

    // An account's first run always takes the same way, on which the box comes before the fights.
    void watchTheFirstScene() {
        EXPECT_EQ(expectSent(2000).as<CCMD20000>().cpoyId.value, 10000);
        expectText("_N_label_mapname", "Opening Night");
        EXPECT_FALSE(isShown("_btnReturn"));
        awaitEvent(StepStauts::STAUTS_OPENBOX);
        pass(900);
        look("box");
        EXPECT_TRUE(BattleConditionMgr::getInstance().getMyYLConditions().at(0)->name.ends_with(AccountInfo::nickName));
        tap("_N_canvas_speedHitArea");
        expectText("_N_label_speedUp", "×2");
        awaitEvent(StepStauts::STAUTS_BATTLE);
        pass(600);
        look("firstFight");
        await(
            "the end of the scene", [] { return !StepManager::getInstance().inStep(); }, longestScene);
        EXPECT_EQ(stages().explorationRate(), 100);
        // The count covers the commands of the whole test so far, so it is taken before another
        // scene can add to them.
        EXPECT_EQ(std::ranges::count(game.commands(), 2100), 2);
        EXPECT_TRUE(BattleConditionMgr::getInstance().isWin());
        expectHitPointsOfTheServer();
    }

    void fightTheBossByHand() {
        EXPECT_EQ(expectSent(2000).as<CCMD20000>().cpoyId.value, 10001);
        awaitSkillBar();
        // Holding a skill shows its description and must not order it: an extra order would make
        // the lists compared below differ.
        press(*shown("_skill2"));
        pass(400);
        EXPECT_TRUE(isShown("_N_bitmap_skill_info"));
        look("skillInfo");
        release();
        const fight::Party party = runs::last(game.session())->plan.party;
        std::vector<int> tapped, ordered;
        for (const int slot : {5, 2, 1, 3, 1}) {
            // The size before the push is the index of the hero whose turn it is, and slots count
            // from zero. The first tap, on slot 5, reads team 0, slots[4]; the second, on slot 2,
            // reads team 1, slots[1]. Five taps therefore need a party of five, or at() throws.
            tapped.push_back(party.team.at(tapped.size()).slots[slot - 1].skill);
            tap("_skill" + std::to_string(slot));
            pass(300);
        }
        // One request carries the orders of the whole round, and comparing the lists checks their
        // sequence as well as their content.
        std::ranges::transform(expectSent(2101).as<CCMD2101>().b_list, std::back_inserter(ordered),
                               &CCMD2101Info::b_skill);
        EXPECT_EQ(ordered, tapped);
        await("the ultimate", [] { return CopyScreen::get().fight().playingAoyi(); });
        pass(500);
        look("ultimate");

        awaitSkillBar();
        expectText("_N_label_anger", "40/100");
        look("secondRound");
        tap("_N_bitmap_zd");
        await(
            "the main screen", [&] { return isShown("_T_txt_name"); }, longestScene);
        EXPECT_TRUE(runs::last(game.session())->won);
    }

    void startOnASlowLink() {
        reachHeroPick();
        // The delay is set after the hero pick is reached, so the way there stays quick. Only 500
        // of the 1500 ms have passed on return, which leaves the start of the introduction
        // unanswered for the caller to disturb.
        game.setDelay(1500);
        tap("_N_btn_ksmx");
        pass(500);
    }

    void expectOnlyTheIntroduction() {
        // Checked at the first fight rather than straight after the tap, so that a second start or
        // an early way home has had time to show.
        awaitEvent(StepStauts::STAUTS_BATTLE);
        EXPECT_EQ(stages().sceneId, 10000);
        EXPECT_FALSE(isShown("_T_txt_name")) << "the main screen came";
        EXPECT_FALSE(TipsManager::current());
    }

    static MSSceneManger& stages() { return MSSceneManger::getInstance(); }
    static std::int64_t gold() { return EconomyManager::getInstance().economy().gold; }
};

TEST_F(FirstBattles, TheIntroductionLeadsHomeAndTheFirstStageOpensTheSecond) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    watchTheFirstScene();
    fightTheBossByHand();

    expectSent(5301);
    expectText("_T_txt_power", "120/120");
    look("home");
    ASSERT_TRUE(MinorController::getInstance().switchScene(1));
    awaitEvent(StepStauts::STAUTS_BATTLE);
    // The stage costs 5: the main screen showed 120 before it.
    EXPECT_EQ(EconomyManager::getInstance().economy().power, 115u);
    pass(500);
    look("firstStage");
    awaitSent(2003);
    EXPECT_EQ(stages().explorationRate(), 100);
    expectHitPointsOfTheServer();
    await("the result", [] { return !MinorController::isSceneShown(); });
    EXPECT_TRUE(stages().progressOf(2).isOpen);
    // The purse has to equal the loot of this single run, so the account must come here without
    // gold. The next check keeps two zeros from passing.
    EXPECT_EQ(gold(), runs::last(game.session())->loot.gold);
    EXPECT_GT(gold(), 0);
    EXPECT_EQ(stages().progressOf(1).searchRate, 100);

    MinorController::getInstance().requestGetAwardAndShowUI();
    pass(1000);
    look("award");
}

TEST_F(FirstBattles, TheIntroductionOutlastsALostLink) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    awaitEvent(StepStauts::STAUTS_BATTLE);
    game.drop();
    awaitSkillBar();
    // Refusing starts before the drop, so that the client cannot link up again and has to ask. It
    // ends before OK is tapped, so that the next attempt gets through.
    game.setRefusing(true);
    game.drop();
    waitFor("OK");
    game.setRefusing(false);
    tap("OK");
    pass(1000);
    tap("_N_bitmap_zd");
    await(
        "the main screen", [&] { return isShown("_T_txt_name"); }, longestScene);
    // One start for each of the two scenes; a third would mean that a lost link had begun a scene
    // anew.
    EXPECT_EQ(std::ranges::count(game.commands(), 2000), 2);
    EXPECT_TRUE(runs::last(game.session())->won);
}

TEST_F(FirstBattles, TheIntroductionBeginsOnceForWhoTapsTwiceOnASlowLink) {
    startOnASlowLink();
    // This second tap falls while the first is still unanswered.
    tap("_N_btn_ksmx");
    expectOnlyTheIntroduction();
}

TEST_F(FirstBattles, TheIntroductionBeginsOnceThoughTheLinkDiesBehindTheTap) {
    startOnASlowLink();
    game.drop();
    expectOnlyTheIntroduction();
}

TEST_F(FirstBattles, AServerThatRefusesTheIntroductionLocksNobodyIn) {
    reachHeroPick();
    int refused = 2000; // the script, and then the orders of the hand battle
    // The handler holds refused by reference, so a later assignment changes which command is
    // turned down. Returning true marks the request as dealt with; the others take their usual
    // way.
    game.intercept = [&](Session& session, const Request& request) {
        if (request.cmd == refused)
            session.refuse("There is no such battle.");
        return request.cmd == refused;
    };
    tap("_N_btn_ksmx");
    takeTip();
    waitFor("_btnReturn");
    pass(500);
    // Changed before the tap, because leaving the refused scene leads on to the hand battle: its
    // 2000 must get through, and its 2101 must not.
    refused = 2101;
    tap("_btnReturn");
    awaitSkillBar();
    EXPECT_EQ(stages().sceneId, 10001);
    EXPECT_FALSE(isShown("_btnReturn"));
    tap("_N_bitmap_zd");
    takeTip();
    waitFor("_btnReturn");
    pass(500);
    look("refusedOrders");
    tap("_btnReturn");
    waitFor("_T_txt_name");
    EXPECT_FALSE(MinorController::isSceneShown());
}

// The client then asks for all that it asks for at a login.
TEST_F(FirstBattles, TheFirstBossWaitsForAPlayerWhoseLinkIsLost) {
    reachHeroPick();
    tap("_N_btn_ksmx");
    awaitSkillBar();
    game.drop();
    expectSent(4901);
    // The latest run is still the hand battle, so the requests after the lost link have not put
    // another in its place.
    EXPECT_TRUE(runs::last(game.session())->handBattle());
}

} // namespace
