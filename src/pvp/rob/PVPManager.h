// The state of the rob battles.
#pragma once

#include "ui/mvc/MGManager.h"

class PVPManager : public Model<PVPManager> {
public:
    int reportId = 0; // of the battle whose result is still to be asked for, or 0
};
