/*
 * Tests composing in two layers. The first half calls the rules directly, with items and tables
 * set up by hand: which recipes are listed and in what order, where a material is found, and how a
 * piece compares with a hero's gear. The second half logs in to the practice server and works the
 * page by taps and drags, so a tap travels through the page to the server and the answer comes
 * back to the list and its pop-ups. The bag and the opened stages live in singletons, which must
 * be filled before a rule is asked.
 */
#include "Walk.h"
#include "battle/joinBattle.h"
#include "battle/run/MSSceneManger.h"
#include "core/assets/GAssetsMgr.h"
#include "core/color/Color.h"
#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeItem.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/compose/compareRules.h"
#include "items/compose/composeRules.h"
#include "items/compose/sourceRules.h"
#include "items/economy/EconomyManager.h"
#include "pages/ContentType.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "pages/TabCell.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "support/gearScreen.h"
#include "support/growHero.h"
#include "support/picturesShown.h"
#include "support/scratch.h"
#include "support/storedTables.h"
#include "ui/mvc/ForRole.h"
#include "ui/windows/PopContainer.h"

#include <gmock/gmock.h>

namespace {

using composeRules::Band;
using testing::ElementsAre;
using testing::IsEmpty;

constexpr int ironOre = 3001, silk = 3002, dragonFire = 3003;

// Numbers the items by the size of the bag, which gives fresh world ids only as long as nothing is
// removed in between. A wearer of 0 leaves the item free.
void own(int cfgId, int count, int wearer = 0) {
    auto& items = ItemManager::getInstance().baseDic;
    const int worldId = static_cast<int>(items.size()) + 1;
    items[worldId] = std::make_shared<ItemBase>(
        ItemBase{.world_id = worldId, .cfg_id = cfgId, .role_id = wearer, .stack_num = count});
}

std::vector<int> idsOf(const std::vector<const EquipComposeCfg*>& rows) {
    std::vector<int> ids;
    for (const EquipComposeCfg* row : rows)
        ids.push_back(row->id);
    return ids;
}

void putStages() {
    putCopies(R"([{"id":1, "type":1}, {"id":10, "type":7}, {"id":15, "type":1}, {"id":20, "type":1},
                  {"id":21, "type":1}, {"id":25, "type":1}, {"id":35, "type":1}, {"id":40, "type":7}])");
}

void openStagesUpTo(int id) {
    SCMD2001 open;
    for (int stage = 1; stage <= id; ++stage)
        open.a_copyList.push_back({.a_copyId = stage});
    beginLogin();
    MSSceneManger::getInstance().initCopy(open);
}

using ComposeRules = EngineTest;

TEST_F(ComposeRules, FacesNameSlotsAndBands) {
    // Texts 720 and 721 stand for slots 4 and 3, so text order is not slot order. Text 291 gives
    // 0, which listed() takes as all slots.
    for (const auto& [text, slot] : {std::pair(718, 1), {719, 2}, {720, 4}, {721, 3}, {291, 0}})
        EXPECT_EQ(composeRules::slotNamed(LanguageConfig::Get(text)), slot) << text;

    // Level reaches 20 to each side of the team's level, so 125 gives 105 to 145, but a team of
    // level 0 gets the same band as one of 120. A face that is not in the menu is treated like
    // Level.
    const struct {
        const char* face;
        int teamLevel;
        Band band;
    } cases[] = {
        {"Level", 0, {100, 140}},     {"Level", 120, {100, 140}},   {"Level", 125, {105, 145}},
        {"Level", 300, {280, 320}},   {"100~130", 300, {100, 130}}, {"271~300", 0, {271, 300}},
        {"100~131", 125, {105, 145}}, // no band of the menu
    };
    for (const auto& c : cases)
        EXPECT_EQ(composeRules::bandNamed(c.face, c.teamLevel), c.band) << c.face << " at " << c.teamLevel;
}

TEST_F(ComposeRules, ListsByReadinessThenLevelAndLeavesUnknownItemsOut) {
    // The ids fall, so the file's own order cannot pass for the sorted one. Row 2 names an unknown
    // material and row 1 an unknown item; both must be left out.
    putInStorage("Assets/Config/LoadJIT/equip_compose.xml", R"(<root>
        <item id="9" item_id="1008" stuff1="3001" num1="11" stuff2="3002" num2="6" stuff3="3003" num3="1"/>
        <item id="8" item_id="1304" stuff1="3001" num1="10" stuff2="3002" num2="5" stuff3="3003" num3="1"/>
        <item id="7" item_id="1204" stuff1="3001" num1="10" stuff2="3002" num2="6" stuff3="3003" num3="1"/>
        <item id="6" item_id="1105" stuff1="3001" num1="10" stuff2="3002" num2="5" stuff3="0" num3="9"/>
        <item id="5" item_id="1006" stuff1="3001" num1="1"/>
        <item id="2" item_id="1006" stuff1="31999" num1="0"/>
        <item id="1" item_id="31999" stuff1="3001" num1="1"/></root>)");
    // Two stacks, 4 + 6 = 10: just enough ore for rows 6, 7 and 8, provided that stacks are added
    // up.
    own(ironOre, 4);
    own(ironOre, 6);
    own(silk, 5);

    // Rows 5 and 6 are ready; the third place of row 6 has item 0 and asks for nothing in spite of
    // its 9. Row 7 stands before 8 although it lacks two materials and 8 only one, so being nearer
    // to ready does not move a row up.
    EXPECT_THAT(idsOf(composeRules::listed(0, {0, 999})), ElementsAre(5, 6, 7, 8, 9));
    EXPECT_THAT(idsOf(composeRules::listed(0, {100, 105})), ElementsAre(5, 6, 7, 8));
    EXPECT_THAT(idsOf(composeRules::listed(0, {101, 104})), IsEmpty());
    EXPECT_THAT(idsOf(composeRules::listed(1, {0, 999})), ElementsAre(5, 9));
}

TEST_F(ComposeRules, LeadsToTheFurthestOpenStage) {
    putInStorage("Assets/Config/LoadJIT/sys.xml", R"(<root><item id="56" value="[3002,4001]"/></root>)");
    joinBattle();
    putStages();
    // hasOpenStage is content with an open stage, while furthestStage also needs a stage row of
    // type 1. Silk at 10 shows the difference: stage 10 is open but of type 7, so the answer is
    // true without a stage. At 40, again of type 7, silk falls back to 35.
    const struct {
        int material, reached;
        bool enabled;
        std::optional<int> stage;
    } cases[] = {
        {dragonFire, 14, false, {}}, {dragonFire, 34, true, 25}, {dragonFire, 40, true, 35},
        {ironOre, 40, true, 1}, // its stages 3 and 2 have no row
        {4001, 40, false, {}},  // no source row
        {silk, 9, false, {}},   // from here on a material of every fifth stage
        {silk, 10, true, {}},        {silk, 21, true, 20},       {silk, 40, true, 35},
    };
    for (const auto& c : cases) {
        // Has to replace the stages of the case before, not add to them: silk at 9 expects nothing
        // open right after a case that opened 40.
        openStagesUpTo(c.reached);
        EXPECT_EQ(sourceRules::hasOpenStage(c.material), c.enabled) << c.material << " at " << c.reached;
        EXPECT_EQ(sourceRules::furthestStage(c.material), c.stage) << c.material << " at " << c.reached;
    }
}

TEST_F(ComposeRules, ComparesAPieceWithWhatAHeroWears) {
    using enum equipRules::Verdict;
    constexpr int armed = 1, bare = 2, ranger = 1671, mage = 1691;
    own(1002, 1, armed); // attack 30, for every class
    own(1102, 1, armed); // defence 22
    // Too low a level bars the hero but still gives the verdict, as at 14; a wrong class or a
    // missing template bars without one. 1003 has 20 more attack than the worn 30, and 1001 has 18
    // less, that is 12. Against an empty slot the whole value counts, and the same piece again
    // gives an empty result.
    const struct {
        int piece;
        MercBaseInfo hero;
        compareRules::Comparison result;
    } cases[] = {
        {1003, {armed, mage, 15}, {false, better, "Atk +20"}},
        {1003, {armed, mage, 14}, {true, better, "Atk +20"}},
        {1001, {armed, mage, 15}, {false, worse, "Atk -18"}},
        {1002, {armed, mage, 15}, {}},
        {1103, {armed, mage, 20}, {false, better, "Def +16"}},
        {1201, {bare, mage, 1}, {false, better, "HP +60"}},
        {1004, {armed, ranger, 18}, {false, better, "Atk +128"}}, // a ranger's bow is not held against a sword for all
        {1004, {armed, mage, 18}, {.barred = true}},
        {1004, {bare, 31999, 18}, {.barred = true}}, // no template
    };
    for (const auto& c : cases)
        EXPECT_EQ(compareRules::compare(*ItemManager::getInstance().get_cfg(c.piece), c.hero), c.result)
            << c.piece << " on " << c.hero.mercCfgId << " of level " << c.hero.mercLv;
}

class Forge : public Walk {
protected:
    Forge() { login(); }

    void openPage() {
        ShowContentEvent::send(ContentType::TYPE_EQUIP, PopKey::UI_EQUIP_COMPOSE);
        waitFor("_N_btn_1");
        pass(500);
    }

    static Ref<EquipComposeList> list() {
        return MainContent::getInstance().getClassChildren<EquipComposeList>().at(0);
    }
    static std::vector<int> listedRows() { return idsOf(list()->DataProvider()->data); }
    static Ref<EquipComposeItem> row(int place) {
        return std::static_pointer_cast<EquipComposeItem>(list()->GetVisibleItems(4).at(place));
    }
    // Searches inside the frame, because the frames of a row share one label name.
    static std::string badge(int place, std::string_view frame) {
        return row(place)->t("_L_label_numtext", row(place)->q(frame))->text();
    }

    void choose(std::string_view filter, std::string_view entry) {
        tap(filter);
        tap(entry);
    }

    // Once the fade is over; null when it is closed.
    Ref<PopContainer> window(int key) {
        pass(700);
        return PopManager::getInstance().getPopUpContainer(key);
    }

    EquipComposeMrg& model = EquipComposeMrg::getInstance();
};

TEST_F(Forge, ComposingTakesTheMaterialsAndTheListFollows) {
    // The fee is 10,000, as the difference in gold at the end of the alchemy test shows. These
    // 5,000 lift the account over it.
    purse::add(game.session(), Currency::gold, 5000);
    growHero(game.session(), 100);
    openPage();
    EXPECT_THAT(listedRows(), ElementsAre(1, 2, 5, 3, 7, 8, 9, 10, 6, 4));
    EXPECT_EQ(badge(0, "good_mc_1"), "Lv.100");
    EXPECT_EQ(badge(0, "good_mc_2"), "64/55");

    game.requests.clear();
    tap(*row(2)->q("_L_btn_itembutton"));
    EXPECT_EQ(row(2)->b("_L_btn_itembutton")->fontColor(), 0x999999u);
    tap(*row(0)->q("_L_btn_itembutton"));
    EXPECT_EQ(expectSent(1216).as<CCMD1216>().id.value, 1);
    expectText("_txt2", "Tide Trident");
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(1006), 1);
    EXPECT_THAT(listedRows(), ElementsAre(2, 7, 8, 9, 10, 6, 4, 5, 1, 3));
    // 55 of the 64 ore are spent, which leaves 9, and recipe 2 has moved up to the first place.
    EXPECT_EQ(badge(0, "good_mc_2"), "9/20");
}

TEST_F(Forge, WhatNobodyCouldWearIsRefusedAndCostsNothing) {
    purse::add(game.session(), Currency::gold, 5000);
    openPage();
    const int gold = EconomyManager::getInstance().economy().gold;
    tap(*row(0)->q("_L_btn_itembutton"));
    EXPECT_EQ(takeTip(), "None of your heroes could wear that yet.");
    EXPECT_EQ(badge(0, "good_mc_2"), "64/55");
    EXPECT_EQ(EconomyManager::getInstance().economy().gold, gold);

    growHero(game.session(), 100);
    tap(*row(0)->q("_L_btn_itembutton"));
    expectText("_txt2", "Tide Trident");
}

TEST_F(Forge, WhoLacksTheFeeIsLedToTheAlchemyAndComesBackToForge) {
    growHero(game.session(), 100);
    await("the home page's button", [] { return gearScreen::homeButton() != nullptr; });
    tap(*gearScreen::homeButton());
    pass(1000);
    drag({500, 222}, {100, 222});
    pass(1000);
    tap(TabCell::nameOf(PopKey::UI_EQUIP_COMPOSE));
    waitFor("good_mc_1");
    tap(*row(0)->q("_L_btn_itembutton"));
    tap("YES");
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(ironOre), 64);

    waitFor("_N_label_free");
    tap("_N_btn_1");
    waitFor("_N_label_resultgold");
    // Read after the alchemy has paid out and before the second try, so that the difference is the
    // fee alone.
    const int gold = EconomyManager::getInstance().economy().gold;
    tap("_M_btn_return");
    waitFor("good_mc_1");
    tap(*row(0)->q("_L_btn_itembutton"));
    expectText("_txt2", "Tide Trident");
    EXPECT_EQ(EconomyManager::getInstance().economy().gold, gold - 10'000);
}

TEST_F(Forge, ThePageAndItsPopUpsComeBackWholeFromUnderAWindow) {
    GAssetsMgr::getInstance().textureBudget = 1;
    const auto cover = make<PopContainer>();
    cover->setKey(PopKey::UI_TEST);
    // Notes the pictures shown, covers the page, clears the stack's textures while it is covered,
    // then uncovers it and compares. The pauses give pictures and windows time to settle. With a
    // larger budget than the 1 set above, the cache might keep everything and the comparison would
    // prove little.
    const auto expectToComeBack = [&] {
        pass(1500);
        const Pictures before = picturesShown(stage);
        cover->setIsPop(true);
        pass(700);
        GAssetsMgr::getInstance().clearStackTexture();
        cover->setIsPop(false);
        pass(1500);
        EXPECT_THAT(picturesShown(stage), testing::ContainerEq(before));
    };
    openPage();
    expectToComeBack();
    bag::give(game.session(), ironOre, 1);
    await("the new count", [] { return badge(1, "good_mc_2").starts_with("65/"); });

    model.showSource(dragonFire);
    expectToComeBack();
    model.showSource(dragonFire); // the stack has put the main screen back above its buttons
    EXPECT_FALSE(window(PopKey::UI_EQUIP_TRACE));

    model.showComparison(1103);
    expectToComeBack();
    EXPECT_TRUE(isShown("better"));
}

TEST_F(Forge, ADragActsOnNothingAndACountChangesInPlace) {
    openPage();
    game.requests.clear();
    for (const char* name : {"_L_btn_itembutton", "good_mc_1", "good_mc_2"}) {
        // Worked out anew each time, because the drag before may have moved the row.
        const Point place = row(1)->q(name)->localToGlobal({30, 40});
        drag(place, {place.x, place.y - 12});
    }
    EXPECT_FALSE(window(PopKey::UI_EQUIP_COMPARE) || window(PopKey::UI_EQUIP_TRACE));
    EXPECT_THAT(game.commands(), testing::Not(testing::Contains(1216)));

    const double scrolled = list()->spItemsContainer().y();
    // Without this the last check would also hold for a list that had never left the top.
    ASSERT_LT(scrolled, 0);
    bag::give(game.session(), ironOre, 1);
    await("the new count", [] { return badge(1, "good_mc_2").starts_with("65/"); });
    EXPECT_EQ(list()->spItemsContainer().y(), scrolled);
}

TEST_F(Forge, FiltersComeFromTheMenusAndOutlastThePool) {
    // A team of 122 puts the lower end of the band above 100, so the Lv.100 recipes 1 and 2 drop
    // out.
    for (auto& [id, hero] : YLStartManager::getInstance().baseMercDic)
        hero.mercLv = 122;
    openPage();
    EXPECT_THAT(listedRows(), ElementsAre(5, 7, 8, 9, 10, 6, 4));

    // With one menu open, a tap on the other button only closes it.
    tap("_N_btn_1");
    tap("_N_btn_2");
    EXPECT_FALSE(isShown("_select1") || isShown("_select2"));

    choose("_N_btn_2", "_btn1");
    EXPECT_FALSE(isShown("_select2"));
    // A map, so the entries are tried in the order of their names and _btn4 comes last. That
    // choice is the one still in force when the page is opened again below. The four single slots
    // together make up the six rows of _btn0.
    for (const auto& [entry, rows] : std::map<std::string, std::vector<int>>{
             {"_btn0", {1, 2, 5, 3, 6, 4}}, {"_btn1", {1, 6, 4}}, {"_btn2", {2}}, {"_btn3", {5}}, {"_btn4", {3}}}) {
        choose("_N_btn_1", entry);
        EXPECT_EQ(listedRows(), rows) << entry;
    }

    ShowContentEvent::send(ContentType::TYPE_1);
    await("the home page", [&] { return !isShown("_N_btn_1"); });
    // Given while the page is closed, so the 60 must be read from the bag when the page opens
    // again, not kept from what a row used to show.
    bag::give(game.session(), silk, 2);
    openPage();
    EXPECT_EQ(textOf("_N_btn_2"), "100~130");
    EXPECT_THAT(listedRows(), ElementsAre(3));
    EXPECT_EQ(badge(0, "good_mc_3"), "60/60");
    EXPECT_TRUE(row(0)->bitmap("_L_bitmapex_goodicon")->texture());
}

TEST_F(Forge, AMaterialLeadsToItsStageOrToTheMarket) {
    putStages();
    openPage();
    tap(*row(1)->q("good_mc_4")); // an empty place
    EXPECT_FALSE(window(PopKey::UI_EQUIP_TRACE));

    tap(*row(0)->q("good_mc_4"));
    ASSERT_TRUE(window(PopKey::UI_EQUIP_TRACE));
    EXPECT_EQ(textOf("_N_label_tracename"), "Dragon Fire");
    EXPECT_EQ(textOf("_L_label_numtext"), "2");
    bag::give(game.session(), dragonFire, 1);
    await("the new count", [this] { return textOf("_L_label_numtext") == "3"; });
    // This tap leaves the window open. Once the stages up to 35 are open, the same tap enters
    // stage 35 and closes the window.
    tap("_N_btn_tracego");
    EXPECT_TRUE(window(PopKey::UI_EQUIP_TRACE));
    model.showSource(dragonFire);
    EXPECT_FALSE(window(PopKey::UI_EQUIP_TRACE));

    openStagesUpTo(35);
    model.showSource(dragonFire);
    ASSERT_TRUE(window(PopKey::UI_EQUIP_TRACE));
    tap("_N_btn_tracego");
    EXPECT_EQ(MSSceneManger::getInstance().copyVo->id, 35);
    EXPECT_FALSE(window(PopKey::UI_EQUIP_TRACE));

    int tab = 0;
    GameDispatcher::addNotify("evt_show_content_5", {this, [&](Event& event) { tab = event.data.get<int>(); }});
    model.showSource(4001); // without a source row
    ASSERT_TRUE(window(PopKey::UI_EQUIP_TRACE));
    EXPECT_EQ(textOf("_L_label_tracetext"), "");
    EXPECT_FALSE(shown("_N_btn_tracego")->touchable);
    tap("_N_btn_buy");
    EXPECT_EQ(tab, 63);
    EXPECT_FALSE(window(PopKey::UI_EQUIP_TRACE));
}

TEST_F(Forge, APieceIsComparedWithTheTeamsGearAndAGemIsDescribed) {
    openPage();
    tap(*row(1)->q("good_mc_1"));
    const Ref<PopContainer> view = window(PopKey::UI_EQUIP_COMPARE);
    ASSERT_TRUE(view);
    EXPECT_EQ(textOf("_N_label_name"), "Moonsilk Gown Lv.100");
    EXPECT_EQ(textOf("_N_canvas_basicnum"), "310");
    EXPECT_TRUE(isShown("_N_def") && !isShown("_N_atk") && isShown("redSquare"));
    EXPECT_EQ(view->getClassChildren<EffectMovie>().size(), 3u);
    tap("_N_btn_resultclose");
    EXPECT_FALSE(window(PopKey::UI_EQUIP_COMPARE));
    EXPECT_THAT(view->getClassChildren<EffectMovie>(), IsEmpty());

    const auto value = [&](int place) { return view->t("_L_value", view->q("playemc_" + std::to_string(place))); };
    model.showComparison(1001);
    ASSERT_TRUE(window(PopKey::UI_EQUIP_COMPARE));
    // The piece has 12 attack. Against the 30 worn in place 1 that is 18 less, while place 3 gets
    // the whole 12, as against an empty slot. An empty text means that nothing is compared there.
    EXPECT_THAT((std::vector{value(1)->text(), value(2)->text(), value(3)->text(), value(4)->text()}),
                ElementsAre("Atk -18", "", "Atk +12", ""));
    EXPECT_EQ(value(1)->format().color, Color::COLOR_RED);
    EXPECT_EQ(value(3)->format().color, Color::COLOR_GREEN);
    EXPECT_EQ(view->getClassChildren<EffectMovie>().size(), 2u);
    EXPECT_FALSE(isShown("redSquare"));
    model.showComparison(1001);
    EXPECT_FALSE(window(PopKey::UI_EQUIP_COMPARE));

    model.showComparison(4001);
    ASSERT_TRUE(window(PopKey::UI_EQUIP_COMPARE));
    EXPECT_THAT(textOf("_N_canvas_basicnum"), testing::HasSubstr(".\n"));
    EXPECT_FALSE(isShown("_N_atk"));
    // The same window was last filled with a weapon, so its values must be wiped for the gem.
    EXPECT_EQ(value(1)->text(), "");
    EXPECT_TRUE(view->bitmap("_L_bitmapex_playericon")->texture());
}

TEST_F(Forge, OtherKindsGetTheItemTipOrNothing) {
    for (const int itemId : {530, 31999}) // one that is not to be shown, and one without a row
        model.showComparison(itemId);
    model.showSource(31999);
    EXPECT_FALSE(window(PopKey::UI_EQUIP_COMPARE) || window(PopKey::UI_EQUIP_TRACE) || isShown("_N_label_itemname"));

    // Ore has a row but is not gear, so the item tip opens instead of the comparison.
    model.showComparison(ironOre);
    expectText("_N_label_itemname", "Iron Ore");
    EXPECT_FALSE(window(PopKey::UI_EQUIP_COMPARE));
}

} // namespace
