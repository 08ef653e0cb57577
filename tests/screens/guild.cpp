/*
 * Shows the guild's pages as seen by an outsider, by a leader and by someone watching the guild
 * battle. The fixture builds on GuildWalk, whose leadAndOpen serves most of the tests, and adds a
 * start without a guild and one that lets a battle run. Where a page needs special data,
 * changeMembership edits the player's guild record through a callback, before or after the page is
 * opened.
 */
#include "core/notify/GameDispatcher.h"
#include "guild/GuildController.h"
#include "guild/battle/GuildBattleInstance.h"
#include "screens/Screen.h"
#include "support/GuildWalk.h"

namespace {

class GuildScreen : public GuildWalk<Screen> {
protected:
    void loginWithoutGuild() {
        login();
        open(PopKey::GUILD);
    }

    // The battle page is opened once and left again before the fight. The clock then moves in 30
    // steps of 4, with 1000 of running time after each, so the game can deal with every bout
    // instead of meeting a single jump of 120. It ends at home, so callers have to open the hall
    // or ask for the ending themselves.
    void letTheCastFight() {
        leadAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
        goHome();
        for (int bout = 0; bout < 30; ++bout) {
            moveClock(4);
            pass(1000);
        }
    }
};

} // namespace

TEST_F(GuildScreen, guildJoin) {
    loginWithoutGuild();
    tap("guild1");
}

TEST_F(GuildScreen, guildJoinEmpty) {
    loginWithoutGuild();
    type("search", "Nobody");
    tap("_N_bitmapex_mirror_1");
}

TEST_F(GuildScreen, guildCreate) {
    loginWithoutGuild();
    tap("_L_btn_create_1");
}

TEST_F(GuildScreen, guildMain) {
    leadAndOpen(PopKey::GUILD);
}

TEST_F(GuildScreen, guildRename) {
    leadAndOpen(PopKey::GUILD);
    tap("_N_btn_name_xg");
}

TEST_F(GuildScreen, guildCall) {
    leadAndOpen(PopKey::GUILD);
    // The call time lies 500 ahead of now, so it is still in the future when the button is tapped.
    // The record has to change before that tap.
    changeMembership([](SCMD1100& me) { me.h_callTime = worldClock::now() + 500; });
    tap("_L_btn_hjyb_1");
}

TEST_F(GuildScreen, guildLend) {
    login(Realm::veteran);
    changeMembership([](SCMD1100& me) {
        // The entry starts with an empty hero list, which the loop below fills through front().
        // That is sound because this assignment leaves exactly one entry.
        me.g_helpInfo = {{garrick, "Garrick", worldClock::now() + 290, {}}};
        // Heroes 1 and 2 are left out of those already lent, which is why hero 2 can be tapped
        // further down.
        for (const GuildMercVo& hero : guild().getMyMercList())
            if (hero.mercId > 2)
                me.g_helpInfo.front().d_mercList.push_back({hero.mercId, hero.mercCfgId, hero.lev});
    });
    GuildController::getInstance().openHelp({garrick, "12/30"});
    tap("hero2");
}

TEST_F(GuildScreen, guildBorrowed) {
    leadAndOpen(PopKey::GUILD_CKYB);
    // The end is worked out once, in the capture, so both loans run out at the same moment.
    changeMembership([end = worldClock::now() + 590](SCMD1100& me) {
        me.f_bHelpInfo = {{isaura, "Isaura", end, {{901, 108, 95, 1}}}, {maelis, "Maelis", end, {{902, 1672, 92, 0}}}};
    });
}

TEST_F(GuildScreen, guildBorrowedEmpty) {
    leadAndOpen(PopKey::GUILD_CKYB);
}

TEST_F(GuildScreen, guildBuild) {
    leadAndOpen(PopKey::GUILD_BUILD);
}

TEST_F(GuildScreen, guildBuildEmpty) {
    loginWithoutGuild();
    // A guild founded just now has nothing built yet, unlike the one that leadAndOpen provides.
    // The wait that follows makes sure the guild's page is up before its tab is tapped.
    GuildController::getInstance().foundGuild(CCMD1134::DIAMONDS, "Owls", 4);
    waitFor("_N_btn_xg");
    tap("tab_1118");
}

TEST_F(GuildScreen, guildShop) {
    leadAndOpen(PopKey::GUILD_SHOP);
}

TEST_F(GuildScreen, guildSpecialShop) {
    leadAndOpen(PopKey::GUILD_SHOP);
    tap("_N_btn_xszp");
}

TEST_F(GuildScreen, guildMembers) {
    leadAndOpen(PopKey::RANK);
    tap("place3");
}

TEST_F(GuildScreen, guildApplicants) {
    leadAndOpen(PopKey::RANK);
    tap("_N_btn_sqsh");
}

TEST_F(GuildScreen, guildApplicantsEmpty) {
    leadAndOpen(PopKey::RANK);
    tap("_N_btn_sqsh");
    // The applicants are there at first, and this button clears them, so the empty list is reached
    // by the page's own way.
    tap("_N_btn_qbjj");
}

TEST_F(GuildScreen, guildBattleRules) {
    loginAndOpen(PopKey::UI_GUILD_BATTLE_ENTER);
}

TEST_F(GuildScreen, guildBattleWatching) {
    loginAndOpen(PopKey::UI_GUILD_BATTLE_MAIN);
}

TEST_F(GuildScreen, guildBattleHall) {
    letTheCastFight();
    open(PopKey::UI_GUILD_BATTLE_MAIN);
}

TEST_F(GuildScreen, guildBattleEnd) {
    letTheCastFight();
    GameDispatcher::sendNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END);
}
