/*
 * Walks a logged-in player to the hero exchange, the codex and the hero book, and leaves each at
 * one state of its page. Exchange and codex open by a PopKey; the hero book opens by a
 * notification that carries no key. A login comes first in every test, then the opening, then taps
 * or waits on elements found by name. Where a walk ends by setting timeToSettle, that is its last
 * statement, so no tap before it depends on the value.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLCommonEvent.h"
#include "net/records/heroExchange.h"
#include "pages/ShowContentEvent.h"

namespace {

// The ids 10, 12 and 20 go into the YLSelectManager singleton before the page opens, so the
// selection is there from the start.
void openExchangeWithThree() {
    YLSelectManager::getInstance().setSelectArr(YLSelectInstance::MERC_SELECT_YL_EXCHANGE, {10, 12, 20});
    ShowContentEvent::sendForKey(PopKey::YL_EXCHANGE);
}

void openHeroBook() {
    GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_TUJIAN);
}

} // namespace

TEST_F(Screen, exchange) {
    login(Realm::veteran);
    openExchangeWithThree();
    waitFor("_N_label_shengyu");
}

TEST_F(Screen, exchangeTrade) {
    login(Realm::veteran);
    openExchangeWithThree();
    tap("_N_btn_zhihuan");
    tap("OK");
    timeToSettle = 700;
}

TEST_F(Screen, exchangeRefresh) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::YL_EXCHANGE);
    tap("_N_btn_shuaxin");
    timeToSettle = 200;
}

TEST_F(Screen, exchangeEmpty) {
    login(Realm::veteran);
    // The record has to go out before the label is checked, as the expected 50 belongs to this
    // state.
    game.session().send(1549, SCMD1549{.a_type = 1, .c_freeTime = 99}); // more than any VIP level has free
    ShowContentEvent::sendForKey(PopKey::YL_EXCHANGE);
    expectText("_N_label_value", "50");
}

TEST_F(Screen, codexCollections) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::ACHIEVEMENT_TUJIAN);
    waitFor("collection1");
}

TEST_F(Screen, codexCollectionsFewWithMenu) {
    loginAndOpen(PopKey::ACHIEVEMENT_TUJIAN);
    tap("_N_btn_rand");
    waitFor("_N_btn_panelchoose_5");
}

TEST_F(Screen, codexCombos) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::TUJIAN_3);
    waitFor("combo75");
}

TEST_F(Screen, codexCombosFew) {
    loginAndOpen(PopKey::TUJIAN_3);
    tap("_N_btn_choose_2");
}

TEST_F(Screen, heroBookChaptersWithMenu) {
    login();
    openHeroBook();
    waitFor("chapter2");
    // Seeing the chapter is not enough: another 500 pass before the button is tapped.
    pass(500);
    tap("_N_btn_choose");
}

TEST_F(Screen, heroBookProfile) {
    login(Realm::veteran);
    openHeroBook();
    pass(500);
    tap("chapter2");
    tap("entry122");
}

TEST_F(Screen, heroBookSkills) {
    login();
    openHeroBook();
    pass(500);
    tap("chapter1");
    tap("entry120");
    tap("_N_label_skill");
}
