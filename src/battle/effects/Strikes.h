// An ordinary attack and the hits of any skill, with motions, clips and bullets as far as the speed and the player's
// settings allow. Each attack ends with "END_A_ATTACK" and each hit with "END_A_HIT", perhaps inside the call.
#pragma once

#include "battle/effects/BulletTrack.h"
#include "battle/effects/Fighters.h"

struct BaseSkillMainVo;

class Strikes : public Owner {
public:
    Strikes(Fighters& fighters, Ref<Sprite> bulletLayer) : fighters(fighters), bulletLayer(std::move(bulletLayer)) {}

    void attack(Fighter& attacker, bool lunges, const BaseSkillMainVo& skill, const std::vector<HitInfo>& hits);
    void hit(Fighter& target, int damage, int clipId); // the clip may be 0

    void stopBullets() { tracks.clear(); }

private:
    void fireBullets(const Fighter& attacker, int bulletId, const std::vector<HitInfo>& hits);
    void endAttack();

    Fighters& fighters;
    const Ref<Sprite> bulletLayer;
    std::vector<Ref<BulletTrack>> tracks; // of the attack under way
};
