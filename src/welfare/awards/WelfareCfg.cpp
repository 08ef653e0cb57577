/*
 * Reduces a row with many reward columns to one reward. The first column above zero wins, in the
 * order of the tests: diamond 50 with gold 1000 gives 50 diamonds, and a row with none gives type
 * 0.
 */
#include "welfare/awards/WelfareCfg.h"

#include "tips/awards/awardRules.h"

WelfareCfg WelfareRow::target() const {
    const auto with = [this](int type, int value, int num) {
        return WelfareCfg{id, process, type, value, num, name, des, des2};
    };
    if (item_id > 0)
        return with(AwardType::item, item_id, item_num);
    if (role_id > 0)
        return with(AwardType::hero, role_id, role_num);
    if (diamond > 0)
        return with(AwardType::diamonds, 0, diamond);
    if (wood > 0)
        return with(AwardType::crystals, 0, wood);
    if (gold > 0)
        return with(AwardType::gold, 0, gold);
    return with(0, 0, 0);
}
