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

    void send1100();                                            // the membership
    void send1110();                                            // the details
    void send1120(const std::string& search = {});              // the guilds to join
    void send1121(int guildId);                                 // applies
    void send1122(std::vector<int> accountIds);                 // accepts applicants
    void send1125(std::vector<int> accountIds);                 // refuses them
    void send1123(const std::string& content);                  // calls for help
    void send1124(int accountId, std::vector<int> mercList);    // lends
    void send1130();                                            // the feed
    void send1134(int type, const std::string& name, int icon); // founds
    void send1135(int accountId = 0);                           // expels, or leaves
    void send1136(const std::string& message);
    void send1301(int guildId = 0, int page = 0); // the members; 0 is the own guild
    void send1302(int page = 0);                  // the ranking of the players,
    void send1303(int page = 0);                  // of the guilds,
    void send1305(int page = 0);                  // and by fight point, which the rankings hear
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
