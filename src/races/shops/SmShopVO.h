// One offer of the mystery shop, as the server sent it. A plain value.
#pragma once

#include <string>

struct SmShopVO {
    bool operator==(const SmShopVO&) const = default;

    int sid = 0;     // its slot, by which it is bought and replaced
    int id = 0;      // in the server's table of goods
    int goodsId = 0; // the item
    int num = 1;
    std::string name, desc;
    int price = 0, old_price = 0; // diamonds
    int lastTimes = 0;            // its end, in server seconds
};
