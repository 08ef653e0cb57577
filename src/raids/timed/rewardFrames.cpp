/*
 * Looks an item up by its id and draws it in the named controls, with an empty picture of plain
 * grade if there is no such item.
 */
#include "raids/timed/rewardFrames.h"

#include "items/bag/ItemManager.h"

const ItemCfg* showReward(BaseView& view, const CardFrame::Names& controls, int itemId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    CardFrame frame(view, controls);
    if (item)
        frame.showItem(*item);
    else
        frame.showPicture({}, CardFrame::plainGrade);
    return item;
}
