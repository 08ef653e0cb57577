#include "heroes/picker/YLSelectManager.h"

#include "engine/base/singleton.h"
#include "heroes/roster/YLStartManager.h"

using namespace YLSelectInstance;

YLSelectManager& YLSelectManager::getInstance() {
    static auto& instance = forever(new YLSelectManager);
    return instance;
}

YLSelectManager::YLSelectManager() {
    modes[MERC_SELECT_SUB].conflicts = {MERC_SELECT_MAIN};
    modes[MERC_SELECT_MATE].conflicts = {MERC_SELECT_SUB, MERC_SELECT_MAIN};
}

void YLSelectManager::setTYPE(int mode) {
    TYPE_ = mode;
    if (mode != MERC_SELECT_MAIN && mode != MERC_SELECT_SUB && mode != MERC_SELECT_MATE)
        return;

    std::vector<int> captain, members, mates;
    for (const MercBaseInfo& hero : YLStartManager::getInstance().getTeamMember(0)) {
        if (hero.isChuZhan == MercBaseInfo::MATES)
            mates.push_back(hero.mercId);
        else if (hero.isChuZhan == MercBaseInfo::BATTLE_TEAM && hero.pos >= MercBaseInfo::CAPTAIN_POS)
            (hero.pos == MercBaseInfo::CAPTAIN_POS ? captain : members).push_back(hero.mercId);
    }
    setSelectArr(MERC_SELECT_MAIN, std::move(captain));
    setSelectArr(MERC_SELECT_SUB, std::move(members));
    setSelectArr(MERC_SELECT_MATE, std::move(mates));
}

std::vector<int> YLSelectManager::getSelections(int mode) {
    std::vector<int>& chosen = modes[mode].selectIds;
    std::erase_if(chosen, [](int mercId) { return !YLStartManager::getInstance().getBaseInfoByMercId(mercId); });
    return chosen;
}
