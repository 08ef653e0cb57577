/*
 * Puts one function that does nothing into the slots of three enumerations, counted up from 0, and
 * into steps of the reconnection, which are named one by one.
 */
#include "support/emptySlots.h"

#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"

namespace {

void nothing() {}

template <class Slot>
void fillAll(Slot last) {
    // The enumerators must run from 0 without a gap, and a slot added behind `last` would stay
    // empty.
    for (int slot = 0; slot <= static_cast<int>(last); ++slot)
        fillSlot(static_cast<Slot>(slot), &nothing);
}

} // namespace

void fillSlotsWithNothing() {
    fillAll(ControllerSlot::PvpTeamOverServerCtr);
    fillAll(ResetSlot::ArenaManager);
    fillAll(BatchSlot::BossTower);
    for (const auto step : {ReconnectRefresh::Activities, ReconnectRefresh::WelfareBox, ReconnectRefresh::Guild,
                            ReconnectRefresh::EnergyGifts, ReconnectRefresh::HeroHallRooms, ReconnectRefresh::Market,
                            ReconnectRefresh::TeamRooms})
        ReconnectRefresh::getInstance().fill(step, &nothing);
}
