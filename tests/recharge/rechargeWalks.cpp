/*
 * Walks through the recharge pages as a player would: a role logs in, controls are tapped, time
 * passes, and labels, questions, warnings and sent messages are compared. The fixtures build on
 * RechargeWalk, which offers a practice game server (game) and a practice web (web). expectSent
 * takes a message off the record, so a later timesSent of 0 means that nothing more went out.
 * Starting conditions are set before login, while messages sent through game.session() change
 * things under an open page.
 */
#include "support/RechargeWalk.h"

#include "boot/channel/PayGoods.h"
#include "boot/channel/PracticeOperatorSdk.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/system/Desktop.h"
#include "engine/text/TextInput.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"
#include "net/records/items.h"
#include "net/records/login.h"
#include "net/records/recharge.h"
#include "net/records/vip.h"
#include "pages/MainStatusEvent.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/levels.h"
#include "recharge/invest/InvestPlanMgr.h"
#include "recharge/overseas/PDovrelRechargeMgr.h"
#include "recharge/overseas/PayRequest.h"
#include "recharge/promotions/HappyChargeMgr.h"
#include "recharge/storefront/storefrontRules.h"
#include "support/lostWord.h"
#include "support/vipStanding.h"
#include "tips/awards/awardRules.h"
#include "ui/widgets/Scale9Button.h"
#include "vip/VipManager.h"
#include "welfare/centre/WelfareRequest.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The walks call ordered() before goods(), so that the goods read are those of the order that has
// just gone out.
struct Storefront : RechargeWalk<Walk> {
    int ordered() { return expectSent(4204).as<CCMD4204>().a_money; }
    static PayGoods goods() { return WelfareRequest::getInstance().goods.get<PayGoods>(); }
};

TEST_F(Storefront, DoublesUntilTheFirstChargeAndThenShowsTheActivitysBonus) {
    login();
    openStorefront();
    // Before the first payment a tier shows twice its diamonds, 100 for a price of 5, with no
    // bonus beside it.
    EXPECT_EQ(storefrontRules::listedTiers().size(), 7u);
    EXPECT_EQ(textWithin("tier1", "_R_label_1"), "Get 100 diamonds");
    EXPECT_EQ(textWithin("tier1", "_R_label_bonus"), "");
    EXPECT_EQ(textWithin("tier1", "_R_label_money"), "￥5");
    EXPECT_TRUE(isShown("_R_double"));

    // This message ends the doubling. Tier 1 falls back to 50 and the running activity adds 16,
    // which appear both in the total of 66 and as the free part.
    game.session().send(4203, SCMD4203{0});
    pass(500);
    EXPECT_EQ(storefrontRules::listedTiers().size(), 11u);
    EXPECT_EQ(textWithin("tier1", "_R_label_1"), "Get 66 diamonds");
    EXPECT_EQ(textWithin("tier1", "_R_label_bonus"), " +16 free");
    EXPECT_FALSE(isShown("_R_double"));

    // The icon of tier3 asks the server for nothing, while that of tier4 asks what gift 5162
    // holds.
    tapWithin("tier3", "icon");
    EXPECT_EQ(timesSent(1298), 0);
    tapWithin("tier4", "icon");
    EXPECT_EQ(expectSent(1298).as<CCMD1298>().a_id.value, 5162);

    // The end is put one second ahead, so 1100 ms carry the page past it. The 16 free diamonds and
    // the bonus item must both go.
    activities::set(game.session(), {.a_id = 29, .b_endTime = worldClock::now() + 1});
    pass(1100);
    EXPECT_EQ(textWithin("tier1", "_R_label_1"), "Get 50 diamonds");
    EXPECT_EQ(storefrontRules::offerOf(storefrontRules::listedTiers()[3]).bonusItem, 0);
}

TEST_F(Storefront, AdvisesTheLargestDoubleAndACancelledPaymentChangesNothing) {
    login();
    openStorefront();
    const int diamonds = AccountInfo::diamond;
    EXPECT_FALSE(storefrontRules::betterDoubleThan(storefrontRules::listedTiers().back()));

    // 500 is the largest doubled tier: at 20 diamonds per unit, as tier 1 shows with 100 for 5, it
    // gives 10000. OK keeps the tier that was tapped and CANCEL takes the advised one, which is
    // why the second order is for 500.
    tapWithin("tier3", "_R_btn_buy");
    EXPECT_EQ(question(), text(174) + "30" + text(175) + "500" + text(176) + "10000" + text(177));
    tap("OK");
    EXPECT_EQ(ordered(), 30);
    EXPECT_EQ(goods().id, 3);
    answerPracticePayment(false);

    tapWithin("tier3", "_R_btn_buy");
    tap("CANCEL");
    EXPECT_EQ(ordered(), 500);
    EXPECT_EQ(goods().desc, text(180) + "500");
    // This payment is agreed to, but its web request fails. Like the cancelled one it must credit
    // nothing; the log keeps the order and its goods.
    web.failOnce(std::string(PracticeOperatorSdk::paymentPath));
    answerPracticePayment(true);
    EXPECT_THAT(log(),
                HasSubstr("server response pay code : order-2,money : 500desc : " + goods().desc + "serverId : 4"));

    // A 4207 with no completed payment behind it moves neither the diamonds nor the double mark.
    game.session().send(4207, SCMD4207{999, 5});
    pass(100);
    EXPECT_EQ(AccountInfo::diamond, diamonds);
    EXPECT_TRUE(isShown("_R_double"));
}

TEST_F(Storefront, OnlyADeliberateTapBesideTheAdviceOrdersTheLargest) {
    login();
    openStorefront();
    // The dialog opens over the button that called it. The first touch opens it; the second, 50
    // units further and a few frames later, falls on the dialog and must not count as an answer.
    // After a second's pause, a tap on the same spot orders the advised 500.
    const Point button = within("tier1", "_R_btn_buy")->getBounds(&stage).center();
    constexpr double aside = 25; // of a thumb that taps twice
    for (const double x : {button.x - aside, button.x + aside})
        for (const TouchPhase phase : {TouchPhase::began, TouchPhase::ended}) {
            engine.injectTouch(0, phase, engine.toScreen({x, button.y}));
            frames();
        }
    EXPECT_NE(question(), "");
    EXPECT_EQ(timesSent(4204), 0);
    pass(1000);
    tap(button);
    EXPECT_EQ(ordered(), 500);
}

TEST_F(Storefront, AnAdviceThatALogoutTakesAwayOrdersNothing) {
    login();
    openStorefront();
    tapWithin("tier3", "_R_btn_buy");
    // CANCEL would order the 500, so a dialog that the logout closes must not report itself as
    // cancelled. The pause and the second login give a stray order time to show up.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(500);
    login();
    EXPECT_EQ(timesSent(4204), 0);
    EXPECT_FALSE(NativeAlert::current());
}

TEST_F(Storefront, TheChannelsButtonOrdersTheNominalAmount) {
    login();
    // Channel 73 shows prices in NT$, and its own button orders 6 although tier 1 reads 5. The
    // first tap asks before it orders; after the payment, the second orders at once.
    useChannel(73);
    openStorefront();
    EXPECT_EQ(textWithin("tier1", "_R_label_money"), "NT$5");
    tap("_N_btn_cz");
    EXPECT_EQ(question(), text(1602));
    EXPECT_EQ(timesSent(4204), 0);
    tap("OK");
    EXPECT_EQ(ordered(), 6);
    answerPracticePayment(true);
    // The role starts with 1260 diamonds, and 6 at ten each add 60.
    EXPECT_EQ(AccountInfo::diamond, 1260 + 60);

    tap("CANCEL"); // the new VIP level
    tap("_N_btn_cz");
    EXPECT_EQ(ordered(), 6);
}

TEST_F(Storefront, PromotionsCountDownInTwoLabels) {
    login();
    openStorefront();
    EXPECT_FALSE(isShown("_N_activitybg2"));
    // 7300 seconds are just over two hours and 200 are 3 minutes 20, hence the leading 2 and 3.
    // Moving the clock by 200 ends the shorter promotion and leaves 7100 seconds of the longer
    // one, just under two hours, hence the 1.
    activities::set(game.session(), {.a_id = 42, .b_endTime = worldClock::now() + 7300});
    activities::set(game.session(), {.a_id = 57, .b_endTime = worldClock::now() + 200});
    pass(600);
    EXPECT_THAT(textOf("_N_label_act1"), testing::MatchesRegex("Bonus week! Ends in 3.*\nHappy hour! Ends in 3.*"));
    EXPECT_THAT(textOf("_N_label_act2"), HasSubstr("Gift days! Ends in 2"));

    moveClock(200);
    pass(600);
    EXPECT_THAT(textOf("_N_label_act1"), testing::Not(HasSubstr("Happy")));
    EXPECT_THAT(textOf("_N_label_act2"), HasSubstr("Gift days! Ends in 1"));
}

using VipScreen = RechargeWalk<Walk>;

TEST_F(VipScreen, PagesRunFromThePlayersLevelToTheHighest) {
    // Diamonds bought decide the VIP level, and 5000 make level 5. They must be in place before
    // login, so that the level arrives with the first record and not as a rise.
    startWithDiamondsBought(5000);
    login();
    EXPECT_FALSE(isShown("_T_vip_new")); // a login's first record is no rise
    EXPECT_EQ(question(), "");
    openVipScreen();
    EXPECT_EQ(textOf("_N_label_dqtq"), "VIP 5 privileges");
    EXPECT_EQ(textOf("text_1"), text(850) + "30/30" + text(841));
    EXPECT_EQ(textOf("text_5"), text(854) + "170");
    EXPECT_EQ(textOf("text_7"), text(855));
    EXPECT_FALSE(isShown("_N_cb_jtleft"));

    // Seven taps lead from page 5 to page 12, where the right arrow disappears. The left arrow is
    // hidden on the player's own level, so paging starts there.
    for (int page = 5; page < 12; ++page)
        tap("_N_cb_jtright");
    EXPECT_FALSE(isShown("_N_cb_jtright"));
    EXPECT_EQ(textOf("_N_label_vip_left_2"), "11");
    tap("_N_cb_jtleft");
    EXPECT_EQ(textOf("_N_label_dqtq"), "VIP 11 privileges");

    tapAndWait("_N_btn_charge");
    EXPECT_EQ(currentPage(), PopKey::UI_WELFARE_CZ);
    EXPECT_FALSE(isShown("_N_label_dqtq"));
}

TEST_F(VipScreen, CountsTheFreeAlchemyThatTheLevelAllows) {
    // Both pages must share one count: the try used up on the alchemy page shows as 8/9 among the
    // privileges.
    login(Realm::veteran);
    ShowContentEvent::sendForKey(PopKey::LIANJI);
    expectText("_N_label_free", "Free tries: 9");
    tap("_N_btn_1");
    expectText("_N_label_free", "Free tries: 8");
    openVipScreen();
    EXPECT_EQ(textOf("text_13"), text(864) + "8/9" + text(841));
}

TEST_F(VipScreen, SellsThePackThatItsQuestionNamed) {
    startWithDiamondsBought(300);
    login();
    openVipScreen();
    // b_value works as a percentage of the full price. At 57, pack1 costs 57 and pack2 171, which
    // fits full prices of 100 and 300.
    game.session().sendFields(4210, *Value::fromJson(R"({"a_list": [{"a_type": 1, "b_value": 57}]})"));
    expectText("_N_label_price2", "57");
    // pack3 can be chosen, but buying it ends in a warning before any question is asked.
    tap("pack3");
    EXPECT_TRUE(within("pack3", "_N_choose_canvas_gou")->visible());
    EXPECT_FALSE(within("pack1", "_N_choose_canvas_gou")->visible());
    tap("_N_btn_buy");
    EXPECT_EQ(takeWarning(), text(1359));

    tap("pack2");
    tap("_N_btn_buy");
    EXPECT_EQ(question(), text(839) + "171" + text(840));
    // The same packs arrive again while the question is open. The choice has to survive this, or
    // YES could buy another pack than the one named.
    SCMD501 packs{VipManager::getInstance().nextVipAwards()};
    game.session().send(501, packs); // as on each new link
    pass(100);
    EXPECT_TRUE(within("pack2", "_N_choose_canvas_gou")->visible());
    // With the server silent, pack2 stays on the shelf after the purchase is sent. It leaves when
    // a 501 reports it as bought.
    game.setSilent(true);
    tap("YES");
    EXPECT_EQ(expectSent(502).as<Int8>().value, 2);
    EXPECT_TRUE(isShown("pack2"));

    packs.a_awards[1].e_hasBuy = SCMDVIPAWARD::BOUGHT;
    game.session().send(501, packs);
    pass(500);
    EXPECT_FALSE(isShown("pack2"));

    // The price changes between question and answer. The player agreed to 57, so YES sends nothing
    // and the question returns with 100.
    tap("pack1");
    tap("_N_btn_buy");
    game.session().sendFields(4210, *Value::fromJson(R"({"a_list": [{"a_type": 1, "b_value": 100}]})"));
    tap("YES");
    EXPECT_EQ(timesSent(502), 0) << "it has become dearer";
    EXPECT_EQ(question(), text(839) + "100" + text(840));
    tap("CANCEL");

    // An empty list leaves no pack to buy, so the button must give neither a question nor a
    // warning.
    game.session().send(501, SCMD501{});
    expectText("_N_label_vipTf", text(1473));
    tap("_N_btn_buy");
    EXPECT_EQ(question() + takeWarning(), "");
}

TEST_F(VipScreen, APackBoughtUnheardIsOffTheShelfOnTheNextLink) {
    startWithDiamondsBought(300);
    login();
    openVipScreen();
    tap("pack2");
    tap("_N_btn_buy");
    // The server carries out the purchase, but the client never hears of it. It finds out by
    // asking for the packs (501) again on the next link.
    loseTheWordAbout(game, [&] { tap("YES"); });
    EXPECT_TRUE(isShown("pack2"));
    expectSent(501);
    pass(100);
    EXPECT_FALSE(isShown("pack2"));
}

TEST_F(VipScreen, TheContactFormTakesFifteenDigitsAndStartsAfreshEachTime) {
    login();
    game.session().send(504, SCMD504{});
    waitFor("telephone");
    // The prompt is real text in the field and has to be cleared before typing. The other field is
    // left alone and sends its prompt, 1847, as a_qq.
    dynamic_cast<TextInput&>(*shown("telephone")).setText("");
    // A letter and 17 digits: the letter is dropped and the digits are cut after the fifteenth.
    // The number must not appear in the log either.
    type("telephone", "1a2345678901234567");
    tap("_N_btn_yes");
    const auto contact = expectSent(503).as<CCMD503>();
    EXPECT_EQ(contact.a_qq, text(1847));
    EXPECT_EQ(contact.b_tel, "123456789012345");
    EXPECT_THAT(log(), testing::Not(HasSubstr("123456789012345")));

    game.session().send(504, SCMD504{});
    expectText("telephone", text(1848));
    tap("_N_btn_no");
    EXPECT_FALSE(isShown("telephone"));
    EXPECT_EQ(timesSent(503), 0);
}

using Promotions = RechargeWalk<Walk>;

TEST_F(Promotions, TheFirstChargeShowsTheGiftsOfTheMainHerosCareer) {
    login();
    open(ContentType::TYPE_HAPPY_DOUBLE_CHARGE);
    EXPECT_EQ(textOf("_N_label_title_6"), "Patron's Torch");
    tap("good_5");
    EXPECT_EQ(textOf("_N_label_title_6"), "Dragon Fire");
    EXPECT_EQ(textWithin("good_1", "_N_label_num"), "5");
    // Tapping the first gift makes 3003 the target of EquipComposeMrg, which is shared state and
    // so can be read here without a label.
    tapAndWait("good_1");
    EXPECT_EQ(EquipComposeMrg::getInstance()._cp_target, 3003);
}

TEST_F(Promotions, ATierIsClaimedOrSaysWhatIsMissing) {
    login(Realm::veteran);
    std::vector<std::pair<int, int>> badges;
    // The listener is added before the page opens, because the first badges are announced while it
    // does. Other tab types and keys above 100 are left out, so that the lists can be compared
    // exactly.
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                              {this, [&](Event& event) {
                                   if (const auto& badge = event.data.get<TabCount>();
                                       badge.type == 37 && badge.key <= 100)
                                       badges.emplace_back(badge.key, badge.msgNum);
                               }});
    open(ContentType::TYPE_HAPPY_CHARGE);
    EXPECT_THAT(badges, ElementsAre(std::pair(99, 1), std::pair(100, 0)));
    EXPECT_FALSE(isShown("pack1"));
    EXPECT_EQ(expectSent(1298).as<CCMD1298>().a_id.value, 5172);
    EXPECT_FALSE(isGreyedOut("_N_btn_receive"));
    EXPECT_EQ(textOf("_N_label_title_1"), "Marina's Call");

    // Ending activity 34 does not take away a tier already reached: the claim still goes out, and
    // badge 99 falls to 0.
    activities::end(game.session(), 34);
    badges.clear();
    tapAndWait("_N_btn_receive");
    EXPECT_EQ(expectSent(4103).fields().toJson(), R"({"a_type":2,"b_lev":2})");
    EXPECT_THAT(badges, ElementsAre(std::pair(99, 0)));
    tapAndWait("_btn");
    EXPECT_FALSE(isShown("pack2"));
    EXPECT_TRUE(within("pack3", "_N_canvas_choose")->visible());
    EXPECT_TRUE(isGreyedOut("_N_btn_receive"));

    // For a tier not yet reached the button still answers: it names the missing amount and the
    // tier, and YES leads to the recharge page instead of sending a claim.
    tap("pack5");
    tap("_N_btn_receive");
    EXPECT_EQ(question(), text(524) + "10960" + text(525) + "5" + text(526));
    tapAndWait("YES");
    EXPECT_EQ(currentPage(), PopKey::UI_WELFARE_CZ);

    open(42);
    tap("_N_btn_receive");
    EXPECT_EQ(question(), "");
    EXPECT_EQ(timesSent(4103), 0);
}

TEST_F(Promotions, ALateAnswerShowsNoOtherTiersGifts) {
    login(Realm::veteran);
    open(ContentType::TYPE_HAPPY_CHARGE);
    // Both gift ids are noted so that the walk can answer in the server's place, the newer request
    // first. The answer for the tier left behind then comes last, and would replace the right
    // title if its id were not compared.
    const int left = expectSent(1298).as<CCMD1298>().a_id.value;
    game.setSilent(true);
    tap("pack3");
    const int chosen = expectSent(1298).as<CCMD1298>().a_id.value;
    for (const auto& [gift, content] : {std::pair{chosen, 3003}, {left, 2001}})
        game.session().send(1298, SCMD1298{{{AwardType::item, content, 1}}, HappyChargeMgr::TYPE_RUNNING_CHARGE, gift});
    pass(100);
    EXPECT_EQ(textOf("_N_label_title_1"), ItemManager::getInstance().get_cfg(3003)->name);
}

// The answer for the third tier comes while the page is closed.
TEST_F(Promotions, APageThatOpensAgainAsksForWhatItsTierHolds) {
    login(Realm::veteran);
    open(ContentType::TYPE_HAPPY_CHARGE);
    EXPECT_EQ(textOf("_N_label_title_1"), "Marina's Call");
    // The delay must outlast the change to TYPE_1, and pass(2000) must outlast the delay. On its
    // return the page still stands at tier 3 and has to show that tier's gifts, not those it
    // showed before.
    game.setDelay(1000);
    tap("pack3");
    open(ContentType::TYPE_1);
    pass(2000);
    game.setDelay(0);
    open(ContentType::TYPE_HAPPY_CHARGE);
    EXPECT_EQ(textOf("_N_label_4"), "3 holds");
    EXPECT_EQ(textOf("_N_label_title_1"), "Dragon Fire");
}

struct Investment : RechargeWalk<Walk> {
    std::string warningAfter(std::string_view control) {
        tap(control);
        return takeWarning();
    }
};

TEST_F(Investment, OnePlanIsBoughtWithEnoughLevelAndDiamonds) {
    login();
    tapAndWait("_N_bitmap_invest");
    EXPECT_TRUE(isShown("_N_canvas_xz3"));
    EXPECT_EQ(warningAfter("n_btn_buy"), LanguageConfig::substitute(1244, 2));

    // The record is edited on the server alone, so the client must ask for it before it knows the
    // new level. With the level sufficient, the next obstacle is named: the diamonds.
    game.session().state().edit("vip").set("diamondsBought", 300);
    freshVip().requstVipInfo();
    pass(100);
    EXPECT_EQ(warningAfter("n_btn_buy"), text(1245));

    tap("_N_bitmap_tz2");
    EXPECT_THAT(textOf("_N_label_djzh"), HasSubstr("3500"));
    // A successful purchase also speaks through the warning line, here with the plan's name. From
    // then on plan 2 is settled: buying again or tapping another plan gives 1253 and sends
    // nothing.
    EXPECT_THAT(warningAfter("n_btn_buy"), HasSubstr("Sapling"));
    EXPECT_EQ(expectSent(4701).as<CCMD4701>().a_investPlanId.value, 2);
    EXPECT_EQ(warningAfter("n_btn_buy"), text(1253));
    EXPECT_EQ(warningAfter("_N_bitmap_tz1"), text(1253));
    EXPECT_TRUE(isShown("_N_canvas_xz2") && !isShown("_N_canvas_xz1"));
    EXPECT_EQ(timesSent(4701), 0);

    // Entry and page must outlive the activities, because the bought plan still has rewards to
    // claim.
    activities::withdrawAll(game.session());
    tapAndWait("_B_m_btn_1");
    EXPECT_TRUE(isShown("_N_bitmap_invest") && isShown("_N_cvs_new_invest"));
}

TEST_F(Investment, TheCountdownFollowsAMovedEnd) {
    login();
    tapAndWait("_N_bitmap_invest");
    // The end is moved while the page is open. 600 seconds less the moment that passes read 09m.
    activities::set(game.session(), {.a_id = 47, .b_endTime = worldClock::now() + 600});
    pass(100);
    EXPECT_THAT(textOf("_N_label_sj02"), testing::StartsWith("09m"));
}

TEST_F(Investment, RewardsAreClaimedByLevel) {
    // The plan and its claimed reward belong to the world before login. Reward 1 is then refused
    // as claimed (1252) and reward 4 with a different warning (1246).
    game.world.startWith("investment", Value::Object{{"plan", 1}, {"claimed", Value::Array{1}}});
    login();
    tapAndWait("_N_bitmap_invest");
    tapAndWait("tab_322");
    const auto claimIsGrey = [this] { return dynamic_cast<Scale9Button&>(*shown("_N_btn_lq01")).greyedOut(); };
    EXPECT_TRUE(within("_N_bitmap_lb1", "_N_bitmap_ylq")->visible());
    EXPECT_TRUE(claimIsGrey());
    EXPECT_EQ(warningAfter("_N_btn_lq01"), text(1252));
    tap("_N_bitmap_lb4");
    EXPECT_EQ(warningAfter("_N_btn_lq01"), text(1246));

    // The first list names the bought plan and the last the claimed rewards. Reward 4 stays chosen
    // through the update and is still refused, now with 1254.
    game.session().send(4700, SCMD4700{{{1}}, {{1}, {2}, {4}}, {{1}}});
    pass(100);
    EXPECT_TRUE(within("_N_bitmap_lb4", "_N_canvas_kuang")->visible());
    EXPECT_TRUE(claimIsGrey());
    EXPECT_EQ(warningAfter("_N_btn_lq01"), text(1254));
    EXPECT_EQ(timesSent(4702), 0);

    // A rise in level, unlike the update above, moves the choice: at level 22 it goes to reward 2,
    // which can be claimed.
    levels::raise(game.session(), 4);
    pass(100);
    EXPECT_EQ(textOf("_N_label_LV"), "LV.22");
    EXPECT_TRUE(within("_N_bitmap_lb2", "_N_canvas_kuang")->visible());
    EXPECT_FALSE(claimIsGrey());
}

TEST_F(Investment, TheRewardsAreThoseOfTheBoughtPlanAlsoIfItIsToldLater) {
    login();
    tapAndWait("_N_bitmap_invest");
    tapAndWait("tab_322");
    const auto firstOf = [](int plan) {
        return std::to_string(InvestPlanMgr::getInstance().getRewardListByPlanId(plan).front().diamondNum);
    };
    // With no plan bought, the page shows the rewards of plan 3. When 4700 names plan 1
    // afterwards, those already drawn must be replaced.
    EXPECT_EQ(textOf("_N_label_zs"), firstOf(3));
    game.session().send(4700, SCMD4700{{{1}}, {}, {}});
    pass(100);
    EXPECT_EQ(textOf("_N_label_zs"), firstOf(1));
}

struct WebPayment : RechargeWalk<Walk> {
    WebPayment() {
        // Desktop's browser is replaced by a recorder, so addresses land in opened and no real
        // browser starts.
        useChannel(webPayChannel);
        Desktop::getInstance().browser = {this, [this](const std::string& address) { opened.push_back(address); }};
    }

    // Cells that are not shown are skipped, so a chosen price is found only while its cell is on
    // screen.
    std::vector<int> chosenPrices() {
        std::vector<int> chosen;
        for (int index = 0; index < 12; ++index)
            if (const std::string cell = "price" + std::to_string(index);
                isShown(cell) && within(cell, "chosen")->visible())
                chosen.push_back(index);
        return chosen;
    }

    // The cast to a reference throws std::bad_cast if the control is no text field, so a wrong
    // name fails the walk at once.
    TextInput& input(std::string_view name) { return dynamic_cast<TextInput&>(*shown(name)); }

    const std::string payPath{PayRequest::PATH}, billingPath{PayRequest::BILLING_PATH};
    std::vector<std::string> opened;
};

TEST_F(WebPayment, OnlyStateOneOpensTheBrowser) {
    login();
    choosePlatform("mol");
    // The order to the game server names 6, while the web request carries the platform's own
    // amount, 1, which brings 100 diamonds.
    EXPECT_EQ(expectSent(4204).as<CCMD4204>().a_money, 6);
    EXPECT_EQ(web.requests(payPath).at(0).query.at("amount"), "1");
    EXPECT_EQ(AccountInfo::diamond, 1260 + 100);
    tap("CANCEL");

    // State 1 counts as text or as a number, but a file address, status 500, an array and a reply
    // that is no JSON open nothing and stay without a warning. A refusal shows the message it
    // brings.
    const struct {
        const char* reply;
        int status;
        const char* warning;
        std::vector<std::string> opened;
    } cases[] = {
        {R"({"state": "1", "response": "https://pay.example/1"})", 200, "", {"https://pay.example/1"}},
        {R"({"state": "0", "message": "Closed."})", 200, "Closed.", {}},
        {R"({"state": 1, "response": "file:///etc/passwd"})", 200, "", {}},
        {R"({"state": 1, "response": "https://pay.example/1"})", 500, "", {}},
        {"[1]", 200, "", {}},
        {"<html>", 200, "", {}},
    };
    for (const auto& c : cases) {
        opened.clear();
        web.replace(payPath, c.reply, c.status);
        tapWithin("mol", "_N_btn_choose");
        EXPECT_EQ(takeWarning(), c.warning) << c.reply;
        EXPECT_EQ(opened, c.opened) << c.reply;
    }
}

TEST_F(WebPayment, BillingPricesAreAskedOneRequestAtATime) {
    login();
    // One request fails and the next hangs. The walk must stop waiting for the web here, or it
    // would be held up by the hanging request; the taps then have to find it under way and add no
    // second one.
    web.failOnce(billingPath);
    web.stall(billingPath);
    waitsForTheWeb = false;
    choosePlatform("mycard_billing");
    tap("price1");
    tap("price2");
    ASSERT_TRUE(turnUntil([&] { return !web.requests(billingPath).empty(); }));
    EXPECT_EQ(web.requests(billingPath).size(), 1u);

    // Taps made during the wait are not made up for: the list starts with price 0 chosen. With the
    // groups loaded, a tap just moves the choice and the count stays at 1.
    web.restore(billingPath);
    waitsForTheWeb = true;
    pass(500);
    EXPECT_THAT(chosenPrices(), ElementsAre(0));
    tap("price2");
    pass(500);
    EXPECT_THAT(chosenPrices(), ElementsAre(2));
    EXPECT_EQ(web.requests(billingPath).size(), 1u);
}

TEST_F(WebPayment, AFailedBillingRequestIsRepeated) {
    login();
    web.failOnce(billingPath);
    choosePlatform("mycard_billing");
    EXPECT_FALSE(PDovrelRechargeMgr::getInstance().table().hasBilling());
    // After the failure no groups are known, and a tap on a price is enough to ask for them again.
    tapAndWait("price1");
    EXPECT_TRUE(PDovrelRechargeMgr::getInstance().table().hasBilling());
}

TEST_F(WebPayment, ScrollingKeepsTheChosenPrice) {
    login();
    choosePlatform("mycard_payment");
    EXPECT_EQ(textOf("amount"), "50");
    EXPECT_FALSE(input("amount").editable());
    tap("price4");
    // The list is dragged there and back, with time to settle, so that price4 is on screen again
    // when chosenPrices looks for it.
    for (const double way : {-150, 150}) {
        drag({320, 520}, {320, 520 + way}, 10);
        pass(1500);
    }
    EXPECT_THAT(chosenPrices(), ElementsAre(4));
    tapAndWait("_N_btn_purchase");
    EXPECT_EQ(web.requests(payPath).at(0).query.at("amount"), "400");
}

TEST_F(WebPayment, ABankTransfersAmountIsTypedUpToTheLargestPrice) {
    login();
    choosePlatform("banktransfer");
    // Characters other than digits are dropped, and the amount is held at 30000 even for a number
    // far beyond 64 bits. 30000 brings 66 diamonds each, 1980000 in all, while 250 brings 60 each.
    const struct {
        const char *typed, *shown;
        int gain;
    } cases[] = {
        {"999999", "30000", 1'980'000}, {"9999999999999999999999999", "30000", 1'980'000}, {"2x50", "250", 15000}};
    for (const auto& c : cases) {
        input("amount").setText("");
        type("amount", c.typed);
        EXPECT_EQ(textOf("amount"), c.shown);
        EXPECT_EQ(textOf("_N_lable_numget"), LanguageConfig::substitute(1929, c.gain));
    }
}

TEST_F(WebPayment, PointsAreRelayedByTheGameServer) {
    login();
    choosePlatform("dovrel_point");
    tapAndWait("_N_btn_purchase");
    // The client builds the complete payment address but hands it to the game server in 4212
    // instead of calling it, so no request to payPath shows up on the web. 30 at two diamonds each
    // add 60.
    const auto relayed = expectSent(4212).as<CCMD4212>();
    EXPECT_EQ(relayed.a_type + " " + relayed.b_amount + " " + relayed.d_payload, "dovrel_point 30 order-1");
    EXPECT_THAT(relayed.c_url, testing::StartsWith(web.address(payPath) + "?amount=30&email=practice@"));
    EXPECT_THAT(web.requests(payPath), IsEmpty());
    EXPECT_EQ(AccountInfo::diamond, 1260 + 60);
}

TEST_F(WebPayment, ACardDoesNotFollowThePlayerToAnotherPlatform) {
    login();
    PDovrelRechargeMgr& payment = PDovrelRechargeMgr::getInstance();
    // These calls follow one another without a pause, so the platform changes before the answer
    // with the order id arrives. The request is built after that, and the card entered for the
    // first platform must not go along.
    payment.clickPlatformBack("mycard_ingame");
    payment.reqOrderId(1, {"4711", "secret"});
    payment.clickPlatformBack("mycard_billing");
    pass(500);
    EXPECT_EQ(web.requests(payPath).at(0).query.at("cardno"), "");
}

TEST_F(WebPayment, TheCardsPasswordIsMaskedAndGoneForTheNextRole) {
    login();
    choosePlatform("mycard_ingame");
    // The password field is entered and left empty, which must bring its prompt back in readable
    // form. Text typed later is masked, and its blank is dropped before sending.
    tap("cardPassword");
    type("cardNumber", "4711");
    EXPECT_EQ(input("cardPassword").shownText(), text(1933));
    type("cardPassword", "se cret");
    tapAndWait("_N_btn_charge");
    EXPECT_THAT(expectSent(4212).as<CCMD4212>().c_url, HasSubstr("&cardno=4711&cardpwd=secret&"));
    EXPECT_THAT(input("cardPassword").shownText(), testing::Not(HasSubstr("e")));
    EXPECT_EQ(AccountInfo::diamond, 1260);

    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    login(Realm::veteran);
    // This answers an order of the previous role. It must not send a payment now, and the fields
    // must show their prompts instead of the old card.
    game.session().send(4204, SCMD4204{"late", 6});
    pass(100);
    EXPECT_EQ(timesSent(4212), 0);
    choosePlatform("mycard_ingame");
    EXPECT_EQ(input("cardNumber").shownText(), text(1932));
    EXPECT_EQ(input("cardPassword").shownText(), text(1933));
}

} // namespace
