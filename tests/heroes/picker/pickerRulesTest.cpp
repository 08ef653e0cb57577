/*
 * Checks which heroes a picker mode offers, how they are listed and which stay chosen. A test
 * fills the roster, puts choices into the shared choices model and reads the answer back as hero
 * ids. pickerRules looks at that same roster and model, so a hero chosen in one mode can vanish
 * from what another mode offers. Choices must therefore be set before the candidates are asked
 * for. The last tests go below the modes and compare the sort orders themselves.
 */
#include "heroes/picker/pickerRules.h"

#include "heroes/HeroesTest.h"
#include "heroes/picker/YLSortHelper.h"
#include "ui/mvc/ForRole.h"

namespace {

using namespace kinds;

struct PickerRules : HeroesTest {
    static std::vector<int> offered(int mode) { return idsOf(pickerRules::candidates(mode)); }

    // Clearing hasEffect makes the option act as if it had just been picked, so list may choose
    // heroes as well as sort them. Call pickerRules::list directly to see a later refresh of the
    // same option.
    std::vector<int> listed(int mode, int option) {
        choices.getSelectInfo(mode).curSort = option;
        choices.getSelectInfo(mode).hasEffect = false;
        return idsOf(pickerRules::list(mode));
    }

    // Level and line-up place keep their defaults, so the lock is the one thing that sets such a
    // hero apart from a spare one.
    static MercBaseInfo locked(int mercId, int cfgId) { return {.mercId = mercId, .mercCfgId = cfgId, .isLock = 1}; }
};

TEST_F(PickerRules, TheLineUpsModesStartFromTheRosterAndLeaveEachOtherOut) {
    own({{1, guard, 1, 1, 1}, {2, zephyr, 1, 1, 2}, {3, bramble, 1, 2, 3}, {4, pip}, {5, storyBook}, {6, tutor}});
    // This 4 does not last: the line-up modes take their selections from the roster, where the
    // mate is hero 3.
    choices.setSelectArr(MERC_SELECT_MATE, {4});
    choices.setTYPE(MERC_SELECT_SUB);
    EXPECT_THAT(choices.getSelections(MERC_SELECT_MAIN), ElementsAre(1));
    EXPECT_THAT(choices.getCurSelectArr(), ElementsAre(2));
    EXPECT_THAT(choices.getSelections(MERC_SELECT_MATE), ElementsAre(3));
    EXPECT_THAT(offered(MERC_SELECT_MAIN), ElementsAre(1, 2, 3, 4));
    // The captain 1 is left out here, and the mates' list below leaves out team member 2 as well.
    // The storyBook and the tutor are offered to no line-up mode.
    EXPECT_THAT(offered(MERC_SELECT_SUB), ElementsAre(2, 3, 4));
    EXPECT_THAT(offered(MERC_SELECT_MATE), ElementsAre(3, 4));
    EXPECT_THAT(offered(MERC_SELECT_GEM), IsEmpty());

    // A server message that names hero 2 empties the selection at once, without the mode being
    // entered again.
    push(1502, SCMD1502{{{2}}});
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SUB), IsEmpty());
}

TEST_F(PickerRules, FoodIsNeitherNeededNorTheHeroThatEats) {
    own({{1, guard},
         {2, pip, 1, 2, 1},
         locked(3, pip),
         {4, pip},
         {5, pip},
         {6, storyBook},
         {7, promptNote},
         {8, tutor}});
    choices.setSelectArr(MERC_SELECT_SHENGJI_MAIN, {4});
    choices.setSelectArr(MERC_SELECT_SHENGJI_SUB, {5});
    // Mate 2, locked 3 and the eater 4 are held back. Heroes 1 and 8 are free and unlocked, so it
    // is their template that keeps them out. The chosen 5 stays in its own list.
    EXPECT_THAT(offered(MERC_SELECT_SHENGJI_SUB), ElementsAre(5, 6, 7));
    // The other direction of the same rule: 5 is already food, so it cannot be picked as the one
    // that eats.
    EXPECT_THAT(offered(MERC_SELECT_SHENGJI_MAIN), ElementsAre(1, 2, 3, 4));
}

TEST_F(PickerRules, AChoiceOutlastsALogoutButTheNextAccountFindsNothingChosen) {
    choices.setSelectArr(MERC_SELECT_SHENGJI_SUB, {4});
    fetchRoster();
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SHENGJI_SUB), ElementsAre(4));
    beginAnotherRole();
    // The roster has to be fetched again, because a hero 4 in the new role must not revive the old
    // choice.
    fetchRoster();
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SHENGJI_SUB), IsEmpty()) << "though it has a hero of that number";
}

TEST_F(PickerRules, AHeroWhoIsLentAfterHeWasChosenIsNotUsedUp) {
    own({{1, pip}, {2, tansy}});
    for (const int mode : {MERC_SELECT_SHENGJI_SUB, MERC_SELECT_TUPO_SUB, MERC_SELECT_YL_EXCHANGE, MERC_SELECT_SUB})
        choices.setSelectArr(mode, {1, 2});
    // The loan comes after the choice, so leaving lent heroes out of the offer would not be
    // enough. The modes that use heroes up must drop hero 1 from the stored selection too.
    lendHero(1);
    for (const int mode : {MERC_SELECT_SHENGJI_SUB, MERC_SELECT_TUPO_SUB, MERC_SELECT_YL_EXCHANGE})
        EXPECT_THAT(choices.getSelections(mode), ElementsAre(2)) << mode;
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SUB), ElementsAre(1, 2)) << "he keeps his place in the team";
}

TEST_F(PickerRules, AnOptionChoosesCheapFoodOnceAndKeepsTheOrder) {
    own({{1, pip}, {2, tansy}, {3, bramble}, {4, storyBook}, {5, promptNote}, {6, pip}, {7, quill}});
    lendHero(6);
    const int food = MERC_SELECT_SHENGJI_SUB;
    EXPECT_THAT(listed(food, SortOption::foodFirst), ElementsAre(4, 1, 2, 3, 7, 5, 6));
    EXPECT_THAT(listed(food, SortOption::chooseUpToThreeStars), ElementsAre(4, 1, 2, 3, 7, 5, 6));
    // Lent hero 6 is listed, at the very end, but not chosen. Heroes 5 and 7 also stay unticked
    // under this option.
    EXPECT_THAT(choices.getSelections(food), ElementsAre(1, 2, 3, 4));
    // The second option replaces the choice of the first instead of adding to it: 3 goes and 5
    // comes in.
    listed(food, SortOption::chooseCheapFood);
    EXPECT_THAT(choices.getSelections(food), ElementsAre(1, 2, 4, 5));

    // A choice made by hand must survive a plain refresh. The option has already had its effect,
    // so list keeps its order but ticks nothing.
    choices.setSelectArr(food, {2});
    pickerRules::list(food);
    EXPECT_THAT(choices.getSelections(food), ElementsAre(2));
}

TEST_F(PickerRules, BreakthroughOffersDoublesAndTheMaterialOfTheGrade) {
    own({{1, bramble, 1, 1, 1},
         {2, bramble},
         {3, tutor},
         {4, coach},
         {5, understudy},
         {6, guard},
         {7, tansy},
         {8, isolde}});
    EXPECT_THAT(offered(MERC_SELECT_TUPO_MAIN), ElementsAre(1, 2, 6, 8));
    // Hero 8 is offered above but is not ready. Hero 1, who is in the team, comes before 6 and 2.
    EXPECT_THAT(listed(MERC_SELECT_TUPO_MAIN, SortOption::onlyReadyToBreakThrough), ElementsAre(1, 6, 2));
    EXPECT_THAT(listed(MERC_SELECT_TUPO_MAIN, SortOption::onlyLineUp), ElementsAre(1));
    // Keys are the hero to break through, values the material offered for it. Hero 1 can take its
    // double 2 and the tutor 3, but hero 2 gets the tutor alone, since its double 1 stands in the
    // team. Key 0 means that no hero is chosen, which offers nothing.
    const std::map<int, std::vector<int>> materials{{0, {}}, {1, {2, 3}}, {2, {3}}, {6, {4, 5}}};
    for (const auto& [hero, expected] : materials) {
        choices.setSelectArr(MERC_SELECT_TUPO_MAIN, {hero});
        EXPECT_EQ(offered(MERC_SELECT_TUPO_SUB), expected) << hero;
    }
}

TEST_F(PickerRules, StarUpNeedsARowItsLevelAndItsMaterials) {
    putInStorage("Assets/Config/LoadJIT/yl_compose.xml", R"(<root><item mer1="101" lv="30" stuff_id="1"/>
        <item mer1="102" stuff_id="2"/><item mer1="103" stuff_id="3"/></root>)");
    putInStorage("Assets/Config/LoadJIT/merc_upstar_stuff.xml", R"(<root><item id="1" item_id="101" num="2" type="2"/>
        <item id="1" item_id="3003" num="0" type="1"/><item id="2" item_id="102" num="1" type="1"/></root>)");
    own({{1, bramble, 30}, {2, bramble, 29}, {3, pip}, {4, tansy}, {5, isolde}});
    EXPECT_THAT(offered(MERC_SELECT_CP_MAIN), ElementsAre(1, 2, 3, 4));
    // Hero 2 fails by one level, 29 against 30. Two brambles are owned, hero 1 among them, so a
    // need for two of 101 does not stop hero 1. A need of 0 pieces does not stop it either.
    EXPECT_THAT(listed(MERC_SELECT_CP_MAIN, SortOption::onlyReadyToStarUp), ElementsAre(1, 4));
}

TEST_F(PickerRules, OnlySpareFourStarElitesAreTraded) {
    own({{1, zephyr}, {2, zephyr, 1, 2, 1}, locked(3, flurry), {4, quill}, {5, isolde}, {6, guard}});
    // Hero 2 is a mate and 3 is locked, so neither is spare. The other three are free and fail by
    // their template.
    EXPECT_THAT(offered(MERC_SELECT_YL_EXCHANGE), ElementsAre(1));
}

TEST_F(PickerRules, AScreensCurrentHeroStaysUntilItIsGone) {
    // rowWithCurrentHero settles the selection as a side effect, so it must run before selectIds
    // is read.
    const auto current = [&] {
        pickerRules::rowWithCurrentHero(MERC_SELECT_GEM);
        return choices.getSelectInfo(MERC_SELECT_GEM).selectIds;
    };
    EXPECT_THAT(current(), ElementsAre(1));
    choices.setSelectArr(MERC_SELECT_GEM, {4});
    EXPECT_THAT(current(), ElementsAre(4));
    // The chosen 4 is gone, and of the two heroes left the one of level 9 takes over.
    own({{2, pip, 1}, {3, pip, 9}});
    EXPECT_THAT(current(), ElementsAre(3));
    own({{2, storyBook}});
    // With no suitable hero the selection holds a single 0 rather than being empty, so readers
    // must be ready for an id without a hero.
    EXPECT_THAT(current(), ElementsAre(0));
    EXPECT_FALSE(choices.getSelectMerc(MERC_SELECT_GEM));
}

TEST_F(PickerRules, EachOrderHasItsKeys) {
    using namespace YLSortHelper;
    lendHero(6);
    // The values are id, template, level, line-up and place. Heroes 3 and 7 differ in nothing but
    // their id, so they show how ties fall: 3 stays before 7 in the ascending orders and the
    // descending ones alike. Hero 6 is lent, which sends it to the end in NormalSort, although
    // sortLv still puts it second for its level 5.
    const std::vector<MercBaseInfo> heroes{{1, pip, 9, 2, 1}, {2, tansy, 3, 1, 4},  {3, bramble, 5}, {4, marina, 2},
                                           {5, tutor, 1},     {6, vesper, 5, 1, 2}, {7, bramble, 5}};
    const struct {
        Comparator* order;
        std::vector<int> ids;
    } cases[] = {
        {NormalSort, {2, 1, 3, 7, 4, 5, 6}},     {NormalSort2, {1, 3, 7, 2, 4, 5, 6}},
        {NormalSortSJXS, {1, 2, 5, 4, 3, 7, 6}}, {NormalSortTPSub, {1, 2, 4, 3, 7, 5, 6}},
        {sortLv, {1, 6, 3, 7, 2, 4, 5}},         {sortLvDown, {5, 4, 2, 3, 7, 6, 1}},
        {sortStar, {6, 3, 7, 4, 5, 2, 1}},       {sortStarDown, {1, 2, 3, 7, 4, 5, 6}},
        {sortDecompose, {4, 2, 3, 7, 6, 1, 5}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(idsOf(sorted(heroes, c.order)), c.ids) << "order " << &c - cases;
}

TEST_F(PickerRules, ExtremeTableValuesNeitherOverflowNorUpsetTheOrder) {
    // The row belongs to the loaded table, so the sort and the cost both see the damaged values.
    auto& damaged = const_cast<MercInitCfgVo&>(*roster.getMercInitCfgVo(bramble));
    damaged.star = INT_MIN;
    damaged.cost = INT_MAX;
    // A comparator that subtracted stars would overflow here, since a positive star minus INT_MIN
    // does not fit an int.
    EXPECT_THAT(idsOf(YLSortHelper::sorted({{1, bramble}, {2, pip}})), ElementsAre(2, 1));
    // The sum has to stop at INT_MAX, as adding one more member's cost would wrap it.
    EXPECT_EQ(roster.get_now_cost(), INT_MAX);
}

} // namespace
