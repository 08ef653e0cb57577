// The treasure cave as the server last told it: the state of the player's team, and the last record of each cell.
// A cell of an earlier floor stays until its id comes again, or another role logs in.
#pragma once

#include "battle/fight/BattleCondition.h"
#include "net/records/cave.h"
#include "raids/cave/CaveEventCfg.h"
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

    int _level = 0, _max_level = 0; // floors
    int _mon = 0, _max_mon = 0;
    int _reset_times = 0, _lives = 0, _anger = 0;
    bool _showBox = false, _showMonster = false, _showKey = false; // what the held tools reveal

    int _curBlock = 0, _curEvent = 0; // the selection: a cell or a held slot, and its gear or tool
    std::string _tips;                // the last floating tip

private:
    const SCMD5201Info* openCell(int id) const;
    void hold(const CaveEventCfg& event);

    std::map<int, CaveEventCfg> _cfgEventDic;
    std::map<int, SCMD5201Info> _blockDic;
    std::vector<BattleCondition> _condictionArr;
    Events _weaponArr, _toolArr, _buffArr;
};
