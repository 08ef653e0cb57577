#include "items/materials/YLCailiaoMgr.h"

#include "core/fields/record.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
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
BOOST_DESCRIBE_STRUCT(StoredRow, (), (id, merc_id, des))

std::vector<int> highestFirst(std::string_view stages) {
    std::vector<int> ids = idList(std::string(stages));
    std::ranges::sort(ids, std::greater());
    return ids;
}

template <class Row>
const Row* lastWith(const std::vector<Row>& rows, int Row::*column, int value) {
    const auto found = std::ranges::find(rows.rbegin(), rows.rend(), value, column);
    return found == rows.rend() ? nullptr : &*found;
}

} // namespace

YLCailiaoMgr::YLCailiaoMgr() {
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, &YLCailiaoMgr::forgetChoices});
}

// Another role's heroes may have the same ids.
void YLCailiaoMgr::forgetChoices() {
    _curChip = nullptr;
    _curDeCompose = _curElseItem = 0;
    _DecomposeArr.clear();
}

const std::vector<MercStuff1Vo>& YLCailiaoMgr::getStuff1() {
    if (!fragments) {
        fragments.emplace();
        for (const StoredRow& row : readOptionalTable<StoredRow>("yingling_cp_stuff.xml"))
            fragments->push_back({row.id, row.merc_id, row.des});
    }
    return *fragments;
}

const MercStuff1Vo* YLCailiaoMgr::fragmentOf(int itemId) {
    const auto found = std::ranges::find(getStuff1(), itemId, &MercStuff1Vo::item_id);
    return found == fragments->end() ? nullptr : &*found;
}

int YLCailiaoMgr::get_new() {
    return std::ranges::any_of(getStuff1(), [](const auto& row) { return fragmentRules::stockOf(row).isComplete(); });
}

const std::vector<MercStuff2Vo>& YLCailiaoMgr::getStuff2() {
    if (!sources)
        sources = readOptionalTable<MercStuff2Vo>("yl_cp_des.xml", {{"dun_id", &highestFirst}});
    return *sources;
}

const MercStuff2Vo* YLCailiaoMgr::getStuffById(int id) {
    return lastWith(getStuff2(), &MercStuff2Vo::id, id);
}

const std::vector<MercStuff3Vo>& YLCailiaoMgr::getDecomposeCfg() {
    if (!yields) {
        yields.emplace();
        for (const StoredRow& row : readOptionalTable<StoredRow>("yingling_decompose.xml"))
            yields->push_back({row.id, row.des});
    }
    return *yields;
}

std::vector<int> YLCailiaoMgr::getDecomposeStar() {
    std::vector<int> stars;
    for (const MercStuff3Vo& row : getDecomposeCfg())
        stars.push_back(row.star);
    return stars;
}

std::string YLCailiaoMgr::getDecomposeDes(int star) {
    const MercStuff3Vo* row = lastWith(getDecomposeCfg(), &MercStuff3Vo::star, star);
    return row ? row->des : "";
}
