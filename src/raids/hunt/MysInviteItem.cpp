/*
 * Fills one row of the invitation with a guild member's standing, his hunt figures and his tick.
 * The tick is read from MysMgr, so a changed choice shows when the row is filled again.
 */
#include "raids/hunt/MysInviteItem.h"

#include "core/color/Color.h"
#include "guild/GuildManager.h"
#include "guild/cards/GuildRankItems.h"
#include "raids/hunt/MysMgr.h"

void MysInviteItem::showItem(const SCMD1301Node& member) {
    name = "member" + member.a_rank.toString();
    const auto& page = GuildManager::getInstance().members();
    // The player's own row is recognised by its rank. Without a member page, no row counts as his.
    const bool isOwn = page && page->c_myRank == member.a_rank.value;
    const std::pair<const char*, std::string> standing[] = {
        {"_L_label_ranknumber_1", memberLine(member)},
        {"_L_label_rongyu_1", std::to_string(member.h_honour)},
        {"_L_label_gx_text", std::to_string(member.k_devote)},
    };
    for (const auto& [label, text] : standing) {
        // White is set explicitly too, or a row that had been green would stay green for the next
        // member shown in it.
        t(label)->setColor(isOwn ? Color::COLOR_GREEN : Color::COLOR_WHITE);
        setText(label, text);
    }
    setText("_L_label_open_value", std::to_string(member.l_mys_open));
    setText("_L_label_join_value", std::to_string(member.m_mys_join));
    setShown("_N_canvas_gou_sj", MysMgr::getInstance().isChosen(member.b_accountId));
    showPostIcon(*this, member);
}
