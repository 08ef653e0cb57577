/*
 * Looks up skills, effects, buffs and talents by id and checks the rows that come back, or that
 * nothing does. The talent cases first write small tables with putTable() and then ask the
 * managers. TSkillMgr lays the text, cooldown and cost of a talent level over the plain skill that
 * SkillMgr gives.
 */
#include "heroes/skills/SkillMgr.h"
#include "heroes/skills/TSkillMgr.h"
#include "skills/talents/Talentmanager.h"
#include "support/scratch.h"

#include <gtest/gtest.h>

namespace {

constexpr int heavyBlow = 101;

void putTable(const std::string& name, const std::string& rows) {
    putInStorage("Assets/Config/LoadJIT/" + name, "<root>" + rows + "</root>");
}

TEST(SkillTables, AnIdGivesItsRowOrNothing) {
    SkillMgr& skills = SkillMgr::getInstance();
    EXPECT_EQ(skills.getSkillMainVo(heavyBlow)->skillName, "Heavy Blow");
    EXPECT_EQ(skills.getLeaderSkillVo(14)->quality, 4);
    // 0 is a real buff id, while skills and leader skills have no row 0. That is why the buff
    // lookup that must fail uses -1.
    EXPECT_TRUE(skills.getBuffCfg(0));
    EXPECT_FALSE(skills.getSkillMainVo(0) || skills.getLeaderSkillVo(0) || skills.getBuffCfg(-1) ||
                 skills.GetSkillConfig(0));
}

TEST(SkillTables, EffectRowsComeInMillisecondsAndPointsAtEveryLookup) {
    // Looks up twice, because a conversion done on a stored row would run again the second time
    // and move 566.67 and the point.
    for (int lookup = 0; lookup < 2; ++lookup) {
        const BaseSkillVo& spark = *SkillMgr::getInstance().GetSkillConfig(3);
        EXPECT_NEAR(spark.BulletStTime, 566.67, 0.01);
        EXPECT_EQ(spark.aniEffPos, (Point{-40, 36}));
        EXPECT_TRUE(spark.IsBulletDisappear);
    }
    EXPECT_FALSE(SkillMgr::getInstance().GetSkillConfig(2)->IsBulletDisappear);
    EXPECT_EQ(SkillMgr::getInstance().GetSkillConfig(4)->aniEffPos, Point());
}

TEST(SkillTables, OldMapsShowTheSecondCellEffectWhereThereIsOne) {
    EXPECT_EQ((BaseSkillMainVo{.cellEffect = 3, .cellEffect2 = 12}).getJudgeCellEffect(true), 12);
    EXPECT_EQ((BaseSkillMainVo{.cellEffect = 3, .cellEffect2 = 12}).getJudgeCellEffect(false), 3);
    // Without a second effect an old map falls back on the first, here 3.
    EXPECT_EQ((BaseSkillMainVo{.cellEffect = 3}).getJudgeCellEffect(true), 3);
}

TEST(TalentTables, ASkillTakesItsLevelsTextAndCooldown) {
    // Level 2 comes before level 1, so the result cannot rest on the order in the file. The level
    // 3 of skill 102 must not raise the highest level of skill 101, which stays 2.
    putTable("talent_skill1.xml", R"(<item id="2" skillId="101" level="2" talentPoint="5" skillCD="1.5" desc="second"/>
                                     <item id="1" skillId="101" level="1" talentPoint="3" desc="first"/>
                                     <item id="3" skillId="102" level="3" turn="9"/>)");
    const BaseSkillMainVo& plain = *SkillMgr::getInstance().getSkillMainVo(heavyBlow);
    const struct {
        int level;
        std::string des;
        double cd;
        int cost;
    } cases[] = {{0, plain.des, plain.cd, 3}, {1, "first", plain.cd, 5}, {2, "second", 1.5, -1}};
    for (const auto& c : cases) {
        const ExtraSkillVo skill = TSkillMgr::getInstance().getExtraSkillVo(heavyBlow, c.level).value();
        EXPECT_EQ(std::tuple(skill.des, skill.cd, skill.cost(), skill.maxLevel()), std::tuple(c.des, c.cd, c.cost, 2));
    }
    // Level 3 exists, but only for skill 102.
    EXPECT_FALSE(TSkillMgr::getInstance().getExtraSkillVo(heavyBlow, 3));
    EXPECT_FALSE(TSkillMgr::getInstance().getExtraSkillVo(-1, 0));
    EXPECT_EQ(Talentmanager::getInstance().getTalentSkillVobySkillIdAndLv(102, 3)->turn, 9);
}

TEST(TalentTables, WithoutTheLevelsFileSkillsStayPlain) {
    // Reads the plain skill while its table can still be found; the lookup after the folder is
    // emptied builds on it.
    ASSERT_TRUE(SkillMgr::getInstance().getSkillMainVo(heavyBlow));
    useEmptyInstallFolder();
    const ExtraSkillVo skill = TSkillMgr::getInstance().getExtraSkillVo(heavyBlow, 0).value();
    EXPECT_EQ(skill.maxLevel(), 0);
    EXPECT_EQ(skill.cost(), -1);
}

TEST(TalentTables, AnIdentityLeadsToItsGroupAndALevelToItsTraining) {
    putTable("talent_yingling.xml", R"(<item id="106" attrGroupId="2"/>)");
    putTable("talent_atrr_group.xml", R"(<item id="2" attr1="11" attr6="16" otherState="a note"/>)");
    putTable("talent_xiulian.xml", R"(<item id="3" needTime="15" needTimeStr="15 min" ProPrice="8"/>)");
    Talentmanager& talents = Talentmanager::getInstance();
    // The way goes through two tables: identity 106 names group 2, whose last attribute is attr6
    // with 16.
    EXPECT_EQ(talents.getGroupVOByMainId(106)->attrs().back(), 16);
    EXPECT_FALSE(talents.getGroupVOByMainId(101));
    EXPECT_EQ(talents.getXiulianVoByLevel(3)->proPrice(), 8);
    EXPECT_EQ(talents.getCDByLevel(3), 15);
    // Level 4 has no row and gives an empty text.
    EXPECT_EQ(talents.getCDStrByLevel(4), "");
}

} // namespace
