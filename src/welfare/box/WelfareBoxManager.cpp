/*
 * Keeps the parcels in a map by id and announces every call that may change them, even if nothing
 * was altered. Listeners read the map again, so it is changed before anything is sent.
 */
#include "welfare/box/WelfareBoxManager.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "welfare/WelfareEvent.h"

namespace {

constexpr int boxFlag = 14;

void announceBox() {
    GameDispatcher::sendNotify(WelfareEvent::WELFARE_BOX_CHANGE);
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
}

} // namespace

std::vector<SCMD4100Info> WelfareBoxManager::getAward() const {
    std::vector<SCMD4100Info> list;
    for (const auto& [id, parcel] : parcels)
        list.push_back(parcel);
    return list;
}

void WelfareBoxManager::setAward(const List<SCMD4100Info>& arrived, bool isAll) {
    if (isAll)
        parcels.clear();
    // A parcel with a known id overwrites the old one, so a repeated message makes no double.
    for (const SCMD4100Info& parcel : arrived)
        parcels[parcel.a_id] = parcel;
    announceBox();
}

// The home page is told here too, since the window may have been closed before the answer came.
void WelfareBoxManager::takeAward(int id) {
    parcels.erase(id);
    announceBox();
    // Computed after the erase: taking the last parcel sends false.
    GameDispatcher::sendNotify(MGEvents::EVENT_FLAG_UPDATE, FlagUpdate{boxFlag, !isEmpty()});
}

void WelfareBoxManager::clearAllBox() {
    parcels.clear();
    announceBox();
}
