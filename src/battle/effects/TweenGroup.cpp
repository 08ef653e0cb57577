/*
 * Keeps tweens in a chain where each one starts the next.
 */
#include "battle/effects/TweenGroup.h"

Tween& TweenGroup::then(Owner* target, double seconds, Easing easing) {
    // A finished tween would never start its successor, so it must not stay at the back of the
    // chain.
    std::erase_if(chain, [](const Ref<Tween>& tween) { return tween->isComplete(); });
    const auto tween = make<Tween>(target, seconds, easing);
    if (chain.empty())
        tween->start();
    else
        chain.back()->nextTween = tween;
    chain.push_back(tween);
    return *tween;
}

// A callback may give the group new tweens; those play on.
void TweenGroup::complete() {
    // The chain is emptied first, so a callback can call then without disturbing this loop.
    for (const Ref<Tween>& tween : std::exchange(chain, {}))
        tween->complete();
}

void TweenGroup::stop() {
    for (const Ref<Tween>& tween : std::exchange(chain, {}))
        tween->stop();
}
