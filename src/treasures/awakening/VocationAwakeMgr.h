// The heroes' vocation awakening. Until it can be played, no hero has any.
#pragma once

#include "ui/mvc/MGManager.h"

class VocationAwakeMgr : public Model<VocationAwakeMgr> {
public:
    int getMaxLevelByMerId(int /*mercId*/) const { return 0; } // the highest level among its entries
};
