/*
 * Opens the two tower pages by key and brings each to one state, by taps or by a record that the
 * practice session sends in place of real play. Such records go out only after loginAndOpen, so
 * they reach a page that is already there.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "net/records/towers.h"
#include "practice/game/Session.h"

TEST_F(Screen, emblemTower) {
    loginAndOpen(PopKey::HZ_COPY);
    expectText("_N_label_lv", "Bronze 1");
}

TEST_F(Screen, emblemTowerChampion) {
    loginAndOpen(PopKey::HZ_COPY);
    game.session().send(2800, SCMD2800{17, 0, 0, ""});
    waitFor("_N_btn_challenge_lei");
}

TEST_F(Screen, emblemTowerChampions) {
    loginAndOpen(PopKey::HZ_COPY);
    tap("_N_btn_reward_view");
    waitFor("slot3");
}

TEST_F(Screen, exploreOffer) {
    loginAndOpen(PopKey::HZ_COPY);
    tap("_N_btn_autofight");
    waitFor("_N_btn_yes");
}

TEST_F(Screen, exploreRunning) {
    loginAndOpen(PopKey::HZ_COPY);
    tap("_N_btn_autofight");
    tap("_N_btn_yes");
    waitFor("_N_label_rank");
    // The clock jumps only once the rank label is there, so that the time falls into a running
    // exploration.
    moveClock(11);
}

TEST_F(Screen, exploreOver) {
    loginAndOpen(PopKey::HZ_COPY);
    game.session().send(2015, SCMD2015{{{10, 12345, 0, 1}}});
    waitFor("_N_label_result");
}

TEST_F(Screen, gemTower) {
    loginAndOpen(PopKey::GEM_COPY);
    expectText("_N_label_floor", "Amber Mine, seam 1");
}

TEST_F(Screen, gemTowerFight) {
    loginAndOpen(PopKey::GEM_COPY);
    tap("_N_btn_enter");
    waitFor("hero1");
}

TEST_F(Screen, gemTowerFightWithUsedHeroes) {
    loginAndOpen(PopKey::GEM_COPY);
    tap("_N_btn_enter");
    waitFor("hero1");
    // Waiting for hero1 first makes sure that the record about used heroes meets a page that
    // already lists them.
    game.session().send(2300, SCMD2300{2, 4, {{2}}, 0, 2, 0});
    waitFor("_sent");
}
