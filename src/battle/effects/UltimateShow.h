// The presentation of an ultimate: its hero steps forward, the screen darkens around its picture and the skill's name,
// and it steps back. The run's speed is 1 meanwhile. It raises "END_A_ATTACK" and "END_A_AOYI".
#pragma once

#include "battle/effects/Fighter.h"
#include "core/display/EffectMovie.h"
#include "engine/loop/Timer.h"

class UltimateShow : public Owner {
public:
    UltimateShow(const BaseView& screen, Sprite& layer);

    struct Star { // a monster has neither
        std::string name, wholePicture;
    };

    void play(Fighter& attacker, int skillId, Star shown);
    bool isPlaying() const { return playing; } // until the hero is back in its place
    void cancel();                             // no signal follows

private:
    void begin();
    void darken();
    void bringHeroIn();
    void goWithoutClip();
    void showBanner();
    void end();
    void onReturned();
    void lighten();
    void restore();

    const Ref<Sprite> darkness, banner, card;
    const Ref<TextField> roleName;
    const Ref<BitmapEx> rolePicture, namePicture = make<BitmapEx>();
    const double cardY;
    Ref<EffectMovie> clip;
    TweenGroup cardTweens;
    Timer bannerDelay, nextPhase;

    Fighter* hero = nullptr;
    int skill = 0;
    Star star;
    std::optional<int> savedSpeed;
    bool playing = false;
};
