// Stands in for the operator's SDK, which exists only on phones: `login` signs the practice account in without
// a question. It takes no money: a payment that the player confirms is reported to the practice services, and
// fails where there are none.
#pragma once

#include "boot/channel/OperatorSdk.h"
#include "engine/http/HttpRequest.h"

#include <list>

class PracticeOperatorSdk : public OperatorSdk {
public:
    static constexpr std::string_view practiceSession = "practice-session";
    static constexpr std::string_view paymentPath = "/practice/payment"; // at the payment service

    void initialise(const Game&) override { answer({"InitSDK"}); }
    void login() override;
    std::string sessionId() const override { return session; }
    void endSession() override;
    void pay(double amount, int serverId, const std::optional<std::string>& orderId) override;
    void showUserCenter() override;
    void submitExtendedData(std::string_view, std::string_view) override {}
    void showFloatButton(int, int) override {}
    void exit() override {}

private:
    void report(const Order& order);
    void answer(Callback later);

    std::string session;
    std::list<HttpRequest> reports;
};
