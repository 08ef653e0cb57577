// An item of a boss's rewards, in the frame of its quality.
#pragma once

#include "items/cards/CardFrame.h"

// Gives the item's row. For an id that the table lacks that is null, and the frame stays empty.
const ItemCfg* showReward(BaseView& view, const CardFrame::Names& controls, int itemId);
