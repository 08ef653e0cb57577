// The platforms of the publisher's payment service. The service fixes their keys and their return words.
#pragma once

#include <string_view>

struct PayPlatform {
    static constexpr std::string_view BILLING = "mycard_billing", PREPAID_CARD = "mycard_ingame",
                                      BANK_TRANSFER = "banktransfer";
    static constexpr int ORDERS_AT_ONCE = 0; // in place of a page

    enum class Way { web, relay, appStore, elsewhere };

    static const PayPlatform* find(std::string_view key);

    std::string_view key;
    int nextPage; // the content type that follows the player's choice
    Way way;
    std::string_view returnWord{};
    int gainPerUnit = 0; // for a price that the table has no row for
};
