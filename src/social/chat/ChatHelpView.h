// The guild's calls for help, and the button for the player's own with the time until he may call again.
#pragma once

#include "social/chat/RequestsPage.h"
#include "ui/widgets/Countdown.h"

class ChatHelpView : public RequestsPage {
public:
    ChatHelpView() : RequestsPage(ChatVo::TYPE_CALLHELP, "chat/chat_help.ui") {}

    void onActive() override;

private:
    void onInitView() override;
    void listen(Listening& on) override;
    void showCallTime();

    Countdown untilNextCall;
};
