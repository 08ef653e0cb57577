/*
 * Brings the pages of daily rewards to chosen states. Anything that takes earlier play, such as
 * draws or missions, is written with startWith before the login. Moving pages are caught at a
 * moment set by timeToSettle or reached with pass.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "pages/ShowContentEvent.h"
#include "welfare/signIn/DailyAwardCtr.h"

namespace {

void openCardDraw() {
    GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_WELFARE_ZF));
}

} // namespace

TEST_F(Screen, wishingPool) {
    loginAndOpen(PopKey::UI_WELFARE_QF);
}

TEST_F(Screen, wishingPoolAfterTenWishes) {
    loginAndOpen(PopKey::UI_WELFARE_QF);
    tap("_N_btn_2");
    waitFor("_N_label_got_num");
    timeToSettle = 100;
}

TEST_F(Screen, magicCrystal) {
    loginAndOpen(PopKey::UI_WELFARE_MJ);
}

TEST_F(Screen, magicCrystalCounting) {
    // Two draws are on record, so the tap below makes the third.
    game.world.startWith("magicCrystal", Value::Object{{"draws", 2}});
    loginAndOpen(PopKey::UI_WELFARE_MJ);
    tap("_N_btn");
    timeToSettle = 3000;
}

TEST_F(Screen, activeness) {
    loginAndOpen(PopKey::ACTIVE_REWARD);
}

TEST_F(Screen, activenessWithBags) {
    // The day's counts have to be in place before the login; the button must still appear although
    // activenessBag20 is counted already.
    game.world.startWith(
        "dailyCounts",
        Value::Object{{"mission1", 100}, {"mission2", 4}, {"mission3", 2}, {"mission6", 1}, {"activenessBag20", 1}});
    loginAndOpen(PopKey::ACTIVE_REWARD);
    waitFor("_N_btn_lq");
}

TEST_F(Screen, cardDrawPreview) {
    login();
    openCardDraw();
    // The same opening is stopped twice: at 800 it is still the preview, at 1280 the cards are
    // flipping.
    timeToSettle = 800;
}

TEST_F(Screen, cardDrawFlipping) {
    login();
    openCardDraw();
    timeToSettle = 1280;
}

TEST_F(Screen, cardDrawDealt) {
    game.world.startWith("cardDraw", Value::Object{{"draws", 1}, {"taken", Value::Array{2, 6}}});
    login();
    openCardDraw();
    // This goes well past the flipping caught at 1280, so item_2 is tapped on dealt cards.
    pass(5000);
    tap("item_2");
}

TEST_F(Screen, signIn) {
    loginAndOpen(PopKey::UI_WELFARE_DA);
}

TEST_F(Screen, signInOnDayTwenty) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::UI_WELFARE_DA);
    pass(1500);
    waitFor("day30");
}

TEST_F(Screen, dailyAwardWindow) {
    login();
    DailyAwardCtr::getInstance().awardView.open();
    waitFor("row5");
}
