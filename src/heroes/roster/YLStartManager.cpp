/*
 * Counts, filters and rates the owned heroes, joining their records in `baseMercDic` with the
 * template rows. `heroesWhere` hands both to a condition, and many of the questions are just such
 * a condition. The methods here keep no results between calls, so their answers follow the maps as
 * `YLStartController` changes them. `setNew_mun` and `zhuanZhi` write first and notify afterwards.
 */
#include "heroes/roster/YLStartManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/findIn.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLCommonEvent.h"

#include <algorithm>
#include <set>

int YLStartManager::GetMercNum_Diff() const {
    // The set counts a template once: heroes of the templates 7, 7 and 9 give 2.
    std::set<int> templateIds;
    for (const auto& [id, hero] : baseMercDic)
        templateIds.insert(hero.mercCfgId);
    return static_cast<int>(templateIds.size());
}

int YLStartManager::GetHighestLev() const {
    int highest = 0;
    for (const auto& [id, hero] : baseMercDic)
        highest = std::max(highest, hero.mercLv);
    return highest;
}

std::vector<MercBaseInfo> YLStartManager::getMercArrByMercCfgId(int mercCfgId) const {
    std::vector<MercBaseInfo> heroes = getMercArr();
    std::erase_if(heroes, [&](const MercBaseInfo& hero) { return hero.mercCfgId != mercCfgId; });
    return heroes;
}

std::vector<MercBaseInfo> YLStartManager::getMercArrNoSuper() {
    return heroesWhere([&](const auto& hero, const auto&) { return !isBreakthroughMaterial(hero.mercCfgId); });
}

std::vector<MercBaseInfo> YLStartManager::getMercArrNo0() {
    return heroesWhere([&](const auto& hero, const auto& kind) {
        return !kind.isMaterialCard() && !isBreakthroughMaterial(hero.mercCfgId);
    });
}

// Look at `type` before using `id`: with `role` it is the id of an owned hero, the first match if
// there are several; with `cfg` it is the `mainID` passed in, and `star` has no part in it.
HeroOrTemplate YLStartManager::get_cfg_id_by_main_and_star(int mainID, int star) const {
    const auto found =
        heroesWhere([&](const auto&, const auto& kind) { return kind.mainId == mainID && kind.star == star; });
    if (found.empty())
        return {HeroOrTemplate::cfg, mainID};
    return {HeroOrTemplate::role, found.front().mercId};
}

// Heroes without a template row are left out, so the result can be shorter than `heroes` and its
// indexes need not match. `key` must name an existing numeric column.
std::vector<int> YLStartManager::getMerInitValuesByKey(std::string_view key, const std::vector<MercBaseInfo>& heroes) {
    std::vector<int> values;
    for (const MercBaseInfo& hero : heroes)
        if (const MercInitCfgVo* kind = templateOf(hero))
            values.push_back(toInt32(FieldView::of(*kind).find(key).value().number()));
    return values;
}

const MercBaseInfo* YLStartManager::getCaptain() const {
    // The pointer leads into `baseMercDic`, so it must not be kept beyond the removal of that
    // hero.
    for (const auto& [id, hero] : baseMercDic)
        if (hero.isChuZhan != MercBaseInfo::BENCH && hero.pos == MercBaseInfo::CAPTAIN_POS)
            return &hero;
    return nullptr;
}

const MercBaseInfo* YLStartManager::getCaptainOROne() const {
    if (const MercBaseInfo* captain = getCaptain())
        return captain;
    const std::vector<MercBaseInfo> lineUp = getTeamMember(0);
    // Looked up again by id because `lineUp` is local: a pointer to its element would dangle after
    // the return.
    return lineUp.empty() ? nullptr : getBaseInfoByMercId(lineUp.front().mercId);
}

const MercInitCfgVo* YLStartManager::getCaptainCfg() const {
    const MercBaseInfo* captain = getCaptain();
    return captain ? templateOf(*captain) : nullptr;
}

std::vector<IdentityAndStar> YLStartManager::getTeamMemberMainInfo() const {
    std::vector<IdentityAndStar> members;
    for (const MercBaseInfo& hero : getTeamMember(0))
        if (const MercInitCfgVo* kind = templateOf(hero))
            members.push_back({kind->mainId, kind->star});
    return members;
}

int YLStartManager::checkChuZhan(int cfgId) {
    // Null for an unknown template; the condition below then holds for nobody and the answer is 0.
    const MercInitCfgVo* asked = getMercInitCfgVo(cfgId);
    const auto twins = heroesWhere([&](const auto& hero, const auto& kind) {
        return asked && hero.isChuZhan > 0 && kind.mainId == asked->mainId;
    });
    return twins.empty() ? 0 : twins.front().mercCfgId;
}

int YLStartManager::getTeamAvgLv(int team) const {
    const std::vector<MercBaseInfo> members = getTeamMember(team);
    std::int64_t levels = 0;
    for (const MercBaseInfo& hero : members)
        levels += hero.mercLv;
    // Integer division drops the fraction: levels 10, 11 and 11 give 32 / 3 = 10. The test for an
    // empty team keeps the divisor from being 0.
    return members.empty() ? 0 : static_cast<int>(levels / std::ssize(members));
}

int YLStartManager::get_lead_skill_num(int id) const {
    return static_cast<int>(std::ranges::count_if(getTeamMember(MercBaseInfo::BATTLE_TEAM), [&](const auto& hero) {
        // A hero whose extended record is absent does not count.
        const SCMD1501Info* record = getExInfoByMercId(hero.mercId);
        return record && record->r_lead_skill.value == id;
    }));
}

std::vector<ComboStanding> YLStartManager::get_combo_info() {
    constexpr int highestGrade = 6;
    const std::vector<int> lineUp = getTeamMemberMainId();
    std::vector<ComboStanding> standings;
    for (const MercComboVo* firstRow : getComboArrUni()) {
        ComboStanding& standing = standings.emplace_back();
        // Ends as the lowest grade among the members: 4, 6 and 3 give 3, and the row for 3 is
        // looked up. An identity without a grade above 0 lowers it too and stays out of `arr`.
        int weakest = highestGrade;
        for (const int identity : firstRow->role_arr) {
            const int star = standing.starArr.emplace_back(get_main_id_star(identity));
            weakest = std::min(weakest, star);
            if (star > 0)
                standing.arr.push_back(identity);
        }
        const MercComboVo* reached = get_star_combo(firstRow->role_arr, weakest);
        standing.vo = reached ? reached : firstRow;
        // Tested from the strongest standing down, because a combo that is wholly in the line-up
        // can meet the later conditions too and would be reported as less. If none holds, `own`
        // keeps its default `nobody`.
        if (std::ranges::all_of(firstRow->role_arr,
                                [&](int identity) { return std::ranges::count(lineUp, identity) > 0; }))
            standing.own = ComboStanding::inLineUp;
        else if (reached)
            standing.own = ComboStanding::everybody;
        else if (!standing.arr.empty())
            standing.own = ComboStanding::somebody;
    }
    return standings;
}

void YLStartManager::setNew_mun(int count) {
    constexpr int newHeroesFlag = 5;
    // Stored first, so a listener of the flag already reads the new count. A count of 0 switches
    // the flag off.
    new_mun_ = count;
    GameDispatcher::sendNotify(MGEvents::EVENT_FLAG_UPDATE, FlagUpdate{newHeroesFlag, count > 0});
}

void YLStartManager::zhuanZhi(int worldId, int mercCfgId) {
    // Written directly and not through `setMercBase`, so the change is not noted as a local one.
    // An unknown id changes and announces nothing.
    if (MercBaseInfo* hero = findIn(baseMercDic, worldId)) {
        hero->mercCfgId = mercCfgId;
        GameDispatcher::sendNotify(YLCommonEvent::MERC_SHOW_ZHUANZHI_EFFECT);
    }
}
