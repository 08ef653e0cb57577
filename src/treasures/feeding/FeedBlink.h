// Lets a level, a value and an experience bar fade between what they are and what a meal would make of them.
// A member of the page, which gives it the frames: `on.frame({&blink, &FeedBlink::nextFrame})`.
#pragma once

#include "treasures/feeding/feedRules.h"
#include "ui/view/BaseView.h"

class FeedBlink : public Owner {
public:
    struct Texts {
        std::string level, value;
    };

    void attach(Control<TextField> level, Control<TextField> value, Control<Canvas> expBar);

    // `atRest` stands while nothing blinks. The beat goes on where it is.
    void show(const feedRules::Forecast& wanted, Texts atRest, Texts now, Texts after);
    void nextFrame();

    static std::string levelText(int level, int topLevel); // "Lv.3/10"

private:
    void draw();

    Control<TextField> levelLabel, valueLabel;
    Control<Canvas> bar;
    feedRules::Forecast forecast;
    Texts resting, present, coming;
    int counter = 0, hold = 0;
    bool showsComing = false;
};
