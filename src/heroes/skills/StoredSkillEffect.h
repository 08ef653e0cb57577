// A row of "Skill.cfg" as the file has it: times in frames, and points as texts such as "(-60,31)" or "0".
#pragma once

#include "heroes/skills/skillRows.h"

struct StoredSkillEffect {
    BaseSkillVo converted() const;

    int id = 0, aniEffId = 0, MeRslttEffId = 0, BulletId = 0, AttackedEffId = 0, EnemyRsltEffId = 0;
    int BulletType = 0, IsBulletDisappear = 0;
    double aniEffStTm = 0, BulletStTime = 0;
    std::string name, animName, aniEffPos, MeRsltEffPos, BulletPos, AttackedEffPos, EnemyRsltPos;
};
BOOST_DESCRIBE_STRUCT(StoredSkillEffect, (),
                      (id, aniEffId, MeRslttEffId, BulletId, AttackedEffId, EnemyRsltEffId, BulletType,
                       IsBulletDisappear, aniEffStTm, BulletStTime, name, animName, aniEffPos, MeRsltEffPos, BulletPos,
                       AttackedEffPos, EnemyRsltPos))
