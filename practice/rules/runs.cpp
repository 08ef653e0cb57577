#include "practice/rules/runs.h"

#include "battle/run/SceneType.h"
#include "battle/run/copyRules.h"
#include "engine/base/findIn.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/fightReport.h"
#include "practice/rules/gifts.h"
#include "practice/rules/growth.h"
#include "practice/stageTables.h"

namespace {

using Rules = runs::Kind::Rules;

constexpr int minutesToWatch = 10; // longer than any fight
constexpr std::string_view unknownBattle = "This battle is no longer known here. Please leave it.";

std::map<int, Rules>& kinds() {
    static auto& byCopyType = forever(new std::map<int, Rules>);
    return byCopyType;
}

const Rules* rulesOf(const CopyVo* copy) {
    return copy ? findIn(kinds(), copy->type) : nullptr;
}

const Rules& rulesOf(const LastFight& fight) {
    return kinds().at(fight.plan.copy.type);
}

Result resultOf(const fight::Run& run, int fightType) {
    Result result{.copyId = run.plan.copy.id,
                  .fightType = fightType,
                  .won = run.won,
                  .rate = run.rate,
                  .energy = run.plan.copy.power,
                  .openedBoxes = run.plan.openedBoxes};
    if (fightType != 0) {
        result.rewards = results::rewardsOf(run.loot);
        result.experience = run.loot.experience;
    }
    return result;
}

// All that the fight changes in the account is changed here, and all that it pays is paid.
void decide(Session& session, LastFight& fight) {
    const Rules& rules = rulesOf(fight);
    fight.phase = rules.endsUnasked ? LastFight::known : LastFight::decided;
    fight.result = resultOf(fight.run(session), rules.fightType);
    if (fight.result.experience > 0)
        fight.result.levelUps = growth::teach(session, fight.plan.party, fight.result.experience);
    if (rules.decided)
        rules.decided(session, fight.run(session), fight.result);
    if (rules.rest)
        rules.rest(session);
    fight.result.rewards = gifts::opened(fight.result.rewards);
    if (rules.fightType != 0)
        fight.told = results::recordOf(session, fight.result);
    fight.keep(session);
    results::pay(session, fight.result);
}

// The player sees no more of it. A hand battle is fought out by his heroes.
void finish(Session& session, LastFight& fight) {
    if (fight.phase == LastFight::waiting)
        decide(session, fight);
    if (fight.phase != LastFight::decided && fight.phase != LastFight::asked)
        return;
    sendFightReport(session, fight);
    fight.phase = LastFight::known;
    fight.keep(session);
}

// The client asks for the battles as soon as it has the script. If it hasn't, because the link was lost or the player
// has left too early, entering the same copy again shows the same fight, and costs nothing.
bool isYetToBePlayed(const LastFight& fight, const CopyVo& copy) {
    return fight.scene == copy.id && fight.granted != copy.id && !fight.isPlayed &&
           (fight.isUnderWay() || rulesOf(fight).endsUnasked);
}

// Takes the price, or refuses.
bool mayBegin(Session& session, const LastFight& fight, const CopyVo& copy, const Rules& rules) {
    if (rules.plan(session, copy).party.team.empty())
        session.refuse("Put a hero in your team first.");
    else if (fight.granted != copy.id && !copyRule(copy.type).asksForScript)
        session.refuse("Choose your fight first.");
    else
        return !rules.admit || rules.admit(session, copy);
    return false;
}

LastFight begin(Session& session, const CopyVo& copy, const Rules& rules) {
    const int number = session.state()["runCount"].toInt() + 1;
    session.state().set("runCount", number);
    OnCopyPlayed::run(session, copy, 1);
    return {.phase = LastFight::waiting, .scene = copy.id, .number = number, .plan = rules.plan(session, copy)};
}

// Sent again, the request shows the same fight. Its first answer could take the next fight's place.
void enter(Session& session, LastFight& fight, const CopyVo& copy, const Rules& rules) {
    session.allowRepetition();
    if (!isYetToBePlayed(fight, copy)) {
        if (!mayBegin(session, fight, copy, rules))
            return;
        finish(session, fight);
        fight = begin(session, copy, rules);
        fight.keep(session);
    }
    const fight::Run& run = fight.run(session);
    session.send(2000, run.script);
    if (fight.phase == LastFight::waiting && !run.handBattle())
        decide(session, fight);
}

const Rule askScene(2002, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<Int16>().value);
    const Rules* rules = rulesOf(copy);
    if (!rules)
        return;
    LastFight fight = LastFight::of(session);
    session.send(2002, fight::sceneOf(isYetToBePlayed(fight, *copy) ? fight.plan : rules->plan(session, *copy)));
    if (!copyRule(copy->type).asksForScript)
        enter(session, fight, *copy, *rules);
});

const Rule askScript(2000, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<CCMD20000>().cpoyId.value);
    const Rules* rules = rulesOf(copy);
    if (!rules || !copyRule(copy->type).asksForScript)
        return;
    LastFight fight = LastFight::of(session);
    enter(session, fight, *copy, *rules);
});

const Rule askBattle(2100, [](Session& session, const Request& request) {
    const int battleId = request.as<CCMD2100>().b_id;
    LastFight fight = LastFight::of(session);
    if (!std::exchange(fight.isPlayed, true))
        fight.keep(session);
    const fight::Battle* awaited = fight.awaitedBattle(session, battleId);
    const SCMD2100* record = fight.recordOf(session, battleId);
    if (!awaited && !record)
        return session.refuse(unknownBattle);
    session.send(2100, awaited ? awaited->opening() : *record);
});

// Orders for a battle that is over can only be its last ones, whose answer was lost.
const Rule giveOrders(2101, [](Session& session, const Request& request) {
    session.allowRepetition(); // the next round's often read the same
    const auto given = request.as<CCMD2101>();
    LastFight fight = LastFight::of(session);
    const bool isDue = fight.awaitedBattle(session, given.a_fight_id) != nullptr;
    if (isDue) {
        fight.orders.push_back(given.b_list);
        fight.keep(session);
    }
    const SCMD2100* round = fight.recordOf(session, given.a_fight_id);
    if (!round)
        return session.refuse(unknownBattle);
    session.send(2100, *round);
    if (isDue && !fight.run(session).handBattle())
        decide(session, fight);
});

const Rule askResult(2003, [](Session& session, const Request& request) {
    runs::tell(session, request.as<CCMD2003>().a_copyId.value);
});

// He has read the result, even if its link was lost before he asked for anything else.
const Rule takeAward(2004, [](Session& session, const Request& request) {
    session.allowRepetition(); // the next result of that stage is closed in the same words
    LastFight fight = LastFight::of(session);
    if (fight.scene != request.as<Int16>().value)
        return;
    OnResultClosed::run(session, fight.result);
    if (fight.phase != LastFight::asked)
        return;
    fight.phase = LastFight::read;
    fight.keep(session);
});

// Only the introduction's. Nobody leaves it, and a client whose link comes back in it asks for all that a login does.
bool isUnaskedHandBattle(const LastFight& fight) {
    return fight.phase == LastFight::waiting && rulesOf(fight).endsUnasked;
}

// The client asks for this cool-down whenever its player leaves a run, which then plays on unseen. It may also ask for
// other reasons while a run is loading, but asks for the run's battles as soon as it has the script.
const Rule leave(2202, [](Session& session, const Request&) {
    LastFight fight = LastFight::of(session);
    if (!fight.isUnderWay() || isUnaskedHandBattle(fight) || !(fight.isPlayed || fight.run(session).outcomes.empty()))
        return;
    if (!rulesOf(fight).isAskedAtHome)
        finish(session, fight);
});

// That question may be lost with its link.
const OnNewMinute reportInTime([](Session& session) {
    LastFight fight = LastFight::of(session);
    if (fight.phase != LastFight::decided)
        return;
    if (++fight.minutesUntold == minutesToWatch)
        finish(session, fight);
    else
        fight.keep(session);
});

// Nobody watches the last login's fight any more.
const OnLoggedIn comeBack([](Session& session) {
    LastFight fight = LastFight::of(session);
    if (!isUnaskedHandBattle(fight))
        finish(session, fight);
});

} // namespace

runs::Kind::Kind(int copyType, Rules rules) {
    rules.plan = rules.plan ? rules.plan : usualPlan;
    kinds()[copyType] = rules;
}

void runs::grant(Session& session, int scene) {
    session.allowRepetition(); // the next such fight is asked for in the same words
    LastFight last = LastFight::of(session);
    last.granted = scene;
    last.keep(session);
}

bool runs::isGranted(Session& session, int scene) {
    return LastFight::of(session).granted == scene;
}

fight::Party runs::partyOf(Session& session) {
    const Value& state = session.state();
    return fight::partyOf(heroes::lineUpOf(session), state["userId"].toInt(), state["role"]["a_userName"].toText());
}

fight::RunPlan runs::usualPlan(Session& session, const CopyVo& copy) {
    const stageTables::CopyTerms terms = stageTables::termsOf(copy.id);
    return {.copy = copy, .party = partyOf(session), .strength = terms.strength, .endsByHand = terms.byHand == 1};
}

void runs::refuseUnknown(Session& session) {
    if (!LastFight::of(session).isUnderWay())
        session.refuse(unknownBattle);
}

std::optional<Result> runs::tell(Session& session, int scene) {
    LastFight fight = LastFight::of(session);
    if (fight.scene != scene)
        refuseUnknown(session);
    if (fight.scene != scene || fight.phase == LastFight::known)
        return std::nullopt;
    session.allowRepetition();
    if (fight.isUnderWay()) {
        if (fight.phase == LastFight::waiting)
            decide(session, fight);
        fight.phase = LastFight::asked;
        fight.keep(session);
        if (rulesOf(fight).rest)
            rulesOf(fight).rest(session);
    }
    if (fight.result.fightType != 0)
        session.send(2003, fight.told);
    if (fight.phase == LastFight::asked)
        session.onceRead(
            {nullptr, [&session] { session.state().edit("lastFight").set("phase", int{LastFight::read}); }});
    return fight.result;
}

const fight::Run* runs::last(Session& session) {
    const LastFight fight = LastFight::of(session);
    return fight.number != 0 ? &fight.run(session) : nullptr;
}
