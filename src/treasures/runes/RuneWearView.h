// The page on which runes go from the bag into the slots of a piece of gear, and back.
// `RuneCtrl` holds it.
#pragma once

#include "treasures/runes/RunePage.h"
#include "treasures/runes/runeCells.h"
#include "ui/virtual/QVList.h"
#include "ui/widgets/FloatingMenu.h"

using RuneList = QVList<ItemRef, RuneItem>;

class RuneWearView : public RunePage {
public:
    RuneWearView() : RunePage("item/item_rune_wear.ui") {}

private:
    void onInitView() override;
    void onDeactive() override;
    void showWork(const ItemRef& gear) override;
    void chooseSlot(int number, int worldId) override;

    void touchRuneSlot(int number);
    void showDetails(int runeCfgId, int slotNumber);
    void wearOrTakeOff();

    Ref<RuneList> bagList;
    FloatingMenu details;
    int shownRune = 0; // a table id
    int shownSlot = 0; // that it sits in; 0 for a rune of the bag
};
