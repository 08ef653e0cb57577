// Shows the four material screens and the hero bag, and tells the home page when a hero can be composed.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGController.h"
#include "ui/windows/WindowSlot.h"

class YLBagMainView;
class YLChipView;
class YLDecomposeView;
class YLEquipView;
class YLStuffView;

class YLCailiaoCtrl : public Controller<YLCailiaoCtrl> {
public:
    YLCailiaoCtrl();

private:
    void toggleBag();
    void onItemsChanged();

    PageSlot<YLDecomposeView> decompose;
    PageSlot<YLChipView> fragments;
    PageSlot<YLStuffView> materials;
    PageSlot<YLEquipView> equipment;
    WindowSlot<YLBagMainView> bag;
    ForRole<int> announcedNews;
};
