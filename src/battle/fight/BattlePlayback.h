// Replays the record that the battle state holds: action by action, then either the skill bar for the next turn or
// the battle's closing effects. It computes nothing, and ends with "STEP_COMPLETE".
#pragma once

#include "battle/fight/ActionPlayer.h"
#include "battle/fight/BattleReport.h"
#include "engine/loop/Timer.h"

class Alert;

class BattlePlayback : public Owner {
public:
    // `actionPowerChanged` runs whenever the battle has taken action points.
    explicit BattlePlayback(Handler<> actionPowerChanged) : actionPowerChanged(std::move(actionPowerChanged)) {}

    void play();
    void goOnUnseen(); // the player has left: whatever waits for him ends at once
    void skip();       // shows nothing but what the run's event says of the outcome
    void stop();       // without a word

private:
    void playAction();
    void onActionEnd();
    void askForOrders();
    void endActions();
    void showOvertime();
    void explainOvertime();
    void showLevelUps();
    void complete();
    void spendActionPower(int points);
    void interrupt();

    Handler<> actionPowerChanged;
    ActionPlayer actionPlayer;
    MapEffect fog, closingEffect;
    WeakRef<Alert> overtimeBox;
    Timer pause;
    BattleReport report;
    std::size_t action = 0; // of the record
    bool awaitsOrders = false;
    int actionsPlayed = 0; // runs on from battle to battle
};
