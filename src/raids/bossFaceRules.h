// How the screens of the raids name and picture a boss. All is empty for one that the tables lack.
#pragma once

#include <string>

struct BossFace {
    static BossFace ofGroup(int monsterGroupId);
    static BossFace ofMonster(int monsterId);

    std::string levelAfter(const std::string& prefix) const {
        return name.empty() ? "" : prefix + std::to_string(level);
    }

    std::string name{}, head{};
    int level = 0;
    int stars = 0; // of a single monster
};

std::string healthText(int left, int full); // "120/500"
