// The guild's board: its members' messages and invitations, and the notices about them.
#pragma once

#include "social/chat/ChatPage.h"

class ChatPanel : public ChatPage {
public:
    ChatPanel();

    void onActive() override;

private:
    void listen(Listening& on) override;
    void askServer() override;
    void say(const std::string& text) override;
    void afterSendButton() override;
    void refresh();
};
