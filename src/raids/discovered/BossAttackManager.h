// The bosses that players discover in stages, and the cool-down between attacks on them, as the server last told them.
#pragma once

#include "net/records/bossRaids.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class BossAttackManager : public Model<BossAttackManager> {
public:
    const std::optional<std::vector<SCMD2207Node>>& bossAttackList() const { return bosses; } // in their order
    int bossNum() const { return count; }
    int cd() const { return coolDown.a_time; } // its end, in server seconds
    int cdCost() const { return coolDown.b_cdCostDiamond; }
    bool inCD() const;

    // Each is announced.
    void setBossAttackList(const std::vector<SCMD2207Node>& given);
    void setBossNum(int given);
    void setCd(const SCMD2202& given);

    ForRole<int> bossId; // the one last attacked

private:
    ForRole<std::optional<std::vector<SCMD2207Node>>> bosses;
    ForRole<SCMD2202> coolDown;
    ForRole<int> count;
};
