/*
 * Checks a payment request and, if it passes, marks its order as paid in the order book with the
 * gain from the price table. `pay` does this for both ways to pay and answers with a refusal text
 * or an empty one; `payOnTheWeb` wraps that answer in JSON. The remaining functions decode a query
 * and supply the page and the product list.
 */
#include "practice/web/paymentService.h"

#include "engine/base/findIn.h"
#include "engine/base/numbers.h"
#include "engine/base/saturated.h"
#include "practice/OrderBook.h"
#include "practice/dataFiles.h"
#include "practice/sampleTables.h"
#include "recharge/overseas/PayRequest.h"
#include "recharge/overseas/PriceTable.h"
#include "recharge/overseas/payPlatforms.h"

#include <httplib.h>

namespace {

using paymentService::Query;

// The first call reads the table, which is why `readPrices` needs to do no more than call it.
const PriceTable& prices() {
    static const auto& table =
        forever(new PriceTable(sampleTables::rows<PDovrelRechargeCfg>("LoadJIT/pdovrel_charge.xml")));
    return table;
}

// A missing field reads as empty text, so `pay` has to refuse incomplete requests by its checks.
std::string valueOf(const Query& query, const std::string& key) {
    const std::string* value = findIn(query, key);
    return value ? *value : "";
}

PayRequest requestIn(const Query& query) {
    return {.amount = toInt32(parseNumber(valueOf(query, "amount"))),
            .email = valueOf(query, "email"),
            .platform = valueOf(query, "payment_method"),
            .orderId = valueOf(query, "outer_order_id"),
            .returnUrl = valueOf(query, "return_url"),
            .extras = {valueOf(query, "cardno"), valueOf(query, "cardpwd")}};
}

// Billing sells fixed products: the first extra, sent as `cardno`, must name a product whose price
// is exactly the amount. Other platforms take amounts up to their highest price.
bool isOnOffer(const PayRequest& request) {
    if (request.platform != PayPlatform::BILLING)
        return request.amount <= prices().getMaxPrice(request.platform);
    const Value billing = dataFiles::read("web/billing.json");
    for (const Value& group : billing["response"].array())
        for (const Value& product : group["products"].array())
            if (product["sku"].toText() == request.extras[0] && product["price"].toInt() == request.amount)
                return true;
    return false;
}

bool isThePracticeCard(const PayRequest& request) {
    return request.extras[0] == paymentService::practiceCard &&
           request.extras[1] == paymentService::practiceCardPassword;
}

} // namespace

// Without a question mark, `find` gives `npos`, and adding 1 wraps it to 0, so the whole text is
// read as the query.
Query paymentService::queryOf(const std::string& address) {
    httplib::Params fields;
    httplib::detail::parse_query_text(address.substr(address.find('?') + 1), fields);
    return {fields.begin(), fields.end()};
}

void paymentService::readPrices() {
    prices();
}

// The checks run in order and the first that fails gives the reason. The order is touched last, so
// a refused payment leaves it as it was.
std::string paymentService::pay(const Query& query, bool isRelayed) {
    const PayRequest request = requestIn(query);
    const PayPlatform* platform = PayPlatform::find(request.platform);
    const int gain = saturated(prices().gainFor(request.platform, request.amount));
    if (request.digest() != valueOf(query, "hash"))
        return "The request was damaged on its way.";
    // A platform belongs to one way: a relay platform is refused on the web, and a web platform
    // when relayed.
    if (!platform || platform->way != (isRelayed ? PayPlatform::Way::relay : PayPlatform::Way::web))
        return "This way to pay is not offered.";
    if (gain <= 0 || !isOnOffer(request))
        return "This amount cannot be paid.";
    if (request.platform == PayPlatform::PREPAID_CARD && !isThePracticeCard(request))
        return "The card's number or password is wrong.";
    return OrderBook::getInstance().markPaid(request.orderId, gain) ? "" : "This order is not open.";
}

std::string paymentService::billingGroups() {
    return dataFiles::read("web/billing.json").toJson();
}

// Success gives state 1, an empty message and the receipt's address; a refusal gives state 0, its
// reason and no address.
std::string paymentService::payOnTheWeb(const Query& request, const std::string& origin) {
    const std::string refusal = pay(request, false);
    return Value(Value::Object{{"state", refusal.empty() ? 1 : 0},
                               {"message", refusal},
                               {"response", refusal.empty() ? origin + std::string(receiptPath) : ""}})
        .toJson();
}

std::string paymentService::receiptPage() {
    return "<!doctype html><title>Receipt</title><h1>Thank you</h1>"
           "<p>This was a practice payment: no money was taken. Your diamonds are in the game.</p>";
}
