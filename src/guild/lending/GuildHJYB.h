// The window in which the player calls his guild for help. Untouched, its hint is his call.
// `GuildContentCtrl` holds it.
#pragma once

#include "guild/cards/CallClock.h"
#include "ui/windows/PopWindow.h"

class HintedInput;

class GuildHJYB : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;

private:
    void send();

    Ref<HintedInput> input;
    CallClock clock;
    Timer tipTime;
};
