/*
 * Takes the fairy pages, two shops and the awakening page to one state each. The veteran's tests
 * log in first and then send a content type together with a tab key; the others hand the key alone
 * to loginAndOpen. Taps and waits on named elements do the rest.
 */
#include "screens/Screen.h"

#include "pages/ShowContentEvent.h"

namespace {

using namespace PopKey;

// The using directive above stands in the unnamed namespace, yet the tests below can use its names
// too, because that namespace is itself open to the whole file.
constexpr int fairyPages = ContentType::TYPE_FAIRY_GET;

} // namespace

TEST_F(Screen, fairyHuntEmpty) {
    loginAndOpen(UI_FAIRY_GET);
    expectText("_N_label_costnum", "10000");
}

TEST_F(Screen, fairyHuntUnderWay) {
    login(Realm::veteran);
    ShowContentEvent::send(fairyPages, UI_FAIRY_GET);
    tap("diamondMode");
    tap("_N_btn_12");
    // After 900 the hunt is still in its course; fairyHuntDone waits 3000 to get past it.
    timeToSettle = 900;
}

TEST_F(Screen, fairyHuntDone) {
    login(Realm::veteran);
    ShowContentEvent::send(fairyPages, UI_FAIRY_GET);
    tap("_N_btn_12");
    timeToSettle = 3000;
}

TEST_F(Screen, fairyWearEmpty) {
    loginAndOpen(UI_FAIRY_WEAR);
    waitFor("fairy24");
}

TEST_F(Screen, fairyWear) {
    login(Realm::veteran);
    ShowContentEvent::send(fairyPages, UI_FAIRY_WEAR);
    tap("fairy305");
    waitFor("_N_btn_wear");
}

TEST_F(Screen, fairyFeedEmpty) {
    loginAndOpen(UI_FAIRY_UPLV);
    waitFor("fairy24");
}

TEST_F(Screen, fairyFeed) {
    login(Realm::veteran);
    ShowContentEvent::send(fairyPages, UI_FAIRY_UPLV);
    tap("_N_btn_select");
    tap("fairy305");
    timeToSettle = 4000; // the coming level shows
}

TEST_F(Screen, fairyPreview) {
    loginAndOpen(UI_FAIRY_CHANGE);
    // The goods are looked up inside offer3, so those of another offer cannot be hit. The cast is
    // to a reference, hence an element that is no BaseView throws instead of giving null.
    tap(*dynamic_cast<BaseView&>(*waitFor("offer3")).q("goods"));
    waitFor("_N_label_skilldes");
}

TEST_F(Screen, fairyPreviewOfAnOrangeOne) {
    login(Realm::veteran);
    ShowContentEvent::send(fairyPages, UI_FAIRY_WEAR);
    tap("fairy304");
    tap("_N_btn_view");
    waitFor("_N_label_skilldes");
}

TEST_F(Screen, fairyShop) {
    loginAndOpen(UI_FAIRY_CHANGE);
    waitFor("offer4");
}

TEST_F(Screen, summonShop) {
    loginAndOpen(YINGLING_ZH_CHANGE);
    waitFor("offer4");
}

TEST_F(Screen, awakeningEmpty) {
    login(Realm::veteran);
    ShowContentEvent::send(ContentType::TYPE_SKILL, VOCATION_AWAKE);
    waitFor("_N_label_text");
}

TEST_F(Screen, awakening) {
    login(Realm::veteran);
    ShowContentEvent::send(ContentType::TYPE_SKILL, VOCATION_AWAKE);
    tap("hero3");
    tap("_N_btn_jihuo");
    tap("_T_label_info");
    tap("_btn_skill_learn");
    tap("OK");
    timeToSettle = 3000;
}

TEST_F(Screen, awakeningPreview) {
    login(Realm::veteran);
    ShowContentEvent::send(ContentType::TYPE_SKILL, VOCATION_AWAKE);
    tap("hero3");
    tap("_N_canvas_hide");
    waitFor("_N_label_skilldes");
}
