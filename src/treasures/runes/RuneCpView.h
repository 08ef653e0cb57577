// The compose page for runes. `RuneCtrl` holds it.
#pragma once

#include "emblems/cards/ComposePage.h"
#include "treasures/runes/runeRules.h"

class RuneCpView : public ComposePage {
public:
    RuneCpView()
        : ComposePage({.chosen = &GemMgr::CP_CFG_RUNE,
                       .listed = &ItemManager::get_cp_runes,
                       .upToLevel = &ItemManager::get_rune_under_lv,
                       .sorted = &runeRules::sorted,
                       .inputs = 3,
                       .topTip = "符文已达到最高等级，无需合成",
                       .barGap = 10}) {}
};
