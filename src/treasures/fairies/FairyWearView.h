// The page on which heroes put fairies on and take them off. `FairyCtrl` holds it.
#pragma once

#include "items/cards/WearButton.h"
#include "pages/ContentView.h"
#include "treasures/fairies/FairyGrid.h"
#include "treasures/fairies/WornFairies.h"

class FairyWearView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    void showAll();
    void showFairies();
    void showChosen();
    void choose(int worldId);
    void onGridTap(const ItemRef& fairy);
    void onSlotTap(const FairyItem& slot);
    void offerButton(const DisplayObject& cell, const ItemBase& fairy);
    void wearOrTakeOff();

    WornFairies worn;
    Ref<FairyWearList> grid;
    WearButton wearButton;
    int chosenId = 0; // the fairy whose texts are shown
};
