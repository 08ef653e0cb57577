/*
 * Shows the player's own line-up, with a combo, in the middle of a drag and without mates, and
 * then the line-up of another player. The player's own page is opened by its key, the other
 * through YLSeeOtherCtrl, whose page has to be awaited before it is used.
 */
#include "screens/Screen.h"

#include "core/display/PopKey.h"
#include "heroes/lineup/YLSeeOtherCtrl.h"
#include "net/records/heroes.h"
#include "pages/ShowContentEvent.h"

namespace {

constexpr int seraphine = 700001; // the strongest of the cast

} // namespace

TEST_F(Screen, lineUp) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::YINGLING_MATE);
    tap("combo93");
}

TEST_F(Screen, lineUpDrag) {
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::YINGLING_MATE);
    waitFor("_N_btn_select");
    // The press is never released in the test, so the hero still hangs from the pointer at the
    // end.
    press(*shown("hero7"));
    pass(300);
    moveTo({260, 520});
}

TEST_F(Screen, lineUpWithoutMates) {
    loginAndOpen(PopKey::YINGLING_MATE);
    waitFor("_noCombo");
}

TEST_F(Screen, lineUpOfAnother) {
    login();
    YLSeeOtherCtrl::getInstance().seeOtherInfo(seraphine);
    waitFor("_N_label_info_2");
}

TEST_F(Screen, lineUpOfAnotherDetails) {
    login();
    YLSeeOtherCtrl::getInstance().seeOtherInfo(seraphine);
    waitFor("_N_label_info_2");
    tap("hero1");
    waitFor("_N_hp1");
}

TEST_F(Screen, lineUpOfNobody) {
    login();
    YLSeeOtherCtrl::getInstance().seeOtherInfo(seraphine);
    awaitPage(PopKey::YINGLING_OTHER_MATE);
    // Sent only when the page is up, so that it replaces the line-up already asked for. Apart from
    // the points and the name its fields keep their defaults, which leaves no heroes to show.
    game.session().send(1540, SCMD1540{.c_point = 2'000'000'000, .f_name = "Wilhelmina Wormwood"});
    waitFor("_noCombo");
}
