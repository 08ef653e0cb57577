// The account's last fight, whole, as its state keeps it. All else that is known of a fight follows from here, so it
// outlasts its link and the server. Only runs.cpp changes it.
#pragma once

#include "practice/fight/Run.h"
#include "practice/rules/results.h"

namespace fight {

// All but the copy, which the tables hold.
BOOST_DESCRIBE_STRUCT(RunPlan, (),
                      (party, opponents, strength, roundLimit, endsByHand, openedBoxes, openingStory, bossStory,
                       showsOvertime))

} // namespace fight

struct LastFight {
    // It only moves forward, from line to line. The numbers stand in stored accounts, where older builds have left 3
    // for `known`.
    enum Phase {
        none = 0,    // the account has not fought yet
        waiting = 1, // for his orders, in its hand battle
        decided = 2, // all that it changes is changed, and what it pays is his
        asked = 4,   // its result is on its way to him
        read = 6,    // he has seen the result, and sees it again whenever his client asks
        known = 5,   // he has a letter, or needs none
    };

    static LastFight of(Session& session);
    void keep(Session& session) const;

    bool isUnderWay() const { return phase == waiting || phase == decided; }

    // Only of an account that has fought. It is played again where the memory has lost it.
    const fight::Run& run(Session& session) const;

    // Null for a battle that isn't its own.
    const fight::Battle* awaitedBattle(Session& session, int battleId) const; // fought by hand, and not over
    const SCMD2100* recordOf(Session& session, int battleId) const;           // or of its newest round by hand

    int phase = none;
    int scene = 0;
    int number = 0; // gives the dice and the battles' ids
    fight::RunPlan plan;
    List<fight::Orders> orders; // a round each
    bool isPlayed = false;      // the client has asked for its battles
    int minutesUntold = 0;      // since it was decided, while he plays
    Result result;              // complete once it is decided
    SCMD2003 told;              // the same for the client

    int granted = 0; // a scene to which its feature has led: the next fight may begin there, and takes this one's place
};
BOOST_DESCRIBE_STRUCT(LastFight, (),
                      (phase, scene, number, plan, orders, isPlayed, minutesUntold, result, told, granted))
