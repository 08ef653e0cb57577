#include "login/session/ReconnectRefresh.h"

#include "boot/channel/PlatformSDK.h"
#include "engine/base/singleton.h"
#include "engine/loop/EventLoop.h"
#include "net/CustomSocket.h"

namespace {

using enum ReconnectRefresh::Step;

struct PlainRequest {
    ReconnectRefresh::Step step;
    int cmd;
    std::optional<Int8> body;
};

// clang-format off
constexpr PlainRequest plainRequests[] = {
    {Currencies,    2500},
    {Activities,    4200},
    {WelfareBox,    4100, 0},
    {SignIn,        3900, 0},
    {WelfareCentre, 4000, 0},
    {WelfareCentre, 4006, 0},
    {WelfareCentre, 4002, 0},
    {WelfareCentre, 4015, 1},
    {WelfareCentre, 4004, 0},
    {WelfareCentre, 4000},
    {WelfareCentre, 4200},
    {WelfareCentre, 4010},
    {WelfareCentre, 4012},
    {WelfareCentre, 4203},
    {WelfareCentre, 4100, 0},
    {WelfareCentre, 4210},
    {TreasureHunt,  5400},
    {Invites,       107},
    {Friends,       1800, 0},
    {Achievements,  2900},
    {Activeness,    602},
    {Guild,         1100, 0},
    {EnergyGifts,   1809},
    {Arena,         5100},
    {HeroExchange,  1549, 1},
    {RankingRace,   4603},
    {HeroHallRooms, 4910},
    {Market,        1210},
    {TeamRooms,     5506},
};
// clang-format on

void requestPlainly(int step) {
    if (step == Channel)
        PlatformSDK::getInstance().spicialCall("reconnect");
    for (const PlainRequest& request : plainRequests)
        if (request.step == step)
            CustomSocket::getInstance().sendMessage(request.cmd, request.body ? Message(*request.body) : Message());
}

} // namespace

ReconnectRefresh& ReconnectRefresh::getInstance() {
    static auto& instance = forever(new ReconnectRefresh);
    return instance;
}

void ReconnectRefresh::run(bool withStartUpBatches) const {
    for (int step = withStartUpBatches ? StartUpBatches : Currencies; step < stepCount; ++step)
        EventLoop::getInstance().runEvent([&] { filled[step] ? filled[step]() : requestPlainly(step); });
}
