// The boss tower: one fight an entry. The list holds the cleared floors and the next.
#include "battle/run/SceneType.h"
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/Dice.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/sampleTables.h"
#include "races/tower/towerRules.h"

namespace {

constexpr int towerScene = 17001, towerFight = 13, secondsARound = 3;
constexpr const char* floorTable = "LoadJIT/signTower_pass.xml";

struct FloorTerms {
    int id = 0;
    int strength = 0; // of its boss, per cent
};
BOOST_DESCRIBE_STRUCT(FloorTerms, (), (id, strength))

struct Climb {
    SCMD5300Info* floor(int id) {
        const auto found = std::ranges::find(floors, Int16(id), &SCMD5300Info::a_passId);
        return found != floors.end() ? &*found : nullptr;
    }

    List<SCMD5300Info> floors;
    int fighting = 0; // the floor that was entered last
};
BOOST_DESCRIBE_STRUCT(Climb, (), (floors, fighting))

const SignTowerVo* rowOf(int floorId) {
    return sampleTables::find(floorTable, &SignTowerVo::id, floorId);
}

const SignTowerVo& floorEntered(Session& session) {
    return *rowOf(std::max(1, Kept<Climb>(session, "bossTower").fighting));
}

int starCount(const SCMD5300Info& record) {
    const auto stars = towerRules::starsOf(record, *rowOf(record.a_passId.value));
    return static_cast<int>(std::ranges::count_if(stars, &towerRules::Star::isEarned));
}

void keepTheBest(SCMD5300Info& record, const fight::Outcome& win) {
    const auto best = [&](int held, int now) { return record.b_hasPassTimes.value > 0 ? std::min(held, now) : now; };
    const auto deaths = std::ranges::count(win.own.team, false, &fight::Fighter::isAlive);
    record.c_minPassSec = best(record.c_minPassSec.value, win.rounds * secondsARound);
    record.d_minPassRound = best(record.d_minPassRound.value, win.rounds);
    record.e_minDeadTimes = best(record.e_minDeadTimes.value, static_cast<int>(deaths));
    record.b_hasPassTimes = record.b_hasPassTimes.value + 1;
}

void tellEntries(Session& session) {
    session.send(5301, SCMD5301{daily::count(session, "bossTower")});
}

fight::RunPlan plan(Session& session, const CopyVo& copy) {
    const SignTowerVo& floor = floorEntered(session);
    fight::RunPlan run = runs::usualPlan(session, copy);
    run.opponents = {fight::scaled(fight::monsterParty(floor.bossGroupId),
                                   sampleTables::find(floorTable, &FloorTerms::id, floor.id)->strength)};
    return run;
}

int priceOfEntry(Session& session) {
    const SignTowerPayVo* row =
        sampleTables::find("LoadJIT/signTower_pay.xml", &SignTowerPayVo::id, daily::count(session, "bossTower") + 1);
    return row ? row->payNum : 0;
}

bool admit(Session& session, const CopyVo&) {
    if (!purse::pay(session, Currency::diamonds, priceOfEntry(session)))
        return false;
    daily::add(session, "bossTower");
    return true;
}

void climb(Session& session, const fight::Run& run, Result& result) {
    Kept<Climb> tower(session, "bossTower");
    if (result.won) {
        const auto drops = rowOf(tower.fighting)->drops();
        result.rewards.push_back({AwardType::item, drops.at(Dice::of(session).below(std::ssize(drops))), 1});
        SCMD5300Info& record = *tower.floor(tower.fighting);
        const int starsBefore = starCount(record);
        keepTheBest(record, run.outcomes.back());
        if (const int stars = starCount(record) - starsBefore; stars > 0) {
            purse::add(session, Currency::towerStars, stars);
            result.besides = "+" + std::to_string(stars) + (stars == 1 ? " star" : " stars");
        }
        if (const int next = tower.fighting + 1; rowOf(next) && !tower.floor(next))
            tower.floors.push_back({.a_passId = next});
        session.send(5300, SCMD5300{tower.floors});
    }
    tellEntries(session);
}

const runs::Kind tower(SceneType::RUNE, {.plan = plan, .admit = admit, .decided = climb, .fightType = towerFight});

const OnNewDay renew(tellEntries);
const Rule askEntries(5301, [](Session& session, const Request&) { tellEntries(session); });

const Rule askFloors(5300, [](Session& session, const Request&) {
    const Kept<Climb> climber(session, "bossTower");
    session.send(5300, SCMD5300{climber.floors});
});

const Rule enter(5302, [](Session& session, const Request& request) {
    Kept<Climb> climber(session, "bossTower");
    const int floorId = request.as<CCMD5302>().a_passId.value;
    if (!climber.floor(floorId))
        return session.refuse("You have not come that far in the tower.");
    if (!purse::holdsOrRefuses(session, Currency::diamonds, priceOfEntry(session)))
        return;
    climber.fighting = floorId;
    runs::grant(session, towerScene);
    session.send(2204, Int16(towerScene));
});

} // namespace
