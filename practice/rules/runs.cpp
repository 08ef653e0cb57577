#include "practice/rules/runs.h"

#include "battle/run/copyRules.h"
#include "engine/base/findIn.h"
#include "net/records/notices.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/growth.h"
#include "practice/rules/items.h"
#include "practice/stageTables.h"

namespace {

using Rules = runs::Kind::Rules;

constexpr Millis timeToArrive = 200;
constexpr std::string_view copyUnderWay = "copyUnderWay";
constexpr double secondsAStep = 0.25, secondsAroundABattle = 2, secondsAStory = 30;
constexpr double secondsAnAction = 0.9, secondsARound = 5.5; // about, and at most
constexpr double fastestSpeed = 3;

// Neither an entry nor orders bear a number, so only the fate of the link tells whether they are new or sent again.
struct Round {
    SCMD2100 record;
    bool hasArrived = false, isLost = false;
};

struct UnderWay {
    std::optional<fight::Run> run;
    Rules rules;
    int overAt = 0; // for whoever watches all of it, at the usual speed if the client asks for the end
    bool hasEnded = false, isWatched = false;
    bool scriptHasArrived = false, scriptIsLost = false;
    bool hasBegun = false;                           // the client has asked for a battle, so it plays the script
    std::optional<List<SCMD2003YLLevUp>> levelUps{}; // once the heroes have had their experience
    std::optional<SCMD2003> result{};                // once the run has ended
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

int durationOf(const fight::Run& run, const Rules& rules) {
    double seconds = secondsAStep * run.script.b_steps.size() + secondsAroundABattle * run.outcomes.size();
    if (rules.endsUnasked)
        return static_cast<int>((seconds + secondsAnAction * run.actionCount()) / fastestSpeed);
    for (const fight::Outcome& battle : run.outcomes)
        seconds += secondsARound * battle.rounds;
    for (const int story : {run.plan.openingStory, run.plan.bossStory})
        seconds += story != 0 ? secondsAStory : 0;
    return static_cast<int>(seconds);
}

// For a player who has left the battle. One who watches it to the end is not disturbed: the client shows no banner
// then.
void tellHowItWent(Session& session, const CopyVo& copy, const SCMD2003& result) {
    std::string news = copy.name + "#0xffd569#: " + (result.b_isWin.value == 1 ? "victory!" : "defeat.");
    const auto add = [&news](std::int64_t amount, std::string_view name) {
        if (amount > 0)
            news += " +" + std::to_string(amount) + ' ' + std::string(name);
    };
    add(result.e_gold, "gold");
    for (const SCMD2003AwardGet& stack : result.k_goods)
        if (const ItemCfg* item = bag::findRow(stack.a_cfgId.value)) // and not points, say
            add(stack.b_num, item->name);
    session.send(4301, SCMD4301{.c_content = news});
}

void end(Session& session, UnderWay& now, bool isWatched) {
    if (!now.run || now.run->handBattle() || std::exchange(now.hasEnded, true))
        return;
    now.isWatched = isWatched;
    session.state().set(copyUnderWay, 0);
    if (now.rules.ended)
        now.rules.ended(session, *now.run);
    if (now.rules.result) {
        teachOnce(session, now);
        now.result = results::offer(session, now.rules.result(session, *now.run));
        now.result->h1_exp = now.run->loot.experience;
        now.result->j_levUpYl = *now.levelUps;
        if (!isWatched)
            tellHowItWent(session, now.run->plan.copy, *now.result);
    }
}

// The script was lost on the way, or the player left before its first battle: entering the same copy again goes on with
// it, and costs nothing.
bool awaitsItsScript(const UnderWay& now, const CopyVo& copy) {
    return now.run && !now.hasEnded && now.run->plan.copy.id == copy.id &&
           (now.scriptIsLost || (copyRule(copy.type).asksForScript && !now.hasBegun));
}

void tellScript(Session& session, UnderWay& now) {
    session.send(2000, now.run->script);
    now.scriptHasArrived = now.scriptIsLost = false;
    session.later(timeToArrive, {nullptr, [&session] { session.inMemory<UnderWay>().scriptHasArrived = true; }});
}

void begin(Session& session, const CopyVo& copy, const Rules& rules) {
    if (UnderWay& last = session.inMemory<UnderWay>(); awaitsItsScript(last, copy))
        return tellScript(session, last);
    runs::settle(session);
    fight::RunPlan plan = rules.plan(session, copy);
    if (plan.party.team.empty())
        return session.refuse("Put a hero in your team first.");
    if (rules.admit && !rules.admit(session, copy))
        return;
    const int number = session.state()["runCount"].toInt() + 1;
    session.state().set("runCount", number);
    session.state().set(copyUnderWay, copy.id);

    UnderWay& now = session.inMemory<UnderWay>();
    now = {fight::Run(std::move(plan), number), rules};
    now.overAt = worldClock::now() + durationOf(*now.run, rules);
    tellScript(session, now);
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
        if (!awaitsItsScript(session.inMemory<UnderWay>(), *copy))
            runs::settle(session);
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
    session.inMemory<UnderWay>().hasBegun = true;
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
    now.overAt = worldClock::now() + static_cast<int>(secondsARound + secondsAroundABattle);
    teachOnce(session, now);
    tellIfDecided(session, now);
});

const OnSuccess noteWhatIsLost([](Session& session, const Request& request) {
    if (request.cmd != 100)
        return;
    UnderWay& now = session.inMemory<UnderWay>();
    now.scriptIsLost = now.run && !now.scriptHasArrived;
    if (std::optional<Round>& round = now.lastRound)
        round->isLost = !round->hasArrived || !runs::last(session)->handBattle();
});

const Rule askResult(2003, [](Session& session, const Request& request) {
    const fight::Run* run = runs::last(session);
    if (!run || run->plan.copy.id != request.as<CCMD2003>().a_copyId.value)
        return;
    if (const SCMD2003* result = runs::watched(session))
        session.send(2003, *result);
});

const OnTurn creditWhatNobodyAskedFor([](Session& session) {
    if (!session.isPlaying())
        return;
    UnderWay& now = session.inMemory<UnderWay>();
    if (now.run && !now.run->handBattle() && !now.hasEnded && worldClock::now() >= now.overAt)
        runs::settle(session);
});

// After the server's own end, the same team fights once more with the same dice.
void restoreRun(Session& session) {
    const CopyVo* copy = stageTables::copy(session.state()[copyUnderWay].toInt());
    const Rules* rules = rulesOf(copy);
    if (!rules || runs::last(session))
        return;
    if (fight::RunPlan plan = rules->plan(session, *copy); !plan.party.team.empty())
        session.inMemory<UnderWay>() = {fight::Run(std::move(plan), session.state()["runCount"].toInt()), *rules};
}

// Only a new login asks this, and nobody watches the last one's fight any more. A hand battle still waits for its
// player.
const Rule settleWhatWasLeft(4901, [](Session& session, const Request&) {
    restoreRun(session);
    if (const fight::Run* run = runs::last(session); !run || !run->handBattle())
        runs::settle(session);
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
            .energy = run.plan.copy.power,
            .rewards = results::rewardsOf(run.loot),
            .openedBoxes = run.plan.openedBoxes};
}

const fight::Run* runs::last(Session& session) {
    const std::optional<fight::Run>& run = session.inMemory<UnderWay>().run;
    return run ? &*run : nullptr;
}

const SCMD2003* runs::watched(Session& session) {
    UnderWay& now = session.inMemory<UnderWay>();
    end(session, now, true);
    return now.result ? &*now.result : nullptr;
}

void runs::settle(Session& session) {
    UnderWay& now = session.inMemory<UnderWay>();
    if (now.run && now.run->handBattle()) {
        now.run->surrender();
        tellIfDecided(session, now);
    }
    end(session, now, false);
    results::payWaitingAward(session);
}

bool runs::isWatched(Session& session) {
    return session.inMemory<UnderWay>().isWatched;
}
