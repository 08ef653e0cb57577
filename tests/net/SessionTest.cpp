#include "engine/app/Engine.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "net/records/items.h"
#include "net/records/login.h"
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
                                                    if (!std::exchange(busy, true))
                                                        socket.setCheckMessage();
                                                }});
        socket.addCmdListener(100, {this, [this] { socket.clearReconnectTime(); }});
        connect();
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

constexpr int summon = 4200, callBack = 4203;

// Taps buttons that ask the server for something each time.
struct ImpatientPlayer : LinkKeeping {
    ImpatientPlayer() {
        game.setSilent(false);
        for (const Ref<Quad>& each : {button, another})
            each->addTouchListener({this, [this](TouchEvent& event) {
                                        if (event.touch(TouchPhase::ended))
                                            for (const int command : commands)
                                                socket.sendMessage(command);
                                    }});
        another->setX(100);
    }
    ~ImpatientPlayer() override {
        button->removeFromParent();
        another->removeFromParent();
    }

    void tap(std::vector<int> asks = {summon}, double x = 10) {
        commands = std::move(asks);
        for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended})
            engine.injectTouch(0, phase, {x, 10});
        engine.frame();
        game.settle();
    }

    std::ptrdiff_t summons() const { return std::ranges::count(game.commands(), summon); }

    Engine& engine = Engine::getInstance();
    const Ref<Quad> button = engine.nativeStage().add<Quad>(50, 50), another = engine.nativeStage().add<Quad>(50, 50);
    std::vector<int> commands;
};

TEST_F(ImpatientPlayer, AsksOnceUntilTheServerHasAnswered) {
    game.setDelay(1000);
    tap();
    pass(100);
    tap();
    EXPECT_EQ(summons(), 1);
    socket.sendMessage(summon);
    game.settle();
    EXPECT_EQ(summons(), 2) << "a timer's request";

    game.setDelay(0);
    game.session().send(105, SCMD105{1});
    pass(800);
    tap();
    EXPECT_EQ(summons(), 2) << "a push is no answer";
    pass(200);
    tap();
    EXPECT_EQ(summons(), 3);
}

TEST_F(ImpatientPlayer, IsHeardAfterALateAnswerThoughAProbeIsStillOnItsWay) {
    game.setDelay(1500);
    tap();
    pass(1600);
    tap();
    EXPECT_THAT(game.traffic(), ElementsAre(summon, 106, 106, summon, 106));
}

TEST_F(ImpatientPlayer, IsHeardEachTimeByAPromptServer) {
    for (int taps = 0; taps < 10; ++taps) {
        tap();
        pass(100);
    }
    EXPECT_EQ(summons(), 10);
}

TEST_F(ImpatientPlayer, MayTakeAThingBackAndDoItAgain) {
    game.setDelay(1000);
    for (const int cmd : {summon, callBack, summon, summon})
        tap({cmd});
    EXPECT_EQ(summons(), 2);
}

TEST_F(ImpatientPlayer, GetsAllThatGoesWithAnotherThing) {
    constexpr int news = 2500;
    game.setDelay(1000);
    for (const int wanted : {summon, callBack, callBack, summon})
        tap({news, wanted, news});
    EXPECT_THAT(game.commands(), ElementsAre(news, summon, news, news, callBack, news, news, summon, news));
}

TEST_F(ImpatientPlayer, MayAskForTheSameElsewhere) {
    game.setDelay(1000);
    constexpr double far = 110;
    for (const double x : {10., 10., far, far})
        tap({summon}, x);
    EXPECT_EQ(summons(), 2);
}

TEST_F(ImpatientPlayer, AsksOnceWhileAThumbStirsOnTheGlass) {
    constexpr int finger = 0, thumb = 1;
    game.setDelay(1000);
    commands = {summon};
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
    tap();
    for (int second = 0; second < 7; ++second) {
        tap();
        game.session().send(105, SCMD105{1}); // so the link isn't lost
        pass(1000);
    }
    EXPECT_EQ(connects, 1);
    EXPECT_EQ(summons(), 2);
}

TEST_F(ImpatientPlayer, LosesNoPressWithALinkThatHadNewsMeanwhile) {
    for (const bool isAway : {false, true}) {
        game.setSilent(true);
        tap();
        game.session().send(105, SCMD105{1}); // so the next link won't begin with the command
        game.settle();
        isAway ? socket.mainSocket().close() : drop();
        game.requests.clear();
        tap();
        EXPECT_EQ(summons(), 1);
        game.setSilent(false);
        pass(2000);
    }
}

TEST_F(ImpatientPlayer, AsksOnceOverALostLinkAndIsHeardAfterIt) {
    game.setSilent(true);
    tap();
    drop();
    tap();
    EXPECT_EQ(summons(), 2) << "the first, and its resend";
    game.setSilent(false);
    drop();
    tap();
    EXPECT_EQ(summons(), 4) << "one more resend, and the player's";
}

TEST_F(LinkKeeping, GetsHungryASecondAfterTheLastSend) {
    for (int send = 0; send < 3; ++send) {
        socket.sendMessage(4200);
        pass(300);
    }
    pass(2000);
    EXPECT_THAT(hungerTimes, ElementsAre(1600));
    EXPECT_EQ(game.last(106).body, Bytes{0});
}

TEST_F(LinkKeeping, AnyByteEndsTheWaitAndEmptiesTheResendList) {
    socket.sendMessage(4200);
    pass(999);
    game.sendBytes(Bytes{0});
    game.settle();
    pass(1500);
    EXPECT_THAT(hungerTimes, ElementsAre());
    drop();
    EXPECT_THAT(game.commands(), ElementsAre(4200, 100));
}

TEST_F(LinkKeeping, WhatAHandlerSendsStaysWatched) {
    socket.addCmdListener(105, {this, [this] { socket.sendMessage(4200); }});
    drop();
    game.session().send(105, SCMD105{1});
    game.settle();
    pass(1000);
    drop();
    EXPECT_THAT(game.traffic(), ElementsAre(100, 4200, 106, 100, 4200));
}

TEST_F(LinkKeeping, AnUnansweredProbeBringsANewLinkWhateverIsSentMeanwhile) {
    socket.sendMessage(1200);
    pass(3000);
    socket.sendMessage(4200);
    pass(3999);
    EXPECT_EQ(connects, 1);
    pass(1);
    EXPECT_THAT(game.traffic(), ElementsAre(1200, 106, 4200, 100, 1200, 4200));
    EXPECT_THAT(hungerTimes, ElementsAre(1000, 4000));
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(LinkKeeping, AnAnsweredProbeKeepsTheLink) {
    socket.sendMessage(4200);
    game.settle();
    game.setSilent(false);
    pass(8000);
    EXPECT_THAT(game.traffic(), ElementsAre(4200, 106));
}

TEST_F(LinkKeeping, TellsWhenAllUpToAMarkIsAnswered) {
    const CustomSocket::Mark first = socket.markHere();
    game.settle();
    socket.sendMessage(4200);
    const CustomSocket::Mark second = socket.markHere();
    game.session().send(105, SCMD105{1});
    game.settle();
    EXPECT_FALSE(socket.isAnsweredUpTo(first)) << "a push is no answer";
    game.session().send(106);
    game.settle();
    EXPECT_TRUE(socket.isAnsweredUpTo(first));
    EXPECT_FALSE(socket.isAnsweredUpTo(second));
    game.session().send(105, SCMD105{1});
    drop();
    EXPECT_FALSE(socket.isAnsweredUpTo(second)) << "what is sent again comes first";
    game.session().send(106);
    game.settle();
    EXPECT_TRUE(socket.isAnsweredUpTo(second));

    socket.mainSocket().close();
    const CustomSocket::Mark withoutALink = socket.markHere();
    pass(7000);
    EXPECT_FALSE(socket.isAnsweredUpTo(withoutALink));
}

TEST_F(LinkKeeping, WaitsForAMarkNoLongerThanForTheLink) {
    const CustomSocket::Mark mark = socket.markHere();
    game.settle();
    for (int second = 0; second < 6; ++second) {
        EXPECT_FALSE(socket.isAnsweredUpTo(mark)) << second;
        game.session().send(105, SCMD105{1}); // the server lives, but answers no echo
        pass(1000);
    }
    EXPECT_TRUE(socket.isAnsweredUpTo(mark));
    EXPECT_EQ(connects, 1);
}

TEST_F(LinkKeeping, ASilentLinkAnswersNothingHoweverLate) {
    socket.sendMessage(4200);
    const CustomSocket::Mark mark = socket.markHere();
    game.settle();
    pass(5999);
    EXPECT_EQ(connects, 1);
    pass(1);
    EXPECT_THAT(game.traffic(), ElementsAre(4200, 106, 106, 100, 4200, 106));
    EXPECT_FALSE(socket.isAnsweredUpTo(mark)) << "it has been sent again";
}

TEST_F(LinkKeeping, ResendsEachCommandOnceAndAsItIsByThen) {
    const auto record = std::make_shared<CCMD1203>(CCMD1203{5, 300, 0});
    socket.sendMessage(1203, record);
    EXPECT_THROW(socket.sendMessage(1804, std::string(70000, 'x')), std::range_error);
    socket.addToHungerList({1804, std::string(70000, 'x')});
    socket.sendMessage(1401, 7);
    socket.addEventListener("connect", {this, [this] { socket.sendMessage(107); }});
    record->b_item_id = 301;
    drop();
    EXPECT_THAT(game.commands(), ElementsAre(1203, 1401, 100, 107, 1203, 1401));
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
    socket.resume();
    game.settle();
    EXPECT_THAT(game.commands(), ElementsAre(4200, 100, 4200, 2500, 4203));
    askAll();
    game.settle();
    EXPECT_EQ(game.commands().size(), 9u);
}

TEST_F(LinkKeeping, SendsWithoutALinkWaitAndUseUpNoAttempts) {
    socket.mainSocket().close();
    std::vector<int> expected{100};
    for (int cmd = 1; connects == 1 && cmd < 5000; ++cmd) {
        socket.sendMessage(10000 + cmd);
        expected.push_back(10000 + cmd);
        loop.turn();
    }
    game.settle();
    EXPECT_EQ(game.commands(), expected);
    EXPECT_LT(expected.size(), 5000u);
    for (int loss = 0; loss < 3; ++loss)
        drop();
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(LinkKeeping, ReconnectsFourTimesSinceTheLastLoginAnswer) {
    drop();
    drop();
    game.session().send(100, SCMD100{});
    game.settle();
    for (int loss = 0; loss < 4; ++loss)
        drop();
    EXPECT_THAT(errors, ElementsAre());
    drop();
    EXPECT_THAT(errors, ElementsAre(1));
    EXPECT_EQ(connects, 7);
}

TEST_F(LinkKeeping, ReportsAtOnceWhenUnreachableOrStrict) {
    game.setRefusing(true);
    drop();
    socket.sendMessage(4200);
    pass(100);
    EXPECT_THAT(errors, ElementsAre(1));

    game.setRefusing(false);
    connect();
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
