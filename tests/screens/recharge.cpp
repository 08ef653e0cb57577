/*
 * Takes the storefront, the VIP pages, the promotions, the investment plans and the payment
 * platforms through their states. What the player has bought or claimed is written into the world
 * before login, and records sent afterwards alter a running session. The payment tests also depend
 * on the channel, which openPlatform sets before it logs in and picks a platform. Web answers are
 * replaced before the page that asks for them is opened.
 */
#include "screens/Screen.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/records/recharge.h"
#include "net/records/vip.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"
#include "recharge/overseas/PayRequest.h"
#include "recharge/vip/VipController.h"
#include "support/RechargeWalk.h"

namespace {

struct RechargeScreen : RechargeWalk<Screen> {
    // The channel is chosen first, so that the login already runs under the web payment channel;
    // the platform can be picked after that.
    void openPlatform(std::string_view key) {
        useChannel(webPayChannel);
        login();
        choosePlatform(key);
    }
};

} // namespace

TEST_F(RechargeScreen, storefrontBeforeTheFirstCharge) {
    login();
    openStorefront();
}

TEST_F(RechargeScreen, storefrontWithThreePromotions) {
    login(Realm::veteran);
    for (const int id : {42, 57})
        activities::set(game.session(), {.a_id = id, .b_endTime = worldClock::now() + 3000});
    openStorefront();
    for (int turn = 0; turn < 3; ++turn)
        drag({200, 740}, {200, 300}, 10);
    pass(3000);
}

TEST_F(RechargeScreen, storefrontWithTheChannelsButton) {
    login(Realm::veteran);
    // Switched after the login here, but still before the storefront is built.
    useChannel(17);
    openStorefront();
}

TEST_F(RechargeScreen, storefrontAdvice) {
    login();
    openStorefront();
    // practicePayment makes the same tap; the realm logged in to is the sole difference between
    // the two tests.
    tapWithin("tier3", "_R_btn_buy");
}

TEST_F(RechargeScreen, practicePayment) {
    login(Realm::veteran);
    openStorefront();
    tapWithin("tier3", "_R_btn_buy");
}

TEST_F(RechargeScreen, vipOfANewcomer) {
    login();
    openVipScreen();
}

TEST_F(RechargeScreen, vipOfAVeteran) {
    login(Realm::veteran);
    openVipScreen();
    tap("pack5");
    // Pages 8, 9 and 10 are turned, three taps in all, which leads to page 11.
    for (int page = 8; page < 11; ++page)
        tap("_N_cb_jtright");
}

TEST_F(RechargeScreen, vipAtTheTopWithoutPacks) {
    // The total must be in the world before login, since the VIP screen is opened from the state
    // the login gives.
    startWithDiamondsBought(1'000'000);
    login();
    openVipScreen();
    // The default record comes after the screen is up and takes the packs away from it.
    game.session().send(501, SCMD501{});
}

TEST_F(RechargeScreen, vipPackList) {
    startWithDiamondsBought(300);
    login();
    openVipScreen();
    // Opened through the controller itself, with no tap on a button.
    VipController::getInstance().openPackList();
    waitFor("_N_btn_fanhui");
}

TEST_F(RechargeScreen, vipContactForm) {
    login();
    // No page is opened by key: this record is what brings up the form, and the telephone field
    // can be typed into after it.
    game.session().send(504, SCMD504{});
    type("telephone", "0123456789");
}

TEST_F(RechargeScreen, firstChargeGifts) {
    loginAndOpen(PopKey::UI_DOUBLE_CHARGE);
}

TEST_F(RechargeScreen, firstChargeWithoutGifts) {
    login();
    // Sent before opening, so the gifts are already gone when the view is built.
    game.session().send(4104, SCMD4104{});
    open(ContentType::TYPE_HAPPY_DOUBLE_CHARGE);
}

TEST_F(RechargeScreen, rechargePromotion) {
    login(Realm::veteran);
    tapAndWait("_N_bitmapex_lc");
}

TEST_F(RechargeScreen, spendingPromotion) {
    loginAndOpen(PopKey::UI_RUNNING_CONSUMPTION);
}

TEST_F(RechargeScreen, promotionAllClaimed) {
    game.world.startWith("rechargePromotion",
                         Value::Object{{"total", 20000}, {"claimed", Value::Array{1, 2, 3, 4, 5}}});
    loginAndOpen(PopKey::UI_RUNNING_CHARGE);
}

TEST_F(RechargeScreen, investmentPlans) {
    loginAndOpen(PopKey::INVEST_PLAN);
}

TEST_F(RechargeScreen, investmentReturns) {
    // The claimed days belong to plan 3, so plan and claims are set together, before the login
    // reads them.
    game.world.startWith("investment", Value::Object{{"plan", 3}, {"claimed", Value::Array{13, 14}}});
    login(Realm::veteran);
    tapAndWait("_N_bitmap_invest");
    tapAndWait("tab_322");
}

TEST_F(RechargeScreen, investmentReturnsWithoutAPlan) {
    loginAndOpen(PopKey::INVEST_REWARD);
}

TEST_F(RechargeScreen, payPlatforms) {
    useChannel(webPayChannel);
    login();
    openStorefront();
}

TEST_F(RechargeScreen, payByBankTransfer) {
    openPlatform("banktransfer");
    tap("price8");
}

TEST_F(RechargeScreen, payMethods) {
    openPlatform("mycard_billing");
    tap("price1");
    tapAndWait("_N_btn_purchase");
}

TEST_F(RechargeScreen, payMethodsUnknown) {
    // The billing request now fails with status 500. It is set before the platform opens, so no
    // good answer can get in first.
    web.replace(std::string(PayRequest::BILLING_PATH), "", 500);
    openPlatform("mycard_billing");
    tapAndWait("_N_btn_purchase");
}

TEST_F(RechargeScreen, payByCard) {
    openPlatform("mycard_ingame");
    type("cardPassword", "secret");
}

TEST_F(RechargeScreen, payOnAComputer) {
    openPlatform("pc_dovrel");
}
