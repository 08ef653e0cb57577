// Stands in for the operator's SDK, which exists only on phones: `login` signs the practice account in without
// a question. It has no screens and takes no money, so every payment fails.
#pragma once

#include "boot/channel/OperatorSdk.h"

class PracticeOperatorSdk : public OperatorSdk {
public:
    static constexpr std::string_view practiceSession = "practice-session";

    void initialise(const Game&) override { answer({"InitSDK"}); }
    void login() override;
    std::string sessionId() const override { return session; }
    void endSession() override;
    void pay(double, int, const std::optional<std::string>&) override { answer({"Pay", payFailed}); }
    void showUserCenter() override {}
    void submitExtendedData(std::string_view, std::string_view) override {}
    void showFloatButton(int, int) override {}
    void exit() override {}

private:
    void answer(Callback later);

    std::string session;
};
