// A player who taps and drags anywhere without waiting, on a phone that keeps losing its link, its foreground and its
// graphics. No error may reach the event loop, and the sanitizers watch. `--gtest_random_seed` gives other players.
#include "client/Roaming.h"

#include "boot/channel/PlatformSDK.h"
#include "core/display/PopKey.h"
#include "engine/app/Application.h"

#include <gmock/gmock.h>

namespace {

constexpr int pages[] = {PopKey::UI_EQUIP, PopKey::UI_EQUIP_COMPOSE, PopKey::LIANJI, PopKey::SYSSETTING,
                         PopKey::UI_MAIN_PAGE};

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
            ++stepsOn[currentPage()];
            ASSERT_EQ(takeUncaughtErrors(), std::vector<std::string>()) << "at step " << step;
        }
    }

    std::map<int, int> stepsOn; // by page
};

// Chance alone seldom finds the inner pages, so the player is taken to each in turn.
TEST_P(RestlessPlayer, BreaksNothingAndIsNeverStuck) {
    login();
    for (const int page : pages) {
        for (int visit = 0; visit < 4; ++visit) {
            openPage(page);
            roam(40);
            findTheWayHome();
        }
        EXPECT_GT(stepsOn[page], 0) << page;
    }
}

TEST_P(RestlessPlayer, GetsThroughTheRoleCreationAndALogOut) {
    GetParam() % 2 ? reachHeroPick() : reachStartPanel();
    roam(60);
    findTheWayHome();
    EXPECT_THAT(game.commands(), testing::Contains(102));

    PlatformSDK::getInstance().logout();
    waitFor("loginBackground");
    roam(100);
    findTheWayHome();
}

INSTANTIATE_TEST_SUITE_P(Players, RestlessPlayer, testing::Range(0, 4));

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
