/*
 * Runs the socket client against real listeners on the local machine. The fixture's listener keeps
 * the accepted end as peer, and the client's signals are collected as words in events, so a test
 * can compare their exact order. All of it is delivered by the loop: after each step settle()
 * turns it until the system sockets are quiet. Hosts that never answer are imitated by a full
 * queue, and time limits are passed with the test's clock.
 */
#include "engine/tcp/AddressRace.h"
#include "engine/tcp/ReachabilityProbe.h"
#include "engine/tcp/systemSockets.h"
#include "support/LoopTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using asio::ip::tcp;

// Nobody takes links from it, and its queue is full: to others it seems dead.
struct DeadHost {
    // The acceptor already listens when constructed; this call shrinks its queue to the minimum.
    // One connection that nobody accepts then fills it.
    DeadHost() {
        acceptor.listen(0);
        first.connect(address);
    }

    asio::io_context context;
    tcp::acceptor acceptor{context, {asio::ip::address_v4::loopback(), 0}};
    // Read after the acceptor is bound, because port 0 lets the system choose. The order of the
    // members therefore matters.
    const tcp::endpoint address = acceptor.local_endpoint();
    tcp::socket first{context};
};

struct Tcp : LoopTest {
    Tcp() {
        listener.accepted.add({this, [this](const Ref<TcpSocket>& socket) { peer = socket; }});
        client->established.add({this, [this] { events.push_back("established"); }});
        client->received.add({this, [this](ByteView bytes) { events.emplace_back(asText(bytes)); }});
        client->closedByPeer.add({this, [this] { events.push_back("closed"); }});
        client->failed.add({this, [this] { events.push_back("failed"); }});
    }

    void connect(std::string_view host = "127.0.0.1") {
        client->connect(host, listener.port());
        settle();
    }
    void settle() { ASSERT_TRUE(turnUntil(systemSockets::quiet)); }

    systemSockets::Listener listener;
    Ref<TcpSocket> client = TcpSocket::create();
    Ref<TcpSocket> peer;
    std::vector<std::string> events;
};

TEST_F(Tcp, FindsAHostByNameAndHearsItsLastWords) {
    connect("localhost");
    ASSERT_TRUE(peer);
    // The close follows at once, and still the bytes have to arrive before the client hears of it.
    peer->write(asBytes("bye"));
    peer->close();
    settle();
    EXPECT_THAT(events, ElementsAre("established", "bye", "closed"));
    EXPECT_FALSE(client->connected());
}

TEST_F(Tcp, KeepsTheOrderOfWritesThatTheSystemCannotTakeAtOnce) {
    connect();
    std::string arrived;
    peer->received.add({this, [&](ByteView bytes) { arrived += asText(bytes); }});
    // More than the system takes in one go, so the second write comes while part of the first
    // still waits and must not overtake it.
    const std::string first(6'000'000, 'a'), second(1'000'000, 'b');
    client->write(asBytes(first));
    client->write(asBytes(second));
    settle();
    EXPECT_TRUE(arrived == first + second);
}

TEST_F(Tcp, WritingToAClosedPeerEndsTheLinkAndNotTheProcess) {
    connect();
    peer->close();
    // The first write may still succeed, as the peer's refusal comes later. On POSIX systems a
    // write to a broken link raises a signal that ends the process by default.
    for (int round = 0; round < 5; ++round)
        client->write(asBytes("anyone?"));
    settle();
    // It depends on the system which of the two it notices first, but only one may be reported.
    EXPECT_THAT(events, ElementsAre("established", testing::AnyOf("closed", "failed")));
}

TEST_F(Tcp, AnAttemptFailsFromTheLoopAndAnOwnCloseIsSilent) {
    listener.setRefusing(true);
    // Some of these are known to fail at once, such as port 70000, which is beyond 65535. Even
    // then nothing is reported inside connect().
    const std::pair<const char*, int> addresses[] = {
        {"127.0.0.1", listener.port()}, {"::1", 0}, {"", listener.port()}, {"127.0.0.1", 70000}};
    for (const auto& [host, port] : addresses) {
        client->connect(host, port);
        EXPECT_TRUE(events.empty());
        settle();
        // Takes the events out, so the next address starts with an empty list.
        EXPECT_THAT(std::exchange(events, {}), ElementsAre("failed")) << host << " " << port;
    }

    listener.setRefusing(false);
    connect();
    client->close();
    settle();
    EXPECT_THAT(events, ElementsAre("established"));
}

TEST_F(Tcp, AHostWithADeadAddressIsReachedAtItsOther) {
    const DeadHost dead;
    const tcp::endpoint living(asio::ip::address_v4::loopback(), static_cast<std::uint16_t>(listener.port()));
    asio::io_context context;
    // The dead address comes first, so the race has to try the second without an answer or an
    // error from the first.
    AddressRace race(context, {dead.address, living});
    // The race has a context of its own, which the fixture's loop does not run, so it is polled in
    // each round.
    ASSERT_TRUE(turnUntil([&] { return context.poll(), race.winner() || race.failure(); }));
    ASSERT_TRUE(race.winner());
    EXPECT_EQ(race.winner()->remote_endpoint(), living);
}

TEST_F(Tcp, AHostThatNeverAnswersIsGivenUpAfterTenSeconds) {
    const DeadHost dead;
    client->connect("127.0.0.1", dead.address.port());
    // One millisecond short of the limit of 10000; the next step goes one beyond it.
    pass(9999);
    EXPECT_THAT(events, IsEmpty());
    pass(2);
    EXPECT_THAT(events, ElementsAre("failed"));
}

TEST_F(Tcp, AProbeAnswersOnceUnlessStopped) {
    ReachabilityProbe probe;
    std::vector<bool> answers;
    const auto start = [&] {
        probe.start("127.0.0.1", listener.port(), {this, [&](bool reachable) { answers.push_back(reachable); }});
    };
    start();
    settle();

    start();
    probe.stop();
    settle();

    start();
    // The limit passes before the connection is reported, so the answer is no although the
    // listener would accept.
    clock->advance(ReachabilityProbe::timeLimit);
    settle();

    listener.setRefusing(true);
    start();
    settle();
    // The refusal has been answered already, and the time limit must not add a second answer. The
    // stopped probe gave none, so four starts leave three answers.
    pass(2 * ReachabilityProbe::timeLimit);
    EXPECT_THAT(answers, ElementsAre(true, false, false));
}

} // namespace
