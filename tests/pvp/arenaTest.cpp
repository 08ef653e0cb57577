/*
 * Checks the arena twice over: first the bare rules for closing hours, prices, waits and searches,
 * then its pages as a player meets them. The page tests log in to a simulated game, open a tab,
 * push server messages with push(), tap buttons, and compare the text on screen with the requests
 * that went out. ArenaManager is a shared instance that the pushed messages change and the pages
 * read, so the order of pushes, taps and clock moves is part of each case. Where a test needs a
 * rest, a rank or a ranking of its own, it pushes that first and overrides what the login brought.
 */
#include "support/PvpWalk.h"
#include "support/quietServer.h"

#include "core/color/Color.h"
#include "core/display/overlays.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "items/economy/EconomyManager.h"
#include "net/records/items.h"
#include "pages/ContentPopDic.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pvp/arena/ArenaManager.h"
#include "pvp/arena/arenaRules.h"
#include "pvp/arena/arenaTexts.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <climits>

using testing::AllOf, testing::AnyOf, testing::Contains, testing::ElementsAre, testing::Not, testing::Pair;
using testing::StartsWith;

namespace {

TEST(ArenaRules, TheClosedWindowIncludesBothEndsInLocalTime) {
    // In POSIX notation the sign is reversed, so CST-8 lies eight hours east of UTC. The moment
    // 1'700'053'200 is 13:00 UTC and therefore 21:00 here. tzset() has to follow setenv() for the
    // new zone to be used.
    setenv("TZ", "CST-8", 1);
    tzset();
    constexpr double from = 1'700'053'200, until = from + 1800; // 21:00 and 21:30 there
    const struct {
        double moment;
        bool closed;
    } cases[] = {{from - 0.001, false}, {from, true}, {until, true}, {until + 0.001, false}, {from + 86400, true}};
    // Both kinds of bracket and single-digit parts must parse. The case one day later is closed
    // too, because only the time of day counts and not the date.
    for (const auto& c : cases)
        EXPECT_EQ(arenaRules::isClosedAt(c.moment, "{21,00,00}", "[21,30,0]"), c.closed) << c.moment - from;
    // This is 23:30, inside a window from 23:00 to 01:00 if that were read across midnight. A
    // window whose end lies before its start closes nothing at this hour.
    EXPECT_FALSE(arenaRules::isClosedAt(from + 2.5 * 3600, "{23,00,00}", "{01,00,00}")); // it never spans midnight
    EXPECT_EQ(arenaRules::hourAndMinute("{21,0,0}"), "21:0");
}

TEST(ArenaRules, PricesRoundUp) {
    // Each begun ten ranks costs 20: from 500 to 490 is ten ranks and 20, to 489 is eleven and 40,
    // to 475 is twenty-five and 60. A gap of 400 would come to 800 but stops at 600, and a rank
    // behind one's own still costs 20. The last case has a difference that does not fit in an int.
    const struct {
        int mine, rank, price;
    } cases[] = {{500, 493, 20},  {500, 490, 20}, {500, 489, 40},         {500, 475, 60},
                 {500, 100, 600}, {500, 503, 20}, {INT_MAX, INT_MIN, 600}};
    for (const auto& c : cases)
        EXPECT_EQ(arenaRules::challengePrice(20, c.mine, c.rank), c.price) << c.rank;
    // The product is rounded up, not the minutes: 2 * 61 / 60 is 2.03 and gives 3, where two begun
    // minutes would give 4. The last case must stop at INT_MAX instead of wrapping round.
    EXPECT_EQ(arenaRules::clearingPrice(2, 60), 2);
    EXPECT_EQ(arenaRules::clearingPrice(2, 61), 3);
    EXPECT_EQ(arenaRules::clearingPrice(INT_MAX, INT_MAX), INT_MAX);
}

TEST(ArenaRules, TheRewardComesAgainEveryDay) {
    constexpr int day = 86400;
    // The fraction of the present second is dropped before subtracting, so 900.5 leaves 100 and
    // 1000.9 leaves 0. Past the moment the count starts over from a whole day, however many days
    // have gone by.
    for (const auto& [now, left] :
         {std::pair{900.5, 100}, {1000.9, 0}, {1001.0, day - 1}, {1010.0 + 3 * day, day - 10}})
        EXPECT_EQ(arenaRules::secondsUntilDaily(1000, now), left) << now;
    // Without the daily repeat it is the remainder that loses its fraction: 0.9 seconds left reads
    // as 0.
    EXPECT_EQ(arenaRules::secondsUntil(1000, 999.1), 0);
}

TEST(ArenaRules, ASearchFindsNamesAndServers) {
    // A search matches part of a name, with case respected, or a whole server number: "12" finds
    // server 12 but not 120, and "4x" does not pass for 4. An empty search finds the row, and so
    // does "Bo" on server 0 although the name lacks it.
    const struct {
        const char *name, *search;
        int server;
        bool found;
    } cases[] = {{"Ann12", "12", 4, true}, {"Ann", "12", 12, true}, {"Ann", "12", 120, false}, {"Ann", "ann", 4, false},
                 {"Ann", "4x", 4, false},  {"Ann", "Bo", 0, true},  {"Ann", "", 4, true}};
    for (const auto& c : cases)
        EXPECT_EQ(arenaRules::matches({0, 0, c.name, 0, 0, 0, c.server, 0}, c.search), c.found) << c.search;
}

class Arena : public PvpWalk<> {
protected:
    static ArenaManager& model() { return ArenaManager::getInstance(); }

    // Gives the keys in the order in which the tabs stand, so that a comparison covers their
    // places as well as their presence.
    static std::vector<int> tabs() {
        std::vector<int> keys;
        for (const auto& tab : ContentPopDic::getTypeArr(ContentType::TYPE_3)->tabs)
            keys.push_back(tab->key);
        return keys;
    }

    // A refusal has two halves: the message shows, and no challenge (5105) or support (5106) goes
    // out. The pause before the second check gives a request that is sent late the time to appear.
    void expectRefusal(int text) {
        expectText("_T_label_info", LanguageConfig::Get(text));
        TipsManager::hide();
        pass(300);
        EXPECT_THAT(game.commands(), Not(Contains(AnyOf(5105, 5106))));
    }

    // The message carries the moment at which the rest ends, not its length, so moving the clock
    // afterwards uses the rest up.
    void rest(int seconds) { push(5107, SCMD5107{4, worldClock::now() + seconds}); }

    void search(std::string_view text) {
        dynamic_cast<TextInput&>(*shown("searchBox")).setText(text);
        tap("_N_btn_search");
        pass(500);
    }
};

// The tab 1905 is there only for a player with a rank. It must appear, in its proper place after
// 1902, as soon as a message brings a rank, without a new login.
TEST_F(Arena, TheTabsFollowThePlayersRank) {
    loginByDay(Realm::level18);
    EXPECT_THAT(tabs(), ElementsAre(1900, 1902, 414, 1906, 1907, 1903, 1908));
    openTab(PopKey::PVP_RANK_PERSON);
    EXPECT_TRUE(isShown("_N_label_info"));

    push(5107, SCMD5107{1, 30});
    EXPECT_THAT(tabs(), ElementsAre(1900, 1902, 1905, 414, 1906, 1907, 1903, 1908));
    goHome();
    openTab(PopKey::PVP_RANK_PERSON);
    EXPECT_EQ(textOf("_N_label_selfrank"), "30");
}

TEST_F(Arena, EachPageFollowsTheStandingThatANewLinkBrings) {
    loginByDay();
    for (const int page : {PopKey::PVP_BEYOND_SERVER, PopKey::PVP_RANK_PERSON, PopKey::PVP_RANK_SERVER}) {
        openTab(page);
        // This is a copy, so the model keeps the old rank until the push. Raising the rank by one
        // makes certain that a page still showing the earlier text fails, also in the later
        // rounds.
        SCMD5100 standing = *model().baseInfo();
        standing.a_rank = standing.a_rank.value + 1;
        push(5100, standing);
        EXPECT_EQ(textOf("_N_label_selfrank"), standing.a_rank.toString()) << "on page " << page;
    }
}

// The obstacles are piled up from the weakest to the strongest and none is taken away, so each new
// message shows that its check comes before the earlier ones. The rest of 200'000 seconds is more
// than two days, so it still runs after the move to the next day.
TEST_F(Arena, AChallengeIsRefusedByTheHourThenTheTeamThenTheRest) {
    loginByDay();
    openTab(PopKey::PVP_BEYOND_SERVER);
    rest(200'000);
    tapIn("rank8", "_N_btn_challenge");
    expectRefusal(1773);

    emptyTheTeam();
    tapIn("rank8", "_N_btn_challenge");
    expectRefusal(993);

    moveToNextDay();
    // Puts the clock at 04:59:30 of the day just reached. The day has to change first, since
    // todayAt() and now() both depend on it.
    moveClock(worldClock::todayAt(5) - 30 - worldClock::now());
    model().canChallenge(true);
    expectRefusal(1841);
}

TEST_F(Arena, TheFourBestTargetsShow) {
    loginByDay();
    openTab(PopKey::PVP_BEYOND_SERVER);
    SCMD5101 targets;
    // Five targets come unsorted. Ranks 1, 3, 5 and 7 are the best four, so 9 has to stay hidden.
    for (const int rank : {9, 3, 7, 1, 5})
        targets.a_infoList.push_back({rank, rank, "Ann", rank == 3 ? -1 : 105, 0, 10, 10003});
    push(5101, targets);
    EXPECT_FALSE(isShown("rank9"));
    EXPECT_EQ(textIn("rank7", "_N_label_serverid"), "IOS3");

    game.setSilent(true);
    tapIn("rank3", "_N_btn_challenge");
    // The request names the target's rank, 3, and not its position in the list. No rest is
    // running, so no diamonds are offered.
    const auto sent = expectSent(5105).as<CCMD5105>();
    EXPECT_EQ(sent.a_rank.value, 3);
    EXPECT_EQ(sent.b_isUseDiamond.value, 0);
}

TEST_F(Arena, TheRestIsPricedAsItWasToldAndEndsByItself) {
    loginByDay();
    EXPECT_EQ(arenaTexts::timeLeft(3600), "1h 0m ");
    EXPECT_EQ(arenaTexts::timeLeft(3599), "59m 59s");
    openTab(PopKey::PVP_BEYOND_SERVER);
    EXPECT_EQ(textOf("_N_label_desrule"), LanguageConfig::substitute(1840, 7, 2));
    EXPECT_FALSE(isShown("_N_btn_cd"));

    rest(70);
    // Twenty of the seventy seconds are left now. The price must still follow the seventy that
    // were told: 2 * 70 / 60 rounds up to 3, while twenty seconds would cost 1.
    moveClock(50);
    tap("_N_btn_cd");
    expectText("price", "3, end the rest ?");
    // With these twenty seconds the whole rest has passed, so button and label go without a
    // message. The question is still open, and agreeing to it still sends 5108.
    moveClock(20);
    pass(100);
    EXPECT_FALSE(isShown("_N_btn_cd") || isShown("_N_label_cd"));
    tap("okBtn");
    expectSent(5108);
}

TEST_F(Arena, ARestIsPaidForOnceByAServerThatTellsItsEndOnlyWhenAsked) {
    loginByDay();
    openTab(PopKey::PVP_BEYOND_SERVER);
    keepQuietAbout(game, {5108});
    rest(70);
    tap("_N_btn_cd");
    tap("okBtn");
    expectSent(5108);
    // Far less than the seventy seconds has gone by, so the button cannot have vanished because
    // the rest ran out. It has to go on account of the payment, or a second tap could pay again.
    pass(500);
    EXPECT_FALSE(isShown("_N_btn_cd"));
}

TEST_F(Arena, NewRecordsAreMarkedUntilTheyShowWithTheNewestInView) {
    loginByDay();
    bool marked = false;
    Owner listener;
    GameDispatcher::addNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                              {&listener, [&](Event& event) {
                                   if (const auto& mark = event.data.get<ButtonMark>(); mark.type == 3)
                                       marked = mark.show == ButtonMark::Show(true);
                               }});
    const int now = worldClock::now();
    // The newest record is a defence against Thorgrim. The nineteen that follow are the player's
    // own attacks, each a second older than the one before, which makes twenty in all.
    SCMD5104 records{SCMD5104::ADDED, {{700002, "Thorgrim", 10005, 30001, "Aldric", 2001, 1, now}}};
    for (int age = 1; age < 20; ++age)
        records.b_infoList.push_back({30001, "Aldric", 2001, 700002, "Thorgrim", 10005, 1, now - age});
    push(5104, records);
    EXPECT_TRUE(marked);
    // Read before the loop, because the first push in it overwrites the rank with 0.
    const int rank = ArenaManager::getInstance().baseInfo()->a_rank.value;
    for (const int now : {0, rank}) {
        push(5107, SCMD5107{ArenaManager::UPDATE_TYPE_PERSON_RANK, now});
        EXPECT_EQ(marked, now != 0) << "without a rank nothing leads to the records";
    }
    openTab(PopKey::PVP_ROBMAIN);
    EXPECT_EQ(textOf("count"), "20");

    game.setSilent(true);
    openTab(PopKey::PVP_BEYOND_SERVER);
    EXPECT_FALSE(marked || isShown("count"));
    // Keyed by height on the screen, so the first entry is the topmost line and the last the
    // lowest. Labels inside a hidden container are left out.
    std::map<double, std::pair<std::string, std::uint32_t>> lines; // from the top
    for (const auto& found : MainContent::getInstance().currentPanel()->getDisplayObjectLike("_N_label_result"))
        if (const auto& label = dynamic_cast<TextField&>(*found); label.parent()->parent()->parent()->visible())
            lines[label.localToGlobal({}).y] = {label.text(), label.color()};
    ASSERT_GE(lines.size(), 4u);
    EXPECT_LT(lines.rbegin()->first, 248 + 584 - 20);
    // The newest record stands lowest and must lie within the visible area. A defence names the
    // other server as IOS5, an attack gives the plain number 10005.
    EXPECT_THAT(lines.rbegin()->second, Pair(StartsWith("Thorgrim(IOS5) fought you: you lost"), Color::COLOR_RED));
    EXPECT_THAT(lines.begin()->second, Pair(StartsWith("You fought Thorgrim(10005)，you won"), Color::COLOR_GREEN));

    openTab(PopKey::PVP_ROBMAIN);
    push(5104, records);
    EXPECT_TRUE(marked);
    // The mark belongs to the role that had the records, so another role must begin without it.
    beginAnotherRole();
    EXPECT_FALSE(marked);
}

TEST_F(Arena, SupportsCountUpAndRunOut) {
    loginByDay(Realm::level18);
    openTab(PopKey::PVP_RANK_PERSON);
    EXPECT_FALSE(isShown("_N_labe_point") || isShown("_N_btn_change"));
    // The first support below must bring the count to 34, which shows that the 99 was not taken
    // over: a player is recognised by id and server together.
    push(5106, SCMD5106{700001, 5, 99, 0, {}}); // the same id on another server
    for (int given = 1; given <= 3; ++given) {
        tapIn("rank1", "_N_btn_challenge");
        expectSent(5106);
        expectText("_N_label_info", LanguageConfig::substitute(1783, 3 - given, 3));
        EXPECT_EQ(textIn("rank1", "_N_label_zannum"), "Supports: " + std::to_string(33 + given));
        expectText("_N_label_content", "You receive Iron Ore*3 Silk Thread*2");
        pass(5000);
    }
    tapIn("rank1", "_N_btn_challenge");
    expectRefusal(1839);
}

TEST_F(Arena, ASearchOutlastsANewRanking) {
    loginByDay();
    openTab(PopKey::PVP_RANK_PERSON);
    // The hint text in the box must not be taken for a search, or no row would match it.
    tap("_N_btn_search"); // with the hint in the box
    waitFor("rank1");

    search("2001");
    EXPECT_FALSE(isShown("rank1"));
    EXPECT_EQ(textIn("rank3", "_N_label_nameserver"), "Isaura 2001");
    // Aldric is the player's own name, so the one row found offers no challenge.
    search("Aldric");
    EXPECT_FALSE(isShown("_N_btn_challenge"));
    EXPECT_EQ(textIn("rank12", "_N_label_jf"), "Score: 180");
    tapIn("rank12", "_N_bitmap_icon");
    EXPECT_EQ(expectSent(1298).as<CCMD1298>().a_id.value, 7549);
    pass(500);
    overlays::dismissAll(); // the gift's contents

    // The new ranking arrives while "Aldric" is still searched for. It must be filtered as well,
    // so Tobias stays hidden until the search is emptied.
    push(5102, SCMD5102{{{1, 700014, "Tobias", 1711, 100, 22, 4, 0}, {2, 700015, "Aldric", 1711, 100, 22, 4, 0}}});
    EXPECT_FALSE(isShown("rank1"));
    EXPECT_TRUE(isShown("rank2"));
    search("");
    waitFor("rank1");
}

TEST_F(Arena, APaidChallengeGoesToTheRankThatWasPriced) {
    loginByDay();
    openTab(PopKey::PVP_RANK_PERSON);
    rest(600);
    const int diamonds = EconomyManager::getInstance().economy().diamond;
    tapIn("rank1", "_N_btn_challenge");
    expectText("price", "40 ?");
    // The rank changes while the question is open. From 99 to 1 is 98 ranks, ten begun tens, so
    // 200 in place of 40. Agreeing to the old price must send nothing and ask again.
    push(5107, SCMD5107{ArenaManager::UPDATE_TYPE_PERSON_RANK, 99});
    tap("okBtn");
    EXPECT_EQ(timesSent(5105), 0) << "it has become dearer";
    expectText("price", "200 ?");
    tap("cancelBtn");

    pass(500);
    push(5107, SCMD5107{ArenaManager::UPDATE_TYPE_PERSON_RANK, 15});
    pass(500);
    tapIn("rank1", "_N_btn_challenge");
    // The ranking is replaced while the question is open, and Tobias now stands at 15. The request
    // must still carry rank 1, for which the 40 was quoted.
    push(5102, SCMD5102{{{15, 700014, "Tobias", 1711, 100, 22, 4, 0}}});
    tap("okBtn");
    const auto sent = expectSent(5105).as<CCMD5105>();
    EXPECT_EQ(sent.a_rank.value, 1);
    EXPECT_EQ(sent.b_isUseDiamond.value, 1);
    expectSent(2002);
    EXPECT_EQ(EconomyManager::getInstance().economy().diamond, diamonds - 40);
}

TEST_F(Arena, TheGroupsAreNamedAndMyOwnPlaceIsItsPosition) {
    loginByDay(Realm::level18);
    openTab(PopKey::PVP_RANK_SERVER);
    // The player's server, 2001, is in the second group, so the place shown is 2 and not the
    // group's number 7. The server without a name leaves an empty place between the bars of
    // "R||N".
    push(5103, SCMD5103{{{9, {{4}, {10004}, {5}}, {{1}, {4}}}, {7, {{2001}}, {}}}});
    EXPECT_EQ(textOf("_N_label_selfrank"), LanguageConfig::Get(1838));
    EXPECT_EQ(textOf("_N_label_serverrank"), "2");
    EXPECT_EQ(textIn("rank9", "_N_label_serverid"), "Joint [4|IOS4|5]");
    EXPECT_EQ(textIn("rank9", "_N_label_servername"), "R||N");
    EXPECT_EQ(textIn("rank9", "_N_label_5rank"), "Best ranks: 1,4");
    EXPECT_EQ(textIn("rank7", "_N_label_servername"), "Elder Hall");
}

TEST_F(Arena, APageAsksAgainOnlyWhileItShows) {
    loginByDay();
    for (const int key : {PopKey::PVP_BEYOND_SERVER, PopKey::PVP_RANK_PERSON, PopKey::PVP_RANK_SERVER})
        openTab(key);
    game.requests.clear();
    // Three pages were opened but only the last one shows. Its repeat falls between 118'000 and
    // 120'000, and the two pages left behind must not ask at all.
    pass(118'000);
    EXPECT_THAT(game.commands(), Not(Contains(5103)));
    pass(2000);
    EXPECT_THAT(game.commands(), AllOf(Contains(5103), Not(Contains(AnyOf(5101, 5102)))));
}

} // namespace
