// Answers the gear tab with the equipment screen.
// The controller registry makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class EquipView;

class EquipCtrl : public MGController {
public:
    static EquipCtrl& getInstance();

    void disposeViewResource() override { page.dispose(); }
    void disposeStatic() override; // the next `getInstance` makes a new one

private:
    EquipCtrl();

    PageSlot<EquipView> page;
};
