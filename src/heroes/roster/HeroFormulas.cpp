/*
 * Computes growth, level caps, experience and combo choices from rows looked up in the base class,
 * keeping no state of its own. A hero leads to its template, and the template's star leads to the
 * breakthrough and experience rows. Questions about gained levels and the bar share one climb
 * through the experience table, so their answers agree. Sums that could exceed an int are made in
 * 64 bits and narrowed at the end.
 */
#include "heroes/roster/HeroFormulas.h"

#include "engine/base/numbers.h"
#include "engine/base/saturated.h"

#include <algorithm>
#include <set>

SCMD1501Info grownAttributes(const MercAttCfgVo& growth, double levels) {
    const auto grown = [&](int value, double factor) { return toInt32(roundHalfUp(value + factor * levels)); };
    SCMD1501Info values;
    values.h_att = grown(growth.attValue, growth.attFactor);
    values.i_def = grown(growth.defValue, growth.defFactor);
    values.d_hp = values.e_maxHp = grown(growth.hpValue, growth.hpFactor);
    return values;
}

// Growth counts from the template's `initLv`, not from level 0: with an `initLv` of 5, level 12
// means seven steps.
SCMD1501Info HeroFormulas::get_cfg_attri(int cfgId, int lv) {
    const MercInitCfgVo* kind = getMercInitCfgVo(cfgId);
    const MercAttCfgVo* growth = getAttCfgByMercId(cfgId);
    return kind && growth ? grownAttributes(*growth, static_cast<double>(lv) - kind->initLv) : SCMD1501Info();
}

// Adds the difference between template `mer2` at `lv2` and `mer1` at `lv1`. An attack of 150 where
// the tables say 100 before and 130 after becomes 180, so the extra 50 survive.
SCMD1501Info HeroFormulas::getAfterAttri(const SCMD1501Info& cmd, int lv1, int lv2, int mer1, int mer2) {
    const SCMD1501Info before = get_cfg_attri(mer1, lv1), after = get_cfg_attri(mer2, lv2);
    SCMD1501Info values;
    for (const auto field : {&SCMD1501Info::h_att, &SCMD1501Info::i_def, &SCMD1501Info::d_hp, &SCMD1501Info::e_maxHp})
        values.*field = saturated(std::int64_t{cmd.*field} + after.*field - before.*field);
    return values;
}

const MercTuPoCfgVo* HeroFormulas::breakthroughOf(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = getMercInitCfgVo(hero.mercCfgId);
    return kind ? getTpVoByStar(kind->star) : nullptr;
}

// A default of 40 and two breakthroughs of 5 each give 50.
int HeroFormulas::getLvLimit(const MercBaseInfo& hero) {
    const MercTuPoCfgVo* rule = breakthroughOf(hero);
    return rule ? saturated(rule->defaultLvLimit + std::int64_t{hero.tupoNum} * rule->lvGrap) : 0;
}

bool HeroFormulas::canRaiseLvLimit(const MercBaseInfo& hero) {
    const MercTuPoCfgVo* rule = breakthroughOf(hero);
    return rule && getLvLimit(hero) < rule->lvLimit;
}

int HeroFormulas::get_zz_cfgId(int cfgId, int lv) {
    std::set<int> passed; // a damaged table may lead round in a circle
    for (;;) {
        const MercInitCfgVo* kind = getMercInitCfgVo(cfgId);
        // The insertion comes last, so only templates that are really left are recorded. With
        // changes at levels 20 and 40, level 30 stops at the second template. An id without a row
        // is returned as it is.
        if (!kind || kind->zzId1 == 0 || lv < kind->zzLv || !passed.insert(cfgId).second)
            return cfgId;
        cfgId = kind->zzId1;
    }
}

const MercExpCfgVo* HeroFormulas::experienceOf(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = getMercInitCfgVo(hero.mercCfgId);
    return kind ? getExpCfgByMercIdAndLv(kind->star, hero.mercLv) : nullptr;
}

// A missing row looks like a need of 0, which the loops below take as the end of the table.
int HeroFormulas::needExp(int star, int lv) {
    const MercExpCfgVo* row = getExpCfgByMercIdAndLv(star, lv);
    return row ? row->needExp : 0;
}

int HeroFormulas::get_up_exp(const MercBaseInfo& hero) {
    const MercExpCfgVo* row = experienceOf(hero);
    return row ? saturated(std::int64_t{row->needExp} - hero.mercExp) : 0;
}

int HeroFormulas::calculate_eat_exp(const std::vector<MercBaseInfo>& food) {
    std::int64_t sum = 0;
    for (const MercBaseInfo& hero : food)
        if (const MercExpCfgVo* row = experienceOf(hero))
            sum += row->killExp;
    return saturated(sum);
}

// `takeExp` is the starting sum, to which the needs from `curLv` up to but not including `maxLv`
// are added: 30 with needs of 100 and 120 gives 250.
int HeroFormulas::calculate_exp_can_take(int star, int curLv, int maxLv, int takeExp) {
    std::int64_t sum = takeExp;
    for (int level = curLv; level < maxLv && needExp(star, level) > 0; ++level)
        sum += needExp(star, level);
    return saturated(sum);
}

// Pays for one level after another. From needs of 100 and 150, 175 experience buys one level and
// leaves a bar of 75/150, or 0.5. An exact payment climbs and leaves an empty bar; at `maxLv` what
// is left over is dropped.
HeroFormulas::Climb HeroFormulas::climb(int star, int lv, int maxLv, int exp) {
    int gained = 0;
    for (; lv + gained < maxLv; ++gained) {
        const int need = needExp(star, lv + gained);
        if (need <= 0)
            break;
        if (need > exp)
            return {gained, static_cast<double>(exp) / need};
        exp -= need;
    }
    return {gained, 0};
}

int HeroFormulas::calculate_up_lv(int star, int lv, int maxLv, int exp) {
    return climb(star, lv, maxLv, exp).levels;
}

double HeroFormulas::calculate_up_exp_scale(int star, int lv, int maxLv, int exp) {
    return climb(star, lv, maxLv, exp).bar;
}

std::vector<const MercComboVo*> HeroFormulas::getComboArr(int cfgId) {
    const MercInitCfgVo* kind = getMercInitCfgVo(cfgId);
    if (!kind)
        return {};
    const auto isOtherMainHero = [this, own = getCreatMain()](int identity) {
        return identity != own && std::ranges::count(getmainRoles(), identity) > 0;
    };
    // Table order decides which of several rows with the same members is kept: the earliest.
    std::vector<const MercComboVo*> kept;
    for (const MercComboVo& row : getComboCfg())
        if (std::ranges::count(row.role_arr, kind->mainId) > 0 && std::ranges::none_of(row.role_arr, isOtherMainHero) &&
            std::ranges::none_of(kept, [&](const MercComboVo* earlier) { return earlier->hasMembers(row.role_arr); }))
            kept.push_back(&row);
    return kept;
}

std::vector<const MercComboVo*> HeroFormulas::getComboArrUni() {
    std::set<std::string_view> names;
    std::vector<const MercComboVo*> firstRows;
    for (const MercComboVo& row : getComboCfg())
        if (names.insert(row.name).second)
            firstRows.push_back(&row);
    return firstRows;
}

// With grades 2, 4 and 5 in the table, a `star` of 4 picks 4 and a `star` of 3 picks 2. Of equal
// grades the first row wins.
const MercComboVo* HeroFormulas::get_current_combo(const std::vector<int>& members, int star) {
    const MercComboVo* best = nullptr;
    for (const MercComboVo& row : getComboCfg())
        if (row.star <= star && (!best || row.star > best->star) && row.hasMembers(members))
            best = &row;
    return best;
}

// Comparing the best row is enough, because nothing above `star` can be chosen over an exact
// match.
const MercComboVo* HeroFormulas::get_star_combo(const std::vector<int>& members, int star) {
    const MercComboVo* best = get_current_combo(members, star);
    return best && best->star == star ? best : nullptr;
}
