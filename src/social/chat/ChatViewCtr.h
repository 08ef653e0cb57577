// Shows the three pages of the guild's board: messages, calls for help and applications.
#pragma once

#include "ui/mvc/MGController.h"

class ChatViewCtr : public Controller<ChatViewCtr> {
public:
    void countAsUnread(int lineKind); // a line has just come; it counts unless its page is on screen
};
