/*
 * Ties the equipment view's page slot to its page key.
 */
#include "items/equip/EquipCtrl.h"

#include "core/display/PopKey.h"
#include "items/equip/EquipView.h"

EquipCtrl::EquipCtrl() : page(PopKey::UI_EQUIP) {}
