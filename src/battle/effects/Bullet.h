// One projectile of a skill: a looping clip around its position, drawn pointing up. It comes from the object pool.
#pragma once

#include "core/display/EffectMovie.h"

class Bullet : public Sprite {
public:
    void initEffect(int effectId);
    void dispose() override; // gives the clip back; the bullet can be used again
};
