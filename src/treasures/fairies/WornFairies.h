// The row of heroes, and the six slots with the fairies of the chosen one. A member of the page that has the controls.
#pragma once

#include "items/bag/ItemBase.h"
#include "ui/view/BaseView.h"

class EmblemMerList;
class FairyItem;

class WornFairies : public Owner {
public:
    struct Setup {
        int pickerMode, slotMode;
        Handler<> heroChosen;
        Handler<const FairyItem&> slotTapped; // only one that holds a fairy
    };

    void attach(BaseView& page, const Setup& setup);

    void showHeroes(); // chooses the first if nobody is chosen
    void showSlots();

    int heroId() const; // 0 for nobody

private:
    Ref<EmblemMerList> heroes;
    std::vector<Ref<FairyItem>> slots;
};
