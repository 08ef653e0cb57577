// Automatic clearing and automatic fighting at a timed boss: their gates, their questions and their steps.
// A member of the raid's controller; the model tells which of them is on.
#pragma once

#include "engine/base/Handler.h"
#include "raids/timed/BossRaidManager.h"

class Alert;

class AutoModes : public Owner {
public:
    AutoModes(BossRaidManager& raid, Handler<> attack, Handler<> clear)
        : raid(raid), attack(std::move(attack)), clear(std::move(clear)) {}

    void toggleClearing();
    void toggleFighting();
    void askToEndBoth();
    void endFighting() { raid.setModes(raid.isAutoCd(), false); }
    void clearAuto() { raid.setModes(false, false); }

    void autoClearCD();
    void autoFight(); // one step; the eleventh that finds the way free attacks

private:
    bool canFightOn() const; // the boss lives, and his page shows
    bool hasVipLevelOrWarns(int valueId) const;
    void beginClearing();

    BossRaidManager& raid;
    Handler<> attack, clear;
    WeakRef<Alert> rechargeQuestion;
    int autoTime = 0; // the steps so far; it outlasts the mode
};
