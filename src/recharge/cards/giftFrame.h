// An item as a gift, in the controls of the fragment "gift-frame". A hero's card has the hero's grade and elite mark.
#pragma once

#include "ui/view/BaseView.h"

struct ItemCfg;

namespace giftFrame {

int gradeOf(const ItemCfg& item);

// Gives the item, or null for an id that the table lacks, which leaves the frame empty.
const ItemCfg* show(BaseView& view, AnyControl frame, int itemId);

void openDetails(int itemId); // of the hero, for a hero's card

} // namespace giftFrame
