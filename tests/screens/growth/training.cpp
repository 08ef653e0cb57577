/*
 * Covers the pages that train heroes: levelling, breakthrough, stars, class change and
 * inheritance. The tests put the chosen heroes into the picker's shared manager under the page's
 * own mode and then open the page, which spares them the walk through the picker. The empty
 * variants open the page with no choice made. Several tests end by setting timeToSettle, so that
 * an effect is caught at a certain moment.
 */
#include "screens/Screen.h"

#include "heroes/picker/YLSelectManager.h"
#include "pages/ShowContentEvent.h"

using namespace YLSelectInstance;

namespace {

// Main and sub heroes are kept under separate modes, so a page that needs two heroes takes two
// calls. Both have to come before the page is opened, since the tests do nothing afterwards to
// tell it of a choice.
void choose(int mode, std::vector<int> mercIds) {
    YLSelectManager::getInstance().setSelectArr(mode, std::move(mercIds));
}

} // namespace

TEST_F(Screen, heroLevelUpEmpty) {
    loginAndOpen(PopKey::YINGLING_SHENGJI);
}

TEST_F(Screen, heroLevelUp) {
    login(Realm::veteran);
    choose(MERC_SELECT_SHENGJI_MAIN, {isolde});
    ShowContentEvent::sendForKey(PopKey::YINGLING_SHENGJI);
    tap("_btnAdd");
    timeToSettle = 2500; // the new level at its brightest
}

TEST_F(Screen, heroLevelUpTip) {
    login(Realm::veteran);
    constexpr int youngZephyr = 19;
    choose(MERC_SELECT_SHENGJI_MAIN, {youngZephyr});
    ShowContentEvent::sendForKey(PopKey::YINGLING_SHENGJI);
    tap("_btnAdd");
    tap("_btnSJ");
    waitFor("_new_txt");
}

TEST_F(Screen, breakthroughEmpty) {
    loginAndOpen(PopKey::YINGLING_TUPO);
}

TEST_F(Screen, breakthrough) {
    login(Realm::veteran);
    choose(MERC_SELECT_TUPO_MAIN, {zephyr});
    choose(MERC_SELECT_TUPO_SUB, {coach});
    ShowContentEvent::sendForKey(PopKey::YINGLING_TUPO);
    tap("_btnSJ");
    timeToSettle = 300; // amid the effects
}

TEST_F(Screen, starUpEmpty) {
    loginAndOpen(PopKey::YINGLING_CP);
}

TEST_F(Screen, starUp) {
    login(Realm::veteran);
    choose(MERC_SELECT_CP_MAIN, {zephyr});
    ShowContentEvent::sendForKey(PopKey::YINGLING_CP);
    waitFor("_lvNeedTxt");
}

TEST_F(Screen, starUpShort) {
    login(Realm::newPlayer);
    choose(MERC_SELECT_CP_MAIN, {3});
    ShowContentEvent::sendForKey(PopKey::YINGLING_CP);
    waitFor("_tips");
}

TEST_F(Screen, starUpWaiting) {
    login(Realm::veteran);
    choose(MERC_SELECT_CP_MAIN, {marina});
    ShowContentEvent::sendForKey(PopKey::YINGLING_CP);
    // The script has to be in place before the tap below. Apart from this line and the settling
    // time the steps are those of starUpSuccess, so this is what keeps the page waiting.
    game.play("expect 1520");
    tap("_btnCp");
    timeToSettle = 1300;
}

TEST_F(Screen, starUpSuccess) {
    login(Realm::veteran);
    choose(MERC_SELECT_CP_MAIN, {marina});
    ShowContentEvent::sendForKey(PopKey::YINGLING_CP);
    tap("_btnCp");
    timeToSettle = 1900;
}

TEST_F(Screen, classChange) {
    loginAndOpen(PopKey::YINGLING_ZHUANZHI);
}

TEST_F(Screen, inheritanceEmpty) {
    loginAndOpen(PopKey::YINGLING_DELIVER);
}

TEST_F(Screen, inheritance) {
    login(Realm::veteran);
    choose(MERC_SELECT_DELIVER_MAIN, {zephyr});
    choose(MERC_SELECT_DELIVER_SUB, {isolde});
    ShowContentEvent::sendForKey(PopKey::YINGLING_DELIVER);
    tap("_mc_6");
    tap("_mc_1");
    tap("_N_cost_touch");
}
