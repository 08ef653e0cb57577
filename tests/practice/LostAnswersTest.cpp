// A client whose link was lost sends again, right behind its login, what may have gone unanswered.
#include "net/records/battle.h"
#include "net/records/economy.h"
#include "net/records/login.h"
#include "net/records/rob.h"
#include "net/records/run.h"
#include "net/records/stages.h"
#include "net/records/welfare.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/rules/vip.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"

#include <algorithm>

namespace {

// Plays the client's side by hand: it logs in with or without the mark of a lost link, repeats a
// request word for word, and looks at the server's state to see whether it was taken for the old
// one or for a new one. Each helper settles the game before it returns, so a test can read the
// state right after a call. A repeat is a send straight after logIn(true); any keepAlive or other
// request in between changes what the same words mean.
struct LostAnswers : PracticeTest {
    LostAnswers() {
        connectTo(Realm::veteran);
        logIn(false);
    }

    void send(int cmd, const Message& body = {}) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    void logIn(bool linkWasLost) {
        send(100,
             CCMD100{.b_serverId = static_cast<int>(Realm::veteran), .e_ReConnect = linkWasLost, .f_uid = "tester"});
    }

    void keepAlive() {
        socket.setCheckMessage();
        game.settle();
    }

    int diamonds() { return purse::amount(game.session(), Currency::diamonds); }
};

TEST_F(LostAnswers, APurchaseThatIsSentAgainIsMadeOnceAndTheNextIsAnother) {
    // The stage is looked up in the tables, and the check below must come before its id is read,
    // as the search may find nothing.
    const auto limited = std::ranges::find(stageTables::copies(), CopyVo::LIMITED, &CopyVo::quality);
    ASSERT_NE(limited, stageTables::copies().end());
    const struct {
        const char* name;
        int cmd;
        Message body;
        int answer;
    } purchases[] = {
        {"energy", 2503, {}, 2501},
        {"tries of a stage", 2014, limited->id, 2013},
        {"a reset of the emblem tower", 2803, {}, 2800},
        {"a summon", 1514, Int8(3), 1514},
    };
    for (const auto& purchase : purchases) {
        SCOPED_TRACE(purchase.name);
        int answers = 0;
        socket.addCmdListener(purchase.answer, {this, [&answers] { ++answers; }});
        const auto buy = [&] { send(purchase.cmd, purchase.body); };

        buy();
        // The whole state is kept, not just the price, so a repeat that changes anything else
        // shows as well.
        const Value bought = game.session().state();
        const int heard = answers;
        // Even 15 seconds don't turn the repeat into a new purchase, because no keepAlive comes
        // between. The next test waits only 10'001 ms, but with one.
        for (const Millis timeToNotice : {0, 15'000}) {
            pass(timeToNotice);
            logIn(true); // and that link is lost too
            logIn(true);
            buy();
            EXPECT_TRUE(game.session().state() == bought);
        }
        // The first purchase and the two repeats are each answered in full: if one purchase raises
        // 1 answer, 3 are expected. A repeat that was dropped without a word would leave the
        // client waiting.
        EXPECT_EQ(answers, 3 * heard);
        // No login stands before this one, so the same words now mean a new purchase.
        buy();
        EXPECT_FALSE(game.session().state() == bought) << "the next is another";
    }
}

TEST_F(LostAnswers, AnEqualPurchaseThatIsNotSentAgainIsMade) {
    constexpr int buyEnergy = 2503, askVipPacks = 501;
    const struct {
        const char* name;
        std::function<void()> loseTheLink;
    } cases[] = {
        {"its answer has had time to arrive",
         [this] {
             pass(10'001);
             keepAlive();
             logIn(true);
         }},
        {"the client has sent again all that was unanswered",
         [this] {
             logIn(true);
             keepAlive();
         }},
        {"the client has begun to ask for new things",
         [this] {
             logIn(true);
             send(askVipPacks);
         }},
        {"another login", [this] { logIn(false); }},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.name);
        send(buyEnergy);
        // Taken after the first purchase, so only the second can lower it. The cases follow one
        // another in one session, and a total from the start would prove nothing.
        const int before = diamonds();
        each.loseTheLink();
        send(buyEnergy);
        EXPECT_LT(diamonds(), before);
    }
}

// Each is asked for in the same words as the one before, and the server hears of it only on the next link.
TEST_F(LostAnswers, TheSecondOfTwoEqualWishesIsFulfilled) {
    constexpr int wish = 4016, claimWish = 4017, plunder = 1902, enterScene = 2002;
    constexpr int scene = 4001, jory = 700016;
    // The reference is used in both rounds, so the session's state has to stay the same object
    // through logIn(true).
    const Value& state = game.session().state();
    for (const bool isLost : {false, true}) {
        // In the second round the login comes before the request is sent for the first time. To
        // the server it looks like a repeat of the first round's request, yet it has to be carried
        // out: wish, claim, wish, login, claim must leave nothing unclaimed.
        const auto sendLate = [&](int cmd, const Message& body) {
            if (isLost)
                logIn(true);
            send(cmd, body);
        };
        send(wish, CCMD4016{.b_times = 1});
        EXPECT_FALSE(state["wishingPool"]["unclaimed"].array().empty());
        sendLate(claimWish, {});
        EXPECT_TRUE(state["wishingPool"]["unclaimed"].array().empty());

        sendLate(plunder, jory);
        EXPECT_TRUE(runs::isGranted(game.session(), scene));
        // Entering closes the round. The check of the grant in the second round says something
        // only if the first grant has been used up by then.
        send(enterScene, Int16(scene));
    }
}

TEST_F(LostAnswers, EachRoundOfAHandBattleIsFoughtThoughItsOrdersReadTheSame) {
    constexpr int lastStage = 35;
    for (Value& item : game.session().state().edit("bag").editArray())
        item.set("c_role_id", 0); // or a round would do
    send(2000, CCMD20000{.cpoyId = lastStage});
    // One record is sent twice, with the same battle id and an empty list, so nothing in the words
    // tells the second round from the first.
    const CCMD2101 orders{runs::last(game.session())->handBattle()->id(), {}};
    send(2101, orders);
    logIn(true);
    send(2101, orders);
    // Two entries show that both were fought. Had the second been taken for a repeat, there would
    // be one.
    EXPECT_EQ(game.session().state()["lastFight"]["orders"].array().size(), 2u);
}

TEST_F(LostAnswers, ARevengeThatIsSentAgainBegins) {
    constexpr int revenge = 1905, report = 1;
    // The report is written straight into the state, so that there is an attack to avenge without
    // playing one.
    game.session().state().edit("plunder").set(
        "reports",
        Value::Array{Value::Object{{"a_reportId", report}, {"b_type", SCMD1904Node::DEFENCE}, {"c_name", "Nettle"}}});
    int scenes = 0;
    socket.addCmdListener(1902, {this, [&scenes] { ++scenes; }});
    send(revenge, report);
    logIn(true);
    send(revenge, report);
    // The scene is announced under 1902, though 1905 asks for it. The repeat must bring it a
    // second time, or the client would have no battle to enter.
    EXPECT_EQ(scenes, 2);
}

TEST_F(LostAnswers, WhatThePlayerOwnsIsToldAsItIsNow) {
    constexpr int askCurrencies = 2500;
    int told = 0;
    socket.addCmdListener(askCurrencies, {this, [&told](const SCMD2500& owned) { told = owned.d_diamond; }});
    send(askCurrencies);
    // This makes the second question change the state, as a purchase does, though it only asks.
    game.session().state().set("energyGrownAt", 0);
    send(askCurrencies); // which lets the energy grow
    purse::add(game.session(), Currency::diamonds, 100);
    logIn(true);
    send(askCurrencies);
    // The 100 diamonds came after the second answer, so an answer kept from then and told again
    // would be 100 short.
    EXPECT_EQ(told, diamonds());
}

} // namespace
