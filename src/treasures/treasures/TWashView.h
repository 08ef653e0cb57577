// The page on which the attributes of a worn treasure are rolled anew, but for those that the player locks.
// `TreasureCtrl` keeps it, and with it the way to pay.
#pragma once

#include "net/records/treasures.h"
#include "treasures/treasures/TreasurePage.h"

class TWashView : public TreasurePage {
public:
    TWashView();

private:
    static constexpr int ROWS = 4;

    void onInitView() override;
    void onDeactive() override;

    int& chosenId() override;
    void showWork(const ItemRef& treasure) override;
    void showCosts();
    Control<Sprite> row(int index) const;

    void touchRow(int index, const TouchEvent& event);
    void showPressed(int index, bool pressed);
    void toggleLock(int index);
    void payWith(int type);
    void wash();

    int payment = CCMD1242::WITH_STONES;
    double rowX = 0; // at rest
};
