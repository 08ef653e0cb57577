// Counts down to the moment at which the server shuts down; the player cannot close it. It lives for the whole run.
// Set `desc` and `leftTime`, then call `showTip`.
#pragma once

#include "ui/view/ModuleBaseView.h"

class CloseNoticeTip : public ModuleBaseView {
public:
    static CloseNoticeTip& getInstance();

    std::string desc;
    std::int32_t leftTime = 0; // the moment, in server seconds; 0 once it has passed

    void showTip();
    void dispose() override; // at a logout: ends the countdown, also one that waits; the notice can be shown again

protected:
    void init() override;
    void onInitView() override;

private:
    void tick();
    void leave();
};
