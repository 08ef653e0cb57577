/*
 * Keeps the codex entries by id, counts the new ones for the tab's badge and looks up collection
 * combos. Lists only add, while single updates overwrite, and each change is announced. The
 * lookups read the combo table here, but ask Tujian2Mgr which heroes are collected.
 */
#include "summon/codex/TuJianProxy.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/optionalTable.h"
#include "engine/base/findIn.h"
#include "pages/ContentType.h"
#include "pages/MainStatusEvent.h"
#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianMessage.h"
#include "summon/codex/Tujian2Mgr.h"

#include <algorithm>

TuJianProxy::TuJianProxy()
    : combos([] {
          auto rows = readOptionalTable<TuJianZuHeVo>({"tujian_zuhe.xml", "item"});
          // The order by id decides which combo getTuJianaZuHeVoByYingLingId finds first. The sort
          // is stable, so rows with equal ids keep the table's order.
          std::ranges::stable_sort(rows, {}, &TuJianZuHeVo::id);
          return rows;
      }) {}

// From the end, so that the later of two entries with one id wins.
void TuJianProxy::addList(const List<SCMD3001>& entries) {
    std::for_each(entries.rbegin(), entries.rend(), [this](const SCMD3001& entry) { add(entry); });
    GameDispatcher::sendNotify(TuJianMessage::UPDATE_LIST);
}

void TuJianProxy::add(const SCMD3001& entry) {
    const int id = entry.a_id.value;
    // try_emplace leaves a stored entry as it is, and only a real insertion is announced.
    if (list.try_emplace(id, entry).second)
        GameDispatcher::sendNotify(TuJianMessage::ADD_ITEM, id);
}

void TuJianProxy::updateItem(const SCMD3001& entry) {
    // std::exchange stores the new entry and hands back the old one, so listeners get both values,
    // and the map is already up to date when they are called.
    if (SCMD3001* stored = findIn(list, entry.a_id.value))
        GameDispatcher::sendNotify(TuJianMessage::ITEM_UPDATE,
                                   TuJianMessage::ItemUpdate{std::exchange(*stored, entry), entry});
    else
        add(entry);
    // A state above 0 counts towards the badge whether the entry was new or replaced a stored one.
    // Entries that come through addList never raise it.
    if (entry.d_state.value > 0)
        setNewCount(m_newCount + 1);
}

void TuJianProxy::clearNewYingLingNum() {
    setNewCount(0);
}

// Changes to the count pass through here, so that the number and the tab's badge stay the same.
void TuJianProxy::setNewCount(int count) {
    m_newCount = count;
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{ContentType::TYPE_TUJIAN_TEAM, PopKey::ACHIEVEMENT_TUJIAN, count});
}

// The pointers lead into the combo table, which keeps ownership, and follow its ascending ids.
std::vector<const TuJianZuHeVo*> TuJianProxy::getTuJianZuHeVo(int group) const {
    std::vector<const TuJianZuHeVo*> listed;
    for (const TuJianZuHeVo& combo : *combos)
        if (TuJianCmd::isInGroup(combo.attributeType, group))
            listed.push_back(&combo);
    return listed;
}

// The hero must be among the shown members and all of those must be collected. If a combo shows 1,
// 2 and 3 and only 1 and 2 are collected, asking for 1 passes over it and tries the next.
const TuJianZuHeVo* TuJianProxy::getTuJianaZuHeVoByYingLingId(int cfgId) const {
    const auto isCollected = [](int member) { return Tujian2Mgr::getInstance().hasTemplate(member); };
    for (const TuJianZuHeVo* combo : getTuJianZuHeVo(TuJianCmd::everyBonus))
        if (const auto shown = combo->shownMembers();
            std::ranges::count(shown, cfgId) > 0 && std::ranges::all_of(shown, isCollected))
            return combo;
    return nullptr;
}
