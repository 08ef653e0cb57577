// Something that can lie in a cell of the cave: a row of "cave_event.xml".
// `CaveMgr` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct CaveEventCfg {
    int id = 0;
    int icon = 0; // 0: no picture
    int type = 0; // of `CaveInstance`
    std::string name, des;
    int quality = 0;
    int need_key = 0; // 1: acting on it asks for a key first
};
BOOST_DESCRIBE_STRUCT(CaveEventCfg, (), (id, icon, type, name, des, quality, need_key))
