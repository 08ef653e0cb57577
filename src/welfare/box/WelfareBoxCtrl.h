// Opens and closes the window of the parcels. The start-up makes it; it lasts for the run.
#pragma once

#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class WelfareBoxView;

class WelfareBoxCtrl : public Controller<WelfareBoxCtrl> {
public:
    WelfareBoxCtrl();

private:
    void toggle();

    WindowSlot<WelfareBoxView> window;
};
