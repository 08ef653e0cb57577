/*
 * Passes the icon and quality of an item's row to `showPicture`.
 */
#include "items/cards/CardFrame.h"

#include "items/bag/ItemCfg.h"

void CardFrame::showItem(const ItemCfg& item) {
    showPicture(item.IconPath(), item.quality);
}
