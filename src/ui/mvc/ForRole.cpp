#include "ui/mvc/ForRole.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/base/singleton.h"

#include <vector>

namespace {

std::vector<RoleState*>& states() {
    static auto& all = forever(new std::vector<RoleState*>);
    return all;
}

} // namespace

RoleState::RoleState() {
    states().push_back(this);
}

RoleState::~RoleState() {
    std::erase(states(), this);
}

void beginAnotherRole() {
    for (RoleState* state : states())
        state->renew();
    GameDispatcher::sendNotify(MGEvents::EVENT_ROLE_CHANGED);
}
