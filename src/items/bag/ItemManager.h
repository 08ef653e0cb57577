// The bag, the item tables and the texts of attributes; one for the whole run. Only `ItemController` changes the bag.
// Lists come by ascending world id, and leave out items that the table doesn't know.
#pragma once

#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "items/bag/ItemBase.h"
#include "items/bag/ItemCfg.h"
#include "items/bag/ItemOriCfg.h"
#include "items/bag/itemRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <functional>
#include <map>

struct ColorLine {
    std::string text;
    std::uint32_t color = 0;

    bool operator==(const ColorLine&) const = default;
};

class ItemManager : public Model<ItemManager> {
public:
    using Lines = std::vector<SCMDItemAttri>;
    using Slots = std::map<int, ItemRef>; // by position, from 1; a second item of one slot stands at the next

    ItemManager();

    ItemRef get_item_by_id(int worldId) const;
    const ItemCfg* get_cfg(int cfgId);
    std::vector<const ItemCfg*> get_equip_cfg(int minLv, int maxLv);
    int get_attri_quality(int type);
    const std::vector<ItemChangeVo>& get_change_item(int kind); // by offer id

    // For grids: filled up to whole rows with empty cells. Unworn items only, but for gems and `get_cp_runes`.
    ItemList get_equipments();
    ItemList get_treasure(bool hasExpCard = false);
    ItemList get_treasure_and_equipments();
    ItemList get_strongItems(); // what may be fed to a treasure
    ItemList get_runes();
    ItemList get_cp_runes();
    ItemList get_jewel();
    ItemList get_jewel2();
    ItemList get_emblem();
    ItemList get_fairys();
    ItemList get_fairys2();
    ItemList get_fairys_no_exp();

    // Without empty cells. Worn items too, but for `getCanSellItem`.
    ItemList get_equipments_2();
    ItemList getCanSellItem();
    ItemList get_else_items();
    ItemList get_jewel_under_lv(int lv);
    ItemList get_rune_under_lv(int lv);

    Slots get_role_equipments(int mercId);
    Slots get_role_emblems(int mercId);
    Slots get_role_treasure_only(int mercId);
    ItemList get_role_fairys(int mercId); // by rank
    ItemRef get_role_equipment(int mercId, int slot, int career);
    ItemRef get_role_fairy_by_type(int mercId, int type);

    int get_new_num();   // unworn equipment and treasures with the new mark
    int get_t_new_num(); // the treasures among them
    int get_num_by_type(int type_1, int type_2);
    int get_num_by_cfg_id(int cfgId) const;

    // An unknown key word is type 0, and an unknown type has empty texts.
    static int des_to_type(std::string_view keyWord);
    static std::string get_attri_name(const SCMDItemAttri& line);
    static std::string get_attri_format(const Lines& lines);   // side by side
    static std::string get_attri_format_2(const Lines& lines); // the second wording, a line each
    static std::string get_attri_format_3(std::string_view keyWord, int value);
    static std::string get_attri_top_format(int type, int top);
    std::vector<ColorLine> get_color_attri_format(const Lines& lines);
    std::vector<ColorLine> get_color_attri_format_with_top(const Lines& lines);

    // The newest attribute that a treasure has unlocked, then the locked ones; or the one line that matters most.
    std::vector<ColorLine> get_treasure_color_attri_format(int strong, const std::vector<TreasureLockCfg>& rows);
    std::vector<ColorLine> get_treasure_color_attri_format_one(int strong, const std::vector<TreasureLockCfg>& rows);

    ForLogin<std::map<int, ItemRef>> baseDic; // by world id; each login brings the whole bag

private:
    ItemList matching(const std::function<bool(const ItemBase&, const ItemCfg&)>& matches);
    ItemList allOf(int category);
    ItemList wornBy(int mercId, int category);
    Slots slotsOf(const ItemList& worn);
    ItemList filled(ItemList items, std::size_t minimum, std::size_t perRow) const;

    Table<ConfigDictionary<ItemOriCfg>> storedRows;
    std::map<int, ItemCfg> rows; // those that were asked for
    Table<std::map<int, ItemAttriCfg>> attributeQualities;
    Table<std::map<int, std::vector<ItemChangeVo>>> offers; // by kind
    ItemList emptyCells;
};
