// Lets the level and bar of a hero's card fade between what they are and what a level-up would make of them.
// A member of the page, which gives it the frames.
#pragma once

#include "growth/levels/feedingRules.h"

class YLMercView;

class LevelBlink {
public:
    void start(YLMercView& card, const std::optional<LevelPreview>& wanted); // without a preview the card rests
    void nextFrame(YLMercView& card);

private:
    std::optional<LevelPreview> preview;
    int counter = 1;
    bool showsNew = false;
};
