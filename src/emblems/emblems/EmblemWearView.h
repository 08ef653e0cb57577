// The page on which emblems are put on, taken off and sold. It changes nothing itself but follows the bag and the
// roster. `EmblemCtrl` holds it.
#pragma once

#include "emblems/emblems/EmblemPage.h"
#include "items/cards/SaleMenu.h"
#include "items/cards/WearButton.h"

class ColorTxt2;
class EmblemList;
class VerdictArrow;

class EmblemWearView : public EmblemPage {
public:
    EmblemWearView();

    void onDeactive() override;

private:
    void onInitView() override;
    void listen(Listening& on) override;
    void update() override;
    void touchSlot(const EmblemItem& filled) override;

    void bindButtons();
    void showHero();
    void showDetails();

    void touchCell(ItemRef item);
    void choose(int worldId);
    void wearOrTakeOff();

    int ITEM_ID = 0; // the shown emblem's world id

    Ref<EmblemList> grid;
    Ref<ColorTxt2> attributes;
    Ref<VerdictArrow> arrow;
    WearButton wearButton;
    SaleMenu sellMenu;
};
