// What every feature's rules stand on: realms, days, dice, the cast and the shared payments.
#include "net/records/economy.h"
#include "net/records/login.h"
#include "net/records/run.h"
#include "net/records/tasks.h"
#include "practice/cast.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "practice/rules/rewards.h"
#include "practice/rules/vip.h"
#include "support/PracticeTest.h"

#include <gmock/gmock.h>

#include <set>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int buyEnergy = 2503, askPurse = 2500, ironOre = 3001, bramble = 101;

// Global because the three handlers below are made once, outside any test; the fixture empties it
// before each test.
std::vector<std::string> heard;
const OnNewDay noteDay([](Session&) { heard.push_back("day"); });
const OnSuccess noteSuccess([](Session&, const Request& request) {
    if (request.cmd == buyEnergy)
        heard.push_back("bought");
});
const OnDiamondsPaid notePayment([](Session&, int diamonds) { heard.push_back("paid " + std::to_string(diamonds)); });

struct Tally {
    int wins = 0, losses = 0;
};
// Lists the fields by name, which lets Kept match them with those of the saved object.
BOOST_DESCRIBE_STRUCT(Tally, (), (wins, losses))

struct Page {
    std::string words;
};
BOOST_DESCRIBE_STRUCT(Page, (), (words))

struct Diary {
    std::string title;
    List<int> days;
    Page lastPage;
};
BOOST_DESCRIBE_STRUCT(Diary, (), (title, days, lastPage))

struct PracticeWorld : PracticeTest {
    PracticeWorld() {
        heard.clear();
        connectTo(Realm::level18);
    }

    void send(int cmd) {
        socket.sendMessage(cmd);
        game.settle();
    }
    Session& session() { return game.session(); }
    int paidTries() { return session().state()["alchemy"]["paidTries"].toInt(); }
};

TEST_F(PracticeWorld, TellsOfSuccessesAndPaymentsButNotOfRefusals) {
    // The payment is told while the purchase is being carried out, the success after it.
    send(buyEnergy);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("paid 50", "bought"));

    // Paying in gold goes through but is not told, as the handler is for diamonds alone.
    EXPECT_TRUE(purse::pay(session(), Currency::gold, 10));
    // Takes away exactly what is there, leaving 0 diamonds for the next purchase.
    purse::add(session(), Currency::diamonds, -purse::amount(session(), Currency::diamonds));
    send(buyEnergy);
    vip::countUse(session(), VIPTypeDefine::BUY_POWER_TYPE, 5);
    send(buyEnergy);
    EXPECT_THAT(heard, IsEmpty());
}

TEST_F(PracticeWorld, MidnightRenewsWhatIsDailyWhileOnePlays) {
    send(buyEnergy);
    session().state().edit("alchemy").set("paidTries", 7);
    EXPECT_TRUE(daily::use(session(), "wishes", 2));
    EXPECT_TRUE(daily::use(session(), "wishes", 2));
    heard.clear();

    // Stops one second before midnight: at 18:00:00 that is 86400 - 64800 - 1 = 21599 seconds on.
    // The third wish is still refused there, as both of the day's two are used.
    moveClock(worldClock::todayAt(24) - worldClock::now() - 1);
    EXPECT_FALSE(daily::use(session(), "wishes", 2));
    EXPECT_EQ(paidTries(), 7);
    EXPECT_THAT(heard, IsEmpty());

    const int diamonds = purse::amount(session(), Currency::diamonds);
    // The last second brings the new day without any request from the player.
    moveClock(1);
    EXPECT_THAT(heard, ElementsAre("day"));
    EXPECT_EQ(daily::count(session(), "wishes"), 0);
    EXPECT_EQ(paidTries(), 0);
    EXPECT_EQ(purse::amount(session(), Currency::diamonds), diamonds);
}

TEST_F(PracticeWorld, DaysAwayAreOneNewDayWhichWaitsForTheEndOfTheLogin) {
    send(askPurse);
    socket.close();
    game.settle();
    // Three midnights pass while nobody is connected, but a single "day" is expected.
    moveClock(3 * worldClock::day);
    connect();
    socket.sendMessage(100, CCMD100{.b_serverId = static_cast<int>(Realm::level18), .f_uid = "tester"});
    // The login takes several commands, and the new day must not break into it. It comes with the
    // first command afterwards, ahead of the purchase's own effects.
    send(101);
    EXPECT_THAT(heard, IsEmpty());
    send(buyEnergy);
    send(askPurse);
    EXPECT_THAT(heard, ElementsAre("day", "paid 50", "bought"));
}

TEST_F(PracticeWorld, TimesInAStateCountFromTheMakingOfTheAccount) {
    // The template is set before the account exists. "$now" and "$midnight" become numbers when
    // the account is made; "$nowhere" is no known sign and stays as text.
    game.world.startWith("times", Value::Array{"$now+600", "$now-5", "$midnight", "$nowhere"});
    connectTo(Realm::veteran);
    const int then = worldClock::now(), midnight = worldClock::todayAt(24);
    // The first look at the state makes the account and so fixes its times; the day that passes
    // next must not shift them.
    session().state();
    moveClock(worldClock::day);
    EXPECT_EQ(session().state()["times"], Value(Value::Array{then + 600, then - 5, midnight, "$nowhere"}));
}

TEST_F(PracticeWorld, AnActivityIsOpenUntilItIsEndedAndAgainTheNextDay) {
    constexpr int listed = 34, unlisted = 999;
    std::vector<int> pushedEnds;
    socket.addCmdListener(4201, {this, [&](const SCMD42Activity& one) { pushedEnds.push_back(one.b_endTime); }});
    send(askPurse);
    EXPECT_TRUE(activities::isOpen(session(), listed));
    EXPECT_FALSE(activities::isOpen(session(), unlisted));

    const int soon = worldClock::now() + 60;
    // Each of the three calls pushes the new end to the client: 0 for the ended one, the given
    // time for the one set, and 0 again once the unlisted one is restored, as it has no usual end
    // to go back to.
    activities::end(session(), listed);
    activities::set(session(), {.a_id = unlisted, .b_endTime = soon});
    EXPECT_FALSE(activities::isOpen(session(), listed));
    EXPECT_TRUE(activities::isOpen(session(), unlisted));
    activities::restore(session(), unlisted);
    EXPECT_FALSE(activities::isOpen(session(), unlisted));
    // Ending an activity holds for the day only, so the listed one is open again.
    moveClock(worldClock::day);
    EXPECT_TRUE(activities::isOpen(session(), listed));
    EXPECT_THAT(pushedEnds, ElementsAre(0, soon, 0));
}

TEST_F(PracticeWorld, EveryActivityKeepsItsEndForTheDay) {
    std::vector<int> ends;
    socket.addCmdListener(4200, {this, [&](const SCMD4200& list) {
                                     ends.clear();
                                     for (const SCMD42Activity& activity : list.a_activities)
                                         ends.push_back(activity.b_endTime);
                                 }});
    send(4200);
    const std::vector<int> toldFirst = ends;
    // An end reckoned from the moment of asking would move by an hour here.
    moveClock(worldClock::hour);
    send(4200);
    // Two empty lists would be equal too, so this makes the comparison mean something.
    EXPECT_FALSE(ends.empty());
    EXPECT_EQ(ends, toldFirst);
}

TEST_F(PracticeWorld, AKeptStructWritesBackOnlyWhatItChangedAndOutlivesItsOldFields) {
    game.world.startWith("tally", Value::Object{{"wins", 0}, {"losses", 7}});
    // The account has no losses, so Kept takes the 7 from the template. It has draws, which Tally
    // does not know and which must survive.
    session().state().set("tally", Value::Object{{"wins", 2}, {"draws", 1}});
    {
        Kept<Tally> outer(session(), "tally");
        ++outer.wins;
        // Both hold the same object. The inner one ends first and writes losses 8; the outer one
        // then writes wins 3 but not the 7 losses it read earlier, which would undo the inner
        // one's work.
        Kept<Tally> inner(session(), "tally");
        ++inner.losses;
    }
    // When a rule throws, the Kept is destroyed as the stack unwinds and must not write: the 99
    // may not appear in the JSON below.
    const auto failingRule = [&] {
        Kept<Tally> tally(session(), "tally");
        tally.wins = 99;
        throw std::runtime_error("half done");
    };
    EXPECT_THROW(failingRule(), std::runtime_error);
    EXPECT_EQ(session().state()["tally"].toJson(), R"({"wins":3,"draws":1,"losses":8})");

    // A template whose field is misspelt must fail loudly instead of leaving the struct's field
    // without a value.
    game.world.startWith("tally", Value::Object{{"wnis", 0}});
    EXPECT_THROW(Kept<Tally>(session(), "tally"), std::invalid_argument);
}

TEST_F(PracticeWorld, OnlyAKeptWithANameCanEmptyAList) {
    connectTo(Realm::level18);
    game.world.startWith("diary", Value::Object{{"title", "Spring"}});
    // A Kept without a name ends with its statement, so the 4 is saved at once.
    Kept<Diary>(session(), "diary").days.push_back(4);
    Kept<Diary>(session(), "diary").lastPage.words = "Rain";
    for (int reading = 0; reading < 2; ++reading) {
        // Copying from a temporary may move the list out of it and leave it empty just before it
        // is destroyed. Writing that back would lose the days, which the second reading would
        // reveal.
        const Diary diary = Kept<Diary>(session(), "diary");
        EXPECT_EQ(diary.title + diary.lastPage.words, "SpringRain");
        EXPECT_EQ(diary.days.size(), 1u);
    }
    {
        Kept<Diary> diary(session(), "diary");
        // Here the list is emptied on purpose in a named Kept, so the change must be saved at the
        // end of the block.
        diary.days.clear();
    }
    EXPECT_TRUE(Kept<Diary>(session(), "diary").days.empty());
}

TEST_F(PracticeWorld, PaysAListOfRewardsWholeOrNotAtAll) {
    connectTo(Realm::newPlayer);
    std::size_t shown = 0;
    socket.addCmdListener(1299, {this, [&](const SCMD1299& record) { shown += record.list.size(); }});
    const std::size_t heroCount = heroes::all(session()).size();

    // The second reward is of an unknown kind, so the first must not be given either: the ore
    // counted below is 5, not 6.
    EXPECT_THROW(rewards::give(session(), {{AwardType::item, ironOre, 1}, {99, 0, 1}}), std::invalid_argument);
    rewards::giveAndShow(session(), {{AwardType::item, ironOre, 5},
                                     {AwardType::hero, bramble, 2},
                                     {AwardType::arenaPoints, 0, 30},
                                     {AwardType::teamExperience, 0, 200}});
    game.settle();
    // One entry for each reward in the list, so the two heroes of the second are shown as one.
    EXPECT_EQ(shown, 4u);
    EXPECT_EQ(bag::count(session(), ironOre), 5);
    EXPECT_EQ(heroes::all(session()).size(), heroCount + 2);
    EXPECT_EQ(session().state()["currencies"]["k_arena_point"].toInt(), 30);
    EXPECT_EQ(session().state()["role"]["c_level"].toInt(), 2);
}

TEST_F(PracticeWorld, AnUpgradeTargetGivesTheHeroThatItPromises) {
    constexpr int fourHeroesOfLevel30 = 205, marina = 105;
    for (int count = 0; count < 4; ++count)
        heroes::add(session(), bramble, 30);
    socket.sendMessage(4005, Int16(fourHeroesOfLevel30));
    game.settle();
    // The new hero joins at the end of the list.
    EXPECT_EQ(heroes::all(session()).back().b_mercCfgId.value, marina);
}

TEST_F(PracticeWorld, WhoGotHeroesWithoutATemplateForUpgradeTargetsFindsThePromisedOnes) {
    constexpr int aChargeAward = 104, aFullCast = 205, aGreatCompany = 208, marina = 105, countVesper = 108;
    session().state().set("welfareAwards",
                          Value::Object{{"claimed", Value::Array{aChargeAward, aFullCast, aGreatCompany}}});
    // The two zeros are heroes without a template, with an ordinary one between them. The id of
    // the first marks where these three begin.
    const std::size_t before = heroes::addAll(session(), {0, bramble, 0}).front();
    send(4917);
    std::vector<int> given;
    for (const SCMD1500Info& hero : heroes::all(session()))
        if (hero.a_mercId >= before)
            given.push_back(hero.b_mercCfgId.value);
    // Both gaps are filled in place with promised heroes, and bramble in the middle stays as it
    // was.
    EXPECT_THAT(given, ElementsAre(countVesper, bramble, marina));
}

TEST_F(PracticeWorld, AnAccountKeepsItsShareOfALevelThatNeedsAnotherAmountNow) {
    constexpr int askRole = 101;
    const auto needed = session().state()["role"]["e_totalExp"].toInt64();
    SCMD101 role;
    socket.addCmdListener(askRole, {this, [&](const SCMD101& told) { role = told; }});
    // The saved level needed far more, then far less, than it needs now, and a quarter of it was
    // done each time. If 800 are needed now, 25 of an earlier 100 must become 200 of 800.
    for (const std::int64_t before : {needed * 20'000, needed / 8}) {
        session().state().edit("role").set("d_currExp", before / 4);
        session().state().edit("role").set("e_totalExp", before);
        send(askRole);
        EXPECT_EQ(role.e_totalExp, needed);
        // The margin is for rounding in the divisions.
        EXPECT_NEAR(role.d_currExp, needed / 4, 10);
    }
}

TEST_F(PracticeWorld, OnlyFineGearCountsForItsTask) {
    constexpr int plainSword = 1001, fineSword = 1002;
    // Set before the new player connects, so that the account starts with this task at 0.
    game.world.startWith("task", Value::Object{{"id", 1}, {"progress", 0}});
    connectTo(Realm::newPlayer);
    bag::give(session(), plainSword);
    bag::give(session(), fineSword, 2);
    send(askPurse);
    // The two fine swords count one each, the plain one not at all.
    EXPECT_EQ(session().state()["task"]["progress"].toInt(), 2);
}

TEST_F(PracticeWorld, AStageTeachesAtOnceWhatItsTaskWouldTeachLater) {
    constexpr int lanternMarsh = 14, itsTask = 14, taughtByTheTask = 10'000;
    std::vector<int> taught, heroesTaught, levels;
    socket.addCmdListener(2003, {this, [&](const SCMD2003& result) {
                                     taught.push_back(result.p_role_exp);
                                     heroesTaught.push_back(result.h1_exp);
                                 }});
    socket.addCmdListener(103, {this, [&](const SCMD103& role) { levels.push_back(role.a_level.value); }});
    // Plays the stage once from start to finish. The energy is added first so that lack of it
    // cannot stop either round.
    const auto clear = [&] {
        purse::add(session(), Currency::energy, 100);
        socket.sendMessage(2000, CCMD20000{lanternMarsh, 1});
        socket.sendMessage(2003, CCMD2003{lanternMarsh});
        socket.sendMessage(2004, Int16(lanternMarsh));
        game.settle();
    };
    // The lambda is called on the spot and hands over a changed copy of the captain; the change
    // takes effect through heroes::change.
    heroes::change(session(), [&] {
        SCMD1500Info captain = heroes::find(session(), 1).value();
        captain.c_lv = 90;
        return captain;
    }());
    // With the task open, the first clearing brings its 10,000 on top of the stage's own
    // experience; the second brings the stage's alone. The difference between the two is therefore
    // the task's share.
    session().state().set("task", Value::Object{{"id", itsTask}, {"progress", 0}});
    clear();
    clear();
    ASSERT_EQ(taught.size(), 2u);
    EXPECT_NEAR(taught[0] - taught[1], taughtByTheTask, 500); // the loot differs
    EXPECT_NEAR(heroesTaught[0], heroesTaught[1], 500);
    EXPECT_EQ(levels.size(), 2u) << "each award raises the level once";

    // Kept from before the task's reward is taken, for the comparison at the end.
    const Value role = session().state()["role"];
    socket.sendMessage(1701, CCMD1701{itsTask});
    game.settle();
    EXPECT_NE(session().state()["task"]["id"].toInt(), itsTask);
    // The reward moves the player on to another task but adds no experience, since the stage has
    // already given it.
    EXPECT_EQ(session().state()["role"]["d_currExp"].toInt(), role["d_currExp"].toInt());
}

TEST_F(PracticeWorld, APurseNeverOverflowsItsRecord) {
    SCMD2500 told;
    socket.addCmdListener(askPurse, {this, [&](const SCMD2500& record) { told = record; }});
    // More than the 16 bits of the energy field can hold, so 32767 is to be told.
    purse::add(session(), Currency::energy, 40'000);
    // Comes on top of the gold already there, and the sum must stop at INT32_MAX although the
    // field is unsigned.
    purse::add(session(), Currency::gold, INT32_MAX);
    // A purse does not go below 0; a negative amount would turn into a huge one in the unsigned
    // field.
    purse::add(session(), Currency::crystals, INT32_MIN);
    purse::add(session(), Currency::towerStars, 3);
    send(askPurse);
    EXPECT_EQ(std::tuple(told.a_power.value, told.b_gold, told.c_crystal, told.l_signTower_star),
              std::tuple(INT16_MAX, unsigned{INT32_MAX}, 0u, 3u));
}

TEST_F(PracticeWorld, ARemovedHeroLeavesItsGearInTheBagAndItsIdUnused) {
    const unsigned id = heroes::add(session(), bramble);
    // This is a copy: the level of 9 reaches the account only through heroes::change, which finds
    // the hero by its id.
    SCMD1500Info hero = heroes::find(session(), id).value();
    hero.c_lv = 9;
    heroes::change(session(), hero);
    EXPECT_EQ(heroes::find(session(), id)->c_lv.value, 9);

    constexpr int spareBlades = 7;
    socket.sendMessage(1203, CCMD1203{id, spareBlades, 0});
    game.settle();
    // Makes sure that the gear was really put on, or the check after the removal would prove
    // nothing.
    ASSERT_EQ(bag::wornBy(session(), static_cast<int>(id)).size(), 1u);
    heroes::remove(session(), {id});
    EXPECT_FALSE(heroes::find(session(), id));
    EXPECT_THAT(bag::wornBy(session(), static_cast<int>(id)), IsEmpty());
    // A reused id would make whatever still refers to the old hero mean the new one.
    EXPECT_NE(heroes::add(session(), bramble), id);
}

TEST_F(PracticeWorld, EachAccountHasDiceOfItsOwnWhichFallAlikeInEveryRun) {
    const std::uint64_t first = Dice::of(session()).next();
    EXPECT_NE(Dice::of(session()).next(), first);
    connectTo(Realm::level18, "other");
    EXPECT_NE(Dice::of(session()).next(), first);
    // With the accounts gone, the same name in the same realm is made anew and must roll the same
    // first number again.
    game.world.accounts.clear();
    connectTo(Realm::level18);
    EXPECT_EQ(Dice::of(session()).next(), first);
}

TEST(PracticeDice, FollowThePublishedSequenceAndTheirWeights) {
    Dice dice(1234567);
    // The first two numbers of SplitMix64 for this seed. A change to the generator shows up here.
    EXPECT_EQ(dice.next(), 6457827717110365317u);
    EXPECT_EQ(dice.next(), 3203168211198807973u);

    int drawn[3] = {};
    std::set<int> faces;
    for (int roll = 0; roll < 4000; ++roll) {
        // The weights add up to 4, so of 4000 rolls about 1000 fall to the first, none to the
        // second and the rest to the third. The seed is fixed, so the counts are the same in every
        // run.
        ++drawn[dice.weighted({1, 0, 3})];
        // Both bounds can be rolled, which is why -1 and 2 are among the faces expected below.
        faces.insert(dice.between(-1, 2));
    }
    EXPECT_NEAR(drawn[0], 1000, 100);
    EXPECT_EQ(drawn[1], 0);
    EXPECT_THAT(faces, ElementsAre(-1, 0, 1, 2));
    EXPECT_THROW(dice.pick(std::vector<int>{}), std::invalid_argument);
}

TEST_F(PracticeWorld, NobodySharesANameOrTheLastSixDigitsOfAnId) {
    std::set<int> ids;
    std::set<std::string> names;
    for (const Realm realm : {Realm::newPlayer, Realm::level18, Realm::veteran}) {
        // insert reports false for a number already in the set. Only the remainder counts: 1234567
        // and 5234567 would clash as 234567.
        EXPECT_TRUE(ids.insert(game.world.startOf(realm, "userId").toInt() % 1'000'000).second);
        // Not checked here, so the realms may share a name among themselves; the players of the
        // cast may not take any of these.
        names.insert(game.world.startOf(realm, "role")["a_userName"].toText());
    }
    ASSERT_GE(cast::players().size(), 20u);
    for (const cast::Player& player : cast::players()) {
        EXPECT_TRUE(ids.insert(player.id % 1'000'000).second) << player.name;
        EXPECT_TRUE(names.insert(player.name).second) << player.name;
        EXPECT_FALSE(player.team.empty()) << player.name;
        // A post other than 0 and a guild that exists go together: neither may occur without the
        // other.
        EXPECT_EQ(cast::findGuild(player.guild) != nullptr, player.post != 0) << player.name;
    }
    // The cast must be listed from the highest level down.
    EXPECT_TRUE(std::ranges::is_sorted(cast::players(), std::greater(), &cast::Player::level));

    constexpr int leader = 5;
    // Every guild has exactly one leader among the cast, except the veterans' guild, which must
    // have none there.
    for (const cast::Guild& guild : cast::guilds())
        EXPECT_EQ(std::ranges::count(cast::membersOf(guild.id), leader, &cast::Player::post),
                  guild.id == cast::veteransGuild ? 0 : 1)
            << guild.name;
}

} // namespace
