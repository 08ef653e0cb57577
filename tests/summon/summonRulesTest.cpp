/*
 * Checks the summon rules by calling them directly, with no page open. The SummonRules tests build
 * on the roster that HeroesTest prepares, and some of them replace the owned heroes or a stored
 * table first. The ranking tests feed server records to the shared YLCallActivityManager and read
 * back what it keeps, so the order of the steps within them matters.
 */
#include "summon/draw/summonRules.h"
#include "core/color/Color.h"
#include "core/config/AccountInfo.h"
#include "guild/GuildManager.h"
#include "heroes/HeroesTest.h"
#include "summon/comboLineRules.h"
#include "summon/draw/resultRules.h"
#include "summon/race/YLCallActivityManager.h"
#include "support/storedTables.h"
#include "ui/mvc/ForRole.h"

#include <climits>

namespace {

using SummonRules = HeroesTest;
using comboLineRules::Counted;

constexpr int hero = 1, item = 2;
constexpr std::uint32_t grey = 0xAAAAAA;

SCMD1306Node place(int rank, int userId) {
    return {.a_rank = rank, .b_userId = userId, .c_userName = "Wren"};
}

std::string wordsOf(const ComboLine& line) {
    std::string words;
    for (const TextSegment& piece : line.pieces)
        words += piece.text;
    return words;
}

TEST(SummonLuck, ShowsAnyLuckAndStopsAtFull) {
    // Percentages round down, so 999 of 1000 gives 99, but the smallest luck above zero still
    // shows 1 although 0.1 would round to 0. The INT_MAX row fails if the product with 100 is
    // worked out in int.
    const struct {
        int current, max, percent;
    } cases[] = {{0, 1000, 0},      {1, 1000, 1},  {999, 1000, 99},           {1000, 1000, 100},
                 {1500, 1000, 100}, {-5, 1000, 0}, {INT_MAX - 1, INT_MAX, 99}};
    for (const auto& c : cases)
        EXPECT_EQ(summonRules::luckPercent(c.current, c.max), c.percent) << c.current << " of " << c.max;
}

TEST_F(SummonRules, AResultComesByRankThenStarThenCost) {
    constexpr int marinaFragment = 3201, ironOre = 3001;
    // Each entry holds a type, an id, a count and a bonus flag. Bramble's count of 2 opens two
    // cells, the fragment opens as Marina herself, and the ore gives a cell with hero 0 that sorts
    // last.
    const SCMD1514 result{{{item, ironOre, 1, 0},
                           {hero, kinds::quill, 1, 0},
                           {hero, kinds::bramble, 2, 0},
                           {hero, kinds::storyBook, 1, 0}, // no star counts as five
                           {hero, 114, 1, 0},              // as Bramble, but dearer
                           {item, marinaFragment, 1, 1},
                           {hero, kinds::zephyr, 1, 0},
                           {hero, kinds::isolde, 1, 0}}};
    std::vector<int> opened;
    for (const Summoned& cell : resultRules::cellsOf(result)) {
        opened.push_back(cell.hero);
        EXPECT_EQ(cell.isBonus, cell.hero == kinds::marina);
    }
    EXPECT_THAT(opened, ElementsAre(kinds::isolde, kinds::zephyr, kinds::storyBook, kinds::quill, 114, kinds::bramble,
                                    kinds::bramble, kinds::marina, 0));
}

TEST_F(SummonRules, ADamagedCountMakesNoCellsOrAThousand) {
    EXPECT_THAT(resultRules::cellsOf({{{hero, kinds::pip, 0, 0}, {hero, kinds::pip, -7, 0}}}), IsEmpty());
    // The limit holds for the whole result: two entries of INT_MAX give 1000 cells together, not
    // 1000 each.
    EXPECT_EQ(resultRules::cellsOf({{{hero, kinds::unknown, INT_MAX, 0}, {item, 0, INT_MAX, 0}}}).size(), 1000u);
}

TEST_F(SummonRules, AComboLineFollowsItsWeakestMember) {
    const MercComboVo& picnic = *roster.getComboArr(kinds::bramble).front(); // with Rusk and Brother Bao
    const auto ownKinds = [this](std::initializer_list<int> cfgIds) {
        std::vector<MercBaseInfo> heroes;
        for (const int cfgId : cfgIds)
            heroes.push_back(heroFrom({static_cast<unsigned>(cfgId), cfgId, 1}));
        own(heroes);
    };

    ownKinds({114, 115});
    // Bramble is not owned. Counting everybody therefore greys the title, while counting only the
    // others leaves it the colour of three stars.
    const ComboLine withoutBramble = comboLineRules::describe(picnic, kinds::bramble, Counted::everybody);
    EXPECT_EQ(withoutBramble.title, (TextSegment{picnic.name, grey}));
    EXPECT_THAT(wordsOf(withoutBramble), testing::MatchesRegex("与Rusk,Brother Bao同队.+%"));
    EXPECT_EQ(comboLineRules::describe(picnic, kinds::bramble, Counted::theOthers).title.color, Color::StarColor(3));

    ownKinds({kinds::bramble, 314});
    const ComboLine withoutBao = comboLineRules::describe(picnic, kinds::bramble, Counted::everybody);
    // Pieces 1 and 3 are the two names, with the comma between them. Hero 314 counts as Rusk here
    // and brings the colour of five stars, while the unowned Bao stays grey.
    EXPECT_EQ(withoutBao.pieces.at(1).color, Color::StarColor(5));
    EXPECT_EQ(withoutBao.pieces.at(3).color, grey);
}

TEST_F(SummonRules, AComboBelowItsFirstGradeNamesNoBonus) {
    // The only grade left asks for star 6, which these three heroes do not reach, so the line ends
    // after the names.
    putXmlTable("yl_combo.xml", R"(<item id="1" star="6" id1="101" id2="114" id3="115" type="hp_rate" value="12"/>)");
    const MercComboVo& picnic = *roster.getComboArr(kinds::bramble).front();
    own({{1, kinds::bramble}, {2, 114}, {3, 115}});
    EXPECT_EQ(wordsOf(comboLineRules::describe(picnic, kinds::bramble, Counted::everybody)), "与Rusk,Brother Bao");
}

TEST(SummonRanking, KeepsTheOwnRowApartAndFillsTenPlaces) {
    YLCallActivityManager& races = YLCallActivityManager::getInstance();
    AccountInfo::id = 77;
    // The own row comes twice but is kept once: index 1 holds player 77, and index 2 is already a
    // filler with rank 3 and dashes for a name.
    races.setRankList({6, 1, {place(1, 5), place(2, 77), place(2, 77)}});
    ASSERT_EQ(races.getListByType(6)->size(), 10u);
    EXPECT_EQ(races.getListByType(6)->at(1).b_userId.value, 77);
    const RankLine third = rankRules::lineOf(races.getListByType(6)->at(2));
    EXPECT_EQ(std::pair(third.rank, third.name), std::pair(3, std::string("---")));
    EXPECT_EQ(races.getMyRankByType(6), 2);
    EXPECT_TRUE(races.hasGetReward(6));

    // A longer list is not cut to ten. It has no row for player 77, so the rank of 2 from the
    // previous answer stays, while the reward flag is replaced.
    races.setRankList({6, 0, List<SCMD1306Node>(12, place(1, 5))});
    EXPECT_EQ(races.getListByType(6)->size(), 12u);
    EXPECT_EQ(races.getMyRankByType(6), 2);
    EXPECT_FALSE(races.hasGetReward(6));

    beginLogin();
    EXPECT_EQ(races.getListByType(6), nullptr);
    EXPECT_EQ(races.getMyRankByType(6), -1);
}

TEST(SummonRanking, APlayerWithoutARowShowsHisGuild) {
    // The dash has to be checked before the guild is provided, because afterwards the same call
    // gives the guild's name.
    EXPECT_EQ(rankRules::ownLine(nullptr).guild, "-");
    GuildManager& guild = GuildManager::getInstance();
    GuildSource::provide(&guild);
    guild.setHelpInfo({.a_guildId = 1, .b_guildName = "Dawn Wardens"});
    EXPECT_EQ(rankRules::ownLine(nullptr).guild, "Dawn Wardens");
}

TEST_F(SummonRules, APrizeOfSeveralRacesIsListedOnce) {
    std::vector<int> types;
    for (const YLCallActivityCfgVo* row : YLCallActivityManager::getInstance().getCfgListByIdList({34, 50, 48}))
        types.push_back(row->type);
    // One row of type 9, four of type 8 and four of type 6. A prize found under more than one of
    // the ids would lengthen this list if it were repeated.
    EXPECT_THAT(types, ElementsAre(9, 8, 8, 8, 8, 6, 6, 6, 6));
}

} // namespace
