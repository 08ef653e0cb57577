/*
 * Hands out the compose rows and the list of fifth-stage materials, and opens the two item
 * pop-ups. The notifications carry no id, so the id goes into the public field before the
 * notification is sent; EquipTraceView::fill reads `_show_id` from there.
 */
#include "items/compose/EquipComposeMrg.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"

namespace {

constexpr int fifthStageMaterials = 56;

} // namespace

EquipComposeMrg::EquipComposeMrg()
    : recipes([] {
          return XMLParser::parseItemToDic(&EquipComposeCfg::id, {"equip_compose.xml", "item"});
      }) {}

std::vector<const EquipComposeCfg*> EquipComposeMrg::get_cfg() const {
    std::vector<const EquipComposeCfg*> rows;
    // These pointers lead into the table's own map, so they are valid only as long as its rows
    // are.
    for (const auto& [id, row] : *recipes)
        rows.push_back(&row);
    return rows;
}

std::vector<int> EquipComposeMrg::get_5n_dun() const {
    return idList(EntryMgr::getInstance().getSysValue(fifthStageMaterials).value_or(""));
}

void EquipComposeMrg::showSource(int materialId) {
    _show_id = materialId;
    GameDispatcher::sendNotify(MGUIEvent::EVENT_SHOW_UI_EQUIP_TRACE);
}

void EquipComposeMrg::showComparison(int itemId) {
    _cp_target = itemId;
    GameDispatcher::sendNotify(MGUIEvent::EVENT_SHOW_UI_EQUIP_COMPARE);
}
