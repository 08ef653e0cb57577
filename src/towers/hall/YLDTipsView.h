// The hero hall's help.
#pragma once

#include "ui/windows/RulesWindow.h"

class YLDTipsView : public RulesWindow {
public:
    YLDTipsView() : RulesWindow({.layout = "ylhouse/item_tips.ui", .veil = Veil::dark}) {}
};
