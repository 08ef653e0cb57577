// The orders that accounts have asked for, between the game server, which notes and credits them, and the web
// services, which hear of their payment on other threads. One for the process; no file keeps it.
#pragma once

#include <mutex>
#include <optional>
#include <string>
#include <vector>

struct Order {
    std::string id, account;
    int money = 0;
    std::optional<int> diamonds; // what the web payment service sold; without it the tier of `money` counts
    bool isPaid = false;
};

class OrderBook {
public:
    static OrderBook& getInstance();

    std::string note(const std::string& account, int money); // gives its id

    // False for an order that is unknown or was paid before.
    bool markPaid(const std::string& id, std::optional<int> diamonds = {});

    std::optional<Order> takePaid(const std::string& account); // each one once

private:
    std::mutex mutex;
    std::vector<Order> orders;
    int lastNumber = 0;
};
