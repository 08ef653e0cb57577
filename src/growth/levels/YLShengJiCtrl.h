// Shows the level-up and the breakthrough page, sends what they ask for, and tells the outcome, even to a player who
// has left them by then. The start-up makes it; it lasts for the run.
#pragma once

#include "growth/OutcomeTimer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class YLShengJiView;
class YLSJTips;
class YLTuPoView;
struct GrowthOrder;

class YLShengJiCtrl : public Controller<YLShengJiCtrl> {
public:
    YLShengJiCtrl();

    // For the heroes chosen in the picker, after the checks and questions.
    void levelUp();
    void breakThrough();
    void levelUpPlainly(); // from the breakthrough page: no outcome follows

    void disposeViewResource() override;

private:
    void sendLevelUp(const GrowthOrder& order);
    void sendPlainLevelUp(const GrowthOrder& order);
    void sendBreakthrough(const GrowthOrder& order);
    void onFed();
    void onBrokenThrough();
    void tellLevelOutcome();

    PageSlot<YLShengJiView> levelPage;
    PageSlot<YLTuPoView> breakthroughPage;
    WindowSlot<YLSJTips> tip;
    OutcomeTimer levelOutcome, breakthroughOutcome;
    bool owesLevelOutcome = false;
};
