// Everything outside the client, on free loopback ports: the game server and the web services, whose server list
// leads to it. Whoever holds it turns the event loop.
#pragma once

#include "practice/game/GameServer.h"
#include "practice/web/WebServices.h"

class PracticeServer {
public:
    explicit PracticeServer(std::string storeFolder = "", int webPort = 0);

    std::string clientConfig() const; // the config.xml that points a client here

    GameServer game;
    WebServices web;
};
