/*
 * Each function keeps its table in a static local, which is filled at the first call and shared by
 * later ones.
 */
#include "items/bag/TreasureTables.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"
#include "engine/base/singleton.h"

const std::vector<int>& TreasureTables::getExpCards() {
    constexpr int expCardsValue = 147;
    static auto& cards = forever(new auto(idList(EntryMgr::getInstance().getSysValue(expCardsValue).value_or(""))));
    return cards;
}

// Searches row by row, and the first match wins. The pointer stays valid because the rows aren't
// changed after loading.
const TreasureAttriCfg* TreasureTables::getLvAttriCfg(int kind, int quality) {
    static auto& rows = forever(new auto(XMLParser::parseItemToArray<TreasureAttriCfg>("treasure_attri.xml")));
    for (const TreasureAttriCfg& row : rows)
        if (row.id == kind && row.quality == quality)
            return &row;
    return nullptr;
}

const std::vector<TreasureLockCfg>& TreasureTables::getLockCfgArr(int cfgId) {
    static auto& rows = forever(new auto(XMLParser::parseItem2DicArr(&TreasureLockCfg::id, "treasure_lock_attri.xml")));
    // The subscript adds an empty list for an id without rows, so there is always something to
    // refer to.
    return rows[cfgId];
}
