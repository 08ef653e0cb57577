// Energy grows back with the clock, up to the VIP level's cap, whether the player is there or not.
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

namespace {

constexpr int gainValue = 8; // a system value
constexpr int interval = 5 * worldClock::minute;

void grow(Session& session) {
    const int now = worldClock::now(), since = session.state()["energyGrownAt"].toInt();
    const int steps = (now - since) / interval;
    if (steps != 0)
        session.state().set("energyGrownAt", since + steps * interval);
    const int room = vip::limit(session, VIPTypeDefine::POWER_LIMIT_TYPE) - purse::amount(session, Currency::energy);
    if (steps > 0 && room > 0)
        purse::add(session, Currency::energy, std::min(room, steps * sampleTables::systemValue(gainValue)));
}

const OnNewMinute whilePlaying(&grow);
const Rule askCurrencies(2500, [](Session& session, const Request&) {
    session.allowRepetition();
    grow(session);
});

} // namespace
