// The page on which gems go into a hero's six holes and come out again. It also shows the team's set bonus.
// It changes nothing itself but follows the bag and the roster. `GemCtrl` holds it.
#pragma once

#include "emblems/cards/GemItem.h"
#include "emblems/setBonus/SetBonusPanel.h"
#include "items/cards/WearButton.h"
#include "pages/ContentView.h"
#include "ui/virtual/QVList.h"

class EquipMerList;

class GemView : public ContentView {
public:
    void onActive() override;
    void onDeactive() override;

private:
    using GemList = QVList<ItemRef, GemItem>;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

    void updateAll();
    void updateBag();
    void updateMerc();
    void showChosenGem();
    void offerFill();

    void touchCell(const ItemRef& stack);
    void touchHole(int number);
    void choose(int gem, const DisplayObject& cell, Point buttonOffset, int wearer);
    void wearOrTakeOut();
    void fillHoles();

    Ref<EquipMerList> heroRow;
    Ref<GemList> grid;
    std::optional<SetBonusPanel> setBonus;
    WearButton wearButton;
};
