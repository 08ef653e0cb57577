// What the main buttons ask about boss raids. Their room derives from it and provides itself at start;
// until then the player is in no such battle.
#pragma once

#include "core/Source.h"

class BossSceneSource : public Source<BossSceneSource> {
public:
    // The current battle scene is the world boss's or the guild boss's, with the player in it.
    static bool isInScene() { return provider() && provider()->isFightingBoss(); }

protected:
    virtual bool isFightingBoss() const = 0;
};
