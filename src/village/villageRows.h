// The rows of the village's tables. `VillageTables` owns them; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

// One kind of building at one level. Prices and needs are those of reaching this level.
struct VillageBuildCfg {
    static constexpr int TOWN_HALL = 1;

    bool isTownHall() const { return type == TOWN_HALL; }
    std::string title() const { return name + " Lv." + std::to_string(level); }

    int id = 0;
    std::string name;
    int type = 0, level = 0;
    int next_id = 0;                 // 0 on the top level
    int need_wood = 0, get_wood = 0; // to build it, and from its demolition
    int build_time = 0;              // seconds
    int icon = 0;
    int max_num = 0; // of its kind
    int value = 0;   // for the town hall, the last dungeon that is open
    std::string des;
    int pros = 0, pros_need = 0; // prosperity
    int main_lv_need = 0;
    int land = 0; // what it adds to the allowance of buildings
    int quality = 0;
    std::string valDes;
};
BOOST_DESCRIBE_STRUCT(VillageBuildCfg, (),
                      (id, name, type, level, next_id, need_wood, get_wood, build_time, icon, max_num, value, des, pros,
                       pros_need, main_lv_need, land, quality, valDes))

// A step of the diamond price for finishing a timer at once.
struct VillageBuildCdCfg {
    int time() const { return id; } // it holds up to so many minutes left

    int id = 0;
    int cost = 0;
    double rate = 0; // for each minute beyond the step before
};
BOOST_DESCRIBE_STRUCT(VillageBuildCdCfg, (), (id, cost, rate))

struct VillageComboBuild {
    int type = 0, lv = 0;
};
BOOST_DESCRIBE_STRUCT(VillageComboBuild, (), (type, lv))

// One level of a combo.
struct VillageBuildComboVo {
    int id = 0, lv = 0;
    List<VillageComboBuild> builds;
    std::string des, title, valDes; // its short name, what it changes, and by how much
    int quality = 0;
};
BOOST_DESCRIBE_STRUCT(VillageBuildComboVo, (), (id, lv, builds, des, title, valDes, quality))

struct VillageDunCfg {
    std::string title() const { return std::to_string(id) + "." + name; }

    int id = 0;
    std::string name;
    int totStep = 0; // the length of a run
    int wood = 0;
    int icon = 0;
    List<int> items;
    int quality = 0;
};
BOOST_DESCRIBE_STRUCT(VillageDunCfg, (), (id, name, totStep, wood, icon, items, quality))

// A figure on a dungeon's track.
struct VillageDunMonCfg {
    static constexpr int LAST_BATTLE_ICON = 10;

    int id = 0;   // the dungeon
    int pos = 0;  // in tenths of the track
    int icon = 0; // a battle icon, and above those a monster
};
BOOST_DESCRIBE_STRUCT(VillageDunMonCfg, (), (id, pos, icon))

// How fast the heroes of one star grade explore.
struct VillageDunRoleCfg {
    int speed(bool elite) const { return elite ? jy : not_jy; }

    int id = 0, jy = 0, not_jy = 0;
};
BOOST_DESCRIBE_STRUCT(VillageDunRoleCfg, (), (id, jy, not_jy))

struct VillageToolCfg {
    static constexpr int COLLECTOR = 1, WOOD_BOOST = 2;

    bool isForSale() const { return canBuy == 1; }

    int id = 0; // also its item's
    int type = 0;
    int rate = 0; // a boost's percent
    int time = 0; // minutes
    int canBuy = 0, price = 0;
};
BOOST_DESCRIBE_STRUCT(VillageToolCfg, (), (id, type, rate, time, canBuy, price))
