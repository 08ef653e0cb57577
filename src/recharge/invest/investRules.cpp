#include "recharge/invest/investRules.h"

#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "vip/VipManager.h"

namespace {

constexpr int vipLevelValue = 139;
constexpr int oneIsBoughtText = 1253, vipTooLowText = 1244, tooFewDiamondsText = 1245;
constexpr int notClaimableText = 1246, claimedText = 1252, levelTooLowText = 1254;

} // namespace

std::string investRules::whyNotChoose() {
    return investments().boughtPlanId() != 0 ? LanguageConfig::Get(oneIsBoughtText) : "";
}

std::string investRules::whyNotBuy(const InvestPlanVo& plan) {
    if (std::string reason = whyNotChoose(); !reason.empty())
        return reason;
    if (const int needed = EntryMgr::getInstance().getSysInt(vipLevelValue);
        VipManager::getInstance().vipLev() < needed)
        return LanguageConfig::substitute(vipTooLowText, needed);
    return plan.diamondNum > AccountInfo::diamond ? LanguageConfig::Get(tooFewDiamondsText) : "";
}

std::string investRules::whyNotClaim(const InvestRewardVo& reward) {
    if (!investments().isCanGetReward(reward.id))
        return LanguageConfig::Get(notClaimableText);
    if (investments().ishasGetReward(reward.id))
        return LanguageConfig::Get(claimedText);
    return reward.grade > AccountInfo::level ? LanguageConfig::Get(levelTooLowText) : "";
}

int investRules::firstShown(const std::vector<InvestRewardVo>& byGrade) {
    for (int place = static_cast<int>(byGrade.size()) - 1; place > 0; --place)
        if (const int id = byGrade[place].id; investments().isCanGetReward(id) && !investments().ishasGetReward(id))
            return place;
    return 0;
}
