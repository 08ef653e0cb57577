// The treasures' tables, and what the player has picked and locked. A reader checks those world ids against the bag.
#pragma once

#include "core/tables/Table.h"
#include "items/bag/ItemBase.h"
#include "items/bag/itemRows.h"
#include "items/treasures/treasureRows.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class TreasureMgr : public Model<TreasureMgr> {
public:
    enum Sufficiency { noFragments, someFragments, enoughFragments };

    TreasureMgr();

    bool isExpCard(int cfgId) const;

    int getExpNeed(int kind, int quality, int level) const;        // 0 at the top level
    std::int64_t calTExp(int kind, int quality, int strong) const; // what it took to get there from level 1

    const TreasureAttriCfg* getLvAttriCfg(int kind, int quality) const; // null without a row
    const std::vector<TreasureLockCfg>& getLockCfgArr(int cfgId) const; // in the order of the file

    // A treasure has at most one lock for each type of attribute.
    void setWashLock(int worldId, int type, int value);
    void dsetWashLock(int worldId, int type);
    bool checkIsLock(int worldId, int type, int value) const;
    int getLockCost(int worldId);

    std::vector<const TreasureCpCfg*> getCpList() const; // without those whose items the table lacks
    static Sufficiency isEnough(const TreasureCpCfg& recipe);
    int countComposable() const;

    ForRole<int> StrongItem;               // the treasure to be strengthened
    ForRole<std::vector<int>> StrongItems; // its food, in the order of choice

private:
    ForRole<std::map<int, std::map<int, int>>> washLocks; // by world id and attribute type: the value

    const std::vector<int> expCards;
    Table<std::map<int, TreasureExpCfg>> levels;
    Table<std::vector<TreasureAttriCfg>> gains;
    Table<std::map<int, std::vector<TreasureLockCfg>>> unlocks;
    Table<std::map<int, TreasureLockCostCfg>> lockCosts;
    Table<std::map<int, TreasureCpCfg>> recipes;
};
