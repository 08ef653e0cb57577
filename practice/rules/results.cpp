/*
 * Turns the loot of a fight into rewards, into the record the client shows, and into the payment.
 * A sweep goes through all of it in one call. `recordOf` has to come before `pay`, because it
 * forecasts the team's level from the state before the rewards. It also stores the best rate, so
 * it is more than a conversion. Features join in through the hooks run along the way.
 */
#include "practice/rules/results.h"

#include "net/records/login.h"
#include "practice/rules/gifts.h"
#include "practice/rules/growth.h"
#include "practice/rules/levels.h"
#include "practice/rules/runs.h"
#include "practice/stageTables.h"

namespace {

// Items and heroes are listed one by one, while currencies and experience are summed into their
// fields. A type without a case here is left out of the record, though it may still be paid.
void list(SCMD2003& record, const Reward& reward) {
    switch (reward.a_type.value) {
    case AwardType::item: record.k_goods.push_back({reward.b_cfg.value, reward.c_num}); break;
    case AwardType::hero: record.j_yl.push_back({reward.b_cfg.value, reward.c_num}); break;
    case AwardType::gold: record.e_gold += reward.c_num; break;
    case AwardType::diamonds: record.f_diamond += reward.c_num; break;
    case AwardType::crystals: record.g_crystal += reward.c_num; break;
    case AwardType::teamExperience: record.p_role_exp += reward.c_num; break;
    }
}

int bestRateWith(Session& session, const Result& result) {
    Value& best = session.state().edit("bestRates").edit(std::to_string(result.copyId));
    // Stores the best as well as returning it. With 60 stored, 80 in this run and 70 kept by the
    // feature, 80 is written.
    best = std::max({best.toInt(), result.rate, result.bestRate});
    return best.toInt();
}

} // namespace

Rewards results::rewardsOf(const fight::Loot& loot) {
    // Gold and experience are listed even at 0; `rewards::give` passes over such entries.
    Rewards rewards{{AwardType::gold, 0, loot.gold}, {AwardType::teamExperience, 0, loot.experience}};
    for (const auto& [item, count] : loot.goods)
        rewards.push_back({AwardType::item, item, count});
    for (const auto& [hero, count] : loot.heroes)
        rewards.push_back({AwardType::hero, hero, count});
    return rewards;
}

SCMD2003 results::recordOf(Session& session, const Result& result) {
    SCMD2003 record;
    record.a_fightType = result.fightType;
    record.b_isWin = result.won;
    record.c_explore = result.rate;
    record.l_sexplore = bestRateWith(session, result);
    record.n_awardCopyId = result.copyId;
    record.o_power_cost = result.energy;
    record.h1_exp = result.experience;
    record.j_levUpYl = result.levelUps;
    for (const Reward& reward : result.rewards)
        list(record, reward);
    // Entered in the same fields as the real rewards, but `pay` does not see them.
    for (const Reward& shown : result.shownOnly)
        list(record, shown);

    // Must follow both loops, since they add up the experience that the forecast starts from.
    const SCMD103 after = levels::after(session, record.p_role_exp);
    record.h2_levAfterAward = after.a_level.value;
    record.h3_expAfterAward = after.b_currExp;
    record.h4_expTotalAfterAward = after.c_totalExp;
    // Run last, so that a feature finds the record complete and its additions still reach the
    // client.
    OnResultOffered::run(session, record);
    return record;
}

void results::pay(Session& session, const Result& result) {
    // The hook comes after this, so its listeners find the rewards already in the account.
    rewards::give(session, result.rewards);
    OnAwardPaid::run(session, result);
}

void results::sweep(Session& session, const CopyVo& copy, int times) {
    OnCopyPlayed::run(session, copy, times);
    fight::Loot loot;
    Dice dice = Dice::of(session);
    // Each win adds the monsters of all the stage's groups and rolls the drops anew, all into one
    // loot, so the client gets one result for the whole sweep.
    for (int time = 0; time < times; ++time) {
        for (const SpecialMG& group : stageTables::groupsIn(copy.id))
            loot.addMonsters(group.mgId, stageTables::termsOf(copy.id).strength);
        loot.addDrops(copy.id, dice);
    }
    // The energy is for all wins together: a stage of 6 swept five times shows 30. Heroes are
    // taught while this is being built, because the record needs their level-ups.
    const Result result{.copyId = copy.id,
                        .fightType = SCMD2003::SWEEP,
                        .won = true,
                        .rate = CopyVo::FULL_RATE,
                        .energy = copy.power * times,
                        .rewards = gifts::opened(rewardsOf(loot)),
                        .experience = loot.experience,
                        .levelUps = growth::teach(session, runs::partyOf(session), loot.experience)};
    session.send(2003, recordOf(session, result));
    pay(session, result);
}
