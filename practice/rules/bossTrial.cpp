// The ladder of bosses: free tries, then paid ones, and sweeps of those that are beaten. The heroes that guild mates
// have lent join the fight.
#include "practice/rules/bossTrial.h"

#include "battle/run/SceneType.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/guilds.h"
#include "practice/rules/runs.h"
#include "practice/rules/stages.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"
#include "stages/trial/BossProxy.h"

namespace {

// The one counter under "bossTrial" covers both kinds of tries: the first three of a day are free,
// and each later one costs entryPrice and counts against the VIP limit.
constexpr int freeTries = 3, entryPrice = 100;
constexpr int paidTries = VIPTypeDefine::BUY_BOSS_DUN_TIMES;
constexpr int sweepFeeValue = 215;
constexpr int trialFight = 3; // the result's fight type
constexpr std::size_t mostMates = 5;

struct Ladder {
    int open = 0, beaten = 0; // the highest of each
};
BOOST_DESCRIBE_STRUCT(Ladder, (), (open, beaten))

const BossConstVo* bossWith(int BossConstVo::*column, int value) {
    return sampleTables::find("LoadJIT/boss_test.xml", column, value);
}

// Splits today's count into free and paid tries. After 2 tries: times 0, freeTimes 1, consume 0;
// after 4: times 1, freeTimes 0, consume 100. The energy shown is that of the first boss's stage,
// whereas charge takes the energy of the stage that is really entered.
TrialTries triesOf(Session& session) {
    const int used = daily::count(session, "bossTrial");
    return {.times = std::max(0, used - freeTries),
            .totalTimes = vip::limit(session, paidTries),
            .freeTimes = std::max(0, freeTries - used),
            .consume = used < freeTries ? 0 : entryPrice,
            .tiLi = stageTables::copy(bossWith(&BossConstVo::id, 1)->mapId)->power};
}

void tellTries(Session& session) {
    const TrialTries tries = triesOf(session);
    session.send(2007, SCMD2007{tries.times, tries.totalTimes, tries.freeTimes, tries.consume, tries.tiLi});
}

void tellState(Session& session, const Request&) {
    const TrialTries tries = triesOf(session);
    SCMD2005 state{tries.times, tries.totalTimes, tries.freeTimes, tries.consume, {}, tries.tiLi};
    // One number stands for the whole list: with 4 open, the ids 4, 3, 2, 1 are sent.
    for (int id = Kept<Ladder>(session, "bossTrial").open; id > 0; --id)
        state.e_bossList.push_back({id});
    session.send(2005, state);
}

void tellBeaten(Session& session, int highest) {
    SCMD2018 list;
    for (int id = highest; id > 0; --id)
        list.a_hasPassTest.push_back({id});
    session.send(2018, list);
}

// Only ever raises the ladder, so callers may repeat it freely. An id past the last boss has no
// row and changes nothing.
void openBoss(Session& session, int id) {
    Kept<Ladder> ladder(session, "bossTrial");
    if (id <= ladder.open || !bossWith(&BossConstVo::id, id))
        return;
    ladder.open = id;
    session.send(2006, SCMD2006{id});
}

// Nothing is taken unless all can be paid.
bool charge(Session& session, const CopyVo& copy, int highestAllowed, int fee) {
    const BossConstVo* boss = bossWith(&BossConstVo::mapId, copy.id);
    // Read before this try is counted, so that price and kind below are those of the try being
    // made.
    const TrialTries tries = triesOf(session);
    // The checks that take nothing come first and the payment last, since a refusal after it would
    // leave the player charged.
    if (!boss || boss->id > highestAllowed)
        session.refuse("You have not come that far in the trial.");
    else if (tries.areUsedUp())
        session.refuse("No tries are left today.");
    else if (purse::amount(session, Currency::energy) < copy.power)
        session.refuseWith("noEnergy");
    else if (purse::payCrystalsFirst(session, tries.consume, fee)) {
        purse::add(session, Currency::energy, -copy.power);
        daily::add(session, "bossTrial");
        // No free try was left before this one, so this one was paid and uses up a VIP purchase as
        // well.
        if (tries.freeTimes == 0)
            vip::countUse(session, paidTries);
        tellTries(session);
        return true;
    }
    return false;
}

// A fight may go up to the highest open boss and costs no extra fee; the sweep below passes the
// highest beaten one and a fee instead.
bool admit(Session& session, const CopyVo& copy) {
    return charge(session, copy, Kept<Ladder>(session, "bossTrial").open, 0);
}

fight::RunPlan plan(Session& session, const CopyVo& copy) {
    fight::RunPlan plan = runs::usualPlan(session, copy);
    // Lent heroes fill up what the usual plan leaves free; mates that it has already placed count
    // toward the five.
    for (const SCMD1100BHelpInfoNode& helper : guilds::helpers(session)) {
        if (plan.party.mates.size() == mostMates)
            break;
        // Each helper is built as a line-up of one, so the front of that team is the hero himself.
        // He then gets the id under which he was lent.
        const heroes::LineUp alone = heroes::lineUpOf({{helper.b_mercCfgId.value, helper.c_lev.value}});
        plan.party.mates.push_back(fight::partyOf(alone, plan.party.account, "").team.front());
        plan.party.mates.back().id = helper.a_mercId;
    }
    return plan;
}

void climb(Session& session, const fight::Run&, Result& result) {
    const BossConstVo* boss = bossWith(&BossConstVo::mapId, result.copyId);
    Kept<Ladder> ladder(session, "bossTrial");
    // The maximum keeps a repeated win over a lower boss from shrinking the record. The next boss
    // isn't opened here but in tellOfTheNext, which reads this number.
    if (boss && result.won)
        ladder.beaten = std::max(ladder.beaten, boss->id);
}

const runs::Kind trial(SceneType::BOSS_TEST, {.plan = plan, .admit = admit, .decided = climb, .fightType = trialFight});

const OnAreaCleared begin([](Session& session) { openBoss(session, 1); });
const OnNewDay renew(tellTries);

// After a win over boss 4 as the highest, 5 is opened; winning against 2 again asks for 5 once
// more, which openBoss ignores.
const OnAwardPaid tellOfTheNext([](Session& session, const Result& result) {
    if (!result.won || !bossWith(&BossConstVo::mapId, result.copyId))
        return;
    const int beaten = Kept<Ladder>(session, "bossTrial").beaten;
    openBoss(session, beaten + 1);
    tellBeaten(session, beaten); // the page beneath the result may sweep him now
});

const Rule askState(2005, tellState);

const Rule askAtLogin(2010, [](Session& session, const Request& request) {
    tellState(session, request);
    session.send(2010, SCMD2010{});
});

const Rule askBeaten(2018, [](Session& session, const Request&) {
    tellBeaten(session, Kept<Ladder>(session, "bossTrial").beaten);
});

const Rule sweep(2009, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<CCMD2009>().a_sceneId.value);
    // The order matters: charge runs only for a known trial stage, and the sweep only once the
    // charge has gone through.
    if (copy && copy->type == SceneType::BOSS_TEST &&
        charge(session, *copy, Kept<Ladder>(session, "bossTrial").beaten, sampleTables::systemValue(sweepFeeValue)))
        results::sweep(session, *copy, 1);
});

} // namespace

bool bossTrial::isBeaten(Session& session, int copyId) {
    // Ids rise with the ladder, so a record of 4 means that bosses 1 to 4 are beaten.
    const BossConstVo* boss = bossWith(&BossConstVo::mapId, copyId);
    return boss && boss->id <= Kept<Ladder>(session, "bossTrial").beaten;
}
