/*
 * Shows the equipment page with pieces in the bag and on a hero, a long row of heroes, the
 * treasures, and the ways to sell or lock a piece. The gearScreen helpers find a cell, a hero or a
 * slot on the open page, so the page has to be opened before they are called.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "items/cards/EquipItem.h"
#include "net/records/heroes.h"
#include "practice/game/recordValues.h"
#include "practice/rules/heroes.h"
#include "support/gearScreen.h"

namespace {

constexpr int twinBlades = 7, emberBow = 8, moonRing = 15, warHorn = 16;

} // namespace

TEST_F(Screen, equipment) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap(*gearScreen::cell(twinBlades));
    waitFor("_btnTab");
}

TEST_F(Screen, equipmentWorn) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap(*gearScreen::hero(2));
    // The slots show what the selected hero wears, so the hero has to be tapped first.
    tap(*gearScreen::slot(3));
    waitFor("_btnTab");
}

TEST_F(Screen, equipmentManyHeroes) {
    loginAndOpen(PopKey::UI_EQUIP);
    // The login is over by now, so editing the session's state does not reach the client by
    // itself. pushRoster sends the longer list. Each added hero uses its kind as its own id too,
    // which is how hero 103 is found below.
    Value::Array& roster = game.session().state().edit("heroes").editArray();
    for (const int kind : {102, 103, 107, 108})
        roster.push_back(
            toValue(SCMD1500Info{.a_mercId = static_cast<unsigned>(kind), .b_mercCfgId = kind, .c_lv = 3}));
    heroes::pushRoster(game.session());
    pass(500);
    // The drag brings the added heroes into view, and the long pause lets the row come to rest
    // before one of them is tapped.
    drag({560, 320}, {60, 320}, 20);
    pass(2000);
    tap(*gearScreen::hero(103));
}

TEST_F(Screen, equipmentTreasures) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap("_N_btn_bw");
    tap(*gearScreen::cell(warHorn));
    waitFor("_btnTab");
}

TEST_F(Screen, equipmentSellMenu) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap(*gearScreen::cell(emberBow));
    tap("_btn");
    waitFor("_sell");
}

TEST_F(Screen, equipmentSellAll) {
    loginAndOpen(PopKey::UI_EQUIP);
    // No piece is tapped beforehand, so the menu's third entry acts on the whole list and asks
    // before it sells.
    tap("_btn");
    tap("_btn3");
    waitFor("CANCEL");
}

TEST_F(Screen, equipmentSellPrecious) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap(*gearScreen::cell(moonRing));
    tap("_btn2");
    waitFor("CANCEL");
}

TEST_F(Screen, equipmentLocked) {
    loginAndOpen(PopKey::UI_EQUIP);
    tap(*gearScreen::cell(emberBow));
    tap("_lock_touch");
    waitFor("_T_label_info");
}
