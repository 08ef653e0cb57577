// Stands in for the adaptor of the channel that pays through the publisher's web service: it signs the practice
// account in without a question, and hands an order's id back to the game, which does the paying.
#pragma once

#include "boot/channel/PracticeOperatorSdk.h"
#include "boot/channel/SDKZembraAndroid.h"

class PracticeWebPayAdaptor : public SDKZembraAndroid {
public:
    static constexpr std::string_view accountName = "practice@corvallin.example";

    PracticeWebPayAdaptor() : SDKZembraAndroid(std::make_unique<PracticeOperatorSdk>()) {}

    void pay(std::string_view serverId, double amount, const Arguments& extras) override;

private:
    Text userName() const override { return accountName; }
};
