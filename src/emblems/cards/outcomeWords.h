// The words that float over a page when an item's growth has come off, or has not. Both take a text's number.
#pragma once

#include <optional>

namespace outcomeWords {

constexpr double upperY = 350, lowerY = 450;

void floatSuccess(int text, std::optional<double> fromY = {}); // green, rising; from the middle unless told
void floatFailure(int text);                                   // red, sinking

} // namespace outcomeWords
