/*
 * Checks the rules that decide whether a hero may level up, break through, gain a star, change
 * class or inherit from another, and what the previews of these show. No page is opened: a case
 * puts heroes, choices and diamonds in place, asks one rule function, and compares the order, plan
 * or preview that comes back. An order carries a refusal and questions, which wordsOf flattens
 * into one list, so an empty list means that nothing stands in the way of the order.
 */
#include "heroes/HeroesTest.h"

#include "growth/classes/classRules.h"
#include "growth/inheritance/inheritanceRules.h"
#include "growth/levels/feedingRules.h"
#include "growth/stars/starRules.h"
#include "heroes/roster/YLShengJiMrg.h"
#include "support/storedTables.h"

using namespace kinds;

namespace {

constexpr int team = MercBaseInfo::BATTLE_TEAM, mates = MercBaseInfo::MATES;

class TrainingRules : public HeroesTest {
protected:
    // The refusal, or else the questions.
    static std::vector<std::string> wordsOf(const GrowthOrder& order) {
        // A refusal and questions that came together would both land here, so a case that expects
        // one entry also proves that nothing else was said.
        std::vector<std::string> words;
        if (!order.refusal.empty())
            words.push_back(order.refusal);
        for (const GrowthQuestion& question : order.questions)
            words.push_back(question.text);
        return words;
    }

    static std::vector<std::string> texts(const std::vector<int>& ids) {
        std::vector<std::string> words;
        for (const int id : ids)
            words.push_back(text(id));
        return words;
    }

    static std::string joined(const std::vector<TextSegment>& line) {
        std::string words;
        for (const TextSegment& piece : line)
            words += piece.text;
        return words;
    }

    // plan() is given the ticks alone and finds the two heroes through the roster and the two
    // deliver choices, so both must be in place before the call.
    InheritancePlan planFor(const MercBaseInfo& heir, const MercBaseInfo& giver, InheritedParts ticked) {
        own({heir, giver});
        choices.setSelectArr(MERC_SELECT_DELIVER_MAIN, {heir.mercId});
        choices.setSelectArr(MERC_SELECT_DELIVER_SUB, {giver.mercId});
        return inheritanceRules::plan(ticked);
    }

    // Each part is one bit, numbered by InheritedPart, so sets of parts are joined with | and
    // compared whole.
    const InheritedParts levelAlone = 1 << InheritedPart::level;
};

} // namespace

// From level 1 to its cap of 30, a hero of one star takes 6525.
TEST_F(TrainingRules, ALevelUpRefusesOrAsks) {
    const MercBaseInfo fresh{1, pip, 1}, capped{1, pip, 30}, book{2, storyBook, 1};
    // The cases with 28525 and 28526 experience differ by a single point: the first passes, the
    // second spills over and asks 47. At the cap, isolde as food brings two questions, 44 before
    // 50, and that order is checked too.
    const struct {
        Feeding feeding;
        std::vector<int> words;
    } cases[] = {
        {{{}, {book}}, {42}},
        {{fresh, {}}, {43}},
        {{fresh, {book, {3, promptNote, 1}}}, {}}, // 21 stars are not precious
        {{MercBaseInfo{.mercId = 1, .mercCfgId = pip, .mercLv = 1, .mercExp = 28525}, {book}},
         {}}, // just fills the room
        {{MercBaseInfo{.mercId = 1, .mercCfgId = pip, .mercLv = 1, .mercExp = 28526}, {book}}, {47}},
        {{fresh, {{2, isolde, 1}}}, {44}},
        {{fresh, {{2, vesper, 1}}}, {44}},
        {{capped, {{2, isolde, 1}}}, {44, 50}},
        {{MercBaseInfo{1, unknown, 1}, {{2, unknown, 1}}}, {}},
    };
    // c refers into the array, so &c - cases is the index of the failing case; with a copy the
    // subtraction would mean nothing.
    for (const auto& c : cases)
        EXPECT_EQ(wordsOf(feedingRules::levelUp(c.feeding)), texts(c.words)) << "case " << &c - cases;
}

TEST_F(TrainingRules, ABreakthroughAsksBeforeItTakesAStrongerHero) {
    const MercBaseInfo hero{1, bramble, 20};
    // With both cards empty the answer is 68, not the 69 of a missing hero. A material equal to
    // the hero at level 20 passes in silence; level 21, or a single breakthrough even at level 1,
    // is enough to ask 70.
    const struct {
        Feeding feeding;
        std::vector<int> words;
    } cases[] = {
        {{}, {68}},
        {{{}, {{2, tutor, 1}}}, {69}},
        {{hero, {{2, bramble, 20}}}, {}},
        {{hero, {{2, bramble, 21}}}, {70}},
        {{hero, {{.mercId = 2, .mercCfgId = bramble, .mercLv = 1, .tupoNum = 1}}}, {70}},
    };
    for (const auto& c : cases)
        EXPECT_EQ(wordsOf(feedingRules::breakthrough(c.feeding)), texts(c.words)) << "case " << &c - cases;
}

TEST_F(TrainingRules, ThePreviewClimbsNoFurtherThanTheCap) {
    const std::vector<MercBaseInfo> food{{9, pip, 1}}; // worth 100: 15, 30 and 45 for three levels, and 10 of 60
    const LevelPreview climb = feedingRules::preview({MercBaseInfo{1, pip, 1}, food}).value();
    EXPECT_EQ(climb.after.level, 4);
    EXPECT_DOUBLE_EQ(climb.after.bar, 10.0 / 60);
    // The gain is the difference between the table rows of the two levels, here 4 and 1, so the
    // test holds whatever numbers the table has.
    EXPECT_EQ(climb.gains.value().attack, roster.get_cfg_attri(pip, 4).h_att - roster.get_cfg_attri(pip, 1).h_att);

    const LevelPreview capped = feedingRules::preview({MercBaseInfo{1, pip, 30}, food}).value();
    EXPECT_EQ(capped.after.level, 30);
    // At the cap there are no gains at all, rather than gains of zero. A hero that the tables
    // lack, below, has no preview either.
    EXPECT_FALSE(capped.gains);
    EXPECT_FALSE(feedingRules::preview({MercBaseInfo{1, unknown, 1}, food}));
}

TEST_F(TrainingRules, FoodThatIsLockedOrLinedUpIsChosenNoLonger) {
    // Hero 2 is lined up among the mates, 3 is locked, and 99 in the choices is not owned. That
    // leaves 4 and 1 for a level-up, in the order in which they were chosen.
    own({{1, pip}, {2, pip, 1, mates}, {.mercId = 3, .mercCfgId = pip, .isLock = 1}, {4, pip}});
    for (const int mode : {MERC_SELECT_SHENGJI_SUB, MERC_SELECT_TUPO_SUB})
        choices.setSelectArr(mode, {4, 3, 2, 1, 99});

    EXPECT_THAT(idsOf(feedingRules::chosen(YLShengJiMrg::LEVEL_UP).food), ElementsAre(4, 1));
    // chosen() also writes the shortened list back, so the dropped heroes do not return with the
    // next call.
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SHENGJI_SUB), ElementsAre(4, 1));
    // A lock does not keep a hero out of a breakthrough, so 3 stays here, while 2 and 99 still go.
    EXPECT_THAT(idsOf(feedingRules::chosen(YLShengJiMrg::BREAKTHROUGH).food), ElementsAre(4, 3, 1));
}

TEST_F(TrainingRules, AnEmptyCardAlwaysFollowsTheFood) {
    // There are at least four cards, and otherwise one more than the food: 3 heroes fit with one
    // card to spare, and 4 need a fifth.
    for (const auto& [fed, cards] : {std::pair{0u, 4u}, {3, 4}, {4, 5}})
        EXPECT_EQ(feedingRules::cardsFor(std::vector<MercBaseInfo>(fed)).size(), cards);
}

TEST_F(TrainingRules, AStarUpRefusesOrAsks) {
    // These tables replace the real recipe with a small one: level 60, no ore (num is 0) and one
    // hero of 102, so the bag cannot influence the cases.
    putXmlTable("yl_compose.xml", R"(<item id="1" mer1="101" mer2="108" lv="60" stuff_id="1"/>)");
    putXmlTable("merc_upstar_stuff.xml", R"(<item id="1" item_id="3001" num="0" type="1"/>
                                            <item id="1" item_id="102" num="1" type="2"/>)");
    const MercBaseInfo spare{2, pip, 1}, locked{.mercId = 2, .mercCfgId = pip, .isLock = 1};
    const MercBaseInfo dear{3, vesper, 1, team}, dearToo{4, vesper, 1, team}, dearest{5, vesper, 1, team};
    // Levels 59 and 60 lie on the two sides of the recipe's limit. The three vespers in the team
    // bring question 78 only when the rising hero is in the team as well; from among the mates it
    // rises without one.
    const struct {
        std::vector<MercBaseInfo> heroes;
        std::vector<int> words;
    } cases[] = {
        {{spare}, {75}},
        {{{1, marina, 60}, spare}, {75}}, // at the end of its line
        {{{1, bramble, 59}, spare}, {76}},
        {{{1, bramble, 60}, locked}, {77}},
        {{{1, bramble, 60, team}, spare}, {}},
        {{{1, bramble, 60, team}, spare, dear, dearToo, dearest}, {78}},
        {{{1, bramble, 60, mates}, spare, dear, dearToo, dearest}, {}},
    };
    for (const auto& c : cases) {
        own(c.heroes);
        // Hero 1 is chosen in each case, so in the first case, where only the spare is owned, the
        // choice points to nobody and 75 follows.
        choices.setSelectArr(MERC_SELECT_CP_MAIN, {1});
        EXPECT_EQ(wordsOf(starRules::order()), texts(c.words)) << "case " << &c - cases;
    }
}

TEST_F(TrainingRules, ANewStarStartsBelowItsFirstCapAndKeepsTheSkills) {
    const SCMD1501Info values{.a_mercId = 1, .h_att = 5000, .r_lead_skill = 7, .s_aoyi_skill = 901};
    controller.setMercEx({values});
    const StarUp step = starRules::nextStep({1, bramble, 155}).value();

    EXPECT_EQ(step.result.mercLv, 150);
    // The hero's attack moves by the difference between the two table rows, so whatever the 5000
    // holds beyond the old row is carried over to the new star.
    EXPECT_EQ(step.values.value().h_att,
              5000 + roster.get_cfg_attri(201, 150).h_att - roster.get_cfg_attri(bramble, 155).h_att);
    EXPECT_EQ(step.values->s_aoyi_skill.value, 901);
    // Without an extended record there is nothing to carry over: the step is still offered, but
    // without values.
    EXPECT_FALSE(starRules::nextStep({77, bramble, 60}).value().values);
}

TEST_F(TrainingRules, AClassChangeRefusesInOrder) {
    // The early cases fail several checks at once, with no diamonds and slot 0, so each shows
    // which check comes first. Diamonds are checked before the slot: 199 with slot 0 gives 244,
    // and only 200 brings out 1876.
    const struct {
        MercBaseInfo hero;
        int diamonds, slot;
        std::string words;
    } cases[] = {
        {{1, pip}, 0, 0, text(1874)},
        {{1, guard, 1, team}, 0, 0, text(1875)},
        {{1, guard, 1, mates}, 0, 0, text(1877)},
        {{1, guard}, 199, 0, text(244)},
        {{1, guard}, 200, 0, text(1876)},
        {{1, guard}, 200, 1, "Change your class for 200 diamonds?"},
    };
    for (const auto& c : cases) {
        own({c.hero});
        AccountInfo::diamond = c.diamonds;
        EXPECT_THAT(wordsOf(classRules::order(c.slot)), ElementsAre(c.words));
    }
    // This still uses the guard and the 200 diamonds that the last case left behind.
    EXPECT_EQ(classRules::order(1).terms, ranger);
}

TEST(InheritancePrices, TakeTheFirstRowFromAValueOrTheRowOfIt) {
    // The rows for kind 1 are out of order on purpose of the lookup: 50 must find the row of 50
    // and not the earlier one of 90. A value between rows takes the next higher one, so 51 costs
    // 9, and beyond the last row, as at 91, the cost is 0. The exact lookup gives 0 for 51.
    const InheritancePrices prices({{1, 90, 7, 9}, {1, 50, 0, 5}, {6, 3, 8, 6}, {6, 5, 8, 10}});
    const struct {
        int kind, value, byThreshold, exactly;
    } cases[] = {{1, 50, 5, 5}, {1, 51, 9, 0}, {1, 91, 0, 0}, {6, 4, 10, 0}, {6, 5, 10, 10}, {2, 1, 0, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(prices.getCostNum(c.kind, c.value), c.byThreshold) << c.kind << " at " << c.value;
        EXPECT_EQ(prices.getTalentCostNum(c.kind, c.value), c.exactly) << c.kind << " at " << c.value;
    }
    EXPECT_EQ(prices.getCostItemCfg(), 7);
}

TEST_F(TrainingRules, OnlyEliteHeroesExchangeStarsAndCaps) {
    const MercBaseInfo heir{1, zephyr, 1};
    // A breakthrough adds 30 to the cap. Quill's 180 stays with him, whereas flurry's 180 passes
    // to zephyr for a price of 8 and leaves flurry with 150. With isolde the five stars and the
    // cap of 210 change hands as well.
    const struct {
        MercBaseInfo giver;
        int total;
        std::string heirLine, giverLine;
    } cases[] = {
        {{2, quill, 3}, 5, "Zephyr will have 4 stars, 2/150 levels", "Mr Quill will have 4 stars, 1/150 levels"},
        {{.mercId = 2, .mercCfgId = quill, .mercLv = 1, .tupoNum = 1},
         0,
         "Zephyr will have 4 stars, 1/150 levels",
         "Mr Quill will have 4 stars, 1/180 levels"},
        {{.mercId = 2, .mercCfgId = flurry, .mercLv = 1, .tupoNum = 1},
         8,
         "Zephyr will have 4 stars, 1/180 levels",
         "Sir Flurry will have 4 stars, 1/150 levels"},
        {{2, isolde, 51},
         9 + 60 + 14,
         "Zephyr will have 5 stars, 51/210 levels",
         "Queen Isolde will have 4 stars, 1/150 levels"},
    };
    for (const auto& c : cases) {
        const InheritancePlan plan = planFor(heir, c.giver, levelAlone);
        EXPECT_EQ(plan.total, c.total) << c.giverLine;
        EXPECT_EQ(joined(plan.heirLine), c.heirLine);
        EXPECT_EQ(joined(plan.giverLine), c.giverLine);
    }
}

TEST_F(TrainingRules, AnInheritanceCountsOnlyWhatThePairOffers) {
    using namespace InheritedPart;
    // With every part ticked, the parts that are missing from the plan are those that the pair
    // itself rules out.
    const InheritedParts all = InheritedParts().set();
    const MercBaseInfo advanced{.mercId = 78, .mercCfgId = flurry, .mercLv = 1, .advanLv = 3};

    EXPECT_EQ(planFor({77, quill, 1}, advanced, all).parts, levelAlone);
    EXPECT_EQ(planFor({77, zephyr, 1}, advanced, all).parts, 1 << level | 1 << talents | 1 << advance | 1 << awakening);
    EXPECT_EQ(planFor({77, zephyr, 1}, advanced, all).total, 8);
    // The same pair the other way round loses the advance, since zephyr as the giver has none, and
    // keeps the other three parts.
    EXPECT_EQ(planFor(advanced, {77, zephyr, 1}, all).parts, 1 << level | 1 << talents | 1 << awakening);
}

TEST_F(TrainingRules, AnInheritanceRefusesOrAsks) {
    const MercBaseInfo heir{1, bramble, 1}, giver{2, marina, 50}; // five items, of which the bag has none
    // Five items cost 50 diamonds when bought on the way, so 49 is just too few and brings 244,
    // while 50 lets the last case get as far as 1258. Without autoBuy the diamonds do not help,
    // and the empty bag gives 757.
    const struct {
        MercBaseInfo heir, giver;
        InheritedParts ticked;
        bool autoBuy;
        int diamonds;
        std::string words;
    } cases[] = {
        {{1, unknown}, giver, levelAlone, true, 50, text(1235)},
        {heir, {2, unknown}, levelAlone, true, 50, text(1236)},
        {heir, heir, levelAlone, true, 50, text(1237)},
        {heir, giver, levelAlone, false, 50, text(757)},
        {heir, giver, {}, false, 50, "请先选择传递项目后再确认传递"},
        {heir, {2, marina, 1}, levelAlone, false, 50, text(1231)},
        {heir, giver, levelAlone, true, 49, text(244)},
        {{1, bramble, 89}, giver, levelAlone, true, 50, text(1258)},
    };
    for (const auto& c : cases) {
        AccountInfo::diamond = c.diamonds;
        EXPECT_THAT(wordsOf(inheritanceRules::order(planFor(c.heir, c.giver, c.ticked), c.autoBuy)),
                    ElementsAre(c.words));
    }
}
