/*
 * Sets timers and posts work on the loop, then moves it on by a stretch of time or a single turn
 * to see what ran and in which order.
 */
#include "engine/loop/Timer.h"
#include "support/LoopTest.h"

namespace {

using EventLoopTest = LoopTest;

TEST_F(EventLoopTest, TimersFireInOrderAndCancelledOnesNever) {
    std::string fired;
    Timer repeating, cancelled;
    repeating.repeat(40, {this, [&] { fired += 'r'; }});
    loop.setTimeout(50, {this, [&] { fired += 'o', cancelled.stop(); }});
    cancelled.start(50, {this, [&] { fired += 'c'; }});
    // The repeating timer fires at 40 and 80, its third turn at 120 being just out of reach.
    // Between them the timeout at 50 stops the other timer due at 50 before its turn comes.
    pass(119);
    EXPECT_EQ(fired, "ror");
}

TEST_F(EventLoopTest, WorkAddedDuringATurnWaitsForTheNext) {
    int runs = 0;
    Handler<> again;
    again = {this, [&] { ++runs, loop.setTimeout(0, again); }};
    // The direct call makes one run and the turn a second. The timeout of 0 set during that turn
    // must wait, or the turn would never end.
    again();
    loop.turn();
    EXPECT_EQ(runs, 2);
}

TEST_F(EventLoopTest, AnErrorEndsOnlyItsOwnEvent) {
    bool wentOn = false;
    loop.post({this, [] { throw std::runtime_error("broken"); }});
    loop.post({this, [&] { wentOn = true; }});
    loop.turn();
    EXPECT_TRUE(wentOn);
    EXPECT_EQ(takeUncaughtErrors(), std::vector<std::string>{"broken"});
}

} // namespace
