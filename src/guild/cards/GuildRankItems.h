// The rows of the three guild rankings, 592 x 112 each. The row of the player's own place, as the page that
// `GuildManager` holds names it, is green.
#pragma once

#include "net/records/ranks.h"
#include "ui/lists/ItemCell.h"

void showPostIcon(BaseView& row, const SCMD1301Node& member); // in "_L_bitmapex_logo_1"; none for a low post
std::string memberLine(const SCMD1301Node& member);           // "3.Wick Lv20"

class GuildRankItem1 : public ItemCell<SCMD1303Node> { // a guild
public:
    GuildRankItem1() : ItemCell("guild/guild_guildrank.ui") {}

private:
    void showItem(const SCMD1303Node& guild) override;
};

class GuildRankItem2 : public ItemCell<SCMD1301Node> { // a member
public:
    GuildRankItem2() : ItemCell("guild/guild_insiderank.ui") {}

private:
    void showItem(const SCMD1301Node& member) override;
};

class GuildRankItem3 : public ItemCell<SCMD1302Node> { // a player of any guild
public:
    GuildRankItem3() : ItemCell("guild/guild_overallrank.ui") {}

private:
    void showItem(const SCMD1302Node& player) override;
};
