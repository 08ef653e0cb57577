// The class change's link to the server. The answer changes the hero, and is told, wherever the player is by then.
// The start-up makes it; it lasts for the run.
#pragma once

#include "growth/OutcomeTimer.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLZhuanZhiView;
struct SCMD1564;

class YLZhuanZhiCtrl : public Controller<YLZhuanZhiCtrl> {
public:
    static constexpr Millis changeTime = 2600; // from the answer to its tip

    YLZhuanZhiCtrl();

    void changeClass(int slot); // after the checks and the question
    void disposeViewResource() override { page.dispose(); }

private:
    void onAnswer(const SCMD1564& change);
    void onChanged();

    PageSlot<YLZhuanZhiView> page;
    OutcomeTimer outcome;
};
