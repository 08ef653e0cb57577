// The diamond rankings: seven of the cast keep their amounts, and the player's is what he has recharged or spent.
// Their prizes are only shown.
#include "engine/base/saturated.h"
#include "pages/diamondActivities.h"
#include "practice/game/Rule.h"
#include "practice/rules/daily.h"
#include "practice/rules/timedRanks.h"
#include "practice/rules/vip.h"

namespace {

constexpr std::pair<int, int> rivals[] = {{700001, 9800}, {700002, 6480}, {700003, 3280}, {700004, 1980},
                                          {700008, 980},  {700011, 300},  {700013, 60}};

// Both only grow, each capped by saturated. Today's recharge is counted apart, through daily.
struct Totals {
    int recharged = 0, spent = 0;
};
BOOST_DESCRIBE_STRUCT(Totals, (), (recharged, spent))

int ownAmount(Session& session, int activityId) {
    const Totals totals = Kept<Totals>(session, "diamondRanks");
    // Two activities share the total spent. Activity 101 ranks the day's recharge alone, so its
    // amount starts at 0 again each day.
    switch (activityId) {
    case 86: return totals.recharged;
    case 87:
    case 96: return totals.spent;
    case 101: return daily::count(session, "diamondsRecharged");
    default: return 0;
    }
}

// Nothing for the type of another feature.
std::optional<List<SCMD1306Node>> rankingOf(Session& session, int rankType, bool acrossServers) {
    const DiamondActivity* activity = diamondActivityWith(&DiamondActivity::rankType, rankType);
    if (!activity)
        return std::nullopt;
    // Holds the rivals only; the player's own amount is handed to timedRanks::of beside them.
    List<SCMD1306Node> rows;
    for (const auto& [id, amount] : rivals) {
        rows.push_back(timedRanks::rivalRow(id, amount));
        // In the ranking of a single server, every rival is shown as living on the player's realm.
        if (!acrossServers)
            rows.back().g_ServerId = static_cast<int>(session.realm());
    }
    return timedRanks::of(session, rows, ownAmount(session, activity->id));
}

const OnRecharged countRecharge([](Session& session, int diamonds) {
    Kept<Totals> totals(session, "diamondRanks");
    // The sum is made in 64 bits before it is cut to an int, as adding two ints could overflow
    // first.
    totals.recharged = saturated(std::int64_t{totals.recharged} + diamonds);
    daily::add(session, "diamondsRecharged", diamonds);
});

const OnDiamondsPaid countSpending([](Session& session, int diamonds) {
    Kept<Totals> totals(session, "diamondRanks");
    totals.spent = saturated(std::int64_t{totals.spent} + diamonds);
});

// A rank type without a diamond activity gets no answer here. The same holds for 1311, which
// differs in leaving the rivals' servers as rivalRow set them.
const Rule tellRanking(1306, [](Session& session, const Request& request) {
    const Int16 rankType = request.as<CCMD1306>().a_type;
    if (const auto rows = rankingOf(session, rankType.value, false))
        session.send(1306, SCMD1306{rankType, 0, *rows});
});

const Rule tellRankingAcrossServers(1311, [](Session& session, const Request& request) {
    const Int16 rankType = request.as<CCMD1311>().a_type;
    if (const auto rows = rankingOf(session, rankType.value, true))
        session.send(1311, SCMD1311{rankType, 0, *rows});
});

} // namespace
