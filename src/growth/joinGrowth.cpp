#include "growth/joinGrowth.h"

#include "growth/advance/YLAdvanceCtrl.h"
#include "growth/classes/YLZhuanZhiCtrl.h"
#include "growth/inheritance/YLDeliverCtrl.h"
#include "growth/levels/YLShengJiCtrl.h"
#include "growth/materials/YLCailiaoCtrl.h"
#include "growth/stars/YLCPCtrl.h"
#include "pages/startup/startUpSlots.h"

void joinGrowth() {
    fillSlot(ControllerSlot::YLShengJiCtrl, [] { YLShengJiCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLCPCtrl, [] { YLCPCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLZhuanZhiCtrl, [] { YLZhuanZhiCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLDeliverCtrl, [] { YLDeliverCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLAdvanceCtrl, [] { YLAdvanceCtrl::getInstance(); });
    fillSlot(ControllerSlot::YLCailiaoCtrl, [] { YLCailiaoCtrl::getInstance(); });
}
