#include "net/TapRequests.h"

#include <algorithm>

bool TapRequests::take(int tap, Bytes frame) {
    if (tap != last.number)
        before = std::exchange(last, {tap, {}});
    const bool isNew = std::ranges::find(before.frames, frame) == before.frames.end();
    last.frames.push_back(std::move(frame));
    return isNew;
}
