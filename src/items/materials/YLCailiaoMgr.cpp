/*
 * Reads the tables of fragments, material sources and decomposing yields, and answers lookups in
 * them. The constructor gives each table its reader, and the lookups search the resulting rows one
 * by one. Callers receive pointers into these vectors, so the rows must not be moved or replaced
 * while such a pointer is kept.
 */
#include "items/materials/YLCailiaoMgr.h"

#include "core/fields/record.h"
#include "core/tables/idList.h"
#include "core/tables/optionalTable.h"
#include "items/materials/fragmentRules.h"

#include <algorithm>

BOOST_DESCRIBE_STRUCT(MercStuff2Vo, (), (id, type, des, dun_type, show_type, dun_id))

namespace {

// Both files call their key column "id".
struct StoredRow {
    int id = 0, merc_id = 0;
    std::string des;
};
// Fields are matched to columns by these names, so the key stays `id` here and gets its proper
// meaning in the readers below.
BOOST_DESCRIBE_STRUCT(StoredRow, (), (id, merc_id, des))

std::vector<int> highestFirst(std::string_view stages) {
    std::vector<int> ids = idList(std::string(stages));
    // Stages 3, 12 and 7 come out as 12, 7, 3; a 0 for no stage ends up last.
    std::ranges::sort(ids, std::greater());
    return ids;
}

std::vector<MercStuff1Vo> readFragments() {
    std::vector<MercStuff1Vo> rows;
    for (const StoredRow& row : readOptionalTable<StoredRow>({"yingling_cp_stuff.xml", "item"}))
        rows.push_back({row.id, row.merc_id, row.des});
    return rows;
}

std::vector<MercStuff2Vo> readSources() {
    return readOptionalTable<MercStuff2Vo>({"yl_cp_des.xml", "item"}, {{"dun_id", &highestFirst}});
}

std::vector<MercStuff3Vo> readYields() {
    std::vector<MercStuff3Vo> rows;
    // In this table `id` holds the star grade, and `merc_id` is left aside.
    for (const StoredRow& row : readOptionalTable<StoredRow>({"yingling_decompose.xml", "item"}))
        rows.push_back({row.id, row.des});
    return rows;
}

template <class Row>
const Row* lastWith(const std::vector<Row>& rows, int Row::*column, int value) {
    // Searches from the end, so the later of two rows with the same key wins: among grades 3, 4, 3
    // a search for 3 finds the last row.
    const auto found = std::ranges::find(rows.rbegin(), rows.rend(), value, column);
    return found == rows.rend() ? nullptr : &*found;
}

} // namespace

YLCailiaoMgr::YLCailiaoMgr() : fragments(&readFragments), sources(&readSources), yields(&readYields) {}

const MercStuff1Vo* YLCailiaoMgr::fragmentOf(int itemId) const {
    // Takes the first match, unlike the other two lookups.
    const auto found = std::ranges::find(*fragments, itemId, &MercStuff1Vo::item_id);
    return found == fragments->end() ? nullptr : &*found;
}

int YLCailiaoMgr::get_new() const {
    return std::ranges::any_of(*fragments, [](const auto& row) { return fragmentRules::stockOf(row).isComplete(); });
}

const MercStuff2Vo* YLCailiaoMgr::getStuffById(int id) const {
    return lastWith(*sources, &MercStuff2Vo::id, id);
}

std::vector<int> YLCailiaoMgr::getDecomposeStar() const {
    std::vector<int> stars;
    // Keeps the order of the file, and a grade with two rows is listed twice.
    for (const MercStuff3Vo& row : *yields)
        stars.push_back(row.star);
    return stars;
}

std::string YLCailiaoMgr::getDecomposeDes(int star) const {
    const MercStuff3Vo* row = lastWith(*yields, &MercStuff3Vo::star, star);
    return row ? row->des : "";
}
