// The last lines of the world chat, oldest first. Every history replaces them.
#pragma once

#include "guild/board/ChatVo.h"
#include "net/records/worldChat.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

class ChatWorldMgr : public Model<ChatWorldMgr> {
public:
    static constexpr std::string_view CHAT_WORLD_CHANGE = "CHAT_WORLD_CHANGE";

    const std::vector<ChatVo>& chatarr() const { return lines; }

    void setHistory(const SCMD4400& history);
    void addChat(const SCMD4401& line); // above 50 lines, the oldest 20 go

private:
    ForRole<std::vector<ChatVo>> lines;
};
