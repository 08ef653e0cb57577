// The storefront's ways to an order. The server answers with the order's id, which the login's listener hands to the
// channel; whether it was paid shows only in the server's later records.
#pragma once

struct WelfareChargeVo;

namespace orders {

// For a channel that asks for the amount itself: any order opens its payment.
constexpr int nominalAmount = 6;

void buyTier(const WelfareChargeVo& tier); // after the advice, if a larger tier would be doubled too
void buyThroughChannel();

} // namespace orders
