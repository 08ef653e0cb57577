// The investment plans. Each returns its share of gold, diamonds and items at each of six levels.
#include "net/records/notices.h"
#include "net/records/recharge.h"
#include "practice/game/Rule.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "practice/rules/rewards.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"

namespace {

// The key under which `sampleTables::systemValue` holds the VIP level that buying requires, not
// that level itself.
constexpr int vipLevelValue = 139;

constexpr struct Plan {
    int id;
    const char* name;
    int price, percentReturned, gold, item;
} plans[] = {
    {1, "Acorn", 500, 300, 100'000, 3001},
    {2, "Sapling", 1000, 350, 250'000, 3002},
    {3, "Great Oak", 2000, 400, 600'000, 3003},
};

// The percentages add up to 100, so a plan has paid out exactly its gold and diamonds at the last
// step; keep that sum when a step changes. The items are plain counts, 20 in all, and not shares.
constexpr struct Step {
    int level, percent, items;
} steps[] = {{15, 10, 2}, {22, 10, 2}, {30, 15, 3}, {35, 15, 3}, {45, 20, 4}, {60, 30, 6}};

// Plan 0 means that none was bought. Nothing here sets it back to 0, so an account buys one plan
// at most. `claimed` holds award ids as `table` numbers them.
struct Investment {
    int plan = 0;
    List<int> claimed;
};
BOOST_DESCRIBE_STRUCT(Investment, (), (plan, claimed))

SCMD4703 table() {
    SCMD4703 record;
    for (const Plan& plan : plans) {
        // For Acorn this is 500 * 300 / 100 = 1500 diamonds over all steps, of which the step at
        // level 15 pays 1500 * 10 / 100 = 150.
        const int diamonds = plan.price * plan.percentReturned / 100;
        int items = 0;
        for (const Step& step : steps) {
            // The ids run on across the plans: Acorn has 1 to 6, Sapling 7 to 12, Great Oak 13 to
            // 18. Accounts keep them in `claimed`, so inserting or moving a plan or a step would
            // give old claims another meaning.
            const int id = static_cast<int>(record.b_Award_list.size()) + 1;
            record.b_Award_list.push_back({id, step.level, plan.id, plan.item, step.items,
                                           plan.gold * step.percent / 100, diamonds * step.percent / 100});
            items += step.items;
        }
        record.a_Invest_list.push_back(
            {plan.id, plan.name, plan.price, plan.gold, diamonds, plan.percentReturned, plan.item, items});
    }
    return record;
}

// Rewards that were claimed already stay in this list; `claimed` tells them apart. Plan 0 matches
// no award, so the list is empty for an account without a plan.
List<SCMD4703Award> reachedRewards(Session& session, int plan) {
    List<SCMD4703Award> reached = table().b_Award_list;
    const int level = session.state()["role"]["c_level"].toInt();
    std::erase_if(reached, [&](const SCMD4703Award& award) {
        return award.c_invest_id.value != plan || award.b_lv.value > level;
    });
    return reached;
}

void sendState(Session& session, const Investment& investment) {
    SCMD4700 record;
    if (investment.plan != 0)
        record.a_hasBuyPlanList.push_back({investment.plan});
    for (const SCMD4703Award& award : reachedRewards(session, investment.plan))
        record.b_canGetRewardList.push_back({award.a_id.value});
    for (const int id : investment.claimed)
        record.c_hasGetRewardList.push_back({id});
    session.send(4700, record);
}

const OnLevelsGained tellNewRewards([](Session& session, int, int) {
    if (const Kept<Investment> investment(session, "investment"); investment.plan != 0)
        sendState(session, investment);
});

const Rule askPlans(4703, [](Session& session, const Request&) { session.send(4703, table()); });
const Rule askState(4700, [](Session& session, const Request&) {
    sendState(session, Kept<Investment>(session, "investment"));
});

const Rule buy(4701, [](Session& session, const Request& request) {
    Kept<Investment> investment(session, "investment");
    const Plan* plan = std::ranges::find(plans, request.as<CCMD4701>().a_investPlanId.value, &Plan::id);
    if (plan == std::end(plans) || investment.plan != 0 ||
        vip::level(session) < sampleTables::systemValue(vipLevelValue))
        return session.refuse("You cannot buy this plan.");
    if (!purse::pay(session, Currency::diamonds, plan->price))
        return;
    // Set only once the price is paid, so a failed payment leaves the account free to choose
    // again.
    investment.plan = plan->id;
    sendState(session, investment);
    session.send(9004, SCMD9004{std::string("You have invested in the ") + plan->name + "!"});
});

const Rule claim(4702, [](Session& session, const Request& request) {
    Kept<Investment> investment(session, "investment");
    const int id = request.as<CCMD4702>().a_investPlanRewardId.value;
    const List<SCMD4703Award> reached = reachedRewards(session, investment.plan);
    const auto award = std::ranges::find(reached, id, [](const SCMD4703Award& each) { return int{each.a_id.value}; });
    // A reward of another plan or of a level still ahead is not in `reached`, so one search rules
    // out both. The count then rules out a second claim.
    if (award == reached.end() || std::ranges::count(investment.claimed, id) > 0)
        return session.refuse("This return cannot be claimed.");
    investment.claimed.push_back(id);
    rewards::giveAndShow(session, {{AwardType::diamonds, 0, award->g_diamond},
                                   {AwardType::gold, 0, award->f_gold},
                                   {AwardType::item, award->d_itemId.value, award->e_itemNum.value}});
    sendState(session, investment);
});

} // namespace
