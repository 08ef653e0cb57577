/*
 * Reads the stage tables and answers look-ups by copy, group or monster id. The constructor fills
 * the tables, gives the monsters only a function that will read them, and builds the areas that a
 * derived class shares. The drop getters reshape a row's plain ids into entries with a count.
 */
#include "battle/run/StageTables.h"

#include "core/config/ConfigManager.h"
#include "core/tables/ConfigProcessor.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"

#include <algorithm>

namespace {

template <class Row>
ConfigDictionary<Row> readBinary(const std::string& file, bool convertAll = false) {
    return ConfigProcessor::InitConfig<Row>(ConfigManager::CONFIG_BIN_PATH + file, convertAll);
}

// Only the pointers are copied, to make their rows const for the caller; the rows stay in the
// table.
template <class Row>
std::vector<const Row*> rowsOf(const ConfigDictionary<Row>& table, int id) {
    const std::vector<Row*> rows = table.GetItems(id);
    return {rows.begin(), rows.end()};
}

// The ids 7 and 9 with the count 1 become {7, 1} and {9, 1}; order and repeats are kept.
std::vector<IdAndCount> withCount(const std::vector<int>& ids, int count) {
    std::vector<IdAndCount> entries;
    for (const int id : ids)
        entries.push_back({id, count});
    return entries;
}

} // namespace

StageTables::StageTables()
    : copies(readBinary<CopyVo>("minorFight_scene.cfg", true)),
      groups(readBinary<MonsterGroupVo>("copy_monsterGroup.cfg")),
      placedGroups(readBinary<SpecialMG>("minorFight_specialMG.cfg")),
      collections(readBinary<Collection>("minorFight_collection.cfg")),
      drops(XMLParser::parseItemToDic(&CopyDrops::id, "minorFight_dropYL.xml")),
      monsters([] { return readBinary<MonsterVo>("copy_monster.cfg"); }) {
    // Unlike the tables, this map isn't const, so a derived class can change an area after it has
    // been built from its row.
    for (const auto& [id, row] : XMLParser::parseItemToDic(&AreaRow::id, "area.xml"))
        areas.emplace(id, row);
}

// An unknown copy matches no type, so the answer is then false.
bool StageTables::isSpecialType(int type, int copyId) const {
    const CopyVo* copy = getCopyVo(copyId);
    return copy && copy->type == type;
}

const MonsterVo* StageTables::getMonster(int monsterId) const {
    return monsters->GetItem(monsterId);
}

// A member id without a monster row is skipped, so a group that is empty or wholly unknown holds
// no boss. The tags 2 and 4 count, an elite's 1 doesn't.
bool StageTables::isBossGroup(const MonsterGroupVo& group) const {
    return std::ranges::any_of(group.monsters(), [this](int id) {
        const MonsterVo* monster = getMonster(id);
        return monster && isBoss(*monster);
    });
}

std::vector<const SpecialMG*> StageTables::getMonsterGroupsByCopyId(int copyId) const {
    return rowsOf(placedGroups, copyId);
}

std::vector<const Collection*> StageTables::getCollectionsByCopyId(int copyId) const {
    return rowsOf(collections, copyId);
}

std::vector<IdAndCount> StageTables::getDropYL(int copyId) const {
    const CopyDrops* row = findIn(drops, copyId);
    return row ? withCount(row->mercIds(), 1) : std::vector<IdAndCount>();
}

std::vector<IdAndCount> StageTables::getDropGoods(int copyId) const {
    const CopyDrops* row = findIn(drops, copyId);
    return row ? withCount(row->goodsIds(), 0) : std::vector<IdAndCount>();
}

int StageTables::getRecommendLev(int copyId) const {
    const CopyDrops* row = findIn(drops, copyId);
    return row ? row->recommendLev : 1;
}
