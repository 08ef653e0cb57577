// A player who only looks at a page asks for nothing, and what the server would tell him is lost with a dead link.
#include "net/AwaitedAnswer.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

namespace {

class QuietLink : public PracticeTest {
protected:
    QuietLink() {
        socket.addEventListener(CustomSocket::CONNECT, {this, [this] { ++connects; }});
        connect();
        socket.echoes().markHere(); // the server echoes, so its silence will tell
        game.settle();
        game.requests.clear();
    }

    int connects = 0;
};

TEST_F(QuietLink, LeavesNobodyWaitingOnceItIsDead) {
    game.dropInSilence();
    pass(20'000);
    EXPECT_EQ(connects, 2);
}

TEST_F(QuietLink, StaysWhileItIsAliveAndIsAskedSeldom) {
    pass(60'000);
    EXPECT_EQ(connects, 1);
    EXPECT_THAT(game.traffic().size(), testing::AllOf(testing::Ge(4u), testing::Le(6u)));
}

TEST_F(QuietLink, StaysAtALateServerThatLeavesKeepAlivesOut) {
    int keepAlives = 0;
    game.intercept = [&](Session&, const Request& request) { return request.cmd == 106 && ++keepAlives % 3 != 0; };
    game.setDelay(2500);
    pass(120'000);
    AwaitedAnswer answer;
    for (int question = 0; question < 10; ++question) {
        answer.await({});
        pass(10'000);
    }
    EXPECT_EQ(connects, 1);
}

TEST_F(QuietLink, CostsOneLoginAtAServerThatStopsItsEchoes) {
    game.intercept = [](Session&, const Request& request) { return request.cmd == 106; };
    pass(120'000);
    EXPECT_EQ(connects, 2);
}

// Its player has come from one that does.
TEST_F(QuietLink, StaysAtAServerThatEchoesNothing) {
    GameServer another;
    another.intercept = [](Session&, const Request&) { return true; };
    socket.close();
    socket.start("127.0.0.1", another.port());
    another.settle();
    another.session().send(103, {});
    another.settle();
    pass(120'000);
    EXPECT_EQ(connects, 2);
}

} // namespace
