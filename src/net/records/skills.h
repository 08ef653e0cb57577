// The records of the skill training and of the heroes' talents.
// Plain values. The names of the fields decide their order on the wire: never change one.
#pragma once

#include "core/fields/record.h"

// The free re-rolls left and the candidates; a candidate of 0 is none.
struct SCMD1530 {
    Int8 a_aoyi_times;
    Int8 b_lead_times;
    Int16 c_aoyi_id;
    Int16 d_lead_id;
};
BOOST_DESCRIBE_STRUCT(SCMD1530, (), (a_aoyi_times, b_lead_times, c_aoyi_id, d_lead_id))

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

struct CCMD1536 {
    Int32 a_mercId;
    Int8 b_autoBuy;    // diamonds for the missing items
    Int8 c_mustSucess; // and for a sure success
    Int16 d_skillId;   // a slot: 1 to 6 attributes, 7 to 9 skills, 11 to 13 those skills for a talent point
};
BOOST_DESCRIBE_STRUCT(CCMD1536, (), (a_mercId, b_autoBuy, c_mustSucess, d_skillId))

struct CCMD1537 {
    Int32 a_mercId;
};
BOOST_DESCRIBE_STRUCT(CCMD1537, (), (a_mercId))

struct CCMD1545 {
    Int32 a_mercId;
    Int8 b_useSpeedGoods; // 0: for diamonds
};
BOOST_DESCRIBE_STRUCT(CCMD1545, (), (a_mercId, b_useSpeedGoods))

struct CCMD1546 {
    Int32 a_merId;
};
BOOST_DESCRIBE_STRUCT(CCMD1546, (), (a_merId))
