/*
 * Moves an item through its battle motions as a chain of tweens around a resting place, home. Each
 * motion first finishes the one before and then queues its steps. All but lift end in rest, which
 * resets pivot, place, turn, scale and alpha; a lifted item stays away from home until it is
 * lowered, cancelled or given a new base.
 */
#include "battle/effects/ItemMotion.h"

#include "battle/effects/pace.h"

#include <numbers>

namespace {

constexpr double lungeWay = 30, lungeScale = 1.1, lungeTurn = 10 * std::numbers::pi / 180;
constexpr double shakeWay = 10, shakeScale = 0.95, shakeAlpha = 0.5, jitter = 5;
constexpr double liftWay = 100, liftDelay = 0.1;

} // namespace

// The turning point counts from the item's origin: a head at 10, 20 that is 100 by 100 gives 85,
// 95.
ItemMotion::ItemMotion(Ref<DisplayObject> moved, const Rect& head)
    : item(std::move(moved)), turningPoint{head.x + 0.75 * head.width, head.y + 0.75 * head.height}, home{item->x(),
                                                                                                          item->y()} {}

void ItemMotion::setBase(Point place) {
    finish();
    home = place;
    rest();
}

void ItemMotion::lunge(int sign, Handler<> ended) {
    finish();
    then(0.1).moveTo(home.x, home.y - lungeWay * sign).onComplete = {this, [this] {
                                                                         // Pivot and position get the same offset from home,
                                                                         // so the item stands at home, neither turned nor
                                                                         // scaled, when the turn begins.
                                                                         item->setPivot(turningPoint.x, turningPoint.y);
                                                                         item->setPosition(home.x + turningPoint.x,
                                                                                           home.y + turningPoint.y);
                                                                     }};
    // The sign mirrors the motion: a hero goes up and turns by 10 degrees, a monster goes down and
    // turns by -10.
    then(0.1).scaleTo(lungeScale).animate("rotation", lungeTurn * sign);
    then(0.3).scaleTo(1).animate("rotation", 0).onComplete = restAnd(std::move(ended));
}

void ItemMotion::shake(int sign, Handler<> ended) {
    finish();
    Tween& recoil = then(0.1).animate("y", home.y + shakeWay * sign).scaleTo(shakeScale).fadeTo(shakeAlpha);
    // From update to update x is home, 5 to the left, 5 to the right, and so on. The tween
    // animates y alone, or it would fight over x.
    recoil.onUpdate = {this, [this, frame = 0]() mutable { item->setX(home.x - jitter * (++frame % 3 - 1)); }};
    then(0.1).moveTo(home.x, home.y).scaleTo(1).fadeTo(1).onComplete = restAnd(std::move(ended));
}

void ItemMotion::lift(int sign, Handler<> ended) {
    // There is no rest here, because the item has to stay raised.
    stepInY(home.y - liftWay * sign).onComplete = std::move(ended);
}

void ItemMotion::lower(Handler<> ended) {
    stepInY(home.y).onComplete = restAnd(std::move(ended));
}

void ItemMotion::cancel() {
    // The tweens go first, or they could move the item after its rest.
    tweens.stop();
    rest();
}

Tween& ItemMotion::then(double seconds) {
    return tweens.then(item.get(), pace::seconds(seconds));
}

Tween& ItemMotion::stepInY(double y) {
    finish();
    Tween& step = then(0.3).animate("y", y);
    step.delay = liftDelay;
    return step;
}

Handler<> ItemMotion::restAnd(Handler<> ended) {
    return {this, [this, ended = std::move(ended)] {
                // Resting comes before the callback, which may start the next motion and must find
                // the item at home.
                rest();
                ended();
            }};
}

void ItemMotion::rest() {
    item->setPivot(0, 0);
    item->setPosition(home.x, home.y);
    item->setRotation(0);
    item->setScale(1);
    item->setAlpha(1);
}
