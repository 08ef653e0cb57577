// The player's guild as the server last sent it, his loans, and the guild's tables. `GuildController` writes it.
// The records of a guild that the player has left, but for its details, stay until they are replaced: ask `hasGuild`
// before showing any.
#pragma once

#include "core/notify/GuildEvent.h"
#include "guild/GuildMercVo.h"
#include "guild/GuildTables.h"
#include "net/records/guild.h"
#include "net/records/ranks.h"
#include "pages/sources/GuildSource.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

struct ChatVo;

class GuildManager : public Model<GuildManager>, public GuildTables, public GuildSource {
public:
    // On the model itself, after the notification, when the server has sent a membership that is news.
    static constexpr std::string_view MEMBERSHIP_RECEIVED = "membership_received";

    static std::string getGuildIconTextureName(int icon);

    bool hasGuild() const { return guildId() != 0; }
    int guildId() const { return helpInfo_ ? helpInfo_->a_guildId.value : 0; }
    int post() const { return helpInfo_ ? helpInfo_->c_position.value : 0; } // a `GuildPost`
    int getMyDevote() const { return helpInfo_ ? helpInfo_->i_myDevote.value : 0; }
    std::vector<SCMD1151Info> getShopListByType(int type) const;
    std::vector<ChatVo> chatList() const; // the board's lines for the feed's newest records; none without a guild

    const std::optional<SCMD1100>& helpInfo() const { return helpInfo_; }
    const std::optional<SCMD1110>& myGuildInfo() const { return myGuildInfo_; }
    const std::vector<SCMD1120Info>& guildList() const { return guildList_; }
    const std::optional<SCMD1155>& noticInfo() const { return noticInfo_; }
    const std::optional<SCMD1151>& shopGoodsInfo() const { return shopGoodsInfo_; }
    const std::optional<SCMD1301>& members() const { return members_; }
    const std::optional<SCMD1302>& playerRanking() const { return playerRanking_; }
    const std::optional<SCMD1303>& guildRanking() const { return guildRanking_; }

    // Each sends its `GuildEvent`, except for a membership without a guild after another without.
    void setHelpInfo(const SCMD1100& membership);
    void setMyGuildInfo(const SCMD1110& details);
    void setGuildList(const SCMD1120& found);
    void setNoticInfo(std::optional<SCMD1155> donations);
    void setShopGoodsInfo(const SCMD1151& shop);
    void setMembers(const SCMD1301& page);
    void setPlayerRanking(const SCMD1302& page);
    void setGuildRanking(const SCMD1303& page);

    std::vector<GuildMercVo> bHelpList() const;                                // the heroes lent to the player
    std::vector<GuildMercVo> getMyMercList(bool notShowChuZhan = false) const; // his own, free and strong ones first
    GuildMercVo getHelpInfo(int mercId) const;                                 // `time` is 0 unless the hero is away
    bool isLent(int mercId) const { return getHelpInfo(mercId).time > 0; }
    void deleteHelpInfo(int mercId);  // a loan given has ended
    void deletebHelpInfo(int mercId); // a loan received has ended

    void leaveGuild();

    ForRole<std::optional<SCMD1130>> chatInfo;                        // the feed
    ForLogin<std::vector<GuildMercVo>> timerHelpList, timerBHelpList; // what the loan ticker watches

    // The call that the player is answering: its caller or 0, and its progress, as in "60/100".
    ForRole<int> helpAccountId;
    ForRole<std::string> maxCost;

private:
    bool isMember() const override { return hasGuild(); }
    std::string name() const override { return helpInfo_->b_guildName; }
    std::optional<Loan> findLoan(int mercId) const override;

    ForRole<std::optional<SCMD1100>> helpInfo_;
    ForRole<std::optional<SCMD1110>> myGuildInfo_;
    ForRole<std::vector<SCMD1120Info>> guildList_;
    ForLogin<std::optional<SCMD1155>> noticInfo_;
    ForRole<std::optional<SCMD1151>> shopGoodsInfo_;
    ForRole<std::optional<SCMD1301>> members_;
    ForRole<std::optional<SCMD1302>> playerRanking_;
    ForRole<std::optional<SCMD1303>> guildRanking_;
};
