/*
 * Plays battles between small hand-made parties, and some from the cast, and checks the
 * simulator's records: who wins, what a hit or a heal does, and which skill a fighter may use in
 * which round. Parties mostly come from fighter and heroesOf, often stand against idleDummy, and
 * go into a Battle that is either played out at once or driven round by round with orders. The
 * seeds are fixed, so a result repeats, and the bands around chances need no retries.
 */
#include "practice/fight/Battle.h"

#include "practice/fight/parties.h"
#include "practice/fight/replay.h"

#include <gmock/gmock.h>

using namespace fight;
using testing::AllOf;
using testing::ElementsAre;
using testing::Ge;
using testing::Le;

namespace {

constexpr int seeds = 200;
constexpr int strike = 2, heavyBlow = 101, whirlwind = 103, thornPrick = 501, poultice = 601, thunderclap = 803,
              curtainFall = 901;

// Skills that are not given stay 0, which is an empty slot. The million hit points keep a fighter
// standing through a short battle, so that a test can count on every turn.
Fighter fighter(int id, std::array<int, slotCount> skills = {strike}, int hp = 1'000'000) {
    Fighter made{.id = id, .attack = 300, .defence = 100, .hp = hp, .maxHp = 1'000'000};
    for (int slot = 0; slot < slotCount; ++slot)
        made.slots[slot].skill = skills[slot];
    return made;
}

Party heroesOf(std::vector<Fighter> team, int anger = 0) {
    return {.account = 7, .team = std::move(team), .anger = anger};
}

// With all slots empty the dummy takes no turn, so a record against it holds the heroes' actions
// alone. Its id is 0, which skillsUsed reads as no filter.
const Party idleDummy{.team = {fighter(0, {})}};

std::vector<int> skillsUsed(const SCMD2100& record, int battleId = 0) {
    std::vector<int> skills;
    for (const SCMD2100Action& action : record.c_actions)
        if (battleId == 0 || action.b_battleId == battleId)
            skills.push_back(action.c_skillId.value);
    return skills;
}

// Counts from the side of own, over seeds 0 to 199, and rounds down: 101 wins give 50.
int winsInPercent(const Party& own, const Party& foe) {
    int wins = 0;
    for (unsigned seed = 0; seed < seeds; ++seed)
        wins += simulate({own, foe, seed}).won;
    return wins * 100 / seeds;
}

// What the skill bar sends in its automatic mode, from what it is told.
Orders automaticPicks(const SCMD2100& told, const Party& party) {
    Orders orders;
    // Too little anger is treated as an ultimate already taken, so one flag bars it for the whole
    // team.
    bool fourthTaken = false, ultimateTaken = party.anger < fullAnger;
    for (const Fighter& hero : party.team) {
        // told must hold a row for every hero, the fallen included, as the row is read before the
        // check for life.
        const auto& row = *std::ranges::find(told.l_skill_cd, hero.id, &SCMD2100SkillCD::a_id);
        const bool barred[] = {row.b_cd1.value > 0, row.c_cd2.value > 0, row.d_cd3.value > 0,
                               row.e_cd4.value > 0 || fourthTaken, ultimateTaken};
        // Walks down from the ultimate to the first slot that is filled and free; slot 0 is not
        // tested, so it is what remains. With {2, 101, 0, 103, 901}, too little anger and the
        // fourth skill taken, slots 4 and 3 are barred, 2 is empty, and 101 is picked if its
        // cooldown is over.
        int slot = ultimateSlot;
        while (slot > 0 && (barred[slot] || hero.slots[slot].skill == 0))
            --slot;
        // The fallen must drop out before the flags are set, or they would use up the team's
        // fourth skill or ultimate for this round.
        if (!hero.isAlive())
            continue;
        fourthTaken |= slot == fourthSlot;
        ultimateTaken |= slot == ultimateSlot;
        orders.push_back({hero.id, hero.slots[slot].skill});
    }
    return orders;
}

TEST(Simulator, TheStrongerTeamWinsAndEqualOnesShareTheWins) {
    // Not teams of healers: those outlast each other, and the overtime decides.
    for (const char* player : {"Fenwick", "Garrick", "Elowen"}) {
        const Party team = partyOf(*cast::named(player));
        SCOPED_TRACE(team.name);
        // A team against itself should win about half. With 200 battles the standard deviation is
        // some 3.5 points, so 40 to 60 leaves room for chance.
        EXPECT_THAT(winsInPercent(team, team), AllOf(Ge(40), Le(60)));
        EXPECT_GE(winsInPercent(scaled(team, 110), team), 80);
        EXPECT_LE(winsInPercent(scaled(team, 80), team), 5);
    }
}

TEST(Simulator, TheSeedAloneDecides) {
    const auto bytesOf = [](unsigned seed) {
        return onTheWire(Battle({partyOf(cast::players()[0]), partyOf(cast::players()[1]), seed}).playOut());
    };
    EXPECT_EQ(bytesOf(1), bytesOf(1));
    EXPECT_NE(bytesOf(1), bytesOf(2));
}

TEST(Simulator, TheAutomaticPicksAsOrdersGiveTheAutomaticBattle) {
    for (unsigned seed = 0; seed < 40; ++seed) {
        // The remainder pairs neighbours in the cast, from 0 and 1 up to 18 and 19.
        const Matchup matchup{partyOf(cast::players()[seed % 19]), partyOf(cast::players()[seed % 19 + 1]), seed};
        Battle byHand(matchup);
        SCMD2100 told = byHand.opening(), joined;
        ASSERT_TRUE(told.c_actions.empty());
        while (told.k_next_turn.value != SCMD2100::NO_NEXT_TURN) {
            // Each record tells the cooldowns for the next round, while the anger and the living
            // come from the outcome so far.
            told = byHand.playRound(automaticPicks(told, byHand.outcome().own));
            std::ranges::copy(told.c_actions, std::back_inserter(joined.c_actions));
        }
        const SCMD2100 automatic = Battle(matchup).playOut();
        EXPECT_EQ(onTheWire(joined.c_actions), onTheWire(automatic.c_actions)) << seed;
        EXPECT_EQ(told.e_isWin, automatic.e_isWin) << seed;
    }
}

TEST(Simulator, AHitFollowsTheFormulaWithItsChances) {
    Fighter talented = fighter(1);
    talented.slots[plainSlot].talent = 2;
    Party wall = idleDummy;
    // Some 3420 usual hits of 540 and 380 criticals of 810 add up to about 2.15 million. A wall
    // with the usual million would fall and end the record early.
    wall.team[0].hp = wall.team[0].maxHp = 10'000'000;
    int critical = 0, dodged = 0;
    const SCMD2100 record = Battle({heroesOf({talented}), wall, 1, 4000}).playOut();
    for (const SCMD2100Action& action : record.c_actions) {
        const SCMD2100Hit& hit = action.e_hits.at(0);
        const bool isCritical = hit.c_status.value == SCMD2100Hit::CRITICAL;
        const bool isDodged = hit.c_status.value == SCMD2100Hit::DODGED;
        const int usual = isDodged ? 0 : isCritical ? 810 : 540; // 1.2 x 2 x 300 x 300 / 400
        // The spread is a tenth either way: 54 for a usual hit, 81 for a critical one, and none
        // for a dodged one, which must be exactly 0.
        EXPECT_NEAR(hit.b_damageHp, -usual, usual / 10);
        critical += isCritical;
        dodged += isDodged;
    }
    // 200 dodges are 5 % of the 4000 strikes, and 380 criticals are 10 % of the 3800 that are
    // left.
    EXPECT_NEAR(critical, 380, 60);
    EXPECT_NEAR(dodged, 200, 45);
}

TEST(Simulator, HealingGoesToTheWeakestAndShowsItsFullFigure) {
    // The second hero lacks just 100 points, so a heal of 450 can restore only 100, and the record
    // has to tell both figures.
    const Party own = heroesOf({fighter(1, {poultice}), fighter(2, {}, 999'900)});
    const SCMD2100Hit hit = Battle({own, idleDummy, 1, 1}).playOut().c_actions.at(0).e_hits.at(0);
    EXPECT_EQ(std::tuple(hit.a_battleId, hit.b_damageHp, hit.d_dmg), std::tuple(2, 100, 450));
}

TEST(Simulator, ASideHasOneFourthSkillAndOneUltimateARound) {
    const std::array skills{strike, heavyBlow, 0, whirlwind, curtainFall};
    Battle battle({heroesOf({fighter(1, skills), fighter(2, skills), fighter(3, skills)}, 80), idleDummy, 1, 3});
    const SCMD2100 record = battle.playOut();
    // The fourth skill is not open in the first round. The heavy blows struck there are still
    // cooling down in the second, which leaves the third hero the plain strike, and are back in
    // the third.
    EXPECT_THAT(skillsUsed(record), ElementsAre(heavyBlow, heavyBlow, heavyBlow, // full only within this round
                                                curtainFall, whirlwind, strike, whirlwind, heavyBlow, heavyBlow));
    const Outcome outcome = battle.outcome();
    EXPECT_EQ(outcome.own.anger, 50);
    EXPECT_FALSE(outcome.won) << "overtime";
}

TEST(Simulator, AnImpossibleOrderBecomesThePlainAttack) {
    const std::array skills{strike, heavyBlow, 0, whirlwind, curtainFall};
    Battle battle({heroesOf({fighter(1, skills), fighter(2, skills), fighter(3, skills)}), idleDummy});
    // There is no anger for the ultimate, and it is too early for the fourth skill.
    EXPECT_THAT(skillsUsed(battle.playRound({{1, curtainFall}, {2, whirlwind}, {3, heavyBlow}})),
                ElementsAre(strike, strike, heavyBlow));
    // The first hero takes the side's one fourth skill, so the second is refused it; the third
    // hero's heavy blow is still cooling down.
    EXPECT_THAT(skillsUsed(battle.playRound({{1, whirlwind}, {2, whirlwind}, {3, heavyBlow}})),
                ElementsAre(whirlwind, strike, strike));
    // A skill that the hero does not have, an empty one, and no order at all.
    EXPECT_THAT(skillsUsed(battle.playRound({{1, thunderclap}, {2, 0}})), ElementsAre(strike, strike, strike));
}

TEST(Simulator, MatesJoinInTheThirdRoundAndAreNeverStruck) {
    Party own = heroesOf({fighter(1)});
    own.mates = {fighter(6)};
    const SCMD2100 record = Battle({own, {.team = {fighter(0, {strike, whirlwind})}}, 1, 5}).playOut();
    EXPECT_EQ(skillsUsed(record, 6).size(), 3u);
    for (const SCMD2100Action& action : record.c_actions)
        EXPECT_EQ(std::ranges::count(action.e_hits, 6, &SCMD2100Hit::a_battleId), 0);
    const auto joins = std::ranges::find(record.g_otherNotice, Int8(SCMD2100ON::MATES_JOIN), &SCMD2100ON::b_type);
    ASSERT_NE(joins, record.g_otherNotice.end());
    // Hero and foe act once a round each, so two rounds fill actions 0 to 3, and action 4 opens
    // the third round.
    EXPECT_EQ(joins->a_timestamp, record.c_actions[4].a_timestamp);
}

TEST(Simulator, BuffsLastTheirRoundsAndAreEndedForTheClient) {
    const auto afterOne = [](int skill) {
        // The foe has a plain attack, unlike the idle dummy: a lost turn shows only in someone who
        // would have acted.
        Battle battle({heroesOf({fighter(1, {strike, skill})}), {.team = {fighter(0)}}, 1});
        SCMD2100 all;
        for (int round = 1; round <= 6; ++round) {
            const SCMD2100 played = battle.playRound({{1, round == 2 ? skill : strike}});
            std::ranges::copy(played.c_actions, std::back_inserter(all.c_actions));
            std::ranges::copy(played.d_buffDamages, std::back_inserter(all.d_buffDamages));
        }
        std::vector<int> turnsShown;
        for (const SCMD2100Action& action : all.c_actions)
            for (const SCMD2100Buff& buff : action.f_buffs)
                turnsShown.push_back(buff.c_remainTime.value);
        // The 2 comes when the buff is laid on, the 0 when it ends.
        EXPECT_THAT(turnsShown, ElementsAre(2, 0));
        return all;
    };
    // Six rounds of two fighters would make 12 actions.
    EXPECT_EQ(afterOne(thunderclap).c_actions.size(), 10u) << "two turns are lost";
    const auto loses90 = testing::Field(&SCMD2100BuffDamage::d_damageHp, -90);
    EXPECT_THAT(afterOne(thornPrick).d_buffDamages, ElementsAre(loses90, loses90));
}

TEST(Simulator, TheCaptainsLeaderSkillRaisesTheTeamAndShowsAsAnAura) {
    const heroes::LineUp lineUp = heroes::lineUpOf({{106, 10}, {101, 10}}); // attack + 9 %
    const Party party = partyOf(lineUp, 7, "Rowan");
    // Only the attack is raised, rounded down to a whole number; the hit points stay as the
    // line-up has them.
    EXPECT_EQ(party.team[1].attack, lineUp.team[1].values.h_att * 109 / 100);
    EXPECT_EQ(party.team[1].maxHp, lineUp.team[1].values.e_maxHp);
    const SCMD2100Aura aura = Battle({party, idleDummy}).opening().h_auras.at(0);
    EXPECT_EQ(std::tuple(aura.a_accountId, aura.b_battleId, aura.c_bufferId.value), std::tuple(7, 1, 11));
}

} // namespace
