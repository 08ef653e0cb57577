// Tweens that play one after another and can be brought to their end on demand. It ends with whoever holds it.
#pragma once

#include "engine/motion/Tween.h"

class TweenGroup {
public:
    TweenGroup() = default;
    TweenGroup(const TweenGroup&) = delete;
    TweenGroup& operator=(const TweenGroup&) = delete;
    ~TweenGroup() { stop(); }

    // The tween starts when the one before it has run to its end; at once when there is none.
    Tween& then(Owner* target, double seconds, Easing easing = Easing::linear);

    void complete(); // the callbacks that are still due run in order, and no number moves
    void stop();     // where it is, without any callback

private:
    std::vector<Ref<Tween>> chain;
};
