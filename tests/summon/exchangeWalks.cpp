/*
 * Walks through the exchange of three roster heroes for the one on offer. The chosen ids are kept
 * in YLSelectManager, the offer in _currentFreshId and the heroes in YLStartManager; the page
 * shows all three. Command 1550 makes the trade and 1549 renews the offer. Some tests let the
 * practice server answer, while others send the answers by hand to control their content and
 * timing, in which case the roster keeps the heroes given.
 */
#include "heroes/PickerWalk.h"

#include "core/display/EffectMovie.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/YLStartController.h"
#include "heroes/roster/YLStartManager.h"
#include "pages/ShowContentEvent.h"
#include "practice/rules/economy.h"
#include "summon/codex/Tujian2Mgr.h"
#include "summon/exchange/YLExchangeConroller.h"
#include "support/lostWord.h"
#include "support/storedAssets.h"
#include "support/vipStanding.h"
#include "ui/modal/Alert.h"
#include "ui/modal/TipsManager.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using YLSelectInstance::MERC_SELECT_YL_EXCHANGE;

namespace {

struct HeroExchange : PickerWalk {
    // The choice is stored before the page opens, so that the slots are filled from it. Requests
    // made while opening are cleared, so later checks see what the test itself caused.
    void openWith(std::vector<int> chosen) {
        choices.setSelectArr(MERC_SELECT_YL_EXCHANGE, std::move(chosen));
        ShowContentEvent::sendForKey(PopKey::YL_EXCHANGE);
        waitFor("_N_btn_zhihuan");
        pass(500);
        game.requests.clear();
    }

    // Counts the visible heads, each bool adding 0 or 1. The head is sought within its slot
    // because the three slots use the same part name.
    static int filledSlots() {
        int filled = 0;
        for (const char* slot : {"_mer1", "_mer2", "_mer3"})
            filled += page().q("_head", page().q(slot))->visible();
        return filled;
    }

    std::string nameOf(int cfgId) { return roster.getMercInitCfgVo(cfgId)->name; }
    // Looks at the requests since they were last cleared, so clear them before asking whether one
    // step sent something.
    bool sent(int cmd) { return std::ranges::count(game.commands(), cmd) > 0; }

    YLExchangeConroller& exchange = YLExchangeConroller::getInstance();
    YLSelectManager& choices = YLSelectManager::getInstance();
    YLStartManager& roster = YLStartManager::getInstance();
};

TEST_F(HeroExchange, ThreePickedHeroesBringTheOneOnOfferAndThenTheNextOfferComes) {
    const int offer = exchange._currentFreshId;
    EXPECT_EQ(roster.getMercInitCfgVo(offer)->star, 5);
    EXPECT_FALSE(Tujian2Mgr::getInstance().hasTemplate(offer));
    // Two heroes are one too few: the tap brings a tip and no question.
    openWith({19, 20});
    tap("_N_btn_zhihuan");
    EXPECT_TRUE(Alert::openAlerts().empty());
    ASSERT_TRUE(passUntil([] { return TipsManager::current() != nullptr; }));
    TipsManager::hide();

    tap("_mer3");
    waitFor("_btnS");
    tap(row(10));
    MainContent::getInstance().turnBack();
    waitFor("_N_btn_zhihuan");
    pass(500);
    EXPECT_EQ(filledSlots(), 3);
    tap("_N_btn_zhihuan");
    tap("OK");
    const auto trade = expectSent(1550).as<CCMD1550>();
    EXPECT_EQ(trade.a_merCfgId.value, offer);
    EXPECT_EQ(trade.b_merIds.size(), 3u);

    pass(100);
    EXPECT_EQ(filledSlots(), 0);
    for (const int given : {19, 20, 10})
        EXPECT_EQ(roster.getBaseInfoByMercId(given), nullptr);
    EXPECT_EQ(roster.get_num_by_cfg_id(offer), 1);
    EXPECT_TRUE(Tujian2Mgr::getInstance().hasTemplate(offer));
    // 0 means that nothing is on offer, which lasts until the server sends the next hero.
    EXPECT_EQ(exchange._currentFreshId, 0);

    await("the next offer", [&] { return exchange._currentFreshId != 0; });
    EXPECT_NE(exchange._currentFreshId, offer);
    EXPECT_EQ(page().t("_N_label_name")->text(), nameOf(exchange._currentFreshId));
}

TEST_F(HeroExchange, ATradeIsForTheHeroWhomItsQuestionWasAbout) {
    openWith({19, 20, 10});
    tap("_N_btn_zhihuan");
    waitFor("OK");
    // The offer changes while the question is open. Agreeing then must not trade for 106 unasked,
    // so the first OK sends nothing and the question is put again.
    game.session().send(1549, SCMD1549{1, 106, 0});
    pass(100);
    tap("OK");
    pass(500);
    EXPECT_FALSE(sent(1550));
    tap("OK"); // to the same question about the other one
    EXPECT_EQ(expectSent(1550).as<CCMD1550>().a_merCfgId.value, 106);
}

TEST_F(HeroExchange, TheHeroReceivedTakesTheOffersPlaceASecondLater) {
    openWith({19, 20, 21});
    const std::string offered = textOf("_N_label_name");
    // The first answer reports no success and the second names no hero, so neither may clear the
    // offer.
    for (const SCMD1550& ignored : {SCMD1550{0, 3}, SCMD1550{1, 0}})
        game.session().send(1550, ignored);
    pass(100);
    EXPECT_NE(exchange._currentFreshId, 0);

    game.session().send(1550, SCMD1550{1, 9999}); // not in the roster
    pass(1200);
    // Without a hero to show, the arrival does not begin and the slots stay filled.
    EXPECT_EQ(filledSlots(), 3);

    game.session().send(1550, SCMD1550{1, 2});
    // The slots empty early in the arrival, but the name changes between 900 and 1100, so the two
    // checks enclose the moment.
    pass(900);
    EXPECT_EQ(filledSlots(), 0);
    EXPECT_EQ(textOf("_N_label_name"), offered);
    pass(200);
    EXPECT_EQ(textOf("_N_label_name"), "Count Vesper");
    tap("_offer");
    expectText("_N_name", "Count Vesper");
}

TEST_F(HeroExchange, TheHeroReceivedMayJoinTheRosterAfterTheTrade) {
    openWith({19, 20, 21});
    constexpr int received = 9999;
    game.session().send(1550, SCMD1550{1, received});
    pass(500);
    const MercBaseInfo* like = roster.getBaseInfoByMercId(vesper);
    // The hero joins 500 after the trade named it, so the client has to keep the id until then.
    // Its template is copied from Vesper, which makes the expected name known.
    push(1500, SCMD1500{{{.a_mercId = received, .b_mercCfgId = like->mercCfgId, .c_lv = 1}}});
    pass(1200);
    EXPECT_EQ(filledSlots(), 0);
    EXPECT_EQ(textOf("_N_label_name"), "Count Vesper");
}

TEST_F(HeroExchange, TheHeroesGivenLeaveTheirSlotsThoughTheAnswerWasLostWithTheLink) {
    openWith({19, 20, 21});
    const int offer = exchange._currentFreshId;
    loseTheWordAbout(game, [&] {
        tap("_N_btn_zhihuan");
        tap("OK");
    });
    // The server has made the trade, but the client cannot know that until it receives the present
    // roster.
    EXPECT_EQ(filledSlots(), 3);
    expectSent(100);
    await("the present roster", [&] { return !roster.getBaseInfoByMercId(19); });
    // No answer to 1550 arrives here; the slots are emptied because their heroes are gone from the
    // roster.
    EXPECT_EQ(filledSlots(), 0);
    pass(100);
    EXPECT_TRUE(Tujian2Mgr::getInstance().hasTemplate(offer));
}

TEST_F(HeroExchange, AClipWithoutAnAnchorPlaysInTheMiddleOfItsSlot) {
    // Put in place before the page opens and the clip is played. The frames state their size but
    // no anchor.
    putAtlas("Assets/Ui/yingling/effect/hc3.atf", "<frame name='1' x='0' y='0' width='40' height='20'/>"
                                                  "<frame name='2' x='0' y='0' width='40' height='20'/>");
    openWith({19, 20, 21});
    const Sprite& slot = *page().container("_mer1");
    // Measured while the head is still shown, and in the slot's own coordinates, so it can be
    // compared with the clip below.
    const Point middle = page().q("_head", page().q("_mer1"))->getBounds(&slot).center();
    game.session().send(1550, SCMD1550{1, 2});
    pass(100);
    const auto clip = std::ranges::find_if(
        slot.children(), [](const auto& child) { return dynamic_cast<EffectMovie*>(child.get()) != nullptr; });
    // Stops the test here if no clip is playing, as the next line would otherwise read past the
    // last child.
    ASSERT_NE(clip, slot.children().end());
    EXPECT_EQ((*clip)->getBounds(&slot).center(), middle);
}

TEST_F(HeroExchange, AnOfferThatComesDuringTheArrivalStaysInSight) {
    openWith({19, 20, 21});
    const int next = exchange._currentFreshId;
    game.session().send(1550, SCMD1550{1, 2});
    pass(300);
    // Sent 300 into the arrival, which would put the received hero's name up at about 1000. That
    // later step must not cover the newer offer.
    game.session().send(1549, SCMD1549{.a_type = 1, .b_merId = next});
    pass(1200);
    EXPECT_EQ(textOf("_N_label_name"), nameOf(next)) << "it is what the next trade brings";
}

TEST_F(HeroExchange, AHeroLockedMeanwhileLeavesAtTheNextRefill) {
    openWith({19, 20, 21});
    // The lock does not empty the slot by itself, so the trade is still sent with hero 20.
    YLStartController::getInstance().changeMercLock(20);
    TipsManager::hide();
    tap("_N_btn_zhihuan");
    tap("OK");
    expectSent(1550);
    pass(100);
    EXPECT_NE(roster.getBaseInfoByMercId(19), nullptr); // the server has refused

    // Asking for the free refreshes leads to a refill, which drops the locked hero from the slots
    // and from the stored choice.
    exchange.leftFreeTime.ask();
    pass(100);
    EXPECT_EQ(filledSlots(), 2);
    EXPECT_THAT(choices.getSelections(MERC_SELECT_YL_EXCHANGE), ElementsAre(19, 21));
}

TEST_F(HeroExchange, RefreshesAreFreeThenPaidThenLeadToTheRecharge) {
    EXPECT_EQ(VipManager::getInstance().getYLExchangeNumById(13), 5);
    // The lowest standing and no diamonds bought give one free refresh, so the second tap already
    // has to be paid for.
    setVipStanding(0);
    game.session().state().edit("vip").set("diamondsBought", 0);
    openWith({});
    const int first = exchange._currentFreshId, diamonds = purse::amount(game.session(), Currency::diamonds);
    expectText("_N_label_shengyu", "Free today: 1");
    tap("_N_btn_shuaxin");
    EXPECT_EQ(expectSent(1549).as<CCMD1549>().a_type.value, 2);
    expectText("_N_label_value", "50");
    EXPECT_NE(exchange._currentFreshId, first);
    EXPECT_EQ(textOf("_N_label_name"), nameOf(exchange._currentFreshId));

    tap("_N_btn_shuaxin");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), LanguageConfig::substitute(1710, 50));
    tap("YES");
    pass(100);
    EXPECT_EQ(purse::amount(game.session(), Currency::diamonds), diamonds - 50);

    game.requests.clear();
    // Leaves 49 diamonds, one short of the price. Starting from 300, 250 would remain after the
    // paid refresh, and adding 49 - 250 = -201 makes 49.
    purse::add(game.session(), Currency::diamonds, 49 - (diamonds - 50));
    tap("_N_btn_shuaxin");
    tap("YES");
    waitFor("OK");
    EXPECT_EQ(Alert::openAlerts().at(0)->text(), LanguageConfig::Get(1138));
    EXPECT_FALSE(sent(1549));

    moveToNextDay();
    expectText("_N_label_shengyu", "Free today: 1");
}

TEST_F(HeroExchange, TheLastFreeRefreshIsNoneBeforeTheServerTellsSo) {
    setVipStanding(0);
    game.session().state().edit("vip").set("diamondsBought", 0);
    openWith({19, 20, 21});
    const int diamonds = purse::amount(game.session(), Currency::diamonds);
    // Answers now take 1000, so the second refresh is tapped before the first is answered. It must
    // not count as free, nor take diamonds without a question.
    game.setDelay(1000);
    tap("_N_btn_shuaxin");
    tap("_N_btn_zhihuan"); // for the old offer, which is refused
    tap("OK");
    tap("_N_btn_shuaxin");
    pass(3000);
    EXPECT_EQ(purse::amount(game.session(), Currency::diamonds), diamonds);
    expectText("_N_label_value", "50");
}

// Uses the plain walk's account, which is below the required level: a tip appears instead of the
// page.
TEST_F(Walk, TheHeroExchangeIsClosedBelowItsLevel) {
    login();
    GameDispatcher::sendNotify("evt_show_ui_356");
    pass(1000);
    EXPECT_FALSE(isShown("_N_btn_zhihuan"));
    EXPECT_NE(TipsManager::current(), nullptr);
}

} // namespace
