// The emblem tower as the server last told it, and its two tables, each read at the first question.
// The state outlasts a logout, until another role logs in. What is not there is null, or an empty list.
#pragma once

#include "net/records/towers.h"
#include "towers/emblem/HZCopyVo.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <optional>

class HZCopyMgr : public Model<HZCopyMgr> {
public:
    using Floors = std::vector<const HZCopyVo*>;

    HZCopyMgr();
    void dispose() override;

    const HZCopyVo* getHzCopyVo(int id);
    const HZCopyVo* curHZCopyVo() { return getHzCopyVo(towerId); } // the floor to fight
    const HZCopyVo* freshCopyVo();                                 // the one to show: that, or the nearest below
    Floors getByBigLev(int bigLev);                                // by id, ten at most
    Floors getDivideArrByIndex(int half);                          // 0 or 1, of the big level that is shown

    const std::vector<HZLeiZhuVo>& getLeiZhuCofigArr();
    const HZLeiZhuVo* getLeiZhuCfgById(int id);
    const SCMD2804* getLeiZhuVoById(int id) const;

    int curTowerId() const { return towerId; }
    int curTowerIntegral() const { return integral; }
    void setCurTowerId(int id);
    void setCurTowerIntegral(int points);
    void setLeiZhuArr(const SCMD2806& all);
    void updateLeiZhu(const SCMD2804& changed); // not before the list has come

    int freeRestTimes = 0;
    int vipRestTimes = 0;

private:
    const std::map<int, HZCopyVo>& floors();

    int towerId = 0, integral = 0;
    std::optional<List<SCMD2804>> leiZhuArr;
    std::optional<std::map<int, HZCopyVo>> floorTable;
    std::optional<std::vector<HZLeiZhuVo>> championTable;
};
