/*
 * Lists the living `LastingState` objects, which enter and leave by constructor and destructor, so
 * that a login can renew them together.
 */
#include "ui/mvc/ForRole.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/singleton.h"

#include <vector>

namespace {

std::vector<LastingState*>& states() {
    static auto& all = forever(new std::vector<LastingState*>);
    return all;
}

} // namespace

LastingState::LastingState(Until until) : until(until) {
    states().push_back(this);
}

LastingState::~LastingState() {
    std::erase(states(), this);
}

void beginLogin() {
    // Walks the list itself, so a `renew` must neither make nor destroy a state.
    for (LastingState* state : states())
        if (state->until == Until::nextLogin)
            state->renew();
}

void beginAnotherRole() {
    for (LastingState* state : states())
        state->renew();
    GameDispatcher::sendNotify(MGEvents::EVENT_ROLE_CHANGED);
}
