/*
 * Joins the server's slots with the tower's tables, to tell which slot can be challenged and whose
 * name and head stand for it. Both functions read the model at the call and keep nothing.
 */
#include "towers/emblem/championRules.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/battlePictures.h"
#include "core/assets/heroPictures.h"
#include "towers/emblem/HZCopyMgr.h"

namespace {

// Compared with `secondLev`, which counts from 1: place 5 gives no slot, place 6 looks up the
// floor's `boss`.
constexpr int firstPlaceWithChampion = 6;

} // namespace

const SCMD2804* championRules::slotInReach() {
    HZCopyMgr& tower = HZCopyMgr::getInstance();
    const HZCopyVo* floor = tower.freshCopyVo();
    return floor && floor->secondLev >= firstPlaceWithChampion ? tower.getLeiZhuVoById(floor->boss) : nullptr;
}

championRules::Holder championRules::holderOf(int slotId) {
    HZCopyMgr& tower = HZCopyMgr::getInstance();
    if (const SCMD2804* slot = tower.getLeiZhuVoById(slotId); slot && slot->b_hasHold.value != 0)
        return {slot->d_name, heroPictures::headOfAnother(slot->c_icon.value)};
    // Reached when the slot has no player or the list has not come.
    const HZLeiZhuVo* row = tower.getLeiZhuCfgById(slotId);
    const MonsterGroupVo* group = row ? MSSceneManger::getInstance().getMonsterGroup(row->bossGroupId) : nullptr;
    return group ? Holder{group->name, battlePictures::monsterHead(group->resId)} : Holder{};
}
