// The treasure cave. Heroes and monsters keep their wounds; gear and buffs are only held and shown.
#include "battle/run/SceneType.h"
#include "net/records/bossRaids.h"
#include "practice/fight/parties.h"
#include "practice/fight/unitRecords.h"
#include "practice/game/Rule.h"
#include "practice/rules/caveFloors.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/runs.h"
#include "practice/sampleTables.h"
#include "raids/cave/CaveEventCfg.h"
#include "raids/cave/CaveInstance.h"
#include "raids/cave/gridRules.h"
#include "tips/awards/awardRules.h"

namespace {

using namespace CaveInstance;

constexpr int scene = 16015, anyDweller = 16041, keyItemValue = 187, dragonSoul = 7593, ironOre = 3001;
constexpr int heartPrice = 50, heartsForSale = 2, resetsADay = 1, gearSlots = 2, buffLines = 4;
constexpr int angerShown = 50; // when it is full
constexpr std::string_view resets = "caveResets";

// Keeps the health lost, not what is left, so a hero whose maximum grows gains by it: 300 lost
// shows 700 of 1000, and later 900 of 1200.
struct Wound {
    int hero = 0, lost = 0;
};
BOOST_DESCRIBE_STRUCT(Wound, (), (hero, lost))

struct Cave {
    // The floor and kills are of the current run; the two best values outlive a reset.
    int floor = 1, bestFloor = 1, kills = 0, bestKills = 0;
    int hearts = 1, heartsBought = 0, anger = 0;
    bool hasKey = false; // of this floor
    int fought = 0;      // a cell
    // Event ids of gear, tools and buffs alike, in the order of picking up, on which takeBuff
    // relies.
    List<int> held{};
    List<Wound> wounds{};
    List<SCMD5201Info> cells{};
};
BOOST_DESCRIBE_STRUCT(Cave, (),
                      (floor, bestFloor, kills, bestKills, hearts, heartsBought, anger, hasKey, fought, held, wounds,
                       cells))

const CaveEventCfg& rowOf(int eventId) {
    // The id must have a row, as the result is dereferenced at once. Callers therefore rule out an
    // empty cell, whose event is 0, beforehand.
    return *sampleTables::find("LoadJIT/cave_event.xml", &CaveEventCfg::id, eventId);
}

int eventIn(const SCMD5201Info& cell) {
    return cell.c_events.empty() ? 0 : cell.c_events.front().a_id.value;
}

// The kept cave together with its session, so that one object can both change the state and tell
// the client. Rules make a Visit for each request and let it do the work.
class Visit : public Kept<Cave> {
public:
    explicit Visit(Session& session) : Kept(session, "cave"), session(session) {}

    // Makes the floor on first use, and clamps the client's id: 0 gives the first cell. The
    // reference points into cells, so it must not be used after descend has replaced them.
    SCMD5201Info& cell(int id) {
        if (cells.empty())
            cells = caveFloors::make(floor);
        return cells[std::clamp(id, 1, gridRules::cellCount) - 1];
    }

    // The usual party without mates, with the anger and wounds of earlier fights. A hero without
    // an entry in wounds keeps the health he came with.
    fight::Party party() const {
        fight::Party own = runs::partyOf(session);
        own.mates.clear();
        own.anger = anger;
        for (fight::Fighter& hero : own.team)
            if (const auto wound = std::ranges::find(wounds, hero.id, &Wound::hero); wound != wounds.end())
                hero.hp = std::max(0, hero.maxHp - wound->lost);
        return own;
    }

    // True for an empty team too, since none_of finds nobody alive in it.
    bool hasFallen() const { return std::ranges::none_of(party().team, &fight::Fighter::isAlive); }
    // 0 while a heart is left, then 50 for each of the two that can be bought, then -1 for no
    // more.
    int revivePrice() const { return hearts > 0 ? 0 : heartsBought < heartsForSale ? heartPrice : -1; }

    void tellState() const {
        // Anger is kept on the fight's scale and shown on one up to 50, so half of fullAnger shows
        // as 25.
        SCMD5200 state{floor,     fight::attendersOf(party().team),
                       {},        anger * angerShown / fight::fullAnger,
                       kills,     bestFloor,
                       bestKills, resetsADay - daily::count(session, resets),
                       hearts};
        // Everything held goes into this list, gear and tools included.
        for (const int event : held)
            state.c_buffs.push_back({event});
        session.send(5200, state);
    }

    void tellAll() {
        // Called only to have the floor made before its cells are sent.
        cell(1);
        tellState();
        session.send(5201, SCMD5201{cells});
    }

    // A closed cell is dug and an open one is used, so a monster or chest needs two taps: one to
    // show it, one to act on it.
    void tap(int id) {
        SCMD5201Info& tapped = cell(id);
        if (!tapped.isOpen())
            dig(tapped);
        else if (!tapped.c_events.empty())
            use(tapped, rowOf(eventIn(tapped)));
    }

private:
    void tip(int kind, const std::string& words) const { session.send(5206, SCMD5206{kind, words}); }
    int keyItem() const { return sampleTables::systemValue(keyItemValue); }

    int countHeld(int type) const {
        return static_cast<int>(std::ranges::count_if(held, [&](int event) { return rowOf(event).type == type; }));
    }

    void dig(SCMD5201Info& closed) {
        const auto isOpen = [this](int id) { return cell(id).isOpen(); };
        // An open monster bars all closed cells in the ring around it until it is beaten, because
        // takeFight then clears its cell.
        const auto guards = [this](int id) { return cell(id).isOpen() && eventIn(cell(id)) == caveFloors::monster; };
        if (std::ranges::none_of(gridRules::neighbours(closed.a_id.value), isOpen))
            return tip(SCMD5206::BAD, "You can't reach that yet.");
        if (std::ranges::any_of(gridRules::ringAround(closed.a_id.value), guards))
            return tip(SCMD5206::BAD, "A monster guards that cell.");
        closed.b_state = 1;
        // Buffs are the one kind that takes effect on opening. The test for 0 must come first, as
        // rowOf needs a row.
        if (eventIn(closed) != 0 && rowOf(eventIn(closed)).type == TYPE_BUFF)
            takeBuff(closed);
    }

    void takeBuff(SCMD5201Info& place) {
        // With four buffs held, the oldest makes room. The search can't fail, as the count has
        // just found four.
        if (countHeld(TYPE_BUFF) == buffLines)
            held.erase(std::ranges::find_if(held, [](int event) { return rowOf(event).type == TYPE_BUFF; }));
        // The words are read before pickUp, which clears the event from the cell.
        tip(SCMD5206::FLOATING, rowOf(eventIn(place)).des);
        pickUp(place);
    }

    void pickUp(SCMD5201Info& place) {
        held.push_back(eventIn(place));
        place.c_events.clear();
    }

    void use(SCMD5201Info& place, const CaveEventCfg& thing) {
        if (thing.type == TYPE_WEAPON && countHeld(TYPE_WEAPON) == gearSlots)
            return tip(SCMD5206::BAD, "Drop a piece of gear first.");
        // Drops a tool of the same id first, so the same tool is never held twice.
        if (thing.type == TYPE_TOOL)
            std::erase(held, thing.id);
        if (thing.type == TYPE_WEAPON || thing.type == TYPE_TOOL)
            return pickUp(place);

        // Passages and emptied boxes or jars have no case here, so tapping them does nothing.
        switch (thing.id) {
        case caveFloors::monster: return attack(place);
        case caveFloors::door: return descend();
        case caveFloors::key: return takeKey(place);
        case caveFloors::gold: return takeGold(place, 0);
        case caveFloors::jar: return takeGold(place, caveFloors::emptyJar);
        case caveFloors::redBox:
            // The box is swapped for its empty form, so a second tap finds nothing to pay.
            leave(place, caveFloors::emptyRedBox);
            bag::give(session, ironOre, 2);
            return tip(SCMD5206::FLOATING, bag::row(ironOre).name + " +2");
        case caveFloors::mysteriousBox: return unlock(place);
        }
    }

    static void leave(SCMD5201Info& place, int event) {
        place.c_events.clear();
        if (event != 0)
            place.c_events.push_back({event, 0, 0, 0});
    }

    void attack(const SCMD5201Info& place) {
        if (hasFallen())
            return session.send(5207, SCMD5207{revivePrice()});
        // Remembers the cell for planFight and takeFight, which are handed the stage but not the
        // place.
        fought = place.a_id.value;
        runs::grant(session, scene);
        session.send(2204, SCMD2204{scene});
    }

    void takeKey(SCMD5201Info& place) {
        leave(place, 0);
        // The key item looks the same as any spare one in the bag; this flag alone says that one
        // of them belongs to this floor.
        hasKey = true;
        bag::give(session, keyItem());
        tip(SCMD5206::GOOD, "You have found the key.");
    }

    void takeGold(SCMD5201Info& place, int whatStays) {
        const int gold = 500 * floor;
        leave(place, whatStays);
        purse::add(session, Currency::gold, gold);
        tip(SCMD5206::FLOATING, "Gold +" + std::to_string(gold));
    }

    void unlock(SCMD5201Info& place) {
        // The floor's own key is held back: with it in hand, one key in the bag isn't enough and
        // two are. Without it, one is.
        if (bag::count(session, keyItem()) <= (hasKey ? 1 : 0))
            return tip(SCMD5206::BAD, "You have no key to spare.");
        bag::take(session, keyItem(), 1);
        leave(place, caveFloors::emptyMysteriousBox);
        rewards::giveAndShow(session, {{AwardType::item, dragonSoul, 1}, {AwardType::diamonds, 0, 10}});
    }

    void descend() {
        // Reads and clears the flag in one step, since the next floor starts without its key. If
        // it was false already, nothing changes.
        if (!std::exchange(hasKey, false))
            return tip(SCMD5206::BAD, bag::count(session, keyItem()) > 0
                                          ? "Spare keys fit only boxes. Find this floor's own."
                                          : "The door is locked. Find its key.");
        bag::take(session, keyItem(), 1);
        // Only the cells are new; wounds, anger, hearts and held things go down with the party.
        cells = caveFloors::make(++floor);
        bestFloor = std::max(bestFloor, floor);
        // Gives 1, 2 and 3 dragon souls on floors 4, 8 and 12, each time the floor is reached.
        if (floor == 4 || floor == 8 || floor == 12)
            rewards::giveAndShow(session, {{AwardType::item, dragonSoul, floor / 4}});
    }

    Session& session;
};

fight::RunPlan planFight(Session& session, const CopyVo& copy) {
    Visit cave(session);
    const SCMD5201Info& lair = cave.cell(cave.fought);
    // If the cell holds no monster, a substitute at full health keeps the plan valid.
    const SCMD5201Event monster =
        eventIn(lair) == caveFloors::monster ? lair.c_events.front() : SCMD5201Event{0, 0, anyDweller, 100};
    // Grows by 50 a floor: 100 on the first, 200 on the third.
    fight::Party foe = fight::scaled(fight::monsterParty(monster.c_arg2.value), 50 + 50 * cave.floor);
    for (fight::Fighter& each : foe.team)
        each.hp = std::max(1, each.maxHp / 100 * monster.d_arg3.value);
    return {.copy = copy, .party = cave.party(), .opponents = {foe}};
}

int percentLeft(const fight::Party& party) {
    std::int64_t left = 0, full = 0;
    for (const fight::Fighter& each : party.team) {
        left += std::max(0, each.hp);
        full += each.maxHp;
    }
    // At least 1, so a foe with 5 of 1000 left isn't stored as 0. The sums are 64 bits wide
    // because of the factor 100.
    return std::max(1, static_cast<int>(left * 100 / full));
}

void takeFight(Session& session, const fight::Run& run, Result&) {
    Visit cave(session);
    const fight::Outcome& outcome = run.outcomes.back();
    cave.anger = outcome.own.anger;
    cave.wounds.clear();
    for (const fight::Fighter& hero : outcome.own.team)
        cave.wounds.push_back({hero.id, hero.maxHp - hero.hp});
    // When planFight had to use its substitute, there is no monster here to wound or count; only
    // the heroes' state is taken over.
    if (SCMD5201Info& lair = cave.cell(cave.fought); eventIn(lair) == caveFloors::monster) {
        lair.c_events.front().d_arg3 = percentLeft(outcome.foe);
        if (outcome.won) {
            lair.c_events.clear();
            cave.bestKills = std::max(cave.bestKills, ++cave.kills);
        }
    }
    cave.tellAll();
}

const runs::Kind caveFight(SceneType::CAVE, {.plan = planFight, .decided = takeFight, .endsUnasked = true});

const OnNewDay renew([](Session& session) { Visit(session).tellState(); });
const Rule askState(5200, [](Session& session, const Request&) { Visit(session).tellState(); });
const Rule enter(5203, [](Session& session, const Request&) { Visit(session).tellAll(); });

const Rule tapCell(5202, [](Session& session, const Request& request) {
    const auto tap = request.as<CCMD5202>();
    Visit cave(session);
    // The tap names the floor it was meant for. A second tap on the door, sent before the client
    // knew of the new floor, thus does nothing there.
    if (tap.b_lv.value == cave.floor)
        cave.tap(tap.a_id.value);
    cave.tellAll();
});

const Rule reset(5204, [](Session& session, const Request&) {
    if (!daily::use(session, resets, resetsADay))
        return session.refuse("No reset is left today.");
    Visit cave(session);
    // All but the two best values fall back to their defaults. The cells become empty, so tellAll
    // makes the first floor anew.
    static_cast<Cave&>(cave) = {.bestFloor = cave.bestFloor, .bestKills = cave.bestKills};
    cave.tellAll();
});

const Rule drop(5205, [](Session& session, const Request& request) {
    Visit cave(session);
    // Looks through everything held, so a buff's or tool's id would be dropped as well. An unknown
    // id just brings the state back.
    if (const auto gear = std::ranges::find(cave.held, request.as<Int16>().value); gear != cave.held.end())
        cave.held.erase(gear);
    cave.tellState();
});

const Rule askPrice(5207, [](Session& session, const Request&) {
    session.send(5207, SCMD5207{Visit(session).revivePrice()});
});

const Rule revive(5208, [](Session& session, const Request&) {
    Visit cave(session);
    if (!cave.hasFallen() || cave.revivePrice() < 0)
        return session.refuse("Nobody can be revived now.");
    // A heart in hand goes before diamonds. If the payment fails, the wounds stay.
    if (cave.hearts > 0)
        --cave.hearts;
    else if (purse::pay(session, Currency::diamonds, heartPrice))
        ++cave.heartsBought;
    else
        return;
    // No entry means no loss, so every hero is at full health again; anger is kept.
    cave.wounds.clear();
    cave.tellState();
});

} // namespace
