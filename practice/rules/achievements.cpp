/*
 * Measures six feats from the account's state and pays diamonds for their levels. progressOf()
 * keeps the highest count ever reached, and tell() turns it into the client's record and remembers
 * what was told. pushChanges() compares against that memory, so a client hears only of feats that
 * moved, and only after it has asked for the list.
 */
#include "practice/rules/achievements.h"

#include "net/records/achievements.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/sampleTables.h"

namespace {

// Ids start at 1, so lists use id - 1. The last id also serves as the number of achievements.
enum Achievement : int { teamLevel = 1, stagesCleared, heroesOwned, gearOwned, giftsGiven, salesMade };
constexpr int levelsOfEach = 3, fullRate = 100;

struct Level {
    int id = 0, index = 0, stone = 0, goal = 0;
};
BOOST_DESCRIBE_STRUCT(Level, (), (id, index, stone, goal))

struct Feats {
    List<int> claimed; // how many levels of each achievement
    List<int> most;    // the most that there ever was of what each counts
    int gifts = 0, sales = 0;
};
BOOST_DESCRIBE_STRUCT(Feats, (), (claimed, most, gifts, sales))

// The progress that the client was told last, by achievement; empty until it has asked.
struct Told : std::map<int, int> {};

// The table must hold a row for each id with index 1 to 3.
const Level& levelOf(int id, int index) {
    return *std::ranges::find_if(sampleTables::kept<Level>("LoadJIT/chengjiu.xml"),
                                 [=](const Level& level) { return level.id == id && level.index == index; });
}

int countIn(const Value& list, bool (*counts)(const Value&)) {
    return static_cast<int>(std::ranges::count_if(list.array(), counts));
}

bool isGear(const Value& item) {
    const ItemCfg* row = bag::findRow(item["b_cfg_id"].toInt());
    return row && row->type_1 == ItemType::EQUIPMENT;
}

int countNow(const Value& state, int id) {
    switch (id) {
    case teamLevel: return state["role"]["c_level"].toInt();
    case stagesCleared:
        return countIn(state["stages"]["open"], [](const Value& stage) { return stage["rate"].toInt() == fullRate; });
    case heroesOwned: return static_cast<int>(state["heroes"].array().size());
    case gearOwned: return countIn(state["bag"], isGear);
    // Gifts and sales are read from the stored state, not from an open Kept<Feats>, so count() has
    // to write before it asks for progress.
    case giftsGiven: return state["feats"]["gifts"].toInt();
    default: return state["feats"]["sales"].toInt();
    }
}

// What was reached stays reached, though heroes are salvaged and gear is sold.
int progressOf(Session& session, int id) {
    Kept<Feats> feats(session, "feats");
    // An account without this list yet gets zeros for all six.
    feats.most.resize(salesMade);
    int& most = feats.most[id - 1];
    // With 12 heroes once and 9 now, the progress stays 12.
    return most = std::max(most, countNow(session.state(), id));
}

SCMD2902 tell(Session& session, int id) {
    const int claimed = Kept<Feats>(session, "feats").claimed.at(id - 1);
    // The client sees the first unclaimed level: after one claim it is level 2, and after three it
    // stays level 3.
    const Level& level = levelOf(id, std::min(claimed + 1, levelsOfEach));
    const int progress = session.inMemory<Told>()[id] = progressOf(session, id);
    if (claimed == levelsOfEach)
        return {id, level.index, std::max(progress, level.goal), level.goal, SCMD2902::FINISHED};
    return {id, level.index, progress, level.goal, SCMD2902::OPEN};
}

int finishedCount(Session& session) {
    return static_cast<int>(std::ranges::count(Kept<Feats>(session, "feats").claimed, levelsOfEach));
}

void pushChanges(Session& session) {
    List<SCMD2902> changed;
    for (const auto& [id, progress] : session.inMemory<Told>())
        if (progressOf(session, id) != progress)
            changed.push_back(tell(session, id));
    if (!changed.empty())
        session.send(2901, SCMD2901{finishedCount(session), changed});
}

void count(Session& session, int Feats::*deeds) {
    Kept<Feats> feats(session, "feats");
    ++(feats.*deeds);
    // Without this, pushChanges() would still read the old number from the state.
    feats.writeNow();
    pushChanges(session);
}

// Levels, stages, heroes and gear change in other rules, which needn't report them; the comparison
// here finds the difference.
const OnSuccess followTheAccount([](Session& session, const Request&) { pushChanges(session); });

const Rule askAll(2900, [](Session& session, const Request&) {
    SCMD2900 all{salesMade, finishedCount(session)};
    for (int id = teamLevel; id <= salesMade; ++id)
        all.c_list.push_back(tell(session, id));
    session.send(2900, all);
});

const Rule claim(2902, [](Session& session, const Request& request) {
    const int id = request.as<Int8>().value;
    // tell() measures anew, so the claim is judged by the present progress and not by what the
    // client last saw.
    if (id < teamLevel || id > salesMade || !tell(session, id).isClaimable())
        return session.refuse("That feat has no reward to claim.");
    // The raised count is also the index of the level being paid: the first claim makes it 1 and
    // pays level 1.
    const int level = ++Kept<Feats>(session, "feats").claimed.at(id - 1);
    purse::add(session, Currency::diamonds, levelOf(id, level).stone);
    // This already shows the next level, or the finished state after the third claim.
    session.send(2902, tell(session, id));
    session.send(2903, SCMD2903{finishedCount(session)});
});

} // namespace

void achievements::countGift(Session& session) {
    count(session, &Feats::gifts);
}

void achievements::countSale(Session& session) {
    count(session, &Feats::sales);
}
