/*
 * Turns the server's tier tables into shared tier objects and answers questions about them and the
 * player's progress. Tables and progress are stored separately by kind and may arrive in either
 * order. The queries join the two by level, and while one is missing they give neutral values
 * instead of failing.
 */
#include "recharge/promotions/HappyChargeMgr.h"

#include "engine/base/findIn.h"
#include "engine/base/fraction.h"

#include <cmath>

namespace {

HappyChargeMgr::Tiers tiersOf(int kind, const List<SCMD4104Info>& entries) {
    HappyChargeMgr::Tiers tiers;
    for (const SCMD4104Info& entry : entries)
        tiers.push_back(std::make_shared<ChargeCfgVo>(ChargeCfgVo{kind, entry.a_tar, entry.b_cfg.value, entry.c_des,
                                                                  entry.d_career.value, entry.f_name, entry.g_num}));
    return tiers;
}

} // namespace

void HappyChargeMgr::setItems(const SCMD4104& record) {
    // Each list is replaced as a whole. An empty one still leaves an entry for its kind, so
    // isKnown counts the table as received.
    tiers[TYPE_FIRST_CHARGE] = tiersOf(TYPE_FIRST_CHARGE, record.a_firsh_charge_items);
    tiers[TYPE_RUNNING_CHARGE] = tiersOf(TYPE_RUNNING_CHARGE, record.b_charge_items);
    tiers[TYPE_RUNNING_CONSUMPTION] = tiersOf(TYPE_RUNNING_CONSUMPTION, record.c_consume_items);
}

HappyChargeMgr::Tiers HappyChargeMgr::getChargeCfgVoByType(int kind) const {
    const Tiers* found = findIn(tiers, kind);
    return found ? *found : Tiers();
}

HappyChargeMgr::Tiers HappyChargeMgr::getFirstChargeAwardByCareerId(int career) const {
    // This is a copy of the list, so the filter below leaves the stored one intact.
    Tiers gifts = getChargeCfgVoByType(TYPE_FIRST_CHARGE);
    std::erase_if(gifts, [career](const Tier& gift) { return gift->career != career && gift->career != 0; });
    return gifts;
}

HappyChargeMgr::Tiers HappyChargeMgr::getUnGetChargeVoByType(int kind) const {
    Tiers open;
    // Keeps what is not reached yet and what is open to claim. With five tiers, next level 4 and
    // level 2 open, it returns 2, 4 and 5. Without progress the next level is 0 and all tiers
    // stay. The loop ends at the null after the last tier.
    for (int level = 1; const Tier tier = getCfgVoByLev(level, kind); ++level)
        if (level >= nextLevel(kind) || canGet(level, kind))
            open.push_back(tier);
    return open;
}

HappyChargeMgr::Tier HappyChargeMgr::getCfgVoByLev(int level, int kind) const {
    const Tiers* list = findIn(tiers, kind);
    // Level 1 is index 0. Callers pass level 0 or one past the end on purpose and count on null.
    return list && level >= 1 && level <= std::ssize(*list) ? (*list)[level - 1] : nullptr;
}

int HappyChargeMgr::getCfgLev(const Tier& tier) const {
    for (int level = 1; const Tier listed = getCfgVoByLev(level, tier->type); ++level)
        if (listed == tier)
            return level;
    return 0;
}

bool HappyChargeMgr::canGet(int level, int kind) const {
    const SCMD4102* record = findIn(progress, kind);
    return record && level > 0 && std::ranges::any_of(record->d_gets, [level](const SCMD4102GetLev& open) {
               return open.a_lev.value == level;
           });
}

int HappyChargeMgr::claimableCount(int kind) const {
    const SCMD4102* record = findIn(progress, kind);
    return record ? static_cast<int>(record->d_gets.size()) : 0;
}

int HappyChargeMgr::nextLevel(int kind) const {
    const SCMD4102* record = findIn(progress, kind);
    return record ? record->c_nextlev.value : 0;
}

int HappyChargeMgr::remaining(int kind) const {
    const SCMD4102* record = findIn(progress, kind);
    return record ? record->b_remainCharge : 0;
}

// The share of the way from the last reached tier to the next. With amounts 100 and 300 and 50
// remaining, the span is 200 and the result is fraction(150, 200). Before the first tier the span
// starts at 0; without a next tier it is 0 and the bar counts as full.
double HappyChargeMgr::stepShare(int kind) const {
    const Tier next = getCfgVoByLev(nextLevel(kind), kind), last = getCfgVoByLev(nextLevel(kind) - 1, kind);
    const double span = next ? next->tag - (last ? last->tag : 0.0) : 0;
    return span > 0 ? fraction(std::abs(span - remaining(kind)), span) : 1;
}

std::int64_t HappyChargeMgr::missingFor(const ChargeCfgVo& tier) const {
    const Tier next = getCfgVoByLev(nextLevel(tier.type), tier.type);
    // With the next tier at 300 and 50 remaining, a tier at 500 lacks 500 - 300 + 50 = 250. The
    // sum is widened first so that it cannot overflow an int.
    return std::int64_t{tier.tag} - (next ? next->tag : 0) + remaining(tier.type);
}
