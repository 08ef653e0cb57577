// The advance's link to the server. It shows the page, and tells of a gained tier even when the page has left.
// The start-up makes it; it lasts for the run.
#pragma once

#include "growth/OutcomeTimer.h"
#include "net/Asked.h"
#include "net/records/advance.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLAdvanceView;

class YLAdvanceCtrl : public Controller<YLAdvanceCtrl> {
public:
    YLAdvanceCtrl();

    Asked runAdvance(int mercId, int times);

    void announceSuccess(); // a second later, with the runs and diamonds of the last report

private:
    void onSlots(const SCMD1555& record);
    void onReport(const SCMD1557& record);

    PageSlot<YLAdvanceView> page;
    OutcomeTimer successTip;
};
