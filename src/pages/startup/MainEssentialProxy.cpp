#include "pages/startup/MainEssentialProxy.h"

#include "core/time/TimerManage.h"
#include "engine/base/singleton.h"
#include "pages/startup/SlotTable.h"
#include "pages/startup/startUpSlots.h"

namespace {

using enum BatchSlot;

const std::vector<std::vector<BatchSlot>>& batches() {
    static const auto& table = forever(new std::vector<std::vector<BatchSlot>>{
        {Stages, Vip, Bag, Codex, Cave, TreasureHunt},
        {Village, AutoExplore, InvestTable, RechargeRewards, RechargeRewardItems},
        {Guild, Plunder, WelfareCommands, Currencies},
        {WelfareCentre},
        {Heroes, Summons, SignIn, Tasks, Mail},
        {DiscoveredBosses, BossTrial, Invites, Achievements, SummonOffer},
        {MarketNews, Bulletins, Skills, Friends, RechargePromotions},
        {Alchemy, LoginRewards, Talents, Awakening, GuildBuildNotices},
        {HeroExchange, Arena, GuildBossTime, GuildBoss, Market, RankingRace},
        {ActivenessRewards, Activeness, InvestPlan, Titles, TitleRanks},
        {Talents, HeroHallSingleRuns, HeroHall, HeroHallGoods, Awakening, HeroHallTries, LineUpPreset, BossTower},
    });
    return table;
}

SlotTable<BatchSlot>& requests() {
    static auto& slots = forever(new SlotTable<BatchSlot>);
    return slots;
}

SlotTable<ResetSlot>& resets() {
    static auto& slots = forever(new SlotTable<ResetSlot>);
    return slots;
}

} // namespace

void fillSlot(ResetSlot slot, SlotStep dispose) {
    resets().fill(slot, dispose);
}

void fillSlot(BatchSlot slot, SlotStep request) {
    requests().fill(slot, request);
}

MainEssentialProxy& MainEssentialProxy::getInstance() {
    static auto& instance = forever(new MainEssentialProxy);
    return instance;
}

void MainEssentialProxy::requestEssentialData() {
    TimerManage::getInstance().Add(0, {this, &MainEssentialProxy::sendNextBatch});
}

void MainEssentialProxy::restart() {
    sentBatches = 0;
    requestEssentialData();
}

void MainEssentialProxy::sendNextBatch() {
    if (sentBatches == batches().size()) {
        sentBatches = 0;
        TimerManage::getInstance().Remove({this, &MainEssentialProxy::sendNextBatch});
        return;
    }
    const std::size_t batch = sentBatches++;
    if (batch == 0)
        resets().run(ResetSlot::TaskManager, ResetSlot::ArenaManager);
    for (const BatchSlot slot : batches()[batch])
        request(slot);
}

void MainEssentialProxy::request(BatchSlot slot) {
    requests().run(slot);
}
