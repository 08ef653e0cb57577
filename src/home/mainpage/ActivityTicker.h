// The speech bubble that shows the running activities in turn, and tells more when it is tapped.
// A member of the home page, on whose controls it draws.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/view/ModuleBaseView.h"

class BlinkCycle;
struct WelfareNoticeVo;

class ActivityTicker : public Owner {
public:
    explicit ActivityTicker(ModuleBaseView& page); // whose layout is built

    void setActivities(std::vector<const WelfareNoticeVo*> running); // none hides the ticker
    void advance(const BlinkCycle& blink);

private:
    void onTouch(TouchEvent& event);
    void showTitle();
    void draw();

    ModuleBaseView& page;
    const Control<BitmapEx> icon, bubble, arrow;
    const Control<TextField> label;

    std::vector<const WelfareNoticeVo*> activities;
    std::size_t index = 0;
    bool describes = false;
    bool fades = false;
    Timer backToTitle;
};
