// The veil on the tips layer with the level-up panel in its middle. Only the panel's button closes it.
// One for the run.
#pragma once

#include "engine/display/Sprite.h"
#include "home/role/LevelRise.h"

class EffectMovie;

class UpgradeView : public Sprite {
public:
    static UpgradeView& getInstance();

    void setData(const LevelRise& rise);
    void show(); // above all other tips; each call plays the effect anew
    void hide();

protected:
    void init() override;

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    UpgradeView() = default;

    void centrePanel();
    void playEffect();
    void removeEffect();

    Ref<EffectMovie> effect;
};
