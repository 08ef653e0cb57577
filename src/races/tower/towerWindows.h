// The boss tower's three small windows. The first two are about the model's `showStarInfo`.
// `SignTowerController` holds them.
#pragma once

#include "ui/windows/PopWindow.h"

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

class SignTowerTipsView : public PopWindow {
protected:
    void init() override;
};
