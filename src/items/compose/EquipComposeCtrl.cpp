/*
 * Answers two notifications by toggling the source and comparison pop-ups. The handlers get no
 * item with the call, so a sender has to set _show_id or _cp_target in the compose model first.
 */
#include "items/compose/EquipComposeCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipCompareView.h"
#include "items/compose/EquipComposeMrg.h"
#include "items/compose/EquipComposeView.h"
#include "items/compose/EquipTraceView.h"
#include "tips/awards/AwardTip4.h"

namespace {

void showItemTip(int itemId) {
    AwardTip4& tip = AwardTip4::getInstance();
    tip.itemCfg = itemId;
    tip.showTip();
}

} // namespace

EquipComposeCtrl::EquipComposeCtrl() : page(PopKey::UI_EQUIP_COMPOSE) {
    GameDispatcher::addNotify(MGUIEvent::EVENT_SHOW_UI_EQUIP_TRACE, {this, &EquipComposeCtrl::flipSource});
    GameDispatcher::addNotify(MGUIEvent::EVENT_SHOW_UI_EQUIP_COMPARE, {this, &EquipComposeCtrl::flipComparison});
}

void EquipComposeCtrl::flipSource() {
    // Asks for the window without making it. An open one can be closed even if its id is unknown;
    // a closed one opens only for a known item.
    const bool isOpen = source.get() && source->isPop();
    if (isOpen || ItemManager::getInstance().get_cfg(EquipComposeMrg::getInstance()._show_id))
        source->toggle();
}

void EquipComposeCtrl::flipComparison() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(EquipComposeMrg::getInstance()._cp_target);
    // A showType of 0 or less keeps an item from both the pop-up and the tip.
    if (!item || item->showType <= 0)
        return;
    if (item->type_1 == ItemType::EQUIPMENT || item->type_1 == ItemType::GEM)
        comparison->toggle();
    else
        showItemTip(item->id);
}
