// "vocation_awake.xml": one level of one awakening skill. `VocationAwakeMgr` owns the rows for the whole run.
#pragma once

#include "core/fields/record.h"

struct VocationAwakeVo {
    int id = 0; // of the awakening skill
    int career = 0;
    int awakeId = 0; // the branch, 1 to 3
    int level = 0;
    int skillId = 0; // a battle skill; 0 for a bonus to an attribute
    std::string skillName;
    std::string attrName;
    int attrValue = 0;
    int propIId = 0, propINum = 0; // the price of this level: gold, a material, and perhaps a third thing
    int propIIId = 0, propIINum = 0;
    int propIIIId = 0, propIIINum = 0;
    std::string desc;
};
BOOST_DESCRIBE_STRUCT(VocationAwakeVo, (),
                      (id, career, awakeId, level, skillId, skillName, attrName, attrValue, propIId, propINum, propIIId,
                       propIINum, propIIIId, propIIINum, desc))
