/*
 * Plays a whole run while it is being built and writes it down as a script of steps and events,
 * with a record for each battle played out at once. The way leads through tour, or through march
 * if the plan names opponents, and what a fight leaves of the party goes into the next. A last
 * battle to be fought by hand stays in awaited, and finish then waits until playRound or playOut
 * has ended it.
 */
#include "practice/fight/Run.h"

#include "battle/run/StepEventInfo.h"
#include "practice/fight/parties.h"
#include "practice/fight/unitRecords.h"
#include "practice/sampleMaps.h"
#include "practice/stageTables.h"

#include <algorithm>
#include <set>

namespace fight {

namespace {

constexpr int battleIdsPerRun = 100;
constexpr int actionPointsPerBattle = 2;

// Rows count cells from 1 and tiles from 0: row (5, 3) is tile (4, 2). stepTo adds the 1 again.
Tile tileOf(const auto& row) {
    return {row.x - 1, row.y - 1};
}

Tile startOf(const CopyVo& copy) {
    return {copy.roleStartX - 1, copy.roleStartY - 1};
}

// The last group in the table stands at the goal; without groups there is none.
std::optional<Tile> goalOf(const std::vector<SpecialMG>& groups) {
    return groups.empty() ? std::nullopt : std::optional(tileOf(groups.back()));
}

template <class Row>
const Row* rowAt(const std::vector<Row>& rows, Tile tile) {
    // The result points into rows. tour compares it with the address of the last group, so rows
    // must not be copied on the way here.
    const auto found = std::ranges::find_if(rows, [&](const Row& row) { return tileOf(row) == tile; });
    return found == rows.end() ? nullptr : &*found;
}

// How much of a map's floor has been walked.
class Coverage {
public:
    Coverage(const MapData& map, Tile start) : map(map) { enter(start); }

    bool enter(Tile tile) { // true the first time
        const bool isNew = entered.insert(tile).second;
        // Only road cells add to the count, and only once, so the rate cannot pass 100.
        walked += isNew && map.nodeValue(tile) == BLOCK_ROAD;
        return isNew;
    }

    int rate() const {
        // 7 of 20 road cells give 35. The lower bound of 1 keeps a map without road from dividing
        // by zero.
        return walked * 100 / std::max(static_cast<int>(std::ranges::count(map.smallMapNodeList, '0' + BLOCK_ROAD)), 1);
    }

private:
    // Only a reference, so the map has to outlive this object.
    const MapData& map;
    std::set<Tile> entered;
    int walked = 0;
};

} // namespace

SCMD2002 sceneOf(const RunPlan& plan) {
    SCMD2002 scene{plan.copy.id, {}, {}, plan.copy.actionPower, fullAnger, plan.party.anger * angerOnTheWire};
    for (const int box : plan.openedBoxes)
        scene.c_boxList.push_back({box});
    return scene;
}

// The run's number also seeds its dice, so the same plan with the same number goes the same way.
Run::Run(RunPlan planned, int number) : plan(std::move(planned)), number(number), dice(number) {
    // Taken before the walk, because each fight changes plan.party.
    script.a_attenders = attendersOf(plan.party.team);
    script.d_exAttends = attendersOf(plan.party.mates);
    const MapData map = sampleMap(plan.copy.xmlId);
    plan.opponents.empty() ? tour(map) : march(map);
    if (!awaited)
        finish();
}

const SCMD2100* Run::recordOf(int battleId) const {
    const auto found = std::ranges::find(records, battleId, &SCMD2100::a_battleId);
    return found == records.end() ? nullptr : &*found;
}

SCMD2100 Run::playRound(const Orders& orders) {
    // value() throws if no battle is waiting. The record is a copy of its own, so it survives the
    // reset in endHandBattle.
    SCMD2100 record = awaited.value().playRound(orders);
    if (awaited->isOver())
        endHandBattle();
    return record;
}

void Run::playOut() {
    if (!awaited)
        return;
    awaited->playOut();
    endHandBattle();
}

void Run::endHandBattle() {
    // The outcome has to be taken before reset destroys the battle, and finish needs it to tell
    // whether the run was won.
    takeOutcome(*awaited);
    awaited.reset();
    finish();
}

void Run::tour(const MapData& map) {
    const std::vector<SpecialMG> groups = stageTables::groupsIn(plan.copy.id);
    std::vector<Collection> places = stageTables::collectionsIn(plan.copy.id);
    // What was opened before is left out, so a box gives its contents only once.
    std::erase_if(places, [&](const Collection& place) { return std::ranges::count(plan.openedBoxes, place.id2) > 0; });

    Coverage coverage(map, startOf(plan.copy));
    tell(plan.openingStory);
    for (const Tile tile : tourOf(map, startOf(plan.copy), goalOf(groups), dice)) {
        rate = coverage.rate(); // a cell counts once nobody bars it
        // Only the first entry to a tile meets its group or place, so crossing it again starts no
        // second fight. The start tile is already entered, and nothing on it is met.
        const bool isNew = coverage.enter(tile);
        const SpecialMG* group = isNew ? rowAt(groups, tile) : nullptr;
        // The story comes before the step onto the last group's tile, since tell adds a step of
        // its own.
        if (group && group == &groups.back())
            tell(plan.bossStory);
        // The step carries the rate with this tile counted, while the member rate still lacks it
        // until the next one.
        stepTo(tile, coverage.rate());
        if (group) {
            fight(scaled(monsterParty(group->mgId), plan.strength), group->mgId, group == &groups.back());
        } else if (const Collection* place = isNew ? rowAt(places, tile) : nullptr) {
            addEvent(loot.gather(*place, dice));
            if (place->type == Collection::BOX)
                plan.openedBoxes.push_back(place->id2);
        }
        if (isLost())
            return;
    }
}

// Walks the whole way first and then fights the opponents one after another at its end. They have
// no monster group, so 0 is passed and their defeat adds no monster loot.
void Run::march(const MapData& map) {
    Coverage coverage(map, startOf(plan.copy));
    for (const Tile tile : marchOf(map, startOf(plan.copy), goalOf(stageTables::groupsIn(plan.copy.id)))) {
        rate = coverage.rate();
        coverage.enter(tile);
        stepTo(tile, coverage.rate());
    }
    for (const Party& foe : plan.opponents) {
        if (&foe != &plan.opponents.front())
            stepTo(std::nullopt, rate); // a step holds one event
        fight(foe, 0, &foe == &plan.opponents.back());
        if (isLost())
            return;
    }
}

void Run::stepTo(std::optional<Tile> tile, int rateThere) {
    SCMD20000Step step{static_cast<int>(script.b_steps.size()) + 1, {}, {}, rateThere};
    if (tile)
        step.c_playerMove.push_back({tile->x + 1, tile->y + 1});
    script.b_steps.push_back(std::move(step));
}

void Run::addEvent(SCMD20000Event event) {
    // An event belongs to the latest step, so stepTo has to come before it.
    event.a_stepNum = script.b_steps.back().a_stepNum;
    script.c_events.push_back(std::move(event));
}

void Run::tell(int story) {
    if (story == 0)
        return;
    stepTo(std::nullopt, rate);
    SCMD20000Event event;
    event.b_type = StepEventInfo::TYPE_STORY;
    event.c_key = static_cast<std::uint32_t>(story);
    addEvent(std::move(event));
}

void Run::fight(const Party& foe, int groupId, bool isLast) {
    // The third battle of run 7 gets 703. More than 100 battles in a run would reach into the next
    // run's ids.
    const int battleId = number * battleIdsPerRun + static_cast<int>(outcomes.size()) + 1;
    Battle battle({plan.party, foe, dice.next(), plan.roundLimit, battleId});
    // Kept in a member because a hand battle ends long after this call, and takeOutcome then needs
    // the group for the loot.
    groupMet = groupId;
    script.b_steps.back().d_explor = rate; // the top bar shows it during the battle, and must not tell its end

    SCMD20000Event event;
    event.c_key = static_cast<std::uint32_t>(battleId);
    event.f_useStep = actionPointsPerBattle;
    // A battle that is over before its first round cannot wait for orders, so it is played out at
    // once.
    if (isLast && plan.endsByHand && !battle.isOver()) {
        event.b_type = StepEventInfo::TYPE_HAND_BATTLE;
        awaited = std::move(battle);
    } else {
        records.push_back(battle.playOut());
        takeOutcome(battle);
        // Running out of rounds with someone still standing is shown as a win, but the outcome
        // keeps the defeat. This relies on takeOutcome having already put the survivors into
        // plan.party.
        if (!plan.showsOvertime && std::ranges::any_of(plan.party.team, &Fighter::isAlive))
            records.back().e_isWin = 1;
        event.b_type = StepEventInfo::TYPE_BATTLE;
        event.g_bloods = bloodsOf(plan.party);
    }
    addEvent(std::move(event));
}

void Run::takeOutcome(const Battle& battle) {
    outcomes.push_back(battle.outcome());
    // Lost hit points and gathered anger carry over into the next fight.
    plan.party = outcomes.back().own;
    if (outcomes.back().won && groupMet != 0)
        loot.addMonsters(groupMet, plan.strength);
}

// A won run shows the map as fully explored, whatever was walked, and only then are the drops
// rolled.
void Run::finish() {
    won = !isLost();
    if (won) {
        rate = 100;
        loot.addDrops(plan.copy.id, dice);
    }
}

} // namespace fight
