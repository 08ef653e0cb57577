// The guild's link to the server: every request, and every reply into `GuildManager`. It hands the feed to the board,
// and each frame ends the loans whose time has passed. It checks nothing: the screens do. It lasts for the run.
#pragma once

#include "engine/motion/Juggler.h"
#include "net/records/guild.h"
#include "ui/mvc/MGController.h"

struct HelpCall {
    int accountId = 0;
    std::string maxCost = "0"; // its progress
};

class GuildController : public Controller<GuildController>, public Animatable {
public:
    static constexpr int GUILD_DEVOTE_NOTIC_NUM = 5;

    GuildController();
    void init() override; // asks for membership and feed

    void requestMembership() { send(1100, Int8(0)); }
    void requestDetails() { send(1110, Int8(0)); }
    void requestGuilds(const std::string& search = {}) { send(1120, CCMD1120{search}); } // to join
    void applyTo(int guildId) { send(1121, CCMD1121{guildId}); }
    void acceptApplicants(std::vector<int> accountIds) { send(1122, CCMD1122{std::move(accountIds)}); }
    void refuseApplicants(std::vector<int> accountIds) { send(1125, CCMD1125{std::move(accountIds)}); }
    void callForHelp(const std::string& content) { send(1123, CCMD1123{content}); }
    void lend(int accountId, std::vector<int> mercList) { send(1124, CCMD1124{accountId, std::move(mercList)}); }
    void requestFeed();
    void foundGuild(int type, const std::string& name, int icon);
    void removeMember(int accountId = 0); // 0 is the player himself
    void say(const std::string& message);
    void requestMembers(int guildId = 0, int page = 0); // 0 is the own guild
    void requestPlayerRanking(int page = 0) { sendAnyway(1302, Int16(page)); }
    void requestGuildRanking(int page = 0) { sendAnyway(1303, Int16(page)); }
    void requestFightPointRanking(int page = 0) { sendAnyway(1305, Int16(page)); } // which the rankings hear
    void toBuild(int buildType) { send(1150, CCMD1150{buildType}); }
    void toGetShopList() { send(1151); }
    void toBuyGoods(int itemId, int type) { send(1152, CCMD1152{itemId, type}); }
    void toAllot(int accountId, int type) { send(1153, CCMD1153{accountId, type}); }
    void toGuildNotic(const std::string& content) { send(1154, CCMD1154{content}); }
    void toGetBuildNotic(int noticNum = GUILD_DEVOTE_NOTIC_NUM) { send(1155, CCMD1155{noticNum}); }
    void toAcceptOrRejectHelp(int type, int accountId) { send(1164, CCMD1164{type, accountId}); }
    void toChangeGuildName(const std::string& newName) { send(1165, CCMD1165{newName}); }

    void openHelp(const HelpCall& call = {}); // the page on which the player lends a hero
    void openCKYB();                          // the heroes lent to him
    void openJoinGuild();
    void exitGuild(); // the server has said that he is out

    void advanceTime(double seconds) override;

private:
    void listenToRecords();
    void listenToOutcomes();
    void onFeed(const SCMD1130& feed);
    void onFeedRecord(const SCMD1131& record);
    void onHelpProgress(const SCMD1132& progress);
    void onDecision(const SCMD1133& decision);
    void onLeft(const SCMD1135& answer);
};
