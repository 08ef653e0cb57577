// The client's side of every kind of fight, without its screens: it asks what the real one asks, in the same order, and
// notes what its player has begun, heard and won. A lost link comes back with the requests that were unanswered.
#pragma once

#include "engine/loop/Clock.h"
#include "net/CustomSocket.h"
#include "net/records/bossRaids.h"
#include "net/records/run.h"
#include "net/records/towers.h"

#include <map>
#include <set>

class GameServer;

using Winnings = std::map<std::string, int>; // amounts by the names of what only fights pay

class FightClient : public Owner {
public:
    enum class Loss { ofAnswers, ofRequests, ofTheServer };

    FightClient(GameServer& game, ManualClock& clock); // a veteran, who logs in
    ~FightClient() override;

    void pass(int seconds); // a battle that needs no orders ends meanwhile
    void putThePhoneAway(int seconds);
    void sleep();
    void logOutAndIn();
    void ask(int cmd, const Message& body = {});

    // What is sent from now on is lost with the link, until it is back.
    void beginToLose(Loss what);
    bool isLosing() const { return loss.has_value(); }
    void bringTheLinkBack();

    void askForAFight(int cmd, const Message& body);
    void enterStage(int scene);
    void enterAndTurnBack(int scene); // before the script has come
    void enterEmblemTower();
    void enterGemTower();
    void attackFoundBoss();
    void hunt();
    void fightForTheGuild();
    void fightInATeam();
    void getReadyInAHallRoom();

    void fightARound(); // of a battle by hand
    void seeTheEnd();
    void takeAward();
    void leave();
    void explore(); // or takes what the last exploration has found
    void sweep();
    void changeTheTeam();

    Winnings owned() const;

    using Fights = std::map<int, Winnings>; // by a number for each

    std::map<int, Fights> begun;         // by their scenes
    std::map<int, int> told;             // how many of them
    std::vector<std::string> oddReports; // that name none of them
    std::vector<std::string> unanswered; // questions how they went: their stages
    Winnings besides;                    // what he has earned without a fight, and the emblem tower's points

private:
    struct Battle {
        int scene = 0;
        Millis end = 0; // 0 until its script has come
        bool isOver = false;
        int handFight = 0, turn = 0;
    };

    void listenToFights();
    void listenToResults();
    void settle();
    bool needsNoOrders() const { return battle && battle->end != 0 && battle->handFight == 0 && !battle->isOver; }
    void awaitAFight();
    void closeTheLink();
    void endTheServer();
    void noteWhatHasBegun();
    void enter(int scene);
    void onConnect();
    void onLoginReply();
    void onRole();
    void onScript(const SCMD20000& script);
    void askHowItWent();
    void onResult(int scene);
    void onCommonResult(const SCMD2003& result);
    void readReports();
    void onEmblemFloor(int floor);

    GameServer& game;
    ManualClock& clock;
    CustomSocket& socket = CustomSocket::getInstance();

    bool isPlaying = false; // since the login
    std::optional<Loss> loss;
    bool isReading = false; // how a fight went: he isn't gone before his client has asked for anything else

    std::optional<Battle> battle; // on show
    bool isPatient = true, teamIsWhole = true;
    int award = 0; // of the result that he has seen: its copy
    int report = 0, boss = 0;
    int emblemFloor = 0, lastLetter = 0;
    List<SCMD2015Info> exploration;
    std::set<int> usedUp;
    List<SCMD2207Node> bosses;
};
