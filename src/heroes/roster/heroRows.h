// The rows of the hero tables whose fields are not simply their columns, and how each table is read.
// `YLStartManager` owns the rows; they keep their addresses for the whole run.
#pragma once

#include "core/tables/XMLParser.h"

#include <array>

// "yl_exp.xml"
struct MercExpCfgVo {
    int star = 0, lv = 0;
    int needExp = 0; // from this level to the next
    int killExp = 0; // what such a hero gives as food
};

// "yl_skill.xml"
struct MercSkillCfgVo {
    struct Slot {
        int openLv = 0;
        int skillId = 0; // 0 is an empty slot
    };

    int mercCfgId = 0;
    std::array<Slot, 4> skill;
    int skill_lead = 0;
    int skill_aoyi = 0; // the ultimate
};

// "yl_zh.xml": a kind of summon.
struct MercZhaoHuanCfgVo {
    int type = 0;
    int gold = 0, zuanshi = 0, shuijing = 0, card = 0; // the price in gold, diamonds, crystals or cards
    std::string des, des2;                             // in colour markup
    int freeStartTime = 0;                             // seconds between free summons; 0 for a paid kind
    int times = 0;
};

// "yl_combo.xml": the bonus that a set of identities gives together, a row for each star grade.
struct MercComboVo {
    bool hasMembers(const std::vector<int>& identities) const; // exactly these, in any order

    int id = 0;
    std::string name; // shared by the rows of one combo
    int star = 0;
    std::string type; // the kind of bonus, such as "att_rate"
    double value = 0;
    std::string effect, des;
    int state = 0;
    std::vector<int> role_arr; // the members' identities
};

// "yl_zhuanzhi.xml": the five classes of the main hero at one grade.
struct MercZhuanzhiVo {
    int id = 0, star = 0, state = 0;
    std::vector<int> gvocations; // template ids
};

namespace heroRows {

using Experience = std::map<std::pair<int, int>, MercExpCfgVo>; // by star and level

Experience readExperience(XMLParser::Source table);
std::map<int, MercSkillCfgVo> readSkills(XMLParser::Source table);
std::map<int, MercZhaoHuanCfgVo> readSummons(XMLParser::Source table);
std::vector<MercComboVo> readCombos(XMLParser::Source table); // by ascending id
std::map<int, MercZhuanzhiVo> readClassChanges(XMLParser::Source table);

} // namespace heroRows
