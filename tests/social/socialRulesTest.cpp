/*
 * Feeds the social managers with hand-made server records and compares the lists, badges and texts
 * that come out. The fixture's listeners keep the latest value of each notification, so a check
 * sees the state that the calls above it have left. The managers are singletons and a test often
 * replays updates on one list, which makes the order of its statements part of the case.
 */
#include "support/UiTest.h"

#include "core/notify/GameDispatcher.h"
#include "engine/loop/EventLoop.h"
#include "guild/board/ChatMgr.h"
#include "net/records/ranks.h"
#include "pages/MainStatusEvent.h"
#include "practice/game/Request.h"
#include "social/achievements/ChengJiuProxy.h"
#include "social/achievements/achievementRules.h"
#include "social/chat/ChatWorldMgr.h"
#include "social/friends/FriendProxy.h"
#include "social/friends/friendRules.h"
#include "social/titles/TitleMgr.h"
#include "social/trade/tradeRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Copies one field of the rows in their given order, so a single ElementsAre checks content, order
// and length at once.
template <class Row, class Field>
auto column(const std::vector<Row>& rows, Field Row::*field) {
    std::vector<Field> values;
    for (const Row& row : rows)
        values.push_back(row.*field);
    return values;
}

class SocialRules : public UiTest {
protected:
    SocialRules() {
        GameDispatcher::addNotify(
            MainStatusEvent::NEW_TIP_STATUS_CHANGE,
            {this, [this](Event& event) { isMarked = std::get<bool>(event.data.get<ButtonMark>().show); }});
        GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE, {this, [this](Event& event) {
                                                                             counts[event.data.get<TabCount>().key] =
                                                                                 event.data.get<TabCount>().msgNum;
                                                                         }});
    }

    static SCMDFriendVo player(int id, bool hasGift, int state = FriendType::FRIEND_TYPE_FRIEND) {
        return {.a_roleId = id, .h_state = state, .j_lingQuState = hasGift};
    }

    FriendProxy& friends = FriendProxy::getInstance();
    ChatMgr& board = ChatMgr::getInstance();
    bool isMarked = false;
    std::map<int, int> counts; // by tab
};

TEST_F(SocialRules, TheBadgesFollowTheGiftsOfFriendsAndTheUnreadLines) {
    // Players 2 and 3 hold gifts, but 3 is blacklisted, so the tab counts 1. The status list then
    // gives 1 a gift, which makes 2; id 99 is no friend and adds nothing.
    friends.updateList({{player(1, false), player(2, true), player(3, true, FriendType::FRIEND_TYPE_BLACK)}});
    EXPECT_EQ(std::pair(isMarked, counts[400]), std::pair(true, 1));
    friends.updatePowerStatusList({{{1, 1}, {99, 1}}});
    EXPECT_EQ(counts[400], 2);

    // Taking both gifts brings tab 400 to 0, yet the mark is shared with the unread lines of tab
    // 21 and has to outlast the gifts.
    board.addUnread(ChatVo::TYPE_NORMAL);
    friends.updateGetTiliState({1});
    friends.updateGetTiliState({2});
    EXPECT_EQ(std::tuple(isMarked, counts[400], counts[21]), std::tuple(true, 0, 1)); // the mark stays for the board

    board.addUnread(ChatVo::TYPE_APPLY);
    board.markRead(ChatVo::TYPE_NORMAL);
    EXPECT_FALSE(isMarked) << "no page behind the button shows applications";

    board.addUnread(ChatVo::TYPE_CALLHELP);
    board.setChatList({}); // he has left his guild
    EXPECT_EQ(std::pair(isMarked, counts[1130]), std::pair(false, 0));
}

TEST_F(SocialRules, FriendsWithAGiftStandFirstAndTheBlockedOrDeletedNotAtAll) {
    const auto listed = [] { return column(friendRules::friendRows(), &FriendRow::id); };
    // Within each group the order of arrival holds. Id 2 comes twice and is kept twice, so
    // delFriend has to take out both rows to leave 3 and 1.
    friends.updateList({{player(1, false), player(2, false), player(3, true), player(4, true), player(2, false)}});
    EXPECT_THAT(listed(), ElementsAre(3, 4, 1, 2, 2));
    friends.moveToBlack({4});
    friends.delFriend({2});
    EXPECT_THAT(listed(), ElementsAre(3, 1));

    // Player 3 now stands in the friend list and in the search result, and the updates must reach
    // both rows. With the gift gone 3 falls back behind 1, hence back().
    friends.updateSearchList({{{.a_roleId = 3, .h_lingQu = 1}}});
    friends.updateGetTiliState({3});
    friends.updataGaveTiLiState({3});
    for (const FriendRow& row : {friendRules::friendRows().back(), friendRules::searchRows().back()})
        EXPECT_EQ(std::tuple(row.id, row.lingQu, row.zengSong), std::tuple(3, 0, 1));

    friends.addFriend(player(4, false)); // who was blocked
    EXPECT_THAT(listed(), ElementsAre(1, 3, 4));
}

TEST_F(SocialRules, ANameIsSearchedOnlyWithoutBlanks) {
    // A tab and the full-width space U+3000 are blanks too; a check for the ASCII space alone
    // would let the last two names through.
    for (const char* name : {"", " ", "a b", "ab\t", "英\u3000雄"})
        EXPECT_FALSE(friendRules::isSearchable(name)) << name;
    EXPECT_TRUE(friendRules::isSearchable("英雄"));
}

TEST_F(SocialRules, TheWorldChatKeepsAWholeHistoryAndThenDropsTwentyLines) {
    ChatWorldMgr& chat = ChatWorldMgr::getInstance();
    // The history comes newest first and is kept oldest first, untrimmed even at 70. An added line
    // trims only if the total passes 50: 49 becomes 50, but 50 becomes 51 - 20 = 31, with 21 as
    // the oldest time left. The first pair is spelled out because the list's type is deduced from
    // it.
    for (const auto& [held, left] : {std::pair(49U, 50U), {50U, 31U}, {70U, 51U}}) {
        SCMD4400 history;
        for (unsigned time = held; time > 0; --time)
            history.a_list.push_back({.d_time = time});
        chat.setHistory(history);
        EXPECT_EQ(chat.chatarr().size(), held);
        chat.addChat({.d_time = 100, .j_type = 6});
        EXPECT_EQ(chat.chatarr().size(), left);
        EXPECT_EQ(chat.chatarr().front().time, static_cast<int>(held + 2 - left));
    }
    EXPECT_EQ(chat.chatarr().back().type, ChatVo::TYPE_NORMAL); // treasure hunts invite only on the board
}

TEST_F(SocialRules, OwnTitlesKeepTheServersOrderUntilTheirBonusesAreRead) {
    TitleMgr& titles = TitleMgr::getInstance();
    // Entry 9 yields no segment, and the last segment carries no separator. The three reads must
    // stay in this order: getMyAttrs sorts the list that getMyTitle reads, after which Ace comes
    // first and gains the separator.
    titles.setOwnTitles({{{4, 401}, {9, 901}, {1, 102}}});
    EXPECT_THAT(column(titles.getMyTitle(), &TextSegment::text), ElementsAre("Fellow· ", "Ace"));
    EXPECT_THAT(column(titles.getMyAttrs(), &TextSegment::text), ElementsAre("Attack +3%", ""));
    EXPECT_EQ(titles.getMyTitle().front().text, "Ace· ");
}

TEST_F(SocialRules, TitlesAreLookedUpByPlaceAccountAndGuild) {
    TitleMgr& titles = TitleMgr::getInstance();
    // The 7 in these rows serves as an account in one lookup and as a guild in the other; the row
    // of type 4 answers only the guild. The top ten of type 1 still includes place 10, which the
    // general show leaves out.
    titles.setHolders({{{3, 1, 301, 7, "a"},
                        {3, 2, 302, 7, "b"},
                        {1, 4, 104, 7, "c"},
                        {1, 10, 104, 7, "d"},
                        {1, 11, 0, 7, "e"},
                        {4, 1, 401, 7, "f"}}});
    EXPECT_THAT(column(titles.getShowItemInfos(), &SCMD4803Info::e_playerName), ElementsAre("a", "b", "c", "f"));
    EXPECT_THAT(column(titles.getTourToTenTitleByType(1), &SCMD4803Info::e_playerName), ElementsAre("c", "d"));
    EXPECT_THAT(column(titles.getPlayerTitleById(7), &TextSegment::text), ElementsAre("Idol· ", "Ace· ", "Ace· "));
    EXPECT_THAT(column(titles.getPlayerTitleByFamilyId(7), &TextSegment::text), ElementsAre("Fellow· "));
    EXPECT_THAT(titles.getPlayerTitleById(8), IsEmpty());
}

TEST_F(SocialRules, ClaimableFeatsStandFirstAndFinishedOnesLast) {
    ChengJiuProxy& feats = ChengJiuProxy::getInstance();
    feats.loadConstXml();
    // Feats 4 and 5 have reached their goals, 2 stands at 3 of 10, and 1 is already claimed.
    // Progress is capped at the goal, so 130 of 100 shows as 100.
    feats.addList({{1, 3, 95, 90, 1}, {2, 1, 3, 10, 0}, {5, 1, 130, 100, 0}, {4, 9, 1, 1, 0}});
    const std::vector<AchievementRow> rows = achievementRules::rowsInOrder();
    EXPECT_THAT(column(rows, &AchievementRow::id), ElementsAre(4, 5, 2, 1));
    EXPECT_THAT(column(rows, &AchievementRow::currNum), ElementsAre(1, 100, 3, 90));
    EXPECT_THAT(column(rows, &AchievementRow::numTxt), ElementsAre("", "20", "20", "100"));
    EXPECT_EQ(feats.claimableCount(), 2);
}

TEST_F(SocialRules, ListingsSortByEachColumnAndThenByItem) {
    // By trade id: a green sword of level 1, a cyan one of 15 twice, a green axe of 30, and an unknown item.
    TradeManager& trade = TradeManager::getInstance();
    // Trade id 4 comes twice and the later row, item 1005, remains; 5 drops out because its item
    // is unknown. Code 7 sorts the sixth field upwards, so 10, 20, 30, 40 gives 2, 4, 3, 1, and
    // code 8 reverses that.
    trade.setListings({1,
                       {{1, 0, 0, 1002, 1, 40, 2},
                        {2, 0, 0, 1003, 1, 10, 4},
                        {3, 0, 0, 1003, 1, 30, 1},
                        {4, 0, 0, 1, 1, 0, 0},
                        {4, 0, 0, 1005, 1, 20, 3},
                        {5, 0, 0, 1, 1, 0, 0}}});
    const std::vector<int> orders[] = {{1, 2, 3, 4}, {4, 1, 2, 3}, {2, 3, 1, 4}, {1, 2, 3, 4}, {4, 2, 3, 1},
                                       {3, 1, 4, 2}, {2, 4, 1, 3}, {2, 4, 3, 1}, {1, 3, 4, 2}};
    for (int code = 0; code <= tradeRules::lastSortCode; ++code)
        EXPECT_EQ(column(tradeRules::sorted(trade.tradeDic, code), &TradeInfo::trade_id), orders[code]) << code;
    EXPECT_THAT(trade.myTradeDic, IsEmpty());
}

TEST_F(SocialRules, AListingTellsItsDaysOrItsHoursAndMinutes) {
    const int now = static_cast<int>(EventLoop::getInstance().wallTime() / 1000);
    // From a day upwards the hours are dropped. The spare 30 seconds in the second case keep it at
    // 05m if the clock moves on a little before the call.
    const std::pair<int, const char*> cases[] = {
        {29 * 3600, "1 d"}, {2 * 3600 + 330, "02h 05m "}, {40, "00m "}, {-1, "Over"}};
    for (const auto& [ahead, text] : cases)
        EXPECT_EQ(tradeRules::getTime(now + ahead), text);
}

// Fractions are cut off, and 12a counts as 0, which fails a minimum of 1 but meets 0. 4294967396
// is 2^32 + 100, so the range has to be checked before the value is narrowed to an int.
TEST_F(SocialRules, APriceLiesBetweenTheMinimumAndThirtyTwoBits) {
    const struct {
        const char* typed;
        int minimum;
        std::optional<int> price;
    } cases[] = {
        {"100", 100, 100},       {"99", 100, {}}, {"100.9", 100, 100},           {"12a", 1, {}},
        {"12a", 0, 0},           {"-5", 0, {}},   {"2147483647", 1, 2147483647}, {"2147483648", 1, {}},
        {"4294967396", 100, {}}, // would wrap to 100
    };
    for (const auto& c : cases)
        EXPECT_EQ(tradeRules::priceOf(c.typed, c.minimum), c.price) << c.typed;
}

// Count and limit are neighbouring single bytes, so reading them in the wrong order would raise no
// error and just give 30 of 17.
TEST(RankRecords, AGuildsMembersTravelBeforeItsLimit) {
    const Request wire{1303, {0, 1, 0, 2, 0, 1, 'G', 17, 30, 0, 0, 0, 5, 0, 0, 0, 6, 3}};
    const auto guild = wire.as<SCMD1303Node>();
    EXPECT_EQ(std::tuple(guild.c_guildName, guild.d_guildMemberNum.value, guild.d_totalguildMemberNum.value,
                         guild.f_totalHonour),
              std::tuple("G", 17, 30, 6));
}

} // namespace
