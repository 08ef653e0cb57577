/*
 * Checks hero cards on the stage, then the choosing rules and the wording that stand behind the
 * picker and the detail page. HeroCards puts real cards on the stage and lets frames run, while
 * PickerChoice and DetailWords are plain names for the shared fixture and call the rules directly.
 * Choices live in one manager, by mode, so the table tests write the lists anew before a case
 * reads them. Coloured lines are compared as plain strings through marked.
 */
#include "heroes/HeroesTest.h"

#include "core/color/Color.h"
#include "core/time/TimerManage.h"
#include "heroes/cards/YLAMercView.h"
#include "heroes/cards/YLMercView.h"
#include "heroes/detail/YLZiLiaoManager.h"
#include "heroes/detail/comboCardRules.h"
#include "heroes/detail/skillLineRules.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/picker/choiceRules.h"
#include "heroes/picker/summaryRules.h"

namespace {

constexpr int team = MercBaseInfo::BATTLE_TEAM;

// Green and red pieces stand in square and in pointed brackets.
std::string marked(const std::vector<TextSegment>& line) {
    std::string words;
    for (const TextSegment& piece : line)
        words += piece.color == Color::COLOR_GREEN ? '[' + piece.text + ']'
                 : piece.color == Color::COLOR_RED ? '<' + piece.text + '>'
                                                   : piece.text;
    return words;
}

class HeroCards : public HeroesTest {
protected:
    // The timers go by the engine's frames here, so running frames is enough to carry a card
    // through a minute.
    HeroCards() { TimerManage::getInstance().followEngineFrames(); }

    // A card has no skin right after it is added, and its parts cannot be looked up until the skin
    // is there. A timeout marks the test as failed but still returns the card.
    template <class Card>
    Ref<Card> readyCard() {
        const auto card = stage.add<Card>();
        EXPECT_TRUE(passUntil([&] { return card->skin() != nullptr; }));
        return card;
    }

    // Counts the glow of an empty card and a played effect alike, as both are EffectMovie
    // children.
    static std::size_t clipsOn(const BaseView& card) { return card.getClassChildren<EffectMovie>().size(); }
};

using PickerChoice = HeroesTest;
using DetailWords = HeroesTest;

} // namespace

TEST_F(HeroCards, StarsAboveFiveAreMoons) {
    const auto card = readyCard<YLMercView>();
    const std::map<std::string, char> signs{{Color::star(), '*'}, {Color::moon(), ')'}, {Color::darkStar(), '.'}};
    // Stars above five turn into moons from the left: 7 gives 7 - 5 = 2 moons and three dark
    // stars. Grade 21 is 16 over, which fills the five slots and no more.
    for (const auto& [grade, wanted] :
         std::map<int, std::string>{{0, "....."}, {3, "***.."}, {5, "*****"}, {7, "))..."}, {21, ")))))"}}) {
        // A copy, so that changing the stars leaves the roster's shared template as it was.
        MercInitCfgVo kind = *roster.getMercInitCfgVo(kinds::bramble);
        kind.star = grade;
        card->setCfgInfo(&kind);
        std::string row;
        for (int slot = 1; slot <= 5; ++slot)
            row += signs.at(std::string(card->c("_star" + std::to_string(slot))->styleName()));
        EXPECT_EQ(row, wanted) << grade;
    }
}

TEST_F(HeroCards, ATemplateGivenBeforeTheLayoutWinsOverAHero) {
    // Added without readyCard, because all three setters must run while the skin is still missing.
    // The template has to win although the hero is set after it, and hideLv has to hold once the
    // layout arrives.
    const auto card = stage.add<YLMercView>();
    ASSERT_FALSE(card->skin());
    card->setCfgInfo(roster.getMercInitCfgVo(kinds::isolde));
    card->setInfo(roster.getBaseInfoByMercId(2));
    card->hideLv();
    expectText("_name", roster.getMercInitCfgVo(kinds::isolde)->name);
    EXPECT_FALSE(isShown("_lv") || isShown("_bar"));
}

TEST_F(HeroCards, ShowLevelBarAndValuesAsFarAsTheyAreKnown) {
    const auto card = readyCard<YLMercView>();
    card->setInfo(roster.getBaseInfoByMercId(2));
    EXPECT_EQ(textOf("_atk"), std::to_string(roster.getExInfoByMercId(2)->h_att));
    const struct {
        int kind, level;
        double bar;
    } cases[] = {
        {kinds::bramble, 2, 0.2}, // 10 of 50
        {kinds::bramble, 999, 0}, // no row
        {kinds::storyBook, 1, 0}, // it needs nothing
        {kinds::unknown, 1, 0},
    };
    for (const auto& c : cases) {
        // The experience stays at 10 while kind and level decide what it is measured against: 10 /
        // 50 gives 0.2. A missing row or a need of zero has to give an empty bar, not a division
        // by zero.
        const MercBaseInfo withoutValues{.mercId = 77, .mercCfgId = c.kind, .mercLv = c.level, .mercExp = 10};
        card->setInfo(&withoutValues);
        EXPECT_DOUBLE_EQ(card->_bar->scaleX(), c.bar) << c.kind;
        EXPECT_EQ(textOf("_lv"), "Lv." + std::to_string(c.level));
        EXPECT_EQ(textOf("_atk"), ""); // not those of the hero before
    }
    card->setInfo(nullptr);
    // The three labels are joined, so one comparison shows that the level falls to 0 and that
    // attack and name are emptied.
    EXPECT_EQ(textOf("_lv") + textOf("_atk") + textOf("_name"), "Lv.0");
}

TEST_F(HeroCards, AnEmptyCardGlowsOnceAndForAMinuteAtMost) {
    const auto card = readyCard<YLMercView>();
    EXPECT_EQ(clipsOn(*card), 0u);
    card->setTips(true);
    card->setInfo(nullptr);
    // Thirty frames stand for a second, so this stops one second short of the minute.
    frames(59 * 30);
    // Emptying the card again must neither add a second clip nor start the minute anew. Had it
    // restarted here, the clip would still be there two seconds later, at second 61.
    card->setInfo(nullptr);
    EXPECT_EQ(clipsOn(*card), 1u);
    frames(2 * 30);
    EXPECT_EQ(clipsOn(*card), 0u);

    card->setInfo(nullptr);
    // A hero put on the card must clear the glow at once, and so must turning the tips off below:
    // no frames run before either count.
    card->setInfo(roster.getBaseInfoByMercId(1));
    EXPECT_EQ(clipsOn(*card), 0u);
    card->setInfo(nullptr);
    card->setTips(false);
    EXPECT_EQ(clipsOn(*card), 0u);
}

TEST_F(HeroCards, AnEffectReplacesTheOneBeforeAndEnds) {
    const auto card = readyCard<YLMercView>();
    card->playEffect("Assets/Ui/yingling/effect/yl_select.atf", 1, 3, 10);
    // Starts while the first effect is still there, so a count of 2 would mean that the first was
    // kept. With its default arguments this one has to end by itself.
    card->playEffect("Assets/Ui/yingling/effect/hc2.atf");
    EXPECT_EQ(clipsOn(*card), 1u);
    EXPECT_TRUE(passUntil([&] { return clipsOn(*card) == 0; }, 1500));
}

TEST_F(HeroCards, APortraitPreviewsTheNextAdvanceLevel) {
    const auto portrait = readyCard<YLAMercView>();
    const MercBaseInfo hero{.mercCfgId = kinds::bramble, .advanLv = 3};
    // The frame styles follow the sum of the hero's own level and this preview, 3 + 1 = 4. It is
    // set before the hero is given.
    portrait->_exAdvance = 1;
    portrait->setInfo(&hero);
    EXPECT_EQ(portrait->c("_up")->styleName(), Color::getAdvanUp(4));
    EXPECT_EQ(portrait->c("_down")->styleName(), Color::getAdvanDown(4));
}

TEST_F(PickerChoice, KeepsToTheModesLimitAndSendsNothingOutsideTheLineUp) {
    // Where one hero is wanted, a second tap replaces the first and reports the choice as done,
    // while tapping the same hero again empties it. Lists keep the order of the taps, so 4, 1, 2,
    // 3 and 1 again leave 4, 2, 3. A fourth hero beyond the limit of three is dropped, with a
    // warning in the exchange but silently for runes.
    const struct {
        int mode;
        std::vector<int> taps, chosen;
        bool done;
        int warning;
    } cases[] = {
        {MERC_SELECT_SHENGJI_MAIN, {1, 2}, {2}, true, 0},
        {MERC_SELECT_SHENGJI_MAIN, {1, 1}, {}, false, 0},
        {MERC_SELECT_SHENGJI_SUB, {4, 1, 2, 3, 1}, {4, 2, 3}, false, 0},
        {MERC_SELECT_YL_EXCHANGE, {1, 2, 3, 4}, {1, 2, 3}, false, 1708},
        {MERC_SELECT_YL_EXCHANGE, {1, 2, 3, 2}, {1, 3}, false, 0},
        {MERC_SELECT_RUNE, {1, 2, 3, 4}, {1, 2, 3}, false, 0},
    };
    for (const auto& c : cases) {
        // The manager outlives a case, so the mode's list is emptied first.
        choices.setSelectArr(c.mode, {});
        bool done = false;
        // Only the answer to the last tap is kept and compared.
        for (const int hero : c.taps)
            done = choiceRules::toggle(c.mode, hero);
        EXPECT_EQ(choices.getSelections(c.mode), c.chosen) << c.mode;
        EXPECT_EQ(done, c.done) << c.mode;
        EXPECT_EQ(takeWarning(), c.warning ? text(c.warning) : "") << c.mode;
    }
    EXPECT_THAT(takeSent(), IsEmpty());
}

TEST_F(PickerChoice, RefusesALentHeroAndWhatBreaksTheTeamRules) {
    choices.setTYPE(MERC_SELECT_SUB);
    lendHero(2);
    choiceRules::toggle(MERC_SELECT_SUB, 2);
    EXPECT_EQ(takeWarning(), text(111));
    choiceRules::toggle(MERC_SELECT_SUB, 4); // a double of hero 3
    EXPECT_NE(takeWarning(), "");
    // Refused taps leave the list alone: lent hero 2 is not dropped from it, and 4 is not added.
    EXPECT_THAT(choices.getSelections(MERC_SELECT_SUB), ElementsAre(2, 3));
    EXPECT_THAT(takeSent(), IsEmpty());
}

TEST_F(PickerChoice, SumsUpWhatTheGrowthModesNeed) {
    own({{.mercId = 1, .mercCfgId = kinds::bramble, .mercLv = 2, .mercExp = 10},
         {.mercId = 2, .mercCfgId = kinds::bramble, .mercLv = 150, .tupoNum = 2},
         {.mercId = 3, .mercCfgId = kinds::bramble, .mercLv = 1},
         {.mercId = 4, .mercCfgId = kinds::unknown, .mercLv = 1}});
    const std::string name = roster.getMercInitCfgVo(kinds::bramble)->name;
    // Hero 1 has 10 of the 50 that level 2 needs, so 40 remain. Hero 3 as material brings 900,
    // which turns the first pair green and moves the second from the hero's level 2 to 9. A
    // breakthrough wants one more hero of the same template, hence 0/1 without hero 3 and 1/1 with
    // him.
    const struct {
        int mode, hero;
        std::vector<int> material;
        std::string line;
    } cases[] = {
        {MERC_SELECT_SHENGJI_MAIN, 1, {}, text(102) + "[40]" + text(103) + "[90]"},
        {MERC_SELECT_SHENGJI_MAIN, 2, {}, '<' + text(101) + '>'},
        {MERC_SELECT_SHENGJI_MAIN, 4, {}, ""},
        {MERC_SELECT_SHENGJI_SUB, 1, {}, text(104) + "<0/40>" + text(105) + "[2/90]"},
        {MERC_SELECT_SHENGJI_SUB, 1, {3}, text(104) + "[900/40]" + text(105) + "[9/90]"},
        {MERC_SELECT_SHENGJI_SUB, 0, {3}, text(106) + "900"},
        {MERC_SELECT_CP_MAIN, 1, {}, text(100) + "<2/60>"},
        {MERC_SELECT_CP_MAIN, 2, {}, text(100) + "[150/60]"},
        {MERC_SELECT_TUPO_MAIN, 1, {}, text(108) + "[120]"},
        {MERC_SELECT_TUPO_MAIN, 2, {}, '<' + text(107) + '>'},
        {MERC_SELECT_TUPO_SUB, 1, {}, text(109) + name + text(110) + "<0/1>"},
        {MERC_SELECT_TUPO_SUB, 1, {3}, text(109) + name + text(110) + "[1/1]"},
        {MERC_SELECT_TUPO_SUB, 0, {}, ""},
    };
    for (const auto& c : cases) {
        // Every main list gets the hero and both material lists the same material, so whichever
        // list the mode reads is fresh. Hero 0 is written as an entry of 0, which must count as no
        // hero chosen.
        for (const int mode : {MERC_SELECT_SHENGJI_MAIN, MERC_SELECT_CP_MAIN, MERC_SELECT_TUPO_MAIN})
            choices.setSelectArr(mode, {c.hero});
        for (const int mode : {MERC_SELECT_SHENGJI_SUB, MERC_SELECT_TUPO_SUB})
            choices.setSelectArr(mode, c.material);
        EXPECT_EQ(marked(choiceSummary(c.mode)), c.line) << c.mode << " with hero " << c.hero;
    }
}

TEST_F(PickerChoice, SumsUpTheTeam) {
    own({{.mercId = 1, .mercCfgId = kinds::bramble, .isChuZhan = team, .pos = 1},
         {.mercId = 2, .mercCfgId = kinds::marina, .isChuZhan = team, .pos = 2}});
    // The cap is asked from the manager, so the lines stay right if the table changes; the 10 is
    // Bramble's 5 and Marina's 5.
    const auto cap = [](int level) { return std::to_string(YLChuzhanManager::getInstance().get_cost_by_lv(level)); };
    const std::string cost = "cost [10/" + cap(18) + ']', name = roster.getCaptainCfg()->name;
    EXPECT_EQ(marked(choiceSummary(MERC_SELECT_MAIN)), cost + text(96) + name + ',' + text(97)); // no values yet

    SCMD1501Info values;
    values.r_lead_skill = Int16(11);
    for (const char* marks : {"", "++"}) {
        // The first pass gives values to hero 1 and the second to hero 2. The skill's name gets
        // its two pluses only on the second.
        ++values.a_mercId;
        controller.setMercEx({values});
        EXPECT_EQ(marked(choiceSummary(MERC_SELECT_MAIN)),
                  cost + text(94) + name + ',' + text(95) + "Battle Cry" + marks + " (Team attack +6%)");
    }

    EXPECT_EQ(marked(choiceSummary(MERC_SELECT_SUB)), cost + text(98) + "19" + text(99) + cap(19) + "）");
    // There is no next level to promise a higher cap, so the tail with texts 98 and 99 has to fall
    // away.
    AccountInfo::level = 100; // the table's last
    EXPECT_EQ(marked(choiceSummary(MERC_SELECT_SUB)), "cost [10/" + cap(100) + ']');
}

TEST_F(DetailWords, ASkillIsLockedPlainOrRaised) {
    constexpr int whirlwind = 103; // Bramble's last skill, from level 50
    const std::string plain = "Whirlwind[(CD:4" + text(16) + ']';
    // The lock goes before the talent: at level 49 talent 3 changes nothing, and at 50 it raises
    // the share to 130%. A talent level without a row reads like no talent.
    const struct {
        int level, talent;
        std::string heading, share;
    } cases[] = {
        {49, 3, "Whirlwind[(CD:4" + text(17) + "]<(50" + text(18) + '>', "100%"},
        {50, 0, plain, "100%"},
        {50, 3, plain + text(1870), "130%"},
        {50, 99, plain, "100%"}, // no such talent level
    };
    for (const auto& c : cases) {
        SCMD1501Info values;
        values.o_skill.push_back({Int16(whirlwind)});
        values.p_skills_level.push_back({Int16(whirlwind), Int16(c.talent)});
        const SkillLine line =
            skillLinesOf({{.mercLv = c.level}, values, *roster.getMercInitCfgVo(kinds::bramble), "", true}).back();
        EXPECT_EQ(marked(line.heading), c.heading) << c.level << ", talent " << c.talent;
        EXPECT_THAT(line.des, testing::HasSubstr(c.share));
    }
}

TEST_F(DetailWords, AComboTellsHowFarThePlayerHasCome) {
    // The hero is a four-star Tansy, yet the combo lists the two-star template, so members are
    // matched across the grades of a hero.
    const std::vector<MercComboVo> combos = comboCardRules::combosOf(*roster.getMercInitCfgVo(kinds::tansy4));
    ASSERT_EQ(combos.size(), 2u);
    EXPECT_THAT(combos[0].role_arr, ElementsAre(kinds::tansy, kinds::pip));
    const ComboCard empty = comboCardRules::describe(combos[1]);
    EXPECT_TRUE(empty.members.empty() && empty.effect.text.empty() && empty.nextEffect.text.empty());

    const auto row = [&](int star, int words) {
        return std::to_string(star) + text(words) + roster.get_star_combo(combos[0].role_arr, star)->effect;
    };
    // The weaker member sets the combo's row: grades 4 and 2 give row 2, with row 3 announced as
    // next. Grade 3 leaves no next row. When Pip is missing, row 1 is shown as a preview, and the
    // member opens the template's id instead of an owned hero's.
    const struct {
        MercBaseInfo second;
        std::string effect, next;
        ComboMember::State state;
        int grade, opens;
    } cases[] = {
        {{2, kinds::pip2, 1, team, 2}, row(2, 13) + text(11), row(3, 14), ComboMember::inLineUp, 2, 2},
        {{2, kinds::pip3, 1}, row(3, 13) + text(12), "", ComboMember::outside, 3, 2},
        {{2, kinds::marina, 1}, row(1, 13), row(2, 14), ComboMember::missing, 1, kinds::pip},
    };
    for (const auto& c : cases) {
        own({{1, kinds::tansy4, 1, team, 1}, c.second});
        const ComboCard card = comboCardRules::describe(combos[0]);
        EXPECT_EQ(card.effect.text, c.effect);
        EXPECT_EQ(card.nextEffect.text, c.next);
        EXPECT_EQ(card.members[0].grade, 4);
        const ComboMember& second = card.members[1];
        EXPECT_EQ(std::tie(second.state, second.grade, second.opens.id), std::tie(c.state, c.grade, c.opens));
    }
}
