// The rules of the gold alchemy. They lie on the tips layer.
#pragma once

#include "ui/windows/RulesWindow.h"

class LianJinTipView : public RulesWindow {
public:
    LianJinTipView()
        : RulesWindow({.layout = "goldmake/goldmake_tips.ui", .layer = PopLayer::tips, .veil = Veil::dusk}) {}
};
