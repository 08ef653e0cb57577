/*
 * Shows the pieces that lie above the pages: the loading overlay, a floating word and a question
 * with two buttons. The tests log in first and then raise the piece directly or by a notification,
 * with no page's own logic in between.
 */
#include "screens/Screen.h"

#include "core/display/FlutterWordEffect.h"
#include "core/display/LayerMgr.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"

TEST_F(Screen, busy) {
    login();
    pass(500);
    Loading::Show();
    EXPECT_TRUE(Loading::isPlaying());
}

TEST_F(Screen, floatingWord) {
    login();
    pass(1000);
    FlutterWord word;
    word.txt = "Saved";
    word.fontSize = 26;
    word.bold = true;
    word.color = 0x00FF00;
    word.delay = 1;
    word.sy = 450;
    word.ty = 350;
    GameDispatcher::sendNotify(EffectMessage::FlutterWordEffect, word);
    // No time passes between the notification and this check, so the word has to join the layer
    // while the notification is being sent.
    EXPECT_EQ(LayerMgr::TipsLayer->numChildren(), 1);
    timeToSettle = 300;
}

TEST_F(Screen, longAlert) {
    login();
    Alert::show("The connection to the server was lost while your order was on its way. Nothing has been charged. "
                "Would you like to send the order again?",
                {.flags = Alert::YES | Alert::NO, .modal = true});
}
