// Something that moves on with time: a tween, a clip, a scroller. A juggler calls it once a frame, or its holder does
// by hand. Whoever implements it is an `Owner` as well.
#pragma once

class Owner;

class Animatable {
public:
    virtual ~Animatable() = default;

    virtual void advanceTime(double seconds) = 0;

    // True for a tween of this target.
    virtual bool moves(const Owner*) const { return false; }
};
