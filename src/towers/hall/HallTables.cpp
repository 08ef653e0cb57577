/*
 * Loads four XML tables into vectors of rows and answers lookups by scanning them from the top for
 * the first match. Rows pass through `rowsOf` on loading, which leaves one row for a pair of keys,
 * and the lookups go through `first`, which hands out a pointer into the stored rows. Callers
 * therefore own nothing and have to check for null. The lookup of a monster by level goes on from
 * its table row into the stage data.
 */
#include "towers/hall/HallTables.h"

#include "battle/run/MSSceneManger.h"
#include "core/config/AccountInfo.h"
#include "core/tables/XMLParser.h"

#include <algorithm>
#include <map>

namespace {

// In the order of the file; a row with the `id` and `secondKey` of an earlier one takes its place.
template <class Row>
std::vector<Row> rowsOf(const char* file, int Row::*secondKey) {
    std::vector<Row> rows;
    std::map<std::pair<int, int>, std::size_t> places;
    // The place offered is the size before the row is added, which is the index it is about to
    // get. With the keys (1,5), (2,5), (1,5) the first two rows land at 0 and 1, and the third
    // overwrites place 0.
    for (const Row& row : XMLParser::parseItemToArray<Row>(file))
        if (const auto [place, isNew] = places.try_emplace({row.id, row.*secondKey}, rows.size()); isNew)
            rows.push_back(row);
        else
            rows[place->second] = row;
    return rows;
}

// The result points into `rows`, so the vector must outlive it; a temporary one would leave the
// pointer dangling.
template <class Row>
const Row* first(const std::vector<Row>& rows, auto matches) {
    const auto found = std::ranges::find_if(rows, matches);
    return found == rows.end() ? nullptr : &*found;
}

} // namespace

HallTables::HallTables()
    : groups([] { return rowsOf("yl_dian_monsters.xml", &YLDMonsterGroupVo::level); }),
      themedMonsters([] { return rowsOf("yl_dian_randomMonsters.xml", &YLDRandomMonsterVo::monsterModelId); }),
      heroThemes([] { return rowsOf("yl_dian_yLType.xml", &YLDYingLingTypeVo::monsterTypeId); }),
      extraPrizes([] { return rowsOf("yld_extra_prize.xml", &YLDExtraPrizeVo::id); }) {}

const YLDRandomMonsterVo* HallTables::getYLDRandomMonsterByIdAndModelId(int theme, int monsterId) const {
    return first(*themedMonsters, [=](const auto& row) { return row.id == theme && row.monsterModelId == monsterId; });
}

const YLDRandomMonsterVo* HallTables::getMonsterVoByTypeAndZhuanzhi(int theme, int zhuanzhi) const {
    // The theme is compared with `typeId` here, while the lookups by model and by hero compare it
    // with `id`.
    return first(*themedMonsters, [=](const auto& row) { return row.typeId == theme && row.zhuanzhi == zhuanzhi; });
}

const YLDRandomMonsterVo* HallTables::getYLDRandomMonsterByMainId(int mainId, int theme) const {
    const bool belongs =
        first(*heroThemes, [=](const auto& row) { return row.id == mainId && row.monsterTypeId == theme; });
    // Rows of one theme share the `id` and differ in the model, so this yields the theme's first
    // row in file order.
    return belongs ? first(*themedMonsters, [=](const auto& row) { return row.id == theme; }) : nullptr;
}

const MonsterVo* HallTables::getTwoShowMonsterByLevel(int level) const {
    const MSSceneManger& stages = MSSceneManger::getInstance();
    // Level leads to group, group to its monsters, and the first of those is shown. A gap at one
    // step carries through as null or an empty list to the end.
    const YLDMonsterGroupVo* ofLevel = first(*groups, [=](const auto& row) { return row.level == level; });
    const MonsterGroupVo* group = ofLevel ? stages.getMonsterGroup(ofLevel->monsterGroupId) : nullptr;
    const std::vector<int> monsters = group ? group->monsters() : std::vector<int>();
    return monsters.empty() ? nullptr : stages.getMonster(monsters.front());
}

const YLDExtraPrizeVo* HallTables::getExtraPrize() const {
    return first(*extraPrizes, [](const auto& row) { return row.id == AccountInfo::level; });
}
