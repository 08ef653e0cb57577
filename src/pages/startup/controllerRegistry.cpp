#include "pages/startup/controllerRegistry.h"

#include "engine/base/singleton.h"
#include "net/SlotTable.h"
#include "pages/startup/startUpSlots.h"

namespace {

// Five controllers ask the server something as they are made.
SlotTable& registry() {
    static auto& slots = forever(new SlotTable({
        {ControllerSlot::TitleCtrl, 4800},
        {ControllerSlot::SmShopCtrl, 1231},
        {ControllerSlot::BossControler, 2005},
        {ControllerSlot::InvestPlanCtr, 4700},
        {ControllerSlot::ContinueLoginRewardController, 3902},
    }));
    return slots;
}

} // namespace

void fillSlot(ControllerSlot slot, SlotStep create) {
    registry().fill(slot, create);
}

void runControllerRegistry() {
    registry().run(ControllerSlot::MainContentCtrl, ControllerSlot::PvpTeamOverServerCtr);
}
