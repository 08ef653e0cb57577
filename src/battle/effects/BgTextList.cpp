/*
 * Stacks labels and ages them by the Juggler's time. Adding a label joins the Juggler, and the
 * list leaves it when the last one has gone.
 */
#include "battle/effects/BgTextList.h"

#include "engine/motion/Juggler.h"

namespace {

constexpr double lifeSeconds = 1;

} // namespace

Ref<BgText> BgTextList::addBgText(BgTextLook look) {
    const auto label = add<BgText>(std::move(look));
    // A label that has lived its second no longer pushes the new one outwards.
    if (!entries.empty() && entries.back().age < lifeSeconds)
        entries.back().label->nextAdjust(label);
    label->tweenAlpha(0, 1);
    entries.push_back({label});
    Juggler::getInstance().add(this);
    return label;
}

void BgTextList::clear() {
    removeChildren(true);
    entries.clear();
    Juggler::getInstance().remove(this);
}

void BgTextList::advanceTime(double seconds) {
    for (Entry& entry : entries)
        entry.age += seconds;
    // Ages fall from front to back, so the loop can stop at the first young entry.
    for (; !entries.empty() && entries.front().age > lifeSeconds; entries.pop_front())
        removeChild(entries.front().label, true);
    if (entries.empty())
        Juggler::getInstance().remove(this);
}
