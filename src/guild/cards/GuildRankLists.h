// The three guild rankings as lists of four rows, 595 x 464: `make<GuildRankList1>()->setItems(page.d_rankList)`.
// Their rows are named "place1" and so on.
#pragma once

#include "guild/cards/GuildRankItems.h"
#include "ui/virtual/QVList.h"

inline constexpr QVLayout guildRankRows{.ItemWidth = 595, .ItemHeight = 112, .PageSize = 4, .RowSpace = 4};

class GuildRankList1 : public QVList<SCMD1303Node, GuildRankItem1> { // the guilds
public:
    GuildRankList1() : QVList(guildRankRows) {}
};

class GuildRankList2 : public QVList<SCMD1301Node, GuildRankItem2> { // the members of one
public:
    GuildRankList2() : QVList(guildRankRows) {}
};

class GuildRankList3 : public QVList<SCMD1302Node, GuildRankItem3> { // all players; a tap opens one's line-up
public:
    GuildRankList3() : QVList(guildRankRows) {}

protected:
    void init() override;
};
