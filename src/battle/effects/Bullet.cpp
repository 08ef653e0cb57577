/*
 * Gives a bullet a fresh clip for each flight, and removes the old one before that and on
 * disposal.
 */
#include "battle/effects/Bullet.h"

void Bullet::initEffect(int effectId) {
    removeChildren(true);
    const auto clip = add<EffectMovie>();
    clip->FrameRate = 10;
    clip->ForceToCenter = true;
    clip->ResetAndPlay("Assets/Effects/Battle/bullet/" + std::to_string(effectId) + ".atf", 0, true);
}

void Bullet::dispose() {
    removeChildren(true);
    Sprite::dispose();
}
