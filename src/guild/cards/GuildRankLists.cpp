/*
 * Sends the account id of a tapped player to `YLSeeOtherCtrl`.
 */
#include "guild/cards/GuildRankLists.h"

#include "heroes/lineup/YLSeeOtherCtrl.h"

void GuildRankList3::init() {
    QVList::init();
    onSelect(
        {this, [](const SCMD1302Node& player) { YLSeeOtherCtrl::getInstance().seeOtherInfo(player.b_accountId); }});
}
