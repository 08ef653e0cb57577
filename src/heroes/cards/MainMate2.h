// The mates' strip: five slots, of which the locked ones name their level, and the way to the line-up screen.
// The second cell of the strips' pager.
#pragma once

#include "heroes/cards/TeamStrip.h"

class MainMate2 : public TeamStrip {
public:
    using TeamStrip::TeamStrip;

protected:
    void init() override;
    void onInitView() override;
    Seats seats() const override;
    int pickerMode(int slot) const override;
    void onSlotDrawn(int slot, bool isEmpty) override;

private:
    void openLineUp() const;
};
