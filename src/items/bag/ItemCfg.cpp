/*
 * Builds an item kind from its table row and derives its icon path and display text. The row names
 * up to two attributes by key word, and from turns these into fixed fields.
 */
#include "items/bag/ItemCfg.h"

#include "core/assets/heroPictures.h"
#include "items/bag/ItemOriCfg.h"

namespace {

void setFixedAttribute(ItemCfg& item, std::string_view keyWord, int value) {
    constexpr std::pair<std::string_view, int ItemCfg::*> fields[] = {
        {"att", &ItemCfg::att},
        {"def", &ItemCfg::def},
        {"hp", &ItemCfg::hp},
        {"shanbi", &ItemCfg::shanbi},
        {"baoji_rate", &ItemCfg::baoji_rate},
        {"baoji_times", &ItemCfg::baoji_times},
    };
    // The key word picks the member to write through a member pointer; a word that is not listed
    // changes nothing.
    for (const auto& [name, field] : fields)
        if (name == keyWord)
            item.*field = value;
}

} // namespace

ItemCfg ItemCfg::from(const ItemOriCfg& row) {
    ItemCfg item{.id = row.id,
                 .name = row.name,
                 .item_icon = row.item_icon,
                 .role_icon = row.role_icon,
                 .describe = row.describe,
                 .quality = row.quality,
                 .level = row.level,
                 .type_1 = row.type_1,
                 .type_2 = row.type_2,
                 .career = row.career,
                 .silver = row.silver,
                 .min_price = row.min_price,
                 .is_stack = row.is_stack,
                 .effect = row.effect,
                 .use_effect = row.use_effect,
                 .combine = row.combine,
                 .sort = row.sort,
                 .eat_exp = row.eat_exp,
                 .showType = row.showType,
                 .role_cfg = row.role_cfg,
                 .show_tujian = row.show_tujian};
    // Each call assigns and does not add, so if both pairs name the same attribute the second
    // value stands.
    setFixedAttribute(item, row.type1, row.value1);
    setFixedAttribute(item, row.type2, row.value2);
    return item;
}

std::string ItemCfg::IconPath() const {
    // A hero's head wins over the item's own picture; without one, item_icon 1203 gives
    // "Assets/GoodsIcon/1203.png".
    return role_icon > 0 ? heroPictures::head(role_icon) : "Assets/GoodsIcon/" + std::to_string(item_icon) + ".png";
}

std::string ItemCfg::desc() const {
    // The table stores a break as two characters, a backslash and an n.
    constexpr std::string_view storedBreak = "\\n";
    std::string text = describe;
    // The search goes on from the replaced spot; the new line break cannot match again, so the
    // loop ends.
    for (auto at = text.find(storedBreak); at != text.npos; at = text.find(storedBreak, at))
        text.replace(at, storedBreak.size(), "\n");
    return text;
}
