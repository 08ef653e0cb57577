/*
 * Works out what each recharge tier pays, which tiers are listed and how the promotions are
 * worded, reading the welfare model anew on each call. The first-charge flag steers most of it:
 * while it is set, only doubled tiers are listed, and a cheaper one can be measured against the
 * dearest.
 */
#include "recharge/storefront/storefrontRules.h"

#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "engine/base/saturated.h"
#include "welfare/WelfareManager.h"

#include <functional>

namespace {

constexpr int endsInText = 1298;
constexpr int promotionIds[] = {29, 42, 57};

const WelfareManager& welfare() {
    return WelfareManager::getInstance();
}

bool hasNotEnded(int activityId) {
    return std::ranges::count(welfare().getHDOpenType(), activityId) > 0;
}

int secondsLeft(const WelfareNoticeVo& notice) {
    return saturated(std::int64_t{notice.endTime} - toUint32(TimeMgr::getInstance().serverTimeSec()));
}

// With units of 86400, 3600 and 60 seconds, 93784 becomes 86400 and 7325 becomes 7200. Below a
// minute the seconds stay exact, so the result then changes every second.
int cutToLargestUnit(int seconds) {
    for (const int unit : {TimeUtil::SECONDS_ONE_DAY, TimeUtil::SECONDS_ONE_HOUR, TimeUtil::SECONDS_ONE_MIN})
        if (seconds >= unit)
            return seconds - seconds % unit;
    return seconds;
}

} // namespace

std::vector<WelfareChargeVo> storefrontRules::listedTiers() {
    std::vector<WelfareChargeVo> tiers = welfare().getCZCfgs();
    // The check is needed: without a first charge isDoubled is false for every tier, and the
    // filter would empty the list.
    if (welfare()._is_first_charge)
        std::erase_if(tiers, std::not_fn(isDoubled));
    return tiers;
}

bool storefrontRules::isDoubled(const WelfareChargeVo& tier) {
    return tier.is_double == 1 && welfare()._is_first_charge;
}

// Doubling and an activity's bonus exclude each other, and doubling wins. A tier of 100 pays 200
// when doubled; otherwise, with ex_diamond at 130 and its activity running, it pays 130, of which
// 30 is bonus. The bonus item is looked up on its own and can join either.
TierOffer storefrontRules::offerOf(const WelfareChargeVo& tier) {
    TierOffer offer{.diamonds = tier.diamond, .isDoubled = isDoubled(tier)};
    if (offer.isDoubled) {
        offer.diamonds *= 2;
    } else if (hasNotEnded(tier.hd_id) && tier.ex_diamond > std::max(tier.diamond, 0)) {
        offer.bonus = tier.ex_diamond - offer.diamonds;
        offer.diamonds = tier.ex_diamond;
    }
    if (const SCMD4105Info* row = welfare().getCZAwardInfo(tier.id);
        row && row->c_cfg.value > 0 && hasNotEnded(row->b_hd_id.value))
        offer.bonusItem = row->c_cfg.value;
    return offer;
}

std::string storefrontRules::priceText(int money) {
    return (PlatformName::isKestrune(ChannelFolders::PLATFORM_NAME) ? "NT$" : "￥") + std::to_string(money);
}

// With doubled tiers of 6, 30 and 98, a choice of 30 yields 98, while 98 itself yields nothing
// because the comparison is strict.
std::optional<LargestDouble> storefrontRules::betterDoubleThan(const WelfareChargeVo& tier) {
    if (!isDoubled(tier))
        return std::nullopt;
    LargestDouble largest;
    for (const WelfareChargeVo& other : listedTiers()) {
        if (other.money > largest.money) {
            largest.id = other.id;
            largest.money = other.money;
        }
        largest.diamonds = std::max(largest.diamonds, other.diamond * other.value);
    }
    return tier.money < largest.money ? std::optional(largest) : std::nullopt;
}

std::array<std::string, 2> storefrontRules::promotionLines() {
    std::array<std::string, 2> labels;
    for (std::size_t place = 0; const WelfareNoticeVo* notice : welfare().getCurWelfareActiveList()) {
        // The place advances even for a notice whose time is up. If the second of three has ended,
        // the first and third share label one and label two stays empty.
        std::string& label = labels[place++ % labels.size()];
        if (const int left = secondsLeft(*notice); left > 0)
            label += (label.empty() ? "" : "\n") + notice->title + LanguageConfig::Get(endsInText) +
                     TimeUtil::getBeyondTimeLabel(left, TimeUtil::PastStyle::Plain);
    }
    return labels;
}

storefrontRules::PromotionTimes storefrontRules::promotionTimes() {
    PromotionTimes times{};
    // The result array must hold at least as many values as promotionIds, since transform writes
    // one for each id without a bounds check.
    std::ranges::transform(promotionIds, times.begin(), [](int id) {
        const WelfareNoticeVo* notice = welfare().getHDByType(id);
        return WelfareManager::isBegin(notice) ? cutToLargestUnit(secondsLeft(*notice)) : 0;
    });
    return times;
}
