#include "net/ShownFirst.h"

#include "net/CustomSocket.h"

ShownFirst::ShownFirst(Handler<> ask) : ask(std::move(ask)) {
    CustomSocket& socket = CustomSocket::getInstance();
    socket.mainSocket().arrived.add({this, &ShownFirst::onArrival});
    socket.addEventListener(CustomSocket::CONNECT, {this, [this] { isUnsure = false; }});
}

void ShownFirst::onArrival(int cmd) {
    if (Patience::isNotice(cmd) && std::exchange(isUnsure, false))
        ask();
}
