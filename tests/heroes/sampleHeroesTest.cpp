// The sample's hero tables name only what the pack holds.
#include "core/assets/heroPictures.h"
#include "heroes/roster/YLStartManager.h"
#include "heroes/skills/SkillMgr.h"
#include "practice/sampleTables.h"
#include "support/scratch.h"

#include <gtest/gtest.h>

namespace {

// Checks only that the file exists, not that it holds a readable picture.
bool isInThePack(const std::string& path) {
    return std::filesystem::exists(buildFolder() / "pack" / path);
}

// The ASSERT leaves just this helper, so the caller goes on with its next skill.
void expectSkill(int id, bool ultimate) {
    const BaseSkillMainVo* skill = SkillMgr::getInstance().getSkillMainVo(id);
    ASSERT_TRUE(skill) << id;
    EXPECT_EQ(skill->type == BaseSkillMainVo::ULTIMATE, ultimate) << id;
    EXPECT_TRUE(isInThePack("Assets/SkillIcon/" + std::to_string(skill->icon) + ".png")) << id;
}

TEST(SampleHeroes, EveryTemplateHasItsRowsPicturesAndSkills) {
    YLStartManager& tables = YLStartManager::getInstance();
    for (const MercInitCfgVo& kind : sampleTables::rows<MercInitCfgVo>("BIN/LoadJIT/yl_cs.xml")) {
        // Names the template in each failure, since all rows run through the same lines.
        SCOPED_TRACE(kind.id);
        for (const auto picture : {heroPictures::head, heroPictures::whole, heroPictures::fight})
            EXPECT_TRUE(isInThePack(picture(kind.resId)));
        // The checks below dereference the row for the star, so a gap here has to end the test.
        ASSERT_TRUE(tables.getMercInitCfgVo(kind.mainId) && tables.getAttCfgByMercId(kind.id) &&
                    tables.getTpVoByStar(kind.star));
        // Experience rows must reach up to the highest level that the star allows.
        EXPECT_TRUE(tables.getExpCfgByMercIdAndLv(kind.star, tables.getTpVoByStar(kind.star)->lvLimit));

        const MercSkillCfgVo* skills = tables.getSkillVoByMercId(kind.id);
        // The comparison works both ways: a hero without a skill row fails, and so does a material
        // that has one.
        ASSERT_EQ(skills == nullptr, kind.isMaterialCard() || tables.isBreakthroughMaterial(kind.id));
        if (!skills)
            continue;
        for (const MercSkillCfgVo::Slot& slot : skills->skill)
            expectSkill(slot.skillId, false);
        expectSkill(skills->skill_aoyi, true);
        EXPECT_TRUE(SkillMgr::getInstance().getLeaderSkillVo(skills->skill_lead));
    }
}

TEST(SampleHeroes, SummonsSplitIntoPaidAndFree) {
    std::map<bool, std::vector<int>> types;
    for (const bool isFree : {false, true})
        for (const MercZhaoHuanCfgVo* row : YLStartManager::getInstance().getZhVoArray(isFree))
            types[isFree].push_back(row->type);
    // Comparing vectors fixes the order of the rows as well as their types.
    EXPECT_EQ(types[false], (std::vector{2, 3, 4}));
    EXPECT_EQ(types[true], (std::vector{5, 6, 7}));
}

} // namespace
