// The base of the page of the player's room. He is in the room for as long as it shows: the page is left when the game
// goes to the background, and the return button never leads back to it.
#pragma once

#include "pages/ContentView.h"
#include "pvp/cards/ReadyCountdown.h"

class Alert;

class RoomPage : public ContentView {
public:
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
};
