// The small window in which the player chooses one of the three line-up presets, over the dimmed main screen.
// The home page's controller keeps it.
#pragma once

#include "ui/windows/PopWindow.h"

class ZhengRongSelectView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;

private:
    void onButton(TouchEvent& event);
};
