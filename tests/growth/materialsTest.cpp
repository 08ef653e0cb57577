/*
 * Checks what becomes of hero fragments, materials and spare heroes: listing, composing and
 * decomposing them. The first fixture puts items, heroes and tables straight into the client and
 * asks the rule functions. The second walks the bag and the growth screens with a simulated
 * server, where composing sends 1215 and decomposing 1523. The bag and the decompose screen share
 * one list of ticked heroes in the model, which some tests read directly.
 */
#include "growth/GrowthWalk.h"
#include "growth/materials/decomposeRules.h"
#include "growth/materials/decomposing.h"
#include "growth/materials/materialRules.h"
#include "heroes/HeroesTest.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"
#include "items/materials/fragmentRules.h"
#include "net/records/items.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"

namespace {

constexpr int marinaShard = 3201, ruskShard = 3202, quillShard = 3203, zephyrShard = 3204, isoldeShard = 3206;

class MaterialRules : public HeroesTest {
protected:
    // Each pair is an entry of its own: an item and a count.
    void hold(const std::vector<std::pair<int, int>>& stacks) {
        // Each call replaces what was held before. Entries get the world ids 1, 2, 3 and so on in
        // the order given, which the sorting of equipment is compared by.
        bag.baseDic.clear();
        int worldId = 0;
        for (const auto& [cfgId, count] : stacks) {
            ++worldId;
            bag.baseDic[worldId] =
                std::make_shared<ItemBase>(ItemBase{.world_id = worldId, .cfg_id = cfgId, .stack_num = count});
        }
    }

    // Takes a member pointer and yields that member of each row, through shared pointers as well,
    // so that an order can be compared as plain values.
    template <class Rows, class Column>
    static std::vector<int> column(const Rows& rows, Column of) {
        std::vector<int> values;
        for (const auto& row : rows)
            values.push_back(std::invoke(of, row));
        return values;
    }

    ItemManager& bag = ItemManager::getInstance();
    YLCailiaoMgr& model = YLCailiaoMgr::getInstance();
};

TEST_F(MaterialRules, ListsHeldFragmentsCompleteOnesFirstThenByTheirHero) {
    hold({{marinaShard, 6}, {quillShard, 19}, {zephyrShard, 1}, {isoldeShard, 49}});
    EXPECT_EQ(model.get_new(), 0);

    // Marina's stacks of 6 and 4 count together and complete a set. get_new is 1 though two
    // fragments are complete, so it is a flag and no count.
    hold({{marinaShard, 6}, {marinaShard, 4}, {ruskShard, 25}, {quillShard, 19}, {zephyrShard, 1}, {isoldeShard, 49}});
    EXPECT_THAT(column(fragmentRules::sorted(fragmentRules::held()), &MercStuff1Vo::item_id),
                ElementsAre(ruskShard, marinaShard, isoldeShard, zephyrShard, quillShard));
    EXPECT_EQ(fragmentRules::stockOf(*model.fragmentOf(ruskShard)).sets(), 2);
    EXPECT_EQ(model.get_new(), 1);
}

// Two rows share item 3001: fragmentOf takes the first, while the list shows both, ordered by
// merc_id. For the star texts the last row of a number wins, yet the list of stars keeps the
// repeated 3.
TEST_F(MaterialRules, SurvivesOddTables) {
    constexpr int ironOre = 3001; // no number of it makes a set
    putInStorage(
        "Assets/Config/LoadJIT/yingling_cp_stuff.xml",
        R"(<root><item id="3001" merc_id="999"/><item id="77" merc_id="101"/><item id="3001" merc_id="101"/></root>)");
    putInStorage("Assets/Config/LoadJIT/yingling_decompose.xml",
                 R"(<root><item id="3" des="old"/><item id="4"/><item id="3" des="new"/></root>)");
    hold({{ironOre, 50}, {77, 50}});

    EXPECT_THAT(column(fragmentRules::sorted(fragmentRules::held()), &MercStuff1Vo::merc_id), ElementsAre(101, 999));
    EXPECT_EQ(model.get_new(), 0);
    EXPECT_EQ(model.fragmentOf(ironOre)->merc_id, 999);
    EXPECT_EQ(model.fragmentOf(3002), nullptr);
    EXPECT_THAT(model.getDecomposeStar(), ElementsAre(3, 4, 3));
    EXPECT_EQ(model.getDecomposeDes(3), "new");
    // The usual table makes quill eligible with the text of row 4, which here has no more than its
    // id.
    EXPECT_FALSE(decomposeRules::isEligible({1, kinds::quill, 1}));
}

TEST_F(MaterialRules, AMissingTableIsEmpty) {
    useEmptyInstallFolder();
    EXPECT_THAT(model.getStuff1(), IsEmpty());
    EXPECT_THAT(model.getStuff2(), IsEmpty());
    EXPECT_EQ(model.getDecomposeDes(3), "");
}

// The reasons have an order: tansy at level 9 is told of its stars, and marina at level 2 in a
// team of its level. A locked hero stays eligible but cannot be ticked, and quill can be ticked by
// hand but is passed over by select-all.
TEST_F(MaterialRules, DecomposesOnlySpareHeroesAndSaysWhy) {
    const std::string tutors = model.getDecomposeDes(3), coaches = model.getDecomposeDes(4);
    const struct {
        MercBaseInfo hero;
        bool eligible, selectable, takenByAll;
        std::string verdict;
    } cases[] = {
        {{1, kinds::marina, 1}, true, true, true, tutors},
        {{1, kinds::quill, 1}, true, true, false, coaches},
        {{.mercCfgId = kinds::marina, .mercLv = 1, .isLock = 1}, true, false, false, "不可分解（已被锁定）"},
        {{1, kinds::tansy, 9}, false, false, false, "不可分解（星级小于3）"},
        {{1, kinds::marina, 2, MercBaseInfo::MATES}, false, false, false, "不可分解（等级大于1）"},
        {{1, kinds::marina, 1, MercBaseInfo::MATES}, false, false, false, "不可分解（上阵状态中）"},
        {{1, kinds::tutor, 1}, false, false, false, "不可分解"},
        {{1, kinds::understudy, 1}, false, false, false, "不可分解"},
        {{1, kinds::ranger, 1}, false, false, false, "不可分解"},
        {{1, kinds::vesper, 1}, false, false, false, ""}, // six stars have no row
        {{1, kinds::unknown, 1}, false, false, false, ""},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(&c - cases);
        EXPECT_EQ(decomposeRules::isEligible(c.hero), c.eligible);
        EXPECT_EQ(decomposeRules::mayBeSelected(c.hero), c.selectable);
        EXPECT_EQ(decomposeRules::isTakenBySelectAll(c.hero), c.takenByAll);
        EXPECT_EQ(decomposeRules::verdict(c.hero), c.verdict);
    }
}

TEST_F(MaterialRules, ALentHeroIsNotDecomposed) {
    const MercBaseInfo spare{1, kinds::marina, 1};
    ASSERT_TRUE(decomposeRules::mayBeSelected(spare));
    lendHero(1);
    EXPECT_FALSE(decomposeRules::mayBeSelected(spare));
}

// The grades overlap and leave a gap: the tutor counts as high and as special, while vesper with
// six stars appears under all alone. The bag leaves out the story book, which the screen lists.
TEST_F(MaterialRules, FiltersHeroesByGrade) {
    using enum decomposeRules::Filter;
    own({{1, kinds::tutor, 1},
         {2, kinds::vesper, 1},
         {3, kinds::marina, 7},
         {4, kinds::pip, 1},
         {5, kinds::storyBook, 1}});
    EXPECT_THAT(idsOf(decomposeRules::heroesOnScreen(all)), ElementsAre(5, 4, 2, 3, 1));
    EXPECT_THAT(idsOf(decomposeRules::heroesOnScreen(highStars)), ElementsAre(3, 1));
    EXPECT_THAT(idsOf(decomposeRules::heroesOnScreen(lowStars)), ElementsAre(4));
    EXPECT_THAT(idsOf(decomposeRules::heroesOnScreen(specialCards)), ElementsAre(5, 1));
    EXPECT_THAT(idsOf(decomposeRules::heroesInBag()), ElementsAre(4, 2, 3, 1));
}

TEST_F(MaterialRules, ListsOwnedMaterialsAndTheBestEquipmentFirst) {
    // A hero in the battle team and one on loan are no material, which leaves tansy, listed after
    // the items.
    own({{1, kinds::pip, 1, MercBaseInfo::BATTLE_TEAM}, {2, kinds::tansy, 1}, {3, kinds::quill, 1}});
    lendHero(3);
    hold({{3002, 1}, {3003, 1}});
    EXPECT_THAT(column(materialRules::ownedMaterials(0), &MercStuff2Vo::id), ElementsAre(3002, 3003, kinds::tansy));
    EXPECT_THAT(column(materialRules::ownedMaterials(2), &MercStuff2Vo::id), ElementsAre(3003));

    // The two 1001 are equal, so the higher world id comes first: 5 before 3. Item 77, with world
    // id 1, goes last.
    hold({{77, 1}, {1101, 1}, {1001, 1}, {1004, 1}, {1001, 1}});
    ItemList pieces;
    for (const auto& [worldId, item] : bag.baseDic)
        pieces.push_back(item);
    EXPECT_THAT(column(materialRules::bestEquipmentFirst(pieces), &ItemBase::world_id), ElementsAre(4, 5, 3, 2, 1));
}

class Materials : public GrowthWalk {
protected:
    // The veteran's spare heroes.
    static constexpr int zephyr = 19, quill = 26, bramble = 27, marina = 28, marina2 = 29, rusk = 30, tinTom = 31;

    void SetUp() override { login(Realm::veteran); }

    // The same notice opens and closes the bag, so a test must keep track of its state. The pause
    // lets the movement end before anything is tapped.
    void toggleBag() {
        GameDispatcher::sendNotify("MERC_SHOW_BAG");
        pass(700);
    }
    void tapEntry(int id) { tap("entry" + std::to_string(id)); }
    void showOnlyHighStars() {
        tap("_N_btn_choose");
        tap("_btn2");
        pass(100);
    }
    // Changes the hero on the server, which passes it on to the client by the time settle returns.
    // A missing hero throws at value().
    void change(int mercId, Int8 SCMD1500Info::*field, int value) {
        SCMD1500Info hero = heroes::find(game.session(), mercId).value();
        hero.*field = value;
        heroes::change(game.session(), hero);
        game.settle();
    }
    void lock(int mercId) { change(mercId, &SCMD1500Info::h_lock, 1); }
    std::vector<int> decomposed() { return expectSent(1523).as<CCMD1523>().a_mercList; }
    int owned(int cfgId) const { return YLStartManager::getInstance().get_num_by_cfg_id(cfgId); }

    YLCailiaoMgr& model = YLCailiaoMgr::getInstance();
};

// The veteran holds 25 of Marina's shards: 25 / 10 gives two sets and leaves 5. The next press is
// refused by the client, without a request.
TEST_F(Materials, TheBagComposesEveryFullSetAtOnce) {
    const int marinas = owned(kinds::marina);
    toggleBag();
    EXPECT_EQ(textOf("_N_label_des_2"), "集齐10个可合成");
    tap("_N_btn_compose");
    const auto request = expectSent(1215).as<CCMD1215>();
    EXPECT_EQ(request.a_id.value, marinaShard);
    EXPECT_EQ(request.b_num.value, 2);
    expectText("_txt2", "Marina");
    EXPECT_EQ(textOf("_txt3"), "×2");
    EXPECT_EQ(owned(kinds::marina), marinas + 2);

    tap("_txt2");
    EXPECT_EQ(view("described").t("_N_label_lv")->text(), "5/10");
    tap("_N_btn_compose");
    EXPECT_EQ(takeTip(), "碎片数量不足");
    EXPECT_FALSE(hasSent(1215));

    // With Marina's shards gone, the description moves to the next fragment, Zephyr's, which takes
    // 30.
    bag::take(game.session(), marinaShard, 5);
    expectText("_N_label_des_2", "集齐30个可合成");
}

TEST_F(Materials, EachAwardNamesWhatItsOwnOrderHasMade) {
    bag::give(game.session(), zephyrShard, 100);
    goTo(PopKey::YINGLING_CHIP);
    // Both orders are sent before the first answer arrives, so an award that named the latest
    // order would say Zephyr twice.
    game.setDelay(1000);
    tap(*view("fragment" + std::to_string(marinaShard)).q("_L_btn"));
    tap(*view("fragment" + std::to_string(zephyrShard)).q("_L_btn"));
    std::vector<std::string> named;
    EXPECT_TRUE(passUntil([&] {
        // One award is seen by many polls, so a name is added just when it differs from the last.
        if (isShown("_txt2") && (named.empty() || named.back() != textOf("_txt2")))
            named.push_back(textOf("_txt2"));
        return named.size() == 2;
    }));
    EXPECT_THAT(named, ElementsAre("Marina", "Zephyr"));
}

TEST_F(Materials, TheBagsButtonsWaitForSomethingToDescribe) {
    const auto areOn = [this] { return shown("_N_btn_detail")->touchable && shown("_N_btn_compose")->touchable; };
    // The veteran holds no fragments but these two, so their tab becomes empty.
    for (const int shard : {marinaShard, zephyrShard})
        bag::take(game.session(), shard, bag::count(game.session(), shard));
    toggleBag();
    EXPECT_FALSE(areOn());
    bag::give(game.session(), ruskShard);
    EXPECT_TRUE(passUntil(areOn));
}

TEST_F(Materials, TheBagReopensWhereItWasLeft) {
    toggleBag();
    tap("_N_bitmap_else");
    tapEntry(21);
    EXPECT_EQ(view("described").t("_N_label_lv")->text(), "2");
    const std::string description = textOf("_N_label_des_1");
    EXPECT_EQ(description, ItemManager::getInstance().get_cfg(3003)->desc());

    toggleBag();
    EXPECT_FALSE(isShown("_N_canvas_close"));
    toggleBag();
    EXPECT_EQ(textOf("_N_label_des_1"), description);
}

TEST_F(Materials, TheBagOpensTheHeroBookAndIsThereAgainAfterIt) {
    toggleBag();
    tap("_N_canvas_tujian");
    waitFor("chapter0");
    pass(700);
    tap("_N_close");
    pass(700);
    EXPECT_FALSE(isShown("chapter0"));
    tap("_N_btn_compose");
    expectText("_txt2", "Marina");
}

TEST_F(Materials, TheBagSelectsOrdinaryThreeStarHeroesAndSendsThemUnasked) {
    toggleBag();
    tap("_N_bitmap_yl");
    tapEntry(tinTom);
    EXPECT_EQ(textOf("_N_label_des_2"), "不可分解（星级小于3）");
    EXPECT_FALSE(isShown("_N_canvas_fjnum"));

    tap("_N_btn_select");
    // These are bramble, both marinas and rusk. quill and zephyr are precious and left to be
    // ticked by hand.
    EXPECT_EQ(textOf("_N_label_fjnum"), "4");
    tap("_N_btn_select");
    EXPECT_THAT(model._DecomposeArr, IsEmpty());
    tap("_N_btn_select");
    tapEntry(marina);
    // Of the four, marina has been unticked by hand, and rusk drops out through the lock without a
    // tap.
    lock(rusk);
    expectText("_N_label_fjnum", "2");

    tap("_N_btn_use_2");
    EXPECT_THAT(decomposed(), ElementsAre(bramble, marina2));
    EXPECT_EQ(textOf("_N_btn_select"), "全选三星");
    expectText("_txt2", "Tutor Shard");
    EXPECT_FALSE(isShown("entry" + std::to_string(bramble)));
}

TEST_F(Materials, PreciousHeroesAreAskedForAndCheckedAgainAtTheAnswer) {
    toggleBag();
    tap("_N_bitmap_yl");
    for (const int mercId : {quill, zephyr, marina})
        tapEntry(mercId);
    tap("_N_btn_use_2");
    tap("CANCEL");
    EXPECT_FALSE(hasSent(1523));

    // The ticks have outlasted the cancel, so nothing is tapped again. While the question stands,
    // zephyr is locked and quill joins a team, and both drop out of what is sent.
    tap("_N_btn_use_2");
    lock(zephyr);
    change(quill, &SCMD1500Info::d_chuzhan, MercBaseInfo::MATES);
    tap("OK");
    EXPECT_THAT(decomposed(), ElementsAre(marina));
}

TEST_F(Materials, TheDecomposeScreenKeepsItsTicksOverAHerosDetailsAndSharesThem) {
    lock(marina);
    goTo(PopKey::YINGLING_DECOMPOSE);
    showOnlyHighStars();
    EXPECT_EQ(textOf("_N_label_choose"), "Showing: 3 to 5 stars");
    EXPECT_FALSE(isShown("_select_decompose"));
    tap("hero28");
    EXPECT_EQ(takeTip(), LanguageConfig::Get(1680));
    tap("hero27");
    EXPECT_EQ(textOf("_N_label_num"), "当前选中:1人");

    // The portrait opens the hero's details and does not tick, so bramble stays the only one
    // ticked.
    tap(*view("hero29").q("portrait"));
    pass(700);
    tap("_N_BitmapEx_back");
    pass(700);
    EXPECT_THAT(model._DecomposeArr, ElementsAre(bramble));

    // Makes the bag open on the heroes, where the count of ticks shows.
    model._curTab = YLCailiaoMgr::HERO_TAB;
    toggleBag();
    EXPECT_EQ(textOf("_N_label_fjnum"), "1");
    toggleBag();

    // Leaving for another page clears the ticks, unlike a look at the details. The button then
    // sends an empty list.
    goTo(PopKey::YINGLING_CHIP);
    goTo(PopKey::YINGLING_DECOMPOSE);
    EXPECT_EQ(textOf("_N_label_num"), "当前选中:0人");
    tap("_N_btn_decompose");
    EXPECT_THAT(decomposed(), IsEmpty());
}

TEST_F(Materials, TheFragmentScreenComposesAndTheMaterialsScreenNamesSources) {
    goTo(PopKey::YINGLING_CHIP);
    EXPECT_FALSE(view("fragment3204").q("_L_btn")->visible());
    tap(*view("fragment3201").q("_L_btn"));
    expectText("_txt3", "×2");
    tap("_txt3");
    EXPECT_EQ(view("fragment3201").t("_L_num")->text(), "5/10");
    // With 5 of 10, Marina's fragment has lost its place among the complete ones and falls behind
    // Zephyr's.
    EXPECT_LT(shown("fragment3204")->y(), shown("fragment3201")->y());

    goTo(PopKey::YINGLING_STUFF);
    EXPECT_TRUE(isShown("material3001"));
    tap("_N_btn_choose");
    tap("_btn3");
    pass(100);
    EXPECT_FALSE(isShown("material3001"));
    tap(*view("material121").q("picture"));
    expectText("_N_name", "Mr Quill");
}

} // namespace
