#include "races/joinRaces.h"

#include "pages/startup/startUpSlots.h"
#include "races/shops/SmShopCtrl.h"

void joinRaces() {
    fillSlot(ControllerSlot::SmShopCtrl, [] { SmShopCtrl::getInstance(); });
}
