// The card draw's link to the server, and its window. The start-up makes it; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class ContinueLoginRewardView;

class ContinueLoginRewardController : public Controller<ContinueLoginRewardController> {
public:
    static constexpr int noDrawsText = 1614;

    ContinueLoginRewardController();

    void toGetRewardInfos() { send(3902); }        // the state
    Asked toGetRewardInfo() { return send(3903); } // one draw
    void showLoginRewardView();

private:
    WindowSlot<ContinueLoginRewardView> window;
};
