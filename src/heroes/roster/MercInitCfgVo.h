// A hero template: one hero at one star grade and one class. A row of "yl_cs.cfg".
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct MercInitCfgVo {
    int id = 0;
    int mainId = 0;   // the identity that all variants of the hero share; itself a template id
    std::string name; // a main hero's holds the player's nickname
    int star = 0;     // 1 to 6; 0 and grades above 20 mark special cards
    int rank = 0;     // above 0 for an elite hero
    int cost = 0;     // counted against the team's cost cap
    int career = 0;   // the base career, 1 to 5, which decides what the hero can wear
    int zhuanzhi = 0; // the class: an index of `Global::CAREER_ICON`
    int resId = 0;    // the number of the hero's pictures
};
BOOST_DESCRIBE_STRUCT(MercInitCfgVo, (), (id, mainId, name, star, rank, cost, career, zhuanzhi, resId))
