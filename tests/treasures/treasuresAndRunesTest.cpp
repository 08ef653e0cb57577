/*
 * Plays through the treasure and rune pages by taps and checks the labels, the numbered requests
 * and the bag that results. The fixtures open their page in SetUp, except for fusing, where each
 * test does so. A tap leads to a request, the simulated server answers it, and the changed items
 * show up on the page again. Rules such as forecasts, picks and rune progress are also called
 * directly. The picked food and the chosen treasure live in the shared TreasureMgr, so they can
 * outlast a page.
 */
#include "treasures/WornThings.h"

#include "core/color/Color.h"
#include "core/color/ColorTxt2.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemController.h"
#include "items/treasures/TreasureMgr.h"
#include "net/records/treasures.h"
#include "pages/ContentPopDic.h"
#include "pages/ContentType.h"
#include "support/sights.h"
#include "support/storedTables.h"
#include "treasures/runes/RuneManager.h"
#include "treasures/runes/runeRules.h"
#include "treasures/treasures/treasureRules.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// The veteran's, by world id.
constexpr int sword = 1, armour = 2, knife = 9, emberBow = 8, lockedRing = 15, urn = 17, lore = 18;
constexpr int mirror = 1401, lantern = 1402, teapot = 1404, saga = 1407;

class Strengthening : public WornThings {
protected:
    void SetUp() override { open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_STRONG); }

    // Puts world ids straight into the shared model, past the taps, then runs onActive so that the
    // page draws its forecast for them.
    void pick(std::vector<int> food) {
        TreasureMgr::getInstance().StrongItems = std::move(food);
        page()->onActive();
    }

    // Checks which treasure the feeding request is for and returns the food in the order sent. The
    // entries reuse the record SCMD1502Merc, so a_mercId carries the world id of a fed item here.
    std::vector<int> foodSent(int target) {
        const auto request = expectSent(1241).as<CCMD1241>();
        EXPECT_EQ(request.a_id, target);
        std::vector<int> food;
        for (const SCMD1502Merc& entry : request.b_list)
            food.push_back(static_cast<int>(entry.a_mercId));
        return food;
    }
};

class Washing : public WornThings {
protected:
    void SetUp() override { open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_WASH); }

    // Locks a row and checks the price in the tip and on the label. The cost is that of all locks
    // together, so a second lock is announced with 60 and not with another 30.
    void lock(int row, int cost) {
        tap("washmer_" + std::to_string(row));
        expectTip("锁定后本次洗练额外花费" + std::to_string(cost) + "钻石");
        EXPECT_EQ(textOf("_N_label_lock_2"), std::to_string(cost));
    }
};

using Fusing = WornThings;

class Runes : public WornThings {
protected:
    void SetUp() override { open(ContentType::TYPE_GEM, PopKey::RUNE); }

    // The sight of rune9030 tells that the list of runes is filled; the further 500 ms let the
    // page settle before the next tap.
    void goToWearing() {
        tap("_N_btn_fwxq");
        waitFor("rune9030");
        pass(500);
    }
    static std::string lines(std::string_view block) { return page()->control<ColorBlock>(block)->text(); }
};

// Level 1 needs 120 points, level 2 needs 500, and a need of 0 marks a level that cannot be left.
// From {1, 20} with 600 fed, 620 - 120 = 500 pays for level 2 exactly and ends at {3, 0}; one
// point more is left over and counts as waste.
TEST(FeedRules, WalksTheLevels) {
    const feedRules::Steps steps = [](int level) { return level == 1 ? 120 : level == 2 ? 500 : 0; };
    const struct {
        feedRules::Standing now;
        std::int64_t fed;
        feedRules::Standing after;
        // Points fed to a piece that has no further step are kept but not called wasteful, as with
        // {3, 0} and 50. Such a piece does not blink either, nor does one that is fed 0.
        bool isWasteful, blinks;
    } cases[] = {
        {{1, 20}, 0, {1, 20}, false, false}, {{1, 20}, 99, {1, 119}, false, true},
        {{1, 20}, 100, {2, 0}, false, true}, {{1, 20}, 599, {2, 499}, false, true},
        {{1, 20}, 600, {3, 0}, false, true}, {{1, 20}, 601, {3, 1}, true, true},
        {{3, 0}, 50, {3, 50}, false, false}, {{0, 0}, 500, {0, 500}, false, false},
    };
    for (const auto& c : cases) {
        const feedRules::Forecast forecast = feedRules::forecast(steps, c.now, c.fed);
        EXPECT_EQ(forecast.after, c.after) << c.fed;
        EXPECT_EQ(forecast.isWasteful(), c.isWasteful) << c.fed;
        EXPECT_EQ(forecast.blinks(), c.blinks) << c.fed;
    }
}

TEST_F(Strengthening, CountsWhatFoodIsWorthAndOrdersIt) {
    TreasureMgr& model = TreasureMgr::getInstance();
    EXPECT_EQ(model.getExpNeed(4, 6, 1), 90);
    EXPECT_EQ(model.getExpNeed(1, 7, 1), 0);
    EXPECT_EQ(model.getExpNeed(1, 3, 300), 0);
    EXPECT_EQ(treasureRules::feedValue(*item(teapot)), 50 + 50 + 60) << "its own two levels come back";
    // The lantern's step at level 6 costs 120, so 251 points carry it to level 7 with 131 left.
    EXPECT_EQ(feedRules::walk(treasureRules::stepsOf(*item(lantern)), {6, 120 + 131}), (feedRules::Standing{7, 131}));
    EXPECT_EQ(treasureRules::forecast({.cfg_id = 8001, .strong = 299, .exp = 72}, {}).canTake, 7200);

    const ItemList grid = treasureRules::feedGrid();
    EXPECT_EQ(grid[0]->world_id, lore);
    EXPECT_EQ(grid[3]->world_id, saga) << "the cards come first, whatever their quality";
    EXPECT_EQ(ItemManager::getInstance().get_cfg(grid[4]->cfg_id)->quality, 1);

    EXPECT_THAT(treasureRules::automaticPick(), testing::IsSupersetOf({knife, lore, saga}));
    // The automatic pick holds back the urn and the ember bow, yet they are not barred as food:
    // picked on purpose, the urn is sent after a question.
    EXPECT_THAT(treasureRules::automaticPick(), testing::Each(testing::Not(testing::AnyOf(emberBow, urn, sword))));
    // Ids that cannot serve as food are dropped without an error, including -1 and 99999, which
    // belong to no item.
    EXPECT_THAT(treasureRules::feedable({lockedRing, sword, knife, -1, 99999}), ElementsAre(knife));
    // Puts 300 more items into the bag, well past the 200 that one automatic pick may hold.
    for (int worldId = 5000; worldId < 5300; ++worldId)
        ItemManager::getInstance().baseDic[worldId] = std::make_shared<ItemBase>(ItemBase{worldId, 1001});
    EXPECT_EQ(treasureRules::automaticPick().size(), 200u);
}

// Follows one feeding from the forecast to the server's answer. The mirror has 150 of 416 points
// and the lore is worth 500, so 650 - 416 = 234 must remain at level 13. The page shows that level
// before anything is sent.
TEST_F(Strengthening, ForetellsTheLevelThatTheServerGives) {
    EXPECT_EQ(textOf("_itemName"), "Moon Mirror +12");
    EXPECT_EQ(textOf("_N_label_exp"), "150/416");
    EXPECT_EQ(textOf("_N_label_lv"), "12");
    const int before = fightPoint();

    tap("food18");
    EXPECT_EQ(textOf("_N_label_exp"), "650/416");
    // The label alternates between the present level and the foretold one, so the first is read at
    // once and the second is waited for.
    EXPECT_EQ(textOf("_N_label_lv"), "Lv.12/300");
    expectText("_N_label_lv", "Lv.13/300");
    EXPECT_EQ(textOf("_value"), "509");
    EXPECT_EQ(colorOf("_value"), Color::COLOR_GREEN);
    // Counts the frames for which the foretold value stays, and how many of them are at full
    // opacity. The limit of 200 ends the loop should the text never change.
    int bright = 0, all = 0;
    for (; textOf("_value") == "509" && all < 200; frames(1), ++all)
        bright += shown("_value")->alpha() == 1;
    EXPECT_EQ(bright, 41);
    EXPECT_EQ(all, 91);

    tap("_N_btn_zb");
    EXPECT_THAT(foodSent(mirror), ElementsAre(lore));
    expectText("_itemName", "Moon Mirror +13");
    EXPECT_EQ(textOf("_N_label_exp"), "234/442");
    EXPECT_EQ(page()->getClassChildren<EffectMovie>(page()->q("item_2")).size(), 1u);
    EXPECT_FALSE(item(lore));
    EXPECT_GT(fightPoint(), before);
}

// The checks have an order. Without food tip 1624 comes even though the mirror is already at level
// 300, and tip 1625 about the level follows only once something is picked.
TEST_F(Strengthening, RefusesWithoutTreasureFoodOrRoomToGrow) {
    change(mirror, [](SCMDItemBase& record) { record.g_strong = 300; });
    EXPECT_EQ(textOf("_N_label_exp"), LanguageConfig::Get(761));
    tap("food18");
    // The second tap takes the pick back, so the page is without food again.
    tap("food18");
    tap("_N_btn_zb");
    expectTip(1624);
    tap("_N_btn_auto");
    tap("_N_btn_zb");
    expectTip(1625);
    tap("hero2");
    tap("_N_btn_zb");
    expectTip(1623);
    EXPECT_FALSE(wasSent(1241));
}

TEST_F(Strengthening, ARefusalLeavesNothingPickedNorTicked) {
    const std::string forecast = textOf("_N_label_exp");
    tap("_N_btn_auto");
    EXPECT_NE(textOf("_N_label_exp"), forecast);
    // Answers the feeding request with a refusal and leaves the others to the usual handling by
    // returning false. A refusal changes no item, so the page cannot count on a bag update to
    // clear its picks.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == 1241)
            session.refuse("You lack the gold.");
        return request.cmd == 1241;
    };
    tap("_N_btn_zb");
    EXPECT_EQ(takeTip(), "You lack the gold.");
    EXPECT_EQ(textOf("_N_label_exp"), forecast);
}

// The answer takes 1500 ms, so the second tap after 500 ms falls between request and reply. It
// must neither send the food again nor complain with tip 1624 that none is picked; after the reply
// the same tap does bring that tip.
TEST_F(Strengthening, AHastyPlayerIsNotToldToPickWhatHeHasJustFed) {
    game.setDelay(1500);
    tap("food18");
    tap("_N_btn_zb");
    pass(500);
    tap("_N_btn_zb");
    EXPECT_FALSE(TipsManager::current());
    pass(4000);
    EXPECT_EQ(timesSent(1241), 1);
    tap("_N_btn_zb");
    expectTip(1624);
}

// TreasureMgr is one instance for all roles. World ids picked by one role mean nothing in the bag
// of the next, so they have to be gone after the logout.
TEST_F(Strengthening, AnotherRoleFindsNothingPicked) {
    tap("_N_btn_auto");
    EXPECT_FALSE(TreasureMgr::getInstance().StrongItems.empty());
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(100);
    login(Realm::level18);
    open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_STRONG);
    EXPECT_THAT(TreasureMgr::getInstance().StrongItems, testing::IsEmpty());
}

// Question 1627 asks about the waste and then 1626 about the worth; a refusal of the second must
// send nothing. The bag can change while a question is open, so the consent holds for the treasure
// and food asked about, less what can no longer be fed.
TEST_F(Strengthening, AsksAboutWasteAndWorthAndFeedsOnlyWhatWasAskedAbout) {
    tap("item_4");
    change(lantern, [](SCMDItemBase& record) { record.g_strong = 299, record.j_exp = 3000; });
    pick({saga, urn, knife});
    EXPECT_EQ(colorOf("_N_label_exp"), Color::COLOR_RED);
    tap("_N_btn_zb");
    answer(1627, "OK");
    answer(1626, "CANCEL");
    EXPECT_FALSE(wasSent(1241));

    tap("_N_btn_zb");
    answer(1627, "OK");
    // Between the two answers the knife is locked and the lantern goes to role 2, which makes the
    // mirror the selected treasure. The request must still name the lantern, with the saga and the
    // urn alone.
    change(knife, [](SCMDItemBase& record) { record.e_state = ItemState::LOCKED; });
    change(lantern, [](SCMDItemBase& record) { record.c_role_id = 2; });
    EXPECT_EQ(TreasureMgr::getInstance().StrongItem, mirror);
    answer(1626, "OK");
    EXPECT_THAT(foodSent(lantern), ElementsAre(saga, urn));

    pick({emberBow});
    tap("_N_btn_zb");
    // Here all the food vanishes behind the open question, so the OK has nothing to send and ends
    // in the tip for an empty pick.
    bag::discard(game.session(), {emberBow});
    pass(100);
    answer(1626, "OK");
    expectTip(1624);
}

// Each lock costs 30 diamonds: rows 2 and 1 together make 60, and releasing row 2 brings the price
// back to 30. Question 1662 comes when the line of high quality would be washed away, and not
// while it is locked.
TEST_F(Washing, KeepsWhatIsLockedAndChargesForIt) {
    // The comparison of old and new lines further down works only if the server's answer puts a
    // new item in place of this one and leaves its values alone.
    const ItemRef before = item(mirror);
    const int purse = diamonds();
    tap("_btn_wash");
    answer(1662, "CANCEL");
    lock(2, 30);
    lock(1, 60);
    tap("washmer_2");
    EXPECT_EQ(textOf("_N_label_lock_2"), "30");

    tap("_btn_wash"); // the one line of a high quality is locked
    const auto request = expectSent(1242).as<CCMD1242>();
    EXPECT_EQ(std::tuple(request.a_id, request.b_type.value, request.c_isComfit.value), std::tuple(mirror, 1, 0));
    ASSERT_EQ(request.d_list.size(), 1u);
    expectText("_N_label_itemnum", "(Left:29)");
    EXPECT_EQ(diamonds(), purse - 30);
    EXPECT_EQ(item(mirror)->attri[0].value.value, 64);
    EXPECT_NE(ItemManager::get_attri_format(item(mirror)->attri), ItemManager::get_attri_format(before->attri));
    EXPECT_EQ(textOf("_N_label_lock_2"), "30");

    tap("washmer_1");
    // Compares all sights of the page, so that a change anywhere besides the two ticks fails as
    // well.
    const Sights withStones = sightsOn(*page());
    tap("_touch_2");
    EXPECT_FALSE(page()->q("_N_canvas_choose", page()->q("_touch_1"))->visible());
    EXPECT_EQ(unlike(withStones, sightsOn(*page())).size(), 2u) << "one tick for the other";
    tap("_btn_wash");
    answer(1662, "OK");
    EXPECT_EQ(expectSent(1242).as<CCMD1242>().c_isComfit.value, 1);
    // The earlier lock cost 30 and this wash, paid in diamonds, another 20, which makes 50. The
    // stones therefore stay at 29.
    await("the price", [&] { return diamonds() == purse - 50; });
    EXPECT_EQ(owned(8300), 29);
}

TEST_F(Washing, LocksEqualLinesAsOneAndNothingInAnEmptyRow) {
    // Rows 1 and 2 hold the same line and row 3 another value of the same type. One tap on row 1
    // locks both equal lines for a single 30, and a lock on row 3 then takes their place. Row 4
    // has no line, so a tap there costs 0.
    change(lantern, [](SCMDItemBase& record) { record.i_attri = {{3, 20, 2, 50}, {3, 20, 2, 50}, {3, 30, 3, 50}}; });
    tap("item_4");
    tap("washmer_4");
    EXPECT_EQ(textOf("_N_label_lock_2"), "0");
    lock(1, 30);
    EXPECT_EQ(treasureRules::lockedLines(*item(lantern)).size(), 2u);
    lock(3, 30);
    EXPECT_EQ(treasureRules::lockedLines(*item(lantern)).size(), 1u) << "one lock for each type";

    // Leaving the page with the finger still down must not leave the row shrunk. The Ref keeps the
    // row alive for the look at it afterwards.
    const Ref<DisplayObject> row = shown("washmer_1");
    press(*row);
    EXPECT_LT(row->scaleX(), 1);
    open(ContentType::TYPE_EQUIP, PopKey::UI_EQUIP);
    EXPECT_EQ(row->scaleX(), 1);
    release();

    open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_WASH);
    tap("hero2");
    tap("_btn_wash");
    expectTip(1652);
}

// One tap fuses as often as the fragments last: 25 at 10 each give 2 urns. The 5 left over are too
// few for another, so the count of composable recipes falls from 2 to 1.
TEST_F(Fusing, MakesAllThatTheFragmentsAllow) {
    open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_COMPOSE);
    std::vector<int> listed;
    for (const TreasureCpCfg* recipe : treasureRules::listedRecipes())
        listed.push_back(recipe->id);
    EXPECT_THAT(listed, ElementsAre(8202, 8205, 8203, 8206));
    const auto urns = page()->q("recipe8202"), comets = page()->q("recipe8203");
    EXPECT_EQ(page()->t("_L_num", urns)->text(), "25/10");
    EXPECT_EQ(page()->t("_L_num", comets)->color(), Color::COLOR_RED);
    EXPECT_FALSE(page()->q("_L_btn", comets)->visible());
    EXPECT_EQ(TreasureMgr::getInstance().countComposable(), 2);

    tap(*page()->q("_L_btn", urns));
    const auto request = expectSent(1215).as<CCMD1215>();
    EXPECT_EQ(std::pair(request.a_id.value, request.b_num.value), std::pair(8202, 2));
    await("two more urns", [] { return owned(8002) == 3; });
    // baseDic is ordered by world id, so its last entry is the newest item as long as new items
    // get the highest ids.
    const ItemRef made = ItemManager::getInstance().baseDic.rbegin()->second;
    EXPECT_EQ(std::pair(made->strong, made->attri.size()), std::pair(1, std::size_t{3}));
    EXPECT_EQ(TreasureMgr::getInstance().countComposable(), 1);
}

TEST_F(Fusing, ItsTabCountsWhatTheBagAllowsAtAnyMoment) {
    open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_COMPOSE);
    const auto badge = []() -> int {
        const auto* tab = ContentPopDic::getTypeArr(ContentType::TYPE_EQUIP);
        return tab->tabs[*tab->indexOf(PopKey::UI_TREASURE_COMPOSE)]->msgNum;
    };
    EXPECT_EQ(badge(), 2);
    // The reply arrives while the bag still holds 25 fragments. A count made only at that moment
    // would stay at 2; it has to be made again once 20 are taken and 5 remain of the 10 needed.
    game.session().send(1215, SCMD1215{1}); // before the bag changes
    bag::take(game.session(), 8202, 20);
    pass(100);
    EXPECT_EQ(badge(), 1);
}

// Senseless recipes must not break the page. The one that stays listed needs 0 fragments, and its
// button must stay hidden although 64 are at hand.
TEST_F(Fusing, SurvivesRecipesThatMakeNoSense) {
    putXmlTable("treasure_compose.xml", R"(<item id="3001" cfg="8001"/><item id="8202" cfg="32000"/>
                                           <item id="32000" cfg="8001"/>)");
    open(ContentType::TYPE_EQUIP, PopKey::UI_TREASURE_COMPOSE);
    EXPECT_EQ(treasureRules::listedRecipes().size(), 1u);
    EXPECT_EQ(textOf("_L_num"), "64/0");
    EXPECT_FALSE(isShown("_L_btn"));
}

// Slot colour 1 is red and 2 is yellow. Of the two red slots in half, 9019 reaches level 9 and
// 9018 does not, which gives 1/2; the yellow slot is empty, which gives 0/1. In full, 9029 falls
// short of level 10, and one such slot is enough to make the whole set inactive.
TEST_F(Runes, CountProgressByTheColourOfTheSlot) {
    constexpr std::uint32_t grey = 0xAAAAAA;
    const ItemBase half{.runes = {{2, 0}, {1, 9019}, {1, 9018}}}, full{.runes = {{1, 9030}, {3, 9029}}};
    EXPECT_THAT(RuneManager::getItemDes(half, 9),
                ElementsAre(TextSegment{"2个红色9级符文(1/2)", grey}, TextSegment{"1个黄色9级符文(0/1)", grey}));
    EXPECT_EQ(RuneManager::getItemDes(full, 9)[0], (TextSegment{"1个红色9级符文(1/1)", Color::COLOR_RED}));
    EXPECT_TRUE(RuneManager::isActive(full, 9));
    EXPECT_FALSE(RuneManager::isActive(full, 10));
    EXPECT_FALSE(RuneManager::isActive({.runes = {{1, 32000}}}, 0));

    const ItemList bag = runeRules::sorted(ItemManager::getInstance().get_runes());
    EXPECT_THAT((std::vector{bag[0]->cfg_id, bag[1]->cfg_id, bag[2]->cfg_id, bag[3]->cfg_id}),
                ElementsAre(9030, 9010, 9020, 9029));
}

// The first appraisal uses 1 of 8 lenses. With the other 7 taken away, the purchase has to be
// ticked first; the request then carries b_auto_by 1 and 50 diamonds are spent.
TEST_F(Runes, AnAppraisalTakesALensOrDiamonds) {
    EXPECT_EQ(lines("_N_label_good"), "消耗:Rune Lens(1/8)");
    EXPECT_FALSE(isShown("_N_btn_fwxq"));
    tap("_N_btn_jd");
    EXPECT_EQ(expectSent(1245).as<CCMD1245>().a_id, sword);
    expectText("_N_lbl_jh", "未激活");
    EXPECT_EQ(owned(9100), 7);

    bag::take(game.session(), 9100, 7);
    const int purse = diamonds();
    tap("_equip4");
    tap("_N_lbl_buy");
    tap("_N_btn_jd");
    EXPECT_EQ(expectSent(1245).as<CCMD1245>().b_auto_by.value, 1);
    waitFor("_N_btn_fwxq");
    EXPECT_EQ(diamonds(), purse - 50);

    // Values that the page has no text for must leave the labels blank. Joining the four texts
    // lets one comparison cover them.
    change(3, [](SCMDItemBase& record) { record.l_runecombo = 99, record.k_runes.assign(8, {7, 32000}); });
    EXPECT_EQ(textOf("_N_lbl_hyzy") + textOf("_N_lbl_jh") + lines("_N_lbl_buff") + lines("_N_lbl_fuwen"), "");
}

TEST_F(Runes, GoInAndOutOfTheShownPiece) {
    tap("_equip2");
    goToWearing();
    const int before = fightPoint();
    tap("rune9020");
    EXPECT_EQ(textOf("_N_lbl_type"), "红色符文");
    tap("_N_btn_wear");
    const auto putOn = expectSent(1246).as<CCMD1246>();
    EXPECT_EQ(std::pair(putOn.a_id, putOn.b_Rune.value), std::pair(armour, 9020));
    EXPECT_FALSE(isShown("_select_tab"));
    await("the rune", [] { return owned(9020) == 5; });

    tap("_N_bitmap_kuang3");
    EXPECT_EQ(textOf("_N_btn_wear"), "卸下");
    tap("_N_btn_wear");
    // Taking off is read with the record of putting on, but b_Rune then carries the number of the
    // slot and not a rune's id.
    EXPECT_EQ(expectSent(1247).as<CCMD1246>().b_Rune.value, 3);
    await("the rune's return", [] { return owned(9002) == 7; });
    tap("_N_bitmap_kuang3");
    EXPECT_FALSE(isShown("_select_tab")) << "an empty slot";

    // This rune completes the set, so the fight points end above those at the start even though
    // another rune was taken off in between.
    tap("rune9010");
    tap("_N_btn_wear");
    tap("_N_btn_fwxq");
    expectText("_N_lbl_jh", "已激活");
    EXPECT_GT(fightPoint(), before);
}

// Both pieces have a slot 1. A request built from the slot selected on the armour would, after the
// change of piece, take 9005 off the sword, so no 1247 may go out.
TEST_F(Runes, AnotherPieceKeepsWhatItsSlotHolds) {
    change(sword, [](SCMDItemBase& record) { record.k_runes = {{2, 9005}}; });
    tap("_equip2");
    goToWearing();
    tap("_N_bitmap_kuang1");
    tap("_equip1");
    EXPECT_EQ(textOf("_N_lbl_name"), "Heart Rune III");
    tap("_N_btn_wear");
    EXPECT_FALSE(wasSent(1247));
}

// Three 9029 make one 9030, so two more of the one and none left of the other mean that a single
// tap used up six.
TEST_F(Runes, ThreeMakeTheNext) {
    open(ContentType::TYPE_GEM, PopKey::RUNE_CP);
    tap("goods9030");
    expectTip("符文已达到最高等级，无需合成");
    tap("goods9029");
    tap("_L_btn_composeall");
    await("two more", [] { return owned(9030) == 8; });
    EXPECT_EQ(owned(9029), 0);
}

} // namespace
