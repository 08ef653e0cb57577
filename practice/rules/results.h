// The common result of a run or a sweep. It waits in the account's state until the client takes the award, which is
// paid once; a newer result replaces it.
#pragma once

#include "practice/fight/Loot.h"
#include "practice/game/hooks.h"
#include "practice/rules/rewards.h"

struct Result {
    int copyId = 0;
    int fightType = 0;
    bool won = false;
    int rate = 0, bestRate = 0; // of this run, and of earlier ones if the feature keeps it
    int energy = 0;             // that it has cost
    Rewards rewards{};
    List<int> openedBoxes{};
    Rewards shownOnly{};              // listed with the rewards, but not paid: a score
    int experience = 0;               // for each hero who has fought
    List<SCMD2003YLLevUp> levelUps{}; // of those who have had it
    std::string besides{};            // what has changed without a reward, in words
    std::string bossPage{};           // the client's, where a boss waits that has outlived the fight
};
BOOST_DESCRIBE_STRUCT(Result, (),
                      (copyId, fightType, won, rate, bestRate, energy, rewards, openedBoxes, shownOnly, experience,
                       levelUps, besides, bossPage))

namespace results {

Rewards rewardsOf(const fight::Loot& loot);
SCMD2003 offer(Session& session, const Result& result);      // gives the record for the caller to send
void payWaitingAward(Session& session);                      // one that was never taken has been earned all the same
void pay(Session& session, const Result& result);            // at once, for a fight that ends in no common result
void sweep(Session& session, const CopyVo& copy, int times); // offers and sends what that many wins give

} // namespace results

using OnCopyPlayed = Hook<struct CopyPlayed, const CopyVo&, int>; // a run has begun, or so many were swept
using OnResultOffered = Hook<struct ResultOffered, SCMD2003&>;    // a feature may add to the record
using OnAwardTaken = Hook<struct AwardTaken, const Result&>;      // after the rewards have been paid
