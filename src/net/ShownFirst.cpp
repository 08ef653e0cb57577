#include "net/ShownFirst.h"

#include "net/CustomSocket.h"

ShownFirst::ShownFirst(Handler<> ask) : ask(std::move(ask)), echoes(CustomSocket::getInstance().echoes()) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &ShownFirst::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, [this] { isUnsure = wasAhead = false; }});
    socket.addEventListener(CustomSocket::RESUMED, {this, [this] { asked = echoes.markHere(); }});
    echoes.heard.add({this, &ShownFirst::onEcho});
}

void ShownFirst::note() {
    isUnsure = true;
    wasAhead |= !echoes.isHeardUpTo(asked);
}

void ShownFirst::onArrival(int cmd) {
    if (Patience::isNotice(cmd) && isUnsure)
        askAgain();
}

void ShownFirst::onEcho() {
    if (wasAhead && !isAhead())
        askAgain();
}

void ShownFirst::askAgain() {
    isUnsure = wasAhead = false;
    ask();
    asked = echoes.markHere();
}
