#include "recharge/overseas/PriceTable.h"

#include "core/log/SLOG.h"
#include "engine/base/findIn.h"
#include "engine/base/saturated.h"
#include "engine/data/Value.h"
#include "recharge/overseas/payPlatforms.h"

namespace {

std::int64_t unlistedGain(std::string_view platformKey, int price) {
    const PayPlatform* platform = PayPlatform::find(platformKey);
    return platform ? std::int64_t{price} * platform->gainPerUnit : 0;
}

} // namespace

PriceTable::Rows PriceTable::platforms() const {
    Rows firstRows;
    for (const PDovrelRechargeCfg& row : rows)
        if (std::ranges::count(firstRows, row.type, &PDovrelRechargeCfg::type) == 0)
            firstRows.push_back(row);
    return firstRows;
}

PriceTable::Rows PriceTable::rowsOf(std::string_view platform) const {
    Rows found;
    std::ranges::copy_if(rows, std::back_inserter(found), [platform](const auto& row) { return row.type == platform; });
    return found;
}

PriceTable::Rows PriceTable::getPriceList(std::string_view platform) const {
    return platform == PayPlatform::BILLING && billingIsKnown ? billingTiers : rowsOf(platform);
}

const PDovrelRechargeCfg* PriceTable::getCfg(std::string_view platform, int price) const {
    const auto found = std::find_if(rows.rbegin(), rows.rend(),
                                    [&](const auto& row) { return row.type == platform && row.cost == price; });
    return found == rows.rend() ? nullptr : &*found;
}

int PriceTable::getMaxPrice(std::string_view platform) const {
    int largest = platform == PayPlatform::BILLING ? dearestMethod : 0;
    for (const PDovrelRechargeCfg& row : rowsOf(platform))
        largest = std::max(largest, row.cost);
    return largest;
}

std::int64_t PriceTable::gainFor(std::string_view platform, int price) const {
    const PDovrelRechargeCfg* row = getCfg(platform, price);
    return row ? row->gain : unlistedGain(platform, price);
}

void PriceTable::takeBillingGroups(const Value& groups) {
    const Rows models = rowsOf(PayPlatform::BILLING);
    if (models.empty())
        SLOG::INFO("_billingCfg == null");
    billingIsKnown = true;
    billingTiers.clear();
    methodsByPrice.clear();

    for (const Value& group : groups.array()) {
        std::vector<PayMethod> methods;
        for (const Value& product : group["products"].array()) {
            methods.push_back({product["price"].toInt(), product["title"].toText(), product["sku"].toText()});
            dearestMethod = std::max(dearestMethod, methods.back().price);
        }
        if (methods.empty())
            continue;
        const int price = methods.back().price;
        SLOG::INFO("onReqSpsResp->_product.price=" + std::to_string(price));
        methodsByPrice[price] = std::move(methods);
        if (models.empty())
            continue;
        PDovrelRechargeCfg& tier = billingTiers.emplace_back(models.front());
        tier.cost = price;
        tier.gain = saturated(unlistedGain(PayPlatform::BILLING, price));
    }
}

std::vector<PayMethod> PriceTable::getMethods(int price) const {
    const auto* methods = findIn(methodsByPrice, price);
    return methods ? *methods : std::vector<PayMethod>();
}
