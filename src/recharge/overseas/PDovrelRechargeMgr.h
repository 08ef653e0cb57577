// The overseas payment: the player picks a platform and a price, the game server gives an order id, and the payment
// goes to the publisher's service, directly or through the game server. One payment is pending at a time, and every
// order id that arrives is paid with it.
#pragma once

#include "engine/http/HttpRequest.h"
#include "recharge/overseas/PriceTable.h"
#include "ui/mvc/ForRole.h"
#include "ui/mvc/MGManager.h"

#include <list>

struct PayPlatform;
struct PayRequest;

class PDovrelRechargeMgr : public Model<PDovrelRechargeMgr> {
public:
    static constexpr std::string_view EVT_BILLING_PRICE_BACK = "evt_billing_price_back"; // on `WelfareManager`

    PDovrelRechargeMgr();

    const PriceTable& table(); // read at the first question

    // These ask the service for the billing prices, if they need them and none have come.
    PriceTable::Rows curPriceList();
    int curMaxPrice();
    std::vector<PayMethod> curMethods();

    void clickPlatformBack(std::string_view platformKey);
    const std::string& curPlatform() const { return platform; }

    void reqOrderId(int price, std::vector<std::string> extraValues = {});
    void charge(const std::string& orderId);

    static std::string getReturnUrl(const PayPlatform& platform); // empty for one without a return word

    ForRole<int> billing_price;

private:
    void askForBillingPrices();
    void onBillingPrices(const HttpReply& reply);
    void post(const std::string& address);

    std::optional<PriceTable> prices;
    ForRole<std::string> platform;
    ForRole<int> amount;
    ForRole<std::vector<std::string>> arg;
    HttpRequest billingRequest;
    std::list<HttpRequest> payments;
};

inline PDovrelRechargeMgr& overseasPayment() {
    return PDovrelRechargeMgr::getInstance();
}
