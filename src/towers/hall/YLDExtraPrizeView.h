// What a run in a pair adds to the prizes, at the player's level.
#pragma once

#include "ui/windows/PopWindow.h"

class YLDExtraPrizeView : public PopWindow {
protected:
    void init() override;
    void fill() override;

private:
    void showSlot(int slot, int itemId, int count);
};
