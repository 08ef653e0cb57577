// A channel adaptor that only notes what it is asked, and answers what the test tells it to.
// `install` hands it to the facade, which owns it; call that before the client starts.
#pragma once

#include "boot/channel/SDKBase.h"

#include <optional>

class RecordingChannel : public SDKBase {
public:
    static RecordingChannel& install();

    void answerUpdateCheck(std::optional<int> code);
    void reportLogin();
    void reportLogout();

    std::vector<std::string> calls; // an operation's or an extra call's name, then its arguments, with blanks between
    bool answersUpdateCheck = true; // at once and without a code
    bool hasExitPanel = false;
    bool throws = false;

    void initSDK() override { note("initSDK"); }
    void updateVersion() override;
    void login() override { note("login"); }
    void logout() override { note("logout"); }
    void pay(std::string_view serverId, double amount, const Arguments& extras) override;
    Payload spicialCall(std::string_view name, const Arguments& arguments) override;
    bool showExitAlert() override { return hasExitPanel; }
    void onAppActive() override { note("onAppActive"); }
    void onAppDeActive() override { note("onAppDeActive"); }

private:
    void note(std::string call, const Arguments& arguments = {});
};
