// The team's anger on the copy screen or in the cave: a bar, its figures, and a sign that pulses while it is full.
#pragma once

#include "battle/effects/TweenGroup.h"
#include "ui/view/BaseView.h"

class AngerBar : public Owner {
public:
    explicit AngerBar(const BaseView& screen); // empty at first

    void update(double anger, int maxAnger, bool isShown = true);
    void clear();

    bool showsFull() const { return fullSign->visible(); } // and so allows an ultimate

private:
    void showFull(bool full);
    void pulse();

    const Ref<DisplayObject> track, bar, fullSign;
    const Ref<TextField> label;
    const double fullWidth;
    TweenGroup growth, pulsing;
};
