/*
 * Walks the robbing and arena views into one chosen state per test. A test logs in, opens a tab or
 * taps its way there, and then pushes server records where the login alone does not give the
 * state. Changes to the starting world come before the login, pushed records after it. The bodies
 * assert nothing themselves; a waitFor on a named element marks the state they aim for.
 */
#include "screens/Screen.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/text/TextInput.h"
#include "net/records/arena.h"
#include "net/records/rob.h"
#include "support/PvpWalk.h"

using PvpScreen = PvpWalk<Screen>;

TEST_F(PvpScreen, robTargets) {
    loginByDay();
    tap("_B_m_btn_3");
    waitFor("_L_btn_rob");
}

TEST_F(PvpScreen, robPurchase) {
    // Set before login, so the player already arrives with nothing left when the buy button is
    // tapped.
    game.world.startWith("plunder", Value::Object{{"left", 0}});
    login();
    tap("_B_m_btn_3");
    tap("_N_btn_buy");
}

TEST_F(PvpScreen, robReports) {
    login();
    openTab(PopKey::PVP_DEFREPORT);
    waitFor("_L_btn_revenge");
}

TEST_F(PvpScreen, robAttacksEmpty) {
    login();
    // Sends the UI event itself instead of going through openTab, then waits for the marker of an
    // empty list.
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::PVP_ATKREPORT));
    waitFor("nothing");
}

TEST_F(PvpScreen, robWeek) {
    loginByDay();
    openTab(PopKey::PVP_WEEKAWARD);
}

TEST_F(PvpScreen, robWeekWithoutPrize) {
    login();
    openTab(PopKey::PVP_WEEKAWARD);
    waitFor("_N_label_low_rank");
}

TEST_F(PvpScreen, robWon) {
    login();
    // The leading 1 stands for the win: robLost sends 0 there, and -8 where this has 16.
    pushRobResult({1, 10400, 990, 16, 3, 2, 30});
}

TEST_F(PvpScreen, robLost) {
    login();
    pushRobResult({0, 0, 0, -8, 0, 5, 3003});
}

TEST_F(PvpScreen, arenaLadderEmpty) {
    loginByDay();
    openTab(PopKey::PVP_BEYOND_SERVER);
    waitFor("noRecords");
}

TEST_F(PvpScreen, arenaLadder) {
    loginByDay();
    openTab(PopKey::PVP_BEYOND_SERVER);
    // Read once, so that all the times below count from the same moment.
    const int now = worldClock::now();
    SCMD5104 records;
    // Three rounds give six records, newest first: now, 5 minutes ago, then 60, 65, 120 and 125
    // minutes ago. The hours % 2 field runs 0, 1, 0, so both values occur.
    for (int hours = 0; hours < 3; ++hours) {
        records.b_infoList.push_back({30001, "Aldric", 2001, 700001, "Seraphine", 4, hours % 2, now - 3600 * hours});
        records.b_infoList.push_back({700002, "Thorgrim", 5, 30001, "Aldric", 2001, 0, now - 3600 * hours - 300});
    }
    push(5104, records);
    // 754 seconds ahead is 12 minutes 34 seconds.
    push(5107, SCMD5107{4, now + 754});
}

TEST_F(PvpScreen, arenaPlayers) {
    loginByDay();
    openTab(PopKey::PVP_RANK_PERSON);
}

TEST_F(PvpScreen, arenaPaidChallenge) {
    loginByDay();
    openTab(PopKey::PVP_RANK_PERSON);
    tapIn("rank1", "_N_btn_challenge");
}

TEST_F(PvpScreen, arenaSupport) {
    loginByDay(Realm::level18);
    openTab(PopKey::PVP_RANK_PERSON);
    tapIn("rank2", "_N_btn_challenge");
}

TEST_F(PvpScreen, arenaNobodyFound) {
    loginByDay();
    openTab(PopKey::PVP_RANK_PERSON);
    // The cast to a reference throws if the element is no TextInput, so a changed search box fails
    // here and not at the later wait.
    dynamic_cast<TextInput&>(*shown("searchBox")).setText("Nemo");
    tap("_N_btn_search");
    waitFor("nothing");
}

TEST_F(PvpScreen, arenaRealms) {
    login();
    openTab(PopKey::PVP_RANK_SERVER);
}
