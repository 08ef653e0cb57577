// The words that float over a page when an item's growth has come off, or has not. Both take a text's number.
#pragma once

#include <optional>

namespace outcomeWords {

constexpr double upperY = 350, lowerY = 450;
constexpr double usualSeconds = 0.7;

// Green and rising, from the middle unless told; or red and sinking.
void floatSuccess(int text, std::optional<double> fromY = {}, double seconds = usualSeconds);
void floatFailure(int text, double seconds = usualSeconds);

} // namespace outcomeWords
