/*
 * Creates the shared model on first use and then returns the same one.
 */
#include "items/equip/EquipMgr.h"

#include "engine/base/singleton.h"

EquipMgr& EquipMgr::getInstance() {
    static auto& instance = forever(new EquipMgr);
    return instance;
}
