// Shows the star-up page, sends its request, and tells of the success, even to a player who has left by then.
// The start-up makes it; it lasts for the run.
#pragma once

#include "growth/OutcomeTimer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLCPView;
struct GrowthOrder;

class YLCPCtrl : public Controller<YLCPCtrl> {
public:
    YLCPCtrl();

    void starUp(); // of the chosen hero, after the checks and the question
    void disposeViewResource() override { page.dispose(); }

private:
    void send(const GrowthOrder& order);
    void onSuccess();

    PageSlot<YLCPView> page;
    OutcomeTimer outcome;
};
