/*
 * Shows a tool with its owned count, its duration and a mark if it is the current one. A tool
 * without an item record still gets a row, with no picture path and a white time.
 */
#include "village/tools/VillageToolItem.h"

#include "core/color/Color.h"
#include "engine/base/numbers.h"
#include "items/bag/ItemManager.h"
#include "village/VillageMgr.h"

namespace {

std::string hoursText(int minutes) {
    // Minutes divided by 6 are tenths of an hour: 100 gives 16.67, rounded to 17 and shown as
    // 1.7h.
    return numberText(roundHalfUp(minutes / 6.0) / 10) + "h"; // to a tenth
}

} // namespace

void VillageToolItem::showItem(const VillageToolCfg* const& tool) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(tool->id);
    name = "tool" + std::to_string(tool->id);
    bitmap("_head")->load(item ? item->IconPath() : "");
    setText("_N_goodnum", std::to_string(ItemManager::getInstance().get_num_by_cfg_id(tool->id)));
    setText("_N_label_time", hoursText(tool->time));
    t("_N_label_time")->setColor(item ? Color::StarColor(item->quality) : Color::COLOR_WHITE);
    setShown("_N_canvas_choose", tool->id == VillageMgr::getInstance()._cur_tool_id);
}
