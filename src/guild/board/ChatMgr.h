// The lines of the guild's board, and how many of each page's are unread. The guild's controller writes the lines.
#pragma once

#include "guild/board/ChatVo.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <map>
#include <vector>

class ChatMgr : public Model<ChatMgr> {
public:
    static constexpr std::string_view CHAT_LIST_CHANGE = "CHAT_LIST_CHANGE";
    static constexpr std::string_view LINE_ARRIVED = "line_arrived"; // on the model itself: the line's kind

    const std::vector<ChatVo>& chatList() const { return lines; }
    void setChatList(std::vector<ChatVo> given); // an empty board has nothing unread

    std::vector<ChatVo> getListByType(int kind) const; // newest first; the messages come with the invitations
    int getListNumByType(int kind) const;              // of exactly that kind

    // By the kind that names a page: messages, calls for help or applications.
    static int pageKindOf(int lineKind) { return ChatVo::isInvitation(lineKind) ? ChatVo::TYPE_NORMAL : lineKind; }
    int unreadNum(int kind) const;
    void addUnread(int kind);
    void markRead(int kind);

    // With neither message nor call for help unread and no friend's gift waiting, it takes the mark off the social
    // button and gives false. The guild's own pages count the applications.
    bool checkUnRead() const;

private:
    void markAllRead();
    void setUnread(int kind, int count);

    ForRole<std::vector<ChatVo>> lines;
    ForRole<std::map<int, int>> unread; // only counts above 0
};
