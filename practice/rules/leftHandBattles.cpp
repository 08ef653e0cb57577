// A hand battle waits for its player's orders. When he leaves it, the client tells so only by asking for 2202. It may
// still pick by itself and go on; once its orders stay away, the battle is over, and the player hears how it went.
#include "practice/game/Rule.h"
#include "practice/rules/runs.h"

namespace {

constexpr int secondsToTheNextOrders = 10; // a round is watched and the next skills are picked, with time to spare

struct Left {
    int lastCommand = 0;
    bool isLeft = false;
    int ordersUntil = 0; // 0 before the client has come to the hand battle
};

const OnSuccess follow([](Session& session, const Request& request) {
    Left& left = session.inMemory<Left>();
    const int before = std::exchange(left.lastCommand, request.cmd);
    if (request.cmd == 2002)
        left = {};
    else if (request.cmd == 2202)
        left.isLeft |= before != 2206; // a login asks for both
    else if (request.cmd == 2101 || (request.cmd == 2100 && request.as<CCMD2100>().a_type.value == SCMD2100::HAND))
        left.ordersUntil = worldClock::now() + secondsToTheNextOrders;
});

const OnTurn endWhatIsLeft([](Session& session) {
    if (!session.isPlaying())
        return;
    const auto& [lastCommand, isLeft, ordersUntil] = session.inMemory<Left>();
    const fight::Run* run = runs::last(session);
    if (isLeft && ordersUntil != 0 && worldClock::now() >= ordersUntil && run && run->handBattle())
        runs::settle(session);
});

} // namespace
