#include "Walk.h"

#include "login/LoginController.h"
#include "net/records/login.h"
#include "ui/modal/TipsManager.h"

TEST_F(Walk, APlayerTurnsFromAnUnreachableServerToAnother) {
    game.world.initialState.set("hasRole", true);
    reachStartPanel();
    game.setRefusing(true);
    tap("_N_btn_loginbtn");
    expectText("OK", "Retry");

    game.setRefusing(false);
    tap("_N_btn_selectbtn");
    EXPECT_FALSE(isShown("OK"));
    await("the last server of the grid",
          [&] { return isShown("_N_label_fwqnametext1") && textOf("_N_label_fwqnametext1") == "Elder Hall"; });
    tap("_N_label_fwqnametext1");
    tap("_N_btn_loginbtn");
    const auto record = expectSent(100).as<CCMD100>();
    EXPECT_EQ(record.b_serverId.value, 2001);
    EXPECT_EQ(record.e_ReConnect.value, 0);
}

TEST_F(Walk, APlayerWhoWasReplacedByAnotherDeviceLogsInAgain) {
    login();
    game.session().answer("loggedInElsewhere");
    game.drop();
    expectText("OK", "Log in");
    tap("OK");
    login();
    EXPECT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
}

TEST_F(Walk, TheStartPanelAsksAgainForAServerListThatNeverCame) {
    web.replace(WebServices::serverListPath, "", 500);
    reachLoginScreen();
    const auto closeTheWarning = [&] {
        waitFor("_T_label_info");
        pass(1000);
        TipsManager::hide();
    };
    closeTheWarning();
    tap("loginPrompt");
    closeTheWarning();
    tap("_N_btn_selectbtn");
    closeTheWarning();
    tap("_N_btn_close");

    web.restore(WebServices::serverListPath);
    tap("_N_btn_loginbtn");
    tap("OK");
    await("the server list", [&] { return !textOf("_N_label_fwqnametext").empty(); });

    const auto asked = web.requests(WebServices::serverListPath).size();
    tap("_N_btn_selectbtn");
    pass(500);
    EXPECT_EQ(web.requests(WebServices::serverListPath).size(), asked);
}
