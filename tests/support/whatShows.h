// All that a player can read or see, to compare two ways to a screen.
#pragma once

#include <string>

class Stage;

// A line for each text and each picture, with the name of its control. What follows the clock is left out.
std::string whatShows(const Stage& stage);

// The lines that only one of them has: with a minus from the first, with a plus from the second.
std::string difference(const std::string& first, const std::string& second);
