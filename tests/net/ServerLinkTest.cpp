/*
 * Runs a link against a practice server on the same machine and notes each connect, the giving up
 * and the time of hunger. A drop settles the server at once, so a reconnect has happened by the
 * time the test looks.
 */
#include "net/ServerLink.h"

#include "practice/game/GameServer.h"
#include "support/LoopTest.h"

namespace {

class ServerLinkTest : public LoopTest {
protected:
    ServerLinkTest() {
        link.connection.addEventListener(CustomSingleSocket::CONNECT, {this, [this] { ++links; }});
        link.gone.add({this, [this] { isGone = true; }});
        link.hungry.add({this, [this] { hungryAt = clock->now(); }});
        link.start("127.0.0.1", server.port());
        server.settle();
    }
    ~ServerLinkTest() override { link.close(); }

    void drop() {
        server.drop();
        server.settle();
    }

    void tick() override { server.settle(); }

    GameServer server;
    ServerLink link;
    int links = 0;
    bool isGone = false;
    Millis hungryAt = 0;
};

TEST_F(ServerLinkTest, ComesBackFourTimesUnlessMoreAreAllowed) {
    for (int loss = 1; loss <= 2; ++loss)
        drop();
    link.allowNewAttempts();
    for (int loss = 1; loss <= 4; ++loss)
        drop();
    // One link from the constructor, two after the first losses, then four more because
    // allowNewAttempts() restores the full number: 1 + 2 + 4 = 7.
    EXPECT_EQ(links, 7);
    EXPECT_FALSE(isGone);
    drop();
    EXPECT_EQ(links, 7);
    EXPECT_TRUE(isGone);
}

TEST_F(ServerLinkTest, StaysAwayWhereTheServerOrTheClientWantsIt) {
    server.setRefusing(true);
    drop();
    EXPECT_TRUE(std::exchange(isGone, false));
    server.setRefusing(false);
    link.start("127.0.0.1", server.port());
    server.settle();
    ServerLink::inStrictOrder = true;
    drop();
    EXPECT_TRUE(std::exchange(isGone, false));
    ServerLink::inStrictOrder = false;
    link.start("127.0.0.1", server.port());
    server.settle();
    link.bringBackSoon();
    link.close(); // as the background does
    pass(10'000);
    // One link from the constructor and one from each of the two start() calls; close() has called
    // off the return that bringBackSoon() had planned.
    EXPECT_EQ(links, 3);
    EXPECT_FALSE(isGone);
}

TEST_F(ServerLinkTest, GetsHungryASecondAfterTheLastSendUnlessAnythingComes) {
    server.setSilent(true);
    for (int send = 0; send < 3; ++send) {
        link.send(4200, {});
        pass(300);
    }
    pass(2000);
    // The sends are at 0, 300 and 600 ms, and each restarts the second: 600 + 1000 = 1600.
    EXPECT_EQ(hungryAt, 1600);
    link.send(4200, {});
    pass(999);
    // A single byte, less than a frame, 1 ms before the second is over is enough.
    server.sendBytes(Bytes{0});
    pass(2000);
    EXPECT_EQ(hungryAt, 1600);
}

} // namespace
