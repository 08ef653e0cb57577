// What stops a purchase or a claim, and which reward is shown first. Plain functions over the model.
#pragma once

#include "recharge/invest/InvestPlanMgr.h"

namespace investRules {

// The warning; empty when nothing is in the way.
std::string whyNotChoose();
std::string whyNotBuy(const InvestPlanVo& plan);
std::string whyNotClaim(const InvestRewardVo& reward);

// The place of the highest reward that waits to be claimed, else 0.
int firstShown(const std::vector<InvestRewardVo>& byGrade);

} // namespace investRules
