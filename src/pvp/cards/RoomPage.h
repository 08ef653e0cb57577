// The base of the page of the player's room. He is in the room from when the page is asked for until it is left: that
// happens when the game goes to the background, too, and the return button never leads back to it.
#pragma once

#include "pages/ContentView.h"
#include "pvp/cards/ReadyCountdown.h"

class Alert;

class RoomPage : public ContentView {
public:
    void OnGetFromPool() override;
    void OnPutIntoPool() override; // an override calls this, and tells the server

protected:
    void init() override;
    virtual void leaveForBackground() = 0;

    void ask(int text, const Handler<>& agreed); // the question does not outlast the page

    ReadyCountdown countdown;

private:
    void onBackground();
    void withdrawQuestion();

    std::weak_ptr<Alert> question;
    bool isInRoom = false;
};
