// The question "too few diamonds, recharge?", whose OK opens the storefront, and its like for gold.
//
//     if (hasDiamondsOrAsks(price))
//         buy();
#pragma once

#include <cstdint>
#include <string_view>

void openStorefront();
void offerRecharge();
void offerRecharge(std::string_view question, int okText, int cancelText); // in other words

[[nodiscard]] bool hasDiamondsOrAsks(std::int64_t price);

void offerAlchemy();
[[nodiscard]] bool hasGoldOrAsks(std::int64_t price);
