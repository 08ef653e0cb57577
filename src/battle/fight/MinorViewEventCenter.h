// Directs the copy screen while a run plays: it turns what the step player announces into moves, gatherings and
// battles, and tells it when to go on. It also passes the run's result on. The run controller owns it.
#pragma once

#include "battle/fight/BattlePlayback.h"
#include "battle/run/StepEventInfo.h"

class MinorViewEventCenter : public Owner {
public:
    MinorViewEventCenter();

    void copyResultHandler(const SCMD2003& result);
    void bossAttackHandler(const SCMD2201& boss);

    void goOnUnseen() { battle.goOnUnseen(); }
    void stop(); // whatever plays, with its timers

private:
    void onMove(Event& event);
    void onGathering(Event& event);
    void showGains();
    void onGainShown();
    void onLastMove();
    void updateTexts();

    BattlePlayback battle;
    MapEffect effect;
    std::vector<StepGain> gains; // of the gathering under way
    std::size_t gainsShown = 0;
    int explorationRate = -1; // as the last move told it
};
