/*
 * Floats numbers over the heads and reuses their text objects. A number goes from the spare ones
 * to the children of this sprite, and its last tween brings it back through takeOff, as clear does
 * for those still in flight.
 */
#include "battle/effects/DamageNumbers.h"

#include "battle/effects/pace.h"
#include "engine/app/Engine.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"

#include <algorithm>

namespace {

constexpr double largest = 1.4, settled = 1.2;
constexpr double restingTop = 40, risesFrom = 100, risesTo = -10; // below the head's top

// Both give the last tween.
Tween& rise(NumTxt& number, double top) {
    number.setY(top + risesFrom);
    return Tween::to(&number, pace::seconds(0.6), Easing::easeOutIn).fadeTo(1).animate("y", top + risesTo);
}

Tween& growAndFade(NumTxt& number, double top) {
    number.setY(top + restingTop);
    const auto settle = make<Tween>(&number, pace::seconds(0.1)), fade = make<Tween>(&number, pace::seconds(0.3));
    // Only the last of the three chained tweens may carry the end. At unchanged pace they take
    // 0.1, 0.1 + 0.1 and 0.3 + 0.3 seconds, 0.9 in all.
    Tween::to(&number, pace::seconds(0.1)).scaleTo(largest).fadeTo(1).nextTween = settle;
    settle->scaleTo(settled).nextTween = fade;
    settle->delay = 0.1;
    fade->scaleTo(0).fadeTo(0).delay = 0.3;
    return *fade;
}

} // namespace

void DamageNumbers::play(Point headTop, int value, NumTxt::Style style) {
    if (spare.empty())
        spare.push_back(make<NumTxt>());
    const Ref<NumTxt> number = spare.back();
    spare.pop_back();
    addChild(number);
    number->show(value, style);

    // It grows about its middle, and a long one keeps clear of the stage's edges.
    const Rect area = number->getBounds(number.get());
    // A number 200 wide needs 120 on each side at the settled scale. The cap at the stage's width
    // keeps the lower bound of the clamp from passing the upper one.
    const double margin = std::min(area.width * settled, double(Engine::logicalWidth)) / 2;
    number->setPivot(area.x + area.width / 2, area.y + area.height / 2);
    number->setX(std::clamp(headTop.x, margin, Engine::logicalWidth - margin));
    // A reused number may come back with scale and alpha at 0.
    number->setScale(1);
    number->setAlpha(0.5);

    // The y of a number is that of its pivot, so pivotY is added to count from its own origin.
    const double top = headTop.y + number->pivotY();
    Tween& last = pace::isHurried() ? rise(*number, top) : growAndFade(*number, top);
    last.onComplete = {this, [this, ended = number.get()] { takeOff(share(ended)); }};
}

void DamageNumbers::takeOff(Ref<NumTxt> number) {
    Juggler::getInstance().removeTweens(number.get());
    removeChild(number);
    spare.push_back(std::move(number));
}

void DamageNumbers::clear() {
    while (numChildren() > 0)
        takeOff(std::static_pointer_cast<NumTxt>(getChildAt(0)));
}
