// Whole fights against the practice server: kills, defeats, and what may come between.
#include "core/config/AccountInfo.h"
#include "core/fields/recordValues.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "practice/rules/caveFloors.h"
#include "raids/world/AirBossManager.h"
#include "support/RaidWalk.h"

namespace {

class RaidFights : public RaidWalk<> {
protected:
    static AirBossManager& world() { return AirBossManager::getInstance(); }
    static int owned(int item) { return ItemManager::getInstance().get_num_by_cfg_id(item); }

    // The computer players need 110 minutes more for the boss of a page just opened.
    void letRivalsNearlyFellIt() { moveClock(110 * 60 - 20); }

    // Ticking the mode is enough to start the battle; the fight button is not tapped.
    void beginAutomaticFight() {
        openAsVeteran(PopKey::AIR_BOSS);
        tap("_N_canvas_quan2");
        awaitBattle();
    }

    // Its first cells hold these things, open.
    void layFloor(int number, const std::vector<int>& things) {
        List<SCMD5201Info> cells;
        // The things go into the cells in order: with two of them, cells 1 and 2 lie open and
        // cells 3 to 30 stay closed. Every cell also carries the floor's number, as the cave
        // itself does.
        for (int id = 1; id <= 30; ++id) {
            cells.push_back(id <= std::ssize(things) ? caveCell(id, true, {things[id - 1]}) : caveCell(id, false));
            cells.back().d_lv = number;
        }
        // Written into the server's state and not pushed, so the client receives the floor as an
        // ordinary answer when it enters.
        game.session().state().edit("cave").set("floor", number);
        game.session().state().edit("cave").set("cells", toValue(SCMD5201{cells})["a_list"]);
    }

    void enterFloor(int number, const std::vector<int>& things) {
        // The floor has to be laid before the tap, since entering is what fetches it.
        layFloor(number, things);
        tap("_N_btn_enter");
        expectText("_N_label_value_cs", std::to_string(number));
        pass(600);
    }

    // At whatever speed it is watched, its treasure waits for the fight's end.
    void fellGuardian(int speed) {
        // Sets the guardian's remaining health before the fight loads it, so that this one fight
        // can finish it.
        game.session().state().edit("treasureHunt").set("health", 230000);
        tap("_btn_fight");
        awaitBattle();
        StepHandOut::multiple = speed;
        await(
            "its end",
            [this] {
                // Runs at each look while the test waits, so a treasure that shows over the battle
                // even briefly is caught.
                EXPECT_FALSE(MinorController::isSceneShown() && isShown("_btn"));
                return !MinorController::isSceneShown();
            },
            120'000);
        // Once the scene has gone, the treasure has 1.5 seconds to appear.
        EXPECT_TRUE(passUntil([this] { return isShown("_btn"); }, 1500));
    }

    void takeRewards() {
        waitFor("_btn");
        pass(600);
        tap("_btn");
        pass(600);
    }
};

TEST_F(RaidFights, TheWorldBossPaysForItsKillAndRisesAgain) {
    openAsVeteran(PopKey::AIR_BOSS);
    const BossAwardVo prize = world().awards().front();
    const int before = owned(prize.goodsId);
    letRivalsNearlyFellIt();
    tap("_N_btn_zhandou");
    watchUntil([] { return !Alert::openAlerts().empty(); });
    pass(700);
    EXPECT_FALSE(isShown("_btn")); // the rewards wait for the result box
    await("the page", [] { return !MinorController::isSceneShown(); });
    takeRewards();
    // At least the first listed award must arrive; more of the same goods does no harm.
    EXPECT_GE(owned(prize.goodsId), before + prize.num);
    EXPECT_EQ(shown("_N_canvas_blood")->width(), 0);
    // The bar stays empty after the kill until a minute has passed and a new boss brings health
    // with it.
    moveClock(60);
    await("the next boss", [this] { return shown("_N_canvas_blood")->width() > 0; });
}

TEST_F(RaidFights, TheGuildsNextBossFollowsAKill) {
    openAsVeteran(PopKey::GUILD_BOSS);
    letRivalsNearlyFellIt();
    tap("_N_btn_zhandou");
    watchToItsEnd();
    takeRewards();
    // Straight after the kill there is no boss to fight, so the button gives a tip. A minute later
    // the next one is there under its own name.
    tap("_N_btn_zhandou");
    closeTip(words(1834));
    moveClock(60);
    expectText("_N_label_bossname", "Duskclaw");
}

TEST_F(RaidFights, AutomaticFightingGoesOnOverALostLink) {
    beginAutomaticFight();
    // The link is lost in mid-fight. The player still gets back to the page with some merit, and
    // thirty seconds later the mode attacks again without a tap.
    game.drop();
    await(
        "the page", [] { return !MinorController::isSceneShown(); }, 120'000);
    pass(600);
    EXPECT_GT(std::stoi(textOf("_N_label_gxnum")), 0);
    moveClock(30);
    awaitBattle();

    game.setSilent(true); // the question for the result is lost with the link
    game.requests.clear();
    await(
        "the question", [this] { return std::ranges::count(game.commands(), 2403) > 0; }, 120'000);
    // The server speaks again only after 2403 has gone unanswered. The new link must then lead out
    // of the battle within thirty seconds, or the client would wait for that result for good.
    game.setSilent(false);
    game.drop();
    await(
        "the page", [] { return !MinorController::isSceneShown(); }, 30'000);
    EXPECT_FALSE(world().isInScene());
}

TEST_F(RaidFights, ALogoutInAnAutomaticFightLeavesNothingToTheNextRole) {
    beginAutomaticFight();
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(1000);
    game.requests.clear();
    login();
    pass(5000);
    // Neither polls nor attacks nor a question for the result may come from the former role's
    // fight. The new role then finds the mode unticked and fights once by hand, with a single 2402
    // and a single 2403.
    EXPECT_EQ(sent({2401, 2402, 2403}), Commands{});
    open(PopKey::AIR_BOSS);
    EXPECT_FALSE(isShown("_N_canvas_confirm2"));
    tap("_N_btn_zhandou");
    watchToItsEnd();
    EXPECT_EQ(sent({2402, 2403}), (Commands{2402, 2403}));
}

TEST_F(RaidFights, AGuardiansKillPaysItsTreasure) {
    openAsVeteran(PopKey::MYS_ENTER);
    beginHunt();
    const auto diamonds = AccountInfo::diamond;
    fellGuardian(2);
    takeRewards();
    EXPECT_EQ(textOf("_L_label_timer1"), "已击杀");
    // The 40 diamonds are counted from before the fight, so they include whatever it paid up to
    // the closing of the rewards.
    EXPECT_EQ(AccountInfo::diamond, diamonds + 40);
    tap("_M_btn_return");
    pass(1000);
    waitFor("_btn_2");
}

TEST_F(RaidFights, AFallenTeamIsRevivedWithItsHeartAndThenForDiamonds) {
    openAsVeteran(PopKey::UI_CAVE_ENTER);
    enterFloor(120, {caveFloors::monster, caveFloors::monster});
    const auto diamonds = AccountInfo::diamond;
    // The same monster is fought twice, as the team loses both times. The first revival uses the
    // heart and costs nothing, and the second costs 50 diamonds, which is why the total falls by
    // 50 and not by 100.
    for (const char* question : {"是否消耗一个红心满血复活所有英灵？", "是否花费50钻石购买一个红心复活所有英灵？"}) {
        tap("cell1");
        watchToItsEnd();
        answer(question, "OK");
        pass(600);
        EXPECT_EQ(textOf("_N_label_value_sm"), "0");
        for (const BattleCondition& hero : CaveMgr::getInstance().getCondictionArr())
            EXPECT_EQ(hero.healthShare(), 1);
    }
    EXPECT_EQ(AccountInfo::diamond, diamonds - 50);
}

TEST_F(RaidFights, EveryFourthFloorHasAGift) {
    constexpr int dragonSoul = 7593;
    openAsVeteran(PopKey::UI_CAVE_ENTER);
    // Each pair is a floor and its gift: floor 4 gives 1, floor 8 gives 2 and floor 12 gives 3,
    // while floor 5 gives none. The walk starts one floor higher up and takes the key before
    // trying the door.
    for (const auto& [floor, gift] : {std::pair(4, 1), {5, 0}, {8, 2}, {12, 3}}) {
        const int before = owned(dragonSoul);
        enterFloor(floor - 1, {caveFloors::key, caveFloors::door});
        tap("cell1");
        pass(1500);
        tap("cell2");
        pass(800);
        // Without a gift no reward box opens, and waiting for one would fail on floor 5.
        if (gift > 0)
            takeRewards();
        expectText("_N_label_value_cs", std::to_string(floor));
        EXPECT_EQ(owned(dragonSoul), before + gift);
        tap("_N_bitmap_fh");
        pass(1000);
    }
}

TEST_F(RaidFights, ADiscoveredBossSlainUnseenPaysAndFreesTheWay) {
    openAsVeteran(PopKey::BOSSATTACK_VIEW);
    const int crystals = EconomyManager::getInstance().economy().crystal;
    tapIn("boss1", "_L_btn_zdbtn");
    awaitBattle();
    tap("_btnReturn");
    // The boss counts as slain while its battle may still be running unseen. The list and the 20
    // crystals are therefore awaited first, and then the controller's release, without which the
    // second boss could not be attacked.
    await(
        "the new list", [this] { return view("boss1").b("_L_btn_zdbtn")->text() == words(817); }, 120'000);
    EXPECT_FALSE(isShown("_N_btn_btn3")) << "his VIP level spares him the rest";
    await("the prize", [&] { return EconomyManager::getInstance().economy().crystal == crystals + 20; });
    await(
        "the way", [] { return MinorController::getInstance().isFree(); }, 120'000);
    tapIn("boss2", "_L_btn_zdbtn");
    awaitBattle();
}

} // namespace
