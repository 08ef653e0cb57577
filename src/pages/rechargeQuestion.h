// The question "too few diamonds, recharge?", whose OK opens the storefront.
//
//     if (hasDiamondsOrAsks(price))
//         buy();
#pragma once

#include <cstdint>
#include <string_view>

void offerRecharge();
void offerRecharge(std::string_view question, int okText, int cancelText); // in other words

[[nodiscard]] bool hasDiamondsOrAsks(std::int64_t price);
