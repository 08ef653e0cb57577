/*
 * Rolls the random attributes that gear and treasures carry, and adds them to their wearer's
 * values. New gear is rolled once, with dice of its own seeded by its world id; treasures reach
 * the same roll through callers of extras::roll, who may name types to keep. Each line stores its
 * type, its value, a quality to show and the highest value it could have had. When a hero's values
 * are worked out, the lines of worn gear are matched with the attribute table by type and added
 * under its keys.
 */
#include "practice/rules/extras.h"

#include "items/bag/ItemManager.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/items.h"

#include <algorithm>

namespace {

constexpr int mostExtras = 4, bestRoll = 5;

// The most that a treasure can have, for each of its extras, and gear, for a hundred levels.
struct Attribute {
    std::string_view key;
    int ofTreasure, ofGear;

    int type() const { return ItemManager::des_to_type(key); }
};
constexpr Attribute attributes[] = {{"hp", 150, 1000},   {"att", 25, 150},   {"def", 20, 100},      {"att_rate", 2, 10},
                                    {"def_rate", 2, 10}, {"hp_rate", 2, 10}, {"baoji_rate", 2, 10}, {"shanbi", 2, 10}};

bool isTreasure(const ItemCfg& row) {
    return row.type_1 == ItemType::TREASURE;
}

// A treasure's top grows with its number of extras: hp with four is 150 * 4 = 600. Gear's grows
// with its level: hp at level 50 is 500, and att_rate at level 5 would be 0 but is raised to 1.
int topOf(const Attribute& attribute, const ItemCfg& row, int count) {
    return isTreasure(row) ? attribute.ofTreasure * count : std::max(1, attribute.ofGear * row.level / 100);
}

const OnNewItem rollThoseOfGear([](Session&, SCMDItemBase& item) {
    if (bag::row(item.b_cfg_id.value).type_1 != ItemType::EQUIPMENT)
        return;
    Dice dice(item.a_world_id); // its own, or each find would turn the account's luck
    extras::roll(dice, item);
});

const OnHeroValues addThoseOfGear([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    for (const SCMDItemBase& gear : bag::itemsOn(session, static_cast<int>(hero.a_mercId), ItemType::EQUIPMENT))
        extras::addTo(bonus, gear);
});

} // namespace

void extras::roll(Dice& dice, SCMDItemBase& item, const std::set<int>& keptTypes) {
    // Lines take their attributes from the end of this shuffled list and remove them. With the
    // kept types gone from it beforehand, no type can come twice.
    std::vector<Attribute> unused(std::begin(attributes), std::end(attributes));
    std::erase_if(unused, [&](const Attribute& attribute) { return keptTypes.contains(attribute.type()); });
    dice.shuffle(unused);

    const ItemCfg& row = bag::row(item.b_cfg_id.value);
    // Quality 1 gives no extras, quality 3 gives two, and from quality 5 on it is four.
    const int count = std::clamp(row.quality - 1, 0, mostExtras);
    item.i_attri.resize(count);
    for (SCMDItemAttri& line : item.i_attri) {
        if (keptTypes.contains(line.type.value))
            continue;
        // The weights add up to 100, so the best roll of 5 comes in 6 of 100 cases. A top of 500
        // with a roll of 3 gives a value of 500 * 3 / 5 = 300.
        const int quality = 1 + dice.weighted({20, 35, 25, 14, 6}), top = topOf(unused.back(), row, count);
        const int shownQuality = isTreasure(row) ? quality : 0; // gear's are coloured by their type
        line = {unused.back().type(), std::max(1, top * quality / bestRoll), shownQuality, top};
        unused.pop_back();
    }
}

// A line whose type is not in the attribute table adds nothing.
void extras::addTo(heroes::Bonus& bonus, const SCMDItemBase& item) {
    for (const SCMDItemAttri& line : item.i_attri)
        for (const Attribute& attribute : attributes)
            if (attribute.type() == line.type.value)
                bonus.add(attribute.key, line.value.value);
}
