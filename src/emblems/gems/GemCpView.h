// The compose page for gems. `GemCtrl` holds it.
#pragma once

#include "emblems/cards/ComposePage.h"
#include "items/equip/equipRules.h"

class GemCpView : public ComposePage {
public:
    GemCpView()
        : ComposePage({.chosen = &GemMgr::CP_CFG,
                       .listed = &ItemManager::get_jewel,
                       .upToLevel = &ItemManager::get_jewel_under_lv,
                       .sorted = &equipRules::sorted}) {}
};
