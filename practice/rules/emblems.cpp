// Emblems gain levels, ranks and stars, and count in their hero's values.
#include "net/records/emblems.h"
#include "emblems/emblems/EmblemMgr.h"
#include "emblems/emblems/emblemRules.h"
#include "engine/base/numbers.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/setBonus.h"
#include "practice/rules/upgradeCost.h"
#include "practice/sampleTables.h"

namespace {

// The bonus is in thousandths, like the rate. Failures raise it from 0 to 50, 100 and then 125,
// where it stays.
constexpr int perMille = 1000, rateForAFailure = 50, highestBonusRate = 125; // the record has a byte for it

// Null for a rank without a row. advance takes that as the end of the ranks, and wornEmblems hands
// it on to EmblemAtt::of.
const EmblemRankCfg* rankRow(int rank) {
    return sampleTables::find("LoadJIT/emblem_jinjie_info.xml", &EmblemRankCfg::id, rank);
}

// None, with the request refused, for anything else.
std::optional<SCMDItemBase> ownedEmblem(Session& session, int worldId) {
    const std::optional<SCMDItemBase> item = bag::find(session, worldId);
    if (item && bag::row(item->b_cfg_id.value).type_1 == ItemType::EMBLEM)
        return item;
    session.refuse("That emblem is not in your bag.");
    return std::nullopt;
}

// The bag comes first: wornEmblems works out the heroes' values from the emblems in it, so pushing
// earlier would send the old ones.
void store(Session& session, const SCMDItemBase& emblem) {
    bag::change(session, emblem);
    heroes::pushValues(session);
}

const Rule strengthen(1221, [](Session& session, const Request& request) {
    std::optional<SCMDItemBase> emblem = ownedEmblem(session, request.as<Int32>().value);
    if (!emblem)
        return;
    // The row belongs to the present level and holds the price of leaving it, so a level without a
    // row is the highest.
    const auto* cost = sampleTables::find("LoadJIT/emblem_strong_cost.xml", &EmblemCostCfg::id, emblem->g_strong.value);
    if (!cost)
        return session.refuse("This emblem has the highest level.");
    const int gold = cost->goldFor(bag::row(emblem->b_cfg_id.value).type_2);
    const bool isDiscounted = activities::isRunning(session, emblemRules::ACTIVITY_STRONG_DISCOUNT);
    if (!purse::pay(session, Currency::gold, isDiscounted ? emblemRules::discounted(gold) : gold))
        return;
    // Changes a copy of the item; nothing reaches the bag before store. All refusals come earlier,
    // so none leaves a half-made change.
    ++emblem->g_strong.value;
    store(session, *emblem);
});

const Rule advance(1222, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1222>();
    std::optional<SCMDItemBase> emblem = ownedEmblem(session, wish.a_id);
    if (!emblem)
        return;
    // Both are references into the copied emblem, so the changes below are what store writes back.
    int &rank = emblem->h_rank.value, &bonusRate = emblem->m_addrate.value;
    const EmblemRankCfg* terms = rankRow(rank);
    // The terms are those of the present rank, but the next must have a row as well, or a success
    // would lead to a rank that the tables don't know.
    if (!terms || !rankRow(rank + 1))
        return session.refuse("This emblem has the highest rank.");
    const bool isProtected = wish.b_protect.value != 0;
    // Protection adds its crystals to the price of items, and is paid for whether the attempt
    // succeeds or fails.
    const UpgradeCost cost{.itemId = terms->cost_item,
                           .count = terms->cost_num,
                           .diamondsEach = terms->cost,
                           .crystals = isProtected ? terms->protect_cost : 0};
    if (!cost.pay(session, wish.c_buy.value != 0))
        return;

    // Rounded because a decimal fraction times 1000 can land just under the whole number, and
    // cutting it off would lose a thousandth.
    const int rate = roundHalfUp(terms->success_rate * perMille);
    // With a rate of 300 and a bonus of 100, a draw below 400 succeeds, which is 40 per cent.
    const bool succeeds = Dice::of(session).below(perMille) < rate + bonusRate;
    // A failure costs a rank unless it was protected. The bonus grows after either kind of failure
    // and starts again from 0 after a success.
    rank += succeeds ? 1 : isProtected ? 0 : -1;
    if (rate < perMille) // a sure success needs no bonus
        bonusRate = succeeds ? 0 : std::min(bonusRate + rateForAFailure, highestBonusRate);
    store(session, *emblem);
    session.send(1222, SCMD1222{succeeds ? 1 : 0});
});

const Rule starUp(1224, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1224>();
    std::optional<SCMDItemBase> emblem = ownedEmblem(session, wish.a_id);
    if (!emblem)
        return;
    const auto* terms = sampleTables::find("LoadJIT/emblem_upstar.xml", &EmblemUpstarCfg::id, emblem->b_cfg_id.value);
    // A next_id of 0 marks the last star. The emblem must also have reached the level that the row
    // asks for.
    if (!terms || terms->next_id == 0 || emblem->g_strong.value < terms->need_lv)
        return session.refuse("This emblem can't gain a star.");
    if (!UpgradeCost{terms->stuff_id, terms->num, terms->cost}.pay(session, wish.b_buy.value != 0))
        return;
    // A star is a different item row, so only the row's id changes, while the level, the rank and
    // the bonus rate stay with the emblem.
    emblem->b_cfg_id = terms->next_id;
    store(session, *emblem);
});

// One level for each emblem worn, as setBonus::addTo takes this function to learn what counts
// towards the sets.
std::vector<int> levelsWorn(Session& session, int mercId) {
    std::vector<int> levels;
    for (const SCMDItemBase& emblem : bag::itemsOn(session, mercId, ItemType::EMBLEM))
        levels.push_back(emblem.g_strong.value);
    return levels;
}

const OnHeroValues wornEmblems([](Session& session, const SCMD1500Info& hero, heroes::Bonus& bonus, SCMD1501Info&) {
    for (const SCMDItemBase& emblem : bag::itemsOn(session, static_cast<int>(hero.a_mercId), ItemType::EMBLEM)) {
        if (const auto* row = sampleTables::find("LoadJIT/emblem_info.xml", &EmblemCfg::id, emblem.b_cfg_id.value)) {
            // The item row, the level and the rank together give one attribute and its value.
            const EmblemAtt gain = EmblemAtt::of(*row, emblem.g_strong.value, rankRow(emblem.h_rank.value));
            bonus.add(gain.type, gain.value);
        }
    }
    // Built on the first call and then shared by all sessions, since the table is the same for
    // everyone.
    static const auto& sets =
        forever(new SetBonusTable(sampleTables::rows<EmblemActiveVo>("LoadJIT/emblem_active.xml")));
    setBonus::addTo(bonus, session, hero, sets, &levelsWorn);
});

} // namespace
