/*
 * Turns a choice on the storefront into a pay request. A tier is first checked against the larger
 * doubled tiers: if there is one, a dialog decides which of the two is ordered, otherwise the tier
 * goes straight through. The channel's own button orders a fixed amount instead, after a notice
 * while the first charge is still open.
 */
#include "recharge/storefront/orders.h"

#include "boot/channel/PayGoods.h"
#include "core/log/Log.h"
#include "core/tables/LanguageConfig.h"
#include "recharge/storefront/storefrontRules.h"
#include "ui/modal/Alert.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"

namespace {

constexpr int adviceTexts[] = {174, 175, 176, 177};
constexpr int keepText = 178, takeLargestText = 179, largestGoodsText = 180;
constexpr int firstChargeText = 1602, goOnText = 1603;

std::string worded(int textId, double number) {
    return LanguageConfig::Get(textId) + numberText(number);
}

// The goods must be stored before getPayCode is called, because that call carries only the amount.
void order(PayGoods goods, int money) {
    Log::writeLog("do charge->send pay request");
    WelfareRequest& requests = WelfareRequest::getInstance();
    requests.goods = std::move(goods);
    requests.getPayCode(money);
}

void order(const WelfareChargeVo& tier) {
    order({tier.id, tier.desc()}, tier.money);
}

// Both answers lead to an order: with a tier of 30 and a largest of 98, OK orders 30 and CANCEL
// orders 98. A close with another detail orders nothing.
void advise(const WelfareChargeVo& tier, const LargestDouble& largest) {
    Log::writeLog("do charge->show alert");
    Alert::show(
        worded(adviceTexts[0], tier.money) + worded(adviceTexts[1], largest.money) +
            worded(adviceTexts[2], largest.diamonds) + LanguageConfig::Get(adviceTexts[3]),
        {.flags = Alert::OK | Alert::CANCEL,
         .modal = true,
         .para = {.OKLabel = worded(keepText, tier.money), .CancelLabel = worded(takeLargestText, largest.money)},
         .closeHandler = {nullptr, [tier, largest](const CloseEvent& answer) {
                              // Both are captured by value, since the answer comes after buyTier
                              // and its local result are gone.
                              if (answer.detail == Alert::OK)
                                  order(tier);
                              else if (answer.detail == Alert::CANCEL)
                                  order({largest.id, worded(largestGoodsText, largest.money)}, largest.money);
                          }}});
}

void orderNominalAmount() {
    WelfareRequest::getInstance().getPayCode(orders::nominalAmount);
}

} // namespace

void orders::buyTier(const WelfareChargeVo& tier) {
    if (const std::optional<LargestDouble> largest = storefrontRules::betterDoubleThan(tier))
        return advise(tier, *largest);
    Log::writeLog(storefrontRules::isDoubled(tier) ? "do charge->1" : "do charge->2");
    order(tier);
}

void orders::buyThroughChannel() {
    // Once the first charge is used up there is nothing to announce, so the order goes out without
    // a question.
    if (!WelfareManager::getInstance()._is_first_charge)
        return orderNominalAmount();
    Alert::show(LanguageConfig::Get(firstChargeText),
                {.modal = true, .para = {.OKLabel = LanguageConfig::Get(goOnText)}, .agreed = &orderNominalAmount});
}
