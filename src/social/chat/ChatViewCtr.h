// Shows the three pages of the guild's board: messages, calls for help and applications.
// The start-up makes it; it lasts for the run.
#pragma once

#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class ChatApplyView;
class ChatHelpView;
class ChatPanel;

class ChatViewCtr : public Controller<ChatViewCtr> {
public:
    ChatViewCtr();

private:
    void countAsUnread(int lineKind); // unless its page is on screen

    PageSlot<ChatPanel> chatPanel;
    PageSlot<ChatHelpView> chatHelp;
    PageSlot<ChatApplyView> chatApply;
};
