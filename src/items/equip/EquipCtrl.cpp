#include "items/equip/EquipCtrl.h"

#include "items/equip/EquipView.h"

EquipCtrl::EquipCtrl() : page(PopKey::UI_EQUIP) {}
