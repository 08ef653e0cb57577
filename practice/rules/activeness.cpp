// The day's missions count what their rows name, and give their points when they are done. A bag is opened at once.
#include "battle/run/SceneType.h"
#include "battle/run/stageRows.h"
#include "net/records/dailyRewards.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/results.h"
#include "practice/sampleTables.h"

namespace {

// One of the last three columns says what a row counts: a command, a type of copy or diamonds
// paid. advance() is told which column to compare.
struct Mission {
    int id = 0, allActivePoints = 0, times = 0;
    int command = 0, copyType = 0, perDiamond = 0;
};
BOOST_DESCRIBE_STRUCT(Mission, (), (id, allActivePoints, times, command, copyType, perDiamond))

struct Bag {
    int points = 0, item = 0;
    Rewards contents;
};

const std::vector<Bag>& bags() {
    static const auto& all =
        forever(new std::vector<Bag>{{20, 6121, {{AwardType::gold, 0, 3000}, {AwardType::item, 3001, 3}}},
                                     {40, 6122, {{AwardType::gold, 0, 6000}, {AwardType::crystals, 0, 60}}},
                                     {60, 6123, {{AwardType::crystals, 0, 120}, {AwardType::item, 6116, 1}}},
                                     {100, 6124, {{AwardType::diamonds, 0, 80}, {AwardType::item, 6116, 2}}}});
    return all;
}

const std::vector<Mission>& missions() {
    return sampleTables::kept<Mission>("LoadJIT/active_Reward.xml");
}

// The name of the day's counter, such as "mission7".
std::string counterOf(const Mission& mission) {
    return "mission" + std::to_string(mission.id);
}

// Bags are told apart by their points, so no two may ask for the same number.
std::string counterOf(const Bag& bag) {
    return "activenessBag" + std::to_string(bag.points);
}

// Points come all at once: a mission of 3 times pays nothing at 2 and its full points at 3.
int pointsOf(Session& session, const Mission& mission) {
    return daily::count(session, counterOf(mission)) >= mission.times ? mission.allActivePoints : 0;
}

void sendProgress(Session& session) {
    SCMD601 record;
    for (const Mission& mission : missions())
        record.b_activeList.push_back(
            {mission.id, pointsOf(session, mission), daily::count(session, counterOf(mission)), mission.times});
    session.send(601, record);
}

void sendBags(Session& session) {
    SCMD602 record;
    for (const Bag& bag : bags())
        record.bagList.push_back({bag.points, bag.item, 1, daily::count(session, counterOf(bag))});
    session.send(602, record);
}

// Raises every mission whose chosen column holds the value, but not beyond its `times`. At 4 of 5,
// three more runs add 1. A finished mission gains nothing and sends nothing.
void advance(Session& session, int Mission::*column, int value, int times) {
    for (const Mission& mission : missions()) {
        if (mission.*column != value)
            continue;
        // The counter is read afresh for each mission, since each has its own.
        const int gain = std::min(times, mission.times - daily::count(session, counterOf(mission)));
        if (gain > 0) {
            daily::add(session, counterOf(mission), gain);
            sendProgress(session);
        }
    }
}

// Every command is offered, and those that no row names change nothing.
const OnSuccess countCommand([](Session& session, const Request& request) {
    advance(session, &Mission::command, request.cmd, 1);
});
const OnCopyPlayed countRuns([](Session& session, const CopyVo& copy, int times) {
    const bool isKeyMaze = copy.type == SceneType::YAOSHI; // it stands among the stages, and counts as one
    advance(session, &Mission::copyType, isKeyMaze ? SceneType::COPY : copy.type, times);
});
// Rows with 1 in this column count single diamonds, so a payment of 30 adds up to 30.
const OnDiamondsPaid countDiamonds([](Session& session, int diamonds) {
    advance(session, &Mission::perDiamond, 1, diamonds);
});

// Both lists go out again so that the client drops yesterday's counts.
const OnNewDay renew([](Session& session) {
    sendBags(session);
    sendProgress(session);
});

const Rule tellProgress(601, [](Session& session, const Request&) { sendProgress(session); });
const Rule tellBags(602, [](Session& session, const Request&) { sendBags(session); });

const Rule claim(603, [](Session& session, const Request& request) {
    const auto bag = std::ranges::find(bags(), request.as<CCMD603>().a_needPoints.value, &Bag::points);
    int points = 0;
    // The points are added up from the server's own counters; the request only says which bag is
    // meant.
    for (const Mission& mission : missions())
        points += pointsOf(session, mission);
    // The order matters. The end check guards the access to the bag, and the claim is used up
    // last, so a refusal for too few points doesn't cost the day's claim.
    if (bag == bags().end() || points < bag->points || !daily::use(session, counterOf(*bag), 1))
        return session.refuse("This bag can't be claimed.");
    rewards::giveAndShow(session, bag->contents);
    // The client needs the list again to show the bag as taken.
    sendBags(session);
});

const Rule tellContents(1298, [](Session& session, const Request& request) {
    const auto asked = request.as<CCMD1298>();
    const auto bag = std::ranges::find(bags(), asked.a_id.value, &Bag::item);
    // An item that is no activeness bag gets neither an answer nor a refusal here, and
    // skipAnswers() isn't reached.
    if (bag == bags().end())
        return;
    session.send(1298, SCMD1298{bag->contents, asked.b_type, asked.a_id});
    session.skipAnswers();
});

} // namespace
