// The player's room in the hero hall: both players, the enemy and its prizes. Made anew at each opening.
#pragma once

#include "pvp/cards/RoomPage.h"

class YingLingDianTwoView : public RoomPage {
public:
    void OnGetFromPool() override;
    void OnPutIntoPool() override;
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void leaveForBackground() override;

private:
    void updateplayerInfo();
    void showPlayer(int seat);
    void updateMonsterInfo();
    void updateTime();
    void endCountdown();
    void onMainButton();
    void fight();
};
