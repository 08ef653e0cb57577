// Keeps the HUD current: it hears of new currencies, experience, VIP levels and badges, and passes them on.
// The main view's controller owns it. While there is no HUD, only the tabs' counts are kept.
#pragma once

#include "engine/base/Owner.h"

class MainViewEventCenter : public Owner {
public:
    void startListeners();
    void showDefaultMainInfo(); // currencies and energy, then level, name and titles

private:
    void showCurrencies();
    void showRole();
    void showVip();
};
