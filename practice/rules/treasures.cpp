// Treasures are fed and washed, and count in their wearer's values. Their fragments combine as gems do.
#include "net/records/treasures.h"
#include "items/bag/ItemManager.h"
#include "items/treasures/treasureRows.h"
#include "net/records/emblems.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/economy.h"
#include "practice/rules/extras.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"
#include "treasures/feeding/feedRules.h"

#include <set>

namespace {

// washPriceValue is a key into the system values, not the price itself.
constexpr int washStone = 8300, washPriceValue = 144;

const ItemCfg& rowOf(const SCMDItemBase& item) {
    return bag::row(item.b_cfg_id.value);
}

bool isTreasure(const ItemCfg& row) {
    return row.type_1 == ItemType::TREASURE && row.type_2 > 0; // an experience card has no slot
}

// Gives the experience needed to leave a level, or 0 where the table has no step, which strengthen
// takes for the top. The row is held by reference, so it must outlive the result.
feedRules::Steps stepsOf(const ItemCfg& row) {
    return [&row](int level) {
        const auto* step = sampleTables::find("LoadJIT/treasure_exp.xml", &TreasureExpCfg::id, level);
        return step ? step->need(row.type_2, row.quality) : 0;
    };
}

// A treasure passes on what was fed to it: its base value, its unspent experience and the steps
// already climbed. At level 3, with a base of 50, 30 unspent and steps of 100 and 200, that is
// 380. Gear has no steps to add.
int feedValue(const SCMDItemBase& item) {
    int value = rowOf(item).eat_exp + item.j_exp;
    for (int level = 1; isTreasure(rowOf(item)) && level < item.g_strong.value; ++level)
        value += stepsOf(rowOf(item))(level);
    return value;
}

// Judged by category alone, so experience cards, which isTreasure turns down, can be fed. Worn and
// locked pieces can't.
bool canBeFed(const SCMDItemBase& item) {
    const int category = rowOf(item).type_1;
    return (category == ItemType::EQUIPMENT || category == ItemType::TREASURE) && item.c_role_id == 0 &&
           item.e_state.value != ItemState::LOCKED;
}

// Has already refused the request when it returns nothing, so callers simply return.
std::optional<SCMDItemBase> treasureOrRefusal(Session& session, int worldId) {
    if (auto item = bag::find(session, worldId); item && isTreasure(rowOf(*item)))
        return item;
    session.refuse("That treasure is not in your bag.");
    return std::nullopt;
}

// The bag is changed first, so that the heroes' values are worked out from the new treasure.
void succeed(Session& session, const SCMDItemBase& treasure) {
    bag::change(session, treasure);
    heroes::pushValues(session);
    session.send(1222, SCMD1222{1});
}

const Rule strengthen(1241, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1241>();
    std::optional<SCMDItemBase> treasure = treasureOrRefusal(session, wish.a_id);
    if (!treasure)
        return;
    // Catches a piece that is named twice, which would otherwise count double. Until the whole
    // list has passed, nothing is changed, so one bad entry refuses it all.
    std::set<int> food;
    std::int64_t exp = treasure->j_exp;
    for (const SCMD1502Merc& entry : wish.b_list) {
        const std::optional<SCMDItemBase> item = bag::find(session, static_cast<int>(entry.a_mercId));
        if (!item || !canBeFed(*item) || item->a_world_id == wish.a_id || !food.insert(item->a_world_id).second)
            return session.refuse("One of these can't be fed to it.");
        exp += feedValue(*item);
    }
    const feedRules::Steps steps = stepsOf(rowOf(*treasure));
    // Starts from the present level with the unspent and the new experience together, and yields
    // the level reached and what is left over.
    const feedRules::Standing after = feedRules::walk(steps, {treasure->g_strong.value, exp});
    treasure->g_strong = after.lv;
    // Experience left over at the top level is dropped, as no step remains to spend it on.
    treasure->j_exp = steps(after.lv) > 0 ? static_cast<int>(after.exp) : 0;
    bag::discard(session, {food.begin(), food.end()});
    succeed(session, *treasure);
});

const Rule wash(1242, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1242>();
    std::optional<SCMDItemBase> treasure = treasureOrRefusal(session, wish.a_id);
    if (!treasure)
        return;
    std::set<int> locked;
    // A lock must match both type and value, so one that names an outdated value holds nothing.
    // Types are collected in a set, and two locked lines of the same type are charged as one.
    for (const SCMDItemAttri& line : treasure->i_attri)
        for (const CCMD1242Info& lock : wish.d_list)
            if (lock.a_id.value == line.type.value && lock.b_type.value == line.value.value)
                locked.insert(line.type.value);

    const bool withStone = wish.b_type.value == CCMD1242::WITH_STONES;
    if (withStone && bag::count(session, washStone) < 1)
        return session.refuse("You have no Refining Salt left.");
    const auto* locks =
        sampleTables::find("LoadJIT/treasure_lock_cost.xml", &TreasureLockCostCfg::id, static_cast<int>(locked.size()));
    // A stone replaces the price of the wash but not that of the locks. With locks at 20 and a
    // wash at 50, it costs 70 diamonds without a stone and 20 with one.
    const int price = (locks ? locks->cost : 0) + (withStone ? 0 : sampleTables::systemValue(washPriceValue));
    if (price > 0 && !purse::pay(session, Currency::diamonds, price))
        return;
    // Checked above but taken after the payment, so a payment that fails costs no stone.
    if (withStone)
        bag::take(session, washStone, 1);
    Dice dice = Dice::of(session);
    extras::roll(dice, *treasure, locked);
    succeed(session, *treasure);
});

// A new treasure gets its lines from the same roll as a wash, with nothing locked. The item is
// changed in place.
const OnNewItem firstLines([](Session& session, SCMDItemBase& item) {
    if (!isTreasure(rowOf(item)))
        return;
    Dice dice = Dice::of(session);
    extras::roll(dice, item);
});

void addTreasure(heroes::Bonus& bonus, const SCMDItemBase& treasure) {
    const ItemCfg& row = rowOf(treasure);
    const int level = treasure.g_strong.value;
    // Rows are chosen by slot and quality, and their value counts once per level: 12 at level 5
    // adds 60. Slots other than 1 and 2 raise hp.
    for (const auto& gain : sampleTables::kept<TreasureAttriCfg>("LoadJIT/treasure_attri.xml"))
        if (gain.id == row.type_2 && gain.quality == row.quality)
            bonus.add(row.type_2 == 1 ? "att" : row.type_2 == 2 ? "def" : "hp", gain.value * level);
    // Here the id is the item's own row, not its slot. Unlocks add up: with steps at levels 10 and
    // 20, a treasure of level 20 has both.
    for (const auto& unlock : sampleTables::kept<TreasureLockCfg>("LoadJIT/treasure_lock_attri.xml")) {
        if (unlock.id == row.id && unlock.level <= level) {
            bonus.add(unlock.type1, unlock.value1);
            bonus.add(unlock.type2, unlock.value2);
        }
    }
    extras::addTo(bonus, treasure);
}

const OnHeroValues wornTreasures([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    for (const SCMDItemBase& treasure : bag::itemsOn(session, static_cast<int>(hero.a_mercId), ItemType::TREASURE))
        addTreasure(bonus, treasure);
});

} // namespace
