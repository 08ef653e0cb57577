// The hero hall's help.
#pragma once

#include "pvp/cards/RulesWindow.h"

class YLDTipsView : public RulesWindow {
public:
    YLDTipsView() : RulesWindow("ylhouse/item_tips.ui") {}
};
