// What an account does in one feature, as the others see it.
#include "heroes/roster/MercBaseInfo.h"
#include "net/records/advance.h"
#include "net/records/awakening.h"
#include "net/records/emblems.h"
#include "net/records/fairies.h"
#include "net/records/heroExchange.h"
#include "net/records/items.h"
#include "net/records/skills.h"
#include "net/records/training.h"
#include "net/records/treasures.h"
#include "practice/OrderBook.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/guilds.h"
#include "practice/rules/items.h"
#include "practice/rules/rankings.h"
#include "practice/rules/runs.h"
#include "skills/talents/talentRules.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

constexpr int captain = 1, isolde = 3, zephyr = 4, marina = 5; // of the veteran's team

// Two listeners stand in for the other features' view: fightPoint holds the figure of the latest
// 1522, and refusals counts each 9002. Neither goes back by itself, so a test that looks for a
// single refusal must set the count to 0 between its steps.
struct OneWorld : PracticeTest {
    OneWorld() {
        socket.addCmdListener(1522, {this, [this](const SCMD1522& told) { fightPoint = told.point; }});
        socket.addCmdListener(9002, {this, [this] { ++refusals; }});
    }

    Session& session() { return game.session(); }

    void send(int cmd, const auto& body) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    // A hero who is no longer there makes value() throw, which ends the test at that place instead
    // of letting it go on with an empty record.
    SCMD1500Info hero(int id) { return heroes::find(session(), static_cast<unsigned>(id)).value(); }

    int fightPoint = 0, refusals = 0;
};

// The deeds run one after another on a single account, so each finds what those before it have
// left. A new deed must not need a hero or an item that an earlier one has used up.
TEST_F(OneWorld, WhateverMakesAHeroStrongerRaisesTheFightPoint) {
    connectTo(Realm::veteran);
    const struct {
        const char* name;
        std::function<void()> act;
    } deeds[] = {
        {"food", [&] { send(1511, CCMD1511{isolde, {10, 12}}); }},
        {"a star", [&] { send(1520, CCMD1520{marina}); }},
        {"gear", [&] { send(1203, CCMD1203{marina, 8}); }},
        {"an emblem's level", [&] { send(1221, Int32(211)); }},
        {"a gem", [&] { send(1524, CCMD1524{captain, 4034}); }},
        {"a treasure's level", [&] { send(1241, CCMD1241{1402, {{1405}}}); }},
        {"a rune", [&] { send(1246, CCMD1246{2, 9012}); }},
        {"a fairy's level", [&] { send(4502, CCMD4502{301, {304, 305, 306, 307, 308}}); }},
        {"a talent",
         [&] {
             send(1536, CCMD1536{zephyr, 1, 1, Talents::FIRST_SKILL});
             send(1536, CCMD1536{zephyr, 0, 0, 1});
             send(1545, CCMD1545{zephyr});
         }},
        {"an awakening",
         [&] {
             send(1560, CCMD1560{captain, 1, 1});
             send(1559, CCMD1559{captain, 1});
         }},
        {"an advance", [&] { send(1555, CCMD1555{captain, 10}); }},
        {"a mate who completes a combo", [&] { send(1515, CCMD1515{9, MercBaseInfo::MATES}); }},
    };
    for (const auto& [name, act] : deeds) {
        // The figure before is worked out from the line-up, while fightPoint comes from the push.
        // If a deed sends no push, fightPoint still holds the figure of the deed before it, which
        // equals this one, and the comparison fails. That catches a hero who grew without the
        // client being told.
        const int before = heroes::lineUpOf(session()).fightPoint();
        act();
        EXPECT_GT(fightPoint, before) << name;
        EXPECT_EQ(fightPoint, heroes::lineUpOf(session()).fightPoint()) << name;
    }
}

// Place and wins are taken before the team grows and again after it, by the same two lambdas. A
// smaller place is a better one, so it has to fall while the wins rise.
TEST_F(OneWorld, AStrongerTeamBeatsMoreOfTheCastAndClimbs) {
    connectTo(Realm::level18);
    const auto place = [this] { return rankings::placeByPower(session(), guilds::playerId(session())); };
    // Seed 7 is the same for each rival and for both counts, so the dice are no reason for a
    // difference between them: what has changed is the team.
    const auto wins = [this] {
        return std::ranges::count_if(cast::players(), [this](const cast::Player& rival) {
            return fight::simulate({.own = runs::partyOf(session()), .foe = fight::partyOf(rival), .seed = 7}).won;
        });
    };
    const int placeBefore = place();
    const auto winsBefore = wins();
    for (const heroes::Hero& member : heroes::lineUpOf(session()).team) {
        SCMD1500Info grown = member.base;
        growth::gainExperience(grown, 10'000'000);
        heroes::change(session(), grown);
    }
    EXPECT_LT(place(), placeBefore);
    EXPECT_GT(wins(), winsBefore);
}

// Each use is tried twice with the same request: once while the hero is lent, when it must be
// refused and leave the bag and the number of heroes as they were, and once after his return, when
// it must pass. The second try really happens, so the order of the rows matters: hero 18 serves
// for the inheritance first and is given as food afterwards.
TEST_F(OneWorld, ALentHeroIsUsedForNothingElseUntilHeIsBack) {
    constexpr int cutpurse = 23, twin = 13, sixty = 60;
    connectTo(Realm::veteran);
    send(1549, CCMD1549{});
    const int offer = session().state()["heroExchange"]["offer"].toInt();
    const struct {
        const char* name;
        int lent;
        std::function<void()> use;
    } uses[] = {
        {"taking his gear off", 1, [&] { send(1205, CCMD1205{1, 1}); }},
        {"breakthrough", cutpurse, [&] { send(1517, CCMD1517{twin, {cutpurse}}); }},
        {"inheritance", 18, [&] { send(1541, CCMD1541{.a_id = 17, .b_id = 18, .h_normal = 1, .i_autoBuy = 1}); }},
        {"food", 18, [&] { send(1511, CCMD1511{marina, {18}}); }},
        {"exchange", 20, [&] { send(1550, CCMD1550{offer, {{20}, {21}, {22}}}); }},
        {"salvage", 19, [&] { send(1523, CCMD1523{{19}}); }},
    };
    for (const auto& [name, lent, use] : uses) {
        {
            // The inner block ends the life of me before the request is sent, so the loan is
            // already settled when the server judges it. The loan names the hero with his present
            // configuration and level, and ends 60 seconds from now.
            Kept<guilds::Membership> me(session(), "guild");
            me.lent = {{700003, "Isaura", worldClock::now() + sixty, {{lent, hero(lent).b_mercCfgId, hero(lent).c_lv}}}};
        }
        const auto bag = session().state()["bag"];
        const std::size_t count = heroes::all(session()).size();
        use();
        // The exchange reads the count and sets it back to 0 in one step, so the check after the
        // second try sees the refusals of that try alone.
        EXPECT_EQ(std::exchange(refusals, 0), 1) << name;
        EXPECT_EQ(heroes::all(session()).size(), count) << name;
        EXPECT_EQ(session().state()["bag"], bag) << name;
        // One second more than the loan's 60 puts the clock past its end, not on it.
        moveClock(sixty + 1);
        use();
        EXPECT_EQ(refusals, 0) << name;
    }
}

// One payment and one expense are followed into the features that keep their own totals. Each
// feature has its own field for it, so a feature that misses the event shows up by name.
TEST_F(OneWorld, APurchaseAndWhatItBuysCountEverywhere) {
    connectTo(Realm::level18);
    OrderBook& orders = OrderBook::getInstance();
    // Nothing is sent by the client here: the order is noted for the account, marked as paid with
    // 300 diamonds, and the game finds it while the 100 pass. Reading the totals without that wait
    // would be too early.
    orders.markPaid(orders.note(session().accountName(), 30), 300);
    pass(100);
    const auto total = [this](std::string_view feature, std::string_view field) {
        return session().state()[feature][field].toInt();
    };
    EXPECT_EQ(total("vip", "diamondsBought"), 300);
    EXPECT_EQ(total("rechargePromotion", "total"), 300);
    EXPECT_EQ(total("diamondRanks", "recharged"), 300);
    EXPECT_EQ(total("welfareAwards", "diamondsBought"), 300);

    socket.sendMessage(2503); // energy for 50 diamonds
    game.settle();
    EXPECT_EQ(total("spendingPromotion", "total"), 50);
    EXPECT_EQ(total("diamondRanks", "spent"), 50);
    // The mission counts the diamonds spent and not the purchases, so one purchase for 50 brings
    // it to 50.
    EXPECT_EQ(daily::count(session(), "mission1"), 50);
}

} // namespace
