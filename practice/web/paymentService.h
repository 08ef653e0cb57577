// Stands in for the publisher's web payment service. It takes no money, and once `readPrices` has run, it may be
// called from any thread.
#pragma once

#include <map>
#include <string>

namespace paymentService {

constexpr std::string_view receiptPath = "/onlinepay/receipt";
constexpr std::string_view practiceCard = "PRACTICE-500", practiceCardPassword = "Gem&Coin#1";

using Query = std::map<std::string, std::string>; // decoded

Query queryOf(const std::string& address);

void readPrices(); // on the event thread: reading a table logs

// Checks the request and marks its order as paid. Gives the reason for a refusal, else the empty text.
std::string pay(const Query& request, bool isRelayed);

// The bodies of its replies.
std::string billingGroups();
std::string payOnTheWeb(const Query& request, const std::string& origin);
std::string receiptPage();

} // namespace paymentService
