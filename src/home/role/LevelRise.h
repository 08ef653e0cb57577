// What the level-up panel shows. A plain value.
#pragma once

#include <string>

struct LevelRise {
    std::string roleName;
    int oldLevel = 0;
    int newLevel = 0;
};
