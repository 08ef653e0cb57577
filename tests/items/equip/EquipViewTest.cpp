/*
 * Plays through the gear page as a player would: logs in to the practice game, opens the page from
 * home, taps cells, slots and buttons, and reads the result from the display. Changes by the
 * server are sent through the session and need some time to pass before they can be seen. What the
 * client asked of the server is checked by the commands it sent, and several tests let a push
 * arrive between a choice and its confirmation.
 */
#include "Walk.h"

#include "core/color/ColorTxt2.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "items/equip/EquipList.h"
#include "net/records/heroes.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/recordValues.h"
#include "practice/rules/heroes.h"
#include "support/gearScreen.h"
#include "ui/modal/Alert.h"

#include <gmock/gmock.h>

using gearScreen::cell;
using gearScreen::hero;
using gearScreen::slot;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::UnorderedElementsAre;

namespace {

// World ids in the practice account's bag. Its first hero is of level 18 and wears the sword and the robe.
constexpr int ironSword = 1, robe = 2, twinBlades = 7, emberBow = 8, knife = 9, axe = 10, shield = 11;
constexpr int helmet = 13, chime = 14, moonRing = 15, warHorn = 16;
// The kind of the worn sword. Tests push further pieces of it under world ids from 40 up, which
// clash with none of the ids above and compare as equal to the worn one.
constexpr int ironSwordKind = 1002;

// Starts each test logged in, with the gear page open on the first hero.
class Gear : public Walk {
protected:
    void SetUp() override {
        // This edits the state that a session begins with, so it has to come before the login.
        game.world.initialState.edit("heroes").editArray().resize(4); // without the spare ones
        login();
        openFromHome();
    }

    void openFromHome() {
        // The home page may still be loading after a login or a change of page, so its button is
        // awaited before it is tapped. The lock button then tells that the gear page is there.
        await("the home page's button", [] { return gearScreen::homeButton() != nullptr; });
        tap(*gearScreen::homeButton());
        waitFor("_lock_touch");
        pass(500);
    }

    // Adds an item or changes the one with this world id. A wearer of 0 leaves it in the bag, and
    // another number is the id of the hero who wears it.
    void push(int worldId, int cfgId, int wearer = 0) {
        game.session().send(1200, SCMD1200{{{.a_world_id = worldId, .b_cfg_id = cfgId, .c_role_id = wearer}}});
        pass(100);
    }

    void pushGone(int worldId) {
        game.session().send(1202, SCMD1202{std::vector{worldId}});
        pass(100);
    }

    // The quality button is looked up inside the open _sell panel, because _btn1 and _btn2 are
    // also the names of the buttons in an item's menu.
    void tapSellAll(int quality) {
        tap("_btn");
        tap(*page().q("_btn" + std::to_string(quality), shown("_sell")));
    }

    // Reads the tip before the tap that puts it away, as there is no label to read afterwards.
    std::string closeTip() {
        waitFor("_T_label_info");
        const std::string text = textOf("_T_label_info");
        tap(Point{320, 100});
        return text;
    }

    std::string arrow() const { return isShown("better") ? "better" : isShown("worse") ? "worse" : ""; }
    bool isTicked(int worldId) const { return cell(worldId)->q("_gou")->visible(); }
    // A command already taken by expectSent no longer counts. The test that sells the knife relies
    // on this when it checks that no second sale follows.
    bool wasSent(int cmd) const { return std::ranges::count(game.commands(), cmd) > 0; }
    // std::stoi throws on a text that does not begin with a number, so a hero's attack has to be
    // on display.
    int attack() const { return std::stoi(page().t("_atk")->text()); }
    static ContentView& page() { return *MainContent::getInstance().currentPanel(); }
    // Gives the world ids in the order of display, over the visible lists only. The -1 entries are
    // empty cells that fill up the last row: nine items make twelve entries and thirteen make
    // sixteen, so a row has four.
    static std::vector<int> equipmentGrid() {
        std::vector<int> ids;
        for (const auto& grid : page().getClassChildren<EquipList>())
            if (grid->visible())
                for (const ItemRef& item : grid->DataProvider()->data)
                    ids.push_back(item->world_id);
        return ids;
    }
};

TEST_F(Gear, OrdersByQualityLevelSlotAndWorldIdInFullRows) {
    EXPECT_THAT(equipmentGrid(),
                ElementsAre(emberBow, moonRing, shield, twinBlades, axe, chime, helmet, knife, 12, -1, -1, -1));

    // The ids are pushed out of order on purpose. Pieces of one kind are equal in quality, level
    // and slot, so only the world id is left to order them, highest first.
    for (const int worldId : {41, 43, 40, 42})
        push(worldId, ironSwordKind);
    // The client has no entry for this kind, and the grid must leave the piece out and still list
    // the others.
    push(50, 31999); // of a newer table
    EXPECT_THAT(equipmentGrid(), ElementsAre(emberBow, moonRing, shield, twinBlades, axe, chime, helmet, 43, 42, 41, 40,
                                             knife, 12, -1, -1, -1));
}

TEST_F(Gear, WearingABetterSwordShowsAtOnceAndTakingItOffEmptiesTheSlot) {
    // The server gives no answers here, so each change seen below is one the client made by
    // itself.
    game.setSilent(true);
    const int before = attack();
    EXPECT_TRUE(cell(twinBlades)->q("_new")->visible());
    tap(*cell(twinBlades));
    // The first tap on a new piece reports it as seen, which is a change of state to PLAIN, and
    // its mark is gone by the time it is worn.
    EXPECT_EQ(expectSent(1214).as<CCMD1214>().b_state.value, ItemState::PLAIN);
    EXPECT_EQ(textOf("_itemName"), "Twin Blades（Lv.15）");
    EXPECT_EQ(textOf("_btn1"), "Put on");

    tap("_btn1");
    // The blades give 50 and the sword they replace gave 30, hence 20 more. Taking them off
    // removes the 50 and does not bring the sword back, which leaves 30 less than at the start.
    EXPECT_EQ(attack(), before + 20);
    EXPECT_EQ(slot(1)->_vo->world_id, twinBlades);
    EXPECT_FALSE(slot(1)->q("_new")->visible());
    EXPECT_THAT(equipmentGrid(), testing::Contains(ironSword));
    EXPECT_FALSE(isShown("_btnTab"));
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().b_item_id, unsigned{twinBlades});

    tap(*slot(1));
    EXPECT_EQ(textOf("_btn1"), "Take off");
    tap("_btn1");
    EXPECT_EQ(attack(), before - 30);
    EXPECT_FALSE(slot(1)->_vo);
    EXPECT_EQ(expectSent(1205).as<CCMD1205>().b_item_id, unsigned{twinBlades});
}

// The server answers the first touch of a new piece, but not the order to wear it.
TEST_F(Gear, ANewPieceStaysOnThoughASlowServerStillTellsOfItAsItWas) {
    // The order to wear goes out 450 ms after the first touch, within the delay of 600 ms. The
    // answer to that touch therefore describes the piece as unworn at a time when the client
    // already wears it, and the loop watches for four seconds that this does not undo it.
    game.setDelay(600);
    tap(*cell(twinBlades));
    pass(450);
    tap("_btn1");
    for (int tenths = 0; tenths < 40; ++tenths) {
        ASSERT_TRUE(slot(1)->_vo && slot(1)->_vo->world_id == twinBlades)
            << "after " << tenths << " tenths of a second";
        pass(100);
    }
    EXPECT_EQ(ItemManager::getInstance().get_item_by_id(twinBlades)->state, ItemState::PLAIN);
}

TEST_F(Gear, ComparesWithWhatIsWornAndCoversWhatCannotBe) {
    push(40, ironSwordKind);
    // Value and fitness are judged apart. The axe's 74 beats the worn 30 and gets the arrow, yet
    // it is covered and opens no menu, because it needs level 30 and the hero has 18. An equal
    // value, such as 30 against 30, gets no arrow.
    struct {
        int item;
        const char *value, *arrow;
        bool covered;
    } cases[] = {
        {twinBlades, "50", "better", false}, {knife, "12", "worse", false}, {40, "30", "", false},
        {helmet, "150", "better", false}, // that slot is empty
        {ironSword, "30", "", false},     // the worn one itself
        {axe, "74", "better", true},      // of level 30
        {emberBow, "128", "better", true} // for another career
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.item);
        tap(Point{320, 150});
        tap(*cell(c.item));
        EXPECT_EQ(textOf("_value"), c.value);
        EXPECT_EQ(arrow(), c.arrow);
        EXPECT_EQ(cell(c.item)->_hasMask, c.covered);
        EXPECT_EQ(isShown("_btnTab"), !c.covered);
        EXPECT_TRUE(isTicked(c.item));
    }
}

TEST_F(Gear, DressesAnotherHeroAndRemembersThatHero) {
    tap(*hero(3));
    EXPECT_EQ(textOf("_name"), "Bramble");
    EXPECT_EQ(textOf("_itemName"), "");
    EXPECT_TRUE(cell(twinBlades)->_hasMask); // level 15 against 14

    tap(*cell(helmet));
    EXPECT_TRUE(isTicked(helmet));
    tap("_btn1");
    EXPECT_EQ(expectSent(1203).as<CCMD1203>().a_role_id, 3u);

    // Once through the pool, once after the pool has dropped the page.
    for (const std::vector<int>& detour : {std::vector<int>{}, std::vector<int>{PopKey::LIANJI}}) {
        for (const int key : detour) {
            ShowContentEvent::sendForKey(key);
            pass(500);
        }
        ShowContentEvent::sendForKey(PopKey::UI_MAIN_PAGE);
        pass(500);
        openFromHome();
        // The choice of hero has to outlive the page itself. The texture is checked as well, since
        // a slot could get its item back without the picture.
        EXPECT_EQ(textOf("_name"), "Bramble");
        EXPECT_EQ(slot(3)->_vo->world_id, helmet);
        EXPECT_TRUE(slot(3)->bitmap("_head")->texture());
    }
}

TEST_F(Gear, ALongRowScrollsToItsLastHeroAndStaysThere) {
    Value::Array& roster = game.session().state().edit("heroes").editArray();
    // The heroes are added to the session's own roster and then sent as a whole, so that the
    // second pushRoster below repeats the same list.
    for (const int kind : {102, 103, 104, 105})
        roster.push_back(
            toValue(SCMD1500Info{.a_mercId = static_cast<unsigned>(kind), .b_mercCfgId = kind, .c_lv = 1}));
    heroes::pushRoster(game.session());
    pass(500);
    drag({560, 320}, {60, 320}, 20);
    // Lets the row come to rest, because the place measured below is compared for exact equality.
    pass(2000);
    EXPECT_EQ(textOf("_name"), "Guard Rowan"); // a drag chooses nobody

    const double place = hero(102)->localToGlobal({}).x;
    tap(*hero(102));
    EXPECT_EQ(textOf("_name"), "Pip");
    // The same roster once more: a row that was filled anew and fell back to its start, or lost
    // its tick, would fail here.
    heroes::pushRoster(game.session());
    pass(1000);
    EXPECT_EQ(hero(102)->localToGlobal({}).x, place);
    EXPECT_TRUE(page().q("_gou", hero(102))->visible());
    EXPECT_FALSE(page().q("_gou", hero(103))->visible());
}

TEST_F(Gear, TheArrowGoesAfterFiveMinutesAndComesBackWithTheNextTap) {
    tap(*cell(twinBlades));
    // Stops at 299 seconds, just short of the five minutes, and the next step goes to 301, just
    // past them.
    pass(299'000);
    EXPECT_EQ(arrow(), "better");
    pass(2000);
    EXPECT_EQ(arrow(), "");
    tap(*cell(twinBlades));
    EXPECT_EQ(arrow(), "better");
}

TEST_F(Gear, FollowsTheRosterDownToNobody) {
    // Removing the hero on display moves the page to one who is left, together with that hero's
    // gear.
    game.session().send(1502, SCMD1502{{SCMD1502Merc{1}}});
    expectText("_name", "Zephyr");
    EXPECT_EQ(slot(1)->_vo->world_id, 4);

    game.session().send(1502, SCMD1502{{SCMD1502Merc{2}, SCMD1502Merc{3}, SCMD1502Merc{4}}});
    expectText("_name", "");
    EXPECT_FALSE(slot(1)->_vo);
    tap(*cell(axe));
    // With nobody to wear it, the axe is not marked as unsuitable, but there is no menu either.
    // Its value can still be read.
    EXPECT_FALSE(cell(axe)->_hasMask);
    EXPECT_FALSE(isShown("_btnTab"));
    EXPECT_EQ(textOf("_value"), "74");
}

TEST_F(Gear, ShowsTreasuresWithTheirStrengthening) {
    tap("_N_btn_bw");
    // Gear and treasures share the slots on display. Slot 1 is empty here although the sword is
    // still worn, and it shows the sword again after the switch back.
    EXPECT_FALSE(slot(1)->_vo);
    EXPECT_EQ(cell(warHorn)->t("_lv")->text(), "+4");
    tap(*cell(warHorn));
    EXPECT_EQ(textOf("_itemName"), "War Horn +4");
    EXPECT_EQ(textOf("_value"), "120");
    EXPECT_EQ(page().control<ColorTxt2>("_des")->text(), "Attack +2%");
    tap("_btn1");
    EXPECT_EQ(slot(1)->_vo->world_id, warHorn);

    tap("_N_btn_zb");
    EXPECT_EQ(slot(1)->_vo->world_id, ironSword);
    EXPECT_THAT(textOf("_itemName"), HasSubstr("Iron Sword"));
}

TEST_F(Gear, LocksAndUnlocks) {
    tap(*cell(emberBow));
    tap("_lock_touch");
    // Each tap sends the state that is wanted, LOCKED or PLAIN, and not a mere order to switch.
    EXPECT_EQ(expectSent(1214).as<CCMD1214>().b_state.value, ItemState::LOCKED);
    EXPECT_EQ(closeTip(), "已锁定，不会出现在宝物强化材料列表里");
    EXPECT_EQ(page().bitmap("_N_bitmap_lock")->textureName, "equip_icon_lock01");

    tap("_lock_touch");
    EXPECT_EQ(expectSent(1214).as<CCMD1214>().b_state.value, ItemState::PLAIN);
    EXPECT_EQ(closeTip(), "已解锁，会出现宝物强化材料列表里");
}

TEST_F(Gear, SellsPlainItemsAtOnceAndNeverWornOnes) {
    const int gold = EconomyManager::getInstance().economy().gold;
    tap("_btn2"); // the worn sword is shown at first
    tap(*cell(twinBlades));
    tap("_btn1");
    // The blades have just been put on, so they can no longer be sold: the button is grey and the
    // tap sends nothing.
    tap("_btn2");
    EXPECT_TRUE(isGreyedOut("_btn2"));
    EXPECT_FALSE(wasSent(1204));

    tap(*cell(knife));
    tap("_btn2");
    EXPECT_THAT(expectSent(1204).as<CCMD1204>().arr, ElementsAre(knife));
    EXPECT_EQ(closeTip(), "Sold for 50 gold.");
    EXPECT_EQ(EconomyManager::getInstance().economy().gold, gold + 50);

    tap("_btn2"); // a worn piece has taken the sold one's place
    // Gives a sale sent by mistake the time to appear before its absence is checked.
    pass(100);
    EXPECT_FALSE(wasSent(1204));
}

TEST_F(Gear, AsksBeforeAPreciousSaleAndSellsOnlyWhatItAskedAbout) {
    tap(*cell(moonRing));
    tap("_btn2");
    tap("CANCEL");
    tap("_btn2");
    // The ring goes while the question about it is open. OK must then sell nothing, least of all
    // the item that has taken its place.
    pushGone(moonRing);
    tap("OK");
    pass(100);
    EXPECT_FALSE(wasSent(1204));

    // The counterpart to the above: when the item is still there, OK does sell it, and it alone.
    tap(*cell(emberBow));
    tap("_btn2");
    tap("OK");
    EXPECT_THAT(expectSent(1204).as<CCMD1204>().arr, ElementsAre(emberBow));
}

TEST_F(Gear, SellsAllOfAQualityLessWhatWasPutOnMeanwhile) {
    // The lock does not keep a piece out of this sale. The axe is locked here and still appears
    // among the pieces sold.
    tap(*cell(axe));
    tap("_lock_touch");
    closeTip();
    tapSellAll(2);
    EXPECT_FALSE(isShown("_sell"));
    ASSERT_EQ(Alert::openAlerts().size(), 1u);
    EXPECT_EQ(Alert::openAlerts()[0]->text(), "Sell all Fine gear in your bag for 310 gold?");

    // The second hero puts the chime on while the question is open. The list is therefore settled
    // at OK and not when the price was named, and the chime is left out.
    push(chime, 1302, 2);
    tap("OK");
    EXPECT_THAT(expectSent(1204).as<CCMD1204>().arr, UnorderedElementsAre(axe, helmet));
    closeTip();

    // With no such piece left in the bag, a tip appears in place of the question, and the worn
    // robe stays where it is.
    tapSellAll(2);
    EXPECT_EQ(closeTip(), LanguageConfig::Get(1600));
    EXPECT_EQ(slot(2)->_vo->world_id, robe);
}

TEST_F(Gear, TheMenuFollowsTapsAndClosesWhenItsItemGoes) {
    tap(*cell(knife));
    // Copies the position, since the menu moves with the next tap.
    const Point first{shown("_btnTab")->x(), shown("_btnTab")->y()};
    tap(*cell(moonRing));
    EXPECT_NE(shown("_btnTab")->x(), first.x);

    // An empty cell closes the menu and takes the tick away, while the details of the last item
    // stay.
    tap(*cell(-1));
    EXPECT_FALSE(isShown("_btnTab"));
    EXPECT_FALSE(isTicked(moonRing));
    EXPECT_THAT(textOf("_itemName"), HasSubstr("Moon Ring"));

    tap(*cell(knife));
    pushGone(knife);
    EXPECT_FALSE(isShown("_btnTab")); // or "Put on" would take the sword off
}

TEST_F(Gear, TheMenuClosesWhenAPushTurnsItsWordIntoTheOpposite) {
    // Has to be read before the sword is removed, as it is looked up through the item.
    const int hero = ItemManager::getInstance().get_item_by_id(ironSword)->role_id;
    push(40, ironSwordKind);
    pushGone(ironSword);
    tap(*cell(40));
    ASSERT_TRUE(isShown("_btnTab"));
    // The menu was opened on a piece in the bag, and now the server says that the hero wears it.
    // Left open, its button would do the reverse of what the player had read.
    push(40, ironSwordKind, hero);
    EXPECT_FALSE(isShown("_btnTab"));
}

TEST_F(Gear, AScrolledGridStaysWhereItIsWhenTheBagChanges) {
    Value::Array& bag = game.session().state().edit("bag").editArray();
    for (int worldId = 40; worldId < 60; ++worldId)
        bag.push_back(toValue(SCMDItemBase{.a_world_id = worldId, .b_cfg_id = ironSwordKind}));
    // Sends the twenty added pieces in one answer, so the grid is long enough to scroll.
    game.session().answer("1200");
    pass(100);
    drag({170, 760}, {170, 560}, 20);
    pass(2000);
    EXPECT_FALSE(isShown("_btnTab"));
    const double scrolledTo = cell(50)->localToGlobal({}).y;
    // Proves that the grid did scroll. Without this, the check that it stays in place could pass
    // on a grid that never moved.
    EXPECT_LT(cell(50)->parent()->y(), -100);

    tap(*cell(50));
    tap("_lock_touch");
    closeTip();
    EXPECT_EQ(cell(50)->_vo->state, ItemState::LOCKED);
    EXPECT_EQ(cell(50)->localToGlobal({}).y, scrolledTo);
}

TEST_F(Gear, ALatePictureDoesNotFillACellThatHasMovedOn) {
    const auto loose = make<EquipItem>(std::make_shared<ItemBase>(ItemBase{.world_id = 60, .cfg_id = 1008}));
    // The cell is emptied before the picture of its first item has arrived. The wait then lets
    // that picture come in, and it must not be drawn.
    loose->setInfo(std::make_shared<ItemBase>(ItemBase{.world_id = -1}));
    pass(200);
    EXPECT_FALSE(loose->bitmap("_head")->texture());
}

} // namespace
