/*
 * Turns the server's records into `ChatVo` lines and keeps them for the world chat's page. A
 * history replaces the lines, a single line joins the end, and either way a notification follows
 * once the lines are complete.
 */
#include "social/chat/ChatWorldMgr.h"

#include "core/notify/GameDispatcher.h"
#include "engine/base/numbers.h"
#include "engine/base/saturated.h"

#include <algorithm>

namespace {

constexpr int mostLines = 50, droppedAtOnce = 20;

ChatVo lineOf(const SCMD4401& record) {
    const int type = record.j_type.value;
    // Only these two invitations keep their type; whatever else comes is shown as a normal line.
    const bool invites = type == ChatVo::TYPE_YLD_YAOQING || type == ChatVo::TYPE_TEAM_PVP_YAOQING;
    return {.accountId = record.a_id,
            .title = record.b_name,
            .text = record.c_content,
            .time = saturated(record.d_time),
            .param = toInt32(parseNumber(record.k_typeContent)),
            .type = invites ? type : ChatVo::TYPE_NORMAL,
            .iconId = record.e_icon.value,
            .lev = record.f_lv.value,
            .faminlyId = record.i_familyId.value,
            .isWorldLine = true};
}

} // namespace

void ChatWorldMgr::setHistory(const SCMD4400& history) {
    lines.clear();
    for (const SCMD4401& record : history.a_list)
        lines.push_back(lineOf(record));
    // Stable, so that lines with the same time keep the order in which they came.
    std::ranges::stable_sort(lines, {}, &ChatVo::time);
    GameDispatcher::sendNotify(CHAT_WORLD_CHANGE);
}

void ChatWorldMgr::addChat(const SCMD4401& line) {
    lines.push_back(lineOf(line));
    // The 51st line cuts the list to 31, so the next cut comes only after 20 more.
    if (lines.size() > mostLines)
        lines.erase(lines.begin(), lines.begin() + droppedAtOnce);
    GameDispatcher::sendNotify(CHAT_WORLD_CHANGE);
}
