#include "items/equip/EquipCtrl.h"

#include "engine/base/singleton.h"
#include "items/equip/EquipView.h"

namespace {

std::unique_ptr<EquipCtrl>& current() {
    static auto& instance = forever(new std::unique_ptr<EquipCtrl>);
    return instance;
}

} // namespace

EquipCtrl& EquipCtrl::getInstance() {
    if (!current())
        current().reset(new EquipCtrl);
    return *current();
}

EquipCtrl::EquipCtrl() : page(PopKey::UI_EQUIP) {}

void EquipCtrl::disposeStatic() {
    current().reset();
}
