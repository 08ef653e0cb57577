/*
 * Keeps the last record of each achievement and the table of levels. Notices go out after the
 * store, so listeners can read the new state at once; `addList` sends one for the whole list,
 * `updateList` one per record.
 */
#include "social/achievements/ChengJiuProxy.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"

#include <algorithm>

const SCMD2902* ChengJiuProxy::getItem(int id) const {
    return findIn(states, id);
}

std::vector<SCMD2902> ChengJiuProxy::getList() const {
    std::vector<SCMD2902> all;
    for (const auto& [id, state] : states)
        all.push_back(state);
    return all;
}

int ChengJiuProxy::claimableCount() const {
    return static_cast<int>(std::ranges::count_if(states, [](const auto& held) { return held.second.isClaimable(); }));
}

// Walks backwards because the last write wins: of 7a and 7b, 7b is stored first and 7a replaces
// it. Ids missing from the list keep their old record.
void ChengJiuProxy::addList(const std::vector<SCMD2902>& records) {
    std::for_each(records.rbegin(), records.rend(), [this](const SCMD2902& one) { states[one.a_id.value] = one; });
    GameDispatcher::sendNotify(ChengJiuMessage::chengJiuUpdateList);
}

void ChengJiuProxy::updateList(const std::vector<SCMD2902>& records) {
    std::for_each(records.rbegin(), records.rend(), [this](const SCMD2902& one) { updateItem(one); });
}

void ChengJiuProxy::updateItem(const SCMD2902& record) {
    const int id = record.a_id.value;
    // `second` is true just when the id was new.
    const bool isNew = states.insert_or_assign(id, record).second;
    GameDispatcher::sendNotify(isNew ? ChengJiuMessage::chengJiuAddItem : ChengJiuMessage::chengJiuItemUpdate, id);
}

// A filled table is not read again; an empty one is tried anew at the next call.
void ChengJiuProxy::loadConstXml() {
    if (levels.empty())
        for (const ConstVo& row : readOptionalTable<ConstVo>({"chengjiu.xml", "item"}))
            levels[{row.id, row.index}] = row;
}

const ConstVo* ChengJiuProxy::getConstVo(int id, int level) const {
    return findIn(levels, std::pair(id, level));
}
