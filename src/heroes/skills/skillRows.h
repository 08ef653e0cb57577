// The rows of the skill, leader skill and buff tables.
// `SkillMgr` owns them; they keep their addresses for the whole run.
#pragma once

#include "core/fields/record.h"
#include "engine/base/geometry.h"

// "skillMain.cfg": the skills that hero records and battle records name.
struct BaseSkillMainVo {
    static constexpr int PLAIN_ATTACK = 0, ACTIVE = 1, ULTIMATE = 2; // the values of `type`

    int reversionCellKey() const { return cellEffect2 > 0 ? cellEffect2 : cellEffect; }
    int getJudgeCellEffect(bool reversion) const { return reversion ? reversionCellKey() : cellEffect; }
    std::string iconPath() const { return "Assets/SkillIcon/" + std::to_string(icon) + ".png"; }
    bool isShowSkillName() const { return isShowName == 1; } // where system value 111 lets it
    bool isShowYlName() const { return isShowName == 2; }    // always, on the heroes' background

    int id = 0;
    std::string skillName;
    std::string des, turn_des; // for automatic battles and for those fought by hand
    int type = PLAIN_ATTACK;
    int icon = 0;
    int quality = 0;
    int isShowName = 0;
    int isTurn = 0;                      // 1: the cast effect is mirrored for the enemy's side
    int cellEffect = 0, cellEffect2 = 0; // on the map; the second for old-style maps
    int musicId = 0;
    int showId = 0, attackId = 0, bulletId = 0, aoyiEffect = 0; // the clips of hit, cast, bullet and ultimate, or 0
    double cd = 0;                                              // in seconds
    int turn = 0, init_turn = 0;                                // the cooldown in rounds, and that at the start
};
BOOST_DESCRIBE_STRUCT(BaseSkillMainVo, (),
                      (id, skillName, des, turn_des, type, icon, quality, isShowName, isTurn, cellEffect, cellEffect2,
                       musicId, showId, attackId, bulletId, aoyiEffect, cd, turn, init_turn))

// "Skill.cfg": how a skill is staged. Times are milliseconds; an effect of 0 is none.
struct BaseSkillVo {
    static constexpr int BULLET_TYPE_NORMAL = 1, BULLET_TYPE_ARROW = 2, BULLET_TYPE_MAGIC = 3,
                         BULLET_TYPE_SNOW_BALL = 4;
    static constexpr int BULLET_DISAPPEAR = 1, BULLET_NO_DISAPPEAR = 2; // as the file says `IsBulletDisappear`

    int id = 0;
    std::string name, animName;

    double aniEffStTm = 0; // the cast
    int aniEffId = 0;
    Point aniEffPos;

    int MeRslttEffId = 0; // left on the caster
    Point MeRsltEffPos;

    int BulletId = 0;
    double BulletStTime = 0;
    int BulletType = 0;
    bool IsBulletDisappear = false;
    Point BulletPos;

    int AttackedEffId = 0; // the hit
    Point AttackedEffPos;

    int EnemyRsltEffId = 0; // left on the target
    Point EnemyRsltPos;
};

// "leader_skill.xml". What the skill does is the server's business.
struct LeaderSkillVo {
    int id = 0;
    std::string name;
    int quality = 0;
    std::string des;
};
BOOST_DESCRIBE_STRUCT(LeaderSkillVo, (), (id, name, quality, des))

// "skill_buff.xml". Id 0 is a buff like any other.
struct SkillBuffInfo {
    int id = 0;
    int mainId = 0; // shared by the strengths of one effect
    int type = 0;   // 1 helps, 2 harms
    int canClear = 0;
    std::string describe, note;
    int resId = 0; // the icon, or 0
    std::string buffName;
    int showFlag = 0; // the name floats: 0 not at all, 1 on the skills' background, 2 on the heroes'
};
BOOST_DESCRIBE_STRUCT(SkillBuffInfo, (), (id, mainId, type, canClear, describe, note, resId, buffName, showFlag))

// "talent_skill1.xml": a skill at one talent level.
struct TalentSkill {
    int id = 0, skillId = 0, level = 0;
    int talentPoint = 0; // what the level costs
    double skillCD = 0;  // in seconds; 0 is the skill's own
    int turn = 0;        // the same in rounds
    int effectParam = 0, holdTime = 0, buffId = 0, buffHoldTime = 0;
    std::string desc, oldDesc, turn_des;
};
BOOST_DESCRIBE_STRUCT(TalentSkill, (),
                      (id, skillId, level, talentPoint, skillCD, turn, effectParam, holdTime, buffId, buffHoldTime,
                       desc, oldDesc, turn_des))
