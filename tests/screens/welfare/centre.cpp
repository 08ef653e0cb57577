/*
 * Opens the welfare boards, gifts and timetable and checks that each shows what its state calls
 * for. That state is made in three ways: startWith or moveClock before the login, a record sent
 * after it, or a rise in level. Records for a page opened by key follow the opening, so they
 * replace what it already shows.
 */
#include "core/display/PopKey.h"
#include "net/records/welfare.h"
#include "practice/game/worldClock.h"
#include "practice/rules/levels.h"
#include "screens/Screen.h"

TEST_F(Screen, activityBoard) {
    loginAndOpen(PopKey::UI_WELFARE_HD);
    waitFor("notice34");
}

TEST_F(Screen, activityBoardEmpty) {
    loginAndOpen(PopKey::UI_WELFARE_HD);
    game.session().send(4200, SCMD4200{});
    waitFor("nothing");
}

TEST_F(Screen, welfareBoard) {
    loginAndOpen(PopKey::UI_WELFARE_FL);
    waitFor("notice44");
}

TEST_F(Screen, chargeAwards) {
    // With 1000 diamonds bought and award 102 claimed before the login, the page knows both when
    // it opens.
    game.world.startWith("welfareAwards", Value::Object{{"diamondsBought", 1000}, {"claimed", Value::Array{102}}});
    loginAndOpen(PopKey::UI_WELFARE_JL);
    waitFor("award105");
}

TEST_F(Screen, upgradeTargets) {
    loginAndOpen(PopKey::UI_WELFARE_SW);
    waitFor("award203");
}

TEST_F(Screen, staminaGift) {
    loginAndOpen(PopKey::UI_WELFARE_TL);
    waitFor("_R_Button_lingqu");
}

TEST_F(Screen, staminaGiftAfterSupper) {
    // The jump is the distance from now to 22 o'clock, two hours if it is 20:00, and comes before
    // the login so that the page opens in the evening.
    moveClock(worldClock::todayAt(22) - worldClock::now());
    loginAndOpen(PopKey::UI_WELFARE_TL);
    tap("_R_Button_lingqu");
    tap("OK");
    tap("_btn");
    expectText("_N_Label_time", text(233));
}

TEST_F(Screen, giftCodes) {
    loginAndOpen(PopKey::UI_WELFARE_DH);
    waitFor("code2");
}

TEST_F(Screen, timetable) {
    loginAndOpen(PopKey::DAILY_ACTIVITY);
    waitFor("_N_label_content");
}

TEST_F(Screen, timetableEmpty) {
    loginAndOpen(PopKey::DAILY_ACTIVITY);
    game.session().send(4211, SCMD4211{});
    waitFor("nothing");
}

TEST_F(Screen, welfareBox) {
    login();
    tap("_N_bitmapex_box");
    waitFor("parcel3");
}

TEST_F(Screen, welfareBoxFull) {
    login();
    SCMD4100 parcels;
    // One parcel for each kind from teamExperience to energy. The kind fills the first two fields,
    // so no two parcels agree in either.
    for (int kind = ParcelKind::teamExperience; kind <= ParcelKind::energy; ++kind)
        parcels.a.push_back(
            {kind, kind, 0, 1'234'567, "For the trouble with the curtain on the night of the great storm"});
    game.session().send(4100, parcels);
    tap("_N_bitmapex_box");
    waitFor("parcel5");
}

TEST_F(Screen, levelReward) {
    login(Realm::newPlayer);
    levels::raise(game.session(), 14);
    expectText("_N_label_num", "288");
}
