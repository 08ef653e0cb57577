// The records of the heroes' talents.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

class CommandMap;
void addSkillRecords(CommandMap& map);

struct SCMD1544AttrInfo {
    Int8 a_attrIndex;
    Int8 b_attrLevel;
};
BOOST_DESCRIBE_STRUCT(SCMD1544AttrInfo, (), (a_attrIndex, b_attrLevel))

struct SCMD1544SkillInfo {
    Int8 a_skillIndex;
    Int8 b_skillLevel;
};
BOOST_DESCRIBE_STRUCT(SCMD1544SkillInfo, (), (a_skillIndex, b_skillLevel))

struct SCMD1544Info {
    Int32 a_mercId;
    List<SCMD1544AttrInfo> b_attrList;
    List<SCMD1544SkillInfo> c_skillList;
    Int32 d_cd; // the end of the running training in server seconds, or 0
    Int32 e_leftTime;
    Int8 f_talenPoint;
};
BOOST_DESCRIBE_STRUCT(SCMD1544Info, (), (a_mercId, b_attrList, c_skillList, d_cd, e_leftTime, f_talenPoint))

// Its arrival also tells the login that its data is complete.
struct SCMD1544 {
    List<SCMD1544Info> a_talentList;
};
BOOST_DESCRIBE_STRUCT(SCMD1544, (), (a_talentList))
