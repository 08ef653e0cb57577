/*
 * Plays through the area maps, the copies and mazes, the stage results and the boss trial. Maps
 * and copies are reached by tapping or with openArea and openCopy. Result tests build a record
 * with resultOf, add heroes, goods or a boss, and push it, with any offers pushed beforehand. Some
 * then compare positions on the stage, because a long list of rewards, the advice and the buttons
 * compete for the same space.
 */
#include "net/records/stages.h"
#include "practice/rules/daily.h"
#include "screens/Screen.h"
#include "support/StageWalk.h"

using StageScreen = StageWalk<Screen>;

TEST_F(StageScreen, areasOfANewPlayer) {
    login(Realm::newPlayer);
    tap("_B_m_btn_2");
    waitFor("area1");
}

TEST_F(StageScreen, areas) {
    login(Realm::veteran);
    tap("_B_m_btn_2");
    waitFor("area4");
}

TEST_F(StageScreen, areaMap1) {
    login();
    openArea(1);
}

TEST_F(StageScreen, areaMap2) {
    login();
    openArea(2);
    // Comes while area 2 is open, so the level limit has to appear on a map already drawn.
    game.session().send(2011, SCMD2011{15, 60});
    waitFor("_N_canvas_lev_limit");
}

TEST_F(StageScreen, areaMap3) {
    login(Realm::veteran);
    openArea(3);
}

TEST_F(StageScreen, areaMap4) {
    login(Realm::veteran);
    openArea(4);
}

TEST_F(StageScreen, copyWithAHiddenPart) {
    login();
    openArea(2);
    // Closed first, then open: the opening is shown for the change from 0 to 1, so the first
    // record gives it something to change from.
    for (const int isHideOpen : {0, 1})
        game.session().send(2001, SCMD2001{{{15, 0, 0, isHideOpen}}});
    waitFor("opening");
}

TEST_F(StageScreen, copyInfo) {
    login();
    openCopy(13);
    expectText("_N_label_yingling_1", "Tries left today: 3");
}

TEST_F(StageScreen, copyInfoUnexplored) {
    login(Realm::veteran);
    openCopy(35);
}

TEST_F(StageScreen, keyMazeAtItsFirstFloor) {
    login();
    openCopy(16);
    expectText("_N_label_migongname_1", "Reed Maze 1");
    // On the first floor there is no floor below that could be marked as cleared.
    EXPECT_FALSE(isShown("_N_cengshu1"));
}

TEST_F(StageScreen, keyMaze) {
    login(Realm::veteran);
    openCopy(36);
    expectText("_N_cengshu7", "Ash Maze 14 cleared");
}

TEST_F(StageScreen, hiddenCopies) {
    login(Realm::veteran);
    tap("_B_m_btn_2");
    tap("_N_btn_hidden");
    waitFor("copy102");
}

TEST_F(StageScreen, hiddenCopiesEmpty) {
    login(Realm::newPlayer);
    tap("_B_m_btn_2");
    tap("_N_btn_hidden");
    waitFor("_N_label_none");
}

TEST_F(StageScreen, resultOfASweep) {
    login();
    openCopy(12);
    // The result comes from the practice server's own answer here, where the tests below push one
    // they have built.
    tap("_M_btn_maoxian_3");
    awaitResult();
}

TEST_F(StageScreen, resultWithEverything) {
    login();
    SCMD2003 result = resultOf(14);
    result.j_yl = {{106, 1}, {102, 1}};
    // The 35 of item 30000 is the number expected in the medal label at the end.
    result.k_goods = {{30000, 35}, {3001, 4}, {1004, 1}};
    // Seven heroes, 101 to 107, rise from 98 to 100.
    for (int hero = 101; hero <= 107; ++hero)
        result.j_levUpYl.push_back({hero, 98, 100});
    // Offers go first, so they are known when the result opens and decides what to show.
    pushOffers(1);
    pushResult(result);
    expectText("_N_label_jifen", "Medal points: 35");
}

TEST_F(StageScreen, resultWithTwoRowsOfRewards) {
    login();
    SCMD2003 result = resultOf(14);
    result.j_yl = {{106, 1}};
    // No item 30000 this time, and no offers, so the rewards are shown without either.
    result.k_goods = {{5060, 2}, {3001, 4}, {1004, 1}};
    for (int hero = 101; hero <= 107; ++hero)
        result.j_levUpYl.push_back({hero, 98, 100});
    pushResult(result);
    waitFor("rewards");
}

TEST_F(StageScreen, resultWithAnOffer) {
    login();
    SCMD2003 result = resultOf(1);
    // Five goods and six heroes make the rewards tall, which puts the check against the buttons
    // under strain.
    result.k_goods = {{5060, 2}, {3001, 4}, {1004, 1}, {3002, 4}, {3003, 4}};
    for (int hero = 101; hero <= 106; ++hero)
        result.j_levUpYl.push_back({hero, 98, 100});
    pushOffers(1);
    pushResult(result);
    waitFor("_N_btn_mk");
    const double buttons = shown("_L_btn_close_1")->y();
    // y grows downwards, so the lower edge of the rewards must lie strictly above the top of the
    // close button.
    EXPECT_LT(shown("rewards")->getBounds(&stage).bottom(), buttons);
}

TEST_F(StageScreen, resultOfADefeatWithAnOffer) {
    login();
    // The second argument makes it a defeat.
    SCMD2003 result = resultOf(1, false);
    result.k_goods = {{3001, 4}, {1004, 1}};
    for (int hero = 101; hero <= 106; ++hero)
        result.j_levUpYl.push_back({hero, 30, 31});
    pushOffers(1);
    pushResult(result);
    waitFor("_N_btn_mk");
    EXPECT_FALSE(isShown("advice")) << "it would hide the rewards";

    tapAndWait("_L_btn_close_1");
    // The second round keeps heroes 101 to 103 and pushes no new offer, so there is room for the
    // advice and its buttons.
    result.j_levUpYl.resize(3);
    pushResult(result);
    waitFor("_N_btn_4");
    // The two may touch but not overlap.
    EXPECT_LE(shown("rewardArea")->getBounds(&stage).bottom(), shown("advice")->getBounds(&stage).y);
}

TEST_F(StageScreen, resultOfADefeat) {
    login(Realm::veteran);
    pushOffers(2);
    SCMD2003 result = resultOf(1, false);
    result.k_goods = {{3001, 4}, {1004, 1}};
    for (int hero = 102; hero <= 104; ++hero)
        result.j_levUpYl.push_back({hero, 30, 31});
    pushResult(result);
    waitFor("_N_btn_4");
    EXPECT_LE(shown("rewardArea")->getBounds(&stage).bottom(), shown("advice")->getBounds(&stage).y);
}

TEST_F(StageScreen, resultWithABoss) {
    // Replaced before login, so that a request for the boss gets this answer whenever it is made.
    // Its boss id 9 must match the one put in the result, and its time lies an hour ahead.
    game.replaceAnswer(2201, R"([{"2201": {"a_bossId": 9, "b_monsterGroupId": 5020, "c_time": "$now+3600",
                                           "d_power": 4000, "e_totalPower": 6000}}])");
    login();
    SCMD2003 result = resultOf(2);
    result.m_bossId = 9;
    pushResult(result);
    // With a boss found, the result offers no repeat; closing it leads on to the boss.
    EXPECT_FALSE(isShown("_L_btn_again_1"));
    tap("_L_btn_close_1");
    expectText("_L_label_bossname", "Ironhorn");
}

TEST_F(StageScreen, bossTrialEmpty) {
    login(Realm::newPlayer);
    openTrial();
}

TEST_F(StageScreen, bossTrial) {
    login(Realm::veteran);
    // The count has to be raised before the trial opens, since the price is expected as soon as it
    // does.
    daily::add(game.session(), "bossTrial", 3);
    openTrial();
    waitFor("_N_label_price");
}

TEST_F(StageScreen, bossDrops) {
    login();
    openTrial();
    tap("_L_icon_bossicon");
    waitFor("_N_icon_item_4");
}
