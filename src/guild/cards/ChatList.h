// The lines of a chat, of calls for help or of applications: 595 x 412, three in view.
#pragma once

#include "guild/cards/ChatTxtItem.h"
#include "ui/virtual/QVList.h"

class ChatList : public QVList<ChatVo, ChatTxtItem> {
public:
    ChatList() : QVList({.ItemWidth = 595, .ItemHeight = 140, .PageSize = 3, .RowSpace = -3, .ColSpace = 0}) {}

    // Given newest first, they stand with the newest at the end.
    void show(std::vector<ChatVo> lines) {
        std::ranges::reverse(lines);
        setItems(std::move(lines));
    }
};
