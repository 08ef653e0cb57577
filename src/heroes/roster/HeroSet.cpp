/*
 * Answers questions about one player's heroes from two maps keyed by hero id, one of base records
 * and one of attributes. Lists are copies taken from the base records and then filtered or sorted,
 * so they don't follow later changes. The combos build on this: line-up, then identities, then the
 * best grade of each, then the active rows.
 */
#include "heroes/roster/HeroSet.h"

#include "engine/base/findIn.h"
#include "engine/base/saturated.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/roster/comboRules.h"

#include <algorithm>

MercBaseInfo heroFrom(const SCMD1500Info& record) {
    return {.mercId = static_cast<int>(record.a_mercId),
            .mercCfgId = record.b_mercCfgId.value,
            .mercLv = record.c_lv.value,
            .isChuZhan = record.d_chuzhan.value,
            .pos = record.e_pos.value,
            .mercExp = record.f_exp,
            .tupoNum = record.g_tupo.value,
            .isLock = record.h_lock.value,
            .advanLv = record.i_advan_lv.value};
}

// Templates come from the shared tables even for another player's heroes, so a main hero's `name`
// there carries the own nickname; `nameFor` serves the other players.
const MercInitCfgVo* templateOf(const MercBaseInfo& hero) {
    return YLStartManager::getInstance().getMercInitCfgVo(hero.mercCfgId);
}

std::vector<int> idsOf(const std::vector<MercBaseInfo>& heroes) {
    std::vector<int> ids;
    for (const MercBaseInfo& hero : heroes)
        ids.push_back(hero.mercId);
    return ids;
}

// Heroes without a template count as costing nothing.
int costOf(const std::vector<MercBaseInfo>& heroes) {
    std::int64_t sum = 0;
    for (const MercBaseInfo& hero : heroes)
        if (const MercInitCfgVo* kind = templateOf(hero))
            sum += kind->cost;
    return saturated(sum);
}

const MercBaseInfo* HeroSet::getBaseInfoByMercId(int mercId) const {
    return findIn(baseMercDic, mercId);
}

const SCMD1501Info* HeroSet::getExInfoByMercId(int mercId) const {
    return findIn(exMercDic, mercId);
}

std::vector<MercBaseInfo> HeroSet::getMercArr() const {
    std::vector<MercBaseInfo> heroes;
    for (const auto& [id, hero] : baseMercDic)
        heroes.push_back(hero);
    return heroes;
}

// Team 0 doesn't mean `BENCH`, although both are 0: it selects whoever is in the battle team or
// among the mates.
std::vector<MercBaseInfo> HeroSet::getTeamMember(int team) const {
    std::vector<MercBaseInfo> members = getMercArr();
    std::erase_if(members, [&](const auto& hero) { return team == 0 ? hero.isChuZhan <= 0 : hero.isChuZhan != team; });
    return members;
}

// Stable, so heroes with equal positions stay in order of their ids.
std::vector<MercBaseInfo> HeroSet::teamInOrder(int team) const {
    std::vector<MercBaseInfo> members = getTeamMember(team);
    std::ranges::stable_sort(members, {}, &MercBaseInfo::pos);
    return members;
}

// Two heroes of one identity put it in the list twice.
std::vector<int> HeroSet::getTeamMemberMainId() const {
    std::vector<int> identities;
    for (const MercBaseInfo& hero : getTeamMember(0))
        if (const MercInitCfgVo* kind = templateOf(hero))
            identities.push_back(kind->mainId);
    return identities;
}

int HeroSet::get_main_id_star(int mainId) const {
    int best = 0;
    for (const auto& [id, hero] : baseMercDic)
        if (const MercInitCfgVo* kind = templateOf(hero); kind && kind->mainId == mainId)
            best = std::max(best, kind->star);
    return best;
}

// The map merges repeated identities. The grade is the best one owned, not the one fielded: a
// 3-star hero in the team counts as 5 if a 5-star variant sits on the bench.
std::vector<const MercComboVo*> HeroSet::getCurrentCombo() const {
    std::map<int, int> bestStars;
    for (const int identity : getTeamMemberMainId())
        bestStars[identity] = get_main_id_star(identity);
    return activeCombos(YLStartManager::getInstance().getComboCfg(), bestStars);
}

std::vector<const MercComboVo*> HeroSet::combosInOrder() const {
    std::vector<const MercComboVo*> combos = getCurrentCombo();
    std::ranges::stable_sort(combos, std::greater(), &MercComboVo::star);
    return combos;
}

// Both maps go together, so no attributes remain for a hero that is gone.
void HeroSet::clearDic() {
    baseMercDic.clear();
    exMercDic.clear();
}
