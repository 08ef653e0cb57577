// Links the first-charge gifts and the recharge and spending promotions to the server, their pages and their badges.
// A claim changes nothing here: the server's next record does.
#pragma once

#include "net/records/items.h"
#include "net/records/recharge.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class DoubleChargeView;
class RunningChargeView;
class RunningConsumptionView;
struct Promotion;

class HappyChargeCtrl : public Controller<HappyChargeCtrl> {
public:
    HappyChargeCtrl();

    void initHappyCharge();
    void requestAwardItem() { send(4104); }
    void requestAwardInfo(int kind) { send(4102, Int8(kind)); }
    void requestGetAward(int level, int kind) { send(4103, CCMD4103{kind, level}); }

    // A gift's contents, for the page that has asked. Dropped when it is closed.
    void setChargeLibaoContent(const SCMD1298& gift);
    void setConsumptionLibaoContent(const SCMD1298& gift);

private:
    void onGiftContents(const Event& event);
    void awardInfoReturn(const SCMD4102& record);
    void onAwardItems(const SCMD4104& record);

    PageSlot<DoubleChargeView> firstCharge;
    PageSlot<RunningChargeView> recharge;
    PageSlot<RunningConsumptionView> spending;
};
