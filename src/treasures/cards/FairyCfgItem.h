// A kind of item that the player sees without owning it: a catch of the hunt, or the goods of an offer.
// Its page or its row holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "treasures/cards/FairyCard.h"

class FairyCfgItem : public FairyCard {
public:
    explicit FairyCfgItem(const ItemCfg* row = nullptr) : _vo(row) {}

    void setInfo(const ItemCfg* row);
    void setBlick(bool value); // the tick

    // After a moment a light rises from it and flies to the tabs, unless the cell leaves the stage first.
    void fly();

    const ItemCfg* _vo;

protected:
    void init() override;

private:
    Face face() const override;
    void flyOn();
    void land();

    bool isTicked = false;
    int flightFrame = 0;
    EffectSlot light;
};
