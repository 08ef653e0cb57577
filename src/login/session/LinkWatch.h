// What the player sees of the link: the busy indicator while the server is silent, and one alert when it is lost.
// The login controller owns it and has it listen for the time of a session.
#pragma once

#include "engine/base/Owner.h"
#include "engine/loop/Clock.h"

class Alert;

class LinkWatch : public Owner {
public:
    LinkWatch();

    void setListening(bool on);

    void noteLoginElsewhere(); // the link is not brought back, and its alert says why

    // OK connects again or returns to the login screens. Amid a session the link is also tried again by itself for a
    // minute, and the alert closes when it is back. There is never a second one.
    void showLostAlert(bool amidSession);
    void dismissAlert(); // without what OK would do

private:
    void onDataHungry();
    void onConnect();
    void onData();
    void onEcho();
    void onAlertConfirmed();

    bool awaitsEcho = false; // under the busy indicator
    WeakRef<Alert> alert;
    bool alertOpen = false;
    Millis openedAt = 0;
    bool loggedInElsewhere = false;
};
