// Draws a piece of gear into one of the trading post's three windows: its name, its main value and its extras.
#pragma once

#include "items/bag/ItemBase.h"
#include "ui/view/BaseView.h"

struct ItemCfg;

struct TradeDetailNames {
    std::string_view name, extras;
    std::string_view picture{}; // empty in a window without one
    bool extrasSideBySide = false;
};

// No item, or one without a row, empties them all. Gives the item's row, or null.
const ItemCfg* showTradeDetails(BaseView& window, const TradeDetailNames& names, const ItemBase* item);
