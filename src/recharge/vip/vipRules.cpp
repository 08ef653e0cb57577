/*
 * Works out the figures and wording for VIP charging progress, privileges and gift packs from its
 * arguments and the text tables, keeping no state.
 */
#include "recharge/vip/vipRules.h"

#include "core/tables/LanguageConfig.h"
#include "engine/base/fraction.h"
#include "vip/VIPTypeDefine.h"
#include "vip/VipLevelVo.h"

#include <cmath>

namespace {

constexpr int nextLevelText = 1477, highestLevelText = 845, neverChargedText = 1356, leftText = 841;

} // namespace

int vipRules::firstPage(int vipLevel) {
    return std::clamp(vipLevel, 1, VipLevelVo::HIGHEST_LEVEL);
}

// The sum is made in double, so two large ints cannot overflow; 50 charged with 150 missing passes
// 50 and 200.
double vipRules::progress(int charged, int missing) {
    return fraction(charged, static_cast<double>(charged) + missing);
}

std::string vipRules::progressText(int vipLevel, int charged, int missing) {
    const std::string goal = missing > 0 ? LanguageConfig::Get(nextLevelText) + std::to_string(vipLevel + 1)
                                         : LanguageConfig::Get(highestLevelText);
    return charged == 0 ? goal + LanguageConfig::Get(neverChargedText) : goal;
}

// An uncounted limit gives the name alone, and an uncounted use gives name and limit. Otherwise
// what is left stops at 0: limit 5 with 7 used reads "0/5".
std::string vipRules::privilegeLine(const SCMDVIPPrivilege& privilege, int used) {
    const std::string& name = VIPTypeDefine::getTypeStr(privilege.a_type.value);
    const std::string limit = std::to_string(privilege.b_limit);
    if (privilege.b_limit == SCMDVIPPrivilege::UNCOUNTED)
        return name;
    if (used == SCMDVIPPrivilege::UNCOUNTED)
        return name + limit;
    const std::int64_t left = std::max<std::int64_t>(std::int64_t{privilege.b_limit} - used, 0);
    return name + std::to_string(left) + "/" + limit + LanguageConfig::Get(leftText);
}

// The factor is rounded to hundredths before the division: price 30 at 0.333 gives 30 * 33 / 100 =
// 9.9.
std::string vipRules::priceText(int price, double factor) {
    return numberText(price * std::round(factor * 100) / 100);
}

bool vipRules::mayBuy(const SCMDVIPAWARD& pack, int vipLevel) {
    return pack.d_lev.value <= vipLevel && pack.isOnSale();
}

// Sorts a copy, since the pack is const; goods with equal ids keep the pack's order.
std::vector<SCMD501PageGoods> vipRules::sortedContents(const SCMDVIPAWARD& pack) {
    std::vector<SCMD501PageGoods> contents(pack.e_pageGoods.begin(), pack.e_pageGoods.end());
    std::ranges::stable_sort(contents, {}, &SCMD501PageGoods::a_id);
    return contents;
}
