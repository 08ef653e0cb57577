/*
 * Follows the way into the game, from the first prompt over the start panel and the movie to the
 * choice of a hero, and shows what happens when a server is closed or cannot be reached. The reach
 * helpers stop at a given stage, where the test changes the conditions and goes on.
 */
#include "screens/Screen.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "login/LoginMessage.h"
#include "support/scratch.h"

TEST_F(Screen, tapToStart) {
    reachLoginScreen();
    waitFor("loginPrompt");
}

TEST_F(Screen, startPanel) {
    reachStartPanel();
}

TEST_F(Screen, servers) {
    reachStartPanel();
    tap("_N_btn_selectbtn");
    waitFor("_N_yj_zjdl");
}

TEST_F(Screen, movie) {
    timeToSettle = 6500;
    reachMovie();
}

TEST_F(Screen, movieOnAPhone) {
    timeToSettle = 11'000;
    poseAs("android");
    reachMovie();
}

TEST_F(Screen, fiveHeroes) {
    timeToSettle = 2000;
    reachHeroPick();
}

TEST_F(Screen, threeHeroes) {
    // Has to be in storage before the walk begins, so that this table is the one read. Item 30
    // lists three heroes, hence the wait for the third.
    putInStorage("Assets/Config/LoadJIT/sys.xml",
                 R"(<root><item id="30" value="[1651,1671,1691]"/><item id="126" value="1"/></root>)");
    reachHeroPick();
    waitFor("pmerc3");
}

TEST_F(Screen, closedServer) {
    reachStartPanel();
    AccountInfo::serverId = 2;
    GameDispatcher::sendNotify(LoginMessage::selectServerId);
    tap("_N_btn_loginbtn");
    waitFor("_txt2");
}

TEST_F(Screen, unreachableServer) {
    reachStartPanel();
    game.setRefusing(true);
    tap("_N_btn_loginbtn");
    waitFor("OK");
}

TEST_F(Screen, lostLink) {
    login();
    // Refusal comes before the drop. The other way round, the client could connect again at once
    // and the message would never appear.
    game.setRefusing(true);
    game.drop();
    waitFor("OK");
}
