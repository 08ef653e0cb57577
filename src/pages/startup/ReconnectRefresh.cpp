#include "pages/startup/ReconnectRefresh.h"

#include "boot/channel/PlatformSDK.h"
#include "engine/base/singleton.h"
#include "pages/startup/MainEssentialProxy.h"
#include "pages/startup/startUpSlots.h"

namespace {

using enum ReconnectRefresh::Step;

// These steps ask just what the start-up asks, so a feature fills only its slot there.
constexpr std::pair<ReconnectRefresh::Step, BatchSlot> asAtStartUp[] = {
    {Currencies, BatchSlot::Currencies},
    {SignIn, BatchSlot::SignIn},
    {WelfareCentre, BatchSlot::WelfareCentre},
    {TreasureHunt, BatchSlot::TreasureHunt},
    {Invites, BatchSlot::Invites},
    {Friends, BatchSlot::Friends},
    {Achievements, BatchSlot::Achievements},
    {Activeness, BatchSlot::ActivenessRewards},
    {Arena, BatchSlot::Arena},
    {HeroExchange, BatchSlot::HeroExchange},
    {RankingRace, BatchSlot::RankingRace},
};

std::vector<SlotTable::PlainRequest> plainRequests() {
    // clang-format off
    return {
        {Activities,    4200},
        {WelfareBox,    4100, Int8(0)},
        {Guild,         1100, Int8(0)},
        {EnergyGifts,   1809},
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

ReconnectRefresh::ReconnectRefresh() : steps(plainRequests()) {
    fill(StartUpBatches, {&MainEssentialProxy::getInstance(), &MainEssentialProxy::requestEssentialData});
    fill(Channel, &tellChannel);
    for (const auto& [step, slot] : asAtStartUp)
        fill(step, {nullptr, [slot = slot] { MainEssentialProxy::request(slot); }});
}

void ReconnectRefresh::run(bool withStartUpBatches) const {
    steps.run(withStartUpBatches ? StartUpBatches : Currencies, TeamRooms);
}
