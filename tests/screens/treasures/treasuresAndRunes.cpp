/*
 * Takes the treasure and rune pages to one state each. The veteran is logged in and then sent to a
 * tab by openTreasures or openRunes, which differ only in the content type that goes with the key.
 * The remaining tests give the key alone to loginAndOpen and show a page with little or nothing to
 * work on.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"

namespace {

void openTreasures(int key) {
    ShowContentEvent::send(ContentType::TYPE_EQUIP, key);
}

void openRunes(int key) {
    ShowContentEvent::send(ContentType::TYPE_GEM, key);
}

} // namespace

TEST_F(Screen, treasureStrengthening) {
    login(Realm::veteran);
    openTreasures(PopKey::UI_TREASURE_STRONG);
    tap("_N_btn_auto");
    pass(3000);
}

TEST_F(Screen, treasureStrengtheningEmpty) {
    // With no step after the opening, this passes as long as login and opening do.
    loginAndOpen(PopKey::UI_TREASURE_STRONG);
}

TEST_F(Screen, treasureWash) {
    login(Realm::veteran);
    openTreasures(PopKey::UI_TREASURE_WASH);
    tap("washmer_1");
    pass(500);
    tap("_T_label_info");
}

TEST_F(Screen, treasureWashQuestion) {
    login(Realm::veteran);
    openTreasures(PopKey::UI_TREASURE_WASH);
    tap("_btn_wash");
    waitFor("CANCEL");
}

TEST_F(Screen, treasureWashEmpty) {
    loginAndOpen(PopKey::UI_TREASURE_WASH);
}

TEST_F(Screen, treasureCompose) {
    login(Realm::veteran);
    openTreasures(PopKey::UI_TREASURE_COMPOSE);
    waitFor("recipe8206");
}

TEST_F(Screen, treasureComposed) {
    login(Realm::veteran);
    openTreasures(PopKey::UI_TREASURE_COMPOSE);
    waitFor("recipe8206");
    // The recipe must be there and 500 more have passed before the tap. Request 1215 then proves
    // that the tap was acted on, not just that the button existed.
    pass(500);
    tap("_L_btn");
    expectSent(1215);
}

TEST_F(Screen, treasureComposeEmpty) {
    loginAndOpen(PopKey::UI_TREASURE_COMPOSE);
    waitFor("nothing");
}

TEST_F(Screen, runeAppraisal) {
    login(Realm::veteran);
    openRunes(PopKey::RUNE);
    tap("_N_lbl_buy");
}

TEST_F(Screen, runeWord) {
    login(Realm::veteran);
    openRunes(PopKey::RUNE);
    tap("_equip2");
}

TEST_F(Screen, runeWithoutGear) {
    loginAndOpen(PopKey::RUNE);
    // The hero is picked by hand, as the hint about missing gear is expected for hero3.
    tap("hero3");
    waitFor("noGear");
}

TEST_F(Screen, runeWear) {
    login(Realm::veteran);
    openRunes(PopKey::RUNE);
    tap("_equip2");
    tap("_N_btn_fwxq");
    tap("rune9020");
    waitFor("_select_tab");
}

TEST_F(Screen, runeWearEmpty) {
    loginAndOpen(PopKey::RUNE_WEAR);
}

TEST_F(Screen, runeCompose) {
    login(Realm::veteran);
    openRunes(PopKey::RUNE_CP);
    tap("goods9029");
}
