// Answers the three rune tabs and sends their requests. It changes nothing itself: the bag's pushes tell the outcome.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class RuneCpView;
class RuneView;
class RuneWearView;

class RuneCtrl : public Controller<RuneCtrl> {
public:
    RuneCtrl();

    // Each for a piece of gear, by its world id.
    void req_get_rune(int itemId, bool autoBuy); // the appraisal, which gives it slots and a word
    void put_on(int itemId, int runeCfgId);      // the server picks the slot
    void take_off(int itemId, int slotNumber);

    void disposeViewResource() override;

private:
    PageSlot<RuneView> words;
    PageSlot<RuneWearView> wearing;
    PageSlot<RuneCpView> composing;
};
