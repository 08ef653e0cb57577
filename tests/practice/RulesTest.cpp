// Single rules of the practice server where it could go wrong for a player.
#include "items/bag/ItemBase.h"
#include "items/compose/EquipComposeCfg.h"
#include "net/records/awakening.h"
#include "net/records/emblems.h"
#include "net/records/guildBattle.h"
#include "net/records/heroHall.h"
#include "net/records/invites.h"
#include "net/records/items.h"
#include "net/records/settings.h"
#include "net/records/trade.h"
#include "net/records/welfare.h"
#include "practice/game/worldClock.h"
#include "practice/heroTables.h"
#include "practice/rules/economy.h"
#include "practice/rules/growth.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "support/PracticeTest.h"
#include "towers/hall/hallRows.h"

#include <numeric>
#include <ranges>

namespace {

struct PracticeRules : PracticeTest {
    PracticeRules() { connectTo(Realm::veteran); }

    Session& session() { return game.session(); }
    int owned(Currency currency) { return purse::amount(session(), currency); }

    void send(int cmd, const Message& body = {}) {
        socket.sendMessage(cmd, body);
        game.settle();
    }
};

// The lock doesn't stop the sale: the piece is locked with 1214, sold with 1204, and must be gone,
// with its silver value added to the gold.
TEST_F(PracticeRules, ALockedPieceOfGearIsSoldAsTheClientShows) {
    constexpr int knife = 1001;
    bag::give(session(), knife);
    // Items are numbered in order, so the one just given is the next number less one. This must be
    // read before anything else is given.
    const int worldId = session().state()["nextWorldId"].toInt() - 1, gold = owned(Currency::gold);
    send(1214, CCMD1214{static_cast<unsigned>(worldId), ItemState::LOCKED});
    send(1204, CCMD1204{{worldId}});
    EXPECT_FALSE(bag::find(session(), worldId));
    EXPECT_EQ(owned(Currency::gold), gold + bag::row(knife).silver);
}

// A rune in a piece must come back to the bag when the piece goes, at once if it is sold to the
// shop, but at the trading post not before a buyer has come.
TEST_F(PracticeRules, RunesOutlastTheSaleOfTheirPiece) {
    constexpr int sword = 1006, rune = 9005;
    const auto pieceWithARune = [this] {
        bag::give(session(), sword);
        SCMDItemBase piece = bag::find(session(), session().state()["nextWorldId"].toInt() - 1).value();
        // One place holds the rune and the other holds 0, so exactly one rune may come back from
        // each piece.
        piece.k_runes = {{2, rune}, {1, 0}};
        bag::change(session(), piece);
        return piece.a_world_id;
    };
    const int before = bag::count(session(), rune);
    send(1204, CCMD1204{{pieceWithARune()}});
    EXPECT_EQ(bag::count(session(), rune), before + 1);

    // The piece is offered at the lowest price of its row. The two minutes below are the time in
    // which somebody buys it.
    const int price = bag::row(sword).min_price;
    send(2601,
         CCMD2601{.a_world_id = static_cast<unsigned>(pieceWithARune()), .b_price = static_cast<unsigned>(price)});
    EXPECT_EQ(bag::count(session(), rune), before + 1) << "nobody has bought it yet";
    pass(2 * worldClock::minute * 1000);
    EXPECT_EQ(bag::count(session(), rune), before + 2);
}

// A piece that the smith can make and that costs no more than his fee would leave no reason to go
// to him. Pieces that he doesn't make may have any price.
TEST_F(PracticeRules, NobodySellsAPieceForLessThanTheSmithTakesForIt) {
    const int fee = session().state()["smithsFee"].toInt();
    std::set<int> forged;
    for (const EquipComposeCfg& row : sampleTables::rows<EquipComposeCfg>("LoadJIT/equip_compose.xml"))
        forged.insert(row.item_id);
    for (const Value& offer : session().state()["tradingPost"]["offers"].array()) {
        const int piece = offer["item"]["b_cfg_id"].toInt();
        EXPECT_TRUE(!forged.contains(piece) || offer["price"].toInt() > fee) << piece;
    }
}

TEST_F(PracticeRules, NoHeroComesMoreThanThriceInAPlayersFirstFifteenSummons) {
    constexpr int tenForFree = 5, oneForFree = 6, newcomers = 7, forCrystals = 4;
    std::map<int, int> comings;
    // Drawn heroes are counted by the mainId of their template, so two configurations of the same
    // hero count as the same one. Results of another type than 1 are left out.
    socket.addCmdListener(1514, {this, [&](const SCMD1514& result) {
                                     for (const SCMD1514Info& drawn : result.a_mercList)
                                         if (drawn.a_type.value == 1)
                                             ++comings[heroTables::templateOf(drawn.b_cfgId.value)->mainId];
                                 }});
    // Each round is a new account under its own name, so the draws that are free for a newcomer
    // are there again. The ten and five single draws make the fifteen, three of them paid from the
    // crystals added here.
    for (int player = 0; player < 20; ++player) {
        connectTo(Realm::newPlayer, std::to_string(player));
        purse::add(session(), Currency::crystals, 1000);
        comings.clear();
        for (const int kind : {newcomers, tenForFree, oneForFree, forCrystals, forCrystals, forCrystals})
            send(1514, CCMD1514{kind});
        const auto times = std::views::values(comings);
        // This has to stop the test and not just note a failure: without any draw the largest
        // count below would be taken from an empty range.
        ASSERT_EQ(std::accumulate(times.begin(), times.end(), 0), 15);
        EXPECT_LE(std::ranges::max(times), 3);
    }
}

// The hero is given every spare that isn't locked in a single request, which is the most that one
// training can do for him. He must rise, but by 10 levels at most.
TEST_F(PracticeRules, OneTrainingWithAllSparesLeavesTheVeteranSomethingToReach) {
    constexpr unsigned ownHero = 1;
    constexpr int mostLevels = 10;
    std::vector<int> spares;
    for (const SCMD1500Info& hero : heroes::all(session()))
        if (growth::isSpare(session(), hero) && hero.h_lock.value == 0)
            spares.push_back(static_cast<int>(hero.a_mercId));
    const auto level = [&] { return heroes::find(session(), ownHero)->c_lv.value; };
    const int before = level();
    send(1511, CCMD1511{ownHero, spares});
    EXPECT_GT(level(), before);
    EXPECT_LE(level(), before + mostLevels);
}

// The first monster of a group stands for the group: in a row for level 40 it may show level 31 to
// 49.
TEST_F(PracticeRules, TheHallShowsEnemiesOfAboutThePlayersLevel) {
    constexpr int mostLevelsApart = 9;
    for (const YLDMonsterGroupVo& row : sampleTables::rows<YLDMonsterGroupVo>("LoadJIT/yl_dian_monsters.xml"))
        EXPECT_NEAR(stageTables::monstersOf(row.monsterGroupId).front()->showLev, row.level, mostLevelsApart);
}

TEST_F(PracticeRules, AWishThatWasLeftComesWithTheNextLogin) {
    const auto unclaimed = [this]() -> const Value& { return session().state()["wishingPool"]["unclaimed"]; };
    std::size_t told = 0;
    socket.addCmdListener(1299, {this, [&](const SCMD1299& list) { told = list.list.size(); }});
    send(4016, CCMD4016{1, 10});
    // The number is taken now, because the next request empties the list. If nothing had been left
    // unclaimed, the comparison below would be 0 with 0 and prove nothing.
    const std::size_t prizes = unclaimed().array().size();
    ASSERT_GT(prizes, 0u);
    send(4917);
    EXPECT_EQ(told, prizes);
    EXPECT_TRUE(unclaimed().array().empty());
}

TEST_F(PracticeRules, ACodeIsGoodInSmallLettersToo) {
    int redeemed = 0;
    socket.addCmdListener(4011, {this, [&](const SCMD4011&) { ++redeemed; }});
    // One of the two is a letter short and the other is written with small letters; exactly one
    // may be redeemed. The invitation code below is typed in small letters as well.
    for (const char* typed : {"WELCOM", "Welcome"})
        send(4011, CCMD4011{1, typed});
    EXPECT_EQ(redeemed, 1);
    send(108, CCMD108{"cv700011"});
    EXPECT_EQ(session().state()["invites"]["codeAward"].toInt(), InviteState::claimable);
}

// The bonus is kept by an advance from rank 0 or 4, where success is certain, and changes with one
// from rank 3, where it isn't. What it changes to is left open here.
TEST_F(PracticeRules, AnEmblemsBonusOutlastsASuccessThatWasCertain) {
    constexpr int emblem = 5011, bonus = 100, certainRanks[] = {0, 4}, nextToCertain = 3;
    bag::give(session(), emblem);
    const int worldId = session().state()["nextWorldId"].toInt() - 1;
    // Rank and bonus are written anew before each try, so the result of the try before has no
    // influence.
    const auto bonusAfterAdvancingFrom = [&](int rank) {
        SCMDItemBase own = bag::find(session(), worldId).value();
        own.h_rank = rank;
        own.m_addrate = bonus;
        bag::change(session(), own);
        send(1222, CCMD1222{.a_id = worldId, .c_buy = 1});
        return bag::find(session(), worldId)->m_addrate.value;
    };
    for (const int rank : certainRanks)
        EXPECT_EQ(bonusAfterAdvancingFrom(rank), bonus) << rank;
    EXPECT_NE(bonusAfterAdvancingFrom(nextToCertain), bonus);
}

// The answer is read from the state after each request, so a refusal shows as the old name. The
// diamonds are compared after the refused one, which must cost nothing.
TEST_F(PracticeRules, ARenameTakesNobodysNameAndNoMoneyForIt) {
    const auto nameAfterAskingFor = [this](const char* name) {
        send(114, CCMD114{.a_nickName = name});
        return session().state()["role"]["a_userName"].toText();
    };
    const std::string before = session().state()["role"]["a_userName"].toText();
    const int diamonds = owned(Currency::diamonds);
    EXPECT_EQ(nameAfterAskingFor("Isaura"), before) << "one of the cast";
    EXPECT_EQ(owned(Currency::diamonds), diamonds);
    EXPECT_EQ(nameAfterAskingFor("Wren"), "Wren");

    // A second account starts with the same name as the first. Wren now belongs to the first
    // account and is refused, while Jory, who is one of the cast but on another server, is free to
    // take.
    connectTo(Realm::veteran, "another");
    EXPECT_EQ(nameAfterAskingFor("Wren"), before);
    EXPECT_EQ(nameAfterAskingFor("Jory"), "Jory") << "his server is another";
}

TEST_F(PracticeRules, OnlyAnAwakeningWithSkillsIsResetForItsPrice) {
    const auto awakened = [this]() -> Value { return session().state()["awakenings"]["heroes"]; };
    // All heroes are asked for, and those who can be awakened end up in the list; the test goes on
    // with the first of them.
    for (const SCMD1500Info& hero : heroes::all(session()))
        send(1559, CCMD1559{static_cast<int>(hero.a_mercId), 1});
    ASSERT_FALSE(awakened().array().empty());
    const int mercId = awakened().array().front()["mercId"].toInt(), diamonds = owned(Currency::diamonds);
    send(1565, CCMD1565{mercId});
    EXPECT_EQ(owned(Currency::diamonds), diamonds);

    // A skill level is put in by hand, so that the same request now has something to reset. The
    // price is then taken and the levels are empty again; the first request found none and took
    // nothing.
    session().state().edit("awakenings").edit("heroes").editArray().front().set("levels", Value::Array{1});
    send(1565, CCMD1565{mercId});
    EXPECT_LT(owned(Currency::diamonds), diamonds);
    EXPECT_TRUE(awakened().array().front()["levels"].array().empty());
}

// Ready is sent again in each second of the countdown. If it started the countdown anew, the scene
// would still not have come 100 after the last second; if it started a second one, there would be
// two scenes.
TEST_F(PracticeRules, ReadyStartsTheCountdownOfAHallRoomOnce) {
    constexpr int openRoom = 4102, countdownValue = 202;
    int scenes = 0;
    socket.addCmdListener(1148, {this, [&](const SCMD1148&) { ++scenes; }});
    send(4907, CCMD4907{openRoom});
    for (int second = 0; second < sampleTables::systemValue(countdownValue); ++second) {
        EXPECT_EQ(scenes, 0);
        send(4911);
        pass(1000);
    }
    pass(100);
    EXPECT_EQ(scenes, 1);
}

// The runs are asked for once, for the figure before. After that no 4900 is sent by the client, so
// the lower number can only have come from the server by itself.
TEST_F(PracticeRules, TheHallTellsItsRunsAsSoonAsOneIsUsed) {
    std::optional<SCMD4900> told;
    socket.addCmdListener(4900, {this, [&](const SCMD4900& runs) { told = runs; }});
    send(4900);
    const int before = told.value().a_leftTime.value;
    send(4903, CCMD4903{1});
    send(2002, Int16(12001));
    EXPECT_EQ(told->a_leftTime.value, before - 1);
    EXPECT_GT(told->b_cd, worldClock::now()) << "the team rests, even if he leaves the fight";
}

} // namespace
