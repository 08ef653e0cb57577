// One payment as the publisher's service wants it. The order of the keys and of the digested values is the service's.
#pragma once

#include <string>
#include <vector>

struct PayRequest {
    static constexpr std::string_view PATH = "/onlinepay/payment/pay";
    static constexpr std::string_view BILLING_PATH = "/onlinepay/payment/mycardBillingSps";

    std::string digest() const;
    std::string query() const;       // from its "?" on
    std::string loggedQuery() const; // without anything that tells a card's number or password

    int amount = 0;
    std::string email, platform, orderId, returnUrl;
    std::vector<std::string> extras; // a billing method's key, or a prepaid card's number and password
};
