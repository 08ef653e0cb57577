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

    void requestMembership();
    void requestDetails();
    void requestGuilds(const std::string& search = {}); // to join
    void applyTo(int guildId);
    void acceptApplicants(std::vector<int> accountIds);
    void refuseApplicants(std::vector<int> accountIds);
    void callForHelp(const std::string& content);
    void lend(int accountId, std::vector<int> mercList);
    void requestFeed();
    void foundGuild(int type, const std::string& name, int icon);
    void removeMember(int accountId = 0); // 0 is the player himself
    void say(const std::string& message);
    void requestMembers(int guildId = 0, int page = 0); // 0 is the own guild
    void requestPlayerRanking(int page = 0);
    void requestGuildRanking(int page = 0);
    void requestFightPointRanking(int page = 0); // which the rankings hear
    void toBuild(int buildType);
    void toGetShopList();
    void toBuyGoods(int itemId, int type);
    void toAllot(int accountId, int type);
    void toGuildNotic(const std::string& content);
    void toGetBuildNotic(int noticNum = GUILD_DEVOTE_NOTIC_NUM);
    void toAcceptOrRejectHelp(int type, int accountId);
    void toChangeGuildName(const std::string& newName);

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
