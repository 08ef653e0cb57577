// What start-up and the lifecycle ask of the login. The login derives from it and provides itself at start;
// until then nobody is logged in and there is nothing to open. The reset goes by `ModuleCmuEvents::RESET_GAME`.
#pragma once

class LoginSource {
public:
    static int progress(); // above 0 once the game server has answered a login: coming back then reconnects
    static void go();      // opens the login: at the start, and again after a long absence
    static void provide(LoginSource* source); // not owned; it withdraws itself when it ends

protected:
    virtual ~LoginSource();
    virtual int loginProgress() const = 0;
    virtual void openLogin() = 0;
};
