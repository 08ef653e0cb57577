/*
 * Moves numbers by elapsed time, while its callbacks may stop, restart or release the tween or end
 * its target. `advanceTime` steps this tween and then the chain behind it. A step waits out the
 * delay, calls `begin` once a run, then `apply`, and `announceEnd` when the time is up. To notice
 * what a callback did, it compares `interruptions`, which grows with each `stop`, and tests
 * `targetAlive`. The public calls that can drop the juggler's reference hold one of their own
 * where they still need the tween.
 */
#include "engine/motion/Tween.h"

#include "engine/display/DisplayObject.h"
#include "engine/motion/Juggler.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

// Frame times don't add up exactly: without this, fifteen thirtieths could fall short of half a second.
constexpr double roundingSlack = 1e-9;

} // namespace

Tween::Tween(Owner* target, double seconds, Easing easing) : easing(easing) {
    aimAt(target, seconds);
}

Tween& Tween::to(Owner* target, double seconds, Easing easing) {
    const Ref<Tween> tween = make<Tween>(target, seconds, easing);
    tween->start();
    return *tween;
}

void Tween::aimAt(Owner* object, double seconds) {
    target = object;
    displayed = dynamic_cast<DisplayObject*>(object);
    // Tested but not called: the handler turns false when its owner is gone.
    targetAlive = {object, [] {}};
    duration = seconds > 0 ? seconds : 0;
}

Tween& Tween::animate(std::string_view property, double end) {
    if (!targetAlive)
        return *this;
    const NumberProperty* found = displayed ? displayed->findProperty(property) : nullptr;
    if (!found)
        throw std::invalid_argument("Invalid property: " + std::string(property));
    // This start value is provisional for a property; `begin` reads it again.
    tracks.push_back({found, {}, found->get(*displayed), end});
    return *this;
}

Tween& Tween::animate(double start, double end, Handler<double> set) {
    tracks.push_back({nullptr, std::move(set), start, end});
    return *this;
}

void Tween::start() {
    // A tween stopped halfway keeps its state and time, so it goes on from there without another
    // `onStart`.
    if (isComplete()) {
        state = State::waiting;
        elapsed = 0;
    }
    Juggler::getInstance().add(this, {this, &Tween::advanceTime}, share(this));
}

void Tween::stop() {
    // Counted even when the juggler doesn't hold the tween, so that a step driven by its holder
    // notices the stop too.
    ++interruptions;
    Juggler::getInstance().remove(this);
}

void Tween::complete() {
    const Ref<Tween> self = share(this);
    stop();
    // The old state decides, so completing twice announces the end once.
    if (std::exchange(state, State::complete) != State::complete && targetAlive)
        announceEnd();
}

void Tween::reset(Owner* object, double seconds, Easing curve) {
    const Ref<Tween> self = share(this);
    stop();
    aimAt(object, seconds);
    easing = curve;
    delay = elapsed = 0;
    state = State::waiting;
    tracks.clear();
    onStart = onUpdate = onComplete = nullptr;
    finished.clear();
    nextTween.reset();
}

bool Tween::isRunning() const {
    return Juggler::getInstance().contains(this);
}

double Tween::currentTime() const {
    return std::max(0.0, std::min(elapsed - delay, duration));
}

void Tween::advanceTime(double seconds) {
    const Ref<Tween> self = share(this);
    // Each finished link cuts `seconds` down to what it didn't use: if this tween ends 0.04 s
    // before the end of a 0.1 s frame, the next one advances by 0.04 s.
    Ref<Tween> link = step(seconds);
    while (link)
        link = link->step(seconds);
}

// Gives the tween that goes on with what is left of `seconds`, if any.
Ref<Tween> Tween::step(double& seconds) {
    if (!targetAlive) {
        // Lets go of callbacks, tracks and the next tween; the state set after it ends the step
        // below.
        reset(nullptr, 0);
        state = State::complete;
    }
    if (isComplete())
        return nullptr;
    elapsed += seconds;
    if (elapsed + roundingSlack < delay)
        return nullptr;

    // Keeps the target from being destroyed during the step if a callback drops the last other
    // reference.
    const Ref<Owner> heldTarget = share(target);
    const unsigned before = interruptions;
    if (state == State::waiting)
        begin();
    if (interruptions != before || !targetAlive)
        return nullptr;
    const double beyondEnd = elapsed - delay - duration;
    const bool atEnd = beyondEnd + roundingSlack >= 0;
    // The end is exactly 1 whatever the rounding. A duration of 0 is at its end at once, so it
    // doesn't reach the division.
    apply(atEnd ? 1 : ease(easing, currentTime() / duration));
    if (!atEnd || interruptions != before)
        return nullptr;

    // The next tween is started first, so that the callbacks can stop it.
    const Ref<Tween> next = isRunning() ? std::move(nextTween) : nullptr;
    // Both come before the callbacks, so that one of them can start this tween again.
    stop();
    state = State::complete;
    if (next)
        next->start();
    announceEnd();
    // The slack can end a tween slightly early, which would make the rest negative.
    seconds = std::max(0.0, beyondEnd);
    return next && next->isRunning() ? next : nullptr;
}

void Tween::begin() {
    state = State::moving;
    const unsigned before = interruptions;
    onStart();
    if (interruptions != before || !targetAlive)
        return;
    // Read after `onStart`, which may still move the target. Plain numbers keep the start they
    // were given.
    for (Track& track : tracks)
        if (track.property)
            track.start = track.property->get(*displayed);
}

void Tween::apply(double ratio) {
    // The target is tested before each track, since setting one value may end it.
    for (std::size_t i = 0; i < tracks.size() && targetAlive; ++i) {
        const Track& track = tracks[i];
        const double value = std::lerp(track.start, track.end, ratio);
        if (track.property)
            track.property->set(*displayed, value);
        else
            track.set(value);
    }
    onUpdate();
}

// A listener of `finished` may reset the tween; the callback that was due still runs.
void Tween::announceEnd() {
    const Handler<> callback = onComplete;
    finished.send(*this);
    callback();
}
