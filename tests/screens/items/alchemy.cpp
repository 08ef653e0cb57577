/*
 * Shows the alchemy page at rest, during a brew, after several brews and with its rules open.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"

TEST_F(Screen, alchemy) {
    loginAndOpen(PopKey::LIANJI);
    waitFor("_N_label_free");
}

TEST_F(Screen, alchemyBrewing) {
    loginAndOpen(PopKey::LIANJI);
    tap("_N_btn_10");
    // A short settling time, so that the brewing is still under way.
    timeToSettle = 300;
}

TEST_F(Screen, alchemyResult) {
    loginAndOpen(PopKey::LIANJI);
    for (const char* button : {"_N_btn_1", "_N_btn_10", "_N_btn_10"})
        tap(button);
    waitFor("_N_label_resultgold");
}

TEST_F(Screen, alchemyRules) {
    loginAndOpen(PopKey::LIANJI);
    tap("_N_bitmap_bg_tips");
    waitFor("_close");
}
