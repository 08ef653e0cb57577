/*
 * Keeps pointers to rows that live in WelfareXmlMgr, so a state written here is seen wherever the
 * row is read. Each step of an award is a row of its own: progress moves the pointer to another
 * row, while a charge award keeps its place in the list. The upgrade targets work otherwise: they
 * are copied from their table at construction, and their states lie in a separate map.
 */
#include "welfare/awards/WelfareAwards.h"

#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "net/records/welfare.h"
#include "welfare/WelfareXmlMgr.h"

#include <algorithm>

namespace {

constexpr int firstTargetId = 200;

WelfareAwardVo* rowInState(int id, int progress, int state) {
    WelfareAwardVo* row = WelfareXmlMgr::getInstance().getAwardVo(id, progress);
    if (row)
        row->getStatus = state;
    return row;
}

} // namespace

WelfareAwards::WelfareAwards() {
    // Of two rows with the same id, try_emplace keeps the first.
    for (const WelfareRow& row : readOptionalTable<WelfareRow>({"welfare.xml", "item"}))
        targets.try_emplace(row.id, row.target());
}

std::vector<const WelfareAwardVo*> WelfareAwards::getDynamicAwards() const {
    return {chargeAwards.begin(), chargeAwards.end()};
}

WelfareAwardVo* WelfareAwards::getMyAwards(int id) {
    if (levelAward && levelAward->id == id)
        return levelAward;
    const auto found = std::ranges::find(chargeAwards, id, &WelfareAwardVo::id);
    return found == chargeAwards.end() ? nullptr : *found;
}

void WelfareAwards::setFixedAward(int id, int progress, int state) {
    if (WelfareAwardVo* row = rowInState(id, progress, state))
        levelAward = row;
}

void WelfareAwards::addDynamicAwards(int id, int progress, int state) {
    WelfareAwardVo* row = rowInState(id, progress, state);
    const auto held = std::ranges::find(chargeAwards, id, &WelfareAwardVo::id);
    // If id 7 is held at step 2 and step 3 arrives, the entry is replaced in place, so the list
    // has one entry for an id.
    if (row && held == chargeAwards.end())
        chargeAwards.push_back(row);
    else if (row)
        *held = row; // the step after it, if the answer to a claim was lost
}

void WelfareAwards::updateMyAward(int id, int progress, int state) {
    WelfareAwardVo* held = getMyAwards(id);
    if (!held)
        return;
    WelfareAwardVo* step = rowInState(id, progress, state);
    // When the step has a row, rowInState has written the state there already and just the pointer
    // must move.
    if (!step)
        held->getStatus = state;
    else if (held == levelAward)
        levelAward = step;
    else
        std::ranges::replace(chargeAwards, held, step);
}

std::vector<WelfareCfg> WelfareAwards::getSWCfgs() const {
    std::vector<WelfareCfg> shown;
    // The map yields ascending ids: 199 is left out, 200 is shown. The state goes into the copy,
    // not into the table's target.
    for (const auto& [id, target] : targets)
        if (id >= firstTargetId)
            shown.emplace_back(target).state = valueIn(targetStates, id);
    return shown;
}
