/*
 * Reads the tables of the game guide and hands out their rows, filtered where that is needed. The
 * getters start from `rowsOf`, which turns a table into a list of pointers. These point into the
 * tables held here, so a caller doesn't own them and must not keep them beyond the tables' life.
 */
#include "guide/handbook/RaidersMgr.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"

namespace {

// The one test behind both getters of main entries. Each entry therefore lands in exactly one of
// the two lists, whatever its type.
bool isOfTheCodex(const RaidersMainCfg* entry) {
    return entry->type >= RaidersMainCfg::FIRST_OF_THE_CODEX;
}

template <class Row>
std::vector<const Row*> rowsOf(const std::map<int, Row>& table) {
    // The map is walked by rising key, so the lists come out in the order of the IDs without a
    // sort.
    std::vector<const Row*> rows;
    for (const auto& [id, row] : table)
        rows.push_back(&row);
    return rows;
}

} // namespace

RaidersMgr::RaidersMgr()
    : tables([] {
          // One function fills all the tables, so they are read together.
          return Tables{
              .entries = XMLParser::parseItemToDic(&RaidersMainCfg::id, "raiders_main.xml"),
              .tips = XMLParser::parseItemToDic(&RaidersInfo::id, "raiders_info.xml"),
              .careers = XMLParser::parseItemToDic(&RaidersMer::id, "raiders_mer.xml"),
              .artifacts = XMLParser::parseItemToDic(&RaidersShenqi::id, "raiders_shenqi.xml"),
              .statusIcons = XMLParser::parseItemToDic(&RaidersBuffCfg::id, "raiders_buff_info.xml"),
              .battleTips = XMLParser::parseItemToDic(&RaidersBattleCfg::id, "raiders_battle_info.xml"),
          };
      }) {}

std::vector<const RaidersMainCfg*> RaidersMgr::getMianCfgs() const {
    auto rows = rowsOf(tables->entries);
    std::erase_if(rows, isOfTheCodex);
    return rows;
}

std::vector<const RaidersMainCfg*> RaidersMgr::getMianCfgs2() const {
    auto rows = rowsOf(tables->entries);
    std::erase_if(rows, [](const RaidersMainCfg* entry) { return !isOfTheCodex(entry); });
    return rows;
}

std::vector<const RaidersInfo*> RaidersMgr::getInfoCfgs() const {
    auto rows = rowsOf(tables->tips);
    std::erase_if(rows, [this](const RaidersInfo* tip) {
        // A tip stays only if it has the current `_type` and its system is open. Both are tested
        // at each call, so a system that opens later brings its tips with it.
        return tip->type != _type || !EntryMgr::getInstance().checkOpen(EntryMgr::getSysIdByKey(tip->sys_id));
    });
    return rows;
}

std::vector<const RaidersMer*> RaidersMgr::getMerCfgs() const {
    return rowsOf(tables->careers);
}

std::vector<const RaidersBuffCfg*> RaidersMgr::getBuffCfg() const {
    return rowsOf(tables->statusIcons);
}

std::vector<const RaidersBattleCfg*> RaidersMgr::getBattleCfg() const {
    return rowsOf(tables->battleTips);
}

const RaidersShenqi* RaidersMgr::getShenqiCfg(int itemId) const {
    // The table is keyed by the row's ID and not by the item's, so the rows are searched in turn.
    // If two name the same item, the one with the lower row ID wins.
    for (const RaidersShenqi* artifact : rowsOf(tables->artifacts))
        if (artifact->cfg == itemId)
            return artifact;
    return nullptr;
}

std::vector<int> RaidersMgr::getAllShenqiCfg() const {
    std::vector<int> itemIds;
    // The item IDs follow the order of the rows, and an item named twice is listed twice.
    for (const RaidersShenqi* artifact : rowsOf(tables->artifacts))
        itemIds.push_back(artifact->cfg);
    return itemIds;
}
