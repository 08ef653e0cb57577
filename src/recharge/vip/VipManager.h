// The player's VIP level, and the table of what each level allows. Rows last for the run.
#pragma once

#include "core/fields/record.h"
#include "ui/mvc/MGController.h"

#include <optional>

// "vip_level.xml", a row for each level in order.
struct VipLevelVo {
    int id = 0;            // the level
    int talentNum = 0;     // how many heroes may train a talent at once
    int yinglingExNum = 0; // the free refreshes of the hero exchange
};
BOOST_DESCRIBE_STRUCT(VipLevelVo, (), (id, talentNum, yinglingExNum))

class VipManager : public Controller<VipManager> {
public:
    int vipLev() const;
    const VipLevelVo* getVipLevelById(int level); // null outside the table

    // A level above the highest counts as the highest.
    int getYLExchangeNumById(int level);
    int getTalentNumById(int level);
    const VipLevelVo* getNextVipVo(int level); // the first higher one that allows more trainings, or null

private:
    std::optional<std::vector<VipLevelVo>> levels;
};
