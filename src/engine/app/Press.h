// Where and when a finger came down: on which control, and near which others.
#pragma once

#include "engine/display/DisplayObject.h"
#include "engine/loop/Clock.h"

#include <string>
#include <vector>

// Lists and pages build their controls anew, so one is known by its screen and its way up to there.
class PressedControl {
public:
    explicit PressedControl(DisplayObject* touched = nullptr);
    bool operator==(const PressedControl& other) const;

    Ref<DisplayObject> screen() const { return screen_.lock(); }
    bool hearsNothing() const { return hearsNothing_; } // as the busy indicator, and an empty place

private:
    bool hearsNothing_ = true;
    WeakRef<DisplayObject> screen_;
    std::string way;
};

struct Press {
    PressedControl control;
    std::vector<PressedControl> within; // a fingertip
    Millis time = 0;

    // Whether it may be the same press once more, of a finger that wasn't quite as exact.
    bool isLike(const Press& earlier) const;
};

// What the fingers are doing while their event is handled.
struct Tap {
    int number = 0; // tells one from another
    Press press;
};
