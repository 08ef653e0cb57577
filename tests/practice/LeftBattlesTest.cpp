// Whoever leaves a battle loses nothing by it: what it has won is his, and a letter tells him how it went.
#include "net/records/arena.h"
#include "net/records/bossRaids.h"
#include "net/records/bossTower.h"
#include "net/records/guildBattle.h"
#include "net/records/heroHall.h"
#include "net/records/heroes.h"
#include "net/records/login.h"
#include "net/records/mail.h"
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

// The first stage opens the second, which shows on a new account that it has been paid. The hand
// stage stops for orders, so a battle there can be left unfinished.
constexpr int firstStage = 1, secondStage = 2, handStage = 5, arena = 14001;
// Letters up to this id are there from the start and don't count as reports.
constexpr int lastOfTheStart = 5; // letters
// So late that the shared bosses are nearly beaten and the next fight fells them.
constexpr int bossesLastBreath = 110 * worldClock::minute - 20;

// Plays through the client's messages and reads the server's state directly. A test enters a
// scene, lets the fight run, leaves in some way, and then compares belongings, letters and the
// messages received.
struct LeftBattles : PracticeTest {
    LeftBattles() { connectTo(Realm::veteran); }

    Session& session() { return game.session(); }

    void send(int cmd, const Message& body = {}) {
        socket.sendMessage(cmd, body);
        // The answers have arrived when this returns, so a test can compare in its next line.
        game.settle();
    }

    // The first message makes the server prepare the fight, the second fetches its script. From
    // then on the last run is this one, unless the entry was refused.
    void enter(int scene) {
        send(2002, Int16(scene));
        send(2000, CCMD20000{scene, 1});
    }

    // All currencies but energy, which grows by itself, and all goods: they are only compared.
    int belongings() {
        // One sum for goods and currencies of different worth: it shows that something was paid,
        // or that nothing was paid twice, but not what.
        int sum = 0;
        for (const auto& [name, amount] : session().state()["currencies"].object())
            sum += name == "a_power" ? 0 : amount.toInt();
        for (const Value& item : session().state()["bag"].array())
            sum += item["f_stack_num"].toInt();
        return sum;
    }

    // The same client comes back on a new link, marked as a reconnection, so it may still ask
    // about its fight. It names the veteran's realm and therefore suits only tests that stay
    // there.
    void loseTheLink() {
        send(100, CCMD100{.b_serverId = static_cast<int>(Realm::veteran), .e_ReConnect = 1, .f_uid = "tester"});
    }

    // A client started anew: no mark of a reconnection, and then the requests that follow a login.
    // The last of them, 4917, is the one that settles a fight left open, as the tests that send it
    // alone show.
    void logIn() {
        send(100, CCMD100{.b_serverId = static_cast<int>(session().realm()), .f_uid = "tester"});
        for (const int cmd : {2206, 2202})
            send(cmd, Int8(0));
        send(4917);
    }

    // As whoever has a script does at once.
    void play() { send(2100, CCMD2100{SCMD2100::AUTO, 1, 0}); }

    void enterAndPlay(int scene) {
        enter(scene);
        play();
    }

    void leave() { send(2202, Int8(0)); }

    std::vector<SCMD1400Mail> reports() {
        List<SCMD1400Mail> letters;
        // The newest letter comes first, so front() is the report on the fight just left.
        assignValue(FieldRef::of(letters), session().state()["mail"]["letters"]);
        std::erase_if(letters, [](const SCMD1400Mail& letter) {
            return letter.c_type.value != MailType::BATTLEINFO || letter.a_id <= lastOfTheStart;
        });
        return letters;
    }

    int countToday(std::string_view name) { return session().state()["dailyCounts"][name].toInt(); }

    // On a new account the second stage is still closed, so its opening proves that the first was
    // paid.
    void beginAfresh() {
        connectTo(Realm::newPlayer);
        session().state().edit("role").set("g_creatCfg", 1651);
    }
};

TEST_F(LeftBattles, AStagePaysAtOnceAndOnceThoughItIsLeft) {
    beginAfresh();
    std::vector<int> told;
    // What the client hears after the fight; 2003 is the result, which has to be asked for.
    for (const int push : {1705, 2001, 2003, 2501})
        socket.addCmdListener(push, {this, [&told, push] { told.push_back(push); }});
    const int before = belongings();
    // Neither the result nor the award is asked for here, so whatever changes was paid by the
    // fight itself.
    enterAndPlay(firstStage);
    const int after = belongings();
    EXPECT_NE(after, before);
    EXPECT_TRUE(stages::rateOf(session(), secondStage));
    EXPECT_THAT(told, testing::IsSupersetOf({1705, 2001, 2501}));

    leave();
    // Forgets what came before, so that an answer to the two late questions would stand out.
    told.clear();
    send(2003, CCMD2003{firstStage}); // he left in the last second, and his client asks all the same
    send(2004, Int16(firstStage));
    EXPECT_THAT(told, testing::IsEmpty());
    EXPECT_EQ(belongings(), after);
}

// He has left, and the word of it was lost with his link.
TEST_F(LeftBattles, ALetterTellsOfAFightWhoseResultNobodyAsksFor) {
    enterAndPlay(firstStage);
    loseTheLink();
    // He is back on a new link but asks about something else, so the server learns that he isn't
    // waiting for the result.
    send(2500);
    for (int minute = 1; minute <= 20; ++minute) {
        moveClock(worldClock::minute);
        // Nothing for nine minutes, in which he might still ask; from the tenth on one letter, and
        // no second one in the ten minutes after.
        EXPECT_EQ(reports().size(), minute < 10 ? 0u : 1u) << "minute " << minute;
    }
}

TEST_F(LeftBattles, AFightThatAnOlderBuildHasToldIsNotToldAgain) {
    constexpr int known = 3; // as that build has stored it
    int results = 0;
    socket.addCmdListener(2003, {this, [&results] { ++results; }});
    enterAndPlay(firstStage);
    leave();
    // Puts the stored number in place by hand, so the question that follows meets a fight already
    // marked as told.
    session().state().edit("lastFight").set("phase", known);
    send(2003, CCMD2003{firstStage});
    EXPECT_EQ(results, 0);
}

TEST_F(LeftBattles, TheNextBattleOrTheNextLoginPaysTheLast) {
    const auto askToLogIn = [this] { send(4917); };
    // Ways of coming back without having taken the award. Each must make the server pay what is
    // still open before it goes on.
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"the next battle",
         [this] {
             play();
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
             // Drops what the server keeps besides the stored accounts, as its end would, so the
             // award must follow from the account alone.
             game.world.memories.clear();
             askToLogIn();
         }},
    };
    for (const auto& [name, comeBack] : cases) {
        SCOPED_TRACE(name);
        // Starts the next case from an untouched new account; the link goes first, since it
        // belongs to the old one.
        socket.close();
        game.world.accounts.clear();
        game.world.memories.clear();
        beginAfresh();
        enter(firstStage);
        comeBack();
        EXPECT_TRUE(stages::rateOf(session(), secondStage));
        const int after = belongings();
        // The late request for the award must find it paid already and add nothing.
        send(2004, Int16(firstStage));
        EXPECT_EQ(belongings(), after);
    }
}

// The account is as the fight has left it: a boss has his wounds, and a rival has been met.
TEST_F(LeftBattles, TheEndOfTheGameInTheMiddleChangesNothingOfWhatAFightPays) {
    // Each fight is paid twice from the same starting point, once by the server that began it and
    // once by one that knows only the stored account. Both must leave the same state.
    constexpr int jory = 700016, hunt = 16018, guildBattle = 3100, map = 1;
    const auto beginHunt = [this] {
        bag::give(session(), MysMgr::mapItem(map));
        send(5401, Int8(map));
        send(5402);
        enter(hunt);
        const int damage = bossFights::damageOf(*runs::last(session()));
        // Half as much again as one fight deals: 1000 damage gives 1500 health, so the coming
        // fight leaves the guardian alive with about 500. The waiting time is cleared so that it
        // can begin at once.
        session().state().edit("treasureHunt").set("health", damage * 3 / 2); // two fights will do
        session().state().edit("treasureHunt").set("readyAt", 0);
        send(5402);
    };
    const auto awaitRival = [this] {
        send(1140, Int8(HallState::entered));
        // The rival arrives some time after the hall is entered; the bout can't start before.
        pass(25'000);
    };
    // At level 1 the heroes lose, which gives the case its defeat. The loop works on copies, so
    // each has to be stored again.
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
             // So little health is left that one fight is enough for the victory expected below.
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
        // A refused entry would leave an earlier run in place, and the comparison would be about
        // the wrong fight.
        ASSERT_EQ(runs::last(session())->plan.copy.id, fight.scene);
        ASSERT_EQ(runs::last(session())->won, fight.wins);
        // Taken after the fight is prepared and before it is paid: the point to which the second
        // server is set back.
        const Value asItWasLeft = session().state();
        send(4917);
        const Value paid = session().state();
        // With the memories gone, only the account put back below can tell the server about the
        // fight.
        game.world.memories.clear();
        game.settle(); // to the next server the minute is new
        session().state() = asItWasLeft;
        send(4917);
        // Goes member by member, so a failure names the part of the account that differs.
        for (const auto& [member, value] : paid.object())
            EXPECT_TRUE(session().state()[member] == value) << member;
    }
}

// Asking for a fight reserves it, and the price falls due on entering. A question repeated after a
// lost link must find the reservation and neither charge nor count again.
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
    // With the free tries used up, each further one costs diamonds, which makes a double charge
    // visible.
    session().state().edit("dailyCounts").set("bossTower", 2); // the free ones
    send(4903, CCMD4903{1});
    enter(12001); // it rests now
    for (const auto& entry : entries) {
        SCOPED_TRACE(entry.name);
        const int before = diamonds();
        // Asks twice with a lost link after each, then enters once: the price below must have been
        // taken a single time.
        entry.ask(); // and the answer is lost
        loseTheLink();
        entry.ask();
        loseTheLink();
        enter(entry.scene);
        EXPECT_EQ(diamonds(), before - entry.price);
        const int runs = session().state()["runCount"].toInt();
        entry.ask();
        enter(entry.scene);
        // Only a lower balance is expected, not a certain price, since a repeated try may cost
        // more than the one before.
        EXPECT_LT(diamonds(), before - entry.price) << "the next is another";
        EXPECT_EQ(session().state()["runCount"].toInt(), runs + 1);
    }
    // 2 tries set above and 2 fought here make 4; the questions repeated after a lost link don't
    // count. The hall has 1 from before and 2 from here.
    EXPECT_EQ(countToday("bossTower"), 4);
    EXPECT_EQ(countToday("hallSingleRuns"), 3);
}

// The server counts the runs it begins. Entering without having asked must leave the count alone,
// asking allows exactly one more, and entering a second time on the same permission must not begin
// another.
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
             // A hunt needs a map first, so one is given and used before the guardian is asked
             // for.
             bag::give(session(), MysMgr::mapItem(1));
             send(5401, Int8(1));
             send(5402);
         }},
        {"team battle", teamMatch,
         [this] {
             send(5501);
             send(5507);
             // The match is made only after a while; entering sooner would find no rival.
             pass(10'000);
         }},
    };
    const auto fightsBegun = [this] { return session().state()["runCount"].toInt(); };
    for (const auto& fight : fights) {
        SCOPED_TRACE(fight.name);
        const int before = fightsBegun();
        enterAndPlay(fight.scene);
        // Nothing has been granted yet, so the scene must not open a fight of its own accord.
        EXPECT_EQ(fightsBegun(), before);
        fight.ask();
        enterAndPlay(fight.scene);
        EXPECT_EQ(fightsBegun(), before + 1);
        enterAndPlay(fight.scene);
        // The permission was used up by the entry before.
        EXPECT_EQ(fightsBegun(), before + 1);
    }
}

TEST_F(LeftBattles, WhatIsAskedForAgainIsGrantedOnce) {
    int fights = 0;
    socket.addCmdListener(1902, {this, [&](const SCMD1902&) { ++fights; }});
    // A report of having been robbed, put into the account by hand, gives him the right to a
    // revenge.
    const SCMD1904Node robbery{.a_reportId = 0, .b_type = SCMD1904Node::DEFENCE, .c_name = "Jory"};
    session().state().edit("plunder").set("reports", Value::Array{toValue(robbery)});
    // In both rounds the same things are asked, with a lost link between them. The revenge is
    // answered each time, as the first answer may not have arrived, while the visit to the hall is
    // counted once.
    for (const int answered : {1, 2}) {
        send(1905, 0);
        EXPECT_EQ(fights, answered);
        send(4904, CCMD4904{1});
        EXPECT_EQ(countToday("hallRooms"), 1);
        loseTheLink();
    }
    // Entering uses up the revenge, so the next request stays unanswered.
    enter(4001);
    send(1905, 0);
    EXPECT_EQ(fights, 2) << "he has had his revenge";
}

TEST_F(LeftBattles, TheSecondTryToEnterIsFreeAndShowsTheSameFight) {
    List<SCMD20000Init> fighters;
    // Keeps the fighters of the latest script, so the second entry can be compared with the first.
    socket.addCmdListener(2000, {this, [&](const SCMD20000& script) { fighters = script.a_attenders; }});
    const auto energy = [this] { return purse::amount(session(), Currency::energy); };
    const int before = energy();
    enter(firstStage);
    const int price = before - energy();
    const auto team = fighters;
    // Takes a hero out of the team between the two tries. The fight was already prepared with him,
    // so the second script must still show as many fighters.
    send(1515, CCMD1515{static_cast<unsigned>(team.back().a_Id), 0});
    enter(firstStage);
    EXPECT_EQ(fighters.size(), team.size());
    EXPECT_EQ(energy(), before - price);
}

TEST_F(LeftBattles, ARefusedEntryLeavesTheFightThatHeTurnedBackFrom) {
    enter(handStage);
    enter(arena); // he has chosen no rival
    // The refusal must not touch the battle by hand that waits in the other scene. Going back
    // there then continues it instead of beginning a new run, and no letter calls it finished.
    EXPECT_TRUE(runs::last(session())->handBattle());
    const int runs = session().state()["runCount"].toInt();
    enter(handStage);
    EXPECT_EQ(session().state()["runCount"].toInt(), runs);
    EXPECT_THAT(reports(), testing::IsEmpty());
}

// Whoever leaves, and however: the heroes who began it fight on.
TEST_F(LeftBattles, AHandBattleIsFoughtOutByItsHeroes) {
    constexpr int stage = 35;
    // Each way ends with the battle undecided on the server, which then has to fight it out by
    // itself and pay. The last one asks for a result that the server doesn't have yet.
    const std::pair<const char*, std::function<void()>> waysToLeave[] = {
        {"by the arrow", [this] { leave(); }},
        {"by closing the game", [this] { logIn(); }},
        {"for the next battle", [this] { enter(firstStage); }},
        {"by a last blow that the server has forgotten",
         [this] {
             send(2003, CCMD2003{stage});
             send(2004, Int16(stage));
         }},
    };
    std::optional<SCMD2003> result;
    socket.addCmdListener(2003, {this, [&result](const SCMD2003& record) { result = record; }});
    // He leaves either before his first order or after one round.
    for (const int rounds : {0, 1})
        for (const auto& [name, leaveIt] : waysToLeave) {
            SCOPED_TRACE(name);
            game.world.accounts.clear();
            game.world.memories.clear();
            result.reset();
            // Takes the gear off the heroes, for with it the first round could already decide the
            // battle.
            for (Value& item : session().state().edit("bag").editArray())
                item.set("c_role_id", 0); // or a round would do
            enterAndPlay(stage);
            const int fight = runs::last(session())->handBattle()->id();
            send(2100, CCMD2100{SCMD2100::HAND, fight, 0});
            for (int round = 0; round < rounds; ++round)
                send(2101, CCMD2101{fight, {}});
            // Makes sure that there still is something to fight out; otherwise the case would show
            // nothing.
            ASSERT_TRUE(runs::last(session())->handBattle());
            // Weakens the heroes after the battle has begun. A server that took them from the
            // account now would lose, so the victory below shows that it goes on with those who
            // started.
            for (SCMD1500Info hero : heroes::all(session())) {
                hero.c_lv = 1;
                heroes::change(session(), hero);
            }
            const int before = belongings();
            leaveIt();
            EXPECT_GT(belongings(), before);
            // Whoever asked has got the result itself; the others find the same victory in a
            // letter.
            if (result)
                EXPECT_EQ(result->b_isWin.value, 1);
            else
                EXPECT_EQ(reports().at(0).d_title, "The Last Curtain: victory");
        }
}

// By the result, if he asks for it before he leaves, and else by a letter.
TEST_F(LeftBattles, EveryKindOfBattleIsPaidOnceAndToldOnce) {
    constexpr int jory = 700016;
    // Stages, arena, hall and tower share one question, which names the scene. Plunders and the
    // bosses have questions of their own.
    const auto askCommonResult = [this] { send(2003, CCMD2003{runs::last(session())->plan.copy.id}); };
    const auto askPlunder = [this] { send(1903, session().state()["plunder"]["report"].toInt()); };
    // An unrelated request. Sent on the same link after a question, it tells the server that the
    // client has gone on and so has had its answer.
    const auto askForSomethingElse = [this] { send(2500); };
    const struct {
        const char* name;
        int scene;
        std::function<void()> grant, askHowItWent;
    } battles[] = {
        {"stage", 24, [] {}, askCommonResult},
        {"arena", 14001,
         [this] {
             send(5105, CCMD5105{13, 1});
         },
         askCommonResult},
        {"plunder", 4001, [this] { send(1902, jory); }, askPlunder},
        {"hall", 12001, [this] { send(4903, CCMD4903{1}); }, askCommonResult},
        {"boss tower", 17001, [this] { send(5302, CCMD5302{1}); }, askCommonResult},
        {"discovered boss", 16005, [this] { send(2204, Int32(1)); }, [this] { send(2205, Int32(1)); }},
        {"world boss", 16006, [this] { send(2402, Int32(1)); }, [this] { send(2403, Int32(1)); }},
        {"guild boss", 16013,
         [this] {
             // The boss must be met first and then struck at the last moment, since otherwise the
             // fight would bring nothing that could be compared.
             send(1156); // only its kill pays
             moveClock(bossesLastBreath);
             send(1157, Int32(1));
         },
         [this] { send(1158, Int32(1)); }},
    };
    // The server can't see whether an answer arrived. It counts as read when another request
    // follows on the same link; a question followed by a new login counts as unread and leads to a
    // letter.
    const struct {
        const char* name;
        std::function<void(const std::function<void()>& ask)> end;
        bool isRead = false;
    } ends[] = {
        {"he reads the result",
         [&](const auto& ask) {
             ask();
             askForSomethingElse();
         },
         true},
        {"he reads it on the next link",
         [&](const auto& ask) {
             // The first answer is lost with the link, the second is read. Asking twice must
             // neither pay twice nor count as unread.
             ask();
             loseTheLink();
             ask();
             askForSomethingElse();
         },
         true},
        {"the answer is lost, and he begins anew", [](const auto& ask) { ask(); }},
        {"he leaves", [this](const auto&) { leave(); }},
        {"he closes the game", [](const auto&) {}},
    };
    // Counted by kind of answer, so the size below says how many kinds came and not how many
    // messages.
    std::map<int, int> results;
    for (const int answer : {2003, 1903, 2403, 1158})
        socket.addCmdListener(answer, {this, [&results, answer] { ++results[answer]; }});
    for (const auto& battle : battles)
        for (const auto& end : ends) {
            SCOPED_TRACE(std::string(battle.name) + ", " + end.name);
            game.world.accounts.clear();
            game.world.memories.clear();
            // Enough energy for any of the scenes; belongings() leaves it out, so it doesn't
            // disturb the comparison.
            session().state().edit("currencies").set("a_power", 1000);
            results.clear();
            battle.grant();
            const int before = belongings();
            enterAndPlay(battle.scene);
            // Guards against a refused entry, after which the checks would be about another run.
            ASSERT_EQ(runs::last(session())->plan.copy.id, battle.scene);
            end.end(battle.askHowItWent);
            logIn();
            const int after = belongings();
            EXPECT_NE(after, before);
            // Exactly one of the two ways must have told him: the result if he read it, else one
            // letter.
            EXPECT_EQ(reports().size(), end.isRead ? 0u : 1u);

            results.clear();
            // Asks once more after the login. A result that was read may be shown again, but one
            // told by letter is closed.
            battle.askHowItWent();
            EXPECT_EQ(results.size(), end.isRead ? 1u : 0u) << "a letter is enough";
            send(2004, Int16(battle.scene));
            // Neither a late request for the award nor another login may pay again or write a
            // second letter.
            logIn();
            EXPECT_EQ(belongings(), after);
            EXPECT_EQ(reports().size(), end.isRead ? 0u : 1u);
        }
}

TEST_F(LeftBattles, NoLetterTellsAResultWhoseAwardWasTakenOnTheNextLink) {
    enterAndPlay(firstStage);
    send(2003, CCMD2003{firstStage});
    loseTheLink();
    // Taking the award on the new link shows that he knows the result, although nothing followed
    // his question on the old one.
    send(2004, Int16(firstStage));
    logIn();
    EXPECT_THAT(reports(), testing::IsEmpty());
}

// Or a link that is lost just then would leave it untold.
TEST_F(LeftBattles, WhatAKillBringsIsToldWithItsResult) {
    // For each shared boss: its scene, the request for its state, the request for a fight and the
    // question about the result.
    const struct { int scene, ask, fight, result; } bosses[] = {{16006, 2401, 2402, 2403}, {16013, 1156, 1157, 1158}};
    constexpr int rewards = 1299;
    std::vector<int> told;
    for (const int answer : {2403, 1158, rewards})
        socket.addCmdListener(answer, {this, [&told, answer] { told.push_back(answer); }});
    // Both bosses are met before the clock moves on, so that they have lost nearly all their
    // health when the fights begin.
    for (const auto& boss : bosses)
        send(boss.ask);
    moveClock(bossesLastBreath);
    for (const auto& boss : bosses) {
        send(boss.fight, Int32(1));
        enterAndPlay(boss.scene);
        // Only what the question itself sets off may be counted, not what the fight has sent
        // before.
        told.clear();
        send(boss.result, Int32(1));
        // The list of rewards has to come first and the result last, in answer to the same
        // question.
        EXPECT_THAT(told, testing::ElementsAre(rewards, boss.result)) << "or their list would cover it";
    }
}

TEST_F(LeftBattles, AFloorThatWasFoughtAndThenExploredPaysOnce) {
    constexpr int start = 1;
    connectTo(Realm::level18);
    const int floor = session().state()["emblemTower"]["floor"].toInt();
    // The fight on the account's current floor is prepared and won but not yet paid when the
    // exploration starts.
    enter(towers::emblemFloor(floor)->scendId);
    ASSERT_TRUE(runs::last(session())->won);
    send(2016, Int8(start));
    const auto explored = session().state()["emblemTower"]["exploration"];
    ASSERT_FALSE(explored.array().empty());
    // The open fight has to be settled first, which moves the account up by one floor. Otherwise
    // the exploration would begin on the floor just won and pay it again.
    EXPECT_EQ(explored.array().front()["a_floor"].toInt(), floor + 1);
}

TEST_F(LeftBattles, AServerThatStartsAgainGoesOnWithTheFight) {
    std::vector<SCMD2100> rounds;
    std::optional<SCMD2003> result;
    socket.addCmdListener(2100, {this, [&](const SCMD2100& record) { rounds.push_back(record); }});
    socket.addCmdListener(2003, {this, [&](const SCMD2003& record) { result = record; }});
    // Both what the server remembers and the link are gone; only the account survives.
    const auto restart = [this] {
        game.world.memories.clear();
        loseTheLink();
    };
    enter(5);
    const int fight = runs::last(session())->handBattle()->id();
    restart();
    // Takes up the battle by its id on the new link and fetches the opening, which is the first
    // record.
    send(2100, CCMD2100{SCMD2100::HAND, fight, 0});
    ASSERT_EQ(rounds.size(), 1u);
    while (rounds.back().k_next_turn.value != SCMD2100::NO_NEXT_TURN) {
        restart();
        const std::size_t before = rounds.size();
        send(2101, CCMD2101{fight, {}});
        // Exactly one record must answer each order. The assertion also ends the loop if none
        // comes, as it would otherwise repeat the same order for ever.
        ASSERT_EQ(rounds.size(), before + 1);
        // The opening is turn 0, so with one record received the next must be turn 1. A battle
        // that began anew after the restart would repeat a number.
        EXPECT_EQ(rounds.back().j_turn.value, static_cast<int>(before));
    }
    restart();
    send(2003, CCMD2003{5});
    // The result asked for after yet another restart must agree with what the last round said.
    EXPECT_EQ(result.value().b_isWin.value, rounds.back().e_isWin.value);
}

TEST_F(LeftBattles, WhoAsksHowAFightWentThatTheServerHasLostMayLeaveIt) {
    int refusals = 0;
    socket.addCmdListener(9002, {this, [&refusals](const SCMD9002&) { ++refusals; }});
    // Questions about fights that this account has never begun, one for each kind of result.
    const std::pair<int, Message> questions[] = {
        {2003, CCMD2003{14001}}, {1903, Int32(77)}, {2403, Int32(1)}, {1158, Int32(1)}, {2205, Int32(1)}};
    for (const auto& [cmd, question] : questions) {
        SCOPED_TRACE(cmd);
        const int before = refusals;
        send(cmd, question);
        // Exactly one refusal is due for each: silence would leave the client waiting in the
        // scene.
        EXPECT_EQ(refusals, before + 1);
    }
}

// The client shows the treasure when its player has seen the end.
TEST_F(LeftBattles, AHuntPaysWhenItIsDecidedAndNeedsNoLetter) {
    constexpr int hunt = 16018, map = 1;
    int treasures = 0;
    socket.addCmdListener(1299, {this, [&treasures] { ++treasures; }});
    bag::give(session(), MysMgr::mapItem(map));
    send(5401, Int8(map));
    // With a single point of health left, the coming fight is sure to decide the hunt.
    session().state().edit("treasureHunt").set("health", 1);
    send(5402);
    // Measured after the map has been used, so the difference is the treasure alone.
    const int before = belongings();
    enterAndPlay(hunt);
    const int after = belongings();
    EXPECT_GT(after, before);
    leave();
    logIn();
    EXPECT_EQ(belongings(), after);
    // The treasure is announced once, in spite of leaving and logging in again, and this takes the
    // place of a letter.
    EXPECT_EQ(treasures, 1);
    EXPECT_THAT(reports(), testing::IsEmpty());
}

// A plunder's result follows its player home.
TEST_F(LeftBattles, APlunderIsStillAskedAbout) {
    constexpr int jory = 700016, plunder = 4001;
    int results = 0;
    socket.addCmdListener(1903, {this, [&results] { ++results; }});
    const int before = belongings();
    send(1902, jory);
    enterAndPlay(plunder);
    leave();
    EXPECT_NE(belongings(), before);
    // He asks by the number of the report and not by the scene, so the question still works after
    // he has left.
    send(1903, session().state()["plunder"]["report"].toInt());
    enter(firstStage); // pushed into it, he asks and enters in the same moment
    // The next battle begins right behind the question, yet the result must have been answered,
    // and so no letter is due.
    EXPECT_EQ(results, 1);
    EXPECT_THAT(reports(), testing::IsEmpty());
}

TEST_F(LeftBattles, AReportTellsAllThatTheResultWouldHaveTold) {
    constexpr int jory = 700016, byHand = 35, vaultFloor = 9024;
    const auto strengthenTheBoss = [this] {
        SCMD2207Node boss;
        assignValue(FieldRef::of(boss), session().state()["discoveredBosses"]["found"].array().front());
        // More health than one fight can take, so the boss survives and the report has to name the
        // damage instead of a victory.
        boss.c_power = boss.d_totalPower = 1'000'000;
        session().state().edit("discoveredBosses").set("found", Value::Array{toValue(boss)});
        send(2204, Int32(boss.a_bossId));
    };
    // The texts are compared letter by letter, so a change to heroes, skills, monsters or rewards
    // shows up in the figures. Some follow from others: 337284 damage to the boss brings a tenth
    // of it in gold, 33728. The cases share one account and run in this order, so a new one may
    // shift those behind it.
    const struct {
        const char* name;
        int scene;
        std::function<void()> grant;
        const char *title, *text;
    } cases[] = {
        {"a stage that ends by hand", byHand, [] {}, "The Last Curtain: victory",
         "Your heroes have won against Cinderjaw.\n\nWhat it has brought:\n+18339 gold\n+33175 team experience\n"
         "+2 Ember Bow\n+1 Dragon Fire\n+8175 hero experience\n"
         "Queen Isolde reaches level 94\nZephyr reaches level 93"},
        {"a plunder", 4001, [this] { send(1902, jory); }, "Plunder: victory",
         "Your heroes have won against Jory.\n\nWhat it has brought:\n+2300 gold\n+180 team experience\n+2 "
         "trophies"},
        {"a boss that survives", 16005, strengthenTheBoss, "Found Boss: 337284 damage",
         "Your heroes have wounded Day Crower. It waits for you under \"Bosses\".\n\nWhat it has brought:\n+33728 "
         "gold"},
        {"a raid", 16006, [this] { send(2402, Int32(1)); }, "Raid: 340292 damage",
         "Your heroes have wounded Leviathan. It waits for you under \"Raid\".\n\nWhat it has brought:\n+34029 gold\n"
         "+340292 merit"},
        {"a team battle", 19001,
         [this] {
             send(5501);
             send(5507);
             pass(10'000);
         },
         "Team Battle: defeat", "Your heroes have lost against Seraphine.\n\nWhat it has brought:\n+30 medal points"},
        {"a floor of the boss tower", 17001, [this] { send(5302, CCMD5302{5}); }, "Rune Tower: victory",
         "Your heroes have won against Ironhorn.\n\nWhat it has brought:\n+1 Tide Rune II\n+1 star"},
        {"a floor of the emblem tower", vaultFloor, [] {}, "Emblem Vault, Gold 4: victory",
         "Your heroes have won against Ember Imp.\n\nWhat it has brought:\n+3388 gold\n+2420 team experience\n"
         "+1 Lily Crest\n+135 emblem points\n+2420 hero experience"},
    };
    std::string banner;
    // A login also announces the report in a banner, which must carry the same title as the
    // letter.
    socket.addCmdListener(4301, {this, [&banner](const SCMD4301& push) { banner = push.c_content; }});
    for (const auto& each : cases) {
        SCOPED_TRACE(each.name);
        each.grant();
        enterAndPlay(each.scene);
        // He comes back without having asked for the result, which is what makes the server write
        // the letter.
        logIn();
        const SCMD1400Mail letter = reports().front();
        EXPECT_EQ(letter.d_title, each.title);
        EXPECT_EQ(letter.e_content, each.text);
        EXPECT_EQ(banner, each.title);
    }
}

TEST_F(LeftBattles, AReportNamesHeroesAndRivalsAsTheClientDoes) {
    send(4903, CCMD4903{1});
    enterAndPlay(12001);
    send(2202, Int8(0));
    EXPECT_THAT(reports().front().e_content, testing::HasSubstr("against Ember Rival."));

    enterAndPlay(5010);
    send(2202, Int8(0));
    EXPECT_EQ(reports().front().d_title, "Boss trial, Gnasher: victory");

    constexpr int lastStage = 35, runBeforeALuckyOne = 5;
    // What a run brings by chance depends on its number, so setting the count makes the next run
    // one in which a hero joins.
    session().state().set("runCount", runBeforeALuckyOne);
    enterAndPlay(lastStage);
    logIn();
    EXPECT_THAT(reports().front().e_content, testing::HasSubstr("Old Cinder joins you"));

    // The heroes of this account are still low enough for a few stages to raise a level.
    connectTo(Realm::level18);
    // Entering the next stage closes the one before, which writes its letter; the last is closed
    // by leaving.
    for (const int stage : {firstStage, handStage - 1, handStage - 1})
        enterAndPlay(stage);
    send(2202, Int8(0));
    // The level may be reached in any of the fights, so the letters are searched together.
    std::string all;
    for (const SCMD1400Mail& letter : reports())
        all += letter.e_content;
    EXPECT_THAT(all, testing::HasSubstr("Guard Rowan reaches level"));
}

TEST_F(LeftBattles, ReportsPushOutNoOtherLetters) {
    const auto count = [this](int type) {
        return std::ranges::count_if(session().state()["mail"]["letters"].array(),
                                     [type](const Value& letter) { return letter["c_type"].toInt() == type; });
    };
    const auto notices = count(MailType::NOTICE);
    // Ten fights more than the mailbox keeps reports of, so the oldest ten must go.
    for (int fights = 0; fights < 60; ++fights) {
        enterAndPlay(firstStage);
        leave();
    }
    EXPECT_EQ(count(MailType::BATTLEINFO), 50);
    // The limit holds for reports alone: the notices from before must still be there in the same
    // number.
    EXPECT_EQ(count(MailType::NOTICE), notices);
    EXPECT_THAT(reports(), testing::SizeIs(50)) << "the newest";
}

// His question may come late, and he is in another fight by then.
TEST_F(LeftBattles, AQuestionAboutOneFightEndsNoOther) {
    int results = 0;
    socket.addCmdListener(2003, {this, [&results](const SCMD2003&) { ++results; }});
    // Turns from the raid to the first stage, so questions about the raid now come too late.
    send(2402, Int32(1));
    enter(16006);
    enter(firstStage);
    // These name other kinds of fight than the one he is in. Answering with the stage's result
    // would end it for him before he has seen it.
    for (const int cmd : {2403, 1158, 2205})
        send(cmd, Int32(1));
    EXPECT_EQ(results, 0);
    // The stage's own question still gets its answer, once, which shows that the others have not
    // used it up.
    send(2003, CCMD2003{firstStage});
    EXPECT_EQ(results, 1);
}

} // namespace
