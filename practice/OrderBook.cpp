/*
 * Keeps the orders in a list in memory: `note` adds one, `markPaid` flags it and `takePaid`
 * removes it. Each holds the mutex from start to end, so threads never see an order half changed.
 */
#include "practice/OrderBook.h"

#include "engine/base/singleton.h"

#include <algorithm>

OrderBook& OrderBook::getInstance() {
    static auto& instance = forever(new OrderBook);
    return instance;
}

std::string OrderBook::note(const std::string& account, int money) {
    const std::lock_guard lock(mutex);
    orders.push_back({.id = "order-" + std::to_string(++lastNumber), .account = account, .money = money});
    return orders.back().id;
}

bool OrderBook::markPaid(const std::string& id, std::optional<int> diamonds) {
    const std::lock_guard lock(mutex);
    const auto order = std::ranges::find(orders, id, &Order::id);
    // A second notice of the same payment changes nothing, not even `diamonds`.
    if (order == orders.end() || order->isPaid)
        return false;
    order->isPaid = true;
    order->diamonds = diamonds;
    return true;
}

std::optional<Order> OrderBook::takePaid(const std::string& account) {
    const std::lock_guard lock(mutex);
    // New orders go to the end, so the one noted first is found first.
    const auto found =
        std::ranges::find_if(orders, [&](const Order& order) { return order.isPaid && order.account == account; });
    if (found == orders.end())
        return std::nullopt;
    // Moved out first, since `erase` invalidates `found`.
    Order order = std::move(*found);
    orders.erase(found);
    return order;
}
