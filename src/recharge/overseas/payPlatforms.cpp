/*
 * Looks up a payment platform by its key in a table fixed at compile time. A row that names no
 * return word or gain per unit leaves them empty and 0. The result points into the table, so it
 * stays valid for the whole run and nobody has to free it.
 */
#include "recharge/overseas/payPlatforms.h"

#include "pages/ContentType.h"

#include <algorithm>

namespace {

using enum PayPlatform::Way;

constexpr int prices = ContentType::TYPE_PDOVREL_RECHARGE_PRICE_LIST;

// clang-format off
constexpr PayPlatform platforms[] = {
    {PayPlatform::BILLING,       prices,                                    web, "pay_notify_4_halvessa_mycardbl", 2},
    {PayPlatform::PREPAID_CARD,  ContentType::TYPE_PDOVREL_RECHARGE_INGAME, relay},
    {"mycard_payment",           prices,                                    web, "pay_notify_4_halvessa_mycardpoint"},
    {"dovrel_point",             prices,                                    relay},
    {PayPlatform::BANK_TRANSFER, prices,                                    web, "pay_notify_4_halvessa_paypal", 60},
    {"mol",                      PayPlatform::ORDERS_AT_ONCE,               web, "pay_notify_4_halvessa_moldirect"},
    {"mol_wallet",               prices,                                    web, "pay_notify_4_halvessa_molwallet"},
    {"pc_dovrel",                ContentType::TYPE_PDOVREL_RECHARGE_PC,     elsewhere},
    {"googleplay",               prices,                                    appStore},
};
// clang-format on

} // namespace

const PayPlatform* PayPlatform::find(std::string_view key) {
    // Only an exact key matches. An unknown one ends the search past the last row, which becomes
    // null, so callers must check before they read a field.
    const PayPlatform* found = std::ranges::find(platforms, key, &PayPlatform::key);
    return found == std::end(platforms) ? nullptr : found;
}
