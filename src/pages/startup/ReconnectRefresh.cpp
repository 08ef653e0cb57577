/*
 * Fills the steps that repeat a single start-up slot, the one that sends all batches, and the word
 * to the channel, as soon as the instance is first asked for. The remaining steps have to be
 * filled from outside before a run, or each is logged as an error.
 */
#include "pages/startup/ReconnectRefresh.h"

#include "boot/channel/PlatformSDK.h"
#include "engine/base/singleton.h"
#include "pages/startup/MainEssentialProxy.h"
#include "pages/startup/startUpSlots.h"

namespace {

using enum ReconnectRefresh::Step;

// A feature fills only its slot of the start-up.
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

void tellChannel() {
    PlatformSDK::getInstance().spicialCall("reconnect");
}

} // namespace

ReconnectRefresh& ReconnectRefresh::getInstance() {
    static auto& instance = forever(new ReconnectRefresh);
    return instance;
}

ReconnectRefresh::ReconnectRefresh() {
    fill(StartUpBatches, {&MainEssentialProxy::getInstance(), &MainEssentialProxy::requestEssentialData});
    fill(Channel, &tellChannel);
    for (const auto& [step, slot] : asAtStartUp)
        fill(step, {nullptr, [slot = slot] { MainEssentialProxy::request(slot); }});
}

void ReconnectRefresh::run(bool withStartUpBatches) const {
    // Both ends are included and the enum's order is the order of the run: without the batches it
    // starts at 1 instead of 0, and a step declared after TeamRooms would be left out.
    steps.run(withStartUpBatches ? StartUpBatches : Currencies, TeamRooms);
}
