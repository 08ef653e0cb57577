// The base of tests that talk to the practice game server without a screen. The links settle after every step of
// the clock, so `pass` never outruns them.
#pragma once

#include "net/CustomSocket.h"
#include "practice/game/GameServer.h"
#include "support/LoopTest.h"

class PracticeTest : public LoopTest {
protected:
    ~PracticeTest() override { socket.close(); }

    void connect() {
        socket.start("127.0.0.1", game.port());
        game.settle();
    }

    // Connects anew, as that account of the realm.
    void connectTo(Realm realm, const std::string& uid = "tester") {
        socket.close();
        connect();
        game.session().signIn(std::to_string(static_cast<int>(realm)) + "/" + uid);
    }

    void moveClock(Seconds time) {
        clock->setWallTime(clock->wallTime() + time * 1000);
        game.settle();
    }

    void tick() override { game.settle(); }

    GameServer game;
    CustomSocket& socket = CustomSocket::getInstance();
};
