#include "net/TapRequests.h"

#include <algorithm>

namespace {

// The client shows these at once, so one like the last changes something again: a second gem is put in or taken out,
// two heroes go back to their places, or the same line is typed once more.
constexpr int shownAtOnce[] = {1136, 1524, 1525, 1535, 4402};

bool contains(const auto& list, const auto& value) {
    return std::ranges::find(list, value) != std::ranges::end(list);
}

} // namespace

std::vector<Command> TapRequests::take(const Tap& tap, Command command) {
    if (tap.number != newest) {
        newest = tap.number;
        mayRepeat = tap.press.isLike(asking.press);
        heldBack.clear();
    }
    Bytes frame = frameOf(command.cmd, command.value);
    heldBack.push_back(std::move(command));
    if (mayRepeat && contains(asked, frame) && !contains(shownAtOnce, heldBack.back().cmd))
        return {};

    if (tap.number != asking.number) {
        asking = tap;
        mayRepeat = false;
        forgetAllBut(heldBack);
    }
    asked.push_back(std::move(frame));
    return std::exchange(heldBack, {});
}

void TapRequests::forgetAllBut(const std::vector<Command>& unanswered) {
    std::erase_if(asked, [&](const Bytes& frame) {
        return std::ranges::none_of(unanswered,
                                    [&](const auto& each) { return frameOf(each.cmd, each.value) == frame; });
    });
}
