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
constexpr std::string_view undecidedCopy = "copyUnderWay", unpaidEnding = "unpaidEnding"; // in the state; one at most
constexpr std::string_view grantedScene = "grantedScene";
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
    int overAt = 0; // for whoever watches all of it, at the usual speed if the client asks for the end
    bool isWatched = false;
    bool hasBegun = false;            // the client has asked for a battle, so it plays the script
    bool linkWasLost = false;         // since the script was sent
    std::optional<SCMD2003> result{}; // once the run has ended
    std::optional<Round> lastRound{}; // of the hand battle
};

// What a decided run has yet to pay. It outlasts the server: fought anew, the run would go another way, since it has
// changed the account.
struct Ending {
    Result result;
    int experience = 0; // for each hero of the team
    bool isTaught = false;
    List<SCMD2003YLLevUp> levelUps; // of those who have had it
};
BOOST_DESCRIBE_STRUCT(Ending, (), (result, experience, isTaught, levelUps))

std::map<int, Rules>& kinds() {
    static auto& byCopyType = forever(new std::map<int, Rules>);
    return byCopyType;
}

const Rules* rulesOf(const CopyVo* copy) {
    return copy ? findIn(kinds(), copy->type) : nullptr;
}

Result commonResult(const fight::Run& run) {
    return {.copyId = run.plan.copy.id,
            .fightType = rulesOf(&run.plan.copy)->fightType,
            .won = run.won,
            .rate = run.rate,
            .energy = run.plan.copy.power,
            .rewards = results::rewardsOf(run.loot),
            .openedBoxes = run.plan.openedBoxes};
}

void teachOnce(Session& session, Ending& ending) {
    if (ending.result.fightType != 0 && !std::exchange(ending.isTaught, true))
        ending.levelUps = growth::teachTeam(session, ending.experience);
}

// Of a hand battle only the copy is kept. The client shows a level-up that it hears of while a battle plays, and only
// there does the server know when that is; after any other the heroes learn with the result.
void keep(Session& session, const fight::Run& run, bool teachesNow = false) {
    Value& state = session.state();
    state.set(undecidedCopy, run.handBattle() ? run.plan.copy.id : 0);
    if (run.handBattle())
        return state.set(unpaidEnding, Value());
    Ending ending{commonResult(run), run.loot.experience};
    if (teachesNow)
        teachOnce(session, ending);
    state.set(unpaidEnding, toValue(ending));
}

void tellIfDecided(Session& session, const fight::Run& run) {
    if (const auto decided = rulesOf(&run.plan.copy)->decided; decided && !run.handBattle())
        decided(session, run);
}

int durationOf(const fight::Run& run) {
    double seconds = secondsAStep * run.script.b_steps.size() + secondsAroundABattle * run.outcomes.size();
    if (rulesOf(&run.plan.copy)->endsUnasked)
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

void end(Session& session, bool isWatched) {
    const Value kept = session.state()[unpaidEnding];
    if (kept.isNull())
        return;
    session.state().set(unpaidEnding, Value());
    auto ending = fromValue<Ending>(kept);
    const CopyVo* copy = stageTables::copy(ending.result.copyId);
    const Rules* rules = rulesOf(copy);
    if (!rules) // the tables have lost it since
        return;
    UnderWay& now = session.inMemory<UnderWay>();
    now.isWatched = isWatched;
    if (rules->ended)
        rules->ended(session, ending.result.won);
    if (rules->fightType == 0)
        return;
    teachOnce(session, ending);
    if (rules->result)
        rules->result(session, ending.result);
    now.result = results::offer(session, ending.result);
    now.result->h1_exp = ending.experience;
    now.result->j_levUpYl = ending.levelUps;
    if (!isWatched)
        tellHowItWent(session, *copy, *now.result);
}

bool hasEnded(Session& session, const fight::Run& run) {
    return !run.handBattle() && session.state()[unpaidEnding].isNull();
}

// The client asks for the battles as soon as it has the script. If it hasn't, because the link was lost or the player
// has left too early, entering the same copy again costs nothing.
bool awaitsItsScript(Session& session, const CopyVo& copy) {
    const UnderWay& now = session.inMemory<UnderWay>();
    return now.run && now.run->plan.copy.id == copy.id && !now.hasBegun &&
           (now.linkWasLost || copyRule(copy.type).asksForScript) && !hasEnded(session, *now.run);
}

void startRun(Session& session, fight::RunPlan plan) {
    UnderWay& now = session.inMemory<UnderWay>();
    now = {fight::Run(std::move(plan), session.state()["runCount"].toInt())};
    now.overAt = worldClock::now() + durationOf(*now.run);
    keep(session, *now.run);
}

// If the client has missed the script, the run is made anew for the present team, unless others have felt it already.
void begin(Session& session, const CopyVo& copy, const Rules& rules) {
    const bool isPaid = awaitsItsScript(session, copy);
    const bool isGranted = runs::isGranted(session, copy.id);
    runs::grant(session, 0);
    if (isPaid && rules.decided)
        return session.send(2000, runs::last(session)->script);
    if (!isPaid)
        runs::settle(session);
    fight::RunPlan plan = rules.plan(session, copy);
    if (plan.party.team.empty())
        return session.refuse("Put a hero in your team first.");
    if (!isPaid) {
        if (rules.mustBeGranted && !isGranted)
            return session.refuse("Choose your fight first.");
        if (rules.admit && !rules.admit(session, copy))
            return;
        session.state().set("runCount", session.state()["runCount"].toInt() + 1);
        OnCopyPlayed::run(session, copy, 1);
    }
    startRun(session, std::move(plan));
    session.send(2000, runs::last(session)->script);
    tellIfDecided(session, *runs::last(session));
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
        if (!awaitsItsScript(session, *copy))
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
    keep(session, *now.run, true);
    tellIfDecided(session, *now.run);
});

const OnSuccess noteWhatIsLost([](Session& session, const Request& request) {
    if (request.cmd != 100)
        return;
    UnderWay& now = session.inMemory<UnderWay>();
    now.linkWasLost = true;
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
    if (now.run && !now.run->handBattle() && worldClock::now() >= now.overAt && !hasEnded(session, *now.run))
        runs::settle(session);
});

// After the server's own end, a hand battle begins once more, with the same dice. An earlier build has kept no run's
// ending, so all of its runs are fought anew.
void fightAnew(Session& session) {
    const CopyVo* copy = stageTables::copy(session.state()[undecidedCopy].toInt());
    const Rules* rules = rulesOf(copy);
    if (!rules || runs::last(session))
        return;
    if (fight::RunPlan plan = rules->plan(session, *copy); !plan.party.team.empty())
        startRun(session, std::move(plan));
}

// Nobody watches the last login's fight any more. How a hand battle ends is told in leftHandBattles.cpp.
const OnLoggedIn settleWhatWasLeft([](Session& session) {
    fightAnew(session);
    if (const fight::Run* run = runs::last(session); !run || !run->handBattle())
        runs::settle(session);
});

} // namespace

runs::Kind::Kind(int copyType, Rules rules) {
    rules.plan = rules.plan ? rules.plan : usualPlan;
    kinds()[copyType] = rules;
}

void runs::grant(Session& session, int scene) {
    session.state().set(grantedScene, scene);
}

bool runs::isGranted(Session& session, int scene) {
    return session.state()[grantedScene].toInt() == scene;
}

fight::Party runs::partyOf(Session& session) {
    const Value& state = session.state();
    return fight::partyOf(heroes::lineUpOf(session), state["userId"].toInt(), state["role"]["a_userName"].toText());
}

fight::RunPlan runs::usualPlan(Session& session, const CopyVo& copy) {
    const stageTables::CopyTerms terms = stageTables::termsOf(copy.id);
    return {.copy = copy, .party = partyOf(session), .strength = terms.strength, .endsByHand = terms.byHand == 1};
}

const fight::Run* runs::last(Session& session) {
    const std::optional<fight::Run>& run = session.inMemory<UnderWay>().run;
    return run ? &*run : nullptr;
}

const SCMD2003* runs::watched(Session& session) {
    end(session, true);
    const std::optional<SCMD2003>& result = session.inMemory<UnderWay>().result;
    return result ? &*result : nullptr;
}

void runs::settle(Session& session) {
    if (std::optional<fight::Run>& run = session.inMemory<UnderWay>().run; run && run->handBattle()) {
        run->surrender();
        keep(session, *run);
        tellIfDecided(session, *run);
    }
    end(session, false);
    results::payWaitingAward(session);
}

bool runs::isWatched(Session& session) {
    return session.inMemory<UnderWay>().isWatched;
}
