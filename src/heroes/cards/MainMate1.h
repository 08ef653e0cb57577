// The battle team's strip: the captain, four members, and the way to the mates, which pulses when a slot has opened
// there. The first cell of the strips' pager.
#pragma once

#include "heroes/cards/TeamStrip.h"

class MainMate1 : public TeamStrip {
public:
    using TeamStrip::TeamStrip;

    void blick(double a, bool phase) override;

protected:
    void init() override;
    void onInitView() override;
    Seats seats() const override;
    int pickerMode(int slot) const override;

private:
    Control<DisplayObject> matesHint;
};
