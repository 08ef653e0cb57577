// The gem tables, and what the player last chose on the gem page and the two compose pages. One for the run.
#pragma once

#include "emblems/gems/gemRows.h"
#include "emblems/setBonus/SetBonusTable.h"
#include "ui/mvc/MGManager.h"

class GemMgr : public Model<GemMgr> {
public:
    GemMgr();

    int getOpenLv(int pos) const;                   // of a hole, from 1; 0 without a row
    const GemTypeCfg* getTypeCfg(int career) const; // or null

    const SetBonusTable& setBonuses() const { return bonuses; }
    TeamActivation getYLGemsInfo() const;
    static std::string getGemIconNameByLevel(int level);

    // Table ids, or 0. They outlast a login, so screens check them against the bag.
    int WEAR_CFG = 0, CP_CFG = 0, CP_CFG_RUNE = 0;

private:
    std::map<int, GemLvCfg> holes;
    std::map<int, GemTypeCfg> kindOrders;
    SetBonusTable bonuses;
};
