/*
 * Visits the settings and the windows that open from their tab_7: logging out, choosing a head,
 * renaming, reporting a bug and reading the news. The tests reach that tab by the same two taps
 * after the login.
 */
#include "screens/Screen.h"

#include "engine/app/Application.h"
#include "heroes/roster/YLStartManager.h"

TEST_F(Screen, settings) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_checkbox_ti");
}

TEST_F(Screen, logOutQuestion) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_zxdl");
    waitFor("YES");
}

TEST_F(Screen, headChooser) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_ghtx");
    tap("head106");
}

TEST_F(Screen, manyHeads) {
    login();
    // Fifteen more heroes go straight into the client's table, so the server knows nothing of
    // them. They have to be there before the chooser opens, and make its list long enough to be
    // dragged.
    for (const int hero : {1652, 1671, 1672, 1691, 1692, 1711, 1712, 1731, 1732, 102, 103, 104, 105, 107, 108})
        YLStartManager::getInstance().baseMercDic[hero] = {.mercId = hero, .mercCfgId = hero, .mercLv = 1};
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_ghtx");
    pass(500);
    drag({320, 700}, {320, 500});
}

TEST_F(Screen, rename) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_ghnc");
    tap("_N_canvas_chose");
}

TEST_F(Screen, renamePrice) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_ghnc");
    tap("nameInput");
    // The text is sent to the application and not to a field, so the input has to be tapped first
    // to receive it.
    Application::getInstance().textTyped.send("Wren");
    tap("_N_btn_yes");
    waitFor("okBtn");
}

TEST_F(Screen, bugReport) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    tap("_N_btn_bugfk");
    waitFor("_N_btn_fs");
}

TEST_F(Screen, news) {
    login();
    tap("_N_btn_setting");
    tap("tab_7");
    // Makes sure the button is not there beforehand, so that finding it later proves the tap
    // opened the news.
    EXPECT_FALSE(isShown("_btnConfirm"));
    tap("_N_btn_ckgg");
    waitFor("_btnConfirm");
}
