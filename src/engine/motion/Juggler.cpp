/*
 * Runs a round over entries whose indexes hold until it ends: adding appends, removing only
 * empties, and the empty ones are erased after the last call. An entry counts as long as its
 * handler does, which a destroyed owner turns false.
 */
#include "engine/motion/Juggler.h"

#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>

Juggler& Juggler::getInstance() {
    static auto& instance = forever(new Juggler);
    return instance;
}

void Juggler::add(const Animatable* animatable, Handler<double> advance, Ref<Animatable> kept) {
    if (animatable && !contains(animatable))
        entries.push_back({animatable, std::move(advance), std::move(kept)});
}

// Entries are only emptied here, so that a round in progress keeps its place.
void Juggler::remove(const Animatable* animatable) {
    for (std::size_t i = 0; i < entries.size(); ++i)
        if (entries[i].animatable == animatable)
            std::exchange(entries[i], {});
}

bool Juggler::contains(const Animatable* animatable) const {
    // The handler is tested too, since a new object can get the address of a destroyed one whose
    // entry is still here.
    return std::ranges::any_of(entries,
                               [&](const Entry& entry) { return entry.animatable == animatable && entry.advance; });
}

void Juggler::removeTweens(const Owner* target) {
    for (std::size_t i = 0; i < entries.size(); ++i)
        if (entries[i].advance && entries[i].animatable->moves(target))
            std::exchange(entries[i], {});
}

void Juggler::advanceTime(double seconds) {
    // A call from within a round does nothing; it would advance entries twice and erase some under
    // the outer loop.
    if (std::exchange(advancing, true))
        return;
    EventLoop& loop = EventLoop::getInstance();
    // The count is fixed beforehand, which leaves entries appended meanwhile for the next round.
    for (std::size_t i = 0, count = entries.size(); i < count; ++i)
        loop.runEvent([&] { entries[i].advance(seconds); });
    std::erase_if(entries, [](const Entry& entry) { return !entry.advance; });
    advancing = false;
}
