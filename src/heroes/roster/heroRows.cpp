/*
 * Converts the hero tables into the row types that the formulas and screens use. Each reader
 * parses its table into a column struct, whose members bear the column names, and then regroups
 * the fields, for instance numbered columns into one list. Most results are maps by id; experience
 * is keyed by id and level, and combos form a plain list.
 */
#include "heroes/roster/heroRows.h"

#include "core/fields/record.h"

#include <algorithm>

namespace {

struct ExperienceColumns {
    int id = 0, lv = 0, needExp = 0, killExp = 0;
};
// Boost.Describe reveals only the members listed here, so a column added to a struct has to be
// added to its description too. The same holds for the structs below.
BOOST_DESCRIBE_STRUCT(ExperienceColumns, (), (id, lv, needExp, killExp))

struct SkillColumns {
    int id = 0, openLv1 = 0, skillId1 = 0, openLv2 = 0, skillId2 = 0, openLv3 = 0, skillId3 = 0, openLv4 = 0,
        skillId4 = 0, skillLead = 0, skillAoyi = 0;
};
BOOST_DESCRIBE_STRUCT(SkillColumns, (),
                      (id, openLv1, skillId1, openLv2, skillId2, openLv3, skillId3, openLv4, skillId4, skillLead,
                       skillAoyi))

struct SummonColumns {
    int id = 0, gold = 0, zuanshi = 0, shuijing = 0, card = 0, freeStartTime = 0, times = 0;
    std::string des, des2;
};
BOOST_DESCRIBE_STRUCT(SummonColumns, (), (id, gold, zuanshi, shuijing, card, freeStartTime, times, des, des2))

struct ComboColumns {
    int id = 0, id1 = 0, id2 = 0, id3 = 0, id4 = 0, id5 = 0, star = 0, state = 0;
    double value = 0;
    std::string type, name, effect, des;
};
BOOST_DESCRIBE_STRUCT(ComboColumns, (), (id, id1, id2, id3, id4, id5, star, state, value, type, name, effect, des))

struct ClassColumns {
    int id = 0, star = 0, state = 0, gvocation1 = 0, gvocation2 = 0, gvocation3 = 0, gvocation4 = 0, gvocation5 = 0;
};
BOOST_DESCRIBE_STRUCT(ClassColumns, (), (id, star, state, gvocation1, gvocation2, gvocation3, gvocation4, gvocation5))

} // namespace

bool MercComboVo::hasMembers(const std::vector<int>& identities) const {
    // Order does not matter but the number does: members 3 and 5 match 5, 3 but not 3, 5, 5.
    return std::ranges::is_permutation(role_arr, identities);
}

heroRows::Experience heroRows::readExperience(XMLParser::Source table) {
    Experience rows;
    // The key is the pair, as an id can have a row for each level. A repeated pair replaces the
    // earlier row.
    for (const auto& row : XMLParser::parseItemToArray<ExperienceColumns>(table))
        rows[{row.id, row.lv}] = {row.id, row.lv, row.needExp, row.killExp};
    return rows;
}

std::map<int, MercSkillCfgVo> heroRows::readSkills(XMLParser::Source table) {
    std::map<int, MercSkillCfgVo> rows;
    // The numbered columns become pairs of opening level and skill id, so index 0 holds `openLv1`
    // and `skillId1`.
    for (const auto& row : XMLParser::parseItemToArray<SkillColumns>(table))
        rows[row.id] = {.mercCfgId = row.id,
                        .skill = {{{row.openLv1, row.skillId1},
                                   {row.openLv2, row.skillId2},
                                   {row.openLv3, row.skillId3},
                                   {row.openLv4, row.skillId4}}},
                        .skill_lead = row.skillLead,
                        .skill_aoyi = row.skillAoyi};
    return rows;
}

std::map<int, MercZhaoHuanCfgVo> heroRows::readSummons(XMLParser::Source table) {
    std::map<int, MercZhaoHuanCfgVo> rows;
    // Filled by position, with the two texts ahead of the last two numbers. The order must follow
    // the fields of `MercZhaoHuanCfgVo`, not those of `SummonColumns`.
    for (const auto& row : XMLParser::parseItemToArray<SummonColumns>(table))
        rows[row.id] = {row.id,  row.gold, row.zuanshi,       row.shuijing, row.card,
                        row.des, row.des2, row.freeStartTime, row.times};
    return rows;
}

std::vector<MercComboVo> heroRows::readCombos(XMLParser::Source table) {
    std::vector<MercComboVo> rows;
    for (const auto& [id, row] : XMLParser::parseItemToDic(&ComboColumns::id, table)) {
        std::vector<int> members{row.id1, row.id2, row.id3, row.id4, row.id5};
        // Columns with 0 hold no member: 12, 0, 30, 0, 0 leaves 12 and 30. If the zeros stayed,
        // `isActive` would look for an identity 0 in the line-up and `hasMembers` would count
        // them.
        std::erase(members, 0);
        rows.push_back({id, row.name, row.star, row.type, row.value, row.effect, row.des, row.state, members});
    }
    return rows;
}

std::map<int, MercZhuanzhiVo> heroRows::readClassChanges(XMLParser::Source table) {
    std::map<int, MercZhuanzhiVo> rows;
    // The five `gvocation` values keep their column order and, unlike a combo's members, their
    // zeros, so an index still tells the column.
    for (const auto& row : XMLParser::parseItemToArray<ClassColumns>(table))
        rows[row.id] = {row.id,
                        row.star,
                        row.state,
                        {row.gvocation1, row.gvocation2, row.gvocation3, row.gvocation4, row.gvocation5}};
    return rows;
}
