/*
 * Holds pointers to rows of the notice table, so a write to a row shows in whatever is asked next.
 * The list getters store nothing: they walk the registry through `matching`, with a test that
 * reads the clock or the row's own fields. One timer serves the whole registry. It is set for the
 * nearest start or end still ahead, and when it fires it is set again before the listeners are
 * told.
 */
#include "welfare/activities/ActivityRegistry.h"

#include "core/notify/GameDispatcher.h"
#include "core/time/TimeMgr.h"
#include "engine/base/findIn.h"
#include "net/records/welfare.h"
#include "welfare/WelfareEvent.h"
#include "welfare/WelfareXmlMgr.h"

#include <algorithm>
#include <cmath>

namespace {

// An end of 0 means no end here, whereas `isBegin` can never hold for such an entry, since the
// time would have to lie below 0.
bool isNotEnded(const WelfareNoticeVo& entry) {
    return entry.endTime == 0 || entry.endTime > TimeMgr::getInstance().serverTimeSec();
}

bool isAboutRecharging(const WelfareNoticeVo& entry) {
    return entry.id == 29 || entry.id == 42 || entry.id == 57;
}

std::vector<int> idsOf(const ActivityRegistry::Notices& entries) {
    std::vector<int> ids;
    for (const WelfareNoticeVo* entry : entries)
        ids.push_back(entry->id);
    return ids;
}

} // namespace

void ActivityRegistry::addHDNotice(int id, std::uint32_t endTime, std::uint32_t prepareTime, bool isShow,
                                   bool isShowTips) {
    WelfareNoticeVo* row = WelfareXmlMgr::getInstance().getNoticeVo(id);
    if (!row)
        return;
    // The shared row is overwritten, so an entry already registered takes the new times without
    // being added twice.
    row->endTime = endTime;
    row->prepareTime = prepareTime;
    row->isShow = isShow;
    row->isShowTip = isShowTips;
    if (!getHDByType(id))
        registry.push_back(row);
    awaitNextTurn();
}

void ActivityRegistry::removeHDNotice(int id) {
    // For an unknown id the search gives null, which the registry never holds, so nothing is
    // erased.
    std::erase(registry, getHDByType(id));
}

const WelfareNoticeVo* ActivityRegistry::getHDByType(int id) const {
    const auto found = std::ranges::find(registry, id, &WelfareNoticeVo::id);
    return found == registry.end() ? nullptr : *found;
}

bool ActivityRegistry::isBegin(const WelfareNoticeVo* entry) {
    const double now = TimeMgr::getInstance().serverTimeSec();
    return entry && entry->prepareTime < now && now < entry->endTime;
}

std::vector<int> ActivityRegistry::activeIdList() const {
    return idsOf(matching([](const WelfareNoticeVo& entry) { return isBegin(&entry); }));
}

std::vector<int> ActivityRegistry::getHDOpenType() const {
    return idsOf(matching(isNotEnded));
}

ActivityRegistry::Notices ActivityRegistry::getMainpageHD() const {
    return matching([](const WelfareNoticeVo& entry) { return isNotEnded(entry) && entry.sub_icon > 0; });
}

ActivityRegistry::Notices ActivityRegistry::getHDNotices() const {
    return matching([](const WelfareNoticeVo& entry) { return entry.isShow; });
}

ActivityRegistry::Notices ActivityRegistry::getCurWelfareActiveList() const {
    return matching([](const WelfareNoticeVo& entry) { return isAboutRecharging(entry) && isBegin(&entry); });
}

void ActivityRegistry::updateHdValue(const SCMD4210& record) {
    for (const SCMD4210Info& factor : record.a_list)
        hundredthsByType[factor.a_type.value] = factor.b_value.value;
}

double ActivityRegistry::getHDValue(int type) const {
    const int* hundredths = findIn(hundredthsByType, type);
    // Kept in hundredths: 80 gives 0.8, while a stored 0 counts as not named and gives 1.
    return hundredths && *hundredths != 0 ? *hundredths / 100.0 : 1;
}

// In the very millisecond of its beginning an activity has not begun yet.
void ActivityRegistry::awaitNextTurn() {
    constexpr Millis untilTheTimeIsKnown = 1000;
    const double now = TimeMgr::getInstance().serverTime();
    // While the server's time is NaN, every comparison below would fail and no timer would be set,
    // so it looks again after a second.
    if (std::isnan(now))
        return nextTurn.start(untilTheTimeIsKnown, {nullptr, [this] { awaitNextTurn(); }});
    double next = INFINITY;
    // A start equal to now still counts, because `isBegin` needs a time past it.
    for (const WelfareNoticeVo* entry : registry)
        for (const double turn : {entry->prepareTime * 1000.0, entry->endTime * 1000.0})
            if (turn >= now)
                next = std::min(next, turn);
    // The cast drops the fraction and the added 1 carries the timer past the turn: at 5000.4 with
    // a turn at 6000 it waits 999 + 1 ms, until 6000.4. With no turn ahead, `next` stays infinite
    // and no timer is started.
    if (std::isfinite(next))
        nextTurn.start(static_cast<Millis>(next - now) + 1,
                       {nullptr, [this] {
                            awaitNextTurn();
                            GameDispatcher::sendNotify(WelfareEvent::WELFARE_GG_CHANGE);
                        }});
}

ActivityRegistry::Notices ActivityRegistry::matching(bool (*matches)(const WelfareNoticeVo&)) const {
    Notices found;
    for (const WelfareNoticeVo* entry : registry)
        if (matches(*entry))
            found.push_back(entry);
    return found;
}
