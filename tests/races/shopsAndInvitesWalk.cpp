/*
 * Walks through the market, the mystery shop with its timed offers and the invitation pages, and
 * checks what is shown, asked and sent at each step. The practice server's rules supply money,
 * activities and recharges, while push and updateHdValue change what the client knows without a
 * tap. Shop and invitation data outlive a page, so some tests change the role and look for remains
 * of the earlier one. The last test replaces the platform channel with a recording one to read the
 * shared text.
 */
#include "boot/channel/PlatformSDK.h"
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/cards/RewardCard.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "practice/rules/vip.h"
#include "races/invites/InviteModel.h"
#include "races/shops/MarketMgr.h"
#include "races/shops/SmShopMgr.h"
#include "support/RacesWalk.h"
#include "support/RecordingChannel.h"
#include "support/storedTables.h"
#include "ui/mvc/ForRole.h"
#include "welfare/WelfareManager.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

class Market : public RacesWalk<Walk> {
protected:
    std::string saleLine() {
        // Gives the line time to catch up with a change made just before the call.
        pass(600);
        return dynamic_cast<ColorTxt&>(*MainContent::getInstance().getChildDeeply("saleLine")).text();
    }
};

TEST_F(Market, SellsAtThePriceShownWithTheListsToken) {
    login();
    open(PopKey::UI_MARKET);
    const auto seen = game.last(9006).as<CCMD9006>();
    EXPECT_EQ(std::pair(seen.type.value, seen.value), std::pair(2, 0));
    EXPECT_EQ(textIn("pack1", "_R_Label_price"), "80");
    EXPECT_EQ(textIn("pack1", "_R_Label_price_old"), "was 160");
    EXPECT_FALSE(showsIn("pack1", "_sen_btn")); // VIP 0

    const auto diamonds = AccountInfo::diamond;
    tapIn("pack1", "_R_btn");
    EXPECT_EQ(answer("OK"), "Pay 80 diamonds for “Sack of Gold”?");
    closeRewards();
    EXPECT_EQ(AccountInfo::diamond, diamonds - 80);
    EXPECT_EQ(textIn("pack1", "_R_Label_time2"), "Left: 4");

    tapIn("pack1", "_R_btn");
    push(1210, SCMD1210{{{2, 1, 0}, {3, 1, 0}, {4, 1, 0}}}); // the cell under the question gets another pack
    answer("OK");
    // The one 1211 is the first purchase. The second question's pack has left the cell by the time
    // of the OK, so nothing more may be bought.
    EXPECT_EQ(timesSent(1211), 1);
}

TEST_F(Market, AnnouncesItsDiscountAndItsActivity) {
    login();
    open(PopKey::UI_MARKET);
    // The factor is in hundredths, while the sale line names it in tenths: 80 reads as 8折 and 100
    // as 10折.
    const auto setFactor = [](int hundredths) { WelfareManager::getInstance().updateHdValue({{{1, hundredths}}}); };
    EXPECT_EQ(saleLine(), "全部物品已打8折活动剩余时间3d ");
    setFactor(100);
    EXPECT_THAT(saleLine(), StartsWith("全部物品已打10折活动"));
    activities::end(game.session(), 39);
    EXPECT_EQ(saleLine(), "");
    EXPECT_FALSE(isShown("_N_bitmap_bg"));
    // A discount doesn't need the activity: with activity 39 ended, a factor of 80 brings the line
    // back, but without a remaining time.
    setFactor(80);
    EXPECT_EQ(saleLine(), "全部物品已打8折");
}

TEST_F(Market, GivesAPackToOneFriend) {
    veteranOpens(PopKey::UI_MARKET);
    // Both shops' notices are sent, and the two gift commands are added up, so that a single zero
    // covers both.
    GameDispatcher::sendNotify(MainContent::BUY_FOR_FRIEND_ENSURE);
    GameDispatcher::sendNotify(MainContent::BUY_FOR_FRIEND_ENSURE_SMSHOP);
    EXPECT_EQ(timesSent(1248) + timesSent(1249), 0); // nobody is ticked

    tapIn("pack1", "_sen_btn");
    EXPECT_EQ(giveToJory(), "Pay 80 diamonds for “Sack of Gold” as a gift to Jory?");
    EXPECT_EQ(takeTip(), LanguageConfig::substitute(1920, 80));
    const auto gift = game.last(1248).as<CCMD1248>();
    EXPECT_EQ(std::tuple(gift.b_friendId.value, gift.c_martketId.value, gift.d_buyNum.value), std::tuple(jory, 1, 1));
    awaitPage(PopKey::UI_MARKET);
}

TEST_F(Market, AnotherRoleSeesNoPackOfTheOneBefore) {
    veteranOpens(PopKey::UI_MARKET);
    EXPECT_FALSE(rowsNamed("pack").empty());
    open(PopKey::UI_MAIN_PAGE);
    // With the server silent, packs on the new role's page could only be leftovers of the old one.
    game.setSilent(true);
    beginAnotherRole();
    open(PopKey::UI_MARKET);
    EXPECT_THAT(rowsNamed("pack"), IsEmpty());
}

class MysteryShop : public RacesWalk<Walk> {
protected:
    void setDiamonds(int amount) {
        // Adding the difference reaches the exact amount from any balance, with a negative sum if
        // there is too much. Settling lets the client learn of it before the next tap.
        purse::add(game.session(), Currency::diamonds, amount - purse::amount(game.session(), Currency::diamonds));
        game.settle();
    }
};

TEST_F(MysteryShop, ExactlyEnoughDiamondsBuy) {
    veteranOpens(PopKey::SM_SHOP);
    const int price = SmShopMgr::getInstance().goods().at(0).price;
    // One diamond short is refused with a tip; the exact price must be enough, which pins the
    // comparison at its limit.
    setDiamonds(price - 1);
    tapIn("slot1", "_N_btn_buy");
    EXPECT_EQ(takeTip(), text(811));

    setDiamonds(price);
    forgetRequests();
    tapIn("slot1", "_N_btn_buy");
    answer("OK");
    // The purchase is followed by a fresh request for the list, in this order and with nothing
    // else between. The bought offer leaves and the others keep their numbers.
    EXPECT_THAT(game.commands(), ElementsAre(1232, 1231));
    closeRewards();
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(2, 3, 4));
}

TEST_F(MysteryShop, AnOfferThatIsNoPackShowsItselfAsItsContents) {
    veteranOpens(PopKey::SM_SHOP);
    List<SCMD1299Info> told;
    Owner listener;
    // A second listener copies the list from the reply, so that the test can compare the id and
    // not just see a reward window.
    CustomSocket::getInstance().addCmdListener(1298, {&listener, [&](const SCMD1298& reply) { told = reply.a_list; }});
    tapIn("slot1", "_N_bit_wp");
    closeRewards();
    // Asserted and not just expected, because told[0] below must not be read from an empty list.
    ASSERT_EQ(told.size(), 1u);
    EXPECT_EQ(told[0].b_cfg.value, SmShopMgr::getInstance().goods().at(0).goodsId);
}

TEST_F(MysteryShop, AReplacementKeepsItsPlaceAndAnOfferThatRunsOutLeaves) {
    veteranOpens(PopKey::SM_SHOP);
    tapIn("slot2", "_N_bitmap_sx2");
    EXPECT_EQ(answer("OK"), LanguageConfig::substitute(1712, 10));
    // Offer 5 takes the second place, where offer 2 stood, and isn't added at the end.
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(1, 5, 3, 4));

    forgetRequests();
    tapIn("slot1", "_N_btn_buy");
    // Offer 1 runs out while its question is open, so the OK must not send 1232. The list is asked
    // for once and comes back as 3, 4, 5, which also ends offer 5's borrowed place.
    moveClock(120);
    pass(1500);
    answer("OK");
    EXPECT_THAT(game.commands(), testing::Contains(1231).Times(1));
    EXPECT_EQ(timesSent(1232), 0);
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(3, 4, 5));

    moveClock(1800);
    open(PopKey::UI_MAIN_PAGE);
    EXPECT_FALSE(isShown("_N_bitmapex_smshop"));
}

TEST_F(MysteryShop, AnotherRoleSeesNoOfferOfTheOneBefore) {
    login(Realm::veteran);
    EXPECT_TRUE(isShown("_N_bitmapex_smshop"));
    beginAnotherRole();
    // Makes the main page decide again about its icons; the check before the change of role proves
    // that the icon was there to lose.
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
    EXPECT_FALSE(isShown("_N_bitmapex_smshop"));
}

class Invites : public RacesWalk<Walk> {
protected:
    std::vector<int> countsShown() {
        game.settle();
        std::vector<int> counts;
        for (const char* slot : {"item2_1", "item2_2", "item2_3", "item2_4"})
            if (const auto card = std::dynamic_pointer_cast<RewardCard>(findShown(slot)))
                counts.push_back(card->reward().c_num);
        return counts;
    }

    // Returns the award type, the user id and the order number of the latest 109 request, after
    // settling so that a tap just made has gone out.
    std::tuple<int, int, int> lastClaim() {
        game.settle();
        const auto claim = game.last(109).as<CCMD109>();
        return {claim.a_awardType.value, claim.b_userId.value, claim.c_awardOrder.value};
    }
};

TEST_F(Invites, MilestonesShowTheirStatesAndAreClaimed) {
    veteranOpens(PopKey::INVITE_MY);
    EXPECT_TRUE(showsIn("item_1", "_N_label_receive"));
    EXPECT_FALSE(showsIn("item_1", "_N_btn_get"));
    EXPECT_FALSE(showsIn("item_2", "_N_label_yq_num"));
    EXPECT_EQ(textIn("item_4", "_N_label_yq_num"), "10");
    expectText("_N_text_num_1", "5");
    expectText("_N_text_num_2", "2");
    expectText("_N_label_boxname", "Party Cake");

    tap(*part("item_2", "_N_btn_get"));
    // A milestone is claimed with type 12, the player's own id and the milestone's number. The
    // rebate further down uses type 11 with the friend's id and order 0.
    EXPECT_EQ(lastClaim(), std::tuple(12, AccountInfo::id, 2));
    closeRewards();
    EXPECT_TRUE(showsIn("item_2", "_N_label_receive"));
    EXPECT_TRUE(showsIn("item_2", "_N_canvas_choose"));

    tapAndWait("_N_btn_receive");
    tapIn("rebate700016", "getBtn");
    EXPECT_EQ(lastClaim(), std::tuple(11, jory, 0));
    closeRewards();
    EXPECT_FALSE(isShown("rebate700016"));
    tapAndWait("closeBtn");
    expectText("numTxt", "1");

    open(PopKey::SM_SHOP);
    tap("_M_btn_return");
    awaitPage(PopKey::INVITE_MY);
}

TEST_F(Invites, OnlyTheChosenGiftsContentsShowAndEachIsAskedOnce) {
    login();
    // Fixes the milestones for this test, set before the page opens, so that item 6471 is known to
    // belong to the second one.
    putXmlTable("fl_invitecode_new.xml", R"(<item id="1" invite_count="1" itemid="6470" item_count="3"/>
        <item id="2" invite_count="3" itemid="6471" item_count="1"/><item id="3" invite_count="5" itemid="6472" item_count="1"/>
        <item id="4" invite_count="9" itemid="6473" item_count="1"/>)");
    open(PopKey::INVITE_MY);
    EXPECT_THAT(countsShown(), ElementsAre(30000, 150));

    // Tells the contents of 6471 while the first milestone is chosen, so the cards must not change
    // yet. Of the five entries, countsShown can see no more than its four slots.
    push(1298, SCMD1298{List<SCMD1299Info>(5, {AwardType::hero, 105, 2}), 4, 6471});
    EXPECT_THAT(countsShown(), ElementsAre(30000, 150));
    tap("item_2");
    EXPECT_THAT(countsShown(), ElementsAre(2, 2, 2, 2));
    tap("item_1");
    // Contents already told, whether by answer or by push, are kept: neither tap asks again.
    EXPECT_EQ(timesSent(1298), 1);
}

TEST_F(Invites, ACodeOpensItsAwardAndThenTheRechargesAward) {
    login();
    open(PopKey::INVITE_OTHER);
    tap("sendBtn");
    EXPECT_EQ(answer("OK"), text(499));
    tap("chongZhiBtn");
    EXPECT_EQ(takeTip(), text(500));
    EXPECT_FALSE(shown("lingQuBtn")->touchable);

    // The leading space makes this a different code, for which there is no owner; the same code
    // without it is accepted.
    type("codeInput", " CV700011");
    tap("sendBtn");
    EXPECT_EQ(takeTip(), "Nobody has that code.");
    type("codeInput", "CV700011");
    tap("sendBtn");
    expectText("lingQuBtn", text(505));
    tap("lingQuBtn");
    EXPECT_EQ(lastClaim(), std::tuple(22, AccountInfo::id, 0));
    closeRewards();
    expectText("lingQuBtn", text(506));

    tap("chongZhiBtn");
    awaitPage(PopKey::UI_WELFARE_CZ);
    // The recharge happens on the server while the player is on the recharge page. Back on the
    // invitation page the same button now claims, with type 21 where the code's award used 22.
    OnRecharged::run(game.session(), 60);
    open(PopKey::INVITE_OTHER);
    expectText("chongZhiBtn", text(503));
    tap("chongZhiBtn");
    EXPECT_EQ(lastClaim(), std::tuple(21, AccountInfo::id, 0));
    expectText("chongZhiBtn", text(504));
}

TEST_F(Invites, AnotherRoleSeesItsOwnCode) {
    veteranOpens(PopKey::INVITE_MY);
    expectText("inviteTxt2", "CV30001");
    // The logout notice must clear the veteran's code and rebates, as the next login happens in
    // the same running client.
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    game.settle();
    login();
    open(PopKey::INVITE_MY);
    expectText("inviteTxt2", "CV10001");
    EXPECT_FALSE(isShown("_N_btn_receive"));
}

TEST_F(Invites, TwoChannelsShareTheCode) {
    // Installed before the login screen is reached, because the login then waits for this
    // channel's report.
    RecordingChannel& channel = RecordingChannel::install();
    reachLoginScreen();
    waitFor("loginPrompt");
    channel.reportLogin();
    waitFor("_N_btn_loginbtn");
    login();
    open(PopKey::INVITE_MY);
    // Empties the record before each tap, so the returned calls belong to that platform code
    // alone.
    const auto sharedOn = [&](int code) {
        PlatformSDK::PLATFORM_NAME = code;
        channel.calls.clear();
        tap("duanxinBtn");
        return channel.calls;
    };
    for (const int code : {17, 73})
        EXPECT_THAT(sharedOn(code),
                    ElementsAre("facebookShare " + text(1496) + " I play in realm 4, Raven Keep Lv18. " +
                                LanguageConfig::substitute(1498, "CV10001") + "   2001"));
    // Code 14 shares nothing and says nothing, whereas 43 shares nothing but explains itself with
    // a tip.
    EXPECT_THAT(sharedOn(14), IsEmpty());
    EXPECT_FALSE(TipsManager::current());
    EXPECT_THAT(sharedOn(43), IsEmpty());
    EXPECT_EQ(takeTip(), text(508));
    // Without award data there is no code to share, so even a platform that shared a moment ago
    // must stay quiet.
    InviteModel::getInstance().awardData.reset();
    EXPECT_THAT(sharedOn(17), IsEmpty());
}

} // namespace
