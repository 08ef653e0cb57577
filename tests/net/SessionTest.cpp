/*
 * Plays the client's socket against a practice server and checks what goes over the line, above
 * all what is sent again after a loss and in which order. Each connect sends the login command
 * 100, and its answer clears the reconnect count. Hunger for data starts a probe with 106, and a
 * probe left unanswered brings a new link. The tests read the result from the server's list of
 * requests and from the times and errors the fixture collects.
 */
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/worldChat.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

// Reacts as the login does, against a server that says nothing unless told to.
struct LinkKeeping : PracticeTest {
    LinkKeeping() {
        socket.addEventListener("connect", {this, [this] {
                                                ++connects;
                                                socket.sendMessage(100, CCMD100{});
                                            }});
        socket.addEventListener("socket_error", {this, [this](Event& event) { errors.push_back(event.data.toInt()); }});
        socket.addEventListener("DATA_HUNGRY", {this, [this] {
                                                    hungerTimes.push_back(clock->now());
                                                    // busy stays set, so the first hunger starts a check
                                                    // and later ones are just noted in hungerTimes.
                                                    if (!std::exchange(busy, true))
                                                        socket.setCheckMessage();
                                                }});
        socket.addCmdListener(100, {this, [this] { socket.clearReconnectTime(); }});
        connect();
        // Silence begins after the first connect, and the login is taken off the list, so each
        // test starts with an empty one.
        game.setSilent(true);
        game.requests.clear();
    }

    void drop() {
        game.drop();
        game.settle();
    }

    int connects = 0;
    bool busy = false;
    std::vector<int> errors;
    std::vector<Millis> hungerTimes;
};

TEST_F(LinkKeeping, AnyByteEndsTheWaitAndEmptiesTheResendList) {
    socket.sendMessage(4200);
    pass(999);
    game.sendBytes(Bytes{0});
    game.settle();
    pass(1500);
    EXPECT_THAT(hungerTimes, ElementsAre());
    drop();
    // 4200 got no answer, but the byte that came after it takes it off the resend list; the new
    // link carries just the login.
    EXPECT_THAT(game.commands(), ElementsAre(4200, 100));
}

TEST_F(LinkKeeping, WhatAHandlerSendsStaysWatched) {
    socket.addCmdListener(105, {this, [this] { socket.sendMessage(4200); }});
    drop();
    game.session().send(105, SCMD105{1});
    game.settle();
    pass(1000);
    drop();
    // 4200 is sent while the arrival of 105 is being handled, and that arrival must not count as
    // news after it. So it leads to a probe a second later and is sent again behind the next
    // login.
    EXPECT_THAT(game.traffic(), ElementsAre(100, 4200, 106, 100, 4200));
}

TEST_F(LinkKeeping, AnUnansweredProbeBringsANewLinkWhateverIsSentMeanwhile) {
    socket.sendMessage(1200);
    pass(3000);
    socket.sendMessage(4200);
    // The probe went out at 1000 ms and is waited for until 7000; this reaches 6999. The 4200 sent
    // at 3000 brings its own hunger at 4000 but doesn't put off the end.
    pass(3999);
    EXPECT_EQ(connects, 1);
    pass(1);
    // On the new link the login goes first, then both unanswered commands in their old order.
    EXPECT_THAT(game.traffic(), ElementsAre(1200, 106, 4200, 100, 1200, 4200));
    EXPECT_THAT(hungerTimes, ElementsAre(1000, 4000));
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(LinkKeeping, AnAnsweredProbeKeepsTheLink) {
    socket.sendMessage(4200);
    game.settle();
    // 4200 has already been received in silence, so the probe is the first thing to be answered,
    // and that is enough to keep the link.
    game.setSilent(false);
    pass(8000);
    EXPECT_THAT(game.traffic(), ElementsAre(4200, 106));
}

TEST_F(LinkKeeping, ASilentLinkAnswersNothingHoweverLate) {
    socket.sendMessage(4200);
    const Echoes::Mark mark = socket.echoes().markHere();
    game.settle();
    pass(5999);
    EXPECT_EQ(connects, 1);
    pass(1);
    // The first 106 belongs to the mark and the second to the probe at 1000 ms. The mark's runs
    // out first, at 6000 ms, and the new link carries the login, the resend and another 106 for
    // the mark.
    EXPECT_THAT(game.traffic(), ElementsAre(4200, 106, 106, 100, 4200, 106));
    EXPECT_FALSE(socket.echoes().isHeardUpTo(mark)) << "it has been sent again";
}

TEST_F(LinkKeeping, ResendsEachCommandOnceAndAsItIsByThen) {
    const auto record = std::make_shared<CCMD1203>(CCMD1203{5, 300, 0});
    socket.sendMessage(1203, record);
    // Too long for a 16-bit length, so it throws at once and isn't kept for resending either.
    EXPECT_THROW(socket.sendMessage(1804, std::string(70000, 'x')), std::range_error);
    const auto chat = std::make_shared<CCMD4402>();
    socket.sendMessage(4402, chat);
    socket.sendMessage(1401, 7);
    socket.addEventListener("connect", {this, [this] { socket.sendMessage(107); }});
    // The socket holds the shared record, not its bytes, so this change shows in the resend.
    record->b_item_id = 301;
    chat->b_content = std::string(70000, 'x');
    drop();
    // What the connect handlers send, 100 and 107, comes ahead of the resends. 4402 is missing
    // from those because its text has grown past what a frame can hold by then; 1401 behind it
    // still goes out.
    EXPECT_THAT(game.commands(), ElementsAre(1203, 4402, 1401, 100, 107, 1203, 1401));
    EXPECT_EQ(game.last(1203).fields()["b_item_id"].toInt(), 301);
    EXPECT_EQ(game.last(1401).as<int>(), 7);
}

TEST_F(LinkKeeping, AFirstLoginCanForgetWhatWasWaiting) {
    socket.sendMessage(4200);
    socket.addEventListener("connect", {this, [this] { socket.clearHungerList(); }});
    drop();
    EXPECT_THAT(game.commands(), ElementsAre(4200, 100));
}

TEST_F(LinkKeeping, NothingIsAskedTwiceWhenTheSessionGoesOn) {
    const auto askAll = [this] {
        for (const int cmd : {4200, 2500, 4203, 4203})
            socket.sendMessage(cmd);
    };
    socket.addEventListener("resumed", {this, askAll});
    socket.sendMessage(4200); // unanswered, so the next link begins with it
    drop();
    game.session().send(100, SCMD100{});
    game.settle();
    socket.sendMessage(2500);
    // Fires "resumed" and with it askAll. 4200 and 2500 have already gone out on this link and are
    // skipped, and 4203 goes out once though it is asked for twice.
    socket.resume();
    game.settle();
    EXPECT_THAT(game.commands(), ElementsAre(4200, 100, 4200, 2500, 4203));
    askAll();
    game.settle();
    // With the session going on, repeats are no longer held back: 5 + 4 = 9.
    EXPECT_EQ(game.commands().size(), 9u);
}

TEST_F(LinkKeeping, SendsWithoutALinkWaitAndUseUpNoAttempts) {
    socket.mainSocket().close();
    std::vector<int> expected{100};
    // Sends one command per turn until the link is back. The bound keeps a link that stays away
    // from looping for ever; in that case expected would reach 5000 entries and fail the check
    // below.
    for (int cmd = 1; connects == 1 && cmd < 5000; ++cmd) {
        socket.sendMessage(10000 + cmd);
        expected.push_back(10000 + cmd);
        loop.turn();
    }
    game.settle();
    EXPECT_EQ(game.commands(), expected);
    EXPECT_LT(expected.size(), 5000u);
    // Had the sends used up attempts, these losses would bring an error.
    for (int loss = 0; loss < 3; ++loss)
        drop();
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(LinkKeeping, ReportsAtOnceWhenUnreachableOrStrict) {
    game.setRefusing(true);
    drop();
    socket.sendMessage(4200);
    pass(100);
    EXPECT_THAT(errors, ElementsAre(1));

    game.setRefusing(false);
    connect();
    // The new login precedes 4200, which was sent without a link and has waited.
    EXPECT_THAT(game.commands(), ElementsAre(100, 4200));

    CustomSocket::inStrictOrder = true;
    drop();
    EXPECT_THAT(errors, ElementsAre(1, 1));
    EXPECT_EQ(connects, 2);
}

TEST_F(LinkKeeping, StaysClosedInTheBackgroundUntilAskedToProbe) {
    socket.socketMonitor();
    socket.setCheckMessage();
    socket.sendMessage(4200);
    socket.close();
    socket.socketMonitor();
    // Closing right after socketMonitor() calls off the link it was about to bring; the later call
    // without a close does bring one.
    socket.close();
    pass(7000);
    EXPECT_EQ(connects, 1);
    EXPECT_THAT(hungerTimes, ElementsAre());

    socket.socketMonitor();
    game.settle();
    EXPECT_EQ(connects, 2);
    EXPECT_THAT(errors, ElementsAre());
}

} // namespace
