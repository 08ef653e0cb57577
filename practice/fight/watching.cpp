/*
 * Estimates the playing time from a run's steps and battles, plus either the longest time for its
 * rounds or the approximate time for its actions.
 */
#include "practice/fight/watching.h"

#include "practice/fight/Run.h"

namespace fight {

namespace {

constexpr double secondsAStep = 0.25, secondsAroundABattle = 2;
constexpr double secondsAnAction = 0.9, secondsARound = 5.5; // about, and at most
constexpr double fastestSpeed = 3;

double secondsAroundBattles(const Run& run) {
    return secondsAStep * run.script.b_steps.size() + secondsAroundABattle * run.outcomes.size();
}

} // namespace

int secondsToWatch(const Run& run) {
    double seconds = secondsAroundBattles(run);
    // For 40 steps and two battles of three rounds each this makes 10 + 4 + 33 = 47 seconds.
    for (const Outcome& battle : run.outcomes)
        seconds += secondsARound * battle.rounds;
    return static_cast<int>(seconds);
}

int fewestSecondsToWatch(const Run& run) {
    return static_cast<int>((secondsAroundBattles(run) + secondsAnAction * run.actionCount()) / fastestSpeed);
}

} // namespace fight
