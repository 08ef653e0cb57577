// The rules of the cave.
#pragma once

#include "core/display/PopKey.h"
#include "ui/windows/RulesWindow.h"

// Only passes its settings to `RulesWindow`: the pop-up key, the layout and two parent keys.
class CaveTips : public RulesWindow {
public:
    CaveTips()
        : RulesWindow(
              {.key = PopKey::CAVE_TIPS, .layout = "cave/cave_tips.ui", .parents = {PopKey::MAINVIEW, PopKey::CAVE}}) {}
};
