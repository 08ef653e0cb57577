/*
 * Checks the recharge rules without opening a page: price and privilege texts, tiers and plans,
 * the signed payment query, the price table and the practice payment service. The cases pass
 * records and arguments in directly and compare what comes back. Managers, OrderBook and the
 * channel settings are shared by the whole process, so the steps within a case build on one
 * another and their order matters. After beginAnotherRole the managers must have forgotten the
 * previous player's tiers and plan.
 */
#include "core/config/ChannelFolders.h"
#include "core/config/ConfigManager.h"
#include "core/tables/LanguageConfig.h"
#include "engine/data/md5.h"
#include "practice/OrderBook.h"
#include "practice/web/paymentService.h"
#include "recharge/invest/investRules.h"
#include "recharge/overseas/PDovrelRechargeMgr.h"
#include "recharge/overseas/PayRequest.h"
#include "recharge/overseas/payPlatforms.h"
#include "recharge/promotions/HCUtils.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "recharge/promotions/promotionRules.h"
#include "recharge/vip/vipRules.h"
#include "support/LoopTest.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

const auto text = &LanguageConfig::Get;

using RechargeRules = LoopTest;

// Products have to be rounded, not cut: 100 × 0.57 is 56.99999999999999 in binary and must read
// 57, while 3 × 0.1 lands just above 0.3.
TEST_F(RechargeRules, PricesHaveTwoDecimalsAtMost) {
    EXPECT_EQ(vipRules::priceText(100, 0.57), "57");
    EXPECT_EQ(vipRules::priceText(99, 0.57), "56.43");
    EXPECT_EQ(vipRules::priceText(3, 0.1), "0.3");
    EXPECT_EQ(vipRules::priceText(INT_MAX, 1), "2147483647");
}

TEST_F(RechargeRules, APrivilegeShowsWhatIsLeftOfIt) {
    // A limit of -1 leaves the bare name, and a use of -1 the bare limit. Otherwise limit minus
    // use is shown, held at 0, so 12 uses out of 10 read 0/10.
    const struct {
        int limit, used;
        std::string tail;
    } cases[] = {{-1, 3, ""}, {10, -1, "10"}, {10, 3, "7/10" + text(841)}, {10, 12, "0/10" + text(841)}};
    for (const auto& c : cases)
        EXPECT_EQ(vipRules::privilegeLine({1, c.limit}, c.used), text(850) + c.tail);
    // Equal numbers make a half, a share of their sum. Two INT_MAX do not add up within an int,
    // and a sum of 0 cannot be divided by.
    EXPECT_EQ(vipRules::progress(INT_MAX, INT_MAX), 0.5);
    EXPECT_EQ(vipRules::progress(0, 0), 0);
    EXPECT_EQ(vipRules::progressText(0, 0, 100), text(1477) + "1" + text(1356));
    EXPECT_EQ(vipRules::progressText(12, 9, 0), text(845));
}

TEST_F(RechargeRules, TheStepsShareStaysBetweenNothingAndAll) {
    HappyChargeMgr& promotions = HappyChargeMgr::getInstance();
    EXPECT_EQ(promotions.stepShare(2), 1);
    promotions.setItems({.b_charge_items = {{300}, {1280}, {1280}, {900}}});
    // The share is the part already covered of the span from the previous threshold to the next.
    // For next 2 that span is 1280 - 300 = 980, so 490 missing gives 0.5; for next 1 it starts at
    // 0, so 75 missing of 300 gives 0.75. Level 5 lies past the table.
    const struct {
        int next, missing;
        double share;
    } cases[] = {
        {1, 300, 0}, {1, 75, 0.75}, {2, 490, 0.5}, {5, 1, 1}, {2, INT_MIN, 1}, {3, 0, 1}, // no span
        {4, 10, 1},                                                                       // a falling threshold
    };
    for (const auto& c : cases) {
        promotions.setAwardInfo({2, c.missing, c.next});
        EXPECT_EQ(promotions.stepShare(2), c.share) << c.next << ", " << c.missing;
    }
}

TEST_F(RechargeRules, ClaimedTiersDropOutAndOldOnesCannotBeClaimed) {
    HappyChargeMgr& promotions = HappyChargeMgr::getInstance();
    const SCMD4104 table{
        .a_firsh_charge_items = {{.b_cfg = 1, .d_career = 3}, {.b_cfg = 2, .d_career = 1}, {.b_cfg = 3}},
        .b_charge_items = {{300}, {1280}, {3280}, {6480}, {12960}}};
    promotions.setItems(table);
    const auto tier = [&](int level, int kind = 2) { return promotions.getCfgVoByLev(level, kind); };
    EXPECT_THAT(promotions.getFirstChargeAwardByCareerId(3), ElementsAre(tier(1, 1), tier(3, 1)));
    EXPECT_EQ(promotions.missingFor(*tier(2)), 1280);

    // Tier 2 is ready to claim and 100 is missing for tier 3. Tier 1 is passed but not in the
    // list, so it counts as claimed. 3280 - 100 = 3180 is already paid, which leaves 12960 - 3180
    // = 9780 for tier 5.
    promotions.setAwardInfo({2, 100, 3, {{2}}});
    EXPECT_THAT(promotions.getUnGetChargeVoByType(2), ElementsAre(tier(2), tier(3), tier(4), tier(5)));
    EXPECT_EQ(promotions.missingFor(*tier(5)), 9780);

    // Sending an equal table again makes new tiers. One kept from before is told apart by
    // identity, not content, and has level 0 and nothing to claim.
    const HappyChargeMgr::Tier kept = tier(2);
    EXPECT_TRUE(promotions.getCanGetByCfg(kept));
    promotions.setItems(table);
    EXPECT_EQ(promotions.getCfgLev(kept), 0);
    EXPECT_FALSE(promotions.getCanGetByCfg(kept));

    beginAnotherRole();
    EXPECT_EQ(promotions.canGetLength(), 0);
    EXPECT_THAT(promotions.getUnGetChargeVoByType(2), IsEmpty());
}

TEST_F(RechargeRules, WhatIsMissingIsToldInTheChannelsMoney) {
    // The fraction is cut after the conversion: 295 / 10 reads 29, but 295 / 2 reads 147, not 5 ×
    // 29 = 145. Spending stays unconverted even on channel 17.
    EXPECT_EQ(promotionRules::missingAmount(promotionRules::recharge(), 295), "29" + text(518));
    ChannelFolders::PLATFORM_NAME = 17;
    EXPECT_EQ(promotionRules::missingAmount(promotionRules::recharge(), 295), "NT$147");
    EXPECT_EQ(promotionRules::missingAmount(promotionRules::spending(), 295), "295" + text(529));
}

TEST_F(RechargeRules, NumeralsAreJoinedFromTheirWords) {
    // Tens and hundreds have words of their own, such as 547 for 20 and 556 for 200. 101 needs the
    // linking word 564 and 110 the word 565, while 120 needs neither. Thousands are left out, so
    // 1234 reads as 234.
    const std::pair<int, std::vector<int>> cases[] = {{0, {536}},
                                                      {7, {543}},
                                                      {15, {546, 541}},
                                                      {100, {555}},
                                                      {101, {555, 564, 537}},
                                                      {110, {555, 565, 546}},
                                                      {120, {555, 547}},
                                                      {1000, {}},
                                                      {1234, {556, 548, 540}}};
    for (const auto& [number, words] : cases) {
        std::string numeral;
        for (const int word : words)
            numeral += text(word);
        EXPECT_EQ(HCUtils::getChineseNum(number), numeral) << number;
    }
}

TEST_F(RechargeRules, APlanCountsUntilAllItsRewardsAreClaimed) {
    InvestPlanMgr& plans = InvestPlanMgr::getInstance();
    // A row holds reward id, level and plan. The id is a signed byte here, so -56 must be matched
    // with the 200 of the lists below.
    plans.setCfg({.b_Award_list = {{1, 35, 2}, {2, 15, 2}, {-56, 22, 2}, {4, 15, 1}}}); // the byte of 200
    EXPECT_FALSE(plans.ishasPlan());

    plans.state = {{{2}}, {{1}, {2}, {200}}, {{1}}};
    EXPECT_TRUE(plans.ishasPlan() && plans.isHasReward());
    // By level, plan 2 has 15, 22 and 35. Index 1 is preferred to index 0, though the reward at 15
    // is unclaimed too.
    EXPECT_EQ(investRules::firstShown(plans.getRewardListByPlanId(2)), 1); // level 22; that of 35 is claimed

    plans.state.c_hasGetRewardList = {{1}, {2}, {200}};
    EXPECT_FALSE(plans.ishasPlan() || plans.isHasReward());

    beginAnotherRole();
    EXPECT_THAT(plans.getRewardListByPlanId(2), IsEmpty());
    EXPECT_EQ(plans.boughtPlanId(), 0);
}

TEST_F(RechargeRules, APaymentHasTheServicesKeysInItsOrder) {
    // A known digest comes first, because the hashes expected below use the same md5Hex and would
    // share its errors.
    EXPECT_EQ(md5Hex("abc"), "900150983cd24fb0d6963f7d28e17f72");
    // The hash covers the bare values in query order, without keys or separators. sessionId=null
    // is sent but not hashed.
    EXPECT_EQ((PayRequest{150, "p1", "mol_wallet", "A7", "http://a/b=c"}.query()),
              "?amount=150&email=p1&payment_method=mol_wallet&outer_order_id=A7&platform_type=mobile&notify_url="
              "&return_url=http://a/b=c&allow_new_account=0&gameid=brightvale&sessionId=null&hash=" +
                  md5Hex("150p1mol_walletA7mobilehttp://a/b=c0brightvale"));

    // Card values are percent-encoded as UTF-8 in the query but hashed as typed, after the game
    // id. The logged form empties the hash too, since it is calculated from them.
    const PayRequest card{1, "p1", "mycard_ingame", "A7", "", {"1 é", "a&#%+{=@"}};
    EXPECT_THAT(card.query(), testing::EndsWith("&cardno=1%20%C3%A9&cardpwd=a%26%23%25%2B%7B=@&hash=" +
                                                md5Hex("1p1mycard_ingameA7mobile0brightvale1 éa&#%+{=@")));
    EXPECT_THAT(card.loggedQuery(), testing::EndsWith("&cardno=&cardpwd=&hash="));

    ConfigManager::ListServer = "http://list/tarnwell_status/v2/";
    EXPECT_EQ(PDovrelRechargeMgr::getReturnUrl(*PayPlatform::find("mol")),
              "http://list/pay_notify_4_halvessa_moldirectv2/");
    EXPECT_EQ(PDovrelRechargeMgr::getReturnUrl(*PayPlatform::find("dovrel_point")), "");
}

TEST_F(RechargeRules, BillingGroupsTakeThePlaceOfTheTablesRows) {
    const Value groups = *Value::fromJson(R"([{"products": [{"price": 900, "sku": "a"}, {"price": 150, "sku": "b"}]},
                                              {"products": []}, {"products": [{"price": "300"}]}])");
    // Two rows share type and cost: the platform keeps the first row's title, but the gain is the
    // later row's 8. A bank transfer without a matching row earns 60 per unit, which needs more
    // than an int.
    PriceTable table({{.type = "mycard_billing", .title = "first", .cost = 50, .gain = 7},
                      {.type = "banktransfer", .cost = 5, .gain = 1},
                      {.type = "mycard_billing", .cost = 50, .gain = 8}});
    ASSERT_EQ(table.platforms().size(), 2u);
    EXPECT_EQ(table.platforms()[0].title, "first");
    EXPECT_EQ(table.gainFor("mycard_billing", 50), 8);
    EXPECT_EQ(table.gainFor("banktransfer", INT_MAX), 60LL * INT_MAX);

    table.takeBillingGroups(groups);
    // Each group with products becomes one row: the first stands at 150, and the price given as
    // text, 300, brings 600. 900 still counts for the maximum but finds no methods. Without an
    // existing row of the type as a model, nothing is listed.
    EXPECT_THAT(table.getPriceList("mycard_billing"), ElementsAre(testing::Field(&PDovrelRechargeCfg::cost, 150),
                                                                  testing::Field(&PDovrelRechargeCfg::gain, 600)));
    EXPECT_FALSE(table.getCfg("mycard_billing", 150));
    EXPECT_EQ(table.getMaxPrice("mycard_billing"), 900);
    EXPECT_THAT(table.getMethods(900), IsEmpty());

    PriceTable withoutAModel({});
    withoutAModel.takeBillingGroups(groups);
    EXPECT_THAT(withoutAModel.getPriceList("mycard_billing"), IsEmpty());
    EXPECT_EQ(withoutAModel.getMethods(150).size(), 2u);
}

TEST_F(RechargeRules, ThePracticeServiceTakesEachSoundOrderOnce) {
    const std::string order = OrderBook::getInstance().note("someone", 6);
    const auto pay = [](const std::string& query) {
        return paymentService::pay(paymentService::queryOf(query), false);
    };
    const std::string sound = PayRequest{250, "p1", "banktransfer", order}.query();
    // The hash is spoilt by an extra digit, the order was never noted, and 77 is no price of
    // mol_wallet. None of these refusals may use the order up, because the sound request must
    // still pass.
    EXPECT_THAT(pay(sound + "0"), HasSubstr("damaged"));
    EXPECT_THAT(pay(PayRequest{250, "p1", "banktransfer", "unknown"}.query()), HasSubstr("order"));
    EXPECT_THAT(pay(PayRequest{77, "p1", "mol_wallet", order}.query()), HasSubstr("amount"));
    EXPECT_FALSE(OrderBook::getInstance().takePaid("someone"));

    EXPECT_EQ(pay(sound), "");
    EXPECT_THAT(pay(sound), HasSubstr("order"));
    EXPECT_FALSE(OrderBook::getInstance().takePaid("another"));
    // 250 × 60 = 15000: the credit follows the amount paid, not the 6 noted with the order.
    EXPECT_EQ(OrderBook::getInstance().takePaid("someone").value().diamonds, 15000);
    EXPECT_FALSE(OrderBook::getInstance().takePaid("someone"));
}

} // namespace
