// The game guide's tables, read at the first question and kept for the run. Rows come by rising id.
#pragma once

#include "guide/handbook/raidersRows.h"
#include "ui/mvc/MGManager.h"

#include <map>

class RaidersMgr : public Model<RaidersMgr> {
public:
    void pashXml(); // reads the tables, unless they have been read

    std::vector<const RaidersMainCfg*> getMianCfgs();  // of the guide's page
    std::vector<const RaidersMainCfg*> getMianCfgs2(); // of the codex page
    std::vector<const RaidersInfo*> getInfoCfgs();     // of the chosen entry, less those of closed features
    std::vector<const RaidersMer*> getMerCfgs();
    std::vector<const RaidersBuffCfg*> getBuffCfg();
    std::vector<const RaidersBattleCfg*> getBattleCfg();

    const RaidersShenqi* getShenqiCfg(int itemId);
    std::vector<int> getAllShenqiCfg(); // their item ids

    int _type = 0; // the id of the entry whose tips were asked for last

private:
    template <class Row>
    std::vector<const Row*> rowsOf(const std::map<int, Row>& table);

    bool isRead = false;
    std::map<int, RaidersMainCfg> entries;
    std::map<int, RaidersInfo> tips;
    std::map<int, RaidersMer> careers;
    std::map<int, RaidersShenqi> artifacts;
    std::map<int, RaidersBuffCfg> statusIcons;
    std::map<int, RaidersBattleCfg> battleTips;
};
