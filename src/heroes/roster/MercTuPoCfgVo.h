// How the heroes of one star grade break through their level cap. A row of "yl_tp.xml".
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

struct MercTuPoCfgVo {
    int star() const { return id; }

    int id = 0;
    int defaultLvLimit = 0; // before any breakthrough
    int lvLimit = 0;        // after the last
    int lvGrap = 0;         // what each adds
    int num = 0;            // the heroes that one consumes
    int tpId = 0;           // the template of this grade's material hero, or 0
};
BOOST_DESCRIBE_STRUCT(MercTuPoCfgVo, (), (id, defaultLvLimit, lvLimit, lvGrap, num, tpId))
