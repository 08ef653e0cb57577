// The game guide's tables. Rows come by rising id.
#pragma once

#include "core/tables/Table.h"
#include "guide/handbook/raidersRows.h"
#include "ui/mvc/MGManager.h"

#include <map>

class RaidersMgr : public Model<RaidersMgr> {
public:
    RaidersMgr();
    void pashXml() const { *tables; } // reads them, unless they have been read

    std::vector<const RaidersMainCfg*> getMianCfgs() const;  // of the guide's page
    std::vector<const RaidersMainCfg*> getMianCfgs2() const; // of the codex page
    std::vector<const RaidersInfo*> getInfoCfgs() const;     // of the chosen entry, less those of closed features
    std::vector<const RaidersMer*> getMerCfgs() const;
    std::vector<const RaidersBuffCfg*> getBuffCfg() const;
    std::vector<const RaidersBattleCfg*> getBattleCfg() const;

    const RaidersShenqi* getShenqiCfg(int itemId) const;
    std::vector<int> getAllShenqiCfg() const; // their item ids

    int _type = 0; // the id of the entry whose tips were asked for last

private:
    struct Tables {
        std::map<int, RaidersMainCfg> entries;
        std::map<int, RaidersInfo> tips;
        std::map<int, RaidersMer> careers;
        std::map<int, RaidersShenqi> artifacts;
        std::map<int, RaidersBuffCfg> statusIcons;
        std::map<int, RaidersBattleCfg> battleTips;
    };
    Table<Tables> tables;
};
