// Shows the inheritance page, sends its request and tells of the success. The start-up makes it; it lasts for the run.
#pragma once

#include "growth/OutcomeTimer.h"
#include "growth/inheritance/InheritancePrices.h"
#include "net/Asked.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLDeliverView;

class YLDeliverCtrl : public Controller<YLDeliverCtrl> {
public:
    YLDeliverCtrl();

    void inherit(InheritedParts ticked, bool autoBuy); // between the chosen heroes, after the checks and questions
    Asked req_deliver(int heirId, int giverId, InheritedParts parts, bool autoBuy);
    void disposeViewResource() override { page.dispose(); }

private:
    void send(int heirId, int giverId, InheritedParts parts, bool autoBuy);

    PageSlot<YLDeliverView> page;
    OutcomeTimer outcome;
};
