// The GM panel: a window with a scrolling grid of cheat buttons, each named "gm" and the number of its label's text.
// The developer console makes it at its first use and keeps it.
#pragma once

#include "ui/windows/PopWindow.h"

class ScrollPanelHelp;

class GmView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;

private:
    void addGrid();
    void addCloseButton();

    Ref<ScrollPanelHelp> scroller;
};
