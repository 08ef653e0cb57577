// The fairies' link to the server, and their five pages. The start-up makes it; it lasts for the run.
#pragma once

#include "items/bag/ItemBase.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class FairyChangeView;
class FairyGetView;
class FairyPreviewView;
class FairyUpView;
class FairyWearView;

class FairyCtrl : public Controller<FairyCtrl> {
public:
    FairyCtrl();

    void run(int type, int times);
    void eat(int id, const std::vector<int>& arr); // world ids

    void showPreview(ItemRef item);    // nothing happens without one
    void showPreviewOfKind(int cfgId); // as a new one of level 1

private:
    PageSlot<FairyGetView> board;
    PageSlot<FairyWearView> wearing;
    PageSlot<FairyUpView> feeding;
    PageSlot<FairyChangeView> shop;
    PageSlot<FairyPreviewView> preview;
};
