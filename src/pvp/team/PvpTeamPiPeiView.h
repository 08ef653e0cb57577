// What shows while the server looks for a rival room: a changing line of small talk, and the way out.
#pragma once

#include "core/display/EffectSlot.h"
#include "ui/windows/PopWindow.h"

class PvpTeamPiPeiView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void onClose() override { circling.stop(); }
    void onLogout() override { circling.stop(); }

private:
    void showNextLine();
    void giveUp();

    EffectSlot circling;
    int framesShown = 0; // of this line
};
