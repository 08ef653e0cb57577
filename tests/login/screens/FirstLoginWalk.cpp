/*
 * Walks through the login from the outside, once as a new player from the choice of a server to
 * the finished role and once as a player who has one, and compares the texts shown with what
 * reached the game server and the web.
 */
#include "Walk.h"

#include "core/config/AccountInfo.h"
#include "engine/app/Application.h"
#include "engine/text/TextInput.h"
#include "net/records/login.h"

TEST_F(Walk, ANewPlayerChoosesAServerSkipsTheMovieAndMakesARole) {
    game.world.startWith("hasRole", false);
    reachStartPanel();
    expectText("_N_label_fwqnametext", "Realm: Novice Isle");
    tap("_N_btn_selectbtn");
    await("the last server of the grid",
          [&] { return isShown("_N_label_fwqnametext1") && textOf("_N_label_fwqnametext1") == "Elder Hall"; });
    tap("_N_label_fwqnametext1");
    expectText("_N_label_fwqnametext", "Realm: Elder Hall");

    reachHeroPick();
    EXPECT_EQ(expectSent(100).as<CCMD100>().b_serverId.value, 2001);
    tap("_N_pic"); // the last of the five heads
    expectText("_N_jsjs", "Healer");
    std::static_pointer_cast<TextInput>(shown("nameField"))->setText("");
    tap("nameField");
    Application::getInstance().textTyped.send("Wren");
    tap("_N_btn_ksmx");

    expectSent(102);
    expectSent(101);
    await("the end of the login screens", [&] { return !isShown("_N_btn_ksmx"); });
    EXPECT_EQ(AccountInfo::nickName, "Wren");
    EXPECT_EQ(AccountInfo::creat_cfg, 1731);

    pass(1); // the last step is still on its way
    // The digits are joined in the order of the requests, so a step that is lost, doubled or out
    // of turn changes the text.
    std::string steps;
    for (const WebRequestSeen& request : web.requests(WebServices::stepLogPath))
        steps += request.query.at("step");
    EXPECT_EQ(steps, "1234");
}

TEST_F(Walk, APlayerWithARoleGoesStraightIn) {
    login();
    EXPECT_EQ(AccountInfo::nickName, "Rowan");
    // Command 102 makes a role, which this player must not be asked to do.
    EXPECT_EQ(std::ranges::count(game.commands(), 102), 0);
}
