// What start-up and the lifecycle ask of the login. The login derives from it and provides itself at start;
// until then nobody is logged in and there is nothing to open. The reset goes by `ModuleCmuEvents::RESET_GAME`.
#pragma once

#include "core/Source.h"

class LoginSource : public Source<LoginSource> {
public:
    // Above 0 once the game server has answered a login: coming back then reconnects.
    static int progress() { return provider() ? provider()->loginProgress() : 0; }
    // Opens the login: at the start, and again after a long absence.
    static void go() {
        if (provider())
            provider()->openLogin();
    }

protected:
    virtual int loginProgress() const = 0;
    virtual void openLogin() = 0;
};
