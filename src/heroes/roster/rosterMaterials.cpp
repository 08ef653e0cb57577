// What `YLStartManager` knows of its heroes as material for each other's growth.
#include "heroes/roster/YLShengJiMrg.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/sources/GuildSource.h"

#include <algorithm>

namespace {

// Free means on the bench and not lent through the guild. The counts below share this test, so a
// new way of tying a hero up belongs here.
bool isFree(const MercBaseInfo& hero) {
    return hero.isChuZhan == MercBaseInfo::BENCH && !GuildSource::isLent(hero.mercId);
}

} // namespace

int YLStartManager::get_num_by_cfg_id_no_loan_or_battle(int cfgId) const {
    return static_cast<int>(std::ranges::count_if(getMercArrByMercCfgId(cfgId), isFree));
}

int YLStartManager::get_num_by_cfg_id_no_loan_or_battle_lock(int cfgId) const {
    return static_cast<int>(std::ranges::count_if(
        getMercArrByMercCfgId(cfgId), [](const MercBaseInfo& hero) { return isFree(hero) && hero.isLock == 0; }));
}

// Adds up the free heroes over the template ids that `getgetZuanZhiIds` gives for this one. Locked
// heroes count here, unlike in the variant below.
int YLStartManager::get_stuff_num_by_cfg(int cfgId) const {
    int count = 0;
    for (const int alike : getgetZuanZhiIds(cfgId))
        count += get_num_by_cfg_id_no_loan_or_battle(alike);
    return count;
}

int YLStartManager::get_stuff_num_by_cfg_noLock(int cfgId) const {
    int count = 0;
    for (const int alike : getgetZuanZhiIds(cfgId))
        count += get_num_by_cfg_id_no_loan_or_battle_lock(alike);
    return count;
}

// Ids that no longer name an owned hero are skipped, while an id given twice is counted twice.
int YLStartManager::get_exp_eat(const std::vector<int>& mercIds) {
    std::vector<MercBaseInfo> food;
    for (const int mercId : mercIds)
        if (const MercBaseInfo* hero = getBaseInfoByMercId(mercId))
            food.push_back(*hero);
    return calculate_eat_exp(food);
}

// The main hero takes the fixed list; another hero takes the single template named by the rule for
// its star, or nothing when that star has no rule.
std::vector<int> YLStartManager::breakthroughMaterialsOf(const MercInitCfgVo& kind) {
    if (isMainHero(kind))
        return getmainTpRoles();
    const MercTuPoCfgVo* rule = getTpVoByStar(kind.star);
    return rule ? std::vector{rule->tpId} : std::vector<int>();
}

bool YLStartManager::checkCanTuPo(const MercInitCfgVo& kind) {
    int owned = 0; // the hero itself among them
    for (const std::vector<int>& templateIds : {getgetZuanZhiIds(kind.id), breakthroughMaterialsOf(kind)})
        for (const int cfgId : templateIds)
            owned += get_num_by_cfg_id(cfgId);
    // The hero being raised is in the count, so the comparison is strict: with `num` 2, three must
    // be owned, the hero and two to use up. A star without a rule gives false, for the main hero
    // too.
    const MercTuPoCfgVo* rule = getTpVoByStar(kind.star);
    return rule && owned > rule->num;
}

// The template is tested first because the material check dereferences it.
bool YLStartManager::canBreakThroughNow(const MercBaseInfo& hero) {
    const MercInitCfgVo* kind = templateOf(hero);
    return kind && canRaiseLvLimit(hero) && checkCanTuPo(*kind);
}

std::vector<MercBaseInfo> YLStartManager::getCanLevelUpMerc(int type) {
    const std::vector<int> food = YLShengJiMrg::getInstance().xishengMerc();
    std::vector<MercBaseInfo> heroes = getMercArrNo0();
    // A hero already picked as food can't also be the one that eats it. Type 1 further keeps just
    // the heroes with a positive `isChuZhan`.
    std::erase_if(heroes, [&](const MercBaseInfo& hero) {
        return std::ranges::count(food, hero.mercId) > 0 || (type == 1 && hero.isChuZhan <= 0);
    });
    return heroes;
}

std::vector<MercBaseInfo> YLStartManager::getCanXiShengMerc() {
    const int eater = YLShengJiMrg::getInstance().curMercId();
    std::vector<MercBaseInfo> heroes = getMercArrNoSuper();
    // The hero now being fed, those with a positive `isChuZhan` and the main hero can't be given
    // up. Locked or lent heroes are not dropped by this test.
    std::erase_if(heroes, [&](const MercBaseInfo& hero) {
        return hero.mercId == eater || hero.isChuZhan > 0 || isMainHero(*templateOf(hero));
    });
    return heroes;
}

std::vector<MercBaseInfo> YLStartManager::getCanTupoArr(int type) {
    std::vector<MercBaseInfo> heroes = getMercArrNo0();
    // Type 1 lists what can break through at once; other types list heroes of sufficient grade
    // even when level or materials fall short.
    std::erase_if(heroes, [&](const MercBaseInfo& hero) {
        return templateOf(hero)->star < LOWEST_BREAKTHROUGH_GRADE || (type == 1 && !canBreakThroughNow(hero));
    });
    return heroes;
}
