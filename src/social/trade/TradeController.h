// The trading post's link to the server. A sale or a purchase changes nothing until new listings arrive.
#pragma once

#include "ui/mvc/MGController.h"

struct MarketQuery {
    int category = 0, quality = 0, sort = 0; // 0 for any
    std::string name{};
};

class TradeController : public Controller<TradeController> {
public:
    TradeController();

    void askMarket(const MarketQuery& query);
    void askOwnListings();
    void sell(int worldId, int price);
    void buy(int tradeId); // an own listing is taken back
};
