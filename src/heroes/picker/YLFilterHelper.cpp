#include "heroes/picker/YLFilterHelper.h"

#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>
#include <set>

namespace {

bool isMaterialCard(const MercInitCfgVo& row) {
    constexpr int highestHeroGrade = 20;
    return row.star == 0 || row.star > highestHeroGrade;
}

std::set<int> chosenElsewhere(int mode) {
    YLSelectManager& choices = YLSelectManager::getInstance();
    std::set<int> mercIds;
    for (const int other : choices.getSelectInfo(mode).conflicts)
        for (const int mercId : choices.getSelections(other))
            mercIds.insert(mercId);
    return mercIds;
}

} // namespace

std::vector<MercBaseInfo> YLFilterHelper::getMercs(int mode, bool hasBattle, bool hasMain, bool has0, bool hasSuper) {
    YLStartManager& roster = YLStartManager::getInstance();
    const std::set<int> taken = chosenElsewhere(mode);
    std::vector<MercBaseInfo> heroes = roster.getMercArr();
    std::erase_if(heroes, [&](const MercBaseInfo& hero) {
        const MercInitCfgVo* row = roster.getMercInitCfgVo(hero.mercCfgId);
        return !row || taken.contains(hero.mercId) || (!hasBattle && hero.isChuZhan > 0) ||
               (!hasMain && std::ranges::count(roster.getmainRoles(), row->mainId) > 0) ||
               (!has0 && isMaterialCard(*row)) || (!hasSuper && roster.isBreakthroughMaterial(hero.mercCfgId));
    });
    return heroes;
}
