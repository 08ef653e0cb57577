// The rows of the game guide's six tables. Titles and descriptions may hold colour markup; names don't.
#pragma once

#include "core/fields/record.h"

#include <string>

// An entry of the two main pages. A type that is not named here is the key of the page that it opens.
struct RaidersMainCfg {
    static constexpr int CAREERS = 1, NOTHING = 2, TIPS = 3, STATUS_ICONS = 4, BATTLE_TIPS = 5, HERO_BOOK = 101;
    static constexpr int FIRST_OF_THE_CODEX = 100;

    int id = 0, type = 0, icon = 0;
    std::string title, des, des2;
};
BOOST_DESCRIBE_STRUCT(RaidersMainCfg, (), (id, type, icon, title, des, des2))

// A tip.
struct RaidersInfo {
    int id = 0;
    int type = 0; // the id of its entry
    std::string des;
    int sys_id = 0; // the key of the page that it leads to, or 0
};
BOOST_DESCRIBE_STRUCT(RaidersInfo, (), (id, type, des, sys_id))

// A career.
struct RaidersMer {
    int id = 0, icon = 0;
    std::string name, title, des;
};
BOOST_DESCRIBE_STRUCT(RaidersMer, (), (id, icon, name, title, des))

// An artifact: a piece of equipment, and the activity that gives it.
struct RaidersShenqi {
    int id = 0, cfg = 0, hd_id = 0;
};
BOOST_DESCRIBE_STRUCT(RaidersShenqi, (), (id, cfg, hd_id))

struct RaidersBuffCfg {
    int id = 0, icon = 0;
    std::string name, des;
};
BOOST_DESCRIBE_STRUCT(RaidersBuffCfg, (), (id, icon, name, des))

struct RaidersBattleCfg {
    int id = 0;
    std::string name, des;
};
BOOST_DESCRIBE_STRUCT(RaidersBattleCfg, (), (id, name, des))
