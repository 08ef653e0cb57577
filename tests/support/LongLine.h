// A long line between the client and its server, of which neither knows: whatever goes over it arrives later.
#pragma once

#include "engine/loop/Clock.h"
#include "engine/tcp/systemSockets.h"

class LongLine : public Owner {
public:
    LongLine(int serverPort, Millis oneWay);

    int port() const { return listener.port(); } // for the client

    // Both lose what is on its way. Of the second neither end hears.
    void cut();
    void die();

private:
    struct Link : Owner {
        Ref<TcpSocket> client, server;
    };

    void onAccepted(const Ref<TcpSocket>& client);
    void carry(const Link& link, TcpSocket& from, TcpSocket& to) const;

    const int serverPort;
    const Millis oneWay;
    systemSockets::Listener listener;
    std::vector<Ref<Link>> links;
    std::vector<Ref<TcpSocket>> deadEnds;
};
