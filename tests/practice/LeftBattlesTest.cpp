// Whoever leaves a battle loses nothing by it: what it has won comes when its time is over, or before the next begins.
#include "net/records/arena.h"
#include "net/records/bossRaids.h"
#include "net/records/bossTower.h"
#include "net/records/guildBattle.h"
#include "net/records/heroHall.h"
#include "net/records/heroes.h"
#include "net/records/login.h"
#include "net/records/notices.h"
#include "net/records/rob.h"
#include "net/records/run.h"
#include "practice/game/recordValues.h"
#include "practice/game/worldClock.h"
#include "practice/rules/bossFights.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/rules/towers.h"
#include "practice/stageTables.h"
#include "raids/hunt/MysMgr.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

namespace {

constexpr int firstStage = 1, secondStage = 2, closedStage = 35;

struct LeftBattles : PracticeTest {
    LeftBattles() { connectTo(Realm::veteran); }

    Session& session() { return game.session(); }

    void send(int cmd, const Message& body = {}) {
        socket.sendMessage(cmd, body);
        game.settle();
    }

    void enter(int scene) {
        send(2002, Int16(scene));
        send(2000, CCMD20000{scene, 1});
    }

    // All currencies but energy, which grows by itself, and all goods: they are only compared.
    int belongings() {
        int sum = 0;
        for (const auto& [name, amount] : session().state()["currencies"].object())
            sum += name == "a_power" ? 0 : amount.toInt();
        for (const Value& item : session().state()["bag"].array())
            sum += item["f_stack_num"].toInt();
        return sum;
    }

    void loseTheLink() {
        send(100, CCMD100{.b_serverId = static_cast<int>(Realm::veteran), .e_ReConnect = 1, .f_uid = "tester"});
    }

    void logIn() {
        send(100, CCMD100{.b_serverId = static_cast<int>(session().realm()), .f_uid = "tester"});
        for (const int cmd : {2206, 2202})
            send(cmd, Int8(0));
        send(4901);
    }

    int countToday(std::string_view name) { return session().state()["dailyCounts"][name].toInt(); }

    void beginAfresh() {
        connectTo(Realm::newPlayer);
        session().state().edit("role").set("g_creatCfg", 1651);
    }
};

TEST_F(LeftBattles, AStagePaysWhenItsTimeIsOverAndIsStillToldButNotPaidTwice) {
    beginAfresh();
    std::vector<int> told;
    for (const int push : {2001, 2501})
        socket.addCmdListener(push, {this, [&told, push] { told.push_back(push); }});
    std::string news;
    socket.addCmdListener(4301, {this, [&news](const SCMD4301& banner) { news = banner.c_content; }});
    enter(firstStage);
    const int before = belongings();
    moveClock(2);
    EXPECT_EQ(belongings(), before);
    EXPECT_FALSE(stages::rateOf(session(), secondStage));

    told.clear();
    moveClock(300);
    EXPECT_NE(belongings(), before);
    EXPECT_TRUE(stages::rateOf(session(), secondStage));
    EXPECT_THAT(told, testing::IsSupersetOf({2001, 2501}));
    EXPECT_THAT(news, testing::ContainsRegex("Millbrook Road.*victory! \\+[0-9]+ gold"));

    const int after = belongings();
    std::optional<SCMD2003> result;
    socket.addCmdListener(2003, {this, [&](const SCMD2003& record) { result = record; }});
    send(2003, CCMD2003{firstStage});
    send(2004, Int16(firstStage));
    EXPECT_EQ(result.value().b_isWin.value, 1);
    EXPECT_GT(result->e_gold, 0u);
    EXPECT_EQ(belongings(), after);
}

TEST_F(LeftBattles, TheNextBattleOrTheNextLoginPaysTheLast) {
    const auto askToLogIn = [this] { send(4901); };
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"the next battle",
         [this] {
             send(2100, CCMD2100{SCMD2100::AUTO, 1, 0}); // whoever plays a script asks for its battles
             enter(firstStage);
         }},
        {"an award that was told and not taken",
         [this] {
             send(2003, CCMD2003{firstStage});
             enter(firstStage);
         }},
        {"a login", askToLogIn},
        {"a login after the server's own end",
         [&] {
             game.world.memories.clear();
             askToLogIn();
         }},
        {"a login with the account of an earlier build, which has kept no more than the stage",
         [&] {
             game.world.memories.clear();
             session().state().set("unpaidEnding", Value());
             session().state().set("copyUnderWay", firstStage);
             askToLogIn();
         }},
    };
    for (const auto& [name, comeBack] : cases) {
        SCOPED_TRACE(name);
        socket.close();
        game.world.accounts.clear();
        game.world.memories.clear();
        beginAfresh();
        enter(firstStage);
        comeBack();
        EXPECT_TRUE(stages::rateOf(session(), secondStage));
        const int after = belongings();
        send(2004, Int16(firstStage));
        EXPECT_EQ(belongings(), after);
    }
}

TEST_F(LeftBattles, AFightThatAnEarlierBuildHadNotedChangesNothingOnceMore) {
    constexpr int worldBoss = 16006, guildBattle = 3100;
    for (const int scene : {worldBoss, guildBattle}) {
        SCOPED_TRACE(scene);
        const auto merit = [this] { return session().state()["worldBoss"]["merit"].toInt(); };
        const int before = merit();
        session().state().set("copyUnderWay", 0);
        session().state().edit("unpaidEnding").edit("result").set("copyId", scene);
        send(4901);
        EXPECT_EQ(merit(), before);
        EXPECT_TRUE(session().state()["unpaidEnding"].isNull());
    }
}

// The account is as the fight has left it: a boss has his wounds, and a rival has been met.
TEST_F(LeftBattles, TheEndOfTheGameInTheMiddleChangesNothingOfWhatAFightPays) {
    constexpr int jory = 700016, hunt = 16018, guildBattle = 3100, map = 1;
    const auto beginHunt = [this] {
        bag::give(session(), MysMgr::mapItem(map));
        send(5401, Int8(map));
        send(5402);
        enter(hunt);
        const int damage = bossFights::damageOf(*runs::last(session()));
        session().state().edit("treasureHunt").set("health", damage * 3 / 2); // two fights will do
        session().state().edit("treasureHunt").set("readyAt", 0);
        send(5402);
    };
    const auto awaitRival = [this] {
        send(1140, Int8(HallState::entered));
        pass(25'000);
    };
    const auto weaken = [this] {
        for (SCMD1500Info hero : heroes::all(session())) {
            hero.c_lv = 1;
            heroes::change(session(), hero);
        }
    };
    const struct {
        const char* name;
        int scene;
        std::function<void()> grant;
        bool wins = true;
    } fights[] = {
        {"a stage", firstStage, [] {}},
        {"the hardest run of the hall", 12001, [this] { send(4903, CCMD4903{3}); }},
        {"the last blow to a boss", 16005,
         [this] {
             session().state().edit("discoveredBosses").edit("found").editArray().front().set("c_power", 5000);
             send(2204, Int32(1));
         }},
        {"a hunt whose guardian lives", hunt, beginHunt, false},
        {"a plunder", 4001, [this] { send(1902, jory); }},
        {"a lost bout of the guilds", guildBattle,
         [&] {
             awaitRival();
             weaken();
         },
         false},
    };
    for (const auto& fight : fights) {
        SCOPED_TRACE(fight.name);
        fight.grant();
        enter(fight.scene);
        ASSERT_EQ(runs::last(session())->plan.copy.id, fight.scene);
        ASSERT_EQ(runs::last(session())->won, fight.wins);
        const Value asItWasLeft = session().state();
        send(4901);
        const Value paid = session().state();
        session().state() = asItWasLeft;
        game.world.memories.clear();
        send(4901);
        for (const auto& [member, value] : paid.object())
            EXPECT_TRUE(session().state()[member] == value) << member;
    }
}

TEST_F(LeftBattles, AnEntryIsPaidForWhenItsFightBegins) {
    constexpr int rankBelow = 13, paidByDiamonds = 1;
    const auto diamonds = [this] { return purse::amount(session(), Currency::diamonds); };
    const struct {
        const char* name;
        int scene, price;
        std::function<void()> ask;
    } entries[] = {
        {"boss tower", 17001, 40, [this] { send(5302, CCMD5302{1}); }},
        {"arena", 14001, 20,
         [this] {
             send(5105, CCMD5105{rankBelow, paidByDiamonds});
         }},
        {"hall", 12001, 20, [this] { send(4903, CCMD4903{1}); }},
    };
    session().state().edit("dailyCounts").set("bossTower", 2); // the free ones
    send(4903, CCMD4903{1});
    enter(12001); // it rests now
    for (const auto& entry : entries) {
        SCOPED_TRACE(entry.name);
        const int before = diamonds();
        entry.ask(); // and the answer is lost
        loseTheLink();
        entry.ask();
        loseTheLink();
        enter(entry.scene);
        EXPECT_EQ(diamonds(), before - entry.price);
        const int runs = session().state()["runCount"].toInt();
        entry.ask();
        enter(entry.scene);
        EXPECT_LT(diamonds(), before - entry.price) << "the next is another";
        EXPECT_EQ(session().state()["runCount"].toInt(), runs + 1);
    }
    EXPECT_EQ(countToday("bossTower"), 4);
    EXPECT_EQ(countToday("hallSingleRuns"), 3);
}

TEST_F(LeftBattles, AFightBeginsOnceForEachTimeThatItsFeatureLeadsThere) {
    constexpr int jory = 700016, hunt = 16018, teamMatch = 19001;
    const struct {
        const char* name;
        int scene;
        std::function<void()> ask;
    } fights[] = {
        {"arena", 14001,
         [this] {
             send(5105, CCMD5105{13, 0});
         }},
        {"plunder", 4001, [this] { send(1902, jory); }},
        {"hall", 12001, [this] { send(4903, CCMD4903{1}); }},
        {"boss tower", 17001, [this] { send(5302, CCMD5302{1}); }},
        {"discovered boss", 16005, [this] { send(2204, Int32(1)); }},
        {"world boss", 16006, [this] { send(2402, Int32(1)); }},
        {"guild boss", 16013, [this] { send(1157, Int32(1)); }},
        {"treasure hunt", hunt,
         [this] {
             bag::give(session(), MysMgr::mapItem(1));
             send(5401, Int8(1));
             send(5402);
         }},
        {"team battle", teamMatch,
         [this] {
             send(5501);
             send(5507);
             pass(10'000);
         }},
    };
    const auto fightsBegun = [this] { return session().state()["runCount"].toInt(); };
    const auto enterAndPlay = [&](int scene) {
        enter(scene);
        send(2100, CCMD2100{SCMD2100::AUTO, 1, 0});
    };
    for (const auto& fight : fights) {
        SCOPED_TRACE(fight.name);
        const int before = fightsBegun();
        enterAndPlay(fight.scene);
        EXPECT_EQ(fightsBegun(), before);
        fight.ask();
        enterAndPlay(fight.scene);
        EXPECT_EQ(fightsBegun(), before + 1);
        enterAndPlay(fight.scene);
        EXPECT_EQ(fightsBegun(), before + 1);
    }
}

TEST_F(LeftBattles, WhatIsAskedForAgainIsGrantedOnce) {
    int fights = 0;
    socket.addCmdListener(1902, {this, [&](const SCMD1902&) { ++fights; }});
    const SCMD1904Node robbery{.a_reportId = 0, .b_type = SCMD1904Node::DEFENCE, .c_name = "Jory"};
    session().state().edit("plunder").set("reports", Value::Array{toValue(robbery)});
    for (const int answered : {1, 2}) {
        send(1905, 0);
        EXPECT_EQ(fights, answered);
        send(4904, CCMD4904{1});
        EXPECT_EQ(countToday("hallRooms"), 1);
        loseTheLink();
    }
    enter(4001);
    send(1905, 0);
    EXPECT_EQ(fights, 2) << "he has had his revenge";
}

TEST_F(LeftBattles, TheSecondTryToEnterIsFreeAndShowsTheSameFight) {
    List<SCMD20000Init> fighters;
    socket.addCmdListener(2000, {this, [&](const SCMD20000& script) { fighters = script.a_attenders; }});
    const auto energy = [this] { return purse::amount(session(), Currency::energy); };
    const int before = energy();
    enter(firstStage);
    const int price = before - energy();
    const auto team = fighters;
    send(1515, CCMD1515{static_cast<unsigned>(team.back().a_Id), 0});
    enter(firstStage);
    EXPECT_EQ(fighters.size(), team.size());
    EXPECT_EQ(energy(), before - price);
}

TEST_F(LeftBattles, AHandBattleWaitsForItsPlayerUntilAnotherBegins) {
    connectTo(Realm::level18);
    const auto isNew = [this](const CopyVo& copy) {
        return copy.areaId != 0 && stageTables::termsOf(copy.id).byHand == 1 &&
               stages::rateOf(session(), copy.id).value_or(0) == 0;
    };
    const int stage = std::ranges::find_if(stageTables::copies(), isNew)->id;
    stages::open(session(), stage);
    SCMD1500Info captain = heroes::find(session(), 1).value();
    captain.c_lv = 90; // or he would fall on the way to the boss
    heroes::change(session(), captain);
    std::vector<SCMD2100> records;
    socket.addCmdListener(2100, {this, [&records](const SCMD2100& record) { records.push_back(record); }});
    enter(stage);
    const int fight = runs::last(session())->handBattle()->id();
    send(2100, CCMD2100{SCMD2100::HAND, fight, 0});
    send(2101, CCMD2101{fight, {}});
    logIn();
    moveClock(worldClock::hour);
    ASSERT_TRUE(runs::last(session())->handBattle());
    send(2100, CCMD2100{SCMD2100::HAND, fight, 0});
    EXPECT_TRUE(toValue(records.back()) == toValue(records.front())) << "a new client knows none of the rounds";
    EXPECT_EQ(stages::rateOf(session(), stage), 0);

    enter(closedStage);
    ASSERT_TRUE(runs::last(session())->handBattle());
    enter(firstStage);
    EXPECT_EQ(stages::rateOf(session(), stage), CopyVo::FULL_RATE);
}

TEST_F(LeftBattles, EveryKindOfBattleFollowsTheSameRule) {
    constexpr int jory = 700016, tillItsLastBreath = 110 * worldClock::minute - 20;
    const auto askCommonResult = [this] { send(2003, CCMD2003{runs::last(session())->plan.copy.id}); };
    const struct {
        const char* name;
        int scene;
        std::function<void()> grant, askHowItWent;
    } battles[] = {
        {"arena", 14001,
         [this] {
             send(5105, CCMD5105{13, 0});
         },
         askCommonResult},
        {"plunder", 4001, [this] { send(1902, jory); },
         [this] { send(1903, session().state()["plunder"]["report"].toInt()); }},
        {"hall", 12001, [this] { send(4903, CCMD4903{1}); }, askCommonResult},
        {"boss tower", 17001, [this] { send(5302, CCMD5302{1}); }, askCommonResult},
        {"discovered boss", 16005, [this] { send(2204, Int32(1)); }, [this] { send(2205, Int32(1)); }},
        {"world boss", 16006, [this] { send(2402, Int32(1)); }, [this] { send(2403, Int32(1)); }},
        {"guild boss", 16013,
         [this] {
             send(1156); // only its kill pays
             moveClock(tillItsLastBreath);
             send(1157, Int32(1));
         },
         [this] { send(1158, Int32(1)); }},
    };
    for (const auto& battle : battles) {
        SCOPED_TRACE(battle.name);
        battle.grant();
        enter(battle.scene);
        ASSERT_EQ(runs::last(session())->plan.copy.id, battle.scene);
        const int before = belongings();
        moveClock(2);
        EXPECT_EQ(belongings(), before);
        moveClock(300);
        const int after = belongings();
        EXPECT_NE(after, before);
        battle.askHowItWent();
        send(2004, Int16(battle.scene));
        moveClock(300);
        EXPECT_EQ(belongings(), after);
    }
}

// The client drops a banner that comes while a battle is on show, and bulletins cover one right after a login.
TEST_F(LeftBattles, AreToldAsSoonAsThePlayerCanSeeIt) {
    constexpr int thirdStage = 3;
    std::vector<std::string> news;
    socket.addCmdListener(4301, {this, [&news](const SCMD4301& banner) { news.push_back(banner.c_content); }});
    const auto enterAndPlay = [this](int stage) {
        enter(stage);
        send(2100, CCMD2100{SCMD2100::AUTO, 1, 0});
    };
    enterAndPlay(firstStage);
    enterAndPlay(secondStage);
    moveClock(5);
    EXPECT_THAT(news, testing::IsEmpty()) << "over a battle";
    send(2202, Int8(0)); // he leaves it
    pass(1000);
    EXPECT_THAT(std::exchange(news, {}), testing::ElementsAre(testing::HasSubstr(stageTables::copy(firstStage)->name)));
    moveClock(300);
    pass(1000);
    EXPECT_THAT(std::exchange(news, {}),
                testing::ElementsAre(testing::HasSubstr(stageTables::copy(secondStage)->name)));

    enterAndPlay(thirdStage);
    logIn();
    moveClock(5);
    EXPECT_THAT(news, testing::IsEmpty()) << "beneath the bulletins";
    send(2207, Int8(0)); // he opens a page
    pass(1000);
    EXPECT_THAT(news, testing::ElementsAre(testing::HasSubstr(stageTables::copy(thirdStage)->name)));
}

TEST_F(LeftBattles, AFloorThatWasFoughtAndThenExploredPaysOnce) {
    constexpr int start = 1;
    connectTo(Realm::level18);
    const int floor = session().state()["emblemTower"]["floor"].toInt();
    enter(towers::emblemFloor(floor)->scendId);
    ASSERT_TRUE(runs::last(session())->won);
    send(2016, Int8(start));
    const auto explored = session().state()["emblemTower"]["exploration"];
    ASSERT_FALSE(explored.array().empty());
    EXPECT_EQ(explored.array().front()["a_floor"].toInt(), floor + 1);
}

TEST_F(LeftBattles, AHandBattleThatWasLeftOnTheWayToItsBossEndsByItself) {
    std::string news;
    socket.addCmdListener(4301, {this, [&news](const SCMD4301& banner) { news = banner.c_content; }});
    enter(5);
    ASSERT_TRUE(runs::last(session())->handBattle());
    send(2100, CCMD2100{SCMD2100::AUTO, runs::last(session())->outcomes.empty() ? 0 : 1, 0});
    const int before = belongings();
    send(2202, Int8(0));
    moveClock(300);
    EXPECT_THAT(news, testing::ContainsRegex("Cinder Hollow.*victory"));
    EXPECT_GT(belongings(), before) << "what was found on the way";
}

TEST_F(LeftBattles, AServerThatStartsAgainGoesOnWithTheFight) {
    std::vector<SCMD2100> rounds;
    std::optional<SCMD2003> result;
    socket.addCmdListener(2100, {this, [&](const SCMD2100& record) { rounds.push_back(record); }});
    socket.addCmdListener(2003, {this, [&](const SCMD2003& record) { result = record; }});
    const auto restart = [this] {
        game.world.memories.clear();
        loseTheLink();
    };
    enter(5);
    const int fight = runs::last(session())->handBattle()->id();
    restart();
    send(2100, CCMD2100{SCMD2100::HAND, fight, 0});
    ASSERT_EQ(rounds.size(), 1u);
    while (rounds.back().k_next_turn.value != SCMD2100::NO_NEXT_TURN) {
        restart();
        const std::size_t before = rounds.size();
        send(2101, CCMD2101{fight, {}});
        ASSERT_EQ(rounds.size(), before + 1);
        EXPECT_EQ(rounds.back().j_turn.value, static_cast<int>(before));
    }
    restart();
    send(2003, CCMD2003{5});
    EXPECT_EQ(result.value().b_isWin.value, rounds.back().e_isWin.value);
}

TEST_F(LeftBattles, WhoAsksHowAFightWentThatTheServerHasLostMayLeaveIt) {
    int refusals = 0;
    socket.addCmdListener(9002, {this, [&refusals](const SCMD9002&) { ++refusals; }});
    const std::pair<int, Message> questions[] = {
        {2003, CCMD2003{14001}}, {1903, Int32(77)}, {2403, Int32(1)}, {1158, Int32(1)}, {2205, Int32(1)}};
    for (const auto& [cmd, question] : questions) {
        SCOPED_TRACE(cmd);
        const int before = refusals;
        send(cmd, question);
        EXPECT_EQ(refusals, before + 1);
    }
}

// It has kept a fight in members of its own, and noted what the fight had changed only with the pay.
TEST_F(LeftBattles, AnAccountOfAnEarlierBuildKeepsWhatItIsOwed) {
    constexpr int floor = 24, floorScene = 9024, byHand = 35, jory = 700016, lair = 16005;
    const auto gold = [this] { return purse::amount(session(), Currency::gold); };
    const auto resultOf = [](int scene, int fightType, int amount) {
        return toValue(Result{.copyId = scene,
                              .fightType = fightType,
                              .won = true,
                              .rate = CopyVo::FULL_RATE,
                              .rewards = {{AwardType::gold, 0, amount}}});
    };
    const auto ending = [&](int scene, int fightType, int amount) {
        return Value(Value::Object{{"copyUnderWay", 0},
                                   {"unpaidEnding", Value::Object{{"result", resultOf(scene, fightType, amount)}}}});
    };
    const auto award = [&](int scene, int fightType, int amount) {
        return Value(Value::Object{{"copyUnderWay", 0}, {"award", resultOf(scene, fightType, amount)}});
    };
    const auto hasClimbed = [this] { return session().state()["emblemTower"]["floor"].toInt() == floor + 1; };
    const auto hasRate = [this](int stage) { return stages::rateOf(session(), stage) == CopyVo::FULL_RATE; };
    const struct {
        const char* name;
        Value kept;
        int leastGold;
        std::function<bool()> isNoted;
    } accounts[] = {
        {"a floor that was won", ending(floorScene, 4, 300), 300, hasClimbed},
        {"a floor whose result was on show", award(floorScene, 4, 300), 300, hasClimbed},
        {"a hand battle that was won", ending(byHand, 1, 500), 500, [&] { return hasRate(byHand); }},
        {"a hand battle under way", Value::Object{{"copyUnderWay", byHand}}, 0,
         [this] { return runs::last(session())->handBattle() != nullptr; }},
        {"a sweep whose result was on show", award(firstStage, SCMD2003::SWEEP, 400), 400, [] { return true; }},
        {"a plunder", ending(4001, 0, 0), 1000, [this] { return session().state()["plunder"]["wins"].toInt() == 13; }},
        {"a blow to a boss", ending(lair, 7, 0), 1, [] { return true; }},
    };
    for (const auto& account : accounts) {
        SCOPED_TRACE(account.name);
        game.world.accounts.clear();
        game.world.memories.clear();
        for (const auto& [member, value] : account.kept.object())
            session().state().set(member, value);
        session().state().set("runCount", 1);
        session().state().edit("plunder").set("rival", jory);
        session().state().edit("discoveredBosses").set("attacked", 1);
        const int before = gold();
        logIn();
        EXPECT_GE(gold() - before, account.leastGold);
        EXPECT_TRUE(account.isNoted());
        const int after = gold();
        logIn();
        EXPECT_EQ(gold(), after);
    }
}

// His question may come late, and he is in another fight by then.
TEST_F(LeftBattles, AQuestionAboutOneFightEndsNoOther) {
    int results = 0;
    socket.addCmdListener(2003, {this, [&results](const SCMD2003&) { ++results; }});
    send(2402, Int32(1));
    enter(16006);
    enter(firstStage);
    for (const int cmd : {2403, 1158, 2205})
        send(cmd, Int32(1));
    EXPECT_EQ(results, 0);
    send(2003, CCMD2003{firstStage});
    EXPECT_EQ(results, 1);
}

} // namespace
