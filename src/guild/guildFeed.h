// The guild's feed: how pushes change its records, and the lines that the board shows for them.
#pragma once

#include "guild/board/ChatVo.h"
#include "net/records/guild.h"

namespace guildFeed {

inline constexpr std::size_t mostLines = 50;

ChatVo getChatVo(const SCMD1131& record); // its buttons lead to the guild's controller
std::vector<ChatVo> boardLines(const SCMD1130& feed);
std::string progressText(int points, int wanted); // "60/100"
std::string progressOf(const SCMD1130& feed, int accountId); // of that account's call; empty without one

// Both change the newest such record of that account. A call that has got its points leaves the feed.
bool applyProgress(SCMD1130& feed, const SCMD1132& progress); // false without such a call
void applyDecision(SCMD1130& feed, const SCMD1133& decision);

} // namespace guildFeed
