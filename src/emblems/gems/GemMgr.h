// The gem tables, and what the player last chose on the gem page and the two compose pages.
#pragma once

#include "core/tables/Table.h"
#include "emblems/gems/gemRows.h"
#include "emblems/setBonus/SetBonusTable.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class GemMgr : public Model<GemMgr> {
public:
    GemMgr();

    int getOpenLv(int pos) const;                   // of a hole, from 1; 0 without a row
    const GemTypeCfg* getTypeCfg(int career) const; // or null

    const SetBonusTable& setBonuses() const { return *bonuses; }
    TeamActivation getYLGemsInfo() const;
    static std::string getGemIconNameByLevel(int level);

    // Table ids, or 0. Screens check them against the bag.
    ForRole<int> WEAR_CFG, CP_CFG, CP_CFG_RUNE;

private:
    Table<std::map<int, GemLvCfg>> holes;
    Table<std::map<int, GemTypeCfg>> kindOrders;
    Table<SetBonusTable> bonuses;
};
