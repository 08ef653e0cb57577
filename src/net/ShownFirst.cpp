#include "net/ShownFirst.h"

#include "net/CustomSocket.h"

ShownFirst::ShownFirst(Handler<> ask) : ask(std::move(ask)), echoes(CustomSocket::getInstance().echoes()) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &ShownFirst::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, &ShownFirst::forget});
    socket.addEventListener(CustomSocket::RESUMED, {this, [this] { asked = echoes.markHere(); }});
    echoes.heard.add({this, &ShownFirst::onEcho});
}

void ShownFirst::note(int id) {
    isUnsure = true;
    if (!echoes.isHeardUpTo(asked))
        ahead.insert(id);
}

void ShownFirst::forget() {
    isUnsure = false;
    ahead.clear();
}

void ShownFirst::onArrival(int cmd) {
    if (Patience::isNotice(cmd) && isUnsure)
        askAgain();
}

void ShownFirst::onEcho() {
    if (!ahead.empty() && echoes.isHeardUpTo(asked))
        askAgain();
}

void ShownFirst::askAgain() {
    forget();
    ask();
    asked = echoes.markHere();
}
