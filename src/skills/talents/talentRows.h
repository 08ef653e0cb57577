// The rows of the talent tables.
// `Talentmanager` owns them; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"

#include <array>

// "talent_yingling.xml"
struct TalentYingLing {
    int id = 0; // a hero's identity
    int attrGroupId = 0;
    std::string name, comeFrom, vocation;
};
BOOST_DESCRIBE_STRUCT(TalentYingLing, (), (id, attrGroupId, name, comeFrom, vocation))

// "talent_atrr_group.xml": the attribute rows of a hero's six slots. Its other columns are the designers' notes.
struct TalentAttrGroup {
    std::array<int, 6> attrs() const { return {attr1, attr2, attr3, attr4, attr5, attr6}; }

    int id = 0;
    int attr1 = 0, attr2 = 0, attr3 = 0, attr4 = 0, attr5 = 0, attr6 = 0;
};
BOOST_DESCRIBE_STRUCT(TalentAttrGroup, (), (id, attr1, attr2, attr3, attr4, attr5, attr6))

// "talent_attr.xml"
struct TalentAttr {
    int id = 0;
    std::string attrName;
    std::string attrState; // the wording of the bonus, before its amount
    int attrColor = 0;
    std::string attrType; // such as "att_rate"
    double growValue = 0; // per level, in percent
    std::string icon;     // a short label, no picture
};
BOOST_DESCRIBE_STRUCT(TalentAttr, (), (id, attrName, attrState, attrColor, attrType, growValue, icon))

// "talent_xiulian.xml": what a level of training takes. Prices are diamonds.
struct TalentXiuLian {
    int proPrice() const { return ProPrice; } // of one item

    int id = 0, level = 0;
    int needTime = 0; // minutes
    std::string needTimeStr;
    double timeDiscount = 0;                                   // the price of each minute left, to finish at once
    int skillNeedProId = 0, skillNeedProNum = 0, ProPrice = 0; // the items of a skill upgrade
    double sucessValue = 0, showSucessValue = 0;               // its chance: the server's weight, and as a fraction
    int sucessPrice = 0, resetPrice = 0;
};
BOOST_DESCRIBE_STRUCT(TalentXiuLian, (),
                      (id, level, needTime, needTimeStr, timeDiscount, skillNeedProId, skillNeedProNum, ProPrice,
                       sucessValue, showSucessValue, sucessPrice, resetPrice))
