// One listing in detail, with the button that buys it or, for an own one, takes it back.
// It checks neither the player's gold nor the listing's time: the server does.
#pragma once

#include "ui/windows/PopWindow.h"

class TradeInfoView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

private:
    void buy();
};
