// The chat of the whole server. However fast its lines come, it rebuilds its list at most once in 800 ms.
#pragma once

#include "engine/loop/Timer.h"
#include "social/chat/ChatPage.h"

class ChatWorldView : public ChatPage {
public:
    ChatWorldView();

    void onActive() override;
    void onDeactive() override;

private:
    void listen(Listening& on) override;
    void askServer() override;
    void say(const std::string& text) override;
    void refresh();
    void onPauseEnded();

    Timer pause;
    bool isBehind = false; // lines have come during the pause
};
