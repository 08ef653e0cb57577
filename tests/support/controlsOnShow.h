// The controls that a finger reaches in a part of the screen.
#pragma once

#include "engine/base/geometry.h"

#include <string>
#include <vector>

class DisplayObject;
class Stage;

struct ShownControl {
    std::string name() const; // with its owner's when it has none

    DisplayObject* control;
    Point place; // of those tried, the one nearest to its middle
};

std::vector<ShownControl> controlsOnShow(Stage& stage, const Rect& area);

// A line for each button that the news would hide: the marquee above the bottom bar and the banner below the status bar
// come over every page. What the player can scroll away from there may lie beneath.
std::vector<std::string> buttonsUnderTheNews(Stage& stage);
