// From the market to the boss tower, by taps alone.
#include "support/RacesWalk.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "races/tower/SignTowerManager.h"
#include "support/StageWalk.h"
#include "ui/widgets/BitmapEx.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

// Plays one veteran's session through the shops, a spending race, prize claims and a tower fight,
// checking the results on screen and in AccountInfo. The helpers run in the order of the single
// test: the tower's start state is set before the login, and each later step navigates on from the
// page where the one before stopped. What shop spends is the figure that findOwnRow looks for, so
// nothing else may spend or earn diamonds between the two readings. go and goToTab wait for the
// page key, so that the next tap meets the new page.
class RacesDay : public StageWalk<RacesWalk<Walk>> {
protected:
    void beginInTheTowerAt(int floor) {
        Value tower = game.world.startOf(Realm::veteran, "bossTower");
        // Only floors is replaced, by a single entry; the rest of the veteran's start state for
        // the tower goes back as it was.
        tower.set("floors", Value::Array{Value::Object{{"a_passId", floor}}});
        game.world.startWith("bossTower", tower);
    }

    void go(std::string_view button, int key) {
        tap(button);
        awaitPage(key);
    }

    // A tab may stand on the second page of the bar.
    void goToTab(int key) {
        const std::string tab = "tab_" + std::to_string(key);
        pass(1000);
        // A tab can be shown and still lie too far right, so its place on the stage decides as
        // well. Beyond x = 500 the bar is dragged 460 to the left and must come to rest before the
        // tap.
        if (!isShown(tab) || shown(tab)->localToGlobal({}).x > 500) {
            drag({500, 215}, {40, 215}, 10);
            pass(1500);
        }
        go(tab, key);
    }

    void shop() {
        tap("_B_m_btn_5");
        goToTab(PopKey::UI_MARKET);
        tapIn("pack8", "_R_btn");
        answer("OK");
        closeRewards();
        EXPECT_THAT(rowsNamed("pack"), testing::Not(testing::Contains(8)));

        go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        go("_N_bitmapex_smshop", PopKey::SM_SHOP);
        tapIn("slot1", "_N_bitmap_sx2");
        answer("OK");
        tapIn("slot2", "_N_btn_zs");
        giveToJory();
        EXPECT_EQ(takeTip(), LanguageConfig::substitute(1920, 30));
        awaitPage(PopKey::SM_SHOP);
        // Slot 1 was bought and slot 2 given away, so both must be gone and the others must keep
        // their order.
        EXPECT_THAT(rowsNamed("slot"), ElementsAre(3, 4, 5));
    }

    void findOwnRow(std::int64_t spent) {
        go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        tap("_N_bitmapex_lc");
        goToTab(PopKey::DIAMOND_CONSUME);
        tapIn("prize1", "_N_btn_look");
        expectText("_N_lbl_mypm", "6");
        EXPECT_EQ(textIn("ownPlace", "_N_lbl_sju"), std::to_string(spent));
    }

    void claimPrizes() {
        go("_B_m_btn_1", PopKey::UI_MAIN_PAGE);
        go("_N_bitmapex_rank", PopKey::UI_RANK_FP);
        go("_N_btn_activity", PopKey::CHONG_BANG_LV);
        tapIn("row101", "_N_btn_lq");
        closeRewards();
        EXPECT_TRUE(showsIn("row101", "_N_lbl_ylq"));

        // Read after the first claim, so that the sum below counts only what is claimed from here
        // on: 50 + 30 = 80.
        const auto diamonds = AccountInfo::diamond;
        tap("_B_m_btn_6");
        goToTab(PopKey::INVITE_MY);
        tap(*part("item_2", "_N_btn_get"));
        closeRewards();
        tapAndWait("_N_btn_receive");
        tapIn("rebate700016", "getBtn");
        closeRewards();
        tapAndWait("closeBtn");
        EXPECT_EQ(AccountInfo::diamond, diamonds + 50 + 30);
    }

    void climb() {
        tap("_B_m_btn_2");
        goToTab(PopKey::COPY_SIGN_TOWER);
        tapIn("floor4", "_L_btn__jinru");
        awaitResult(120'000);
        tap("_L_btn_close_1");
        waitFor("floor5");
        pass(1000);
        // Clearing floor 4, where the test began, adds floor 5, and the newest floor stands first.
        EXPECT_THAT(rowsNamed("floor"), ElementsAre(5, 4));
        for (const char* star : {"_N_bitmap_star1", "_N_bitmap_star4"})
            EXPECT_EQ(view("floor4").bitmap(star)->textureName, "icon_star1");
        expectText("_N_lbl_cost", "1");
        go("_N_btn_dh", PopKey::RUNE_STAR);
        expectText("_N_label_jifen_2", "64");
    }
};

TEST_F(RacesDay, TheVeteranShopsClaimsAndClimbs) {
    beginInTheTowerAt(4); // which he is sure to clear
    login(Realm::veteran);
    // Read after the login and before the shopping, so that the difference passed on below is
    // exactly what the shops took.
    const auto diamonds = AccountInfo::diamond;
    shop();
    findOwnRow(diamonds - AccountInfo::diamond);
    claimPrizes();
    climb();
}

} // namespace
