// How a fighter's item moves in battle. It makes one motion at a time: a new one first brings the last to its end,
// so that no callback is ever lost. A sign is +1 for the player's side, which acts upwards, and -1 for the other.
#pragma once

#include "battle/effects/TweenGroup.h"
#include "engine/display/DisplayObject.h"

class ItemMotion : public Owner {
public:
    ItemMotion(Ref<DisplayObject> item, const Rect& head);

    Point base() const { return home; } // where the item stands between two motions
    void setBase(Point place);

    void lunge(int sign, Handler<> ended); // with sign 0 it only swells
    void shake(int sign, Handler<> ended);
    void lift(int sign, Handler<> ended); // it stays there until it is lowered
    void lower(Handler<> ended);

    void finish() { tweens.complete(); }
    void cancel(); // back at the base, without any callback

private:
    Tween& then(double seconds);
    Tween& stepInY(double y);
    Handler<> restAnd(Handler<> ended);
    void rest();

    const Ref<DisplayObject> item;
    const Point turningPoint;
    Point home;
    TweenGroup tweens;
};
