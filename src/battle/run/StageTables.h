// The tables of the stages, as a part of the stage model. All but the monsters are read when it is made. An unknown id
// gives null or an empty list.
#pragma once

#include "battle/run/AreaVo.h"
#include "core/tables/ConfigDictionary.h"
#include "core/tables/Table.h"
#include "net/records/run.h"

#include <map>

class StageTables {
public:
    const CopyVo* getCopyVo(int copyId) const { return copies.GetItem(copyId); }
    bool isSpecialType(int type, int copyId) const;

    const MonsterGroupVo* getMonsterGroup(int groupId) const { return groups.GetItem(groupId); }
    const MonsterVo* getMonster(int monsterId) const;
    bool isBossGroup(const MonsterGroupVo& group) const;
    static bool isBoss(const MonsterVo& monster) { return monster.bossTag == 2 || monster.bossTag == 4; }
    static bool isJingying(const MonsterVo& monster) { return monster.bossTag == 1; } // an elite

    // In the order of their tables.
    std::vector<const SpecialMG*> getMonsterGroupsByCopyId(int copyId) const;
    std::vector<const Collection*> getCollectionsByCopyId(int copyId) const;

    std::vector<IdAndCount> getDropYL(int copyId) const;    // each with the count 1
    std::vector<IdAndCount> getDropGoods(int copyId) const; // each with the count 0
    int getRecommendLev(int copyId) const;                  // 1 without a row

protected:
    StageTables();

    std::map<int, AreaVo> areas;

private:
    const ConfigDictionary<CopyVo> copies;
    const ConfigDictionary<MonsterGroupVo> groups;
    const ConfigDictionary<SpecialMG> placedGroups;
    const ConfigDictionary<Collection> collections;
    const std::map<int, CopyDrops> drops;
    Table<ConfigDictionary<MonsterVo>> monsters;
};
