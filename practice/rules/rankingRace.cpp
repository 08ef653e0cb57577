// The ranking race, with the rows of racePrizes.json. Those of the first four tabs are met and claimed here; the others
// are only shown.
#include "net/records/rankingRaces.h"
#include "pages/raceTabs.h"
#include "practice/dataFiles.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/gifts.h"
#include "practice/rules/guilds.h"
#include "practice/rules/heroes.h"
#include "practice/rules/plunder.h"
#include "practice/rules/stages.h"
#include "races/race/ChongBangVo.h"

#include <algorithm>

namespace {

// The numbers are the `tab` values of the prize rows, and start at 1.
enum Tab { levelTab = 1, powerTab, plunderTab, stageTab };
constexpr int fullRate = 100;

struct RacePrize {
    // Tabs count from 1 and the array from 0.
    const RaceTab& raceTab() const { return raceTabs[tab - 1]; }

    int id = 0, tab = 0;
    int goal = 0; // a level, fight points, robberies, a stage, or a place
    int item = 0, count = 0;
    std::string condition, prize;
    std::string wonBy; // one of the cast, who was first
};
BOOST_DESCRIBE_STRUCT(RacePrize, (), (id, tab, goal, item, count, condition, prize, wonBy))

struct Racer {
    // The ids of prizes already taken, across all tabs.
    List<int> claimed;
};
BOOST_DESCRIBE_STRUCT(Racer, (), (claimed))

const std::vector<RacePrize>& prizes() {
    static const auto& all = forever(new auto(fromValue<std::vector<RacePrize>>(dataFiles::read("racePrizes.json"))));
    return all;
}

// For levels, fight points and robberies the goal is a threshold. For stages it names the stage,
// whose rate must be full. Rows of other tabs are not met, which keeps them from being claimed.
bool isMet(Session& session, const RacePrize& row) {
    switch (row.tab) {
    case levelTab: return session.state()["role"]["c_level"].toInt() >= row.goal;
    case powerTab: return heroes::lineUpOf(session).fightPoint() >= row.goal;
    case plunderTab: return plunder::robberiesWon(session) >= row.goal;
    case stageTab: return stages::rateOf(session, row.goal) >= fullRate;
    default: return false;
    }
}

// A claimed prize is looked for first, so it stays claimed after its activity has closed.
// Otherwise it is claimable if no one of the cast has won it, its goal is met and its activity is
// open.
int stateOf(Session& session, const RacePrize& row) {
    if (std::ranges::count(Kept<Racer>(session, "rankingRace").claimed, row.id) > 0)
        return ChongBangConst::PRIZE_STATE_GET;
    return row.wonBy.empty() && isMet(session, row) && activities::isOpen(session, row.raceTab().activityId)
               ? ChongBangConst::PRIZE_STATE_NOT_GET
               : ChongBangConst::PRIZE_STATE_CAN_NOT_GET;
}

SCMD4602 standingOf(Session& session, const RacePrize& row) {
    if (row.raceTab().rows != RaceTab::Rows::nameLeaders)
        return {row.id, stateOf(session, row), row.wonBy, 0};
    // In these tabs the goal is a place: goal 1 shows the first guild of the list. The data must
    // not name more places than there are guilds.
    const guilds::Guild leader = guilds::all(session).at(row.goal - 1);
    return {row.id, ChongBangConst::PRIZE_STATE_SHOW_RANK, leader.name, guilds::honourOf(session, leader)};
}

void tellClaimable(Session& session) {
    // Goes through `stateOf` for each row, so the number agrees with what `claim` will accept.
    const auto count = std::ranges::count_if(
        prizes(), [&](const RacePrize& row) { return stateOf(session, row) == ChongBangConst::PRIZE_STATE_NOT_GET; });
    session.send(4601, SCMD4601{static_cast<int>(count)});
}

const Rule askPrizes(4603, [](Session& session, const Request&) {
    SCMD4603 all;
    for (const RacePrize& row : prizes())
        all.a_chongbangArr.push_back(
            {row.id, row.tab, row.item, row.condition, row.prize, 0, row.raceTab().activityId});
    session.send(4603, all);
});

const Rule askProgress(4600, [](Session& session, const Request& request) {
    SCMD4600 progress{request.as<CCMD4600>().a_biaoQianId, {}};
    // A tab without rows gets an empty list.
    for (const RacePrize& row : prizes())
        if (row.tab == progress.a_biaoQianId.value)
            progress.b_list.push_back(standingOf(session, row));
    session.send(4600, progress);
});

const Rule askClaimable(4601, [](Session& session, const Request&) { tellClaimable(session); });

const Rule claim(4602, [](Session& session, const Request& request) {
    const auto row = std::ranges::find(prizes(), request.as<CCMD4602>().a_id.value, &RacePrize::id);
    // An unknown id, a prize taken before and a goal not met yet get the same refusal. The end is
    // tested first, because the row is read after it.
    if (row == prizes().end() || stateOf(session, *row) != ChongBangConst::PRIZE_STATE_NOT_GET)
        return session.refuse("There is no prize for you to claim.");
    // Noted before the answer is made, so that `standingOf` already reports the prize as taken.
    Kept<Racer>(session, "rankingRace").claimed.push_back(row->id);
    session.send(4602, standingOf(session, *row));
    const Rewards contents = gifts::contentsOf(row->item);
    // An item with contents is opened at once, and the row's count plays no part then. One without
    // contents is given itself, as often as the row says.
    gifts::give(session, contents.empty() ? Rewards{gifts::rewardFor(row->item, row->count)} : contents);
    // One prize fewer is waiting now, so the client's number is sent afresh.
    tellClaimable(session);
});

} // namespace
