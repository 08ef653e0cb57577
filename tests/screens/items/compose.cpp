/*
 * Shows the forge, its menu, the source of a material and the comparison of a piece with what the
 * heroes wear. One test reaches the forge by hand through the tab bar, while the others ask for it
 * by key or call EquipComposeMrg directly.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "items/compose/EquipComposeMrg.h"
#include "pages/ContentType.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "support/growHero.h"

namespace {

// Names the page within the equipment content, which spares the drag along the tab bar that the
// forge test makes.
void askForForge() {
    ShowContentEvent::send(ContentType::TYPE_EQUIP, PopKey::UI_EQUIP_COMPOSE);
}

} // namespace

TEST_F(Screen, forge) {
    login();
    ShowContentEvent::send(ContentType::TYPE_EQUIP);
    pass(1000);
    drag({500, 222}, {100, 222}); // its tab is on the bar's second page
    pass(1000);
    tap(TabCell::nameOf(PopKey::UI_EQUIP_COMPOSE));
    waitFor("good_mc_1");
}

TEST_F(Screen, forgeMenu) {
    login();
    askForForge();
    tap("_N_btn_2");
    waitFor("_select2");
}

TEST_F(Screen, forgeWithoutGold) {
    login();
    growHero(game.session(), 100);
    askForForge();
    waitFor("good_mc_1");
    // This button is hit by its place on the stage and not by a name, so moving it in the layout
    // breaks the test.
    tap(Point{546, 386});
    waitFor("YES");
}

TEST_F(Screen, materialSource) {
    login();
    askForForge();
    waitFor("good_mc_1");
    EquipComposeMrg::getInstance().showSource(3003);
    waitFor("goodmc_trace");
}

// The third hero is below its level.
TEST_F(Screen, comparison) {
    login();
    EquipComposeMrg::getInstance().showComparison(1103);
    waitFor("playemc_1");
}

TEST_F(Screen, comparisonOfAPoorPiece) {
    login();
    EquipComposeMrg::getInstance().showComparison(1001);
    waitFor("playemc_1");
}

TEST_F(Screen, gem) {
    login();
    EquipComposeMrg::getInstance().showComparison(4001);
    waitFor("playemc_1");
}
