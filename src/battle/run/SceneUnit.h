// What a run places on its map, as plain values: the kinds of units and effects, and the cells they stand on.
#pragma once

#include <string>

struct UnitType {
    static constexpr int ROLE = 0;          // key: the role index
    static constexpr int BOSS_MON = 1;      // a monster group that holds a boss
    static constexpr int MOVE_MON = 2;      // any other monster group
    static constexpr int CAIJI = 3;         // the gathering clip
    static constexpr int EFFECT = 4;        // a skill's cell effect; key: the skill id
    static constexpr int CAIJI_GAIN = 5;    // a gain's icon; key: the gain type
    static constexpr int CAIJI_DIAN = 6;    // a gathering point or a box; key: its icon
    static constexpr int COMMON_ATLAS = 10; // key: the effect's name
    static constexpr int ICON = 11;         // key: the icon's name
};

inline constexpr const char* openBoxIcon = "6";

// What a unit or an effect looks like. A key that is a number is written in decimal.
struct SceneUnit {
    int kind = UnitType::ROLE;
    std::string key{};
    bool loop = false;
};

// Records and tables count columns and rows from 1, the map and the exploration from 0.
struct MapCell {
    int x = 0, y = 0;

    bool operator==(const MapCell&) const = default;
};
