/*
 * Plays a customer of the market and the mystery shop: prices, purchases, gifts to a friend, the
 * sale line, and offers that are replaced or run out. A question stands between the tap and its
 * request, so several tests change the price, the list or the time while it is open and then count
 * what the OK sends. The shops' data outlive their pages, which is why each shop is also looked at
 * after a change of role.
 */
#include "core/color/ColorTxt.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/market/MarketMgr.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "pages/MainContent.h"
#include "practice/rules/activities.h"
#include "practice/rules/economy.h"
#include "races/shops/SmShopMgr.h"
#include "support/RacesWalk.h"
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
        pass(600);
        // The line is looked up by name at any depth. Casting to a reference makes a child of
        // another type throw instead of giving a null.
        return dynamic_cast<ColorTxt&>(*MainContent::getInstance().getChildDeeply("saleLine")).text();
    }
};

TEST_F(Market, SellsAtThePriceShownWithTheListsToken) {
    login();
    open(PopKey::UI_MARKET);
    const auto seen = game.last(9006).as<CCMD9006>();
    EXPECT_EQ(std::pair(seen.type.value, seen.value), std::pair(2, 0));
    EXPECT_EQ(textIn("pack1", "_R_Label_price"), "80");
    EXPECT_EQ(textIn("pack1", "_R_Label_price_old"), "was 100");
    EXPECT_FALSE(showsIn("pack1", "_sen_btn")); // VIP 0

    // Copied before the purchase, so that the check is on the 80 spent and doesn't depend on the
    // starting balance.
    const auto diamonds = AccountInfo::diamond;
    tapIn("pack1", "_R_btn");
    EXPECT_EQ(answer("OK"), "Pay 80 diamonds for “Sack of Gold”?");
    closeRewards();
    EXPECT_EQ(AccountInfo::diamond, diamonds - 80);
    EXPECT_EQ(textIn("pack1", "_R_Label_time2"), "Left: 4");

    tapIn("pack1", "_R_btn");
    push(1210, SCMD1210{{{2, 1, 0}, {3, 1, 0}, {4, 1, 0}}}); // the cell under the question gets another pack
    answer("OK");
    EXPECT_EQ(timesSent(1211), 1);
}

TEST_F(Market, AnnouncesItsDiscountAndItsActivity) {
    login();
    open(PopKey::UI_MARKET);
    const auto setFactor = [](int hundredths) { WelfareManager::getInstance().updateHdValue({{{1, hundredths}}}); };
    EXPECT_EQ(saleLine(), "全部物品已打8折活动剩余时间3d");
    setFactor(100);
    EXPECT_THAT(saleLine(), StartsWith("全部物品已打10折活动"));
    // Ending the activity removes both the text and its background; the text comes back only when
    // the factor drops below 100 again.
    activities::end(game.session(), 39);
    EXPECT_EQ(saleLine(), "");
    EXPECT_FALSE(isShown("_N_bitmap_bg"));
    setFactor(80);
    EXPECT_EQ(saleLine(), "全部物品已打8折");
}

TEST_F(Market, GivesAPackToOneFriend) {
    veteranOpens(PopKey::UI_MARKET);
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

TEST_F(Market, TheWayBackPassesOverAGiftThatWasGivenUp) {
    veteranOpens(PopKey::UI_MARKET);
    tapIn("pack1", "_sen_btn");
    awaitPage(PopKey::FRIEND_MAIN_PANEL_SPECIAL);
    // Leaves the choice of a friend by opening the ordinary friend page. The way back must then
    // skip the abandoned choice, or the player would land in a gift already given up.
    open(PopKey::FRIEND_MAIN_PANEL);
    tap("_M_btn_return");
    awaitPage(PopKey::UI_MARKET);
}

TEST_F(Market, AGiftIsNotSentAtAnotherPriceThanTheQuestionNamed) {
    veteranOpens(PopKey::UI_MARKET);
    tapIn("pack1", "_sen_btn");
    pickJory();
    // The factor goes from 80 to 100, so the pack now costs 100 while the question still names 80.
    // Agreeing to the old price must send no gift.
    push(4210, SCMD4210{{{1, 100}}}); // the sale ends
    answer("OK");
    EXPECT_EQ(timesSent(1248), 0);

    open(PopKey::SM_SHOP);
    tapIn("slot2", "_N_btn_zs");
    pickJory();
    // The offer keeps its id 2 but gets another name and price. Comparing ids alone would let this
    // gift through.
    push(1231, SCMD1231{{{.a_sid = 2, .e_itemName = "Something else", .g_newPrice = 900}}});
    answer("OK");
    EXPECT_EQ(timesSent(1249), 0);
}

TEST_F(Market, AnotherRoleSeesNoPackOfTheOneBefore) {
    veteranOpens(PopKey::UI_MARKET);
    EXPECT_FALSE(rowsNamed("pack").empty());
    open(PopKey::UI_MAIN_PAGE);
    // Silenced before the new role begins, so no fresh list can cover up packs kept from the
    // veteran.
    game.setSilent(true);
    beginAnotherRole();
    open(PopKey::UI_MARKET);
    EXPECT_THAT(rowsNamed("pack"), IsEmpty());
}

class MysteryShop : public RacesWalk<Walk> {
protected:
    void setDiamonds(int amount) {
        // The server's purse is changed by a difference, not set, hence the subtraction of what it
        // holds now.
        purse::add(game.session(), Currency::diamonds, amount - purse::amount(game.session(), Currency::diamonds));
        game.settle();
    }
};

TEST_F(MysteryShop, ExactlyEnoughDiamondsBuyWhatIsInTwoPacks) {
    veteranOpens(PopKey::SM_SHOP);
    // goods() counts from zero and the slots from one, so index 1 is the offer in slot2.
    const int price = SmShopMgr::getInstance().goods().at(1).price;
    setDiamonds(price - 1);
    tapIn("slot2", "_N_btn_buy");
    EXPECT_EQ(takeTip(), text(811));

    setDiamonds(price);
    const int gold = purse::amount(game.session(), Currency::gold);
    forgetRequests();
    tapIn("slot2", "_N_btn_buy");
    answer("OK");
    EXPECT_THAT(game.commands(), ElementsAre(1232, 1231));
    // The gain is read from the server's purse, so it shows what was really handed out: 4000 gold
    // for the two packs together.
    EXPECT_EQ(purse::amount(game.session(), Currency::gold), gold + 4000);
    closeRewards();
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(1, 3, 4));
}

TEST_F(MysteryShop, AnOfferThatIsNoPackShowsItselfAsItsContents) {
    veteranOpens(PopKey::SM_SHOP);
    List<SCMD1299Info> told;
    Owner listener;
    CustomSocket::getInstance().addCmdListener(1298, {&listener, [&](const SCMD1298& reply) { told = reply.a_list; }});
    tapIn("slot1", "_N_bit_wp");
    closeRewards();
    // Stops the test here if the list is empty or longer, before its first entry is read.
    ASSERT_EQ(told.size(), 1u);
    EXPECT_EQ(told[0].b_cfg.value, SmShopMgr::getInstance().goods().at(0).goodsId);
}

TEST_F(MysteryShop, AReplacementKeepsItsPlaceAndAnOfferThatRunsOutLeaves) {
    veteranOpens(PopKey::SM_SHOP);
    tapIn("slot2", "_N_bitmap_sx2");
    EXPECT_EQ(answer("OK"), LanguageConfig::substitute(1712, 10));
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(1, 5, 3, 4));

    forgetRequests();
    tapIn("slot1", "_N_btn_buy");
    // The clock moves while the question is open, and the wait lets the shop notice it before the
    // OK. The purchase must lapse with the offer.
    moveClock(120);
    pass(1500);
    answer("OK");
    EXPECT_THAT(game.commands(), testing::Contains(1231).Times(1));
    EXPECT_EQ(timesSent(1232), 0);
    EXPECT_THAT(rowsNamed("slot"), ElementsAre(3, 4, 5));

    // Another 1800 seconds end the remaining offers too, and the main page then drops the shop's
    // icon.
    moveClock(1800);
    open(PopKey::UI_MAIN_PAGE);
    EXPECT_FALSE(isShown("_N_bitmapex_smshop"));
}

TEST_F(MysteryShop, AnotherRoleSeesNoOfferOfTheOneBefore) {
    login(Realm::veteran);
    // Seen first, so that its absence after the change of role means something.
    EXPECT_TRUE(isShown("_N_bitmapex_smshop"));
    beginAnotherRole();
    GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE);
    EXPECT_FALSE(isShown("_N_bitmapex_smshop"));
}

} // namespace
