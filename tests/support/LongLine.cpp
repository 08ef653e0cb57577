/*
 * Relays bytes between each accepted client and a connection of its own to the server, with the
 * same delay both ways. The two sockets of a pair live in a `Link`, which also owns their handlers
 * and the delayed work, so that dropping the link drops what is on its way.
 */
#include "support/LongLine.h"

#include "engine/loop/EventLoop.h"

LongLine::LongLine(int serverPort, Millis oneWay) : serverPort(serverPort), oneWay(oneWay) {
    listener.accepted.add({this, &LongLine::onAccepted});
}

void LongLine::cut() {
    for (const Ref<Link>& link : std::exchange(links, {}))
        for (const Ref<TcpSocket>& end : {link->client, link->server})
            end->close();
}

void LongLine::die() {
    // The sockets are kept in `deadEnds` without being closed, so neither end gets a sign.
    for (const Ref<Link>& link : std::exchange(links, {}))
        deadEnds.insert(deadEnds.end(), {link->client, link->server});
}

void LongLine::onAccepted(const Ref<TcpSocket>& client) {
    const Ref<Link>& link = links.emplace_back(make<Link>());
    link->client = client;
    link->server = TcpSocket::create();
    link->server->connect("127.0.0.1", serverPort);
    carry(*link, *link->client, *link->server);
    carry(*link, *link->server, *link->client);
}

void LongLine::carry(const Link& link, TcpSocket& from, TcpSocket& to) const {
    const auto later = [this, &link](auto work) { EventLoop::getInstance().setTimeout(oneWay, {&link, work}); };
    from.received.add({&link, [later, &to](ByteView bytes) {
                           // The view only lends the bytes, so they are copied to outlast the
                           // delay.
                           later([&to, sent = Bytes(bytes.begin(), bytes.end())] { to.write(sent); });
                       }});
    // The close takes the same delay as the bytes, so it does not overtake those received before
    // it.
    from.closedByPeer.add({&link, [later, &to] { later([&to] { to.close(); }); }});
}
