// How well a text can be read, by the contrast of the web's accessibility guidelines: from 1 (not at all) to 21.
#pragma once

#include <cstdint>
#include <optional>

struct Picture;
struct Rect;

constexpr double leastContrast = 3;

// Of the letters from their ground, or from an outline that itself stands out from the ground. `ground` is the screen
// without its texts. Nothing for a text that is fading, covered or behind a veil, as its own colour shows nowhere.
std::optional<double> contrastOfText(std::uint32_t color, const Rect& place, const Picture& screen,
                                     const Picture& ground);
