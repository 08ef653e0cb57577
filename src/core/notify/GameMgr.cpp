/*
 * Keeps the statuses as bits of one number and notifies on real changes only.
 */
#include "core/notify/GameMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"

namespace {

unsigned statusBits = 0;

void setBits(unsigned bits) {
    // The new set is stored before the notification, so handlers that ask `InStatus` see it.
    // Adding INTO_STORY (bit 4) to INTO_COPY (bit 2) gives 6; adding it again sends nothing.
    if (std::exchange(statusBits, bits) != bits)
        GameDispatcher::sendNotify(MGEvents::EVENT_GAME_STATUS_CHG);
}

} // namespace

void GameMgr::AddStatus(Status status) {
    setBits(statusBits | 1u << status);
}

void GameMgr::DelStatus(Status status) {
    setBits(statusBits & ~(1u << status));
}

bool GameMgr::InStatus(Status status) {
    return statusBits & 1u << status;
}
