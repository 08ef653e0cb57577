// A player far away, whose link dies now and then. Whatever he has just tapped on is paid for once, and he sees what he
// has got for it.
#include "Walk.h"

#include "battle/run/MinorController.h"
#include "battle/run/MinorDispatcher.h"
#include "battle/run/StepHandOut.h"
#include "heroes/roster/YLStartManager.h"
#include "home/task/TaskController.h"
#include "items/alchemy/LianJiCtrl.h"
#include "items/alchemy/LianJiDefine.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "net/CustomSocket.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "net/records/tasks.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/vip.h"
#include "support/LongLine.h"

#include <gmock/gmock.h>

namespace {

// Five requests go out at once over a line with a delay, the line is lost at chosen moments, and
// the server's session is then compared with what the client shows. The errands hold the requests
// and how to count their effect, the losses hold the moments, and the fixture moves the clock and
// waits for each new link. goFarAway has to run first, as the delay, the listeners and the count
// of links begin there. The rounds of a test share one session, so each measures a difference.
constexpr Millis timeBetweenEqualTaps = 13'000; // or the server may take the second for the first, sent again
constexpr int task = 29, stage = 13, diamondSummon = 2, pointsPerSummon = 10;

// timesDone reads the server's session and not the client, and only the difference between two
// readings counts. A summon is read from its points: 30 before and 40 after give 3 and 4, which is
// one summon.
struct Errand {
    const char* name;
    int answer;
    void (*ask)();
    int (*timesDone)(Session&);
};

// The claim has no counter: it reads 0 while the session holds task 29 and 1 once that is gone, so
// finishTheTask must put 29 back before the first reading.
const Errand errands[] = {
    {"energy", 2503, [] { CustomSocket::getInstance().sendMessage(2503); },
     [](Session& session) { return vip::usedToday(session, VIPTypeDefine::BUY_POWER_TYPE); }},
    {"a summon", 1514, [] { CustomSocket::getInstance().sendMessage(1514, Int8(diamondSummon)); },
     [](Session& session) { return purse::amount(session, Currency::summonPoints) / pointsPerSummon; }},
    {"a sweep", 2003, [] { MinorController::getInstance().requestSaoDang(stage); },
     [](Session& session) { return daily::count(session, "stage" + std::to_string(stage)); }},
    {"a claim", 1701, [] { TaskController::getInstance().claimReward(task); },
     [](Session& session) { return int{session.state()["task"]["id"].toInt() != task}; }},
    {"a brew", 2701, [] { LianJiCtrl::getInstance().requestLianJi(LianJiDefine::TYPE_LIANJI_1); },
     [](Session& session) { return session.state()["alchemy"]["tries"].toInt(); }},
};

struct Loss {
    const char* name;
    bool isSilent;
    std::vector<Millis> times; // the first after the taps, and each further one after the link's return
};

// With 400 ms each way, a request tapped at 0 is heard at 400 and answered at 800. A loss at 200
// therefore takes the request, one at 600 the answer, and one at 1000 comes after both. In {600,
// 200} the second link goes before anything sent on it can arrive.
const Loss losses[] = {
    {"before the server hears of it", false, {200}},
    {"while the answer is on its way", false, {600}},
    {"when the answer has come", false, {1000}},
    {"twice, and the server hears nothing on the second link", false, {600, 200}},
    {"twice, and the answer is on its way again", false, {600, 600}},
    {"three times", false, {600, 600, 600}},
    {"in silence, before the server hears of it", true, {200}},
    {"in silence, while the answer is on its way", true, {600}},
    {"in silence, when the answer has come", true, {1000}},
    {"in silence and twice", true, {600, 600}},
};

class LongLineWalk : public Walk {
protected:
    static constexpr Millis oneWay = 400, timeToFindALinkDead = 20'000, step = 20;

    // The first login goes straight to the server. Only then is that socket closed and a new one
    // started through the line, with the listeners already in place, so that this connection is
    // counted too.
    void goFarAway() {
        login(Realm::veteran);
        socket.addEventListener(CustomSocket::CONNECT, {this, [this] { ++links; }});
        socket.addCmdListener(9002, {this, [this](const SCMD9002& notice) { notices.push_back(notice.b_Content); }});
        for (const Errand& errand : errands)
            socket.addCmdListener(errand.answer, {this, [this, &errand] { ++answers[errand.name]; }});
        socket.mainSocket().close();
        socket.start("127.0.0.1", line.port());
        wait(3000);
    }

    // The task is set on the server and also pushed to the client, since both must hold it as
    // finished before a claim can be tapped.
    void finishTheTask() {
        constexpr int progress = 100;
        game.session().state().set("task", Value::Object{{"id", task}, {"progress", progress}});
        push(1703, SCMD1703{.a_received = {{task, progress}}});
    }

    void lose(const Loss& loss) {
        for (const Millis time : loss.times) {
            wait(time);
            // Read before the line goes, so that a quick return is not missed. The wait ends with
            // the first new link, and the next time in the list counts from there. After 20
            // seconds without one it gives up silently and leaves the failure to the caller's
            // checks.
            const int before = links;
            loss.isSilent ? line.die() : line.cut();
            for (Millis left = timeToFindALinkDead; links == before && left > 0; left -= step)
                wait(step);
        }
        // Leaves room for several round trips of 800 ms: the login, what is sent again, and the
        // answers.
        wait(3000);
    }

    // Without a frame, which takes longer than all that the link does.
    void wait(Millis time) {
        // Time is rounded up to whole steps, so wait(250) takes 13 of them and lasts 260 ms.
        for (Millis passed = 0; passed < time; passed += step) {
            clock->advance(step);
            game.settle();
        }
    }

    CustomSocket& socket = CustomSocket::getInstance();
    LongLine line{game.port(), oneWay};
    int links = 0;
    std::map<std::string, int> answers;
    std::vector<std::string> notices;
};

TEST_F(LongLineWalk, APriceIsPaidOnceWheneverTheLinkIsLost) {
    goFarAway();
    for (const Loss& loss : losses) {
        SCOPED_TRACE(loss.name);
        game.session().state().set("dailyCounts", Value::Object{});
        finishTheTask();
        wait(timeBetweenEqualTaps);
        // Cleared after the wait, so that late answers of the round before are not counted in this
        // one.
        answers.clear();
        std::map<std::string, int> before;
        for (const Errand& errand : errands)
            before[errand.name] = errand.timesDone(game.session());

        // Nothing is waited for between the taps, so one loss strikes all five requests at the
        // same point of their way.
        for (const Errand& errand : errands)
            errand.ask();
        lose(loss);

        Session& session = game.session();
        for (const Errand& errand : errands) {
            // The effect must come exactly once, but the answer may come more often: when the link
            // goes after the answer has arrived, a request sent again can be answered again.
            EXPECT_EQ(errand.timesDone(session) - before[errand.name], 1) << errand.name;
            EXPECT_GE(answers[errand.name], 1) << errand.name;
        }
        // The exchange also empties the list, so a notice fails only the round it came in.
        EXPECT_THAT(std::exchange(notices, {}), testing::IsEmpty());
        const EconomyInfo& purse = EconomyManager::getInstance().economy();
        EXPECT_EQ(purse.power, purse::amount(session, Currency::energy));
        EXPECT_EQ(purse.gold, purse::amount(session, Currency::gold));
        EXPECT_EQ(purse.diamond, purse::amount(session, Currency::diamonds));
        EXPECT_EQ(YLStartManager::getInstance().GetMercNum(), std::ssize(heroes::all(session)));
    }
}

// Then no request is sent again.
TEST_F(LongLineWalk, WhatHeHasGotIsSeenThoughOtherWordsHaveComeBeforeTheAnswersWereLost) {
    constexpr int ironOre = 3001;
    goFarAway();
    finishTheTask();
    wait(1000);
    ASSERT_TRUE(isShown("_N_bitmapex_taskclaim"));
    TaskController::getInstance().claimReward(task);
    CustomSocket::getInstance().sendMessage(1514, Int8(diamondSummon));
    wait(200);
    push(105, SCMD105{1}); // comes at 600 ms, and the answers would at 800
    wait(250);
    // About 460 ms after the taps the server has heard both requests, but their answers are still
    // on the way. The line is cut at about 720, after 105 has come and before the answers do. The
    // client never asked for the ore, so it can't learn of it by repeating a request.
    bag::give(game.session(), ironOre);
    lose({"", false, {250}});
    EXPECT_FALSE(isShown("_N_bitmapex_taskclaim"));
    EXPECT_EQ(YLStartManager::getInstance().GetMercNum(), std::ssize(heroes::all(game.session())));
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(ironOre), bag::count(game.session(), ironOre));
}

// The heroes would stand on the map until he turns back.
TEST_F(LongLineWalk, AResultIsSeenWheneverTheLinkIsLost) {
    constexpr int shortStage = 1;
    goFarAway();
    MinorController& run = MinorController::getInstance();
    bool isOver = false;
    MinorDispatcher::getInstance().addEventListener(StepEvent::ALL_STEP_COMPLETE, {this, [&] { isOver = true; }});
    for (const Loss& loss : losses) {
        SCOPED_TRACE(loss.name);
        isOver = false;
        const int before = purse::amount(game.session(), Currency::gold);
        ASSERT_TRUE(run.switchScene(shortStage));
        StepHandOut::multiple = 6;
        // The frames have an upper bound, so a battle that doesn't end fails the checks below
        // instead of hanging the test.
        for (int left = 3000; !isOver && left > 0; --left)
            frames();
        wait(1000); // then the client asks
        lose(loss);
        // The result must be on the screen before the award is asked for. The gold is compared
        // with what was there before the battle, so the reward counts whichever step pays it.
        EXPECT_TRUE(run.isResultShown());
        run.requestGetAwardAndShowUI(false);
        wait(1000);
        EXPECT_GT(purse::amount(game.session(), Currency::gold), before);
    }
    EXPECT_THAT(notices, testing::IsEmpty());
}

} // namespace
