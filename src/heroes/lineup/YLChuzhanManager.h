// What each account level grants: the battle team's cost cap, and energy on leaving it.
#pragma once

#include "core/tables/Table.h"
#include "ui/mvc/MGManager.h"

#include <map>

struct UpgradeVo {
    int lv = 0, exp = 0, cost = 0, power = 0;
};

class YLChuzhanManager : public Model<YLChuzhanManager> {
public:
    YLChuzhanManager();

    const UpgradeVo* getUpgradeVo(int level) const;
    int get_cost_by_lv(int level) const; // with the VIP bonus; 0 for a level without a row
    int getPower(int oldLevel, int newLevel) const;

private:
    Table<std::map<int, UpgradeVo>> levels;
};
