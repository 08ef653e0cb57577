// What the player is about to pay for, as a purchase hands it to the channel's payment.
#pragma once

#include <string>

struct PayGoods {
    int id = 0; // the tier
    std::string desc;
};
