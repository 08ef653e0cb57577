/*
 * Works out the market's discount, the price of a pack under it and the coloured line that
 * announces it. `presentSale` is read anew at each call, so `priceOf` can give another result when
 * the activities change.
 */
#include "races/shops/marketRules.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeUtil.h"
#include "net/records/market.h"
#include "welfare/WelfareManager.h"
#include "welfare/activityRules.h"

namespace {

constexpr int saleActivity = 39, priceFactorType = 1;
constexpr std::uint32_t white = 0xFFFFFF, magenta = 0xFF00FF, amber = 0xFFCC00;

} // namespace

marketRules::Sale marketRules::presentSale() {
    // The factor is read whether or not the activity is open, so a discount may come without an
    // end.
    return {WelfareManager::getInstance().getHDValue(priceFactorType),
            activityRules::isActivityOpenById(saleActivity) ? activityRules::getEndTimestampById(saleActivity) : 0};
}

std::int64_t marketRules::priceAt(double factor, int fullPrice) {
    // A factor of 1 or more never raises the price. Below that the fraction is dropped: 55 at 0.5
    // is 27.5 and costs 27.
    return factor < 1 ? static_cast<std::int64_t>(fullPrice * factor) : fullPrice;
}

std::int64_t marketRules::priceOf(const SCMD1243Info& pack) {
    return priceAt(presentSale().factor, pack.j_price.value);
}

std::vector<TextSegment> marketRules::saleLine(const Sale& sale) {
    if (sale.end == 0 && sale.factor >= 1)
        return {};
    // 折 counts tenths of the full price, so a factor of 0.8 reads 8折.
    const auto tenths = static_cast<std::int64_t>(sale.factor * 10);
    const TextSegment cut{LanguageConfig::phrase("{0}折", tenths), magenta};
    if (sale.end == 0)
        return colorPhrase("全部物品已打{0}", white, {cut});
    return colorPhrase("全部物品已打{0}活动剩余时间{1}", white, {cut, {TimeUtil::getTimeStr(sale.end), amber}});
}
