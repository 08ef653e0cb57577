// Shows the compose page, and opens and closes the two item pop-ups for every screen.
// The start-up makes it; it lasts for the run, and so does each pop-up once it was asked for.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class EquipCompareView;
class EquipComposeView;
class EquipTraceView;

class EquipComposeCtrl : public Controller<EquipComposeCtrl> {
public:
    EquipComposeCtrl();

private:
    void flipSource();
    void flipComparison();

    PageSlot<EquipComposeView> page;
    WindowSlot<EquipTraceView> source;
    WindowSlot<EquipCompareView> comparison;
};
