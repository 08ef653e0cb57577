// From an application to the end of the guild's battle, by taps alone.
#include "support/GuildWalk.h"

#include "core/config/AccountInfo.h"
#include "guild/battle/GuildBattleMgr.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "ui/windows/PopContainer.h"

namespace {

// One long walk in which each step lives on the one before: joining opens the guild's pages,
// donating earns the devotion that the purchase spends, and only then come the loan, the lending
// and the battle. What the client shows is checked against its own managers and against the bag
// and purse in the server's session.
class GuildDay : public GuildWalk<> {
protected:
    static constexpr int ironOre = 3001;
    static constexpr std::uint32_t green = 0x00FF00;

    // With CORVALLIN_PICTURES, a picture of this moment goes into that folder.
    void look(const std::string& moment) {
        if (const char* folder = std::getenv("CORVALLIN_PICTURES"))
            saveScreenshot(std::string(folder) + "/" + moment + ".png");
    }

    // The finger goes from one height to the other at the same x, so the list moves down when
    // "from" is the greater: 716 to 396 drags it by 320. The pause lets it come to rest before
    // anything is looked for.
    void scrollDown(double x, double from, double to) {
        drag({x, from}, {x, to}, 10);
        pass(1500);
    }

    void join() {
        tapOnHomePage("mainpage_icon_sjiao");
        tap("guild3");
        tap("_R_btn_join_1");
        closeTip(words(582));
        expectText("_N_label_guildname", "Salt and Ember");
    }

    // Amounts are taken first, so the sample's stock doesn't matter. The donation costs 30
    // diamonds and shows 100 devotion; one ore then costs 20 and leaves 80. Diamonds are read from
    // the client, ore from the server's bag.
    void donateAndBuy() {
        const int diamonds = AccountInfo::diamond, ore = bag::count(game.session(), ironOre);
        tap("tab_1118");
        tap("_N_btn_build2");
        tap("tab_1119");
        expectText("_N_lbl_zgxz", "Devotion: 100");
        EXPECT_EQ(AccountInfo::diamond, diamonds - 30);
        tapIn("goods3001", "_N_btn_buy");
        closeTip(words(1730) + "Iron Ore");
        expectText("_N_lbl_zgxz", "Devotion: 80");
        EXPECT_EQ(bag::count(game.session(), ironOre), ore + 1);
    }

    void borrow() {
        tap("tab_1100");
        tap("_L_btn_hjyb_1");
        pass(500);
        tap("_L_btn_btnSend_1");
        // The offer needs this time to come in; the next tap accepts it.
        pass(5500);
        look("offer");
        tap("_btn_2");
        closeTip(words(1844));
        tap("_R_btn_ckyb_1");
        expectText("_N_label_totalcost", std::to_string(guild().bHelpList().at(0).cost()));
    }

    void lend() {
        tap("_B_m_btn_4");
        tap("tab_1130");
        pass(500);
        tap("_L_btn_help");
        // The second of his own heroes. With fewer than two, at() throws and the test fails here.
        const std::string hero = "hero" + std::to_string(guild().getMyMercList().at(1).mercId);
        tap(hero);
        tap("_N_btn_btnHelp_1");
        pass(500);
        // At most ten drags, so a flag that never appears ends in a failure and not in an endless
        // loop. The check after it looks inside this hero's own cell, as a flag beside another
        // hero would also end the loop.
        for (int drags = 0; drags < 10 && !isShown("send_flag"); ++drags)
            scrollDown(320, 716, 396);
        EXPECT_TRUE(view(hero).q("send_flag")->visible());
    }

    // The clock is moved twice, first to bring on a rival and then to bring on the result. The
    // final ranking must not be up yet while the result is open; the test waits for it after this
    // method.
    void fightOnce() {
        goHome();
        tap("_N_bitmapex_ghzc");
        waitFor("_N_label_content_1");
        tap("_N_btn");
        expectText("_N_label_reborn_2", "3");
        moveClock(15);
        await("a rival", [&] { return battle._is_in_battle(); });
        pass(6000);
        look("fight");
        moveClock(180);
        // The button alone is not enough: while the container is locked, the window is not ready
        // for the tap that closes it.
        await(
            "the result", [&] { return isShown("_L_btn_close_1") && !PopContainer::lock(); }, 240'000);
        look("result");
        EXPECT_FALSE(isShown("finalGuilds"));
        tap("_L_btn_close_1");
        expectSent(1141);
    }

    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
};

TEST_F(GuildDay, ANewMemberDonatesBorrowsLendsAndFights) {
    login();
    join();
    donateAndBuy();
    borrow();
    lend();
    fightOnce();

    waitFor("finalGuilds");
    pass(1000);
    look("end");
    EXPECT_EQ(lineWith("finalGuilds", "Salt and Ember")->color(), green);
    EXPECT_EQ(lineWith("finalPlayers", "Rowan")->color(), green);
    // The rank counts from 1 and the array from 0, so rank 1 is read at index 0. The fight may end
    // either way: with _life still at 3 the player must have 10 points and 50 guild points,
    // otherwise 0 of both.
    EXPECT_EQ(battle.MyRankArr.at(battle._my_rank - 1).c_point, battle._life == 3 ? 10 : 0);
    EXPECT_EQ(purse::amount(game.session(), Currency::guildPoints), battle._life == 3 ? 50 : 0);
    tap("_N_btn_close_1");
    pass(500);
    goHome();
    EXPECT_FALSE(isShown("_N_bitmapex_ghzc"));
}

} // namespace
