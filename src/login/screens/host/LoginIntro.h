// What lies behind the login's panels: the background and the logo, which fade in, then the wait for the tap that
// calls the channel's login. The login host makes one for each of its showings; disposing it ends all that it began.
#pragma once

#include "ui/view/ModuleBaseView.h"

class BitmapSprite;

class LoginIntro : public ModuleBaseView {
public:
    void hidePrompt();
    void stopWaiting(); // the channel has signed the player in: no prompt and no call from now on
    void hideLogo();

    void dispose() override;

protected:
    void init() override;

private:
    void onBackgroundLoaded();
    void onAtlasLoaded();
    void placeLogo();
    void revealLogo();
    void onFadedIn();
    void addPrompt();
    void onTouch(TouchEvent& event);

    Ref<BitmapSprite> background;
    Ref<BitmapEx> logo;
    Ref<TextField> prompt;
    bool signedIn = false;
};
