/*
 * Stores what the server sends about investment plans and then redraws the pages that are in use.
 * State and plan table arrive as separate messages, and either one triggers a redraw.
 */
#include "recharge/invest/InvestPlanCtr.h"

#include "core/display/PopKey.h"
#include "net/CustomSocket.h"
#include "recharge/invest/InvestPlanRewardView.h"
#include "recharge/invest/InvestPlanView.h"

InvestPlanCtr::InvestPlanCtr() : planPage(PopKey::INVEST_PLAN), rewardPage(PopKey::INVEST_REWARD) {
    _Socket.addCmdListener(4700, {this, &InvestPlanCtr::onState});
    _Socket.addCmdListener(4703, {this, &InvestPlanCtr::onPlans});
}

void InvestPlanCtr::onState(const SCMD4700& record) {
    // The state must be stored first, because `boughtPlanId` reads it. A bought plan then
    // overrides whatever the player had selected.
    investments().state = record;
    if (const int bought = investments().boughtPlanId(); bought != 0)
        investments().selectedPlanId = bought;
    updatePages();
}

void InvestPlanCtr::onPlans(const SCMD4703& record) {
    InvestPlanMgr::getInstance().setCfg(record);
    updatePages();
}

void InvestPlanCtr::updatePages() {
    // A page that exists but is not active is skipped; it catches up through its own `onActive`.
    if (InvestPlanView* page = planPage.get(); page && page->isActive())
        page->updateUI();
    if (InvestPlanRewardView* page = rewardPage.get(); page && page->isActive())
        page->updateUI();
}
