#include "battle/run/FightRequest.h"

#include "battle/run/fightChecks.h"
#include "net/records/notices.h"
#include "tips/warn.h"

FightRequest::FightRequest() {
    CustomSocket::getInstance().addCmdListener(9002, {this, [this](const SCMD9002&) { end(); }});
}

bool FightRequest::send(int cmd, const Message& value) {
    const Bytes wanted = frameOf(cmd, value);
    if (isAwaited()) {
        if (wanted != frame)
            warn(otherBattleText);
        return false;
    }
    CustomSocket::getInstance().sendAnyway(cmd, value);
    frame = wanted;
    behind = CustomSocket::getInstance().markHere();
    return true;
}

bool FightRequest::isAwaited() const {
    return !frame.empty() && !CustomSocket::getInstance().isAnsweredUpTo(behind);
}
