// What a person would find wrong at a glance, each with the name of its control: a text that leaves its box or the
// stage where no clip cuts it, or runs out of the stage with its page, has lost its end, is too small to read, runs
// into another or touches it, one that hardly stands out from what lies under it, a placeholder ("T123", "{0}"), a text
// in Chinese that is neither a player's name nor in the log, a level, an amount or a VIP level in another form than
// everywhere, a holder that shows nothing though it names a picture.
#pragma once

#include <string>
#include <vector>

class Stage;

std::vector<std::string> blemishesOn(Stage& stage);
