/*
 * Joins the table of skill levels with the heroes' states from the server. Queries search both
 * from the start at each call, and a hero or skill without a state counts as level 0. The update
 * methods change the stored list first and then send UPDATE_CURRENT_SELECT, so that listeners read
 * the new state.
 */
#include "treasures/awakening/VocationAwakeMgr.h"

#include "core/notify/GameDispatcher.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/tables/idList.h"

#include <algorithm>

namespace {

constexpr int enabledCareersValue = 188;

// As changeable as the list is.
auto stateIn(auto& list, int merId) -> decltype(list->a_vocationList.data()) {
    if (list)
        for (auto& state : list->a_vocationList)
            if (state.b_merId.value == merId)
                return &state;
    // Covers both a list that has not come and a hero who is not in it. A pointer that was found
    // goes stale once the list is replaced or grows.
    return nullptr;
}

} // namespace

VocationAwakeMgr::VocationAwakeMgr()
    : table([] {
          return XMLParser::parseItemToArray<VocationAwakeVo>({"vocation_awake.xml", "item"});
      }) {}

bool VocationAwakeMgr::isCareerEnabled(int career) {
    // A missing value is read as an empty text.
    const std::vector<int> careers = idList(EntryMgr::getInstance().getSysValue(enabledCareersValue).value_or(""));
    return std::ranges::count(careers, career) > 0;
}

std::vector<VocationAwakeVo> VocationAwakeMgr::getArrById(int id) const {
    std::vector<VocationAwakeVo> levels;
    std::ranges::copy_if(*table, std::back_inserter(levels), [&](const VocationAwakeVo& row) { return row.id == id; });
    return levels;
}

const VocationAwakeVo* VocationAwakeMgr::getArrByIdAndLevel(int id, int level) const {
    for (const VocationAwakeVo& row : *table)
        if (row.id == id && row.level == level)
            return &row;
    return nullptr;
}

int VocationAwakeMgr::getMaxLvById(int id) const {
    // Counts rows instead of comparing levels, which holds only while a skill's levels run from 1
    // without gaps or doubles: rows 1, 2 and 3 give 3. An unknown id gives 0.
    return static_cast<int>(std::ranges::count(*table, id, &VocationAwakeVo::id));
}

const SCMD1560* VocationAwakeMgr::getCurrentVocationByMerId(int merId) const {
    return stateIn(vocationsInfo, merId);
}

int VocationAwakeMgr::activeBranchOf(int merId) const {
    const SCMD1560* state = getCurrentVocationByMerId(merId);
    // 0 stands both for a hero without a state and for a state whose branch is 0.
    return state ? state->a_awakeId.value : 0;
}

int VocationAwakeMgr::getSkillCurrentLvById(int merId, int id) const {
    if (const SCMD1560* state = getCurrentVocationByMerId(merId))
        for (const SCMD1560Info& skill : state->c_vocationList)
            if (skill.b_skillId.value == id)
                return skill.c_level.value;
    return 0;
}

int VocationAwakeMgr::getMaxLevelByMerId(int merId) const {
    int highest = 0;
    if (const SCMD1560* state = getCurrentVocationByMerId(merId))
        for (const SCMD1560Info& skill : state->c_vocationList)
            highest = std::max<int>(highest, skill.c_level.value);
    return highest;
}

std::vector<SCMD1560Info> VocationAwakeMgr::getArrByMerIdAndAwakeId(int merId, int awakeId, int career) const {
    std::vector<SCMD1560Info> skills;
    // A hero's own state wins. Without one, the level 1 rows of his career are listed as skills at
    // level 0, so that they can be shown before anything is learnt. Hero 0 gets an empty list.
    if (const SCMD1560* state = getCurrentVocationByMerId(merId))
        skills = state->c_vocationList;
    else if (merId != 0)
        for (const VocationAwakeVo& row : *table)
            if (row.career == career && row.level == 1)
                skills.push_back({row.awakeId, row.id, 0});
    // Both sources hold the skills of several branches, so the filter comes after either.
    std::erase_if(skills, [&](const SCMD1560Info& skill) { return skill.a_awakeId.value != awakeId; });
    return skills;
}

void VocationAwakeMgr::updateCurrentAwake(int merId, int awakeId) {
    // For an unknown hero nothing changes, and no notification goes out.
    if (SCMD1560* state = stateIn(vocationsInfo, merId)) {
        state->a_awakeId = awakeId;
        GameDispatcher::sendNotify(UPDATE_CURRENT_SELECT);
    }
}

void VocationAwakeMgr::addOrUpdateVocation(const SCMD1560& record) {
    // A single state does not start a list: that would look like the full one while other heroes
    // were absent from it.
    if (!vocationsInfo)
        return;
    if (SCMD1560* state = stateIn(vocationsInfo, record.b_merId.value))
        *state = record;
    else
        vocationsInfo->a_vocationList.push_back(record);
    GameDispatcher::sendNotify(UPDATE_CURRENT_SELECT);
}
