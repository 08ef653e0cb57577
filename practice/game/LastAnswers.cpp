#include "practice/game/LastAnswers.h"

#include "engine/loop/EventLoop.h"

#include <algorithm>

namespace {

// Longer than a client waits before it gives up a link that still carries its requests. A dead one carries nothing, and
// no answer grows old by it.
constexpr Millis longestWait = 10'000;

} // namespace

void LastAnswers::add(Answer answer) {
    answer.time = EventLoop::getInstance().now();
    newest.push_back(std::move(answer));
}

void LastAnswers::onLogin(bool linkIsBack) {
    std::ranges::move(std::exchange(newest, {}), std::back_inserter(lost));
    if (!linkIsBack)
        lost.clear();
}

std::optional<LastAnswers::Answer> LastAnswers::takeLost(const Request& request) {
    const auto found = std::ranges::find(lost.rbegin(), lost.rend(), request, &Answer::request);
    if (found == lost.rend()) {
        endRepetition();
        return std::nullopt;
    }
    Answer answer = std::move(*found);
    lost.erase(std::next(found).base());
    return answer;
}

void LastAnswers::endRepetition() {
    lost.clear();
    const Millis oldest = EventLoop::getInstance().now() - longestWait;
    newest.erase(newest.begin(), std::ranges::lower_bound(newest, oldest, {}, &Answer::time));
}
