// Shows the level reward when the server signals it, which it does by an error code.
// The start-up makes it; it lasts for the run.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class LevelRewardView;
struct SCMD9002;

class LevelRewardController : public Controller<LevelRewardController> {
public:
    static constexpr int rewardSignal = 4900;

    LevelRewardController();

private:
    void onError(const SCMD9002& error);
    bool tellRewardOf(int level); // false if it has none

    WindowSlot<LevelRewardView> window;
    Timer early; // the signal has come, and the level is yet to
};
