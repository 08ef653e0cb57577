// Links the investment plan to the server and to its two pages. A purchase or a claim shows with the next state.
#pragma once

#include "net/records/recharge.h"
#include "pages/PageSlot.h"
#include "ui/mvc/MGController.h"

class InvestPlanRewardView;
class InvestPlanView;

class InvestPlanCtr : public Controller<InvestPlanCtr> {
public:
    InvestPlanCtr();

    void getInvestCfgInfo() { send(4703); }
    void toGetInvestPlanInfoList() { send(4700, CCMD4700{}); }
    void toInvest(int planId) { send(4701, CCMD4701{planId}); }
    void toGetInvestReward(int rewardId) { send(4702, CCMD4702{rewardId}); }

private:
    void onState(const SCMD4700& record);
    void onPlans(const SCMD4703& record);
    void updatePages();

    PageSlot<InvestPlanView> planPage;
    PageSlot<InvestPlanRewardView> rewardPage;
};
