// The boss tower's three small windows. The first two are about the model's `showStarInfo`.
// `SignTowerController` holds them.
#pragma once

#include "ui/windows/RulesWindow.h"

class SignTowerDropView : public PopWindow {
protected:
    void init() override;
    void fill() override;
};

class SignTowerStarShowView : public PopWindow {
protected:
    void init() override;
    void fill() override;
};

class SignTowerTipsView : public RulesWindow {
public:
    SignTowerTipsView()
        : RulesWindow({.layout = "signTower/rune_tips.ui", .layer = PopLayer::tips, .veil = Veil::dark}) {}
};
