// An account's fights, for every feature that lets the player watch a battle. The feature says what is special about
// its copy type. All else happens here, and nobody else ends a fight, pays for it or tells of it.
//
// An account has one fight at a time (LastFight.h). What it changes is changed as soon as it is decided: when it
// begins, or with the last round of its hand battle. Only what it pays waits: until the client asks how it went, its
// time is over, the next one begins, or the player logs in again.
#pragma once

#include "practice/fight/Run.h"
#include "practice/rules/results.h"

namespace runs {

// At file scope in a feature's rules: `const runs::Kind duel(SceneType::PVP, {.plan = planDuel, .decided = rank});`
struct Kind {
    struct Rules {
        fight::RunPlan (*plan)(Session&, const CopyVo&) = nullptr; // changes nothing: it is asked more than once
        bool (*admit)(Session&, const CopyVo&) = nullptr;          // takes the price, or refuses the request

        // Once. Notes what the fight has changed in the account, and completes what it pays.
        void (*decided)(Session&, const fight::Run&, Result&) = nullptr;

        // The cool-down begins with the fight, and once more when the player has watched it to its end.
        void (*rest)(Session&) = nullptr;

        int fightType = 0;        // of the common result, for a fight that ends in it
        bool endsUnasked = false; // by the client, which shows what it pays after the battle
    };

    Kind(int copyType, Rules rules);
};

// The client enters such a copy only when the feature has led there, by its own command. The fight may then begin once;
// the last one that was granted counts.
void grant(Session& session, int scene);
bool isGranted(Session& session, int scene); // and has not begun yet

fight::Party partyOf(Session& session);
fight::RunPlan usualPlan(Session& session, const CopyVo& copy); // the account's line-up, on the terms of the copy's row

// The client asks how the fight in that copy went. Null while it goes on, and when another has begun.
std::optional<SCMD2003> told(Session& session, int scene);

bool isOnShow(Session& session);
const fight::Run* last(Session& session); // or null

} // namespace runs
