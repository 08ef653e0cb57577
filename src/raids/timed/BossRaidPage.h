// What the pages of the world boss and the guild boss share: the boss, the two countdowns, the player's merit, the
// buttons and the automatic modes. Their controller feeds them; before the layout is there, that changes nothing.
#pragma once

#include "pages/ContentView.h"

class BossRaidCtrl;
struct BossFace;
struct RaidBoss;

class BossRaidPage : public ContentView {
public:
    void updateBoss(); // as the model has it
    void updateScore(int merit, int rank);
    void updateRestTime(const std::string& timeLeft);
    void updateCD(const std::string& timeLeft);
    void clearTimes();

    void onActive() override;
    void OnGetFromPool() override;
    void OnPutIntoPool() override;

protected:
    explicit BossRaidPage(BossRaidCtrl& controller) : controller(controller) {}

    void onInitView() override;
    void listen(Listening& on) override;
    void askServer() override;

    virtual void showBoss(const RaidBoss& boss) = 0;
    void showFace(const BossFace& face);

    BossRaidCtrl& controller;

private:
    void showModes();

    Control<TextField> phase, restTime, coolDown;
    double fullBar = 0;
};
