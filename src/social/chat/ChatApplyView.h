// The applications to join the guild, with buttons that decide all of them at once.
#pragma once

#include "social/chat/RequestsPage.h"

class ChatApplyView : public RequestsPage {
public:
    ChatApplyView() : RequestsPage(ChatVo::TYPE_APPLY, "chat/chat_apply.ui") {}

private:
    void onInitView() override;
};
