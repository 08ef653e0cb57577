/*
 * Fills the client's bag directly, without a server, and checks how ItemManager filters, orders,
 * counts and words what is in it. Items get world ids in the order they are added, so an expected
 * list can be written as plain numbers. Other tests ask the config tables, whose rows supply the
 * names, pictures and attributes behind the answers.
 */
#include "items/bag/ItemManager.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "engine/files/Folders.h"
#include "items/treasures/TreasureMgr.h"
#include "support/LoopTest.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace {

using testing::AllOf;
using testing::Each;
using testing::ElementsAre;
using testing::Field;
using testing::IsEmpty;
using testing::SizeIs;

constexpr int sword = 1002, bow = 1004, hat = 1201, pack = 2001, ore = 3001, chip = 4001, gem = 4002, emblem = 5001;
constexpr int fairy = 6001, grub = 6100, horn = 8001, expCard = 8100, rune = 9001, unknown = 32000;

struct Bag : LoopTest {
    // Each copy is an object of its own with the next world id; an id set by the caller is
    // overwritten. Clearing baseDic does not restart the numbers.
    void add(ItemBase item, int count = 1) {
        while (count-- > 0) {
            item.world_id = ++lastId;
            bag.baseDic[lastId] = std::make_shared<ItemBase>(item);
        }
    }

    static std::vector<int> ids(const ItemList& items) {
        std::vector<int> worldIds;
        for (const ItemRef& item : items)
            if (!item->isEmptyCell())
                worldIds.push_back(item->world_id);
        return worldIds;
    }

    ItemManager& bag = ItemManager::getInstance();
    int lastId = 0;
};

TEST(ItemRows, SpellOutTheirAttributesPictureAndDescription) {
    ItemCfg row = ItemCfg::from(
        {.item_icon = 201, .describe = "a\\nb\\n", .type1 = "def", .value1 = 2, .type2 = "mp", .value2 = 7});
    EXPECT_THAT((std::array{row.att, row.def, row.hp, row.mp, row.is_use}), ElementsAre(0, 2, 0, 0, 1));
    EXPECT_EQ(row.desc(), "a\nb\n");
    EXPECT_EQ(row.IconPath(), "Assets/GoodsIcon/201.png");

    // Naming one attribute twice keeps the later value, 9 and not 5 + 9. A role_icon goes before
    // an item_icon.
    row = ItemCfg::from({.item_icon = 201, .role_icon = 3, .type1 = "att", .value1 = 5, .type2 = "att", .value2 = 9});
    EXPECT_EQ(row.att, 9);
    EXPECT_EQ(row.IconPath(), "Assets/ModelPic/Player/Head/3.png");
}

TEST_F(Bag, EveryItemOfTheSampleHasItsPicture) {
    int rows = 0;
    for (int id = 1; id < 1 << 15; ++id) {
        if (const ItemCfg* row = bag.get_cfg(id)) {
            EXPECT_TRUE(std::filesystem::exists(Folders::getInstance().install + row->IconPath())) << row->name;
            ++rows;
        }
    }
    // get_cfg gives null for ids without a row, so with no table loaded the loop would check
    // nothing and pass.
    EXPECT_GT(rows, 30);
}

TEST_F(Bag, GridsComeInWholeRowsWithTheEmptyCellsLast) {
    // Rows hold four cells and this grid has at least twelve: 13 pieces need a fourth row, so 16
    // cells, and 41 need 44. Filler cells have world id -1 and stand last.
    for (const auto& [pieces, cells] : {std::pair{0u, 12u}, {5, 12}, {12, 12}, {13, 16}, {16, 16}, {41, 44}}) {
        bag.baseDic.clear();
        add({.cfg_id = sword}, pieces);
        const ItemList list = bag.get_equipments();
        ASSERT_EQ(list.size(), cells) << pieces;
        for (std::size_t i = 0; i < cells; ++i)
            EXPECT_EQ(list[i]->world_id == -1, i >= pieces) << i << " of " << pieces;
    }
    add({.cfg_id = rune}, 7);
    add({.cfg_id = rune, .role_id = 1}, 4);
    EXPECT_EQ(bag.get_runes().size(), 8u);
    EXPECT_EQ(bag.get_cp_runes().size(), 15u);
}

TEST_F(Bag, EachListTakesItsOwnItemsAndSkipsUnknownOnes) {
    add({.cfg_id = sword, .state = ItemState::NEW, .stack_num = 1});
    add({.cfg_id = sword, .role_id = 7, .state = ItemState::NEW, .stack_num = 1});
    add({.cfg_id = bow, .state = ItemState::LOCKED, .stack_num = 1});
    for (const int cfgId : {horn, expCard, unknown, chip, gem, emblem, fairy, grub, rune, pack, ore}) // 4 to 14
        add({.cfg_id = cfgId, .state = ItemState::NEW, .stack_num = 5});

    // Item 6 has no row and turns up in no list. The worn sword, 2, is only in get_equipments_2;
    // the locked bow, 3, is missing from get_strongItems.
    const std::pair<ItemList, std::vector<int>> lists[] = {
        {bag.get_equipments(), {1, 3}},
        {bag.get_equipments_2(), {1, 2, 3}},
        {bag.get_treasure(), {4}},
        {bag.get_treasure(true), {4, 5}},
        {bag.get_strongItems(), {1, 4, 5}},
        {bag.get_treasure_and_equipments(), {1, 3, 4}},
        {bag.get_jewel(), {7, 8}},
        {bag.get_jewel_under_lv(1), {7}},
        {bag.get_emblem(), {9}},
        {bag.get_fairys(), {10, 11}},
        {bag.get_fairys_no_exp(), {10}},
        {bag.get_else_items(), {12, 13, 14}},
    };
    for (const auto& list : lists)
        EXPECT_EQ(ids(list.first), list.second) << "list " << &list - lists;
    EXPECT_EQ(bag.get_new_num(), 2);
    EXPECT_EQ(bag.get_t_new_num(), 1);
    EXPECT_EQ(bag.get_num_by_cfg_id(sword), 2);
    EXPECT_EQ(bag.get_num_by_type(ItemType::GEM, 1), 10);
}

TEST_F(Bag, WornItemsStandAtTheirSlotsAndFairiesByRank) {
    add({.cfg_id = hat, .role_id = 7}, 3);
    add({.cfg_id = bow, .role_id = 7});
    add({.cfg_id = sword, .role_id = 8});
    std::map<int, int> worn;
    for (const auto& [position, item] : bag.get_role_equipments(7))
        worn[position] = item->world_id;
    // The bow stands at 1. Of the three hats the first stands at 3 and the third at 4, while the
    // second does not appear; the sword belongs to hero 8.
    EXPECT_EQ(worn, (std::map<int, int>{{1, 4}, {3, 1}, {4, 3}}));
    EXPECT_TRUE(bag.get_role_equipment(7, 1, 4));
    EXPECT_FALSE(bag.get_role_equipment(7, 1, 0));

    for (const int rank : {888, 2, 10})
        add({.cfg_id = fairy, .role_id = 7, .rank = rank});
    // Rising rank, compared as numbers: 2, 10, 888, which were added as items 7, 8 and 6.
    EXPECT_THAT(ids(bag.get_role_fairys(7)), ElementsAre(7, 8, 6));
}

TEST_F(Bag, AnswersFromItsTables) {
    EXPECT_THAT(bag.get_equip_cfg(105, 105), ElementsAre(Field(&ItemCfg::id, 1007), Field(&ItemCfg::id, 1204)));
    EXPECT_THAT(bag.get_change_item(2), AllOf(SizeIs(7), Each(Field(&ItemChangeVo::type, 2))));
    EXPECT_TRUE(std::ranges::is_sorted(bag.get_change_item(2), {}, &ItemChangeVo::id));
    EXPECT_THAT(bag.get_change_item(9), IsEmpty());
    EXPECT_EQ(bag.get_attri_quality(2), 0);
    EXPECT_THAT(TreasureMgr::getInstance().getLvAttriCfg(1, 3), testing::Pointee(Field(&TreasureAttriCfg::value, 21)));
    EXPECT_FALSE(TreasureMgr::getInstance().getLvAttriCfg(1, 7));
}

TEST_F(Bag, WordsEachKindOfAttribute) {
    const auto text = &LanguageConfig::Get;
    // line is the wording of get_attri_format_3 and second that of get_attri_format_2, whose text
    // ids lie 24 higher, as 418 and 442 do; top words the highest value. An unknown word like luck
    // gives empty texts, though get_attri_format_2 still adds its line break.
    const struct {
        const char* keyWord;
        std::string line, second, top;
    } cases[] = {
        {"hp", "HP+20", "HP+20", "+50"},
        {"att", text(418) + "+20", text(442) + "+20", "+50"},
        {"baoji", text(422) + "+20%", text(446) + "+20%", "+50%"},
        {"mp_rate", "MP+20%", "MP+20%", "MP+50%"},
        {"cd_reduce", text(428) + "-20%", text(452) + "-20%", "-50%"},
        {"hp_1", text(435) + "20", text(459) + "20", "50"},
        {"baoji_times", text(441) + "+20%", text(465) + "+20%", "50%"},
        {"luck", "", "", ""},
    };
    for (const auto& c : cases) {
        const int type = ItemManager::des_to_type(c.keyWord);
        EXPECT_EQ(ItemManager::get_attri_format_3(c.keyWord, 20), c.line);
        EXPECT_EQ(ItemManager::get_attri_format_2({{type, 20}}), c.second + "\n");
        EXPECT_EQ(ItemManager::get_attri_top_format(type, 50), c.top);
    }

    // Each line has a type, a value, the number that picks the colour, and the highest value. Type
    // 29 has no wording and leaves nothing behind. A colour number of 0 gives StarColor(2) in the
    // plain list but StarColor(0) in the one with the top value.
    const ItemManager::Lines lines{{1, 5, 0, 9}, {12, 3, 6, 4}, {29, 1}};
    EXPECT_EQ(ItemManager::get_attri_format(lines), "HP+5  HP+3%  ");
    EXPECT_EQ(bag.get_color_attri_format(lines)[0], (ColorLine{"HP+5", Color::StarColor(2)}));
    EXPECT_EQ(bag.get_color_attri_format(lines)[1].color, Color::StarColor(6));
    EXPECT_EQ(bag.get_color_attri_format_with_top(lines)[0], (ColorLine{"HP+5 (最高+9)", Color::StarColor(0)}));
}

TEST_F(Bag, ATreasureShowsItsNewestAttributeAndTheLockedOnes) {
    // A first type of "0" stands for none, so the second pair supplies the attribute of level 3.
    const std::vector<TreasureLockCfg> rows{{.level = 3, .type1 = "0", .type2 = "hp", .value2 = 1},
                                            {.level = 6, .type1 = "hp", .value1 = 2},
                                            {.level = 9, .type1 = "hp", .value1 = 3}};
    const auto open = [](int n) { return ColorLine{"HP+" + std::to_string(n), Color::StarColor(2)}; };
    const auto locked = [&](int n) {
        return ColorLine{open(n).text + "(" + std::to_string(3 * n) + LanguageConfig::Get(691) + ")", 0xAAAAAA};
    };
    // Level 5 has reached only the row of level 3. At 6 the second row opens on its very level and
    // replaces the first. Rows not yet open follow in grey with the level they need, which for the
    // nth row is 3 * n.
    EXPECT_THAT(bag.get_treasure_color_attri_format(5, rows), ElementsAre(open(1), locked(2), locked(3)));
    EXPECT_THAT(bag.get_treasure_color_attri_format(6, rows), ElementsAre(open(2), locked(3)));
    // With nothing open yet, the single line shows the next locked row.
    EXPECT_THAT(bag.get_treasure_color_attri_format_one(1, rows), ElementsAre(locked(1)));
    EXPECT_THAT(bag.get_treasure_color_attri_format_one(8, rows), ElementsAre(open(2)));
    EXPECT_THAT(bag.get_treasure_color_attri_format_one(8, TreasureMgr::getInstance().getLockCfgArr(sword)), IsEmpty());
}

} // namespace
