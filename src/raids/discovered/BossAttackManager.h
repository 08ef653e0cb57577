// The state of the bosses that players discover in stages.
#pragma once

#include "ui/mvc/MGManager.h"

class BossAttackManager : public Model<BossAttackManager> {
public:
    int bossId = 0; // the one last attacked
};
