// The simulator: two parties and a seed give the records of a battle and its outcome, the same on every machine.
// It is played out at once, or by hand a round at a time; the same choices give the same fight.
#pragma once

#include "practice/fight/Camp.h"
#include "practice/rules/Dice.h"

namespace fight {

constexpr int usualRoundLimit = 15;

struct Matchup {
    Party own, foe;
    std::uint64_t seed = 0;
    int roundLimit = usualRoundLimit; // after it the own party has lost
    int battleId = 0;
};

struct Outcome {
    bool won = false;
    Party own{}, foe{}; // with the hit points and the anger that are left
    int rounds = 0;
};

class Battle {
public:
    explicit Battle(const Matchup& matchup);

    SCMD2100 playOut();

    SCMD2100 opening() const; // of a hand battle: the units and their cooldowns, and no action
    SCMD2100 playRound(const Orders& orders);

    int id() const { return battleId; }
    bool isOver() const { return own.isDown() || foe.isDown() || round >= roundLimit; }
    Outcome outcome() const;

private:
    SCMD2100 recordWithUnits() const;
    SCMD2100 withStanding(SCMD2100 played, int type) const;

    void fightRound(const Orders* orders);
    void takeTurn(Combatant& actor, Camp& friends, Camp& enemies);
    std::vector<Combatant*> targetsOf(const Skill& skill, Camp& friends, Camp& enemies);
    SCMD2100Hit strike(const Combatant& actor, Combatant& target, int power);
    void changeAnger(Camp& camp, int anger);
    void tick(Combatant& carrier, Buff buff);
    void shorten(Combatant& carrier, Buff buff);
    void endAllBuffs();
    void showBuffChanges();

    Camp own, foe;
    Dice dice;
    int battleId, roundLimit;
    bool ownBegins;
    int round = 0, time = 0;
    bool matesAnnounced = false;
    SCMD2100 record;                       // being written
    std::vector<SCMD2100Buff> buffChanges; // they wait for an action to travel with
};

Outcome simulate(const Matchup& matchup); // a fight that nobody watches

} // namespace fight
