// An account's fights, for every feature that lets the player watch a battle. The feature says what is special about
// its copy type. All else happens here, and nobody else ends a fight, pays for it or tells of it.
//
// An account has one fight at a time (LastFight.h). What it changes is changed, and what it pays is paid, as soon as it
// is decided: when it begins, or with the last round of its hand battle. If the client doesn't ask how it went, since
// its player has left it, begins the next or logs in again, he finds a letter.
#pragma once

#include "practice/fight/Run.h"
#include "practice/rules/results.h"

namespace runs {

// At file scope in a feature's rules: `const runs::Kind duel(SceneType::PVP, {.plan = planDuel, .decided = rank});`
struct Kind {
    struct Rules {
        fight::RunPlan (*plan)(Session&, const CopyVo&) = nullptr; // changes nothing: it is asked more than once
        bool (*admit)(Session&, const CopyVo&) = nullptr;          // takes the price, or refuses the request

        // Once: changes all that the fight changes in the account, and completes what it pays.
        void (*decided)(Session&, const fight::Run&, Result&) = nullptr;

        // Starts the cool-down: when the fight is decided, and again when the player has watched it to its end.
        void (*rest)(Session&) = nullptr;

        int fightType = 0;          // of the common result, for a fight that ends in it
        bool endsUnasked = false;   // the client never asks how it went
        bool isAskedAtHome = false; // the client asks also when its player has left
    };

    Kind(int copyType, Rules rules);
};

// A feature's command has led there. The fight may then begin once; the last one that was granted counts.
void grant(Session& session, int scene);
bool isGranted(Session& session, int scene); // and has not begun

fight::Party partyOf(Session& session);
fight::RunPlan usualPlan(Session& session, const CopyVo& copy); // the account's line-up, on the terms of the copy's row

// The client asks how the fight in that copy went. Sends the common result, if it ends in one. Null when another fight
// has begun, and when a letter has told it.
std::optional<Result> tell(Session& session, int scene);

// He asks how a fight went that a server's sudden end has undone. Not said over another fight.
void refuseUnknown(Session& session);

const fight::Run* last(Session& session); // or null

} // namespace runs
