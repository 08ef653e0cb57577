// The busy indicator: a small animation that takes every touch meant for a window, and leaves tips and message boxes
// usable. One for the run, made by `Init`.
#pragma once

#include "engine/display/Sprite.h"

class EffectMovie;

class Loading : public Sprite {
public:
    static void Init();

    // Shows are not counted, and one that comes before the animation has loaded is forgotten.
    static void Show();
    static void Hide();
    static bool isPlaying();

protected:
    void init() override;

private:
    Ref<EffectMovie> animation;
};
