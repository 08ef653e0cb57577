// Opens the rob page on each of its four tabs, and the result of a rob.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class PVPMainView;
class PVPResultView;

class PVPContentCtrl : public Controller<PVPContentCtrl> {
public:
    PVPContentCtrl();

private:
    void showResult(Event& event);

    PageSlot<PVPMainView> page;
    WindowSlot<PVPResultView> result;
};
