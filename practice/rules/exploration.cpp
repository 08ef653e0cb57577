// The emblem tower's auto-explore: a few floors, settled at the start, that are finished one by one as time passes.
#include "practice/fight/parties.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/runs.h"
#include "practice/rules/towers.h"
#include "practice/sampleTables.h"
#include "practice/stageTables.h"

using towers::EmblemClimb;

namespace {

constexpr int priceValue = 155;
// A full run therefore lasts 50 seconds.
constexpr int mostFloors = 5, secondsAFloor = 10;

// Fights the floors at once, in order, and stops at the first defeat or after the tower's last
// floor. The list holds only won floors without gaps, which collect relies on when it moves the
// climb.
List<SCMD2015Info> floorsWonFrom(Session& session, int firstFloor) {
    Dice dice = Dice::of(session);
    List<SCMD2015Info> won;
    for (int count = 1; count <= mostFloors; ++count) {
        const HZCopyVo* floor = towers::emblemFloor(firstFloor + count - 1);
        if (!floor)
            break;
        // Each floor gets a seed of its own, drawn from the account's dice.
        const fight::Run run(runs::usualPlan(session, *stageTables::copy(floor->scendId)), dice.between(1, 100'000));
        if (!run.won)
            break;
        // The end times are staggered by the floor's place in the run: the third floor is finished
        // 30 seconds from now, although its fight is already decided.
        const auto end = static_cast<std::uint32_t>(worldClock::now() + count * secondsAFloor);
        won.push_back({floor->id, floor->integral, run.loot.gold, end});
    }
    return won;
}

// The payment is the last thing that can refuse. The floors are fought before it, so a team that
// can't win even the first pays nothing.
void start(Session& session, EmblemClimb& climb) {
    if (!climb.exploration.empty())
        return session.refuse("Your team is exploring already.");
    if (heroes::lineUpOf(session).team.empty())
        return session.refuse("Put a hero in your team first.");
    if (!towers::emblemFloor(climb.floor))
        return session.refuse("You have cleared the last floor.");
    const List<SCMD2015Info> floors = floorsWonFrom(session, climb.floor);
    if (floors.empty())
        return session.refuse("This floor may be too hard for your team. Fight it yourself.");
    if (!purse::pay(session, Currency::crystals, sampleTables::systemValue(priceValue)))
        return;
    climb.exploration = floors;
    session.send(2015, SCMD2015{floors});
    // The climb still stands on the first floor of the run here; it moves only when collect finds
    // finished floors.
    OnCopyPlayed::run(session, *stageTables::copy(towers::emblemFloor(climb.floor)->scendId),
                      static_cast<int>(floors.size()));
}

// Drops whatever is left of the run without paying for it. collect calls this after its rewards,
// and an order other than start comes straight here.
void end(Session& session, EmblemClimb& climb) {
    climb.exploration.clear();
    session.send(2015, SCMD2015{});
    towers::tellEmblemTower(session, climb); // not before: a state brings the panel back while a run exists
}

const Rule askRun(2015, [](Session& session, const Request&) {
    const Kept<EmblemClimb> climb(session, "emblemTower");
    session.send(2015, SCMD2015{climb.exploration});
});

const Rule order(2016, [](Session& session, const Request& request) {
    Kept<EmblemClimb> climb(session, "emblemTower");
    if (request.as<Int8>().value == ExploreOrder::start)
        start(session, climb);
    else
        end(session, climb);
});

// Pays for the floors whose time has come and drops the rest. Thirty-five seconds into a run of
// five, three floors are paid and the climb moves up by three; the other two must be explored or
// fought again.
const Rule collect(2017, [](Session& session, const Request&) {
    Kept<EmblemClimb> climb(session, "emblemTower");
    int points = 0, gold = 0;
    for (const SCMD2015Info& floor : climb.exploration)
        if (floor.d_end_time <= static_cast<std::uint32_t>(worldClock::now())) {
            points += floor.b_point;
            gold += floor.c_gold;
            // The floors stand in rising order, so the last finished one decides where the climb
            // goes on.
            climb.floor = floor.a_floor.value + 1;
        }
    if (points > 0)
        rewards::giveAndShow(session, {{AwardType::emblemPoints, 0, points}, {AwardType::gold, 0, gold}});
    // Comes after the rewards, because end tells the emblem points that are in the purse at that
    // moment.
    end(session, climb);
});

} // namespace
