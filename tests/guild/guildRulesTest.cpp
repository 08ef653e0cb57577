/*
 * Checks the guild's rules, mostly as tables of inputs and expected results given to plain
 * functions. Where a rule depends on state, the test fills GuildManager, ChatMgr or GuildBattleMgr
 * with records as the server would send them and then reads the lists made from them.
 * AccountInfo::id and the server time decide what counts as one's own and what is over, so they
 * are set before the lists are read.
 */
#include "guild/guildRules.h"
#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "guild/GuildManager.h"
#include "guild/battle/GuildBattleMgr.h"
#include "guild/battle/guildBattleRules.h"
#include "guild/board/ChatMgr.h"
#include "guild/guildFeed.h"
#include "heroes/HeroesTest.h"
#include "welfare/WelfareNoticeVo.h"

namespace {

using GuildRules = HeroesTest;

constexpr int me = 5, wren = 7, now = 2'100'000'000; // its milliseconds need more than 32 bits

// Expected texts come from the same language table as the real ones, so the tests check which text
// is chosen and not its wording.
std::string words(int text) {
    return LanguageConfig::Get(text);
}

// The author is always Wren. The content comes last here although the record holds it before the
// two numbers, so that most cases can leave it out.
SCMD1131 feedRecord(int type, int param = 0, int wanted = 0, std::string content = "Hi") {
    return {wren, "Wren", GuildPost::officer, type, std::move(content), param, wanted};
}

TEST_F(GuildRules, EachFeedRecordHasItsLine) {
    // For record type 1 the parameter chooses both line type and text, and for type 3 the text
    // depends on whether the content names the author. The unknown type 77 gives an empty line and
    // no failure.
    const struct {
        SCMD1131 record;
        int type;
        std::string title, text;
    } cases[] = {
        {feedRecord(0), 1, words(598) + "Wren", "Hi"},
        {feedRecord(10, 44), 10, words(598) + "Wren", "Hi"},
        {feedRecord(1, 0), 3, "", "Wren" + words(600)},
        {feedRecord(1, 1), 1, "", "Wren" + words(603)},
        {feedRecord(1, 2), 1, "", "Wren" + words(604)},
        {feedRecord(1, 3), 4, "", "Wren" + words(605)},
        {feedRecord(2, 60, 100), 2, "Wren", words(606) + "Hi"},
        {feedRecord(3, 0, 0, "Wren"), 1, "", "Wren" + words(608)},
        {feedRecord(3, 0, 0, "Ada"), 1, "", "Wren" + words(609) + "Ada" + words(610)},
        {feedRecord(4, 0, 0, "Ada"), 1, "", "Wren" + words(609) + "Ada" + words(1731)},
        {feedRecord(5, 0, 0, "Ada"), 1, "", "Wren" + words(609) + "Ada" + words(1732)},
        {feedRecord(77), 4, "", ""},
    };
    for (const auto& c : cases) {
        const ChatVo line = guildFeed::getChatVo(c.record);
        EXPECT_EQ(std::tie(line.type, line.title, line.text), std::tie(c.type, c.title, c.text));
    }
    EXPECT_EQ(guildFeed::getChatVo(feedRecord(10, 44)).param, 44);
    // Nothing is wanted, so the share is 0 and not a division by zero.
    EXPECT_EQ(guildFeed::getChatVo(feedRecord(2, 5, 0)).progressNum, 0);

    EXPECT_TRUE(guildFeed::getChatVo(feedRecord(2)).confirmFunc);
    // From here the player is the author of the call.
    AccountInfo::id = wren;
    EXPECT_FALSE(guildFeed::getChatVo(feedRecord(2)).confirmFunc) << "nobody helps himself";
}

TEST_F(GuildRules, ALineOfThisVerySecondWasSaidNow) {
    // The server's time is in milliseconds and a line's in whole seconds. The factor is a double
    // because the product does not fit an int. The 900 beyond the second must not count as a
    // second.
    TimeMgr::getInstance().setServerTime(now * 1000.0 + 900);
    EXPECT_EQ(ChatVo{.time = now}.timeStr(), "now");
    EXPECT_EQ(ChatVo{.time = now - 1}.timeStr(), "00m 01s ago");
}

TEST_F(GuildRules, TheBoardShowsTheNewestFiftyRecordsEvenOfOneSecond) {
    GuildManager& guild = GuildManager::getInstance();
    guild.chatInfo.emplace();
    for (int number = 0; number < 60; ++number)
        guild.chatInfo->a_chatList.push_back(feedRecord(0, 0, 0, std::to_string(number)));
    // The records are already there, but without a guild the board stays empty.
    EXPECT_THAT(guild.chatList(), IsEmpty()) << "without a guild";

    guild.setHelpInfo({.a_guildId = 1});
    ASSERT_EQ(guild.chatList().size(), 50u);
    // The feed comes newest first, so the cut takes 50 to 59 from its end. As the records share
    // one second, sorting them by time must not change their order.
    EXPECT_EQ(guild.chatList().front().text, "0");
    EXPECT_EQ(guild.chatList().back().text, "49");
}

TEST_F(GuildRules, TheBoardListsInvitationsWithTheMessagesButDoesNotCountThem) {
    ChatMgr& board = ChatMgr::getInstance();
    std::vector<ChatVo> lines;
    for (const int kind : {1, 2, 3, 4, 6, 10, 11})
        lines.push_back({.time = kind, .type = kind});
    board.setChatList(lines);
    const auto kindsOn = [&](int page) {
        std::vector<int> kinds;
        for (const ChatVo& line : board.getListByType(page))
            kinds.push_back(line.type);
        return kinds;
    };
    EXPECT_THAT(kindsOn(1), ElementsAre(11, 10, 6, 1));
    EXPECT_THAT(kindsOn(3), ElementsAre(3));
    // Page 1 lists four lines but counts one: 6, 10 and 11 are left out of the number.
    EXPECT_EQ(board.getListNumByType(1), 1);
}

TEST_F(GuildRules, ACallLeavesTheFeedWithItsLastPoint) {
    SCMD1130 feed{{feedRecord(0), feedRecord(2, 0, 100)}};
    EXPECT_FALSE(guildFeed::applyProgress(feed, {me, 100, 100}));
    EXPECT_TRUE(guildFeed::applyProgress(feed, {wren, 60, 100}));
    EXPECT_EQ(guildFeed::boardLines(feed).back().progressTxt, "(60/100)");
    EXPECT_DOUBLE_EQ(guildFeed::boardLines(feed).back().progressNum, 0.6);
    // A call that has all it wanted is removed, which leaves only the message.
    EXPECT_TRUE(guildFeed::applyProgress(feed, {wren, 100, 100}));
    EXPECT_EQ(feed.a_chatList.size(), 1u);
}

TEST_F(GuildRules, OnlyNoGuildAfterNoGuildIsNoNews) {
    int announced = 0;
    GameDispatcher::addNotify(GuildEvent::GUILD_HELP_INFO_CHANGE, {this, [&] { ++announced; }});
    // The first 0 is news because nothing was known before, and the second is not. An unchanged
    // guild 3 is announced again, since its help may have changed.
    for (const auto& [guildId, times] : {std::pair{0, 1}, {0, 0}, {3, 1}, {3, 1}, {0, 1}, {3, 1}}) {
        GuildManager::getInstance().setHelpInfo({.a_guildId = guildId});
        EXPECT_EQ(std::exchange(announced, 0), times) << guildId;
    }
    // Leaving already sets the state to no guild, so the empty answer that follows is not news
    // either.
    GuildManager::getInstance().leaveGuild();
    GuildManager::getInstance().setHelpInfo({});
    EXPECT_EQ(announced, 0);
}

TEST_F(GuildRules, HeroesToLendStandFreeAndStrongFirst) {
    // Hero 2 is in the team, and 5 is a kind that cannot be lent and appears in neither list.
    own({{.mercId = 1, .mercCfgId = kinds::pip, .mercLv = 10},
         {.mercId = 2, .mercCfgId = kinds::isolde, .mercLv = 10, .isChuZhan = 1},
         {.mercId = 3, .mercCfgId = kinds::vesper, .mercLv = 50},
         {.mercId = 4, .mercCfgId = kinds::tansy, .mercLv = 20},
         {.mercId = 5, .mercCfgId = kinds::storyBook, .mercLv = 1}});
    TimeMgr::getInstance().setServerTime(now * 1000.0);
    GuildManager& guild = GuildManager::getInstance();
    guild.setHelpInfo({.a_guildId = 1,
                       .g_helpInfo = {{wren, "Wren", now + 60, {{3, kinds::vesper, 50}}},
                                      {wren, "Wren", now, {{4, kinds::tansy, 20}}}}});
    const auto ids = [&](bool benchOnly) {
        std::vector<int> all;
        for (const GuildMercVo& hero : guild.getMyMercList(benchOnly))
            all.push_back(hero.mercId);
        return all;
    };
    // Hero 3 is lent for another 60 seconds and comes last in spite of level 50. Of the free ones
    // 4 leads with level 20, and 2 and 1 share level 10.
    EXPECT_THAT(ids(false), ElementsAre(4, 2, 1, 3));
    EXPECT_THAT(ids(true), ElementsAre(4, 1, 3));
    EXPECT_EQ(guild.getHelpInfo(3).name, "Wren");
    EXPECT_FALSE(guild.isLent(4)) << "its loan ends in this very moment";
}

TEST_F(GuildRules, TheConstructionBarStaysInItsFrame) {
    const struct {
        int level, total;
        std::string label;
        double share;
    } cases[] = {
        {3, 20'000, "20000/75000", 4.0 / 15}, {3, 99'000, "99000/75000", 1},        {0, 0, "0/0", 0},
        {10, 7, "7" + words(1734), 1},        {INT32_MAX, 7, "7" + words(1734), 1},
    };
    for (const auto& c : cases) {
        EXPECT_EQ(guildRules::construction(c.level, c.total).label, words(1733) + c.label);
        EXPECT_DOUBLE_EQ(guildRules::construction(c.level, c.total).share, c.share) << c.label;
    }
}

TEST_F(GuildRules, APurchaseIsRefusedForLevelThenDevotionThenStock) {
    const GuildShopVo normal{.costDevote = 100, .rangeNum = 2, .openLv = 5, .type = 1};
    const struct {
        int bought;
        std::optional<int> level;
        int devotion;
        std::optional<int> refusal;
    } cases[] = {{2, 4, 99, 1741}, {0, {}, 100, 1741}, {2, 5, 99, 1742}, {2, 5, 100, 1743}, {1, 5, 100, {}}};
    for (const auto& c : cases)
        EXPECT_EQ(guildRules::purchaseRefusal(normal, c.bought, c.level, c.devotion), c.refusal);

    GuildManager& guild = GuildManager::getInstance();
    // The same id is sold in both shops at different terms, so it has to be looked up together
    // with the shop's type. In shop 2 it needs no level and 400 devotion is enough.
    constexpr int inBothShops = 3003;
    EXPECT_EQ(guild.getServerInfoByTypeAndId1(1, inBothShops)->costDevote, 500);
    EXPECT_FALSE(guildRules::purchaseRefusal(*guild.getServerInfoByTypeAndId1(2, inBothShops), 0, {}, 400));
    EXPECT_FALSE(guild.getServerInfoByTypeAndId1(1, 6353));
    EXPECT_FALSE(guild.getServerInfoByTypeAndId1(3, inBothShops));
}

TEST_F(GuildRules, WhiteSpaceOfAnyWidthIsRemoved) {
    // The wide space takes three bytes in UTF-8 and the no-break space two, so whole characters
    // have to be compared; removing single bytes could damage the letters beside them.
    EXPECT_EQ(guildRules::withoutWhiteSpace(" a\tb\u3000公\u00A0会\n"), "ab公会");
}

TEST_F(GuildRules, TheFightingLastsTwoSecondsBeyondItsEnd) {
    // The phases change exactly at 100 and at 202, two seconds after the end. Without a notice the
    // battle is over whatever the time.
    const WelfareNoticeVo battle{.prepareTime = 100, .endTime = 200};
    for (const auto& [time, phase] : {std::pair{99.9, BattleClock::preparing},
                                      {100, BattleClock::fighting},
                                      {201.9, BattleClock::fighting},
                                      {202, BattleClock::over}})
        EXPECT_EQ(guildBattleRules::clockAt(&battle, time).phase, phase) << time;
    EXPECT_EQ(guildBattleRules::clockAt(nullptr, 150).phase, BattleClock::over);
}

TEST_F(GuildRules, ManyParticipantsAreToldInWords) {
    // Below 30 the number itself is told, and each of the limits 30, 45 and 60 already belongs to
    // the next wording.
    for (const auto& [count, text] : std::map<int, std::string>{
             {29, "29"}, {30, words(1199)}, {44, words(1199)}, {45, words(1198)}, {59, words(1198)}, {60, words(1197)}})
        EXPECT_EQ(guildBattleRules::participants(count), text);
}

TEST_F(GuildRules, BattleRowsMarkTheOwnAndTheBeaten) {
    AccountInfo::id = me;
    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    // Guild 2 is one's own. Like the Hares it has no one left, yet it keeps its own colour, so
    // being one's own goes before being beaten.
    battle.setGuildRanking({2, 2, {{1, "Owls", 90, 3}, {2, "Foxes", 40, 0}, {3, "Hares", 0, 0}}});
    battle.setPlayerRanking({1, {{me, "Ada", 20, "Foxes", 1}, {wren, "Wren", 10, "Owls", 0}}});
    battle.setProgress({{{"Ada", "Foxes", 1}, {"Wren", "Owls", 2}}});
    using Rows = std::vector<BattleRow>;
    EXPECT_EQ(
        guildBattleRules::guildRows(battle),
        (Rows{{"1.Owls", "90", "3", 0xFFFFFF}, {"2.Foxes", "40", "0", 0x55BB55}, {"3.Hares", "0", "0", 0xBBBBBB}}));
    EXPECT_EQ(guildBattleRules::playerRows(battle),
              (Rows{{"1.Ada", "20", "Foxes", 0x00FF00}, {"2.Wren", "10", "Owls", 0xBBBBBB}}));
    // The fights are listed in the reverse of the order they arrived in; result 1 is a win and 2 a
    // loss.
    EXPECT_EQ(guildBattleRules::progressRows(battle), (Rows{{"A fight was lost by Wren(Owls)", "", "", 0xFF0000},
                                                            {"A fight was won by Ada(Foxes)", "", "", 0x00FF00}}));
    // The number of those left is put before the points and disappears at 0. One's own guild has a
    // brighter green here than in the running battle.
    EXPECT_EQ(guildBattleRules::finalGuildRows(battle)[0].txt2, "(3 left) 90 points");
    EXPECT_EQ(guildBattleRules::finalGuildRows(battle)[1], (BattleRow{"2.Foxes", "40 points", "", 0x00FF00}));
}

} // namespace
