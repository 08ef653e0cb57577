// What the storefront offers and says. Plain functions over the welfare model.
#pragma once

#include "welfare/centre/WelfareChargeVo.h"

#include <array>
#include <optional>
#include <vector>

struct TierOffer {
    std::int64_t diamonds = 0; // all that the tier pays now
    std::int64_t bonus = 0;    // an activity's part of them
    bool isDoubled = false;
    int bonusItem = 0; // 0 for none
};

// The dearest of the tiers that a first charge doubles.
struct LargestDouble {
    int id = 0, money = 0;
    double diamonds = 0;
};

namespace storefrontRules {

std::vector<WelfareChargeVo> listedTiers();
bool isDoubled(const WelfareChargeVo& tier);
TierOffer offerOf(const WelfareChargeVo& tier);
std::string priceText(int money);

// For a tier that would waste some of the first charge's double.
std::optional<LargestDouble> betterDoubleThan(const WelfareChargeVo& tier);

// The running promotions with their time left, dealt to two labels in turn.
std::array<std::string, 2> promotionLines();

// Changes whenever those lines would, and allocates nothing.
using PromotionTimes = std::array<int, 3>;
PromotionTimes promotionTimes();

} // namespace storefrontRules
