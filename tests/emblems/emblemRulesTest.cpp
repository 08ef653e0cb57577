/*
 * Checks the rules for emblems and gems: their worth, prices, team bonuses, and the reasons why an
 * action is refused. The fixture fills the shared bag through ItemController and the team through
 * the hero roster, and the rules read both. Refusals are numbers of tips, with 0 meaning that the
 * action may go ahead; the cases are arranged so that each one lacks something different, which
 * fixes the order of the checks. Stored tables replace the installed ones where exact limits
 * matter.
 */
#include "heroes/HeroesTest.h"

#include "emblems/emblems/EmblemMgr.h"
#include "emblems/emblems/emblemRules.h"
#include "emblems/gems/GemCtrl.h"
#include "emblems/gems/GemMgr.h"
#include "emblems/gems/batchRules.h"
#include "emblems/gems/gemRules.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "support/storedTables.h"

namespace {

constexpr int thorn = 5011, dragon = 5016, acorn = 5021, sprout = 5031, moonStone = 5062, stardust = 5070;

// Each kind takes ten consecutive ids, one per level from 1 to 10: gem(3, 5) is 4025, and gem(1,
// 10) = 4010 is followed by gem(2, 1) = 4011.
constexpr int gem(int kind, int level) {
    return 4000 + 10 * (kind - 1) + level;
}

class EmblemRules : public HeroesTest {
protected:
    // Gives the item a new world id, so that repeated calls make separate stacks even for the same
    // cfg_id, and returns the item as the bag holds it.
    ItemRef add(ItemBase item) {
        item.world_id = ++lastWorldId;
        ItemController::getInstance().setItemBase({item});
        return bag.get_item_by_id(lastWorldId);
    }
    ItemRef stack(int cfgId, int count) { return add({.cfg_id = cfgId, .stack_num = count}); }

    static MercBaseInfo hero(int mercId, int team, int level = 1) {
        MercBaseInfo made{mercId, kinds::pip, level};
        made.isChuZhan = team;
        return made;
    }

    ItemManager& bag = ItemManager::getInstance();
    EmblemMgr& emblems = EmblemMgr::getInstance();
    int lastWorldId = 0;
};

TEST_F(EmblemRules, AnEmblemIsWorthItsLevelsTimesItsRankCutOff) {
    const struct {
        int cfgId, level, rank;
        const char* type;
        int value;
    } cases[] = {
        {acorn, 25, 10, "def", 413}, // the product lies just below 414
        {acorn, 25, 0, "def", 300},  {acorn, 25, 99, "def", 300}, {sprout, 0, 20, "hp", 0}, {1001, 25, 1, "att", 0},
    };
    for (const auto& c : cases) {
        const EmblemAtt worth = emblems.get_emblem_attri({.cfg_id = c.cfgId, .strong = c.level, .rank = c.rank});
        EXPECT_EQ(worth.type, c.type);
        EXPECT_EQ(worth.value, c.value) << c.cfgId << " at rank " << c.rank;
    }
}

TEST_F(EmblemRules, PricesAndFactors) {
    EXPECT_EQ(emblems.get_strong_cost(2, 1), 160);
    EXPECT_EQ(emblems.get_strong_cost(1, 51), 14400);
    // Neither an unknown kind nor a level without a further step has a price, so both give 0.
    EXPECT_EQ(emblems.get_strong_cost(4, 1), 0);
    EXPECT_EQ(emblems.get_strong_cost(1, 300), 0);
    EXPECT_EQ(emblemRules::discounted(3), 3);
    EXPECT_EQ(emblemRules::discounted(250), 200);
    for (const auto& [rank, factor] : {std::pair{1, "1.03"}, {6, "1.2"}, {18, "1.86"}, {20, "2"}})
        EXPECT_EQ(emblemRules::shortDecimal(1 + emblems.get_rank_cfg(rank)->att_rate), factor);
}

// Five heroes with three emblems each make 15; the sixth is only a mate and would raise that to
// 18. The weakest emblem decides the bonus, so one at 299 among 300s lowers it from 6 to 5, and
// one at 119 leaves none.
TEST_F(EmblemRules, TheSetBonusCountsTheBattleTeamAlone) {
    own({hero(1, 1), hero(2, 1), hero(3, 1), hero(4, 1), hero(5, 1), hero(6, MercBaseInfo::MATES)});
    const struct {
        int most, last, atv, num;
    } cases[] = {{300, 300, 6, 15}, {300, 299, 5, 15}, {120, 120, 1, 15}, {300, 119, -1, 0}};
    for (const auto& c : cases) {
        // Emblems of the previous case would otherwise still be worn and counted.
        bag.baseDic.clear();
        for (int mercId = 1; mercId <= 6; ++mercId)
            for (const int kind : {thorn, acorn, sprout})
                add({.cfg_id = kind, .role_id = mercId, .strong = mercId == 5 && kind == sprout ? c.last : c.most});
        const TeamActivation team = emblems.getYLEmblemInfo();
        EXPECT_EQ(team.atv, c.atv) << c.last;
        EXPECT_EQ(team.num, c.num) << c.last;
    }
}

TEST_F(EmblemRules, GemsOfAHigherLevelCountForTheLowerBonuses) {
    const SetBonusTable& table = GemMgr::getInstance().setBonuses();
    EXPECT_EQ(table.check(7, 19), -1);
    EXPECT_EQ(table.check(7, 20), 2);
    EXPECT_EQ(table.check(11, 40), -1);

    // 22 of the 23 gems are of level 7 or higher, and only the 6 is left out. Bonus 3 asks for a
    // higher level, which just the two 8s, the 9 and the 10 reach.
    std::vector<int> levels(18, 7);
    levels.insert(levels.end(), {8, 8, 9, 10, 6});
    const TeamActivation team = table.activationOf(levels);
    EXPECT_EQ(team.atv, 2);
    EXPECT_EQ(team.num, 22);
    EXPECT_EQ(team.all(table.find(3)->level), 4);
    EXPECT_EQ(table.find(3)->buf.size(), 3u);
}

TEST_F(EmblemRules, AnAdvanceIsRefusedForWhatIsLackingFirst) {
    stack(moonStone, 1); // rank 10 takes three at 25 diamonds each, and 150 for the protection
    const struct {
        int rank;
        bool protects, buys;
        int diamonds, crystals, tip;
    } cases[] = {
        {20, false, true, 9999, 0, 767}, {10, false, false, 9999, 0, 768},
        {10, false, true, 49, 999, 244}, {10, false, true, 50, 0, 0},
        {10, true, true, 80, 119, 769},  {10, true, true, 80, 120, 0},
        {8, false, false, 0, 0, 0},      {10, true, true, INT32_MAX, INT32_MAX, 0},
    };
    // Two stones are missing, so buying costs 50 diamonds and 49 are refused. With protection, 80
    // diamonds leave 30, which need 120 crystals to make up the 150. The last case has both purses
    // at the int limit, where adding them in 32 bits would overflow.
    for (const auto& c : cases) {
        AccountInfo::diamond = c.diamonds;
        AccountInfo::crystal = c.crystals;
        const ItemBase emblem{.cfg_id = acorn, .rank = c.rank};
        EXPECT_EQ(emblemRules::advanceRefusal(&emblem, c.protects, c.buys), c.tip) << c.diamonds << ", " << c.crystals;
    }
    EXPECT_EQ(emblemRules::advanceRefusal(nullptr, false, false), 770);
}

TEST_F(EmblemRules, AStarAndALevelAreRefusedInTheirOrder) {
    // Thorn needs three stardust and the bag holds one, so the two missing cost 2 * 20 = 40
    // diamonds: 39 are refused and 40 are enough.
    putXmlTable("emblem_upstar.xml", R"(
        <item id="5011" next_id="5012" stuff_id="5070" num="3" max_lv="50" need_lv="10" cost="20"/>
        <item id="5016" next_id="0" max_lv="400" need_lv="10"/>)");
    stack(stardust, 1);
    const struct {
        int cfgId, level;
        bool buys;
        int diamonds, starTip, levelTip;
    } cases[] = {
        {dragon, 1, false, 0, 755, 0}, {dragon, 300, false, 0, 755, 1601}, {acorn, 300, true, 99, 755, 0}, // no row
        {thorn, 9, false, 0, 756, 0},  {thorn, 10, false, 99, 757, 0},     {thorn, 49, true, 39, 244, 0},
        {thorn, 50, true, 40, 0, 762},
    };
    for (const auto& c : cases) {
        AccountInfo::diamond = c.diamonds;
        const ItemBase emblem{.cfg_id = c.cfgId, .strong = c.level};
        EXPECT_EQ(emblemRules::upstarRefusal(&emblem, c.buys), c.starTip) << c.cfgId << " at " << c.level;
        EXPECT_EQ(emblemRules::strengthenRefusal(&emblem), c.levelTip) << c.cfgId << " at " << c.level;
    }
    EXPECT_EQ(emblemRules::upstarRefusal(nullptr, true), 758);
    EXPECT_EQ(emblemRules::strengthenRefusal(nullptr), 764);
}

TEST_F(EmblemRules, HolesOpenByLevelAndTakeTwoOfAKind) {
    for (const auto& [level, open] : {std::pair{29, 0}, {59, 1}, {60, 2}, {200, 6}}) {
        const MercBaseInfo wearer = hero(1, 1, level);
        EXPECT_EQ(gemRules::holesOf(&wearer).open, open) << level;
    }
    const std::vector<int> worn{gem(3, 1), gem(3, 5)};
    // Full holes are reported before the limit per kind. With a third hole open, another gem of
    // kind 3 is refused whatever its level, while kind 2 fits.
    EXPECT_EQ(gemRules::wearRefusal({2, worn}, gem(2, 1)), 695);
    EXPECT_EQ(gemRules::wearRefusal({3, worn}, gem(3, 2)), 696);
    EXPECT_EQ(gemRules::wearRefusal({3, worn}, gem(2, 1)), 0);
}

TEST_F(EmblemRules, TheOneKeyFillTakesTheHighestThenTheBestLiked) {
    const GemTypeCfg liking{1, 2, 4, 5, 1, 3}, withoutThree{1, 2, 4, 5, 1, 0};
    const ItemList mixed{stack(gem(2, 5), 1), stack(gem(4, 5), 1), stack(gem(2, 4), 1), stack(gem(2, 6), 5)};
    // One of three holes is taken. The level 6 gem goes in first and makes two of kind 2, so the
    // level 5 gem of that kind is passed over for the one of kind 4.
    EXPECT_THAT(gemRules::oneKeyFill({3, {gem(2, 1)}}, liking, mixed), ElementsAre(gem(2, 6), gem(4, 5)));

    const ItemList level{stack(gem(1, 2), 9), stack(gem(3, 2), 9), stack(gem(4, 2), 9)};
    // Each stack gives a single gem, so six holes receive only three. At equal levels the liking
    // decides the order, and changing its last number from 3 to 0 puts kind 3 first.
    EXPECT_THAT(gemRules::oneKeyFill({6}, liking, level), ElementsAre(gem(4, 2), gem(1, 2), gem(3, 2)));
    EXPECT_THAT(gemRules::oneKeyFill({2}, withoutThree, level), ElementsAre(gem(3, 2), gem(4, 2)));
}

// Three gems make one of the next level. From 4 and 2, the first step makes one, which brings the
// second level to 3 and allows another step. A level that was not in the bag beforehand gets no
// step, although three of it are made in the second case.
TEST_F(EmblemRules, ABatchCountsWhatItMakesOnce) {
    using Step = batchRules::Step;
    const int first = gem(1, 1), second = gem(1, 2), third = gem(1, 3);
    EXPECT_THAT(batchRules::plan({stack(first, 4), stack(second, 2)}), ElementsAre(Step{first, 1}, Step{second, 1}));
    EXPECT_THAT(batchRules::plan({stack(first, 9), stack(third, 2)}), ElementsAre(Step{first, 3}));
    // Stacks of the same gem are added up: 2 + 2 and the 2 just made are 6, enough for two.
    EXPECT_THAT(batchRules::plan({stack(first, 6), stack(second, 2), stack(second, 2)}),
                ElementsAre(Step{first, 2}, Step{second, 2}));
    // Two gems are too few, level 10 has no next level, and 3001 is not a gem.
    EXPECT_THAT(batchRules::plan({stack(first, 2), stack(gem(1, 10), 9), stack(3001, 9)}), IsEmpty());
}

// Neither call may touch the hero's values or send a request when the gem is not in the bag or not
// worn.
TEST_F(EmblemRules, AGemThatIsNotThereChangesNothing) {
    const int attack = roster.getExInfoByMercId(1)->h_att;
    GemCtrl::getInstance().wear(1, gem(1, 1));
    GemCtrl::getInstance().takeoff(1, gem(1, 1));
    EXPECT_EQ(roster.getExInfoByMercId(1)->h_att, attack);
    EXPECT_THAT(takeSent(), IsEmpty());
}

} // namespace
