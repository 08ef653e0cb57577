// An account's run through a copy, for every feature that lets the player watch a battle. The feature says what is
// special about its copy type; the scene, the script, the battle records and the hand battle are served here.
#pragma once

#include "practice/fight/Run.h"
#include "practice/rules/results.h"

namespace runs {

// At file scope in a feature's rules: `const runs::Kind duel(SceneType::PVP, {.plan = planDuel, .decided = rank});`
struct Kind {
    struct Rules {
        fight::RunPlan (*plan)(Session&, const CopyVo&) = nullptr; // changes nothing: it is asked more than once
        bool mustBeGranted = false;                                // see `grant`
        bool (*admit)(Session&, const CopyVo&) = nullptr;          // takes the price, or refuses the request
        void (*decided)(Session&, const fight::Run&) = nullptr;    // once, before the player has seen the end
        void (*ended)(Session&, bool won) = nullptr;               // once, when he has seen it or doesn't care to
        int fightType = 0;                                         // of the common result, for a run that ends in it
        void (*result)(Session&, Result&) = nullptr; // right after `ended`: makes that result the feature's own
        bool endsUnasked = false; // by the client, so `ended` comes early; it shows rewards after the battle
    };

    Kind(int copyType, Rules rules);
};

// The feature's own command leads to the fight, which may then begin once. The last one that was granted counts.
void grant(Session& session, int scene);
bool isGranted(Session& session, int scene); // and has not begun yet

fight::Party partyOf(Session& session);
fight::RunPlan usualPlan(Session& session, const CopyVo& copy); // the account's line-up, on the terms of the copy's row

const fight::Run* last(Session& session); // or null; it outlasts a link, but not the server

// A run ends once: when the client asks how it went, when its time is over, or before the next begins.

// The client asks. Gives the common result, or null; its award then waits to be taken.
const SCMD2003* watched(Session& session);

// Nobody asks any more: the award is paid, and an unfinished hand battle is lost. A rule calls this before it changes
// what the end of the last run still needs, such as the rival.
void settle(Session& session);

bool isWatched(Session& session); // for `ended`: a cool-down counts from the end of a watched fight

} // namespace runs
