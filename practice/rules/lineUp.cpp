// Changes of the line-up, its presets, and a look at another player's. Each preset lists the hero ids of a battle team,
// the captain first; the mates belong to none.
#include "heroes/roster/MercBaseInfo.h"
#include "practice/game/Rule.h"
#include "practice/heroTables.h"
#include "practice/rules/heroes.h"

#include <algorithm>
#include <set>

namespace {

using Roster = std::vector<SCMD1500Info>;

constexpr int bench = MercBaseInfo::BENCH, team = MercBaseInfo::BATTLE_TEAM, mates = MercBaseInfo::MATES;
constexpr int largestTeam = 5;

// The pointer leads into the given roster, so it holds only while that vector is not resized. Null
// if the hero is not in it.
SCMD1500Info* findIn(Roster& roster, std::int64_t mercId) {
    const auto found = std::ranges::find(roster, mercId, &SCMD1500Info::a_mercId);
    return found == roster.end() ? nullptr : &*found;
}

// A hero on the bench always has position 0, whatever position the caller passes.
void place(SCMD1500Info& hero, int state, int pos) {
    hero.d_chuzhan = state;
    hero.e_pos = state == bench ? 0 : pos;
}

// Empty for a line-up that keeps the rules. A team that has outgrown its cap may keep the cost that it has.
std::string_view brokenRule(const Roster& roster, int accountLevel, int costCap, int costBefore) {
    // Identities are shared by team and mates: two cards with the same `mainId` cannot both stand
    // in the line-up, not even one in each group.
    std::set<int> identities;
    std::map<int, int> heads;
    int cost = 0;
    for (const SCMD1500Info& hero : roster) {
        const int state = hero.d_chuzhan.value;
        if (state == bench)
            continue;
        const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
        if (!kind || !heroTables::skillsOf(kind->id))
            return "This card cannot fight.";
        if (!identities.insert(kind->mainId).second)
            return "This hero is in the line-up already.";
        ++heads[state];
        // Mates cost nothing; only the team counts towards the cap.
        cost += state == team ? kind->cost : 0;
    }
    if (heads[team] > largestTeam)
        return "The team is full.";
    if (heads[mates] > heroTables::mateSlots(accountLevel))
        return "No slot is open for another mate.";
    // With a cap of 50 and a team that costs 60 already, a change may cost up to 60, but 61 is
    // refused.
    return cost > std::max(costCap, costBefore) ? "The team would cost too much." : "";
}

void storeAll(Session& session, const Roster& roster) {
    for (const SCMD1500Info& hero : roster)
        heroes::store(session, hero);
}

// Reads the line-up back from the account, so the roster must have been stored before. Presets are
// numbered from 1, hence the subtraction. The chosen preset is overwritten by each accepted
// change.
void writePreset(Session& session) {
    Value::Array mercIds;
    for (const heroes::Hero& hero : heroes::lineUpOf(session).team)
        mercIds.push_back(hero.base.a_mercId);
    session.state().edit("lineUps").editArray().at(session.state()["lineUp"].toInt() - 1) = mercIds;
}

// The client has made the change already, so a refusal brings it the true roster.
void refuse(Session& session, std::string_view reason) {
    session.refuse(reason);
    heroes::pushRoster(session);
}

// Leaving is never refused.
bool adopt(Session& session, const Roster& roster, bool onlyLeaves) {
    const int level = session.state()["role"]["c_level"].toInt();
    // `roster` is still a private copy at this point, so `lineUpOf` gives the cost before the
    // change, as `brokenRule` expects.
    const std::string_view broken =
        onlyLeaves ? "" : brokenRule(roster, level, heroes::costCap(session), heroes::lineUpOf(session).cost());
    if (!broken.empty()) {
        refuse(session, broken);
        return false;
    }
    // The roster goes first, because `writePreset` takes the team from what is stored.
    storeAll(session, roster);
    writePreset(session);
    heroes::pushValues(session);
    return true;
}

const Rule chooseCaptain(1521, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1521>();
    Roster roster = heroes::all(session);
    SCMD1500Info* hero = findIn(roster, wish.a_mercId);
    if (!hero)
        return refuse(session, "You have no such hero.");
    const bool leaves = wish.b_state.value <= bench;
    // The former captain goes to the bench and does not become a member. This happens before the
    // new one is placed, so a hero who is captain already is benched and then put back.
    for (SCMD1500Info& other : roster)
        if (!leaves && other.d_chuzhan.value == team && other.e_pos.value == MercBaseInfo::CAPTAIN_POS)
            place(other, bench, 0);
    place(*hero, leaves ? bench : team, MercBaseInfo::CAPTAIN_POS);
    adopt(session, roster, leaves);
});

const Rule chooseMemberOrMate(1515, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1515>();
    Roster roster = heroes::all(session);
    SCMD1500Info* hero = findIn(roster, wish.a_mercId);
    if (!hero)
        return refuse(session, "You have no such hero.");
    int lastPos = 0;
    // The new position lies behind the highest one in team and mates together, and gaps are not
    // filled: after 1, 2 and 5 comes 6.
    for (const SCMD1500Info& other : roster)
        lastPos = std::max<int>(lastPos, other.e_pos.value);
    // Whatever number the client sends is forced into the range from `bench` to `mates`.
    const int state = std::clamp<int>(wish.b_state.value, bench, mates);
    place(*hero, state, lastPos + 1);
    adopt(session, roster, state == bench);
});

const Rule exchangePlaces(1535, [](Session& session, const Request& request) {
    const auto wish = request.as<CCMD1535>();
    Roster roster = heroes::all(session);
    SCMD1500Info *first = findIn(roster, wish.a_id), *second = findIn(roster, wish.b_id);
    if (!first || !second || first->d_chuzhan.value == bench || second->d_chuzhan.value == bench)
        return refuse(session, "Both heroes must stand in the line-up.");
    // State and position change hands together, so a member and a mate can trade groups. That may
    // alter the team's cost, so the rules are checked even though nobody joins.
    std::swap(first->d_chuzhan, second->d_chuzhan);
    std::swap(first->e_pos, second->e_pos);
    if (adopt(session, roster, false))
        session.send(1500, SCMD1500{roster});
});

// Cards without a template share the identity 0, so `withPreset` lets in one of them at most.
int identityOf(const SCMD1500Info& hero) {
    const MercInitCfgVo* kind = heroTables::templateOf(hero.b_mercCfgId.value);
    return kind ? kind->mainId : 0;
}

// Those of the preset that are still owned, and behind them the mates, but for any whose identity is taken.
Roster withPreset(Session& session, const Value::Array& preset) {
    Roster roster = heroes::all(session);
    for (SCMD1500Info& hero : roster)
        place(hero, bench, 0);
    std::set<int> identities;
    // The position is the number of identities entered so far, so skipped heroes leave no gap and
    // the mates continue the team's count: behind a team of three, the first mate gets 4. A hero
    // who is no longer owned is dropped before his identity could be taken.
    const auto enter = [&](std::int64_t mercId, int state) {
        if (SCMD1500Info* hero = findIn(roster, mercId); hero && identities.insert(identityOf(*hero)).second)
            place(*hero, state, static_cast<int>(identities.size()));
    };
    for (const Value& mercId : preset)
        enter(mercId.toInt64(), team);
    // The benching above touched only the copy, so the stored line-up still names the mates. One
    // whom the preset has just put into the team is passed over here.
    for (const heroes::Hero& mate : heroes::lineUpOf(session).mates)
        enter(mate.base.a_mercId, mates);
    return roster;
}

// An unknown preset changes nothing, and the answer names the old one.
const Rule choosePreset(1563, [](Session& session, const Request& request) {
    Value& state = session.state();
    const int preset = request.fields()["a_zhengrongId"].toInt();
    if (preset < 1 || preset > std::ssize(state["lineUps"].array()))
        return;
    state.set("lineUp", preset);
    // The preset itself is not rewritten, so it goes on listing heroes who are no longer owned.
    storeAll(session, withPreset(session, state["lineUps"].array()[preset - 1].array()));
    heroes::pushRoster(session);
    heroes::pushValues(session);
});

const Rule showOtherPlayer(1540, [](Session& session, const Request& request) {
    const int id = request.as<Int32>().value;
    const Value role = session.state()["role"];
    const cast::Player self{.name = role["a_userName"].toText(), .level = role["c_level"].toInt()};
    // The player's own id leads to `self`, built from the account's state; other ids are looked up
    // in the cast. The comparisons with `&self` below then choose between the account's line-up
    // and cap and those of a cast member.
    const cast::Player* player = id == session.state()["userId"].toInt() ? &self : cast::find(id);
    if (!player)
        return session.refuse("There is no such player.");
    const heroes::LineUp lineUp = player == &self ? heroes::lineUpOf(session) : heroes::lineUpOf(*player);
    SCMD1540 reply{.c_point = lineUp.fightPoint(),
                   .d_cost = lineUp.cost(),
                   .e_tot_cost = player == &self ? heroes::costCap(session) : heroTables::costCap(player->level),
                   .f_name = player->name};
    // The two lists run in parallel: the values at an index belong to the hero at the same index.
    // The team comes first, then the mates.
    for (const auto* group : {&lineUp.team, &lineUp.mates}) {
        for (const auto& [base, values] : *group) {
            reply.a_mercList.push_back(base);
            reply.b_exList.push_back(values);
        }
    }
    session.send(1540, reply);
});

} // namespace
