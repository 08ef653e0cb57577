// An effect's atlas may end with a frame of at most 4 x 4 pixels that is not played: its place in the full picture is
// the point that lies at the effect's origin.
#pragma once

#include "engine/texture/Texture.h"

#include <vector>

// Takes the anchor frame out and gives where the clip then belongs.
inline std::optional<Point> takeAnchor(std::vector<Ref<Texture>>& frames) {
    constexpr double largestAnchor = 4;
    if (frames.empty() || frames.back()->width() > largestAnchor || frames.back()->height() > largestAnchor)
        return std::nullopt;
    const Rect frame = frames.back()->frame();
    frames.pop_back();
    return Point{frame.x, frame.y};
}
