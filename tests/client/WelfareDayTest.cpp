// Everything that the welfare centre gives on one day, by taps alone.
#include "Walk.h"

#include "engine/text/TextInput.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "practice/rules/economy.h"
#include "welfare/WelfareManager.h"

namespace {

// The numbers serve twice: follow() builds the view name from them, such as "notice11", and
// getHDNum() takes them as they are. A changed value therefore breaks the search and the counts
// together.
enum Notice {
    cardDraw = 7,
    wishingPool = 9,
    giftCodes = 10,
    signIn = 11,
    stamina = 12,
    growth = 13,
    magicCrystal = 201,
    timetable = 202
};

constexpr int wishTicket = 6116, ironOre = 3001;

class WelfareDay : public Walk {
protected:
    // Each tap is followed by half a second, because the tab can be tapped only when the page
    // behind the first button is there.
    void openTab(std::string_view tab) {
        tap("_B_m_btn_6");
        pass(500);
        tap(tab);
        pass(500);
    }

    // Scrolls the welfare board to the notice, and gives the count on it.
    int follow(Notice notice) {
        // A row is tapped only while its top lies strictly between these bounds. One nearer to
        // either edge is dragged further first.
        constexpr double highestRow = 236, lowestRow = 696;
        const std::string name = "notice" + std::to_string(notice);
        openTab("tab_61");
        for (int drags = 0; drags < 16; ++drags) {
            const auto row = std::dynamic_pointer_cast<BaseView>(findShown(name));
            // A row that isn't found counts as 0, which fails the lower bound, so it leads to
            // another drag just like a row outside the bounds.
            if (const double top = row ? row->localToGlobal({}).y : 0; top > highestRow && top < lowestRow) {
                // The count is read before the tap, since the tap leads away from the board.
                const int count = std::stoi(row->t("_R_Label_tishi")->text());
                tap(*row);
                pass(700);
                return count;
            }
            // The first eight drags move the finger up by 200 and the last eight move it down by
            // 200. A notice above the starting position is thus still found on the way back.
            drag({320, 536}, {320, drags < 8 ? 336.0 : 736.0}, 20);
            pass(1000);
        }
        throw std::runtime_error("the board has no " + name);
    }

    // One gift can open several reward windows in a row, so they are closed until none shows its
    // share button. With no window open the loop does nothing.
    void acceptReward() {
        tap("_btn");
        pass(2000);
        while (isShown("_N_btn_share"))
            tap("_N_btn_close");
    }

    int badge() const { return std::stoi(textOf("_N_label_circle_num6")); }
    static int owned(int item) { return ItemManager::getInstance().get_num_by_cfg_id(item); }
    static EconomyInfo wallet() { return EconomyManager::getInstance().economy(); }
};

TEST_F(WelfareDay, EveryGiftArrivesAndNoneComesTwice) {
    login();
    const EconomyInfo start = wallet();
    const int heroes = YLStartManager::getInstance().GetMercNum();
    tap("_N_bitmapex_box");
    pass(600);
    tap("_btn_2");
    pass(600);
    acceptReward();
    EXPECT_FALSE(isShown("_N_bitmapex_box"));
    EXPECT_EQ(wallet().gold, start.gold + 2000);
    EXPECT_EQ(owned(wishTicket), 3);
    EXPECT_EQ(YLStartManager::getInstance().GetMercNum(), heroes + 1);

    // The expected badge is counted down by hand, one for each gift taken. It follows single gifts
    // and not notices: the card notice shows 2, and one draw lowers the badge by 1.
    int waiting = badge();
    EXPECT_EQ(follow(signIn), 1);
    tap("_N_btn_lq");
    acceptReward();
    // Measured from the start of the day: 2000 from the opening box and 5000 from signing in.
    EXPECT_EQ(wallet().gold, start.gold + 7000);
    EXPECT_EQ(badge(), --waiting);

    EXPECT_EQ(follow(cardDraw), 2);
    await("the deal", [this] { return isShown("_N_bitmap_click"); });
    tap("_N_bitmap_click");
    waitFor("_txt3");
    tap(Point{320, 40});
    tap("close_btn");
    pass(600);
    EXPECT_EQ(badge(), --waiting);

    EXPECT_EQ(follow(stamina), 1);
    tap("_R_Button_lingqu");
    tap("OK");
    acceptReward();
    EXPECT_EQ(wallet().power, start.power + 80);
    EXPECT_EQ(badge(), --waiting);

    follow(giftCodes);
    // Read anew, because the gifts in between may have changed the gold since the last check.
    const auto goldBeforeThePack = wallet().gold;
    dynamic_cast<TextInput&>(*shown("code1")).setText("WELCOME");
    tap("_R_btn_dh1");
    acceptReward();
    EXPECT_EQ(wallet().gold, goldBeforeThePack + 2000);

    const int ore = owned(ironOre);
    EXPECT_EQ(follow(growth), 2);
    tap(*dynamic_cast<BaseView&>(*shown("award1")).q("_R_btn"));
    acceptReward();
    EXPECT_EQ(owned(ironOre), ore + 10);
    EXPECT_EQ(badge(), --waiting);

    EXPECT_EQ(follow(wishingPool), 2);
    // Each pair holds a button and the number of wishes that must be left after it: two at first,
    // then 1, then 0.
    for (const auto& [button, left] : {std::pair("_N_btn", 1), {"_N_btn_2", 0}}) {
        tap(button);
        await("the prizes", [this] { return isShown("_btn"); });
        acceptReward();
        EXPECT_EQ(WelfareManager::getInstance().getHDNum(wishingPool), left);
    }

    // The gift code and the two wishes were taken without counting down, so the expected badge
    // starts again from what is shown.
    waiting = badge();
    openTab("tab_320");
    expectText("_N_Lbl_hydsz", "25");
    tap("_N_btn_lq");
    acceptReward();
    EXPECT_EQ(badge(), --waiting);

    const auto diamonds = wallet().diamond;
    follow(magicCrystal);
    tap("_N_btn");
    // The wait ends at the first rise of the diamonds. The time passed after it lets the rest of
    // the draw run out before the next notice is opened.
    await(
        "the winnings", [&] { return wallet().diamond > diamonds; }, 20'000);
    pass(15'000);

    follow(timetable);
    waitFor("_N_label_content");
    // The client's wallet must agree with the session's own amounts after all the gifts. The same
    // copy is compared again after the second login.
    const EconomyInfo end = wallet();
    EXPECT_EQ(end.gold, purse::amount(game.session(), Currency::gold));
    EXPECT_EQ(end.crystal, purse::amount(game.session(), Currency::crystals));
    EXPECT_EQ(end.diamond, purse::amount(game.session(), Currency::diamonds));

    // The badge is noted before logging out. The new login must show the same number, or a gift
    // was either forgotten or offered again.
    waiting = badge();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_zxdl");
    tap("YES");
    waitFor("loginBackground");
    login();
    EXPECT_FALSE(isShown("_N_bitmapex_box"));
    EXPECT_EQ(badge(), waiting);
    EXPECT_EQ(wallet().diamond, end.diamond);
    for (const Notice taken : {signIn, stamina, wishingPool})
        EXPECT_EQ(WelfareManager::getInstance().getHDNum(taken), 0) << taken;
    // Two were waiting in the morning and award1 was taken, which leaves one even after the new
    // login.
    EXPECT_EQ(follow(growth), 1) << "only the target is left";
    follow(giftCodes);
    EXPECT_FALSE(shown("_R_btn_dh1")->touchable);
}

} // namespace
