/*
 * Parses the table of material sources at the first request and answers later ones, lookups by id
 * included, from the same rows.
 */
#include "growth/materials/YLCailiaoMgr.h"

#include "core/fields/record.h"
#include "core/log/SLOG.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"

#include <algorithm>

BOOST_DESCRIBE_STRUCT(MercStuff2Vo, (), (id, type, des, dun_type, show_type, dun_id))

namespace {

constexpr std::string_view sourceTable = "yl_cp_des.xml";

// Ids 3, 12 and 7 come out as 12, 7, 3.
std::vector<int> highestFirst(std::string_view stages) {
    std::vector<int> ids = idList(std::string(stages));
    std::ranges::sort(ids, std::greater());
    return ids;
}

} // namespace

const std::vector<MercStuff2Vo>& YLCailiaoMgr::getStuff2() {
    if (!sources) {
        SLOG::RE();
        sources = XMLParser::parseItemToArray<MercStuff2Vo>({sourceTable, "item"}, {{"dun_id", &highestFirst}});
        SLOG::PE(sourceTable);
    }
    return *sources;
}

const MercStuff2Vo* YLCailiaoMgr::getStuffById(int id) {
    const std::vector<MercStuff2Vo>& rows = getStuff2();
    // The search runs from the back, so a later row overrides an earlier one with the same id. The
    // pointer leads into the kept rows, which are not parsed again.
    const auto found = std::ranges::find(rows.rbegin(), rows.rend(), id, &MercStuff2Vo::id);
    return found == rows.rend() ? nullptr : &*found;
}
