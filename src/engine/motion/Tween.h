// Moves numbers of a target to their end values over some seconds. The juggler holds a running tween; the tween holds
// its target weakly and ends silently with it, letting go of its callbacks and of the tweens behind it.
#pragma once

#include "engine/base/Signal.h"
#include "engine/motion/Animatable.h"
#include "engine/motion/Easing.h"

#include <string_view>
#include <vector>

class DisplayObject;
struct NumberProperty;

class Tween : public Owner, public Animatable {
public:
    // Any owner can be the target, or none; only a display object has properties by name.
    Tween(Owner* target, double seconds, Easing easing = Easing::linear);

    // Made and started: `Tween::to(tip.get(), 3).fadeTo(0).onComplete = {this, &View::hide};`
    // The reference is good until the next frame; `share` it to stop the tween later.
    static Tween& to(Owner* target, double seconds, Easing easing = Easing::linear);

    // Start values are read when the delay is over. A name that the target doesn't know is an error.
    Tween& animate(std::string_view property, double end);
    Tween& animate(double start, double end, Handler<double> set); // a plain number
    Tween& moveTo(double x, double y) { return animate("x", x).animate("y", y); }
    Tween& scaleTo(double scale) { return animate("scaleX", scale).animate("scaleY", scale); }
    Tween& fadeTo(double alpha) { return animate("alpha", alpha); }

    void start();    // on the engine's juggler; a complete tween runs again
    void stop();     // where it is, without any callback
    void complete(); // `finished` and `onComplete` at once; no number moves and the next tween doesn't start
    void reset(Owner* target, double seconds, Easing easing = Easing::linear); // stopped, and as if newly made

    // The juggler's call, or the holder's for a tween that keeps its own time.
    void advanceTime(double seconds) override;

    bool moves(const Owner* object) const override { return targetAlive.belongsTo(object); }
    bool isRunning() const;
    bool isComplete() const { return state == State::complete; }
    double currentTime() const; // without the delay

    double delay = 0;
    Easing easing;
    Handler<> onStart, onUpdate, onComplete;
    Signal<Tween&> finished; // just before `onComplete`
    Ref<Tween> nextTween;    // started, with the time left over, when the juggler has run this one to its end

private:
    enum class State { waiting, moving, complete };

    struct Track {
        const NumberProperty* property; // null for a plain number
        Handler<double> set;
        double start, end;
    };

    void aimAt(Owner* object, double seconds);
    Ref<Tween> step(double& seconds);
    void begin();
    void apply(double ratio);
    void announceEnd();

    Owner* target = nullptr;
    DisplayObject* displayed = nullptr;
    Handler<> targetAlive;
    std::vector<Track> tracks;
    double duration = 0, elapsed = 0;
    State state = State::waiting;
    unsigned interruptions = 0; // tells a step that one of its callbacks has stopped the tween
};
