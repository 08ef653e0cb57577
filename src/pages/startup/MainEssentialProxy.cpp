#include "pages/startup/MainEssentialProxy.h"

#include "core/time/TimerManage.h"
#include "engine/base/singleton.h"
#include "net/SlotTable.h"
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

// On the wire, the two bytes of the guild boss's question: type 1 (read the time slot) and index 0.
constexpr int readGuildBossTime = 0x0100;

// The village and the welfare commands ask nothing: their slots only make a controller.
std::vector<SlotTable::PlainRequest> plainRequests() {
    // clang-format off
    return {
        {Stages,              2013},
        {Stages,              2001},
        {Stages,              2011},
        {Vip,                 500},
        {Vip,                 501},
        {Bag,                 1200},
        {Bag,                 1210},
        {Codex,               3010},
        {Cave,                5200},
        {TreasureHunt,        5400},
        {AutoExplore,         2015},
        {InvestTable,         4703},
        {RechargeRewards,     4105},
        {RechargeRewardItems, 4104},
        {Guild,               1100, Int8(0)},
        {Guild,               1130, Int8(0)},
        {Plunder,             1900, Int8(1)},
        {Plunder,             1904},
        {Currencies,          2500},
        {WelfareCentre,       4000, Int8(0)},
        {WelfareCentre,       4006, Int8(0)},
        {WelfareCentre,       4002, Int8(0)},
        {WelfareCentre,       4015, Int8(1)},
        {WelfareCentre,       4004, Int8(0)},
        {WelfareCentre,       4000},
        {WelfareCentre,       4200},
        {WelfareCentre,       4010},
        {WelfareCentre,       4012},
        {WelfareCentre,       4203},
        {WelfareCentre,       4100, Int8(0)},
        {WelfareCentre,       4210},
        {Heroes,              1500},
        {Heroes,              1518, Int32(0)},
        {Heroes,              1522, Int32(0)},
        {Summons,             1526},
        {Summons,             1527},
        {SignIn,              3900, Int8(0)},
        {Tasks,               1703, Int8(0)},
        {Mail,                1407},
        {DiscoveredBosses,    2206, Int8(0)},
        {DiscoveredBosses,    2202, Int8(0)},
        {BossTrial,           2010},
        {Invites,             107},
        {Achievements,        2900},
        {SummonOffer,         9005, Int16(1)},
        {MarketNews,          9005, Int16(2)},
        {Bulletins,           9011},
        {Skills,              1530},
        {Friends,             1800, Int8(0)},
        {RechargePromotions,  4102, Int8(2)},
        {RechargePromotions,  4102, Int8(3)},
        {Alchemy,             2700, Int8(0)},
        {LoginRewards,        3902},
        {Talents,             1544},
        {Awakening,           1561},
        {GuildBuildNotices,   1155, Int16(5)},
        {HeroExchange,        1549, Int8(1)},
        {Arena,               5100},
        {GuildBossTime,       1163, Int16(readGuildBossTime)},
        {GuildBoss,           1156},
        {Market,              1243},
        {RankingRace,         4603},
        {ActivenessRewards,   602},
        {Activeness,          601},
        {InvestPlan,          4700},
        {Titles,              4800},
        {TitleRanks,          4803},
        {HeroHallSingleRuns,    4900},
        {HeroHall,            4901},
        {HeroHallGoods,       4917},
        {HeroHallTries,       4915},
        {LineUpPreset,        1562},
        {BossTower,           5301},
    };
    // clang-format on
}

SlotTable& requests() {
    static auto& slots = forever(new SlotTable(plainRequests()));
    return slots;
}

SlotTable& resets() {
    static auto& slots = forever(new SlotTable);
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
