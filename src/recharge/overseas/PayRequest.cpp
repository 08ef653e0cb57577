#include "recharge/overseas/PayRequest.h"

#include "engine/data/md5.h"
#include "engine/http/url.h"
#include "recharge/overseas/payPlatforms.h"

namespace {

struct FormField {
    std::string_view key;
    std::string value;
    bool isDigested = true, isSecret = false;
};

std::vector<FormField> fieldsOf(const PayRequest& request) {
    std::vector<FormField> fields = {
        {"amount", std::to_string(request.amount)},
        {"email", request.email},
        {"payment_method", request.platform},
        {"outer_order_id", request.orderId},
        {"platform_type", "mobile"},
        {"notify_url", ""},
        {"return_url", request.returnUrl},
        {"allow_new_account", "0"},
        {"gameid", "brightvale"},
        {.key = "sessionId", .value = "null", .isDigested = false},
    };
    const auto addExtra = [&](std::string_view key, std::size_t index) {
        fields.push_back(
            {.key = key, .value = index < request.extras.size() ? request.extras[index] : "", .isSecret = true});
    };
    const bool isCard = request.platform == PayPlatform::PREPAID_CARD;
    if (isCard || request.platform == PayPlatform::BILLING)
        addExtra("cardno", 0);
    if (isCard)
        addExtra("cardpwd", 1);
    return fields;
}

std::string queryOf(const PayRequest& request, bool withSecrets) {
    std::vector<FormField> fields = fieldsOf(request);
    // The digest has no salt, so a card could be guessed from it.
    fields.push_back(
        {.key = "hash", .value = request.digest(), .isSecret = request.platform == PayPlatform::PREPAID_CARD});
    std::string query;
    for (const FormField& field : fields)
        query += (query.empty() ? "?" : "&") + std::string(field.key) + "=" +
                 (withSecrets || !field.isSecret ? url::encodeSparingly(field.value) : "");
    return query;
}

} // namespace

std::string PayRequest::digest() const {
    std::string joined;
    for (const FormField& field : fieldsOf(*this))
        if (field.isDigested)
            joined += field.value;
    return md5Hex(joined);
}

std::string PayRequest::query() const {
    return queryOf(*this, true);
}

std::string PayRequest::loggedQuery() const {
    return queryOf(*this, false);
}
