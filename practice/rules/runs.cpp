#include "practice/rules/runs.h"

#include "battle/run/SceneType.h"
#include "battle/run/copyRules.h"
#include "engine/base/findIn.h"
#include "practice/fight/parties.h"
#include "practice/fight/watching.h"
#include "practice/game/Rule.h"
#include "practice/rules/LastFight.h"
#include "practice/rules/fightNews.h"
#include "practice/rules/gifts.h"
#include "practice/rules/growth.h"
#include "practice/stageTables.h"

#include <algorithm>

namespace {

using Rules = runs::Kind::Rules;

constexpr int secondsToEnter = 10; // a scene, until its fight begins
constexpr int secondsToPick = 10;  // the skills of the next round, after the last one has been watched
constexpr int secondsToLeave = 10; // a battle whose result has been told
constexpr int always = 1'000'000;  // a battle, until the client tells its end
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

int secondsFromNow(int seconds) {
    return worldClock::now() + seconds;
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

// All that the fight changes in the account is changed here. The client shows a level-up that it hears of while a
// battle plays, and only of a hand battle does the server know when that is: after any other the heroes learn later.
void decide(Session& session, LastFight& fight) {
    const Rules& rules = rulesOf(fight);
    fight.phase = LastFight::decided;
    fight.result = resultOf(fight.run(session), rules.fightType);
    if (!fight.orders.empty())
        fight.result.levelUps = growth::teachTeam(session, fight.result.experience);
    if (rules.decided)
        rules.decided(session, fight.run(session), fight.result);
    if (rules.rest)
        rules.rest(session);
    fight.result.rewards = gifts::opened(fight.result.rewards);
    fight.keep(session);
}

// What the fight pays leaves it here.
void end(Session& session, LastFight& fight) {
    fight.phase = LastFight::over;
    fight.keep(session); // first, so that nothing can pay it again
    if (fight.result.fightType == 0)
        return results::pay(session, fight.result);
    if (fight.orders.empty())
        fight.result.levelUps = growth::teachTeam(session, fight.result.experience);
    fight.told = results::offer(session, fight.result);
    fight.keep(session);
}

// Only the introduction changes nothing and pays nothing.
bool hasStakes(const LastFight& fight) {
    return rulesOf(fight).decided || rulesOf(fight).fightType != 0;
}

// The player sees no more of it.
void finish(Session& session, LastFight& fight) {
    if (fight.phase == LastFight::waiting)
        decide(session, fight);
    if (fight.phase == LastFight::decided) {
        end(session, fight);
        if (hasStakes(fight))
            fightNews::tellHowItWent(session, fight);
    }
    results::payWaitingAward(session);
}

// What it pays may be what opens the next. A hand battle that waits goes on until that has begun.
void finishUnlessItWaits(Session& session, LastFight& fight) {
    if (fight.phase != LastFight::waiting)
        finish(session, fight);
}

// An earlier build had noted what these change when they began, and what all others change only with their pay.
constexpr int notedBefore[] = {SceneType::BOSS_ATTACK, SceneType::WORLD_BOSS, SceneType::GUILD_BATTLE,
                               SceneType::GUILD_BOSS,  SceneType::CAVE,       SceneType::RUNE,
                               SceneType::MYS};

// It kept a fight in several members of the state. The same dice make the same fight again.
void takeOverFromEarlierBuild(Session& session) {
    Value& state = session.state();
    const Value award = state["award"], ending = state["unpaidEnding"], undecided = state["copyUnderWay"];
    if (undecided.isNull())
        return;
    for (const std::string_view member : {"copyUnderWay", "unpaidEnding", "grantedScene"})
        state.set(member, Value());

    const auto fightIn = [&](int scene) {
        LastFight fight{.scene = scene, .number = state["runCount"].toInt()};
        const CopyVo* copy = stageTables::copy(scene);
        if (const Rules* rules = rulesOf(copy)) {
            fight.phase = LastFight::waiting;
            fight.plan = rules->plan(session, *copy);
        }
        return fight;
    };
    const auto noteChanges = [&](LastFight& fight, const Value& result) {
        assignValue(FieldRef::of(fight.result), result);
        const auto decided = fight.isUnderWay() ? rulesOf(fight).decided : nullptr;
        if (!decided)
            return;
        const Value before = state;
        decided(session, fight::Run(fight.plan, fight.number), fight.result);
        if (std::ranges::count(notedBefore, fight.plan.copy.type) > 0)
            state = before;
    };
    const CopyVo* awarded = stageTables::copy(award["copyId"].toInt());
    if (awarded && copyRule(awarded->type).asksForScript && award["fightType"].toInt() != SCMD2003::SWEEP) {
        LastFight fight = fightIn(awarded->id);
        noteChanges(fight, award); // the award itself goes on waiting
    }
    LastFight fight = fightIn(ending.isNull() ? undecided.toInt() : ending["result"]["copyId"].toInt());
    if (!ending.isNull()) {
        noteChanges(fight, ending["result"]);
        fight.result.experience = ending["isTaught"].toFlag() ? 0 : ending["experience"].toInt();
        fight.phase = fight.isUnderWay() ? LastFight::decided : LastFight::over;
    } else if (fight.phase == LastFight::waiting && !fight.run(session).handBattle()) {
        decide(session, fight);
    }
    fight.keep(session);
}

LastFight lastFight(Session& session) {
    takeOverFromEarlierBuild(session);
    return LastFight::of(session);
}

// The client asks for the battles as soon as it has the script. If it hasn't, because the link was lost or the player
// has left too early, entering the same copy again shows the same fight, and costs nothing.
bool isYetToBePlayed(const LastFight& fight, const CopyVo& copy) {
    return fight.isUnderWay() && !fight.isPlayed && fight.scene == copy.id && fight.granted != copy.id;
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

void enter(Session& session, LastFight& fight, const CopyVo& copy, const Rules& rules) {
    if (!isYetToBePlayed(fight, copy)) {
        finishUnlessItWaits(session, fight);
        if (!mayBegin(session, fight, copy, rules))
            return;
        finish(session, fight);
        fight = begin(session, copy, rules);
    }
    const fight::Run& run = fight.run(session);
    const bool isByHand = run.handBattle() != nullptr;
    const int seconds = rules.endsUnasked ? fight::fewestSecondsToWatch(run) : fight::secondsToWatch(run);
    fight.endsAt = hasStakes(fight) ? secondsFromNow(seconds + (isByHand ? secondsToPick : 0)) : 0;
    fight.keep(session);
    fightNews::noteBattle(session, fight::secondsToWatch(run));
    fightNews::drop(session, fight);
    session.send(2000, run.script);
    if (fight.phase == LastFight::waiting && !isByHand)
        decide(session, fight);
}

const Rule askScene(2002, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<Int16>().value);
    const Rules* rules = rulesOf(copy);
    if (!rules)
        return;
    fightNews::noteBattle(session, secondsToEnter);
    LastFight fight = lastFight(session);
    const bool isKnown = isYetToBePlayed(fight, *copy);
    if (!isKnown)
        finishUnlessItWaits(session, fight);
    session.send(2002, fight::sceneOf(isKnown ? fight.plan : rules->plan(session, *copy)));
    if (!copyRule(copy->type).asksForScript)
        enter(session, fight, *copy, *rules);
});

const Rule askScript(2000, [](Session& session, const Request& request) {
    const CopyVo* copy = stageTables::copy(request.as<CCMD20000>().cpoyId.value);
    const Rules* rules = rulesOf(copy);
    if (!rules || !copyRule(copy->type).asksForScript)
        return;
    LastFight fight = lastFight(session);
    enter(session, fight, *copy, *rules);
});

const Rule askBattle(2100, [](Session& session, const Request& request) {
    const int battleId = request.as<CCMD2100>().b_id;
    LastFight fight = lastFight(session);
    if (fight.isUnderWay() && !std::exchange(fight.isPlayed, true) && !rulesOf(fight).endsUnasked)
        fightNews::noteBattle(session, always);
    const fight::Battle* awaited = fight.awaitedBattle(session, battleId);
    if (awaited)
        fight.endsAt = secondsFromNow(secondsToPick);
    fight.keep(session);

    const SCMD2100* record = fight.recordOf(session, battleId);
    if (!awaited && !record)
        return session.refuse(unknownBattle);
    session.send(2100, awaited ? awaited->opening() : *record);
});

// Orders for a battle that is over can only be its last ones, whose answer was lost.
const Rule giveOrders(2101, [](Session& session, const Request& request) {
    const auto given = request.as<CCMD2101>();
    LastFight fight = lastFight(session);
    const bool isDue = fight.awaitedBattle(session, given.a_fight_id) != nullptr;
    if (isDue) {
        fight.orders.push_back(given.b_list);
        fight.endsAt = secondsFromNow(secondsToPick);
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
    const auto result = runs::told(session, request.as<CCMD2003>().a_copyId.value);
    if (result && result->a_fightType.value != 0)
        session.send(2003, *result);
});

// The client asks for this cool-down whenever its player leaves a battle. That plays on unseen, and in a hand battle
// the client may still pick the skills.
const Rule leave(2202, [](Session& session, const Request&) {
    if (!fightNews::isBattleShown(session))
        return;
    fightNews::noteBattle(session, 0);
    LastFight fight = lastFight(session);
    fight.endsAt = std::max(fight.endsAt, secondsFromNow(secondsToPick));
    fight.keep(session);
});

// While the player is there, he has all the time that he needs: the client will ask, or he sees the end himself.
const OnTurn keepTime([](Session& session) {
    const Value& kept = session.state()["lastFight"];
    const int phase = kept["phase"].toInt(), endsAt = kept["endsAt"].toInt();
    const bool isUnderWay = phase == LastFight::waiting || phase == LastFight::decided;
    if (!isUnderWay || endsAt == 0 || worldClock::now() < endsAt || !session.isPlaying())
        return;
    const Rules* rules = rulesOf(stageTables::copy(kept["scene"].toInt()));
    const bool isShown = fightNews::isBattleShown(session);
    if (isShown && rules && !rules->endsUnasked)
        return;
    LastFight fight = LastFight::of(session);
    isShown ? end(session, fight) : finish(session, fight);
});

// Nobody watches the last login's fight any more. A hand battle waits for its player, however long he is away. Its new
// client knows none of its rounds, so it begins again with the first.
const OnLoggedIn comeBack([](Session& session) {
    LastFight fight = lastFight(session);
    fightNews::noteBattle(session, 0);
    if (fight.phase != LastFight::waiting)
        return finish(session, fight);
    fight.isPlayed = false;
    fight.orders.clear();
    fight.endsAt = 0;
    fight.keep(session);
    if (hasStakes(fight))
        fightNews::tellThatItWaits(session, fight);
});

} // namespace

runs::Kind::Kind(int copyType, Rules rules) {
    rules.plan = rules.plan ? rules.plan : usualPlan;
    kinds()[copyType] = rules;
}

void runs::grant(Session& session, int scene) {
    const bool isWatched = fightNews::isBattleShown(session);
    fightNews::expectBattle(session, secondsToEnter);
    LastFight last = lastFight(session);
    if (!isWatched)
        finishUnlessItWaits(session, last);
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

std::optional<SCMD2003> runs::told(Session& session, int scene) {
    LastFight fight = lastFight(session);
    if (fight.scene != scene || fight.phase < LastFight::decided) {
        refuseUnknown(session);
        return std::nullopt;
    }
    if (fight.phase == LastFight::decided) {
        end(session, fight);
        if (rulesOf(fight).rest)
            rulesOf(fight).rest(session);
    }
    fightNews::noteBattle(session, secondsToLeave);
    if (hasStakes(fight))
        fightNews::answerTellsHowItWent(session, fight);
    return fight.told;
}

const fight::Run* runs::last(Session& session) {
    const LastFight fight = LastFight::of(session);
    return fight.number != 0 ? &fight.run(session) : nullptr;
}
