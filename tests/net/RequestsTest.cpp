/*
 * Feeds commands, answers, notices and echoes by hand to the bookkeeping of open requests and
 * checks which of them ends, and how. Each outcome becomes a line in told, such as "answered 2009"
 * or "lost 1801", so that the tests can compare both the order and the number of outcomes.
 * Arrivals reach the echo tracker before the requests that refer to it.
 */
#include "net/Requests.h"

#include "net/Asked.h"
#include "support/LoopTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int notice = 9002;
constexpr int details = 1801, sweep = 2009, result = 2003; // the last answers the other
constexpr int unknown = 1548;                              // nothing that comes answers it

class RequestsTest : public LoopTest {
protected:
    Asked ask(int cmd, bool isOut = true) {
        const auto question = std::make_shared<Question>(Question{{cmd, {}}});
        requests.add(question, isOut);
        const Asked asked(question);
        asked.then({this, [this, cmd] { told.push_back("answered " + std::to_string(cmd)); }});
        return asked.otherwise({this, [this, cmd](bool isRefused) {
                                    told.push_back((isRefused ? "refused " : "lost ") + std::to_string(cmd));
                                }});
    }

    void arrive(int cmd) {
        echoes.onData();
        requests.onData();
        requests.onArrival(cmd);
    }

    void hearEcho() {
        // Lets the loop run, so that a keep-alive that is due goes out before its echo comes.
        pass(1);
        echoes.onData();
        requests.onData();
        echoes.onEcho();
        requests.endOverdue();
    }

    // Leaves told empty, so the next check sees just what has happened since.
    std::vector<std::string> takeTold() { return std::exchange(told, {}); }

    std::vector<int> takeUnsent() {
        std::vector<int> commands;
        for (const Ref<Question>& question : requests.takeUnsent())
            commands.push_back(question->command.cmd);
        return commands;
    }

    Echoes echoes{[] { return true; }};
    Requests requests{echoes};
    std::vector<std::string> told;
};

TEST_F(RequestsTest, WhatComesAnswersTheOldestThatItCan) {
    const Asked first = ask(sweep);
    ask(details);
    const Asked second = ask(sweep);
    arrive(result);
    // answers() speaks of the latest arrival: it holds for 2009 here, as 2003 has just ended the
    // older sweep, and no longer after the last 2003, which finds no sweep open.
    EXPECT_TRUE(!first.isOpen() && second.isOpen() && requests.answers(sweep));
    arrive(details);
    EXPECT_TRUE(second.isOpen() && requests.answers(details));
    arrive(result);
    arrive(result);
    EXPECT_FALSE(second.isOpen() || requests.answers(sweep)) << "the last one was unasked";
    EXPECT_THAT(takeTold(), ElementsAre("answered 2009", "answered 1801", "answered 2009"));
}

TEST_F(RequestsTest, AnEchoAloneEndsOnlyWhatNothingAnswers) {
    ask(unknown);
    const Asked asked = ask(details);
    hearEcho();
    // The one outcome is that of 1548, for which an echo is the sole sign.
    EXPECT_EQ(takeTold().size(), 1u);
    EXPECT_TRUE(asked.isOpen()) << "the echo may be ahead of the answer";
}

TEST_F(RequestsTest, ANoticeRefusesTheOldest) {
    ask(details);
    const Asked other = ask(sweep);
    // With the echo heard and no answer come, both are still open; the notice then ends just the
    // older one.
    hearEcho();
    arrive(notice);
    EXPECT_THAT(takeTold(), ElementsAre("refused 1801"));
    EXPECT_TRUE(other.isOpen());
}

TEST_F(RequestsTest, ANoticeAboutSomethingElseRefusesNothingThatIsAnsweredBeforeTheEcho) {
    ask(details);
    // Here the notice comes before the echo, so it decides nothing yet, and the answer that
    // follows still counts.
    arrive(notice);
    arrive(details);
    hearEcho();
    EXPECT_THAT(takeTold(), ElementsAre("answered 1801"));
}

TEST_F(RequestsTest, OnlyWhatNothingHasFollowedGoesOutAgain) {
    ask(details);
    // Any arrival after 1801 shows that the link still worked then, so 1801 is reported as lost
    // rather than sent again.
    arrive(105);
    const Asked asked = ask(4701), early = ask(sweep, false); // there is no link
    requests.onLinkLost();
    // Divides old from new: 2500 is added after this and so isn't among the unsent, though nothing
    // has followed it either.
    requests.beginReturn();
    ask(2500); // by whoever hears of the link first
    EXPECT_THAT(takeUnsent(), ElementsAre(4701, sweep));
    EXPECT_THAT(takeUnsent(), IsEmpty());
    EXPECT_TRUE(asked.isOpen() && early.isOpen());

    EXPECT_THAT(takeTold(), IsEmpty()) << "or a page would ask ahead of the login";
    requests.endLost();
    EXPECT_THAT(takeTold(), ElementsAre("lost 1801"));
}

TEST_F(RequestsTest, AllThatHasGoneOutOnANewLinkIsRememberedUntilTheSessionGoesOn) {
    requests.beginReturn();
    ask(details);
    arrive(details);
    // Already answered, yet still found until endReturn().
    EXPECT_TRUE(requests.findSent({details, {}}));
    requests.endReturn();
    EXPECT_FALSE(requests.findSent({details, {}}));
}

} // namespace
