#include "battle/run/FightRequest.h"

#include "battle/run/fightChecks.h"
#include "login/session/whenLoggedOut.h"
#include "net/records/notices.h"
#include "tips/warn.h"

namespace {

CustomSocket& socket() {
    return CustomSocket::getInstance();
}

} // namespace

FightRequest::FightRequest() {
    socket().addCmdListener(9002, {this, [this](const SCMD9002&) { end(); }});
    socket().addEventListener(CustomSocket::CONNECT, {this, &FightRequest::onConnect});
    whenLoggedOut({this, &FightRequest::end});
}

bool FightRequest::send(int cmd, const Message& value) {
    const Bytes wanted = frameOf(cmd, value);
    if (isAwaited()) {
        if (wanted != frame)
            warn(otherBattleText);
        return false;
    }
    socket().sendAnyway(cmd, value);
    frame = wanted;
    behind = socket().markHere();
    return true;
}

bool FightRequest::isAwaited() const {
    if (frame.empty())
        return false;
    return socket().mainSocket().connected() ? !socket().isAnsweredUpTo(behind) : socket().sendsAgain(frame);
}

void FightRequest::onConnect() {
    if (!frame.empty() && socket().sendsAgain(frame))
        behind = socket().markHere();
}
