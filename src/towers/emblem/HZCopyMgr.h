// The emblem tower as the server last told it, and its two tables. What is not there is null, or an empty list.
#pragma once

#include "core/tables/Table.h"
#include "net/records/towers.h"
#include "towers/emblem/HZCopyEventDefine.h"
#include "towers/emblem/HZCopyVo.h"
#include "ui/mvc/MGManager.h"
#include "ui/mvc/Told.h"

#include <map>
#include <optional>

class HZCopyMgr : public Model<HZCopyMgr> {
public:
    using Floors = std::vector<const HZCopyVo*>;

    HZCopyMgr();

    const HZCopyVo* getHzCopyVo(int id) const;
    const HZCopyVo* curHZCopyVo() const { return getHzCopyVo(towerId); } // the floor to fight
    const HZCopyVo* freshCopyVo() const;                                 // the one to show: that, or the nearest below
    Floors getByBigLev(int bigLev) const;                                // by id, ten at most
    Floors getDivideArrByIndex(int half) const;                          // 0 or 1, of the big level that is shown

    const std::vector<HZLeiZhuVo>& getLeiZhuCofigArr() const { return *champions; }
    const HZLeiZhuVo* getLeiZhuCfgById(int id) const;
    const SCMD2804* getLeiZhuVoById(int id) const;

    int curTowerId() const { return towerId; }
    int curTowerIntegral() const { return integral; }
    void setCurTowerId(int id);
    void setCurTowerIntegral(int points);
    void setLeiZhuArr(const SCMD2806& all);
    void updateLeiZhu(const SCMD2804& changed); // not before the list has come

    Told<int> freeRestTimes{HZCopyEventDefine::HZRESETS_CHANGE, 2800, Int8(0)};
    ForRole<int> vipRestTimes;

private:
    ForRole<int> towerId, integral;
    ForRole<std::optional<List<SCMD2804>>> leiZhuArr;
    Table<std::map<int, HZCopyVo>> floors;
    Table<std::vector<HZLeiZhuVo>> champions;
};

inline HZCopyMgr& emblemTower() {
    return HZCopyMgr::getInstance();
}
