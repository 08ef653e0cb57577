// One item or hero that the player has received, on the top layer until the next tap anywhere.
// It lives for the whole run.
#pragma once

#include "engine/loop/Timer.h"
#include "ui/windows/PopWindow.h"

class AwardTip : public PopWindow {
public:
    static AwardTip& getInstance();

    // `type` is an `AwardType`: only items and heroes have a picture and a name here. `des` is the lead text.
    void showTip(int type, int cfgId, int value, std::string_view des);

protected:
    void init() override;
    void onInitView() override;
    void fill() override;
    void onClose() override { stopListening(); }
    void onLogout() override { stopListening(); }

private:
    struct Award {
        int type = 0, cfgId = 0, count = 0;
        std::string lead;
    };

    void onStageTouch(TouchEvent& event);
    void stopListening();

    Award award;
    Control<BitmapEx> picture;
    Timer listenLater;
    bool pressed = false; // a finger has come down since the tip appeared
};
