// Shows the hero picker. The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class YLSelectView;

class YLSelectCtrl : public Controller<YLSelectCtrl> {
public:
    YLSelectCtrl();

    // The page that asks reads the mode's choice from `YLSelectManager` when it is shown again.
    static void openPicker(int mode);

private:
    void showPage();

    PageSlot<YLSelectView> page;
};
