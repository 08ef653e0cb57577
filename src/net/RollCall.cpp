/*
 * Calls `answered` at the first heard echo after a resumed session has caught up.
 */
#include "net/RollCall.h"

#include "net/CustomSocket.h"

RollCall::RollCall(Handler<> answered) : answered(std::move(answered)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.addEventListener(CustomSocket::CONNECT, {this, [this] {
                                                        named.clear();
                                                        // If the link fell again during the catching up, the
                                                        // call waits for the new link's own `resumed`.
                                                        isDue = false;
                                                    }});
    socket.addEventListener(CustomSocket::RESUMED, {this, [this] { isDue = true; }});
    socket.echoes().heard.add({this, &RollCall::onAnswered});
}

void RollCall::onAnswered() {
    if (!isDue || CustomSocket::getInstance().isCatchingUp())
        return;
    isDue = false;
    answered();
}
