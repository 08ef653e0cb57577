/*
 * Puts heroes into the roster and checks its answers about teams, lists, breakthroughs, combos and
 * the captain. Some cases use the team from the login, and others replace the whole roster with
 * own(), whose rows run id, template, level, team and place. The push cases send server records
 * instead and compare the notifications they cause.
 */
#include "core/tables/EntryMgr.h"
#include "heroes/HeroesTest.h"
#include "heroes/joinHeroes.h"

namespace {

using namespace kinds;
using Roster = HeroesTest;

TEST_F(Roster, AnswersAboutTheTeamThatTheServerSent) {
    EXPECT_THAT(idsOf(roster.getTeamMember(1)), ElementsAre(1, 2, 3));
    EXPECT_THAT(roster.getMerInitValuesByKey("resId", roster.getTeamMember(1)), ElementsAre(1651, 106, 101));
    // The sum 49 over three heroes is 16.33, and the average drops the fraction.
    EXPECT_EQ(roster.getTeamAvgLv(1), 16); // 18, 17 and 14
    // Nobody is in team 2, and an empty team averages 0.
    EXPECT_EQ(roster.getTeamAvgLv(2), 0);
    EXPECT_EQ(roster.get_now_cost(), 8 + 8 + 5);
    EXPECT_EQ(roster.GetMercNum_Diff(), 10); // of twelve
    EXPECT_EQ(roster.GetHighestLev(), 18);
    EXPECT_EQ(roster.get_lead_skill_num(roster.getExInfoByMercId(3)->r_lead_skill.value), 1); // its double sits out
}

// Base and extended records may arrive in either order. merc_info_change is held back until both
// have come, and getMercArr() stays empty while only the base ones are there.
TEST_F(Roster, BaseRecordsCountOnceTheExtendedOnesAreThere) {
    const SCMD1500 list{{{.a_mercId = 9, .b_mercCfgId = 101, .c_lv = 1}}};
    const SCMD1501 extended{{{.a_mercId = 9}}};
    beginLogin();
    EXPECT_THAT(push(1500, list), IsEmpty());
    EXPECT_THAT(roster.getMercArr(), IsEmpty());
    EXPECT_THAT(push(1501, extended), ElementsAre("merc_exinfo_change", "merc_info_change"));
    EXPECT_TRUE(roster.getBaseInfoByMercId(9));

    // A new login starts the wait over; otherwise the extended record would already bring
    // merc_info_change.
    beginLogin();
    EXPECT_THAT(push(1501, extended), ElementsAre("merc_exinfo_change"));
    EXPECT_THAT(push(1500, list), ElementsAre("merc_info_change"));
    EXPECT_THAT(push(1501, extended), ElementsAre("merc_exinfo_change", "merc_info_change"));
    EXPECT_THAT(push(1500, SCMD1500{{{.a_mercId = 9, .c_lv = 2}}}), ElementsAre("merc_lv_change", "merc_info_change"));

    // One removal has to drop both halves of the hero, and either half left behind would make the
    // condition below true.
    EXPECT_THAT(push(1502, SCMD1502{{{9}}}), ElementsAre("merc_info_change"));
    EXPECT_FALSE(roster.getBaseInfoByMercId(9) || roster.getExInfoByMercId(9));
}

TEST_F(Roster, ListsLeaveOutMaterialsAndUnknownTemplates) {
    own({{1, guard}, {2, storyBook}, {3, promptNote}, {4, understudy}, {5, tutor}, {6, unknown, 1, 1, 1}, {7, pip}});
    EXPECT_THAT(idsOf(roster.getMercArrNo0()), ElementsAre(1, 7));
    EXPECT_THAT(idsOf(roster.getMercArrNoSuper()), ElementsAre(1, 2, 3, 7));
    choices.setSelectArr(MERC_SELECT_SHENGJI_MAIN, {7});
    EXPECT_THAT(idsOf(roster.getCanXiShengMerc()), ElementsAre(2, 3));

    // Hero 6 stands first in team 1 with a template that no table has, so cost, captain and combos
    // each run into a row that does not exist.
    EXPECT_EQ(roster.get_now_cost(), 0);
    EXPECT_FALSE(roster.getCaptainCfg());
    EXPECT_THAT(roster.getTeamMemberMainId(), IsEmpty());
    EXPECT_EQ(roster.checkChuZhan(unknown), 0);
    // Hero 6 has no template and 99 is not owned, so both add nothing to the sum.
    EXPECT_EQ(roster.get_exp_eat({6, 99}), 0);
    EXPECT_THAT(roster.getComboArr(unknown), IsEmpty());
}

TEST_F(Roster, TheCaptainIsWhoeverStandsFirst) {
    // Place 1 decides, in whichever team: hero 1 is in team 1, but at place 3.
    own({{1, pip, 1, 1, 3}, {2, tansy, 1, 2, 1}});
    EXPECT_EQ(roster.getCaptain()->mercId, 2); // a mate
    // With place 1 empty, getCaptainOROne() falls back on the member at place 2. A hero on the
    // bench does not serve, as the last case shows.
    own({{1, pip}, {2, tansy, 1, 1, 2}});
    EXPECT_FALSE(roster.getCaptain());
    EXPECT_EQ(roster.getCaptainOROne()->mercId, 2);
    own({{1, pip}});
    EXPECT_FALSE(roster.getCaptainOROne());
}

TEST_F(Roster, CountsAsStuffOnlyWhatIsFree) {
    // Four of the five are Pips. Taking off hero 1, who is lined up, and hero 2, who is lent,
    // leaves two as stuff, and the locked hero 4 brings that down to one.
    own({{1, pip, 1, 2, 1}, {2, pip}, {3, pip}, {.mercId = 4, .mercCfgId = pip, .isLock = 1}, {5, pip2}});
    lendHero(2);
    EXPECT_EQ(roster.get_num_by_cfg_id(pip), 4);
    EXPECT_EQ(roster.get_stuff_num_by_cfg(pip), 2);
    EXPECT_EQ(roster.get_stuff_num_by_cfg_noLock(pip), 1);
}

TEST_F(Roster, ABreakthroughNeedsADoubleOrItsOwnMaterial) {
    const struct {
        int hero, other;
        bool enough;
    } cases[] = {
        {bramble, pip, false}, {bramble, bramble, true},     {bramble, tutor, true},    {bramble, coach, false},
        {guard, coach, false}, {bramble, understudy, false}, {guard, understudy, true},
    };
    for (const auto& c : cases) {
        own({{1, c.hero}, {2, c.other}});
        EXPECT_EQ(roster.checkCanTuPo(*roster.getMercInitCfgVo(c.hero)), c.enough) << c.hero << " with " << c.other;
    }
    // Marina has no double here, so list 0 names her and list 1 does not. The two Tansys are
    // doubles of each other, yet neither list has them.
    own({{1, bramble}, {.mercId = 2, .mercCfgId = bramble, .tupoNum = 2}, {3, marina}, {4, tansy}, {5, tansy}});
    EXPECT_THAT(idsOf(roster.getCanTupoArr(0)), ElementsAre(1, 2, 3));
    EXPECT_THAT(idsOf(roster.getCanTupoArr(1)), ElementsAre(1));
}

TEST_F(Roster, AComboIsActiveAtTheBestGradeOfItsWeakestMember) {
    own({{1, pip, 1, 1, 1}, {2, tansy4, 1, 2, 2}, {3, pip2}}); // the better Pip counts from the bench
    ASSERT_EQ(roster.getCurrentCombo().size(), 1u);
    EXPECT_EQ(roster.getCurrentCombo()[0]->name, "Millbrook Folk");
    EXPECT_EQ(roster.getCurrentCombo()[0]->star, 2);

    // These two join the heroes already there, so the earlier combo remains and follows the one
    // with five stars.
    controller.setMercBase({{4, isolde, 1, 1, 3}, {5, vesper, 1, 1, 4}});
    EXPECT_THAT(roster.combosInOrder(),
                ElementsAre(testing::Field(&MercComboVo::star, 5), testing::Field(&MercComboVo::star, 2)));

    // Owning Tansy is not enough: a combo needs each member in the line-up, though a better double
    // on the bench may raise its grade.
    own({{1, pip, 1, 1, 1}, {2, tansy4}});
    EXPECT_THAT(roster.getCurrentCombo(), IsEmpty());
}

TEST_F(Roster, TellsTheStandingInEachCombo) {
    const struct {
        std::vector<MercBaseInfo> heroes;
        ComboStanding::Own own;
        int star;
    } cases[] = {
        {{}, ComboStanding::nobody, 1},
        {{{1, pip3, 1, 1, 1}}, ComboStanding::somebody, 1},
        {{{1, pip3, 1, 1, 1}, {2, tansy}}, ComboStanding::everybody, 2},
        {{{1, pip3, 1, 1, 1}, {2, tansy4, 1, 2, 2}}, ComboStanding::inLineUp, 3},
    };
    for (const auto& c : cases) {
        own(c.heroes);
        const std::vector<ComboStanding> all = roster.get_combo_info();
        const auto folk = std::ranges::find(all, "Millbrook Folk", [](const auto& entry) { return entry.vo->name; });
        // Stops the test here, because the end iterator must not be dereferenced below.
        ASSERT_NE(folk, all.end());
        EXPECT_EQ(folk->own, c.own);
        EXPECT_EQ(folk->vo->star, c.star);
        EXPECT_EQ(folk->arr.size(), c.heroes.size());
    }
}

TEST_F(Roster, AClassChangeKeepsTheMainHerosIndex) {
    joinHeroes();
    EXPECT_EQ(EntryMgr::getInstance().get_role_index(1672), 1);
}

} // namespace
