// A player who taps once more asks the server again as soon as it has answered, and not before.
#include "engine/app/Engine.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "net/ShownFirst.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

#include <map>

using testing::ElementsAre;

namespace {

constexpr int keepAlive = 106, error = 9002, shortage = 9003;
constexpr int details = 1801;                 // answered by the same command
constexpr int sweep = 2009, result = 2003;    // by another
constexpr int enhance = 1221, bag = 1200;     // by one that also comes unasked
constexpr int useTool = 5031, effects = 5030; // by one that can also be asked for
constexpr int summon = 4200, callBack = 4203;
constexpr int lock = 1548; // by nothing but an echo

// Taps buttons that ask the server for something each time.
class ImpatientPlayer : public PracticeTest {
protected:
    ImpatientPlayer() {
        socket.addEventListener("connect", {this, [this] {
                                                ++connects;
                                                socket.sendMessage(100, CCMD100{});
                                                socket.beginAnew();
                                            }});
        socket.addEventListener("DATA_HUNGRY", {this, [this] { socket.setCheckMessage(); }});
        // Both buttons send whatever commands holds when the touch ends, so tap() has to fill it
        // before it injects the touch.
        for (const Ref<Quad>& each : {button, another})
            each->addTouchListener({this, [this](TouchEvent& event) {
                                        if (event.touch(TouchPhase::ended))
                                            for (const int command : commands)
                                                socket.sendMessage(command);
                                    }});
        another->setX(100);
        connect();
        game.requests.clear();
    }
    ~ImpatientPlayer() override {
        // The stage belongs to the one Engine and outlives the test, so buttons left there could
        // catch the taps of the next one.
        button->removeFromParent();
        another->removeFromParent();
    }

    // A whole tap without any time passing. By default it hits the first button; an x of 100 to
    // 150 hits the other.
    void tap(std::vector<int> asks = {summon}, double x = 10) {
        commands = std::move(asks);
        for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended})
            engine.injectTouch(0, phase, {x, 10});
        engine.frame();
        game.settle();
    }

    void drop() {
        game.drop();
        game.settle();
    }

    // Counts since requests was last cleared, resends included.
    std::ptrdiff_t timesSent(int command) const { return std::ranges::count(game.commands(), command); }
    std::ptrdiff_t summons() const { return timesSent(summon); }

    Engine& engine = Engine::getInstance();
    const Ref<Quad> button = engine.nativeStage().add<Quad>(50, 50), another = engine.nativeStage().add<Quad>(50, 50);
    std::vector<int> commands;
    int connects = 0;
};

TEST_F(ImpatientPlayer, AsksOnceUntilTheServerHasAnswered) {
    game.setDelay(1000);
    tap();
    pass(100);
    tap();
    EXPECT_EQ(summons(), 1);
    // Sent outside a touch, so the open request doesn't hold it back.
    socket.sendMessage(summon);
    game.settle();
    EXPECT_EQ(summons(), 2) << "a timer's request";

    game.setDelay(0);
    game.session().send(105, SCMD105{1});
    pass(800);
    tap();
    EXPECT_EQ(summons(), 2) << "a push is no answer";
    // It is 1200 ms now, and the answers to the requests from 0 and 100 ms came at 1000 and 1100.
    // That is so recent that the tap still counts as made without knowing of them; at 1500 the
    // next one is heard.
    pass(300);
    tap();
    EXPECT_EQ(summons(), 2) << "this tap was under way";
    pass(300);
    tap();
    EXPECT_EQ(summons(), 3);
}

TEST_F(ImpatientPlayer, IsHeardAfterALateAnswerThoughAProbeIsStillOnItsWay) {
    game.setDelay(1500);
    tap();
    // The answer came at 1500 ms, but the probe sent when hunger set in at 1000 is not echoed
    // before 2500. The tap at 1900 must not wait for that.
    pass(1900);
    tap();
    EXPECT_THAT(game.traffic(), ElementsAre(summon, 106, 106, summon, 106));
}

TEST_F(ImpatientPlayer, IsHeardEachTimeByAPromptServer) {
    for (int taps = 0; taps < 10; ++taps) {
        tap();
        // With no delay in the answer, 150 ms are enough for the next tap to count as a new wish.
        pass(150);
    }
    EXPECT_EQ(summons(), 10);
}

TEST_F(ImpatientPlayer, MayTakeAThingBackAndDoItAgainWhereHeSeesItAtOnce) {
    ShownFirst shownFirst{{}};
    button->addTouchListener({this, [&] { shownFirst.note(); }});
    game.setDelay(1000);
    // The answers are a second away and no time passes between the taps, so without note() the
    // last summon would be held back as a repeat of the first.
    for (const int cmd : {summon, callBack, summon})
        tap({cmd});
    EXPECT_THAT(game.commands(), ElementsAre(summon, callBack, summon));
}

TEST_F(ImpatientPlayer, PaysOnceThoughWhatGoesWithItIsAnsweredSooner) {
    // Answers 1801 alone; the sweep and the keep-alives get nothing.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == details)
            session.send(details);
        return true;
    };
    // Both orders are tried, because the quick answer to 1801 must not free the button whether its
    // request went out before or after the sweep.
    for (const std::vector<int>& asks : {std::vector{details, sweep}, std::vector{sweep, details}}) {
        game.requests.clear();
        for (int taps = 0; taps < 3; ++taps)
            tap(asks);
        EXPECT_EQ(timesSent(sweep), 1);
        // Longer than the six seconds a wait can last, so the second round starts without an open
        // request.
        pass(7000);
    }
}

TEST_F(ImpatientPlayer, AsksOnceWhereverHeTapsAButtonAndMayAskForTheSameElsewhere) {
    game.setDelay(1000);
    constexpr double left = 4, right = 46, far = 100;
    // The taps are at 4, 46, 104 and 146. The first two hit one button near its edges and the last
    // two the other, which makes one request for each.
    for (const double x : {left, right, far + left, far + right})
        tap({summon}, x);
    EXPECT_EQ(summons(), 2);
}

TEST_F(ImpatientPlayer, AsksOnceWhileAThumbStirsOnTheGlass) {
    constexpr int finger = 0, thumb = 1;
    game.setDelay(1000);
    commands = {summon};
    // The thumb stays down throughout. In the second round it moves between the finger's press and
    // release, and that must not make the finger's tap pass for a fresh wish.
    engine.injectTouch(thumb, TouchPhase::began, {130, 10}); // on the other button
    for (const bool stirs : {false, true}) {
        engine.injectTouch(finger, TouchPhase::began, {10, 10});
        engine.frame();
        if (stirs)
            engine.injectTouch(thumb, TouchPhase::moved, {131, 10});
        engine.injectTouch(finger, TouchPhase::ended, {10, 10});
        engine.frame();
    }
    game.settle();
    EXPECT_EQ(summons(), 1);
}

TEST_F(ImpatientPlayer, IsHeardAgainByAServerThatSendsNoEcho) {
    game.replaceAnswer(106, "[]");
    tap({lock});
    // The taps fall on 0, 1000 and so on to 7000 ms. Without an echo the first wait ends after six
    // seconds, so one of the late taps is heard and starts a new wait that outlasts the loop.
    for (int second = 0; second < 8; ++second) {
        tap({lock});
        game.session().send(105, SCMD105{1}); // so the link isn't lost
        pass(1000);
    }
    EXPECT_EQ(connects, 1);
    EXPECT_EQ(timesSent(lock), 2);
}

TEST_F(ImpatientPlayer, LosesNoPressWithALinkThatHadNewsMeanwhile) {
    // The loss is tried both as a drop, after which the link returns by itself, and as a close,
    // after which socketMonitor() has to bring it back.
    for (const bool isAway : {false, true}) {
        game.setSilent(true);
        tap();
        game.session().send(105, SCMD105{1}); // so the next link won't begin with the command
        game.settle();
        isAway ? socket.close() : drop();
        // Cleared after the loss, so the count below shows what the second press brings: one
        // command, neither swallowed as a repeat of the first nor doubled by a resend.
        game.requests.clear();
        pass(150);
        tap();
        game.setSilent(false);
        socket.socketMonitor();
        pass(7000);
        EXPECT_EQ(summons(), 1);
    }
}

TEST_F(ImpatientPlayer, AsksOnceOverALostLinkAndIsHeardAfterIt) {
    game.setSilent(true);
    tap();
    drop();
    tap();
    // The tap after the drop adds nothing, as the resent command is still open.
    EXPECT_EQ(summons(), 2) << "the first, and its resend";
    game.setSilent(false);
    drop();
    pass(300);
    tap();
    // The second drop resends the command to a server that now answers, which makes three; the tap
    // 300 ms later is the fourth.
    EXPECT_EQ(summons(), 4) << "one more resend, and the player's";
}

// Behind servers that echo keep-alives at once, ahead of all else, or four seconds late, or never.
class AtAnyServer : public ImpatientPlayer, public testing::WithParamInterface<std::optional<Millis>> {
protected:
    AtAnyServer() {
        game.intercept = [this](Session& session, const Request& request) {
            // Commands that are answered by another one; whatever isn't listed is answered by
            // itself.
            static const std::map<int, int> answers{{sweep, result}, {enhance, bag}, {useTool, effects}};
            if (request.cmd != keepAlive)
                session.send(answers.contains(request.cmd) ? answers.at(request.cmd) : request.cmd);
            else if (GetParam())
                session.later(*GetParam(), {this, [this] { game.sendAhead(frameOf(keepAlive, {})); }});
            return true;
        };
    }
};

TEST_P(AtAnyServer, IsHeardOnceHeHasHisAnswer) {
    game.setDelay(200);
    for (const int wish : {details, sweep, enhance, useTool})
        for (int taps = 1; taps <= 3; ++taps) {
            // The answer takes 200 ms and the next tap comes after 350, so 150 ms lie between
            // them, whatever the echo does.
            tap({wish});
            EXPECT_EQ(timesSent(wish), taps);
            pass(350);
        }
}

TEST_P(AtAnyServer, AsksOnceUntilThen) {
    // Each costs something every time.
    constexpr int advance = 1222, exchange = 1549, learn = 1560, refresh = 4905, support = 5106;
    game.setDelay(1000);
    for (const int wish : {details, sweep, enhance, useTool, advance, exchange, learn, refresh, support}) {
        tap({wish});
        // Puts the repeats at 0, 100 and 900 ms, all ahead of the answer at 1000.
        for (const Millis pause : {0, 100, 800}) {
            pass(pause);
            tap({wish});
        }
        EXPECT_EQ(timesSent(wish), 1);
        // Reaches 1700 ms, well after the answer, so the next wish starts from a button that is
        // free again.
        pass(800);
    }
}

TEST_P(AtAnyServer, IsNotHeardForTheAnswerToAnotherWish) {
    game.setDelay(1000);
    tap({details}, 110);
    pass(500);
    tap({details});
    // It is 1100 ms now. The answer that came at 1000 belongs to the older request, from the other
    // button; this button's own is due at 1500, so its second tap is dropped.
    pass(600);
    tap({details});
    EXPECT_EQ(timesSent(details), 2) << "the first answer was for the other button";
}

TEST_P(AtAnyServer, AsksOnceThoughHisFingerWasDownWhenTheAnswerCame) {
    game.setDelay(700);
    for (const int wish : {details, sweep, enhance, useTool}) {
        tap({wish});
        pass(600);
        // Pressed at 600 ms and released at 800, with the answer at 700 in between. The moment of
        // the press decides, so this tap still counts as a repeat.
        engine.injectTouch(0, TouchPhase::began, {10, 10});
        pass(200);
        engine.injectTouch(0, TouchPhase::ended, {10, 10});
        engine.frame();
        game.settle();
        EXPECT_EQ(timesSent(wish), 1) << "he tapped because nothing had happened yet";
        pass(1000);
        tap({wish});
        EXPECT_EQ(timesSent(wish), 2);
        pass(1000);
    }
}

// Four seconds is later than each answer in these tests but still within the six that an echo is
// waited for.
INSTANTIATE_TEST_SUITE_P(Echoes, AtAnyServer, testing::Values(Millis{0}, Millis{4000}, std::nullopt));

TEST_F(ImpatientPlayer, IsHeardAfterARefusalToo) {
    for (const int notice : {error, shortage}) {
        // Each command gets the notice instead of its answer. The keep-alives are still echoed,
        // since a notice settles a request once the echo shows that no answer is on its way.
        game.intercept = [notice](Session& session, const Request& request) {
            session.send(request.cmd == keepAlive ? keepAlive : notice, {});
            return true;
        };
        game.requests.clear();
        for (int taps = 1; taps <= 3; ++taps) {
            tap({details});
            EXPECT_EQ(timesSent(details), taps) << "refused by " << notice;
            pass(150);
        }
        pass(7000);
    }
}

TEST_F(ImpatientPlayer, IsHeardAfterSixSecondsWhereNothingIsSaid) {
    // Echoes come promptly but the command itself gets no reply, and as 1801 has an answer of its
    // own, an echo doesn't end the wait for it.
    game.intercept = [](Session& session, const Request& request) {
        if (request.cmd == keepAlive)
            session.send(keepAlive);
        return true;
    };
    tap({details});
    pass(5900);
    tap({details});
    EXPECT_EQ(timesSent(details), 1);
    // 5900 + 700 = 6600 ms, past the six seconds after which the request is given up and the
    // button is heard again.
    pass(700);
    tap({details});
    EXPECT_EQ(timesSent(details), 2);
}

} // namespace
