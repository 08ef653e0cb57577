/*
 * Asks the server again for the state that may have changed while the link was down. The work lies
 * in a table of steps: plain requests come from a list, two steps are functions filled in by the
 * constructor, and `run` goes through a range of them.
 */
#include "login/session/ReconnectRefresh.h"

#include "boot/channel/PlatformSDK.h"
#include "engine/base/singleton.h"
#include "home/startup/MainEssentialProxy.h"

namespace {

// A row names its step, the command and, where there is one, the argument. A step may have several
// rows: `WelfareCentre` sends 4000 both with an argument of 0 and without any.
std::vector<SlotTable::PlainRequest> plainRequests() {
    using enum ReconnectRefresh::Step;
    // clang-format off
    return {
        {Currencies,    2500},
        {Activities,    4200},
        {WelfareBox,    4100, Int8(0)},
        {SignIn,        3900, Int8(0)},
        {WelfareCentre, 4000, Int8(0)},
        {WelfareCentre, 4006, Int8(0)},
        {WelfareCentre, 4002, Int8(0)},
        {WelfareCentre, 4015, Int8(1)},
        {WelfareCentre, 4004, Int8(0)},
        {WelfareCentre, 4000},
        {WelfareCentre, 4200},
        {WelfareCentre, 4010},
        {WelfareCentre, 4012},
        {WelfareCentre, 4203},
        {WelfareCentre, 4100, Int8(0)},
        {WelfareCentre, 4210},
        {TreasureHunt,  5400},
        {Invites,       107},
        {Friends,       1800, Int8(0)},
        {Achievements,  2900},
        {Activeness,    602},
        {Guild,         1100, Int8(0)},
        {EnergyGifts,   1809},
        {Arena,         5100},
        {HeroExchange,  1549, Int8(1)},
        {RankingRace,   4603},
        {HeroHallRooms, 4910},
        {Market,        1210},
        {TeamRooms,     5506},
    };
    // clang-format on
}

void tellChannel() {
    PlatformSDK::getInstance().spicialCall("reconnect");
}

} // namespace

ReconnectRefresh& ReconnectRefresh::getInstance() {
    static auto& instance = forever(new ReconnectRefresh);
    return instance;
}

// The plain requests go in first; the start-up batches and the message to the channel are calls
// rather than single commands, so they are filled in by hand.
ReconnectRefresh::ReconnectRefresh() : steps(plainRequests()) {
    fill(StartUpBatches, {&MainEssentialProxy::getInstance(), &MainEssentialProxy::requestEssentialData});
    fill(Channel, &tellChannel);
}

void ReconnectRefresh::run(bool withStartUpBatches) const {
    // Starting at `Currencies` leaves the start-up batches out. A new step that is to run in both
    // cases has to lie from `Currencies` to `TeamRooms` in the order of `Step`.
    steps.run(withStartUpBatches ? StartUpBatches : Currencies, TeamRooms);
}
