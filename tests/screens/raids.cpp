/*
 * Covers the world and guild bosses, the discovered bosses, the cave and the hunt. Tests open a
 * page as a veteran or enter the cave through the fixture's helpers, then tap a control or push a
 * record to reach a sub-view. Several work on the state held by the CaveMgr and MysMgr singletons,
 * which has to be in place before the record that relies on it is pushed.
 */
#include "screens/Screen.h"

#include "net/records/bossRaids.h"
#include "raids/cave/CaveMgr.h"
#include "raids/hunt/MysMgr.h"
#include "support/RaidWalk.h"
#include "support/StageWalk.h"

namespace {

class RaidScreen : public StageWalk<RaidWalk<Screen>> {
protected:
    // Common path to a window behind a boss page: log in as a veteran with the page open, then tap
    // its button. It does not wait for the window, so callers add their own waitFor where they
    // need it.
    void tapOn(int page, std::string_view button) {
        openAsVeteran(page);
        tap(button);
    }
};

TEST_F(RaidScreen, worldBoss) {
    openAsVeteran(PopKey::AIR_BOSS);
    tap("_N_canvas_quan1");
    tap("YES");
}

TEST_F(RaidScreen, worldBossRanks) {
    tapOn(PopKey::AIR_BOSS, "_N_btn_ckpm");
    waitFor("_N_label_rank");
}

TEST_F(RaidScreen, worldBossAwards) {
    tapOn(PopKey::AIR_BOSS, "_N_btn_pmjl");
    waitFor("_N_label_tiaojian");
}

TEST_F(RaidScreen, guildBoss) {
    openAsVeteran(PopKey::GUILD_BOSS);
}

TEST_F(RaidScreen, guildBossSlots) {
    tapOn(PopKey::GUILD_BOSS, "_N_btn_change_bossTime");
}

TEST_F(RaidScreen, guildBossRanksEmpty) {
    tapOn(PopKey::GUILD_BOSS, "_N_btn_ckpm");
    // The ranking must be open before the empty record comes, so that the record clears a visible
    // list.
    waitFor("_N_label_rank");
    push(1160, SCMD1160{});
    waitFor("nothing");
}

TEST_F(RaidScreen, guildBossAwards) {
    tapOn(PopKey::GUILD_BOSS, "_N_btn_pmjl");
    waitFor("_N_label_tiaojian");
}

TEST_F(RaidScreen, guildBossLevels) {
    tapOn(PopKey::GUILD_BOSS, "_N_btn_ba");
    waitFor("_N_label_openlv");
}

TEST_F(RaidScreen, discoveredBosses) {
    openAsVeteran(PopKey::BOSSATTACK_VIEW);
    push(2202, SCMD2202{worldClock::now() + 30, 10});
}

TEST_F(RaidScreen, discoveredBossesEmpty) {
    loginAndOpen(PopKey::BOSSATTACK_VIEW);
    waitFor("nothing");
}

TEST_F(RaidScreen, discoveredBossOffer) {
    login(Realm::veteran);
    SCMD2003 result = resultOf(1);
    // The boss id in the stage result is what leads to the offer. The result covers the screen
    // first, so it has to be closed before the offer's element can be awaited.
    result.m_bossId = 2;
    pushResult(result);
    push(2202, SCMD2202{worldClock::now() + 30, 10});
    tap("_L_btn_close_1");
    waitFor("_N_teshuboss");
}

TEST_F(RaidScreen, caveEntry) {
    openAsVeteran(PopKey::UI_CAVE_ENTER);
}

TEST_F(RaidScreen, caveUnexplored) {
    enterCave();
}

TEST_F(RaidScreen, caveExplored) {
    enterCave();
    push(5200, caveState({17, 22, 10, 12, 13, 15, 26, 40, 49}, {0, 30, 100, 70, 0}, 50));
    // Cell 16 is given without a list, unlike its neighbours, so a cell with no contents is
    // covered too.
    push(5201,
         SCMD5201{{caveCell(8, true, {2}), caveCell(10, true, {6}), caveCell(11, true, {55}), caveCell(15, true, {18}),
                   caveCell(16, true), caveCell(17, true, {43}), caveCell(22, true, {1}), caveCell(23, true, {8})}});
}

TEST_F(RaidScreen, caveItem) {
    enterCave();
    push(5200, caveState({23}));
    tap("_equip1");
    waitFor("_tips_btn");
}

TEST_F(RaidScreen, caveWords) {
    timeToSettle = 200; // they rise and fade
    enterCave();
    // Written straight into the manager ahead of the message, so block 12 is already current when
    // the words arrive.
    CaveMgr::getInstance()._curBlock = 12;
    push(5206, SCMD5206{SCMD5206::FLOATING, "All heroes regain 10% health."});
}

TEST_F(RaidScreen, caveRules) {
    enterCave();
    tap("_N_label_tips");
    waitFor("_close");
}

TEST_F(RaidScreen, huntEntry) {
    openAsVeteran(PopKey::MYS_ENTER);
}

TEST_F(RaidScreen, huntRoom) {
    openAsVeteran(PopKey::MYS_ENTER);
    beginHunt();
    // A copy of the running hunt, which exists once beginHunt has run. Changing the copy leaves
    // the manager's record alone until the push delivers the new one.
    SCMD5400 hunt = *MysMgr::getInstance()._scmd;
    hunt.c_hp /= 2;
    hunt.g_cd_time = worldClock::now() + 30;
    hunt.h_max_member = 10;
    // Members already there stay and copies of the new one fill the list up to seven: with one
    // member present, six are added. The picture comes from member 0, so the list must not be
    // empty.
    hunt.i_memeber.resize(7, {"Maelis", hunt.i_memeber[0].b_pic, 200, 35});
    push(5400, hunt);
}

TEST_F(RaidScreen, huntInvitation) {
    openAsVeteran(PopKey::MYS_ENTER);
    beginHunt();
    tap("_N_bitmap_player2");
    // Lets the view opened by the tap get ready before the next control in it is tapped.
    pass(600);
    tap("_N_label_special");
    tap("member2");
}

} // namespace
