/*
 * Tests the daily rewards by playing them: the wishing pool, the magic crystal, the activeness
 * bags, the card draw and the sign-in. Each fixture logs in and goes to a page, then taps and
 * pushes records to look at the moments between a request, its reply and the end of the show. Much
 * depends on the order of those moments, so many tests silence the game and deliver the replies
 * themselves. Balances, prices and claims are compared both on the screen and in the managers that
 * the pages share.
 */
#include "Walk.h"

#include "core/color/ColorTxt.h"
#include "core/config/ChannelFolders.h"
#include "core/config/PlatformName.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EconomyManager.h"
#include "net/records/notices.h"
#include "pages/MainContent.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/economy.h"
#include "practice/rules/items.h"
#include "practice/rules/results.h"
#include "practice/stageTables.h"
#include "support/storedTables.h"
#include "tips/awards/AwardTip.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"
#include "welfare/WelfareManager.h"
#include "welfare/activeness/ActiveRewardCtr.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/activeness/RatingMgr.h"
#include "welfare/cardDraw/ContinueLoginRewardManager.h"
#include "welfare/signIn/DailyAwardCtr.h"
#include "welfare/signIn/LoginAwardDataMgr.h"
#include "welfare/wishing/wishingRules.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

constexpr int wishTicket = 6116;

class DailyWalk : public Walk {
protected:
    void goTo(int key) {
        ShowContentEvent::sendForKey(key);
        await("the page", [&] { return currentPage() == key; });
        pass(700);
    }
    void push(int cmd, const Message& record) {
        game.session().send(cmd, record);
        frames(2);
    }
    // Searches the whole current tip for a field with exactly this text, and keeps waiting while
    // there is no tip or one of another class. Hiding it at the end prevents the next call from
    // finding the same warning again.
    void expectWarning(int textId) {
        await("warning " + std::to_string(textId), [textId] {
            const auto tip = std::dynamic_pointer_cast<BaseView>(TipsManager::current());
            return tip && std::ranges::count(tip->getClassChildren<TextField>(), LanguageConfig::Get(textId),
                                             &TextField::text) > 0;
        });
        TipsManager::hide();
    }

    // The cells, cards and days use the same names for their parts, so a part is looked up inside
    // its owner and not on the whole screen.
    Ref<DisplayObject> part(std::string_view owner, std::string_view name) const {
        return static_cast<Sprite&>(*shown(owner)).findByName(name);
    }
    std::string textIn(std::string_view owner, std::string_view name) const {
        return static_cast<TextField&>(*part(owner, name)).text();
    }
    static int currentPage() { return MainContent::getInstance().currentPanel()->key; }
    // Returns a copy, so a value taken before a tap stays as it was when the purse changes.
    static EconomyInfo purse() { return EconomyManager::getInstance().economy(); }
    bool rewardsShow() const { return isShown("_txt1"); }
};

TEST_F(DailyWalk, AnEmptyFirstListOfBagsIsNoListAndTheirPointsHaveNoSign) {
    login();
    ActiveRewardMgr bags;
    // With no bags at all, the statement that all are taken would hold for want of a
    // counterexample. An empty first list has to count as not loaded instead.
    bags.updateBagstatus({});
    EXPECT_FALSE(bags.isAllRewardGet());
    // The sign of the points is dropped: -106 means 106 points and is out of reach, so just the
    // bag at 0 can be taken. Read with its sign, it would make two.
    bags.updateBagstatus({{.a_needPoints = 0}, {.a_needPoints = -106}});
    EXPECT_EQ(bags.getActiveCanGetNum(), 1);
}

class WishingPool : public DailyWalk {
protected:
    void SetUp() override {
        login();
        goTo(PopKey::UI_WELFARE_QF);
    }
    std::string line(std::string_view name) const { return static_cast<ColorTxt&>(*shown(name)).text(); }
    void wishInSilence() {
        game.setSilent(true);
        tap("_N_btn");
    }

    // A result for the tests that silence the game: cell 2 is hit once and the gold comes to 2000.
    const SCMD4016 goldOnCellTwo{.a_type = 1, .b_list = {{2, 1}}, .e_gold = 2000};
};

TEST_F(WishingPool, TenWishesTakeTheFreeOnesThenTicketsThenDiamondsAndAreClaimedAfterTheShow) {
    EXPECT_EQ(line("_N_fee1"), "Free: 2 left today");
    bag::give(game.session(), wishTicket, 3);
    expectText("_N_canvas_num", "3");
    // Of ten wishes 2 are free and 3 are paid with tickets. The remaining 5 cost 140 diamonds,
    // which is 28 each.
    EXPECT_EQ(line("_N_fee2"), "Costs 140 diamonds");

    const EconomyInfo before = purse();
    tap("_N_btn_2");
    // The body holds the type of the pool and the number of wishes.
    EXPECT_EQ(expectSent(4016).body, (Bytes{1, 10}));
    expectSent(4015); // for the next price
    // The show is running, so neither a further wish nor the details of a cell may come of these
    // taps.
    tap("_N_btn");
    tap("cell1");
    waitFor("_N_label_got_num");
    EXPECT_EQ(timesSent(4016) + timesSent(4017), 0);
    EXPECT_FALSE(isShown("_N_BitmapEx_back")) << "no details during a wish";
    EXPECT_EQ(purse().diamond, before.diamond - 140);
    EXPECT_EQ(line("_N_fee1"), "Costs 30 diamonds");

    const SCMD4016 result = WelfareManager::getInstance()._welfareQfResultDic.at(1);
    for (const SCMD4016Info& hit : result.b_list)
        EXPECT_EQ(textIn("cell" + hit.a_id.toString(), "_N_label_got_num"), "x" + hit.b_times.toString());
    // The numbers on the cells are still to be seen for a moment. The claim and the pop-up follow
    // after it.
    pass(400);
    EXPECT_EQ(timesSent(4017), 1);
    EXPECT_TRUE(rewardsShow());
    EXPECT_EQ(purse().gold, before.gold + result.e_gold);
    EXPECT_EQ(ActiveRewardMgr::getInstance().getActiveCount(), 25);
}

TEST_F(WishingPool, TooFewDiamondsSendNothing) {
    // The role starts with 1260 diamonds, as the MagicCrystal tests show, so 20 are left, too few
    // for a single wish at 30.
    purse::add(game.session(), Currency::diamonds, -1240);
    // Brings the prices without free wishes, so that each button has to be paid for.
    push(4015, SCMD4015{.a_type = 1, .e_1_cost = 30, .f_10_cost = 280});
    tap("_N_btn");
    expectWarning(244);
    tap("_N_btn_2");
    expectWarning(245);
    EXPECT_EQ(timesSent(4016), 0);

    // Ten tickets cover either button, and the wish goes out although the diamonds are still too
    // few.
    bag::give(game.session(), wishTicket, 10);
    expectText("_N_canvas_num", "10");
    EXPECT_EQ(line("_N_fee1") + ", " + line("_N_fee2"), "Costs 1 ticket, Costs 10 tickets");
    tap("_N_btn_2");
    expectSent(4016);
}

TEST_F(WishingPool, ListsTotalsThenThePrizesOfTheCellsByTheirNumbers) {
    // A row holds the cell, the type, the id and the amount of its prize.
    const std::vector<QFCfg> board{{2, 1, 4001, 5}, {4, 1, 3001, 1}, {5, 2, 105, 1},
                                   {6, 1, 2001, 1}, {7, 5, 0, 9},    {8, 2, 9999, 1}};
    // The totals come first, with experience as type 12. The prizes follow in the order of the
    // hits: cell 5 with one hero, then cell 2, whose 5 pieces hit twice make 10. Cell 1 has no row
    // on the board, and the gold of cell 7 is not listed a second time beside the total.
    const SCMD4016 result{
        .b_list = {{5, 1}, {1, 1}, {2, 2}, {4, 1}, {6, 1}, {7, 1}, {8, 1}}, .c_diamond = 3, .e_gold = 9, .f_exp = 40};
    std::vector<std::tuple<int, int, int>> listed;
    for (const SCMD1299Info& reward : wishingRules::rewardsOf(result, board))
        listed.emplace_back(reward.a_type.value, reward.b_cfg.value, reward.c_num);
    EXPECT_THAT(listed, ElementsAre(std::tuple(3, 0, 3), std::tuple(5, 0, 9), std::tuple(12, 0, 40),
                                    std::tuple(2, 105, 1), std::tuple(1, 4001, 10)));
}

TEST_F(WishingPool, AWishWithoutAResultEndsSilentlyAndALateOneIsClaimedOnArrival) {
    wishInSilence();
    // Long enough for the wish to end without a result. The cells stop, but the button stays
    // locked until a 4015 tells the next price.
    frames(210);
    EXPECT_FALSE(shown("_N_btn")->touchable) << "what the next one costs is still to come";
    push(4015, SCMD4015{.a_type = 1, .e_1_cost = 30, .f_10_cost = 280});
    EXPECT_TRUE(shown("_N_btn")->touchable);
    EXPECT_FALSE(isShown("_N_Select") || rewardsShow() || timesSent(4017));
    // The wish has ended on the screen, so there is no show to wait for: the late result is
    // claimed and its rewards pop up at once.
    push(4016, goldOnCellTwo);
    expectSent(4017);
    waitFor("_txt1");
}

TEST_F(WishingPool, AWishIsClaimedWhenItsPageIsFreed) {
    tap("_N_btn_2");
    goTo(PopKey::UI_WELFARE_MJ);
    // Even after two seconds the claim has not gone out, as the page is still kept. Opening a
    // third page frees it, and that sends the claim.
    pass(2000);
    EXPECT_EQ(timesSent(4017), 0) << "it waits in the pool";
    goTo(PopKey::UI_WELFARE_DA);
    EXPECT_EQ(timesSent(4017), 1);
    EXPECT_TRUE(rewardsShow());
}

TEST_F(WishingPool, AHastyWishCostsTheLastOneItsPopUpButNotItsClaim) {
    tap("_N_btn");
    waitFor("_N_label_got_num");
    // Starts while the first result is still being shown. The first is claimed at once and loses
    // its pop-up; the one awaited at the end belongs to the second wish.
    tap("_N_btn_2");
    pass(400);
    EXPECT_EQ(timesSent(4017), 1);
    EXPECT_FALSE(rewardsShow());
    waitFor("_txt1");
}

class MagicCrystal : public DailyWalk {
protected:
    // The number of draws made sets the price: 50 for the first, 150 for the second and 500 after
    // two. After three the page still says 500, but the server refuses the draw.
    void open(int drawsMade) {
        game.world.startWith("magicCrystal", Value::Object{{"draws", drawsMade}});
        login();
        goTo(PopKey::UI_WELFARE_MJ);
    }
    int shownBalance() const { return std::stoi(textOf("_T_txt_diamond")); }
    // The lock on the purse display lasts as long as the show. The limit is generous because a
    // draw without an answer has to run out first.
    void awaitTheEnd() {
        await(
            "the end of the show", [] { return !EconomyManager::getInstance()._is_lock; }, 15'100);
    }
    // The end of the show is not enough: the prize line must be gone and the button free, which
    // also needs the next price.
    void awaitAnotherDraw() {
        await("a free button", [this] { return !isShown("won") && shown("_N_btn")->touchable; });
    }
};

TEST_F(MagicCrystal, TheBalanceShowsThePriceAtOnceAndThePrizeAfterTheShower) {
    open(0);
    // The name and the amount of the winner shown now, joined so that one comparison at the end
    // notices a change in either.
    const std::string winner = textOf("_N_ver_name") + textOf("_N_ver_diamond");
    EXPECT_FALSE(isShown("_N_txt_got"));
    tap("_N_btn");
    // The second tap falls into the running draw and must not send another request.
    tap("_N_btn");
    EXPECT_EQ(timesSent(4007), 1);
    expectSent(4006); // for the next price
    const int prize = WelfareManager::getInstance()._mj_award;
    expectText("_N_txt_got", "You won: " + std::to_string(prize));
    // 1260 less the price of 50. The prize is already known here but joins the balance when the
    // shower has ended.
    EXPECT_EQ(shownBalance(), 1210);
    EXPECT_EQ(textOf("_N_txt_need"), "Price in diamonds: 50");
    awaitTheEnd();
    EXPECT_EQ(shownBalance(), 1210 + prize);
    EXPECT_EQ(textOf("_N_txt_need"), "Price in diamonds: 150");
    EXPECT_FALSE(isShown("_N_txt_got"));
    EXPECT_NE(textOf("_N_ver_name") + textOf("_N_ver_diamond"), winner);
}

TEST_F(MagicCrystal, ARefusedDrawGetsItsPriceBackAtOnceAndAnUnansweredOneEvenWithoutItsPage) {
    open(3);
    tap("_N_btn");
    takeTip();
    frames(1);
    EXPECT_FALSE(isShown("_N_txt_got"));
    EXPECT_EQ(shownBalance(), 1260);

    awaitAnotherDraw();
    game.setSilent(true);
    // The price of 500 leaves the shown balance at once, 1260 to 760, though no answer will come.
    tap("_N_btn");
    EXPECT_EQ(shownBalance(), 760);
    goTo(PopKey::UI_WELFARE_DA);
    // The second change of page frees the crystal's own page. The 500 must come back all the same,
    // so the refund cannot depend on that page.
    goTo(PopKey::UI_WELFARE_QF);
    awaitTheEnd();
    EXPECT_EQ(shownBalance(), 1260);
}

TEST_F(MagicCrystal, ADrawThatBringsNoPrizeIsNeverCalledWon) {
    open(1);
    game.setSilent(true);
    tap("_N_btn");
    // No answer has come by the end of the show. The price is given back and no prize may be
    // named.
    awaitTheEnd();
    frames(1);
    EXPECT_FALSE(isShown("_N_txt_got"));
    EXPECT_EQ(shownBalance(), 1260);

    push(4006, SCMD4006{1, 500});
    awaitAnotherDraw();
    tap("_N_btn");
    // These two records arrive in place of a prize, and the draw must not be called won because of
    // them.
    game.session().send(9003, SCMD9003{3001});
    game.session().send(106);
    game.settle();
    frames(3);
    EXPECT_FALSE(isShown("_N_txt_got"));
}

TEST_F(MagicCrystal, AnotherDrawWaitsUntilItsOwnPriceShows) {
    open(1);
    tap("_N_btn");
    await("the prize", [this] { return textOf("_N_txt_got").starts_with("You won"); });
    // The prize is out but the page still shows the old price. A draw accepted now would cost 500
    // where the player reads 150, so the tap has to be ignored.
    tap("_N_btn");
    EXPECT_EQ(timesSent(4007), 1) << "at 500 diamonds, while the page says 150";
    awaitAnotherDraw();
    EXPECT_EQ(textOf("_N_txt_need"), "Price in diamonds: 500");
    tap("_N_btn");
    EXPECT_EQ(timesSent(4007), 2);
}

TEST_F(MagicCrystal, ADearDrawOffersARechargeAndAFreeOneEndsWithItsPrize) {
    open(0);
    // 5000 is more than the role owns. The tap brings up a question, and cancelling it sends
    // nothing.
    push(4006, SCMD4006{1, 5000});
    tap("_N_btn");
    tap("CANCEL");
    EXPECT_EQ(timesSent(4007), 0);
    // A price of 0 makes the draw free. Until the reply is there, the page must not mistake the
    // unknown prize for a prize of 0.
    push(4006, SCMD4006{1, 0});
    game.setSilent(true);
    tap("_N_btn");
    pass(3000);
    EXPECT_NE(textOf("_N_txt_got"), "You won: 0") << "nobody knows yet";
    // Here 0 is the real answer and is shown as such.
    push(4007, SCMD4007{0});
    frames(1);
    EXPECT_EQ(textOf("_N_txt_got"), "You won: 0");
}

using Activeness = DailyWalk;

TEST_F(Activeness, MissionsLeadToTheirPagesAndTheirPointsUnlockABag) {
    login();
    EXPECT_FALSE(isShown("_N_cvs_new_hyd"));
    ASSERT_TRUE(purse::pay(game.session(), Currency::diamonds, 100));
    waitFor("_N_cvs_new_hyd");
    tap("_N_bitmapex_hyd");
    expectText("_N_Lbl_hydsz", "20");
    // Finished missions move to the end of the list.
    EXPECT_EQ(ActiveRewardMgr::getInstance().getActivities().back().id, 1) << "it is done";
    EXPECT_EQ(textIn("item_good_2", "_N_Lbl_hydxq_2"), "40 points");

    const int gold = purse().gold;
    tap("_N_btn_lq");
    // A bag is claimed by the points it needs, here 20, and not by its place in the list.
    EXPECT_EQ(expectSent(603).body, Bytes{20});
    tap("_btn");
    EXPECT_EQ(purse().gold, gold + 3000);
    EXPECT_EQ(textIn("item_good_1", "_N_Lbl_hydxq_2"), "Claimed");
    EXPECT_FALSE(isShown("_N_btn_lq"));

    OnCopyPlayed::run(game.session(), *stageTables::copy(1), 3);
    await("three stages", [this] { return textIn("mission2", "_N_Lbl_wcd") == "3/10"; });
    tap("mission2");
    await("the stages", [] { return currentPage() == PopKey::COPY_CHAPTER; });
    // With the new day the points go back to 0 and the claimed bag is closed again.
    moveToNextDay();
    await("a new day", [] { return ActiveRewardMgr::getInstance().getActiveCount() == 0; });
    EXPECT_EQ(ActiveRewardMgr::getInstance().rewardBgInfos()->front().c_bagStatus.value, 0);
}

TEST_F(Activeness, LaterListsChangeOnlyTheStatesUntilAnotherRoleLogsIn) {
    login();
    ActiveRewardMgr& activeness = ActiveRewardMgr::getInstance();
    // The bag at 20 takes over its state and keeps its id 6121, although the record brings
    // another. There is no bag at 30 from the first list, so the number stays at four.
    push(602, SCMD602{{{20, 1, 9, 1}, {30, 1, 1, 0}}});
    push(601, SCMD601{{{99, 50, 1, 1}, {2, 40, 1, 1}}});
    ASSERT_EQ(activeness.rewardBgInfos()->size(), 4u);
    EXPECT_EQ(activeness.rewardBgInfos()->front().b_bagId.value, 6121);
    EXPECT_EQ(activeness.getActiveCanGetNum(), 1);

    push(3903, SCMD3903{2});
    // Besides the bags this must clear the mark left in the card draw by the 3903 above.
    beginAnotherRole();
    EXPECT_FALSE(activeness.rewardBgInfos() || activeness.isAllRewardGet() || activeness.getActiveCount());
    EXPECT_FALSE(ContinueLoginRewardManager::getInstance().isnowGet);
}

TEST_F(Activeness, TheAppStoreAloneHasItsTwoMissions) {
    // A table of three missions, put in place before the login, so that the sums below have no
    // other source.
    putXmlTable("active_Reward.xml", R"(<item id="1"/><item id="13" link="179"/><item id="14"/>)");
    login();
    // The missions bring 1, 10 and 100 points, so the sum tells which of them count. Elsewhere it
    // is 1, in the App Store 111, and 101 once the rating has been given and mission 13 drops out.
    push(601, SCMD601{{{1, 1, 1, 1}, {13, 10, 1, 1}, {14, 100, 1, 1}}});
    const ActiveRewardMgr& activeness = ActiveRewardMgr::getInstance();
    EXPECT_EQ(activeness.getActiveCount(), 1);
    ActiveRewardCtr::followLink(PopKey::APPSTORE);
    expectWarning(508);

    ChannelFolders::PLATFORM_NAME = PlatformName::PLATFORM_APPSTORE;
    EXPECT_EQ(activeness.getActiveCount(), 111);
    ActiveRewardCtr::followLink(PopKey::APPSTORE);
    EXPECT_TRUE(TipsManager::current()) << "level 18 is too low";
    RatingMgr::getInstance().hasCommented = true;
    EXPECT_EQ(activeness.getActiveCount(), 101);
    EXPECT_EQ(activeness.getActivities().size(), 2u);
}

class CardDraw : public DailyWalk {
protected:
    void SetUp() override {
        login();
        open();
    }
    void open() {
        GameDispatcher::sendNotify(MGUIEvent::getUIEvent(PopKey::UI_WELFARE_ZF));
        waitFor("item_1");
    }
    // The sign to tap appears when the cards lie face down. Before that a tap draws nothing.
    void awaitTheDeal() {
        await("the deal", [this] { return isShown("_N_bitmap_click"); });
    }
    static std::string card(int number) { return "item_" + std::to_string(number); }
    // A card keeps its number when it changes places, so comparing places shows which cards have
    // been swapped.
    Point placeOf(int number) const { return {shown(card(number))->x(), shown(card(number))->y()}; }

    ContinueLoginRewardManager& model = ContinueLoginRewardManager::getInstance();
};

TEST_F(CardDraw, TheStateMayComeBeforeTheResult) {
    awaitTheDeal();
    const Point first = placeOf(1);
    game.setSilent(true);
    tap("item_1");
    // The usual order is 3903 with the prize and then 3902 with the state. Reversed, the prize
    // card must still land where the player tapped.
    push(3902, SCMD3902{1, 1, {{4}}});
    push(3903, SCMD3903{4});
    EXPECT_EQ(placeOf(4), first);
}

TEST_F(CardDraw, TheWonCardTurnsUpWhereThePlayerHasTapped) {
    EXPECT_EQ(textIn("item_4", "_N_numTxt"), "5000");
    // The cards still lie open, so this tap starts the deal instead of drawing.
    tap("item_1");
    awaitTheDeal();
    EXPECT_EQ(timesSent(3903), 0) << "not before the cards are dealt";
    EXPECT_FALSE(isShown("_N_numTxt"));

    const Point first = placeOf(1), fourth = placeOf(4);
    game.setSilent(true);
    tap("item_1");
    expectSent(3903);
    push(3903, SCMD3903{4});
    // The prize alone moves nothing. The cards swap once the state that lists prize 4 has come
    // too.
    EXPECT_EQ(placeOf(1), first) << "not before the state";
    push(3902, SCMD3902{1, 1, {{4}}});
    EXPECT_EQ(placeOf(4), first);
    // The prize card takes the tapped place and the tapped card goes to where the prize lay, so no
    // two cards share a place.
    EXPECT_EQ(placeOf(1), fourth);
    EXPECT_EQ(part("item_4", "_N_bitmap_icon")->alpha(), 0);
    expectText("_txt3", "×5000");
    EXPECT_TRUE(part("item_4", "_N_bitmap_get")->visible());
    EXPECT_EQ(textOf("_N_label_info2"), "1 of 6 rewards drawn");
    AwardTip::getInstance().close();

    tap("item_4");
    // Card 4 is open already and there are six rewards, so 7 names no card. Neither the tap nor
    // these records may send a draw or pop up a reward.
    push(3903, SCMD3903{7});
    push(3902, SCMD3902{1, 1, {{4}}});
    pass(2000);
    EXPECT_FALSE(timesSent(3903) || AwardTip::getInstance().isPop());
    EXPECT_FALSE(part("item_4", "_N_btn_view")->visible()) << "there is no more to tell of gold";
    EXPECT_EQ(textIn("item_4", "prizeName"), "Gold");

    tap("close_btn");
    open();
    // Opening the window again puts the cards back in their first places.
    EXPECT_EQ(placeOf(1), first);
}

TEST_F(CardDraw, ASecondPrizeHidesNoFirst) {
    awaitTheDeal();
    game.setSilent(true);
    tap("item_1");
    push(3903, SCMD3903{4});
    push(3902, SCMD3902{1, 1, {{4}}});
    pass(500);
    // The first prize is still being turned up when the second card is tapped. Its pop-up has to
    // come nevertheless, and the one for the second waits until it has been closed.
    EXPECT_FALSE(AwardTip::getInstance().isPop());
    tap("item_2");
    push(3903, SCMD3903{1});
    push(3902, SCMD3902{1, 0, {{4}, {1}}});
    expectText("_txt3", "×5000");
    EXPECT_FALSE(part("item_1", "_N_bitmap_get")->visible()) << "it has yet to blink";
    pass(2000);
    EXPECT_TRUE(part("item_1", "_N_bitmap_get")->visible() && part("item_4", "_N_bitmap_get")->visible());
    EXPECT_EQ(textOf("_txt3"), "×5000") << "until the player has closed it";
    AwardTip::getInstance().close();
    expectText("_txt3", "×50");
}

TEST_F(CardDraw, TwoQuickTapsTurnUpTheirPrizesWhereEachWas) {
    awaitTheDeal();
    const Point first = placeOf(1), second = placeOf(2);
    game.setSilent(true);
    tap("item_1");
    tap("item_2");
    // The replies belong to the taps in their order. Prize 2 goes to the first tapped place, which
    // sends card 1 to the second. Prize 5 must still go to that second place, whichever card lies
    // there by now.
    push(3903, SCMD3903{2});
    push(3902, SCMD3902{1, 1, {{2}}});
    push(3903, SCMD3903{5});
    push(3902, SCMD3902{1, 0, {{2}, {5}}});
    EXPECT_EQ(placeOf(2), first);
    EXPECT_EQ(placeOf(5), second);
}

TEST_F(CardDraw, ALatePrizeWaitsForTheNextDealToEnd) {
    awaitTheDeal();
    game.setSilent(true);
    tap("item_1");
    tap("close_btn");
    open();
    // The window has been closed and opened since the tap, so this prize arrives in the middle of
    // a new deal. After a second the card is still untouched, and it pops up when the deal is
    // over.
    push(3903, SCMD3903{4});
    push(3902, SCMD3902{1, 1, {{4}}});
    pass(1000);
    EXPECT_EQ(part("item_4", "_N_bitmap_icon")->alpha(), 1);
    EXPECT_FALSE(AwardTip::getInstance().isPop());
    expectText("_txt3", "×5000");
}

TEST_F(CardDraw, TwoDrawsADayTakeEveryRewardOnceAndThenTheCardsStartAfresh) {
    awaitTheDeal();
    for (int day = 1; day <= 3; ++day) {
        // Two draws on each of three days make the six rewards. Hence isNotShow() turns false on
        // the third evening and is true again after the next midnight, when the cards start
        // afresh.
        while (model.getLeftTime() > 0) {
            tap("_N_bitmap_click");
            await("the reward", [] { return AwardTip::getInstance().isPop(); });
            AwardTip::getInstance().close();
        }
        // No draws are left, so the tap gives the warning 1614 instead of a card.
        tap("item_1");
        expectWarning(1614);
        EXPECT_EQ(std::ssize(model.getHasGetLoginRewardVo()), 2 * day);
        EXPECT_EQ(model.isNotShow(), day < 3);
        moveToNextDay();
        await("new draws", [this] { return model.getLeftTime() == 2; });
    }
    EXPECT_EQ(ItemManager::getInstance().get_num_by_cfg_id(wishTicket), 2);
    EXPECT_TRUE(model.isNotShow());
    // The two refusals have texts of their own in the client, which replace the words sent along.
    for (const auto& [code, text] : {std::pair(903, 1614), std::pair(904, 1615)}) {
        game.session().refuse(code, "In the server's words.");
        expectWarning(text);
    }
}

using SignIn = DailyWalk;

TEST_F(SignIn, TheLastReachedDayIsSelectedAndClaimedOnce) {
    login();
    goTo(PopKey::UI_WELFARE_DA);
    EXPECT_TRUE(part("day4", "_N_bt9_yqd")->visible());
    EXPECT_FALSE(part("day6", "_N_bt9_yqd")->visible() || part("day6", "_N_bt9_whd")->visible());
    EXPECT_EQ(textOf("_N_lbl_16_1"), "5");

    // A day that is not reached can be looked at, but its button stays locked.
    tap("day15");
    EXPECT_EQ(textIn("part1", "_N_lbl_100"), "x1w");
    EXPECT_FALSE(shown("_N_btn_lq")->touchable);
    tap("day5");
    const int gold = purse().gold;
    tap("_N_btn_lq");
    EXPECT_EQ(expectSent(3901).body, Bytes{5});
    tap("_btn");
    EXPECT_EQ(purse().gold, gold + 5000);
    EXPECT_TRUE(part("day5", "_N_bt9_yqd")->visible());
    EXPECT_FALSE(shown("_N_btn_lq")->touchable);
    EXPECT_EQ(WelfareManager::getInstance().getHDNum(11), 0);

    moveToNextDay();
    expectText("_N_lbl_16_2", "6");
    EXPECT_EQ(textOf("_N_lbl_16_1"), "5");
    tap("day7");
    tap("part3");
    waitFor("_N_BitmapEx_back");
}

TEST_F(SignIn, OpensAtTodayAndStaysWhereThePlayerTurnsIt) {
    login();
    game.setSilent(true);
    // Pushes a state with the given number of days claimed and returns the height of day 20 on the
    // screen. Global coordinates are used because scrolling moves the list and not the day within
    // it.
    const auto showState = [&](int claimed) {
        SCMD3900 state{20, {}, 1};
        for (int day = 1; day <= claimed; ++day)
            state.b_canGet.push_back({day});
        push(3900, state);
        pass(1000);
        return shown("day20")->localToGlobal({}).y;
    };
    push(3900, SCMD3900{20, {}, 1});
    goTo(PopKey::UI_WELFARE_DA);
    const double atToday = showState(1);
    // Pulls the list down, back towards earlier days, which puts day 20 lower than before.
    drag({240, 400}, {240, 700}, 30);
    pass(1000);
    const double turned = shown("day20")->localToGlobal({}).y;
    EXPECT_GT(turned, atToday);
    // The new state redraws the days without scrolling, so the height is exactly the same as
    // before it.
    EXPECT_EQ(showState(2), turned);
}

TEST_F(SignIn, WaitsForItsFirstStateAndShowsATurnWithoutRowsEmpty) {
    login();
    LoginAwardDataMgr& signIn = LoginAwardDataMgr::getInstance();
    beginAnotherRole();
    // Keeps the state of the new role from arriving, so the page is open with no data and must
    // show neither days nor counts.
    game.setSilent(true);
    goTo(PopKey::UI_WELFARE_DA);
    EXPECT_FALSE(isShown("day1") || isShown("_N_lbl_16_1"));

    push(3900, SCMD3900{5, {{5}, {7}, {31}}, 2});
    EXPECT_EQ(signIn.claimableDays(), 2);
    EXPECT_EQ(textOf("_N_lbl_16_1"), "6") << "six days are reached";
    pass(700);
    EXPECT_FALSE(isShown("_N_bit_bg"));
    // 0 is no day, so this reply claims nothing and the two days remain.
    push(3901, SCMD3901{0});
    EXPECT_EQ(signIn.claimableDays(), 2);
}

} // namespace
