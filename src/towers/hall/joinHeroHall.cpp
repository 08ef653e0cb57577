#include "towers/hall/joinHeroHall.h"

#include "pages/startup/ReconnectRefresh.h"
#include "pages/startup/startUpSlots.h"
#include "towers/hall/HZCopyCtrl.h"

void joinHeroHall() {
    fillSlot(ControllerSlot::HZCopyCtrl, [] { HZCopyCtrl::getInstance(); });
    fillSlot(BatchSlot::HeroHallSingleRuns, [] { HZCopyCtrl::getInstance().toGetTimeAndCD(); });
    fillSlot(BatchSlot::HeroHall, [] { HZCopyCtrl::getInstance().toGetYingLingDianInfo(); });
    fillSlot(BatchSlot::HeroHallGoods, [] { HZCopyCtrl::getInstance().toGetTwoGoodsList(); });
    fillSlot(BatchSlot::HeroHallTries, [] { HZCopyCtrl::getInstance().toGetHasTime(); });
    ReconnectRefresh::getInstance().fill(ReconnectRefresh::HeroHallRooms,
                                         {nullptr, [] { HZCopyCtrl::getInstance().toGetRoomList(); }});
}
