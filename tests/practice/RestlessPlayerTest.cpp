// A player who does anything at any moment, while links and servers end around him. Whatever he does, each fight that
// has begun is paid once and told once, by its result or by a letter. CORVALLIN_ROUNDS lets more players play, from
// --gtest_random_seed on.
#include "battle/run/SceneType.h"
#include "net/records/arena.h"
#include "net/records/bossTower.h"
#include "net/records/heroHall.h"
#include "practice/rules/items.h"
#include "practice/stageTables.h"
#include "raids/hunt/MysMgr.h"
#include "support/FightClient.h"
#include "support/PracticeTest.h"

#include <algorithm>
#include <random>

namespace {

using enum FightClient::Loss;

constexpr int jory = 700016, rankBelow = 13, easyStage = 1;

// The weight is the number of times a deed is put among the habits from which a story is drawn.
struct Deed {
    int weight;
    const char* name;
    void (*perform)(FightClient&);
};

// The weights add up to 136, so a drawn deed is "sees the end" 20 times in 136 and "sleeps" once.
// A deed that is added, moved or given another weight changes the story that belongs to each
// player number, and a number noted from an earlier failure then plays something else.
const Deed deeds[] = {
    {3, "enters a stage", [](FightClient& client) { client.enterStage(24); }},
    {1, "enters a stage and turns back at once", [](FightClient& client) { client.enterAndTurnBack(24); }},
    {3, "enters a stage that ends by hand", [](FightClient& client) { client.enterStage(35); }},
    {2, "enters a maze", [](FightClient& client) { client.enterStage(26); }},
    {2, "enters the boss trial", [](FightClient& client) { client.enterStage(5010); }},
    {3, "enters the emblem tower", [](FightClient& client) { client.enterEmblemTower(); }},
    {3, "enters the gem tower", [](FightClient& client) { client.enterGemTower(); }},
    {3, "enters the boss tower", [](FightClient& client) { client.askForAFight(5302, CCMD5302{5}); }},
    {3, "enters the hall", [](FightClient& client) { client.askForAFight(4903, CCMD4903{2}); }},
    {3, "enters the arena", [](FightClient& client) { client.askForAFight(5105, CCMD5105(rankBelow, 1)); }},
    {3, "plunders", [](FightClient& client) { client.askForAFight(1902, jory); }},
    {3, "attacks a boss that he has found", [](FightClient& client) { client.attackFoundBoss(); }},
    {3, "attacks the world boss", [](FightClient& client) { client.askForAFight(2402, Int32(1)); }},
    {3, "attacks the guild's boss", [](FightClient& client) { client.askForAFight(1157, Int32(1)); }},

    {2, "challenges a champion", [](FightClient& client) { client.askForAFight(2805, {}); }},
    {2, "hunts for a treasure", [](FightClient& client) { client.hunt(); }},
    {2, "fights for the guild", [](FightClient& client) { client.fightForTheGuild(); }},
    {2, "fights in a team", [](FightClient& client) { client.fightInATeam(); }},
    {2, "gets ready in a room of the hall", [](FightClient& client) { client.getReadyInAHallRoom(); }},

    {6, "fights a round by hand", [](FightClient& client) { client.fightARound(); }},
    {20, "sees the end", [](FightClient& client) { client.seeTheEnd(); }},
    {15, "takes the award", [](FightClient& client) { client.takeAward(); }},
    {12, "leaves", [](FightClient& client) { client.leave(); }},
    {6, "explores the emblem tower", [](FightClient& client) { client.explore(); }},

    {3, "sweeps a stage", [](FightClient& client) { client.sweep(); }},
    {2, "changes his team", [](FightClient& client) { client.changeTheTeam(); }},

    {6, "waits a moment", [](FightClient& client) { client.pass(5); }},
    {3, "waits for minutes", [](FightClient& client) { client.pass(300); }},
    {2, "puts the phone away", [](FightClient& client) { client.putThePhoneAway(300); }},
    {1, "sleeps", [](FightClient& client) { client.sleep(); }},
    {3, "logs out and in", [](FightClient& client) { client.logOutAndIn(); }},
    {3, "loses the next answers with the link", [](FightClient& client) { client.beginToLose(ofAnswers); }},
    {3, "loses the next requests with the link", [](FightClient& client) { client.beginToLose(ofRequests); }},
    {3, "loses the next answers with the server", [](FightClient& client) { client.beginToLose(ofTheServer); }},
};

using Story = std::vector<const Deed*>;

// The player's number is the seed, so the same number gives the same story as long as the table
// stays as it is. A story has 60 to 199 deeds. The dice are used with a plain remainder, whose
// result doesn't depend on the standard library, as that of its distributions may.
Story storyOf(int player) {
    std::vector<const Deed*> habits;
    for (const Deed& deed : deeds)
        habits.insert(habits.end(), deed.weight, &deed);
    std::mt19937 dice(player);
    Story story(60 + dice() % 140);
    for (const Deed*& deed : story)
        deed = habits[dice() % habits.size()];
    return story;
}

// Each name must stand in the table letter for letter, since the result of the search is used at
// once, without a look at whether anything was found.
Story storyOf(const std::vector<std::string_view>& names) {
    Story story;
    for (const std::string_view name : names)
        story.push_back(&*std::ranges::find(deeds, name, &Deed::name));
    return story;
}

// The names come out quoted and with commas, so a shortened story can be put into the list of
// short stories as it is.
std::string tell(const Story& story) {
    std::string text;
    for (const Deed* deed : story)
        text += std::string("  \"") + deed->name + "\",\n";
    return text;
}

// A story is played by faultsAfter on a fresh account, and the books of the client are then
// compared with what the account owns. The faults come back as text, and empty text means that
// there are none. The tests and the shortening both rest on this one answer.
struct RestlessPlayer : PracticeTest {
    RestlessPlayer() {
        game.world.startWith("emblemTower", game.world.initialState["emblemTower"]); // all floors are before him
    }

    // Empty when he has got all that he has earned, and heard of it.
    std::string faultsAfter(const Story& story) {
        // Accounts, memories, requests and clock go back to the start, so the outcome depends on
        // the story alone. The shortening needs this, as it plays many variants one after another
        // within the same test.
        game.world.accounts.clear();
        game.world.memories.clear();
        game.requests.clear();
        clock->setWallTime(firstDay);
        FightClient client(game, *clock);
        // The gifts must come before the count of what he owns, or they would look like something
        // got without being earned.
        prepare(game.session());
        game.settle();
        const Winnings before = client.owned();

        for (const Deed* deed : story) {
            // Asked before the deed, so a loss lasts for the deed that follows the one that begins
            // it. In "loses the next answers with the server", "leaves", the first finds false and
            // leaves the link failing; the second finds true, acts in the middle of the loss, and
            // the link is brought back after it.
            const bool isLosing = client.isLosing();
            client.pass(1);
            deed->perform(client);
            if (isLosing)
                client.bringTheLinkBack();
        }
        settleDown(client);
        return untold(client) + unpaid(client, before);
    }

    // Without his gear a battle by hand lasts more than a round.
    static void prepare(Session& session) {
        // These gifts are the stock from which a story of up to 199 deeds takes its hunts and its
        // entries.
        bag::give(session, MysMgr::mapItem(1), 100);
        Value& account = session.state();
        account.edit("currencies").set("a_power", 30'000);
        for (Value& item : account.edit("bag").editArray())
            item.set("c_role_id", 0);
    }

    // What has waited for its time, for a login, for the next fight or for his attention has come then.
    static void settleDown(FightClient& client) {
        // The link comes first: on a failing one the steps below would be lost too, and would be
        // reported as faults of the story.
        if (client.isLosing())
            client.bringTheLinkBack();
        client.leave();
        client.pass(600);
        client.logOutAndIn();
        client.pass(60);
        // This stage is a fight like the others and goes into the same books, so it must also be
        // paid once and told once.
        client.enterStage(easyStage);
        client.pass(600);
        client.takeAward();
        client.ask(2800);
    }

    static std::string untold(FightClient& client) {
        std::string faults;
        // Looking a scene up adds it with no fights when it isn't there. Without this a scene that
        // was told but never begun would be missing from the loop below, and its "0 begun, 1 told"
        // would go unreported.
        for (const auto& [scene, times] : client.told)
            client.begun[scene];
        // Scenes of the type MYS are left out of this comparison of counts; their prizes are still
        // compared in unpaid.
        for (const auto& [scene, fights] : client.begun)
            if (const int begun = static_cast<int>(fights.size()), told = client.told[scene];
                begun != told && stageTables::copy(scene)->type != SceneType::MYS)
                faults += stageTables::copy(scene)->name + ": " + std::to_string(begun) + " begun, " +
                          std::to_string(told) + " told\n";
        for (const std::string& report : client.oddReports)
            faults += "told of no fight: " + report + '\n';
        for (const std::string& stage : client.unanswered)
            faults += stage + ": he asked how it went, and heard nothing\n";
        return faults;
    }

    // What he should have is what came from elsewhere plus the prize of each fight that has begun,
    // added once. With 100 before, 30 earned and 160 now the report says 30 earned, 60 got, so a
    // prize paid twice shows as clearly as one that is missing.
    static std::string unpaid(const FightClient& client, const Winnings& before) {
        Winnings earned = client.besides;
        for (const auto& [scene, fights] : client.begun)
            for (const auto& [number, prize] : fights)
                for (const auto& [name, amount] : prize)
                    earned[name] += amount;
        std::string faults;
        // A name without any earnings is looked up as 0, so a gain out of nowhere is a fault too.
        // What he owned before must hold the same names as what he owns now, as at() throws for
        // one that is absent.
        for (const auto& [name, amount] : client.owned())
            if (const int got = amount - before.at(name); got != earned[name])
                faults += name + ": " + std::to_string(earned[name]) + " earned, " + std::to_string(got) + " got\n";
        return faults;
    }

    // Leaves out whatever the fault doesn't need.
    Story shortened(Story story) {
        // Pieces of half the story are left out first, then quarters, down to single deeds: a
        // story of 8 tries lengths 4, 2 and 1. If the fault is gone without a piece, the piece
        // stays and the search moves past it. If a fault remains, the piece is dropped and the
        // place is kept, because the next deeds have moved up into it. Whichever fault remains
        // will do, so the short story may show another one than the long story did.
        for (std::size_t length = story.size() / 2; length > 0; length /= 2)
            for (std::size_t from = 0; from < story.size();) {
                Story rest = story;
                // The last piece may be shorter than the length, and the minimum keeps its end
                // inside the story.
                rest.erase(rest.begin() + from, rest.begin() + std::min(from + length, rest.size()));
                if (faultsAfter(rest).empty())
                    from += length;
                else
                    story = rest;
            }
        return story;
    }

    // Taken when the fixture is made, before a story moves the clock, so that each one can begin
    // at the same time.
    const Millis firstDay = clock->wallTime();
};

// Each has gone wrong once. A deed takes a second, also when it comes to nothing.
TEST_F(RestlessPlayer, IsPaidAndToldOnceInEveryShortStory) {
    // A new story belongs here once a long one has failed and been shortened. The names are looked
    // up when the test runs, so a deed that is renamed in the table has to be renamed here as
    // well.
    const std::vector<std::string_view> stories[] = {
        {"enters the arena", "leaves", "enters a stage"},
        {"enters a stage and turns back at once", "enters the boss trial"},
        {"enters the hall", "logs out and in"},
        {"enters the boss tower", "puts the phone away"},
        {"plunders", "logs out and in"},
        {"attacks the world boss", "leaves"},
        {"attacks the guild's boss", "leaves"},
        {"enters a stage that ends by hand"},
        {"enters a stage that ends by hand", "loses the next answers with the server", "leaves", "enters a maze"},
        {"enters the gem tower", "loses the next answers with the server", "leaves"},
        {"enters the gem tower", "loses the next answers with the server", "waits a moment", "sees the end"},
        {"loses the next answers with the server", "enters the boss trial"},
        {"enters the emblem tower", "leaves", "explores the emblem tower", "waits for minutes",
         "explores the emblem tower"},
        {"enters the arena", "fights a round by hand", "fights a round by hand", "fights a round by hand",
         "loses the next answers with the server", "logs out and in"},
        {"enters a stage", "sleeps", "loses the next answers with the link", "sees the end", "takes the award",
         "loses the next answers with the server", "enters the gem tower"},
        {"attacks the guild's boss", "logs out and in", "hunts for a treasure", "puts the phone away"},
        {"gets ready in a room of the hall", "waits a moment", "enters a maze", "sees the end"},
        {"gets ready in a room of the hall", "enters the emblem tower", "sees the end", "enters the hall",
         "sees the end"},
        {"sweeps a stage", "loses the next answers with the link", "sees the end", "sweeps a stage"},
    };
    for (const auto& names : stories) {
        const Story story = storyOf(names);
        EXPECT_EQ(faultsAfter(story), "") << tell(story);
    }
}

TEST_F(RestlessPlayer, IsPaidAndToldOnceWhateverHeDoes) {
    const char* asked = std::getenv("CORVALLIN_ROUNDS");
    // The numbers follow one another from the seed: with seed 100 and 3 rounds the players 100,
    // 101 and 102 play. One who failed is played again alone with his number as the seed and 1
    // round.
    const int first = GTEST_FLAG_GET(random_seed), players = asked ? std::stoi(asked) : 5;
    for (int player = first; player < first + players; ++player) {
        Story story = storyOf(player);
        if (faultsAfter(story).empty())
            continue;
        // The faults are worked out once more for the message, since they have to belong to the
        // shortened story that is printed with them.
        story = shortened(story);
        ADD_FAILURE() << "player " << player << ":\n" << tell(story) << faultsAfter(story);
    }
}

} // namespace
