// The tiers of the three paid promotions and the player's progress, as the server last sent them.
// A tier's level is its place in its kind's list, from 1. Each new table brings new tiers: an old one has level 0.
#pragma once

#include "net/records/recharge.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct ChargeCfgVo {
    int type = 0;
    int tag = 0; // the amount that reaches it
    int goodsId = 0;
    std::string des;
    int career = 0; // 0: for every career
    std::string name;
    int num = 0;
};

class HappyChargeMgr : public Model<HappyChargeMgr> {
public:
    static constexpr int TYPE_FIRST_CHARGE = 1, TYPE_RUNNING_CHARGE = 2, TYPE_RUNNING_CONSUMPTION = 3;

    using Tier = Ref<const ChargeCfgVo>;
    using Tiers = std::vector<Tier>;

    void setItems(const SCMD4104& record);
    void setAwardInfo(const SCMD4102& record) { progress[record.a_type.value] = record; }

    bool isKnown(int kind) const { return tiers.contains(kind) && progress.contains(kind); }
    Tiers getChargeCfgVoByType(int kind) const;
    Tiers getFirstChargeAwardByCareerId(int career) const;
    Tiers getUnGetChargeVoByType(int kind) const;  // without the claimed ones
    Tier getCfgVoByLev(int level, int kind) const; // null outside the list
    int getCfgLev(const Tier& tier) const;

    bool canGet(int level, int kind) const;
    bool getCanGetByCfg(const Tier& tier) const { return canGet(getCfgLev(tier), tier->type); }
    int claimableCount(int kind) const;
    int canGetLength() const { return claimableCount(TYPE_RUNNING_CHARGE) + claimableCount(TYPE_RUNNING_CONSUMPTION); }

    // Toward the next tier that is not reached. Without a record: 0, 0 and 1.
    int nextLevel(int kind) const;
    int remaining(int kind) const;
    double stepShare(int kind) const;
    std::int64_t missingFor(const ChargeCfgVo& tier) const; // the next one or a later one

private:
    ForRole<std::map<int, Tiers>> tiers;
    ForRole<std::map<int, SCMD4102>> progress;
};
