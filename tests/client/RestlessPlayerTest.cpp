// A player who taps and drags anywhere without waiting, on a phone that keeps losing its link, its foreground and its
// graphics. The walk notices what goes wrong, and the sanitizers watch. `--gtest_random_seed` gives other players.
#include "support/Roaming.h"

#include "boot/channel/PlatformSDK.h"
#include "core/config/AccountInfo.h"
#include "engine/app/Application.h"

#include <gmock/gmock.h>

#include <set>

namespace {

constexpr int playersPerRealm = 8; // so many that none takes long

class RestlessPlayer : public Roaming, public testing::WithParamInterface<int> {
protected:
    RestlessPlayer() : Roaming(GetParam()) {
        poseAs(GetParam() % 2 ? "android" : "windows", Engine::logicalWidth, Engine::logicalHeight);
    }

    void act() {
        Application& application = Application::getInstance();
        const int roll = below(200);
        if (roll < 80) {
            tap(onAControl());
        } else if (roll < 150) {
            tap(anywhere());
        } else if (roll < 166) {
            drag(anywhere(), anywhere(), 3);
        } else if (roll < 174) {
            press(onAControl(), 1);
            tap(onAControl());
            release(1);
        } else if (roll < 178) {
            application.textTyped.send(below(2) ? "Wren" : "小 明");
        } else if (roll < 180) {
            game.drop();
        } else if (roll < 182) {
            application.setActive(false);
            clock->advance(below(8) == 0 ? 7 * 60 * 60 * 1000 : 5000);
            frames(2);
            application.setActive(true);
        } else if (roll < 183) {
            loseContext();
        } else {
            frames(below(20));
        }
    }

    void roam(int steps) {
        for (int step = 0; step < steps; ++step) {
            act();
            ASSERT_EQ(takeUncaughtErrors(), std::vector<std::string>()) << "at step " << step;
        }
    }
};

// Chance alone seldom finds the inner pages, so the players of a realm are taken to each in turn.
// A page that is locked, or that needs something chosen first, need not open.
TEST_P(RestlessPlayer, BreaksNothingAndIsNeverStuck) {
    login(GetParam() < playersPerRealm ? Realm::level18 : Realm::veteran);
    const std::vector<int> pages = pagesDealt(GetParam() % playersPerRealm, playersPerRealm);
    std::set<int> opened;
    for (const int page : pages) {
        SCOPED_TRACE("from page " + std::to_string(page));
        openPage(page);
        if (currentPage() == page)
            opened.insert(page);
        roam(40);
        findTheWayHome();
    }
    EXPECT_GE(2 * opened.size(), pages.size());
}

using RestlessNewcomer = RestlessPlayer;

TEST_P(RestlessNewcomer, GetsThroughTheRoleCreationAndALogOut) {
    game.world.startWith("playsIntroduction", GetParam() == 1); // one of them sits through it
    GetParam() % 2 ? reachHeroPick() : reachStartPanel();
    roam(60);
    findTheWayHome();
    constexpr unsigned veteransLevel = 95; // he alone has a role already, and chance may lead to his realm
    if (AccountInfo::level != veteransLevel) {
        EXPECT_THAT(game.commands(), testing::Contains(102));
    }

    PlatformSDK::getInstance().logout();
    waitFor("loginBackground");
    roam(100);
    findTheWayHome();
}

INSTANTIATE_TEST_SUITE_P(Players, RestlessPlayer, testing::Range(0, 2 * playersPerRealm));
INSTANTIATE_TEST_SUITE_P(Players, RestlessNewcomer, testing::Range(0, 4));

} // namespace

TEST_F(Walk, LeavingBeforeTheServerHasAnsweredBringsTheStartPanelBack) {
    reachStartPanel();
    game.setSilent(true);
    for (const int framesBeforeLeaving : {0, 5}) { // still connecting; the login is sent
        tap("_N_btn_loginbtn");
        frames(framesBeforeLeaving);
        ASSERT_FALSE(isShown("_N_btn_loginbtn"));
        Application::getInstance().setActive(false);
        frames(2);
        Application::getInstance().setActive(true);
        waitFor("_N_btn_loginbtn");
    }
    game.setSilent(false);
    login();
}
