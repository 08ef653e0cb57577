/*
 * Stores the server's reports on the cave and answers questions about neighbouring cells from
 * them. A state report replaces the team, the held things and what these reveal, while a cell
 * report replaces just the cells it names. Held things are pointers to rows of the event table,
 * not copies.
 */
#include "raids/cave/CaveMgr.h"

#include "battle/run/StepManager.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/gridRules.h"

#include <algorithm>

namespace {

constexpr int boxTool = 10, monsterTool = 12, keyTool = 13;

} // namespace

CaveMgr::CaveMgr()
    : _cfgEventDic([] {
          return XMLParser::parseItemToDic(&CaveEventCfg::id, {"cave_event.xml", "item"});
      }) {
    *_cfgEventDic; // read with the model
}

const CaveEventCfg* CaveMgr::getEventCfg(int id) const {
    return findIn(*_cfgEventDic, id);
}

const CaveEventCfg* CaveMgr::firstEventOf(const SCMD5201Info& cell) const {
    return cell.c_events.empty() ? nullptr : getEventCfg(cell.c_events.front().a_id.value);
}

void CaveMgr::setCaveInfo(const SCMD5200& state) {
    _level = state.a_lv.value;
    _max_level = state.f_max_lv.unsignedValue();
    _mon = state.e_mon_num.value;
    _max_mon = state.g_max_mon_num.value;
    _reset_times = state.h_refresh_times.value;
    _lives = state.i_lives.value;
    _anger = state.d_anger.value;

    _condictionArr.clear();
    std::ranges::transform(state.b_role, std::back_inserter(_condictionArr), &StepManager::parseInit);

    for (Events* held : {&_weaponArr, &_toolArr, &_buffArr})
        held->clear();
    // `hold` can only raise these flags, so they must be lowered here before the held things are
    // gone through again.
    for (auto* revealed : {&_showBox, &_showMonster, &_showKey})
        *revealed = false;
    // An id without a row in the table is skipped, so null never gets into the lists.
    for (const SCMD5200Buff& held : state.c_buffs)
        if (const CaveEventCfg* event = getEventCfg(held.a_id.value))
            hold(*event);
}

void CaveMgr::hold(const CaveEventCfg& event) {
    if (event.type == CaveInstance::TYPE_WEAPON) {
        _weaponArr.push_back(&event);
    } else if (event.type == CaveInstance::TYPE_BUFF) {
        _buffArr.push_back(&event);
    } else if (event.type == CaveInstance::TYPE_TOOL) {
        _toolArr.push_back(&event);
        // Or-ed in, so that the next tool doesn't lower a flag which an earlier one raised.
        _showBox |= event.id == boxTool;
        _showMonster |= event.id == monsterTool;
        _showKey |= event.id == keyTool;
    }
}

void CaveMgr::setBlockInfo(const std::vector<SCMD5201Info>& cells) {
    for (const SCMD5201Info& cell : cells)
        _blockDic[cell.a_id.value] = cell;
}

const SCMD5201Info* CaveMgr::openCell(int id) const {
    const SCMD5201Info* cell = findIn(_blockDic, id);
    return cell && cell->isOpen() ? cell : nullptr;
}

// Cell 1 is near an open one if cell 2 or cell 7 is open.
bool CaveMgr::is_near_open(int id) const {
    return std::ranges::any_of(gridRules::neighbours(id), [this](int other) { return openCell(other) != nullptr; });
}

// Cells without a record, closed cells and open ones without a known first event don't count.
bool CaveMgr::is_mon_around(int id) const {
    return std::ranges::any_of(gridRules::ringAround(id), [this](int other) {
        const SCMD5201Info* cell = openCell(other);
        const CaveEventCfg* event = cell ? firstEventOf(*cell) : nullptr;
        return event && event->type == CaveInstance::TYPE_MONSTER;
    });
}
