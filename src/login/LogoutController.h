// The three ways back to the login screens: the channel's logout, a logout on demand, and the reset after a long
// absence. It lives for the run and only listens.
#pragma once

#include "ui/mvc/MGController.h"

class LogoutController : public Controller<LogoutController> {
public:
    LogoutController();

private:
    void platformLogout();
    void logoutHandler();
    void resetGameHandler();

    bool channelLoggedIn = false;
};
