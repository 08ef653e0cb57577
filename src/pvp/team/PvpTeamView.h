// The player's room in the team battles: captain and teammate with their medals and heroes, and the way to a match.
#pragma once

#include "pvp/cards/RoomPage.h"

struct SCMD5503MerInfo;

class PvpTeamView : public RoomPage {
public:
    void OnPutIntoPool() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void leaveForBackground() override;

private:
    void showRoom(); // ends the countdown
    void showPlayer(int seat);
    void showHero(AnyControl cell, const SCMD5503MerInfo* hero);
    void showMedals();
    void showPowers();

    void onMainButton();
    void startMatching();
    void followCountdown();
};
