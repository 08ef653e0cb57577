// The choice of a piece of gear to sell, with the details of the chosen one.
#pragma once

#include "social/trade/TradeTabItem.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"

class TradeSelectView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    void choose(const ItemRef& item);

    Ref<QVList<ItemRef, TradeTabItem>> grid;
};
