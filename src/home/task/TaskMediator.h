// Leads the task model's news to the task line and to the reward pop-up. One for the run, made by the controller
// registry; it makes the pop-up at the first payout and keeps it.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class TaskRewardView;

class TaskMediator : public Controller<TaskMediator> {
public:
    TaskMediator();

    void disposeViewResource() override; // no news reach the line or the pop-up afterwards

private:
    void onReceivedChange(Event& event);
    void onProgress(Event& event);
    void onPaid(Event& event);

    WindowSlot<TaskRewardView> rewardView;
};
