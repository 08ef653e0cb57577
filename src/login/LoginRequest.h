// Sends the commands that open a session, and keeps the login record to send it again after a reconnection.
// One for the run.
#pragma once

#include "net/records/login.h"

#include <optional>

class LoginRequest {
public:
    static LoginRequest& getInstance();

    void logIn(CCMD100 login);
    void SetRecconTime(int marker); // these two do nothing before the first `logIn`
    void logInAgain();
    void tellDevice(const CCMD101& device);
    void createRole(const CCMD102& role);

    void reconnectRequest(); // asks again for what may have changed while the link was lost

    // Not empty, and the game's bitmap font can draw all of it.
    static bool IsNickNameValid(std::string_view name);

private:
    LoginRequest() = default;

    std::optional<CCMD100> kept;
};

// What the device tells about itself; on Windows nothing.
CCMD101 deviceRecord();
