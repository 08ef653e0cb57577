#include "practice/rules/runs.h"

#include "battle/run/copyRules.h"
#include "engine/base/findIn.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/growth.h"
#include "practice/stageTables.h"

namespace {

using Rules = runs::Kind::Rules;

constexpr Millis timeToArrive = 200;

// Orders bear no round number, so only the fate of the link tells whether they are new or sent again.
struct Round {
    SCMD2100 record;
    bool hasArrived = false, isLost = false;
};

struct UnderWay {
    std::optional<fight::Run> run;
    Rules rules;
    std::optional<List<SCMD2003YLLevUp>> levelUps{}; // once the heroes have had their experience
    std::optional<SCMD2003> result{};                // once it has been told
    std::optional<Round> lastRound{};                // of the hand battle
};

std::map<int, Rules>& kinds() {
    static auto& byCopyType = forever(new std::map<int, Rules>);
    return byCopyType;
}

const Rules* rulesOf(const CopyVo* copy) {
    return copy ? findIn(kinds(), copy->type) : nullptr;
}

void tellIfDecided(Session& session, const UnderWay& now) {
    if (!now.run->handBattle() && now.rules.decided)
        now.rules.decided(session, *now.run);
}

// The client shows a level-up that it hears of while a battle plays. Only in a hand battle does the server know when
// that is, so after any other the heroes learn with the result.
void teachOnce(Session& session, UnderWay& now) {
    if (!now.levelUps && !now.run->handBattle() && now.rules.result)
        now.levelUps = growth::teachTeam(session, now.run->loot.experience);
}

void begin(Session& session, const CopyVo& copy, const Rules& rules) {
    fight::RunPlan plan = rules.plan(session, copy);
    if (plan.party.team.empty())
        return session.refuse("Put a hero in your team first.");
    if (rules.admit && !rules.admit(session, copy))
        return;
    const int number = session.state()["runCount"].toInt() + 1;
    session.state().set("runCount", number);

    UnderWay& now = session.inMemory<UnderWay>();
    now = {fight::Run(std::move(plan), number), rules};
    session.send(2000, now.run->script);
    OnCopyPlayed::run(session, copy, 1);
    tellIfDecided(session, now);
}

const fight::Battle* handBattle(Session& session, int battleId) {
    const fight::Run* run = runs::last(session);
    const fight::Battle* battle = run ? run->handBattle() : nullptr;
    return battle && battle->id() == battleId ? battle : nullptr;
}

void tellRound(Session& session, UnderWay& now, SCMD2100 record) {
    session.send(2100, record);
    now.lastRound = Round{std::move(record)};
    session.later(timeToArrive, {nullptr, [&now] {
                                     if (now.lastRound)
                                         now.lastRound->hasArrived = true;
                                 }});
}

const Rule askScene(2002, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<Int16>().value);
    if (const Rules* rules = rulesOf(copy)) {
        session.send(2002, fight::sceneOf(rules->plan(session, *copy)));
        if (!copyRule(copy->type).asksForScript)
            begin(session, *copy, *rules);
    }
});

const Rule askScript(2000, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<CCMD20000>().cpoyId.value);
    if (const Rules* rules = rulesOf(copy); rules && copyRule(copy->type).asksForScript)
        begin(session, *copy, *rules);
});

const Rule askBattle(2100, [](Session& session, const Request& request) {
    const int battleId = request.as<CCMD2100>().b_id;
    const fight::Run* run = runs::last(session);
    if (const fight::Battle* battle = handBattle(session, battleId))
        session.send(2100, battle->opening());
    else if (const SCMD2100* record = run ? run->recordOf(battleId) : nullptr)
        session.send(2100, *record);
});

const Rule giveOrders(2101, [](Session& session, const Request& request) {
    const auto orders = request.as<CCMD2101>();
    UnderWay& now = session.inMemory<UnderWay>();
    if (now.lastRound && now.lastRound->isLost && now.lastRound->record.a_battleId == orders.a_fight_id)
        return tellRound(session, now, now.lastRound->record);
    if (!handBattle(session, orders.a_fight_id))
        return;
    tellRound(session, now, now.run->playRound(orders.b_list));
    teachOnce(session, now);
    tellIfDecided(session, now);
});

const OnSuccess noteLostRound([](Session& session, const Request& request) {
    if (request.cmd != 100)
        return;
    if (std::optional<Round>& round = session.inMemory<UnderWay>().lastRound)
        round->isLost = !round->hasArrived || !runs::last(session)->handBattle();
});

const Rule askResult(2003, [](Session& session, const Request& request) {
    UnderWay& now = session.inMemory<UnderWay>();
    if (!now.run || now.run->plan.copy.id != request.as<CCMD2003>().a_copyId.value || now.run->handBattle() ||
        !now.rules.result)
        return;
    teachOnce(session, now);
    if (!now.result)
        now.result = results::offer(session, now.rules.result(session, *now.run));
    now.result->j_levUpYl = *now.levelUps;
    session.send(2003, *now.result);
});

} // namespace

runs::Kind::Kind(int copyType, Rules rules) {
    rules.plan = rules.plan ? rules.plan : usualPlan;
    kinds()[copyType] = rules;
}

fight::Party runs::partyOf(Session& session) {
    const Value& state = session.state();
    return fight::partyOf(heroes::lineUpOf(session), state["userId"].toInt(), state["role"]["a_userName"].toText());
}

fight::RunPlan runs::usualPlan(Session& session, const CopyVo& copy) {
    const stageTables::CopyTerms terms = stageTables::termsOf(copy.id);
    return {.copy = copy, .party = partyOf(session), .strength = terms.strength, .endsByHand = terms.byHand == 1};
}

Result runs::usualResult(const fight::Run& run, int fightType) {
    return {.copyId = run.plan.copy.id,
            .fightType = fightType,
            .won = run.won,
            .rate = run.rate,
            .bestRate = run.rate,
            .energy = run.plan.copy.power,
            .rewards = results::rewardsOf(run.loot),
            .openedBoxes = run.plan.openedBoxes};
}

const fight::Run* runs::last(Session& session) {
    const std::optional<fight::Run>& run = session.inMemory<UnderWay>().run;
    return run ? &*run : nullptr;
}
