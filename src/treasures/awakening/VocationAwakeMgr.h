// The heroes' awakenings as the server last told them, and the table of their skills.
#pragma once

#include "core/tables/Table.h"
#include "growth/inheritance/AwakeningSource.h"
#include "net/records/awakening.h"
#include "treasures/awakening/VocationAwakeVo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <optional>

class VocationAwakeMgr : public Model<VocationAwakeMgr>, public AwakeningSource {
public:
    static constexpr std::string_view UPDATE_CURRENT_SELECT = "UPDATE_CURRENT_SELECT"; // a hero's state has changed
    static constexpr int BRANCHES = 3;

    VocationAwakeMgr();

    static bool isCareerEnabled(int career);

    std::vector<VocationAwakeVo> getArrById(int id) const;              // a skill's levels, in the table's order
    const VocationAwakeVo* getArrByIdAndLevel(int id, int level) const; // null without a row
    int getMaxLvById(int id) const;

    // Of a hero without a state: null, or 0.
    const SCMD1560* getCurrentVocationByMerId(int merId) const;
    int activeBranchOf(int merId) const;
    int getSkillCurrentLvById(int merId, int id) const;
    int getMaxLevelByMerId(int merId) const; // the highest among its skills

    // The skills of a branch. A hero without a state has all those of its career, at level 0.
    std::vector<SCMD1560Info> getArrByMerIdAndAwakeId(int merId, int awakeId, int career) const;

    // Neither does anything before the first list has come; the first also needs a state for the hero.
    void updateCurrentAwake(int merId, int awakeId);
    void addOrUpdateVocation(const SCMD1560& record);

    ForRole<std::optional<SCMD1561>> vocationsInfo;
    const VocationAwakeVo* selectVo = nullptr; // a row of the skill that the preview lists

private:
    bool awakens(int career) const override { return isCareerEnabled(career); }
    int highestLevel(int mercId) const override { return getMaxLevelByMerId(mercId); }

    Table<std::vector<VocationAwakeVo>> table;
};
