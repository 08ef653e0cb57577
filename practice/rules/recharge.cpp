// Orders for diamonds, and their crediting once the web services have heard of the payment.
#include "net/records/recharge.h"
#include "net/records/login.h"
#include "practice/OrderBook.h"
#include "practice/game/Rule.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/gifts.h"
#include "practice/rules/vip.h"
#include "practice/sampleTables.h"
#include "practice/web/paymentService.h"
#include "recharge/overseas/payPlatforms.h"
#include "welfare/centre/WelfareChargeVo.h"

namespace {

// The largest order at this rate makes 1,000,000 diamonds, well within an int.
constexpr int diamondsPerUnit = 10, largestOrder = 100'000;

// The shop's memory of one account, kept under "recharge".
struct Customer {
    bool firstChargeOpen = false, hasUsedCard = false;
    List<SCMD4105Info> bonusItems;
};
BOOST_DESCRIBE_STRUCT(Customer, (), (firstChargeOpen, hasUsedCard, bonusItems))

void sendFirstCharge(Session& session) {
    session.send(4203, SCMD4203{Kept<Customer>(session, "recharge").firstChargeOpen ? 1 : 0});
}

// What the tier's cell has promised.
void payTier(Session& session, const Customer& customer, const WelfareChargeVo& tier) {
    // The first charge doubles the plain amount and leaves the activity's aside. For a tier of
    // 100, or 130 with its activity, the first charge gives 200 if the tier doubles; otherwise it
    // is 130 while the activity is open, and 100 after.
    const bool isDoubled = customer.firstChargeOpen && tier.is_double == 1;
    // The larger amount is taken, so a tier with no extra amount of its own does not pay less
    // during an activity.
    const int withBonus =
        activities::isOpen(session, tier.hd_id) ? std::max(tier.diamond, tier.ex_diamond) : tier.diamond;
    purse::add(session, Currency::diamonds, isDoubled ? 2 * tier.diamond : withBonus);
    // These come on top of the diamonds, each while its own activity is open.
    for (const SCMD4105Info& bonus : customer.bonusItems)
        if (bonus.a_id.value == tier.id && activities::isOpen(session, bonus.b_hd_id.value))
            gifts::give(session, gifts::contentsOf(bonus.c_cfg.value));
}

void credit(Session& session, const Order& order) {
    Kept<Customer> customer(session, "recharge");
    // An order that names its diamonds is not matched with a tier. The others look for a tier of
    // exactly their price, and without one are paid by the rate: 7 gives 70.
    const WelfareChargeVo* tier =
        order.diamonds ? nullptr : sampleTables::find("LoadJIT/welfare_cz.xml", &WelfareChargeVo::money, order.money);
    // The plain amount, without doubling or bonus. The recharge hook and the client's message get
    // this number, not what the purse received.
    const int bought = tier ? tier->diamond : order.diamonds.value_or(order.money * diamondsPerUnit);
    if (tier)
        payTier(session, customer, *tier);
    else
        purse::add(session, Currency::diamonds, bought);

    // Cleared once the tier is paid, since `payTier` needs the flag for its doubling. The exchange
    // lets the hook run for one charge alone.
    if (std::exchange(customer.firstChargeOpen, false))
        OnFirstCharge::run(session);
    // `sendFirstCharge` reads the state afresh, so the cleared flag must be written by now.
    customer.writeNow();
    sendFirstCharge(session);
    OnRecharged::run(session, bought);
    session.send(4207, SCMD4207{bought, order.money});
}

const OnTurn creditPaidOrders([](Session& session) {
    // Several orders may have been paid since the last turn, so it goes on until none is left.
    while (const std::optional<Order> order = OrderBook::getInstance().takePaid(session.accountName()))
        credit(session, *order);
});

const Rule askFirstCharge(4203, [](Session& session, const Request&) { sendFirstCharge(session); });

const Rule askBonusItems(4105, [](Session& session, const Request&) {
    const Kept<Customer> customer(session, "recharge");
    session.send(4105, SCMD4105{customer.bonusItems});
});

const Rule placeOrder(4204, [](Session& session, const Request& request) {
    const int money = request.as<CCMD4204>().a_money;
    if (money <= 0 || money > largestOrder)
        return session.refuse("This amount cannot be ordered.");
    // The order is just noted here. Its diamonds come through `creditPaidOrders`, once it is paid.
    session.send(4204, SCMD4204{OrderBook::getInstance().note(session.accountName(), money), money});
});

const Rule relayPayment(4212, [](Session& session, const Request& request) {
    paymentService::Query query = paymentService::queryOf(request.as<CCMD4212>().c_url);
    const bool isCard = query["payment_method"] == PayPlatform::PREPAID_CARD;
    Kept<Customer> customer(session, "recharge");
    // Tested before the payment is made, so a second use of the card pays nothing.
    if (isCard && customer.hasUsedCard)
        return session.refuse("You have used the practice card already.");
    if (const std::string refusal = paymentService::pay(query, true); !refusal.empty())
        return session.refuse(refusal);
    // Reached after a successful payment, so a refused one does not use the card up. Other ways of
    // paying leave the mark as it was.
    customer.hasUsedCard |= isCard;
});

} // namespace
