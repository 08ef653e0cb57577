// The treasures' tables, each read at its first use, and what the player has picked and locked.
// One for the run. Picks and locks last until another role logs in; a reader checks their world ids against the bag.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/bag/itemRows.h"
#include "treasures/feeding/feedRules.h"
#include "treasures/treasures/treasureRows.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class TreasureMgr : public Model<TreasureMgr> {
public:
    enum Sufficiency { noFragments, someFragments, enoughFragments };

    TreasureMgr();

    bool isExpCard(int cfgId) const;

    int getExpNeed(int kind, int quality, int level);        // 0 at the top level
    std::int64_t calTExp(int kind, int quality, int strong); // what it took to get there from level 1
    feedRules::Steps stepsOf(const ItemBase& item);

    const TreasureAttriCfg* getLvAttriCfg(int kind, int quality); // null without a row
    const std::vector<TreasureLockCfg>& getLockCfgArr(int cfgId); // in the order of the file

    // A treasure has at most one lock for each type of attribute.
    void setWashLock(int worldId, int type, int value);
    void dsetWashLock(int worldId, int type);
    bool checkIsLock(int worldId, int type, int value) const;
    int getLockCost(int worldId);

    std::vector<const TreasureCpCfg*> getCpList(); // without those whose items the table lacks
    static Sufficiency isEnough(const TreasureCpCfg& recipe);
    int countComposable();

    int StrongItem = 0;           // the treasure to be strengthened
    std::vector<int> StrongItems; // its food, in the order of choice

private:
    void forgetRole();

    std::vector<int> expCards;
    std::map<int, std::map<int, int>> washLocks; // by world id and attribute type: the value

    std::optional<std::map<int, TreasureExpCfg>> levels;
    std::optional<std::vector<TreasureAttriCfg>> gains;
    std::optional<std::map<int, std::vector<TreasureLockCfg>>> unlocks;
    std::optional<std::map<int, TreasureLockCostCfg>> lockCosts;
    std::optional<std::map<int, TreasureCpCfg>> recipes;
};
