/*
 * Drives the bag and the pages for fragments, materials, equipment, decomposing and advancing,
 * mostly once with a stocked player and once with a bare one. A test picks its player with the
 * realm, changes the session's goods or heroes if it needs to, and only then opens the page. From
 * there it taps objects by name and waits for one whose presence proves the wanted state, such as
 * "nothing" for an empty list.
 */
#include "screens/Screen.h"

#include "core/notify/GameDispatcher.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"

namespace {

void openPage(int key) {
    ShowContentEvent::sendForKey(key);
}

void openBag() {
    GameDispatcher::sendNotify("MERC_SHOW_BAG");
}

void giveFragments(Session& session) {
    // Only the first pair spells out its type. The list's element type is deduced from it and the
    // bare braces convert to it, so {3205, 1250} gives 1250 of item 3205.
    for (const auto& [itemId, count] :
         {std::pair(3202, 9), {3203, 20}, {3205, 1250}, {3206, 49}, {3213, 3}, {3215, 14}})
        bag::give(session, itemId, count);
}

} // namespace

TEST_F(Screen, bagFragments) {
    login(Realm::veteran);
    giveFragments(game.session());
    openBag();
    waitFor("_N_btn_compose");
}

TEST_F(Screen, bagEmpty) {
    login(Realm::newPlayer);
    openBag();
    waitFor("nothing");
}

TEST_F(Screen, bagHeroes) {
    login(Realm::veteran);
    openBag();
    pass(700);
    tap("_N_bitmap_yl");
    tap("_N_btn_select");
    tap("entry19");
}

TEST_F(Screen, bagHeroesEmpty) {
    login(Realm::newPlayer);
    std::vector<unsigned> everybody;
    // The ids are gathered first and removed in one call afterwards, so the roster is not changed
    // while it is being walked.
    for (const SCMD1500Info& hero : heroes::all(game.session()))
        everybody.push_back(hero.a_mercId);
    heroes::remove(game.session(), everybody);
    openBag();
    pass(700);
    tap("_N_bitmap_yl");
    waitFor("nothing");
}

TEST_F(Screen, bagOtherItemsEmpty) {
    login(Realm::newPlayer);
    openBag();
    pass(700);
    tap("_N_bitmap_else");
    waitFor("nothing");
}

TEST_F(Screen, bagOtherItems) {
    login();
    giveFragments(game.session());
    openBag();
    pass(700);
    tap("_N_bitmap_else");
}

TEST_F(Screen, decompose) {
    login(Realm::veteran);
    openPage(PopKey::YINGLING_DECOMPOSE);
    tap("_N_btn_choose");
    tap("_btn2");
    tap("hero27");
}

TEST_F(Screen, decomposeEmptyWithMenu) {
    login(Realm::newPlayer);
    openPage(PopKey::YINGLING_DECOMPOSE);
    tap("_N_btn_choose");
    tap("_btn4");
    // The choice of _btn4 is already made, and the second tap on the button brings the menu back
    // over the list that is now empty.
    tap("_N_btn_choose");
    waitFor("nothing");
}

TEST_F(Screen, fragments) {
    login();
    bag::give(game.session(), 3206, 49);
    bag::give(game.session(), 3215, 1400);
    openPage(PopKey::YINGLING_CHIP);
    // The cell's name ends in the item id given above, so it can only be found once that gift has
    // reached the page.
    waitFor("fragment3215");
}

TEST_F(Screen, fragmentsEmpty) {
    login(Realm::newPlayer);
    openPage(PopKey::YINGLING_CHIP);
    waitFor("nothing");
}

TEST_F(Screen, materials) {
    login(Realm::veteran);
    openPage(PopKey::YINGLING_STUFF);
    waitFor("material3001");
}

TEST_F(Screen, materialsEmpty) {
    login(Realm::newPlayer);
    openPage(PopKey::YINGLING_STUFF);
    tap("_N_btn_choose");
    tap("_btn3");
    waitFor("nothing");
}

TEST_F(Screen, equipmentListEmpty) {
    login(Realm::newPlayer);
    openPage(PopKey::YINGLING_EQUIP);
    waitFor("nothing");
}

TEST_F(Screen, equipmentList) {
    loginAndOpen(PopKey::YINGLING_EQUIP);
    waitFor("item8");
}

TEST_F(Screen, advance) {
    login(Realm::veteran);
    openPage(PopKey::YINGLING_ADVANCE);
    waitFor("hero2");
    tap("_N_btn_ts");
    // The button cannot be touched while the reels turn, so its becoming touchable again marks
    // their end.
    await("the reels", [&] { return shown("_N_btn_ts")->touchable; });
}

TEST_F(Screen, advanceGained) {
    login(Realm::veteran);
    openPage(PopKey::YINGLING_ADVANCE);
    waitFor("hero2");
    tap("_N_btn_ts10");
    // The picture has to be seen once before its absence means anything. Without this wait the
    // next condition would already hold before the reels had begun.
    waitFor("_pic2");
    await("the last reel", [&] { return !isShown("_pic2"); });
    timeToSettle = 200;
}

TEST_F(Screen, advanceEmpty) {
    login(Realm::newPlayer);
    openPage(PopKey::YINGLING_ADVANCE);
    waitFor("nobody");
}

TEST_F(Screen, advanceHelp) {
    loginAndOpen(PopKey::YINGLING_ADVANCE);
    tap("_N_label_question");
    waitFor("_close");
}
