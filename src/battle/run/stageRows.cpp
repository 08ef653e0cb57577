/*
 * Turns the id lists of the stage rows into vectors without their zeros, so a position in the
 * result is no slot number: "5,0,7" gives 5 and 7.
 */
#include "battle/run/stageRows.h"

#include "core/tables/idList.h"

namespace {

std::vector<int> filledSlots(const std::string& text) {
    std::vector<int> ids = idList(text);
    std::erase(ids, 0);
    return ids;
}

} // namespace

std::vector<int> MonsterGroupVo::monsters() const {
    return filledSlots(monsterList);
}

std::vector<int> CopyDrops::goodsIds() const {
    return filledSlots(goods);
}

std::vector<int> CopyDrops::mercIds() const {
    return filledSlots(merc);
}
