// The lines of a chat, of calls for help or of applications: 595 x 412, three in view.
#pragma once

#include "guild/cards/ChatTxtItem.h"
#include "ui/virtual/QVList.h"

class ChatList : public QVList<ChatVo, ChatTxtItem> {
public:
    ChatList() : QVList({.ItemWidth = 595, .ItemHeight = 140, .PageSize = 3, .RowSpace = -3, .ColSpace = 0}) {
        IsResetScrollPos = false; // a new line leaves the player where he reads
    }

    // Given newest first, they stand with the newest at the end.
    void show(std::vector<ChatVo> lines) {
        std::ranges::reverse(lines);
        showOldestFirst(std::move(lines));
    }

    // Lines that stand there already stay under his eyes, also when a full chat drops its oldest.
    void showOldestFirst(std::vector<ChatVo> lines) {
        const double droppedHeight = layout.placeOf(countDropped(lines)).y - layout.placeOf(0).y;
        if (droppedHeight > 0)
            spItemsContainer().setY(std::min(spItemsContainer().y() + droppedHeight, 0.0));
        setItems(std::move(lines), &identityOf);
    }

private:
    int countDropped(const std::vector<ChatVo>& lines) const {
        if (!DataProvider() || lines.empty())
            return 0;
        const std::vector<ChatVo>& shown = DataProvider()->data;
        const auto oldest = std::ranges::find(shown, identityOf(lines.front()), &identityOf);
        return oldest == shown.end() ? 0 : static_cast<int>(oldest - shown.begin());
    }
    static std::tuple<int, int, int, std::string> identityOf(const ChatVo& line) {
        return {line.type, line.accountId, line.time, line.text};
    }
};
