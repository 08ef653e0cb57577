// The treasure cave as the server last told it: the state of the player's team, and the last record of each cell.
// A cell of an earlier floor stays until its id comes again.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "core/tables/Table.h"
#include "net/records/cave.h"
#include "raids/cave/CaveEventCfg.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

class CaveMgr : public Model<CaveMgr> {
public:
    using Events = std::vector<const CaveEventCfg*>;

    static constexpr int heldGear = 0, heldTool = -1; // selections that are no cell

    CaveMgr();

    const CaveEventCfg* getEventCfg(int id) const;                    // or null
    const CaveEventCfg* firstEventOf(const SCMD5201Info& cell) const; // it alone decides how a cell looks and acts

    void setCaveInfo(const SCMD5200& state);
    void setBlockInfo(const std::vector<SCMD5201Info>& cells);

    const std::map<int, SCMD5201Info>& getAllBlock() const { return _blockDic; }
    bool is_near_open(int id) const;  // a cell beside, above or below it is open
    bool is_mon_around(int id) const; // an open monster stands in the ring around it

    const std::vector<BattleCondition>& getCondictionArr() const { return _condictionArr; } // the heroes
    const Events& getWeapons() const { return _weaponArr; }
    const Events& getTools() const { return _toolArr; }
    const Events& getBuffs() const { return _buffArr; }

    ForRole<int> _level, _max_level; // floors
    ForRole<int> _mon, _max_mon;
    ForRole<int> _reset_times, _lives, _anger;
    ForRole<bool> _showBox, _showMonster, _showKey; // what the held tools reveal

    ForRole<int> _curBlock, _curEvent; // the selection: a cell or a held slot, and its gear or tool
    std::string _tips;                 // the last floating tip

private:
    const SCMD5201Info* openCell(int id) const;
    void hold(const CaveEventCfg& event);

    Table<std::map<int, CaveEventCfg>> _cfgEventDic;
    ForRole<std::map<int, SCMD5201Info>> _blockDic;
    ForRole<std::vector<BattleCondition>> _condictionArr;
    ForRole<Events> _weaponArr, _toolArr, _buffArr;
};
