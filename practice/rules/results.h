// The common result of a run or a sweep.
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
SCMD2003 recordOf(Session& session, const Result& result); // for the client; made before it is paid
void pay(Session& session, const Result& result);
void sweep(Session& session, const CopyVo& copy, int times); // tells and pays what that many wins give

} // namespace results

using OnCopyPlayed = Hook<struct CopyPlayed, const CopyVo&, int>; // a run has begun, or so many were swept
using OnResultOffered = Hook<struct ResultOffered, SCMD2003&>;    // a feature may add to the record
using OnAwardPaid = Hook<struct AwardPaid, const Result&>;        // after the rewards have been paid
using OnResultClosed = Hook<struct ResultClosed, const Result&>;  // by the player
