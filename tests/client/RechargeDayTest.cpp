// From the first-charge gifts to the investment plan, and the overseas channel's payments, by taps alone.
#include "support/RechargeWalk.h"

#include "core/config/AccountInfo.h"
#include "engine/system/Desktop.h"
#include "net/records/recharge.h"
#include "practice/web/paymentService.h"
#include "recharge/storefront/storefrontRules.h"
#include "welfare/box/WelfareBoxManager.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

// Walks through paying for diamonds and what a payment opens. The first test tops up once and then
// spends and claims along a chain of pages, with the expected balance carried from step to step.
// The second pays through the web channel, by billing and by card, then looks through the log for
// secrets and tries the card again. The order of the steps matters, since each builds on the
// balance and the windows that the one before has left.
struct RechargeDay : RechargeWalk<Walk> {
    void goHome() { tapAndWait("_B_m_btn_1"); }

    // The second tap is for the window of rewards that the first one opens; left open, it would
    // still be there at the next step.
    void tapAndTakeTheRewards(std::string_view button) {
        tapAndWait(button);
        tapAndWait("_btn");
    }
};

TEST_F(RechargeDay, AFirstTopUpOpensVipPacksPromotionsAndAPlan) {
    login();
    // The icon is not there yet: it is tapped only after the box's gift has been taken, and near
    // the end it must be gone again.
    EXPECT_FALSE(isShown("_N_bitmapex_sc"));
    tapAndWait("_N_bitmapex_box");
    tapAndTakeTheRewards("_btn_2");

    tapAndWait("_N_bitmapex_sc");
    EXPECT_EQ(textOf("_N_label_title_6"), "Patron's Torch");
    tapAndWait("_N_btn_purchase");
    int diamonds = AccountInfo::diamond;
    tapWithin("tier3", "_R_btn_buy");
    tap("OK");
    answerPracticePayment(true);
    // diamonds is a running total that moves inside the expectations, here by +600 and at the pack
    // by -80, so later checks start from the balance of that moment.
    EXPECT_EQ(AccountInfo::diamond, diamonds += 600);
    EXPECT_EQ(storefrontRules::listedTiers().size(), 11u);
    EXPECT_FALSE(isShown("_R_double"));

    EXPECT_EQ(question(), text(866));
    tapAndWait("YES");
    EXPECT_EQ(textOf("_N_label_LV_1"), "lv.2");
    tap("_N_btn_buy");
    tapAndTakeTheRewards("YES");
    EXPECT_EQ(AccountInfo::diamond, diamonds -= 80);
    EXPECT_FALSE(isShown("pack1"));
    tapAndWait("_N_btn_close_1");

    goHome();
    tapAndWait("_N_bitmapex_lc");
    const int gold = AccountInfo::money;
    tapAndTakeTheRewards("_N_btn_receive");
    EXPECT_EQ(AccountInfo::money, gold + 30'000);

    goHome();
    tapAndWait("_N_bitmap_invest");
    tap("_N_bitmap_tz1");
    tapAndWait("n_btn_buy");
    tapAndWait("tab_322"); // which only closes the word of success
    tapAndWait("tab_322");
    tapAndTakeTheRewards("_N_btn_lq01");
    // The plan costs 500 and its first claim gives back 150. Counted from the balance before the
    // top-up: 600 - 80 - 500 + 150 = 170 more.
    EXPECT_EQ(AccountInfo::diamond, diamonds - 500 + 150);
    EXPECT_TRUE(isShown("_N_bitmap_ylq"));

    goHome();
    tapAndWait("_N_bitmapex_lc");
    tapAndWait("tab_100");
    EXPECT_TRUE(isShown("pack1"));
    tapAndTakeTheRewards("_N_btn_receive");
    EXPECT_FALSE(isShown("pack1"));

    goHome();
    EXPECT_FALSE(isShown("_N_bitmapex_sc"));
    tapAndWait("_N_bitmapex_box");
    std::vector<std::string> gifts;
    // Each parcel becomes its configuration id and its count, such as "3003 x5". The comparison
    // below is strict about the order too.
    for (const SCMD4100Info& parcel : WelfareBoxManager::getInstance().getAward())
        gifts.push_back(std::to_string(parcel.c_cfgId.value) + " x" + std::to_string(parcel.d_num));
    EXPECT_THAT(gifts, testing::ElementsAre("5182 x1", "105 x1", "0 x50000", "3003 x5"));
    EXPECT_TRUE(isShown("_btnGet"));
}

TEST_F(RechargeDay, TheOverseasChannelPaysByBillingAndByCard) {
    std::vector<std::string> opened;
    // Addresses are noted here instead of being opened. The handler writes to a local vector by
    // reference, so it may be called only while this test runs.
    Desktop::getInstance().browser = {this, [&](const std::string& address) { opened.push_back(address); }};
    useChannel(webPayChannel);
    login();
    const int diamonds = AccountInfo::diamond;

    choosePlatform("mycard_billing");
    tap("price1");
    tapAndWait("_N_btn_purchase");
    tapWithin("broadband-300", "_N_btn_choose");
    EXPECT_THAT(opened, testing::ElementsAre(web.address(paymentService::receiptPath)));
    EXPECT_EQ(AccountInfo::diamond, diamonds + 600);
    tap("CANCEL");

    choosePlatform("mycard_ingame");
    type("cardNumber", std::string(paymentService::practiceCard));
    type("cardPassword", std::string(paymentService::practiceCardPassword));
    tapAndWait("_N_btn_charge");
    // Both payments are measured from the balance at login: 600 by billing and 500 by card make
    // 1100.
    EXPECT_EQ(AccountInfo::diamond, diamonds + 1100);
    tap("CANCEL");

    // The digest is known only once the request has been made, so it is taken from the address
    // that was sent.
    const std::string digest = paymentService::queryOf(expectSent(4212).as<CCMD4212>().c_url).at("hash");
    // Shows that the payment was logged at all; on an empty log the checks for absent secrets
    // would pass without proving anything.
    EXPECT_THAT(log(), HasSubstr("payment_method=mycard_ingame"));
    for (const std::string& secret : {std::string(paymentService::practiceCard), std::string("Coin"), digest})
        EXPECT_THAT(log(), testing::Not(HasSubstr(secret)));

    // Nothing is typed anew, so this is the same card a second time: it must bring a warning and
    // leave the balance at 1100 more.
    tapAndWait("_N_btn_charge");
    EXPECT_THAT(takeWarning(), HasSubstr("already"));
    EXPECT_EQ(AccountInfo::diamond, diamonds + 1100);
}

} // namespace
