/*
 * Keeps the plans and rewards by id and answers questions about them from the last state received.
 * `setCfg` fills the two maps, while the controller writes `state` directly. What a plan pays is
 * found by joining the two: rewards carry their plan's id, and the state lists only ids of
 * rewards.
 */
#include "recharge/invest/InvestPlanMgr.h"

#include "engine/base/findIn.h"

#include <algorithm>

namespace {

bool lists(const auto& entries, int rewardId) {
    return std::ranges::any_of(entries, [rewardId](const auto& entry) { return entry.a_rewardId.value == rewardId; });
}

} // namespace

void InvestPlanMgr::setCfg(const SCMD4703& record) {
    // Entries with a known id are replaced, and those that the message leaves out stay.
    for (const SCMD4703Invest& plan : record.a_Invest_list)
        plans[plan.a_id.value] = {.id = plan.a_id.value,
                                  .investName = plan.b_name,
                                  .diamondNum = plan.c_need_diamond,
                                  .goldNum = plan.d_gold,
                                  .allDiamondNum = plan.e_diamond,
                                  .scaleStr = std::to_string(plan.f_rate.value) + "%",
                                  .goodsId = plan.g_itemCfg.value};
    for (const SCMD4703Award& award : record.b_Award_list)
        rewards[award.a_id.unsignedValue()] = {.id = award.a_id.unsignedValue(),
                                               .grade = award.b_lv.unsignedValue(),
                                               .planId = award.c_invest_id.value,
                                               .goodsId = award.d_itemId.value,
                                               .goldNum = award.f_gold,
                                               .diamondNum = award.g_diamond};
}

const InvestPlanVo* InvestPlanMgr::getPlan(int planId) const {
    return findIn(plans, planId);
}

// The map yields rewards by id, and the stable sort keeps that order within a grade: ids 1, 2, 3
// with grades 30, 20, 30 come out as 2, 1, 3. The caller gets copies.
std::vector<InvestRewardVo> InvestPlanMgr::getRewardListByPlanId(int planId) const {
    std::vector<InvestRewardVo> list;
    for (const auto& [id, reward] : rewards)
        if (reward.planId == planId)
            list.push_back(reward);
    std::ranges::stable_sort(list, {}, &InvestRewardVo::grade);
    return list;
}

// Only the first plan in the list counts, and 0 stands for none.
int InvestPlanMgr::boughtPlanId() const {
    return state.a_hasBuyPlanList.empty() ? 0 : state.a_hasBuyPlanList.front().a_planId.value;
}

bool InvestPlanMgr::isCanGetReward(int rewardId) const {
    return lists(state.b_canGetRewardList, rewardId);
}

bool InvestPlanMgr::ishasGetReward(int rewardId) const {
    return lists(state.c_hasGetRewardList, rewardId);
}

bool InvestPlanMgr::isHasReward() const {
    // Only the lengths are compared: 3 claimable against 2 claimed gives true, 3 against 3 false.
    return state.b_canGetRewardList.size() > state.c_hasGetRewardList.size();
}

bool InvestPlanMgr::ishasPlan() const {
    // Until the reward table has arrived the plan's list is empty, so a bought plan with nothing
    // claimed gives false here.
    return boughtPlanId() != 0 && state.c_hasGetRewardList.size() != getRewardListByPlanId(boughtPlanId()).size();
}
