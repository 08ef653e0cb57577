// The guild's calls for help, and the button for the player's own with the time until he may call again.
#pragma once

#include "guild/cards/CallClock.h"
#include "social/chat/RequestsPage.h"

class ChatHelpView : public RequestsPage {
public:
    ChatHelpView() : RequestsPage(ChatVo::TYPE_CALLHELP, "chat/chat_help.ui") {}

private:
    void onInitView() override;
    void listen(Listening& on) override;

    CallClock untilNextCall;
};
