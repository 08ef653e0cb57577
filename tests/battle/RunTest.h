// The base of tests of runs and battles: the run controller between a double of the copy screen and a server that
// only listens, with tables of their own. The player is account 42, with hero 1 in the team and 100 energy.
#pragma once

#include "battle/fight/BattleConditionMgr.h"
#include "battle/run/MSSceneManger.h"
#include "battle/run/MinorController.h"
#include "practice/game/GameServer.h"
#include "support/CopyScreenDouble.h"
#include "support/UiTest.h"

#include <gmock/gmock.h>

class RunTest : public UiTest {
protected:
    using Notes = std::vector<std::string>;

    static constexpr int me = 42;
    static constexpr int hero = 1, secondHero = 2, wolf = 901; // battle ids; each has 100 hit points
    static constexpr int stage = 1;                            // copies 1 to 19 are of the type that their id says
    static constexpr int keepAlive = 106, notice = 9002, scriptRequest = 2000, stateRequest = 2002,
                         somethingElse = 4900;

    RunTest();
    ~RunTest() override;

    // A walk of so many steps by the two heroes. Step n moves the role to (n, 1) at the rate 10 n.
    static SCMD20000 walk(int steps, List<SCMD20000Event> events = {});

    // A won battle of the heroes against the wolf, and a blow that is struck in one.
    static SCMD2100 battleOf(int id, List<SCMD2100Action> actions);
    static SCMD2100Action blow(int time, int attacker = hero, int target = wolf, int change = -10);

    void enter(int copyId); // up to the screen; what is sent and noted until then is forgotten
    void push(int cmd, const Message& record);
    std::vector<int> takeSent();
    void listenFor(std::string_view name); // on both dispatchers, into `heard`
    static std::string takeTip();
    static void setEnergy(int amount);

    void tick() override;

    GameServer game;
    CopyScreenDouble screen;
    MinorController& run;
    MSSceneManger& stages = MSSceneManger::getInstance();
    BattleConditionMgr& battle = BattleConditionMgr::getInstance();
    Notes heard;
    std::string log;
};
