// Takes the price for the chosen piece of gear, its minimum unless another is typed, and offers it for sale.
#pragma once

#include "ui/windows/PopWindow.h"

class HintedInput;

class TradeSetSellView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void onOpen() override;

private:
    void offer();
    void backToChoice();

    Ref<HintedInput> input;
    int worldId = 0, minPrice = 0; // of the item on show; 0 without one
};
