// Holds the pages of the game guide, each of which answers its own tab.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

#include <list>

class RaidersEquipView;
class RaidersListView;

class RaidersCtrl : public Controller<RaidersCtrl> {
public:
    RaidersCtrl();

    void disposeViewResource() override;

private:
    std::list<PageSlot<RaidersListView>> lists;
    PageSlot<RaidersEquipView> advice; // no tab and no entry leads to it
};
