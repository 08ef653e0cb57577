// Shows the inheritance page and sends its request. That has no answer, so the next update of the heroes is taken for
// its success, and an error or a long silence before that for its refusal. The start-up makes it; it lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "growth/inheritance/InheritancePrices.h"
#include "net/AwaitedAnswer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLDeliverView;

class YLDeliverCtrl : public Controller<YLDeliverCtrl> {
public:
    YLDeliverCtrl();

    void inherit(InheritedParts ticked, bool autoBuy); // between the chosen heroes, after the checks and questions
    void req_deliver(int heirId, int giverId, InheritedParts parts, bool autoBuy);
    void disposeViewResource() override { page.dispose(); }

private:
    enum class Progress { none, asked, done };

    void send(int heirId, int giverId, InheritedParts parts, bool autoBuy);
    void onHeroesUpdated();
    void giveUp(); // it was refused, or its word is lost with the link
    void tellSuccessWhenDue();

    PageSlot<YLDeliverView> page;
    Progress progress = Progress::none;
    AwaitedAnswer outcome{{this, &YLDeliverCtrl::giveUp}};
    Timer earliestTip;
};
