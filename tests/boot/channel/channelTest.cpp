#include "boot/channel/PlatformSDK.h"
#include "boot/channel/PracticeOperatorSdk.h"
#include "boot/channel/SDKZembraAndroid.h"
#include "boot/channel/platformEvents.h"
#include "support/LoopTest.h"
#include "support/RecordingChannel.h"

#include <gmock/gmock.h>

namespace {

using testing::AllOf, testing::Each, testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::Not;
using testing::Pair, testing::SizeIs, testing::StartsWith;

struct WatchedSdk : PracticeOperatorSdk {
    void pay(double amount, int, const std::optional<std::string>& customValue) override {
        payments.emplace_back(amount, customValue);
    }

    std::vector<std::pair<double, std::optional<std::string>>> payments;
};

class Channel : public LoopTest {
protected:
    Channel() {
        for (const auto name : {PlatformEventDefine::loginSuccess, PlatformEventDefine::logout})
            channelEvents().addEventListener(name, {this, [this](Event& event) { events.push_back(event); }});
    }

    WatchedSdk& startAdaptor() {
        auto made = std::make_unique<WatchedSdk>();
        WatchedSdk& sdk = *made;
        facade.createSDK(std::make_unique<SDKZembraAndroid>(std::move(made)));
        keepLog();
        facade.updateVersion();
        return sdk;
    }

    void keepLog() {
        facade.setLogFunc({this, [this](std::string_view line) { log.emplace_back(line); }});
    }

    PlatformSDK& facade = PlatformSDK::getInstance();
    std::vector<Event> events;
    std::vector<std::string> log;
};

TEST_F(Channel, TheFacadeLogsWhatGoesWrongAndNeverThrows) {
    keepLog();
    facade.login();
    EXPECT_THAT(std::exchange(log, {}), ElementsAre(HasSubstr("has not been created")));

    RecordingChannel::install().throws = true;
    facade.initSDK();
    facade.updateVersion();
    facade.login();
    facade.logout();
    facade.pay("1", 6, {});
    EXPECT_TRUE(facade.spicialCall("pause").empty());
    EXPECT_THAT(log, AllOf(SizeIs(6), Each(StartsWith("the channel broke\n"))));
}

TEST_F(Channel, ALoginGivesTheSessionToTheClientButNotToTheLog) {
    WatchedSdk& sdk = startAdaptor();
    sdk.callback.send({"Login", OperatorSdk::loginPanelLeft});
    sdk.callback.send({"Login", -1});
    facade.login();
    pass(1);

    ASSERT_THAT(events, ElementsAre(testing::Field(&Event::type, "platFormLoginSuccess")));
    const auto& login = events[0].data.get<ChannelAnswer>().data.get<ChannelLogin>();
    EXPECT_EQ(login.suid, sdk.sessionId());
    EXPECT_EQ(login.signStr, sdk.sessionId());
    EXPECT_EQ(login.timestamp, 0);
    EXPECT_FALSE(login.userName.isSet());
    EXPECT_THAT(log, Each(Not(HasSubstr(sdk.sessionId()))));
}

TEST_F(Channel, AnEndedOrMissingSessionIsALogout) {
    startAdaptor();
    facade.login();
    pass(1);
    events.clear();
    facade.spicialCall("pause");
    facade.spicialCall("unheardOf");
    EXPECT_THAT(events, IsEmpty());

    facade.logout();
    pass(1);
    facade.spicialCall("pause");
    EXPECT_THAT(events, AllOf(SizeIs(2), Each(testing::Field(&Event::type, "platFormLogout"))));
}

TEST_F(Channel, APaymentHandsOnTheAmountAndTheFirstExtraOnly) {
    WatchedSdk& sdk = startAdaptor();
    facade.pay("12", 6, {"order-7", "goods"});
    facade.pay("12", 30, {});
    EXPECT_THAT(sdk.payments, ElementsAre(Pair(6, "order-7"), Pair(30, std::nullopt)));
}

} // namespace
