// Answers the gear tab with the equipment screen.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class EquipView;

class EquipCtrl : public Controller<EquipCtrl> {
public:
    EquipCtrl();

    void disposeViewResource() override { page.dispose(); }

private:
    PageSlot<EquipView> page;
};
