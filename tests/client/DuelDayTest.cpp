// A rob, a revenge, a climb on the arena's ladder and a team battle, by taps alone.
#include "support/PvpWalk.h"

#include "battle/run/MinorController.h"
#include "core/color/Color.h"
#include "items/economy/EconomyManager.h"
#include "net/records/teamBattles.h"
#include "support/RoomWalk.h"

using testing::Contains;

namespace {

// Plays one day of duels on a single login: a rob, a revenge, a ladder fight, a purchase with
// arena points, a team battle and the way back to the main page. Each step starts on the screen
// and with the counters that the one before it has left, so the order in the test at the end is
// fixed: the rob leaves "4/5" tries and the revenge then expects "3/5". Purse balances are read
// before a tap and compared as differences, so the sample's starting sums don't matter.
class DuelDay : public RoomWalk<PvpWalk<>> {
protected:
    static const EconomyInfo& purse() { return EconomyManager::getInstance().economy(); }

    void watchAndClose(std::string_view closeButton) {
        watchUntil(closeButton);
        pass(1000);
        tap(closeButton);
        pass(1500);
        EXPECT_FALSE(MinorController::isSceneShown());
    }

    void robTheFirstTarget() {
        tap("_B_m_btn_3");
        expectText("_N_label_shengyucishu2", "5/5");
        pass(1000);
        // The sum is worked out before the tap, from the row's own offer: 1000 in the purse and
        // "250" on the label must give exactly 1250 after the fight.
        const int gold = purse().gold + std::stoi(textIn("target700004", "_L_label_goldget"));
        tapIn("target700004", "_L_btn_rob");
        watchAndClose("_N_btn_bg_1");
        EXPECT_THAT(game.commands(), Contains(1903).Times(1));
        EXPECT_EQ(textOf("_N_label_shengyucishu2"), "4/5");
        EXPECT_EQ(purse().gold, gold);
    }

    void takeRevenge() {
        await(
            "a robber", [this] { return isShown("count"); }, 60'000);
        tap("tab_1902");
        pass(1000);
        tap("_L_btn_revenge");
        watchAndClose("_N_btn_bg_1");
        // A revenge draws on the same five tries as a rob.
        EXPECT_EQ(textOf("_N_label_shengyucishu2"), "3/5");
        EXPECT_TRUE(isShown("nothing"));
    }

    void climbTheLadder() {
        const unsigned points = purse().arena_point;
        tap("tab_1905");
        expectText("_N_label_selfrank", "12");
        pass(1000);
        tapIn("rank8", "_N_btn_challenge");
        watchAndClose("_L_btn_close_1");
        // Beating the player at rank 8 takes his place, so 12 becomes 8.
        EXPECT_EQ(textOf("_N_label_selfrank"), "8");
        EXPECT_TRUE(isShown("rank4"));
        EXPECT_EQ(dynamic_cast<TextField&>(*shown("_N_label_result")).color(), Color::COLOR_GREEN);
        EXPECT_EQ(purse().arena_point, points + 52);

        const int diamonds = purse().diamond;
        tap("_N_btn_cd");
        expectText("price", "2, end the rest ?");
        tap("okBtn");
        // The balance is compared only once the button has gone, and must have dropped by just the
        // price in the question.
        await("the end of the rest", [this] { return !isShown("_N_btn_cd"); });
        EXPECT_EQ(purse().diamond, diamonds - 2);
    }

    void spendPoints() {
        const unsigned points = purse().arena_point;
        // Pulls the row of tabs 460 to the left to bring tab_1906 into reach; fightInAPair drags
        // it back.
        drag({500, 215}, {40, 215}, 10);
        pass(1500);
        tap("tab_1906");
        pass(1000);
        tap("_N_btn_change");
        pass(1000);
        tapIn("offer1", "_N_btn_change");
        // The points are unsigned, so at least 300 are needed here: with fewer, the difference
        // would wrap round to a huge number.
        await("the purchase", [&] { return purse().arena_point == points - 300; });
        pass(1000);
        tapAndWait("_btn");
    }

    void fightInAPair() {
        drag({40, 215}, {500, 215}, 10);
        pass(1500);
        tapAndWait("tab_414");
        tapAndWait("_N_btn_build");
        expectText("_btn_xz1", "Tier 3");
        inviteAndAwaitTheGuest("_btn_tichu", text(1997));
        EXPECT_EQ(expectSent(5505).as<CCMD5505>().b_contentStr, text(2001));
        pass(2000);
        expectText("_N_lbl_time", "(5)");
        // The countdown is still running here, so the request must not have gone out yet; the next
        // line waits for it.
        EXPECT_EQ(timesSent(5507), 0);
        expectSent(5507);
        waitFor("_N_label_yellow");
        watchAndConfirm();

        EXPECT_EQ(textOf("_btn_xz1"), "Tier 4");
        tapAndWait("_btn_xz1");
        EXPECT_EQ(textOf("_N_label_num_1"), "10070/16000");
        tapAndWait("_N_label_num_1");
    }

    void leaveThroughTheHall() {
        tapAndWait("_btn_back");
        tap("YES");
        awaitPage(PopKey::PVP_OVER_SERVER_ROOM);
        EXPECT_EQ(takeWarning(), "");
        EXPECT_EQ(timesSent(5502), 1);
        EXPECT_EQ(textOf("_N_bitmap_time"), "1/5");
        tap("_M_btn_return");
        awaitPage(PopKey::UI_MAIN_PAGE);
    }
};

TEST_F(DuelDay, FromARobToAHigherMedal) {
    loginByDay();
    robTheFirstTarget();
    takeRevenge();
    climbTheLadder();
    spendPoints();
    fightInAPair();
    leaveThroughTheHall();
}

} // namespace
