/*
 * Keeps the table of steps that create the controllers, made on first use, so slots can be filled
 * in whatever order before the one run over the whole range.
 */
#include "pages/startup/controllerRegistry.h"

#include "engine/base/singleton.h"
#include "pages/startup/SlotTable.h"
#include "pages/startup/startUpSlots.h"

namespace {

SlotTable<ControllerSlot>& registry() {
    static auto& slots = forever(new SlotTable<ControllerSlot>);
    return slots;
}

} // namespace

void fillSlot(ControllerSlot slot, SlotStep create) {
    registry().fill(slot, create);
}

void runControllerRegistry() {
    registry().run(ControllerSlot::MainContentCtrl, ControllerSlot::PvpTeamOverServerCtr);
}
