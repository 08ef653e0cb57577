// Each day with a login adds a claimable day. After the last, the cycle begins again once everything is claimed.
#include "net/records/dailyRewards.h"
#include "practice/game/Rule.h"
#include "practice/rules/gifts.h"
#include "practice/sampleTables.h"
#include "welfare/signIn/LoginAwardVo.h"

namespace {

constexpr int turn = 1, cycleDays = 30;

// The day is the last one added, from 1 to 30, or 0 before the first. The list holds the days
// added but not yet claimed.
struct SignIn {
    int day = 0;
    List<int> claimable;
};
BOOST_DESCRIBE_STRUCT(SignIn, (), (day, claimable))

void sendCycle(Session& session, const SignIn& cycle) {
    SCMD3900 record{.a_activeDay = cycle.day, .c_turn = turn};
    for (const int day : cycle.claimable)
        record.b_canGet.push_back({day});
    session.send(3900, record);
}

const Rule tellCycle(3900,
                     [](Session& session, const Request&) { sendCycle(session, Kept<SignIn>(session, "signIn")); });

const Rule claim(3901, [](Session& session, const Request& request) {
    const int day = request.as<Int8>().value;
    Kept<SignIn> cycle(session, "signIn");
    const auto* row = sampleTables::find("LoadJIT/login_award.xml", &LoginAwardVo::id, day);
    // Erasing is both the test and the claim: a second request for the same day removes nothing
    // and is refused. A day without a row is refused before the list is touched.
    if (!row || std::erase(cycle.claimable, day) == 0)
        return session.refuse("There is nothing to claim for this day.");
    Rewards gift;
    for (const DayPart& part : row->parts())
        gift.push_back(gifts::rewardFor(part.id, part.num));
    session.send(3901, SCMD3901{day});
    gifts::give(session, gift);
});

const OnNewDay addDay([](Session& session) {
    Kept<SignIn> cycle(session, "signIn");
    // Only the last day waits for open claims. The list is therefore empty when the cycle
    // restarts, and no day can stand in it twice.
    if (cycle.day == cycleDays && !cycle.claimable.empty())
        return;
    // Day 0 gives 1, 29 gives 30, and 30 wraps round to 1.
    cycle.day = cycle.day % cycleDays + 1;
    cycle.claimable.push_back(cycle.day);
    sendCycle(session, cycle);
});

} // namespace
