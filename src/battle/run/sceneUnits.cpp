/*
 * Fills a copy's field from the stage tables: first the collections, then the monster groups, and
 * last the door and the role, which share the copy's start cell. The role's clip key is built from
 * the player's own configuration id.
 */
#include "battle/run/sceneUnits.h"

#include "battle/run/MSSceneManger.h"
#include "battle/run/SceneType.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"

namespace {

void add(CopyScreen::Field& field, int id, int kind, std::string key, MapCell cell) {
    field.addUnit(id, kind, {.kind = kind, .key = std::move(key), .loop = true}, cell);
}

} // namespace

void sceneUnits::place(CopyScreen::Field& field, const CopyVo& copy) {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    for (const Collection* spot : stages.getCollectionsByCopyId(copy.id)) {
        const std::string icon = stages.isBoxOpen(spot->id2) ? openBoxIcon : std::to_string(spot->resId);
        add(field, spot->id2, UnitType::CAIJI_DIAN, icon, {spot->x, spot->y});
    }

    // Counts every placed group, also one whose row is missing: in a BOSS_TEST copy with no row
    // for the second of three, the units get the ids 1 and 3.
    int number = 0;
    for (const SpecialMG* placed : stages.getMonsterGroupsByCopyId(copy.id)) {
        ++number;
        if (const MonsterGroupVo* group = stages.getMonsterGroup(placed->mgId))
            add(field, copy.type == SceneType::BOSS_TEST ? number : group->id,
                stages.isBossGroup(*group) ? UnitType::BOSS_MON : UnitType::MOVE_MON, "", {placed->x, placed->y});
    }

    const MapCell start{copy.roleStartX, copy.roleStartY};
    add(field, 0, UnitType::ICON, "door", start);
    add(field, 0, UnitType::ROLE, roleKey(""), start);
}

// The index is appended without a separator: "win" with index 3 gives "win3", and an empty key
// gives just "3".
std::string sceneUnits::getMSUnitKeyByCreateCfgId(const std::string& key, int cfgId) {
    return key + std::to_string(EntryMgr::getInstance().get_role_index(cfgId));
}

std::string sceneUnits::roleKey(const std::string& key) {
    return getMSUnitKeyByCreateCfgId(key, AccountInfo::creat_cfg);
}
