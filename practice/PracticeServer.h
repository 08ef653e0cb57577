// Everything outside the client, on free loopback ports: the game server and the web services, whose server list
// leads to it. Whoever holds it turns the event loop.
#pragma once

#include "practice/game/GameServer.h"
#include "practice/web/WebServices.h"

class PracticeServer {
public:
    explicit PracticeServer(std::string storeFolder = "", int webPort = 0);

    std::string clientConfig() const; // the config.xml that points a client here

    // Every player on a machine of his own has the same account name. So for him each world begins with other dice.
    void shuffle();

    GameServer game;
    WebServices web;
};
