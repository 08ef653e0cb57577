// How a cell of the cave looks, and what a tap on it does.
#pragma once

#include "net/records/cave.h"

namespace cellRules {

// What plays when the cell is next drawn open and as something else.
enum class Effect { none, opening, box, door };

struct Look {
    std::string plain{}, framed{}; // pictures; one of them at most
    bool hasFrame = false;         // also where the tables lack the picture
    int barPercent = 0;            // under the frame
    int hint = 0;                  // a picture's number
    bool isGuarded = false, isVeiled = false;
    Effect effect = Effect::none;
};

enum class Tap { act, fight, showItem, askForKey };

std::string picture(int number); // empty for 0

Look lookOf(const SCMD5201Info& cell, int variant); // the variant, from 1 to 3, chooses the rock of a closed one
Tap tapOn(const SCMD5201Info& cell);

} // namespace cellRules
