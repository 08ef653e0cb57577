// Advances its animatables once a frame, in the order added. It owns none of them but running tweens: a destroyed one
// drops out by itself. One added during a round waits for the next, a removed one is not called again.
#pragma once

#include "engine/base/Handler.h"
#include "engine/motion/Animatable.h"

#include <vector>

class Juggler {
public:
    static Juggler& getInstance(); // the one that the engine's frames drive

    // Adding twice has no effect.
    template <class T>
    void add(T* animatable) {
        add(animatable, {animatable, &T::advanceTime}, nullptr);
    }
    void remove(const Animatable* animatable);
    bool contains(const Animatable* animatable) const;

    // They stop where they are, without any callback.
    void removeTweens(const Owner* target);

    // An error in one animatable ends its step alone.
    void advanceTime(double seconds);

private:
    friend class Tween;

    struct Entry {
        const Animatable* animatable; // null once removed
        Handler<double> advance;
        Ref<Animatable> kept;
    };

    void add(const Animatable* animatable, Handler<double> advance, Ref<Animatable> kept);

    std::vector<Entry> entries;
    bool advancing = false;
};
