// The veil on the tips layer with the level-up panel in its middle. Only the panel's button closes it.
// One for the run.
#pragma once

#include "home/role/LevelRise.h"
#include "ui/windows/PopWindow.h"

class EffectMovie;

class UpgradeView : public PopWindow {
public:
    static UpgradeView& getInstance();

    void setData(const LevelRise& rise);
    void show() { open(); } // above all other tips; each call plays the effect anew
    void hide() { close(); }

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onClose() override;
    void onLogout() override { onClose(); }

private:
    template <class T, class... Args>
    friend Ref<T> make(Args&&...);
    UpgradeView() = default;

    void centrePanel();
    void playEffect();
    void removeEffect();

    Ref<EffectMovie> effect;
};
