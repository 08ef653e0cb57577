/*
 * Shows the home page at rest, with news, scrolled, and with a feature opening or the line-up
 * chooser above it.
 */
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "screens/Screen.h"

TEST_F(Screen, homePage) {
    login();
    waitFor("_mer1");
}

TEST_F(Screen, homePageWithNews) {
    // The world's starting state is what the login hands out, so the first hero has to be changed
    // before login().
    game.world.initialState.edit("heroes").editArray().front().set("i_advan_lv", 4);
    login();
    waitFor("_N_bitmapex_title");
}

TEST_F(Screen, homePageScrolled) {
    login();
    pass(1000);
    drag({320, 560}, {320, 400});
    pass(500);
    drag({540, 740}, {100, 740});
    tap("_N_bitmap_hdicon");
    waitFor("_N_label_littlefriend");
}

TEST_F(Screen, featureOpening) {
    login();
    pass(1000);
    // The new level alone changes nothing on the page until the notification is sent.
    AccountInfo::level = 20;
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
    timeToSettle = 760;
}

TEST_F(Screen, lineUpChooser) {
    login();
    tap("_N_bitmapex_zr");
    waitFor("_N_btn_3");
}
