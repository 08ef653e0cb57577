/*
 * Feeds commands, answers and echoes by hand to a list of unanswered commands and checks which are
 * still awaited and which are to be sent again. Arrivals are told to the echo tracker first and
 * then to the list, which refers to that tracker and is therefore declared after it.
 */
#include "net/Unanswered.h"

#include "support/LoopTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class UnansweredTest : public LoopTest {
protected:
    static constexpr int notice = 9002;
    static constexpr int details = 1801, sweep = 2009, result = 2003; // the last answers the other
    static constexpr int bag = 1200;                                  // also comes unasked

    void ask(int cmd, bool isOut = true) { unanswered.add({{cmd, {}}}, isOut); }

    void arrive(int cmd) {
        echoes.onData();
        unanswered.onData();
        unanswered.onArrival(cmd);
    }

    void hearEcho() {
        echoes.onData();
        unanswered.onData();
        echoes.onEcho();
        // Removal is a step of its own: the list compares its commands with the echo here.
        unanswered.forgetAnswered();
    }

    bool isOpen(int cmd) const { return unanswered.contains({cmd, {}}); }

    std::vector<int> takeLost() {
        std::vector<int> commands;
        for (const Unanswered::Request& lost : unanswered.takeLost())
            commands.push_back(lost.command.cmd);
        return commands;
    }

    Echoes echoes{[] { return true; }};
    Unanswered unanswered{echoes};
};

TEST_F(UnansweredTest, OnlyItsOwnAnswerEndsAWaitAndOnlyOne) {
    for (const int cmd : {details, bag, sweep, sweep})
        ask(cmd);
    arrive(bag);
    // 1200 also comes unasked, so its arrival proves nothing and leaves even its own request open.
    EXPECT_TRUE(isOpen(details) && isOpen(bag) && isOpen(sweep));
    arrive(details);
    EXPECT_FALSE(isOpen(details));
    arrive(result);
    // One 2003 ends one of the two sweeps; the other needs its own.
    EXPECT_TRUE(isOpen(sweep));
    arrive(result);
    EXPECT_FALSE(isOpen(sweep));
}

TEST_F(UnansweredTest, AnEchoEndsTheWaitOnlyWhereNothingElseWillTellOrANoticeHas) {
    ask(details);
    ask(bag);
    echoes.markHere();
    pass(1);
    hearEcho();
    EXPECT_FALSE(isOpen(bag));
    EXPECT_TRUE(isOpen(details)) << "the echo may be ahead of the answer";
    // The echo is already in, so a notice now must be the missing reply to 1801.
    arrive(notice);
    EXPECT_FALSE(isOpen(details));
}

TEST_F(UnansweredTest, WhatNothingHasFollowedGoesOutAgain) {
    ask(details);
    arrive(105);
    ask(bag);
    ask(sweep, false); // there is no link
    unanswered.onLinkLost();
    unanswered.beginReturn();
    ask(2500); // by whoever hears of the link first
    // 1801 is left out because 105 came after it, and 2500 because it was asked after
    // beginReturn() and belongs to the new link.
    EXPECT_THAT(takeLost(), ElementsAre(bag, sweep));
    EXPECT_THAT(takeLost(), IsEmpty());
}

TEST_F(UnansweredTest, AllThatIsAskedOnANewLinkIsRememberedUntilTheSessionGoesOn) {
    unanswered.beginReturn();
    ask(details);
    arrive(details);
    // Kept in spite of its answer, so that a repeat during the return can be recognised.
    EXPECT_TRUE(isOpen(details));
    unanswered.endReturn();
    unanswered.forgetAnswered();
    EXPECT_FALSE(isOpen(details));
}

} // namespace
