/*
 * Lets one fight request be open at a time and turns down others until it is answered.
 */
#include "battle/run/FightRequest.h"

#include "battle/run/fightChecks.h"
#include "login/session/whenLoggedOut.h"
#include "tips/warn.h"

namespace {

CustomSocket& socket() {
    return CustomSocket::getInstance();
}

} // namespace

FightRequest::FightRequest() {
    whenLoggedOut({this, &FightRequest::end});
}

bool FightRequest::send(int cmd, const Message& value) {
    const Bytes wanted = frameOf(cmd, value);
    if (isAwaited()) {
        // Repeating the same request is ignored silently; only a different one brings the warning.
        if (wanted != frame)
            warn(otherBattleText);
        return false;
    }
    socket().sendAnyway(cmd, value);
    frame = wanted;
    // Taken after the send, so that the mark covers this request too.
    behind = socket().markHere();
    return true;
}

bool FightRequest::isAwaited() const {
    return !frame.empty() && !socket().isAnsweredUpTo(behind);
}
