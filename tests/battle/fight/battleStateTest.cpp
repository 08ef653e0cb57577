/*
 * Feeds battle records into the manager of a run already under way and checks what it concludes
 * from them: which side a unit is on, what it is called, who is still listed and whether a battle
 * ended in overtime. Units carry over from one record to the next, so the order in which a test
 * loads its records matters. The last test needs no manager and checks how a timeline assigns buff
 * damage to actions.
 */
#include "battle/RunTest.h"
#include "battle/run/StepManager.h"
#include "core/tables/LanguageConfig.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class BattleState : public RunTest {
protected:
    static constexpr int rival = 77;

    BattleState() { StepManager::getInstance().initSteps(walk(1)); }

    // A unit with 100 hit points; the account decides its side, and 0 makes it a monster.
    static SCMD2100Init unit(int id, int account, int cfgId = 104) {
        return {0, id, cfgId, 100, account, 1, 100, 0, {}};
    }

    void load(List<SCMD2100Init> units) {
        // The units replace those of the sample battle, and an empty list stands for a record that
        // brings none.
        SCMD2100 record = battleOf(1, {});
        record.b_inits = std::move(units);
        record.f_names.push_back({rival, "Isaura", 2});
        ASSERT_TRUE(battle.setBattleProcess(record));
    }
};

TEST_F(BattleState, AnOwnHeroNewToTheRunBecomesAMate) {
    // An account 3,000,000 above the player's still counts as the player's own, one 100,000 above
    // as somebody else's.
    load({unit(hero, me), unit(8, 3'000'000 + me), unit(9, me + 100'000)});
    EXPECT_EQ(battle.getYLType(hero), BattleConditionMgr::OWN_HERO);
    EXPECT_EQ(battle.getYLType(8), BattleConditionMgr::MATE);
    EXPECT_EQ(battle.getYLType(9), BattleConditionMgr::ENEMY_HERO);
    EXPECT_EQ(battle.getName(8), LanguageConfig::Get(991) + "Sir Aldous");
    EXPECT_EQ(battle.getAllYLConditions().size(), 6u);
}

TEST_F(BattleState, TheEnemyIsNamedOnceARecordAndOnlyWhereItBringsHeroes) {
    listenFor("SHOW_ENEMY_NAME");
    load({unit(wolf, 0, 5)});
    EXPECT_THAT(heard, IsEmpty());

    // Two heroes of the same enemy still announce the name once.
    load({unit(11, rival), unit(12, rival, 1652)});
    EXPECT_THAT(heard, ElementsAre("SHOW_ENEMY_NAME Isaura"));
    EXPECT_EQ(run.getEnemyName(), "Isaura");
    EXPECT_EQ(battle.getCondition(11)->name, "Sir Aldous");
    EXPECT_EQ(battle.getCondition(12)->name, "Isaura") << "a main hero";
}

TEST_F(BattleState, OpponentsStayUntilARecordListsOthers) {
    load({unit(11, rival)});
    load({});
    EXPECT_EQ(battle.getEMYLConditions().size(), 1u);

    load({unit(wolf, 0, 5), unit(902, 0, 5)});
    // A loss of 250 exceeds the 100 hit points, so this monster is no longer among the living.
    EXPECT_TRUE(battle.damage(902, -250));
    load({});
    EXPECT_THAT(battle.getEMYLConditions(), IsEmpty());
    EXPECT_THAT(battle.getLiveMonConditiions(), ElementsAre(battle.getCondition(wolf)));
}

TEST_F(BattleState, OvertimeIsALossWhileOneOfTheTeamStands) {
    load({unit(8, me)});
    EXPECT_FALSE(battle.isOverTime());

    battle.setBattleProcess({});
    // The lowest int tests that the loss stops at zero hit points and doesn't overflow.
    battle.damage(hero, std::numeric_limits<int>::min());
    battle.damage(hero, -500);
    EXPECT_TRUE(battle.isOverTime()) << "one hero's overkill takes nothing from another";
    battle.damage(secondHero, -100);
    EXPECT_FALSE(battle.isOverTime()) << "mates don't count";
}

TEST_F(BattleState, CooldownsHaveTheirOwnAnswersForTheUltimateAndForStrangers) {
    // The four figures belong to skills 1 to 4. The fifth has no figure and answers 98, and a hero
    // without an entry answers 99.
    battle.setBattleProcess({.l_skill_cd = {{hero, 0, 1, 2, 3}}});
    EXPECT_EQ(battle.getSkillCD(hero, 1), 0);
    EXPECT_EQ(battle.getSkillCD(hero, 4), 3);
    EXPECT_EQ(battle.getSkillCD(hero, 5), 98);
    EXPECT_EQ(battle.getSkillCD(secondHero, 5), 99);
}

TEST_F(BattleState, ATickAtTheNextActionsTimeBelongsToTheEarlierOne) {
    SCMD2100 record = battleOf(1, {blow(20, wolf), blow(10, hero), blow(10, secondHero)});
    record.d_buffDamages = {{25, 4}, {20, 3}, {5, 1}, {10, 2}};
    BattleTimeline timeline(record);
    const auto owned = [](int id) { return testing::Field(&BuffDamage::ownerId, id); };

    // Sorted by time, the two actions at 10 keep the order in which they arrived.
    EXPECT_EQ(timeline.actions().at(1).shotId, secondHero);
    // The actions stand at 10, 10 and 20. The tick at 10 goes to the first, the one at 20 to the
    // second and the one at 25 to the last; the tick at 5 precedes them all and remains.
    EXPECT_THAT(timeline.getLaterBuffDamage(0), ElementsAre(owned(2)));
    EXPECT_THAT(timeline.getLaterBuffDamage(1), ElementsAre(owned(3)));
    EXPECT_THAT(timeline.getLaterBuffDamage(2), ElementsAre(owned(4)));
    EXPECT_THAT(timeline.getRemainBuffDamage(), ElementsAre(owned(1)));
}

} // namespace
