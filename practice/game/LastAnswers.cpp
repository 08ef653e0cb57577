#include "practice/game/LastAnswers.h"

#include <algorithm>

void LastAnswers::add(Shared answer) {
    std::erase_if(newest, [](const Shared& each) { return each->hasArrived; });
    newest.push_back(std::move(answer));
}

void LastAnswers::onLogin(bool linkIsBack) {
    lost = std::exchange(newest, {});
    std::erase_if(lost, [linkIsBack](const Shared& answer) { return !linkIsBack || answer->hasArrived; });
}

bool LastAnswers::isAnyAwaited() const {
    return std::ranges::any_of(newest, [](const Shared& answer) { return answer->onceArrived && !answer->hasArrived; });
}

LastAnswers::Shared LastAnswers::takeLost(const Request& request) {
    const auto found = std::ranges::find(lost, request, &Answer::request);
    const Shared answer = found != lost.end() ? *found : nullptr;
    lost.erase(lost.begin(), answer ? found + 1 : found);
    return answer && answer->hasChangedTheAccount ? answer : nullptr;
}
