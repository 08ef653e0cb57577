// Gear is appraised and takes runes, which count in its wearer's values, as does an active word.
#include "net/records/treasures.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/upgradeCost.h"
#include "practice/sampleTables.h"

#include <limits>

namespace {

constexpr int appraisalItemValue = 206, appraisalPriceValue = 207;
constexpr int fewestSlots = 3, mostSlots = 6, colours = 3;

// One row of a rune word. Rows may share an id, and addRunes counts each one whose level is
// reached.
struct RuneWordEffect {
    int id = 0, lv = 0;
    std::string type;
    int value = 0;
};
BOOST_DESCRIBE_STRUCT(RuneWordEffect, (), (id, lv, type, value))

const std::vector<RuneWordEffect>& effects() {
    return sampleTables::kept<RuneWordEffect>("LoadJIT/rune.xml");
}

// On nullopt the refusal is already sent, so callers just return. The piece comes by value: a rule
// edits its own copy and hands it to bag::change.
std::optional<SCMDItemBase> gearOrRefusal(Session& session, int worldId) {
    if (auto item = bag::find(session, worldId); item && bag::row(item->b_cfg_id.value).type_1 == ItemType::EQUIPMENT)
        return item;
    session.refuse("Put on a piece of gear first.");
    return std::nullopt;
}

// Paying is the last step that can fail, so a refused request costs nothing.
const Rule appraise(1245, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1245>();
    std::optional<SCMDItemBase> gear = gearOrRefusal(session, wish.a_id);
    if (!gear)
        return;
    // Having slots is the mark of an appraised piece, so its colours and word are rolled once.
    if (!gear->k_runes.empty())
        return session.refuse("That piece has its slots already.");
    const UpgradeCost lens{sampleTables::systemValue(appraisalItemValue), 1,
                           sampleTables::systemValue(appraisalPriceValue)};
    if (!lens.pay(session, wish.b_auto_by.value != 0))
        return;
    Dice dice = Dice::of(session);
    gear->k_runes.resize(dice.between(fewestSlots, mostSlots));
    // The colour is what setRune later compares with a rune's quality. The new slots hold no rune
    // yet.
    for (SCMDItemRune& slot : gear->k_runes)
        slot.a_quality = dice.between(1, colours);
    // The pick is among rows, not words, so an id with several rows has several chances.
    gear->l_runecombo = dice.pick(effects()).id;
    bag::change(session, *gear);
});

const Rule setRune(1246, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1246>();
    std::optional<SCMDItemBase> gear = gearOrRefusal(session, wish.a_id);
    if (!gear)
        return;
    const ItemCfg* rune = bag::findRow(wish.b_Rune.value);
    if (!rune || rune->type_1 != ItemType::RUNE || bag::count(session, rune->id) < 1)
        return session.refuse("That rune is not in your bag.");
    // The first slot that matches the rune's quality and holds 0, the sign of an empty slot, is
    // used. A filled slot is never overwritten.
    const auto slot = std::ranges::find_if(gear->k_runes, [&](const SCMDItemRune& each) {
        return each.a_quality.value == rune->quality && each.b_value.value == 0;
    });
    if (slot == gear->k_runes.end())
        return session.refuse("This piece has no free slot of that colour.");
    slot->b_value = rune->id;
    bag::take(session, rune->id, 1);
    bag::change(session, *gear);
    heroes::pushValues(session);
});

// Shares its request record with setRune, but here b_Rune is a slot's number counted from 1, not a
// rune's id.
const Rule takeRuneOut(1247, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1246>();
    std::optional<SCMDItemBase> gear = gearOrRefusal(session, wish.a_id);
    if (!gear)
        return;
    // Slot 1 becomes index 0, and a 0 becomes -1, which the range check refuses before the slot is
    // read.
    const int index = wish.b_Rune.value - 1;
    if (index < 0 || index >= std::ssize(gear->k_runes) || gear->k_runes[index].b_value.value == 0)
        return session.refuse("That slot is empty.");
    // The exchange empties the slot and yields the old rune id in one step. The slot keeps its
    // colour.
    bag::give(session, std::exchange(gear->k_runes[index].b_value, 0).value);
    bag::change(session, *gear);
    heroes::pushValues(session);
});

const OnItemSold giveRunesBack([](Session& session, const SCMDItemBase& item) {
    for (const SCMDItemRune& slot : item.k_runes)
        if (const ItemCfg* rune = bag::findRow(slot.b_value.value))
            bag::give(session, rune->id);
});

// Each rune adds its own values, while the word depends on the weakest slot. With rune levels 3, 2
// and 4 the lowest is 2, so the word's rows of lv 1 and 2 count and one of lv 3 doesn't. An empty
// slot counts as level 0.
void addRunes(heroes::Bonus& bonus, const SCMDItemBase& gear) {
    int lowestLevel = std::numeric_limits<int>::max();
    for (const SCMDItemRune& slot : gear.k_runes) {
        const ItemCfg* rune = bag::findRow(slot.b_value.value);
        lowestLevel = std::min(lowestLevel, rune ? rune->level : 0);
        if (rune) {
            bonus.add("att", rune->att);
            bonus.add("def", rune->def);
            bonus.add("hp", rune->hp);
        }
    }
    for (const RuneWordEffect& effect : effects())
        if (effect.id == gear.l_runecombo.value && effect.lv <= lowestLevel)
            bonus.add(effect.type, effect.value);
}

const OnHeroValues wornRunes([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    for (const SCMDItemBase& gear : bag::itemsOn(session, static_cast<int>(hero.a_mercId), ItemType::EQUIPMENT))
        addRunes(bonus, gear);
});

} // namespace
