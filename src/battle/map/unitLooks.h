// Which files show each kind of unit or effect on the map, and what is heard when it starts.
#pragma once

#include "battle/run/SceneUnit.h"

struct UnitLook {
    std::string path{}; // empty when there is no file to show
    bool isAtlas = false;
    std::string sound{}; // by name, or
    int soundId = 0;     // by number
};

UnitLook lookOf(const SceneUnit& unit, bool isNewMap);
