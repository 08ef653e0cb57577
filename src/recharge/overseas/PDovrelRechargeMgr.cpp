#include "recharge/overseas/PDovrelRechargeMgr.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"
#include "engine/data/Value.h"
#include "engine/system/Desktop.h"
#include "net/CustomSocket.h"
#include "net/records/recharge.h"
#include "pages/ShowContentEvent.h"
#include "recharge/overseas/PayRequest.h"
#include "recharge/overseas/payPlatforms.h"
#include "recharge/storefront/orders.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"

#include <functional>

namespace {

constexpr std::size_t largestReply = 1024 * 1024;

std::string serviceAddress(std::string_view path) {
    return ConfigManager::PayServer + std::string(path);
}

std::optional<Value> objectIn(const HttpReply& reply) {
    std::optional<Value> value = Value::fromJson(reply.text());
    return value && value->kind() == Value::Kind::Object ? value : std::nullopt;
}

void onPaymentReply(const HttpReply& reply) {
    const std::optional<Value> answer = objectIn(reply);
    if (!answer)
        return;
    if ((*answer)["state"].toNumber() != 1)
        return warn((*answer)["message"].toText());
    const std::string page = (*answer)["response"].toText();
    SLOG::INFO("reqCharge:url=" + page);
    Desktop::getInstance().openAddress(page);
}

} // namespace

PDovrelRechargeMgr::PDovrelRechargeMgr() {
    billingRequest.limits.size = largestReply;
    GameDispatcher::addNotify(GlobalEventConst::PDOVREL_CHARGE_ORDER_BACK,
                              {this, [this](Event& event) { charge(event.data.toText()); }});
}

const PriceTable& PDovrelRechargeMgr::table() {
    if (!prices)
        prices.emplace(XMLParser::parseItemToArray<PDovrelRechargeCfg>({"pdovrel_charge.xml", "item"}));
    return *prices;
}

PriceTable::Rows PDovrelRechargeMgr::curPriceList() {
    if (platform == PayPlatform::BILLING)
        askForBillingPrices();
    return table().getPriceList(platform);
}

int PDovrelRechargeMgr::curMaxPrice() {
    if (platform == PayPlatform::BILLING)
        askForBillingPrices();
    return table().getMaxPrice(platform);
}

std::vector<PayMethod> PDovrelRechargeMgr::curMethods() {
    askForBillingPrices();
    return table().getMethods(billing_price);
}

void PDovrelRechargeMgr::askForBillingPrices() {
    if (!table().hasBilling() && !billingRequest.running())
        billingRequest.get(serviceAddress(PayRequest::BILLING_PATH), {this, &PDovrelRechargeMgr::onBillingPrices});
}

void PDovrelRechargeMgr::onBillingPrices(const HttpReply& reply) {
    if (const std::optional<Value> answer = objectIn(reply)) {
        prices->takeBillingGroups((*answer)["response"]);
        WelfareManager::getInstance().dispatchEventWith(EVT_BILLING_PRICE_BACK);
    }
}

void PDovrelRechargeMgr::clickPlatformBack(std::string_view platformKey) {
    if (platform != platformKey)
        arg.clear(); // or a late order id would take a card's number to this platform, and its digest to the log
    platform = platformKey;
    const PayPlatform* chosen = PayPlatform::find(platform);
    if (!chosen)
        return;
    if (chosen->nextPage == PayPlatform::ORDERS_AT_ONCE)
        reqOrderId(1);
    else
        ShowContentEvent::send(chosen->nextPage);
}

void PDovrelRechargeMgr::reqOrderId(int price, std::vector<std::string> extraValues) {
    amount = price;
    arg = std::move(extraValues);
    WelfareRequest::getInstance().getPayCode(orders::nominalAmount);
}

void PDovrelRechargeMgr::charge(const std::string& orderId) {
    SLOG::INFO("onOrderBackFun:_orderID=" + orderId);
    const PayPlatform* chosen = PayPlatform::find(platform);
    if (!chosen)
        return;
    const PayRequest request{amount, AccountInfo::userName, platform, orderId, getReturnUrl(*chosen), arg};
    const std::string service = serviceAddress(PayRequest::PATH);
    SLOG::INFO("getURLRequest:url=" + service + request.loggedQuery());

    switch (chosen->way) {
    case PayPlatform::Way::web: return post(service + request.query());
    case PayPlatform::Way::relay:
        CustomSocket::getInstance().sendMessage(
            4212, CCMD4212{platform, std::to_string(amount), service + request.query(), orderId});
        return;
    case PayPlatform::Way::appStore: {
        const PDovrelRechargeCfg* row = table().getCfg(platform, amount);
        return SLOG::INFO(row ? "this build has no app store to sell " + row->googlePlaySku()
                              : "pdovrel->reqCharge->_cfg==null");
    }
    case PayPlatform::Way::elsewhere: return;
    }
}

void PDovrelRechargeMgr::post(const std::string& address) {
    payments.remove_if(std::not_fn(&HttpRequest::running));
    HttpRequest& payment = payments.emplace_back();
    payment.limits.size = largestReply;
    payment.post(address, "", {this, [](HttpReply& reply) { onPaymentReply(reply); }});
}

std::string PDovrelRechargeMgr::getReturnUrl(const PayPlatform& platform) {
    if (platform.returnWord.empty())
        return {};
    constexpr std::string_view listFolder = "tarnwell_status/";
    std::string address = ConfigManager::ListServer;
    if (const std::size_t at = address.find(listFolder); at != address.npos)
        address.replace(at, listFolder.size(), platform.returnWord);
    SLOG::INFO("getReturnUrl:_url=" + address);
    return address;
}
