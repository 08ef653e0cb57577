// The player's village, as the server last sent it, with its tables and what the screens have chosen.
// It keeps no building or dungeon without a row and no hero without a template. Records come and go with every push,
// so screens hold ids. Lists go by ascending id.
#pragma once

#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"
#include "village/villageRules.h"

class VillageMgr : public Model<VillageMgr>, public VillageTables {
public:
    static constexpr int ALL_COMBOS = -1;

    const std::vector<SCMD5020Info>& getBuildings() const { return buildings; }
    const SCMD5020Info* getBuilding(int id) const;
    const SCMD5020Info* getBuildingByPos(int pos) const;
    const VillageBuildCfg& rowOf(const SCMD5020Info& building) const;
    int getBuildNumByType(int type) const;
    bool isAtItsLimit(const VillageBuildCfg& kind) const { return getBuildNumByType(kind.type) >= kind.max_num; }
    int getInBuildMun() const; // the building teams at work
    int freeTeams() const { return _curCanBuild - getInBuildMun(); }
    int getLand() const; // how many buildings the player may own
    int getPros() const;
    int getMainLv() const;
    int WoodNeed(const VillageBuildCfg& row) const;
    int calSpeedCost(int endTime) const;

    std::vector<const VillageBuildComboVo*> getCurComboArr() const;
    const VillageBuildComboVo* getCurComboInfoByID(int id) const; // null unless that combo is active

    const std::vector<SCMD5000Info>& getDunInfo() const { return expeditions; }
    const SCMD5000Info* getDunInfoById(int id) const;
    std::vector<SCMD5000Info> getNextOpenDunArr() const; // previews of what the town hall opens next
    std::vector<int> getCurDunRoles() const;
    int getCurMinerNum() const;
    int getDunAwardNum() const;
    int calDunSpeedCost(int endTime) const;

    // For the controller: the server's records, and the changes that come before them.
    void setBuildInfo(const SCMD5020& sent, bool isAll); // or they join those that are there
    void deleteBuildInfo(const SCMD5021& gone);
    void setDunInfo(const SCMD5000& sent);
    std::span<SCMD5020Info> editBuildings() { return buildings; }
    std::span<SCMD5000Info> editExpeditions() { return expeditions; }
    SCMD5000Info* editCurDun();

    ForRole<int> _curCanBuild, _nextLv, _nextCanBuild; // building teams now, and from the next VIP level with more
    ForRole<int> _build_wood_des_rate, _mine_time_des_rate, _mine_wood_add_rate;
    ForRole<int> _tool_add_time, _tool_add_rate, _tool_auto_time;
    ForRole<int> _miner_num;                                 // the most heroes in all dungeons together
    ForLogin<std::vector<int>> _useRoles;                    // those heroes, as of the server's last word
    ForLogin<std::vector<VillageBuildComboInfo>> _curCombos; // likewise
    ForLogin<bool> isUpToDate; // the whole town has come, and its changes follow as long as the link holds
    bool isTownKnown() const { return isUpToDate || !buildings.empty(); }

    ForRole<int> _curPos, _curBuilding, _curDun, _cur_tool_id;
    ForRole<int> _showComboIndex; // into `_curCombos`, or ALL_COMBOS

private:
    const VillageBuildCfg* nextOpeningRow(const VillageBuildCfg& hall) const;

    // The next opening asks for them again.
    ForLogin<std::vector<SCMD5020Info>> buildings;
    ForLogin<std::vector<SCMD5000Info>> expeditions;
};

inline VillageMgr& village() {
    return VillageMgr::getInstance();
}
