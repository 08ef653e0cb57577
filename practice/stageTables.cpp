/*
 * Answers questions about stages from tables that `sampleTables` reads once and keeps. Lookups by
 * id differ in how they treat a missing row: `copy` gives null, `termsOf` and `dropsOf` give
 * defaults, and `monstersOf` throws.
 */
#include "practice/stageTables.h"

#include "practice/sampleTables.h"

namespace stageTables {

BOOST_DESCRIBE_STRUCT(CopyTerms, (),
                      (id, next, alsoOpens, needsLevel, strength, byHand, openingStory, bossStory, discover))

namespace {

constexpr const char* copyTable = "BIN/LoadJIT/minorFight_scene.xml";

// Filters a copy of the whole table, so the kept rows stay as they are and the matches keep their
// order in the file.
template <class Row>
std::vector<Row> rowsOfCopy(const std::string& path, int copyId) {
    std::vector<Row> rows = sampleTables::kept<Row>(path);
    std::erase_if(rows, [&](const Row& row) { return row.id != copyId; });
    return rows;
}

template <class Row>
const Row& required(const std::string& path, int id) {
    if (const Row* row = sampleTables::find(path, &Row::id, id))
        return *row;
    throw std::invalid_argument(path + " has no row " + std::to_string(id));
}

} // namespace

const std::vector<CopyVo>& copies() {
    return sampleTables::kept<CopyVo>(copyTable);
}

const CopyVo* copy(int id) {
    return sampleTables::find(copyTable, &CopyVo::id, id);
}

// The same file is kept a second time as `CopyTerms` rows. A stage without a row gets the
// defaults, such as a strength of 100 per cent.
CopyTerms termsOf(int copyId) {
    const CopyTerms* terms = sampleTables::find(copyTable, &CopyTerms::id, copyId);
    return terms ? *terms : CopyTerms();
}

std::vector<SpecialMG> groupsIn(int copyId) {
    return rowsOfCopy<SpecialMG>("BIN/LoadJIT/minorFight_specialMG.xml", copyId);
}

std::vector<Collection> collectionsIn(int copyId) {
    return rowsOfCopy<Collection>("BIN/LoadJIT/minorFight_collection.xml", copyId);
}

CopyDrops dropsOf(int copyId) {
    const CopyDrops* drops = sampleTables::find("LoadJIT/minorFight_dropYL.xml", &CopyDrops::id, copyId);
    return drops ? *drops : CopyDrops();
}

// The pointers lead into the kept table. An id that the group lists twice gives two entries.
std::vector<const MonsterVo*> monstersOf(int groupId) {
    std::vector<const MonsterVo*> monsters;
    for (const int id : required<MonsterGroupVo>("BIN/LoadJIT/copy_monsterGroup.xml", groupId).monsters())
        monsters.push_back(&required<MonsterVo>("BIN/LoadJIT/copy_monster.xml", id));
    return monsters;
}

} // namespace stageTables
