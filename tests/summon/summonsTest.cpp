/*
 * Plays the summon pages in a running client against the practice server. A test logs in, sets up
 * the server's session or pushes a record as if the server had sent it, then taps controls and
 * checks what is shown and which commands went out. Time moves only as the tests let it pass, so
 * the waits are part of what is tested. The last test skips the pages and checks the practice
 * server's own draws.
 */
#include "Walk.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/game/reminders/FreeSummonSource.h"
#include "core/display/LayerMgr.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/stage/Global.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "items/economy/EconomyManager.h"
#include "net/records/items.h"
#include "net/records/notices.h"
#include "pages/MainContent.h"
#include "pages/MainStatusEvent.h"
#include "pages/ShowContentEvent.h"
#include "practice/game/worldClock.h"
#include "practice/rules/activities.h"
#include "practice/rules/daily.h"
#include "practice/rules/economy.h"
#include "practice/rules/heroes.h"
#include "practice/rules/items.h"
#include "summon/draw/YLZhaoHuanManager.h"
#include "summon/race/YLCallActivityManager.h"
#include "support/RecordingChannel.h"
#include "support/lostWord.h"
#include "support/storedTables.h"
#include "ui/modal/TipsManager.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int bramble = 101, marina = 105, zephyr = 106, isolde = 107, marinaFragment = 3201, ironOre = 3001;

class Summons : public Walk {
protected:
    // Delivers a result with one hero although the client asked for nothing. The leading 1 marks a
    // hero, the same type that draw() filters for.
    void pushHero(int cfgId) { push(1514, SCMD1514{{{1, cfgId, 1, 0}}}); }

    void setPurse(Currency currency, int amount) {
        // The purse only takes changes, so the difference is added: with 120 held and 98 wanted,
        // that is -22.
        purse::add(game.session(), currency, amount - purse::amount(game.session(), currency));
        game.settle();
    }

    // The summons' own commands that a tap sends.
    std::vector<int> sentBy(std::string_view control) {
        // Requests from earlier steps would otherwise be counted as sent by this tap.
        game.requests.clear();
        tap(control);
        // Leaves time for commands that follow the first answer, such as the 1526 and 1528 after a
        // free summon.
        pass(100);
        std::vector<int> sent = game.commands();
        std::erase_if(sent, [](int cmd) { return cmd != 1514 && cmd != 1526 && cmd != 1528; });
        return sent;
    }

    // The stars of the heroes that the server draws.
    std::vector<int> draw(int type) {
        // The request goes straight to the session, past the pages and their checks, and the stars
        // are then read from the result that reached the client.
        game.session().serve({1514, {static_cast<std::uint8_t>(type)}});
        game.settle();
        std::vector<int> stars;
        for (const SCMD1514Info& entry : summons().ZHResultCmd()->a_mercList)
            if (entry.a_type.value == 1)
                stars.push_back(YLStartManager::getInstance().getMercInitCfgVo(entry.b_cfgId.value)->star);
        return stars;
    }

    void expectWarning(int textId) {
        // A failed ASSERT leaves only this helper; the calling test goes on.
        ASSERT_TRUE(TipsManager::current());
        // The labels are collected anew at each look, because the text may appear only after some
        // time.
        const auto shows = [&] {
            const auto labels = dynamic_cast<BaseView&>(*TipsManager::current()).getClassChildren<TextField>();
            return std::ranges::count(labels, text(textId), &TextField::text) > 0;
        };
        EXPECT_TRUE(passUntil(shows)) << textId;
        // The window is closed so that the caller's next tap reaches the page beneath it.
        TipsManager::hide();
    }

    static YLZhaoHuanManager& summons() { return YLZhaoHuanManager::getInstance(); }
};

TEST_F(Summons, TheBadgeCountsTheFreeKindsThatAreDueAndGoesOutOnlyAtAChange) {
    std::vector<int> counts;
    GameDispatcher::addNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                              {this, [&](Event& event) {
                                   if (const auto& tab = event.data.get<TabCount>();
                                       tab.key == PopKey::YINGLING_ZHAOHUAN_FREE)
                                       counts.push_back(tab.msgNum);
                               }});
    // The answer names the three free kinds without a count, so none is due after login and the
    // badge starts at 0.
    game.replaceAnswer(1526, R"([{"1528": {"a_arr": [{"a_type": 5}, {"a_type": 6}, {"a_type": 7}]}}])");
    login();
    EXPECT_THAT(expectSent(1526).body, IsEmpty());
    EXPECT_THAT(expectSent(1527).body, IsEmpty());
    pass(3000);
    EXPECT_THAT(counts, ElementsAre(0));

    const int soon = worldClock::now() + 5;
    // Kind 5 is due in five seconds and kind 6 has no time to wait for, so the badge goes to 1 at
    // once and to 2 when the five seconds are over. Kind 7 has no time either, but no summons
    // left, and does not count.
    push(1526, SCMD1526{{{5, soon}}});
    push(1528, SCMD1528{{{5, 1}, {6, 1}}});
    pass(7000);
    EXPECT_THAT(counts, ElementsAre(0, 1, 2));
    EXPECT_TRUE(Global::IsShowMenuTip_ZH);
    EXPECT_THAT(FreeSummonSource::times(), ElementsAre(soon, 0, 0));

    beginAnotherRole();
    push(1526, SCMD1526{{{5, 0}, {6, 0}}});
    push(1528, SCMD1528{{{5, 1}, {6, 1}}});
    pass(2000);
    EXPECT_EQ(counts.back(), 2);
    // The last count was 2 before the change of role as well, so only the number of notices shows
    // that it was sent again.
    EXPECT_GT(counts.size(), 3u) << "another role's badge goes out anew, even with the same count";
}

TEST_F(Summons, CrystalsAreCheckedHereAndDiamondsByTheServer) {
    login();
    tap("_B_m_btn_5");
    EXPECT_EQ(textIn("summon4", "_N_label_cost"), "99");
    EXPECT_FALSE(view("summon4").q("_N_canvas_card")->visible());
    // One crystal less than the price of 99: the client refuses by itself and sends nothing.
    setPurse(Currency::crystals, 98);
    EXPECT_THAT(sentBy("summon4"), IsEmpty());
    expectWarning(92);

    // Diamonds are not checked by the client, so the request goes out at the first tap. The window
    // that follows has to be cancelled before the next control can be tapped.
    setPurse(Currency::diamonds, 287);
    EXPECT_THAT(sentBy("summon2"), ElementsAre(1514));
    tap("CANCEL");

    // Exactly the price is enough. The first tap only opens the confirmation, and the command
    // leaves with OK.
    setPurse(Currency::crystals, 99);
    EXPECT_THAT(sentBy("summon4"), IsEmpty());
    EXPECT_THAT(sentBy("okBtn"), ElementsAre(1514));
    EXPECT_EQ(game.last(1514).body, Bytes{4});
    EXPECT_EQ(EconomyManager::getInstance().economy().crystal, 0);
    waitFor("_N_Button_zzyc_1");
}

TEST_F(Summons, ASecondTapOnOkBuysNotTheKindBelowItWhileTheFirstIsUnanswered) {
    login();
    // Enough for two summons of 99, so a second purchase would not fail for want of crystals and
    // could not go unnoticed.
    setPurse(Currency::crystals, 198);
    setPurse(Currency::diamonds, 2500);
    tap("_B_m_btn_5");
    EXPECT_THAT(sentBy("summon4"), IsEmpty());
    game.setDelay(2000);
    // The place is noted while the button exists, because the second tap has to hit the same spot
    // after the window has closed.
    const Point place = waitFor("okBtn")->getBounds(&stage).center();
    EXPECT_THAT(sentBy("okBtn"), ElementsAre(1514));
    // The second tap comes about 600 ms after the first and the answer takes 2000, so the first is
    // certainly still unanswered.
    pass(500);
    EngineTest::tap(place);
    pass(500);
    EXPECT_FALSE(TipsManager::current());
    waitFor("_N_Button_zzyc_1");
    pass(500);
    EXPECT_THAT(sentBy("_N_Button_zzyc_1"), IsEmpty());
    EXPECT_THAT(sentBy("okBtn"), ElementsAre(1514));
    // The repeat button has to repeat kind 4, the one bought, and not the kind that lay under the
    // OK button.
    EXPECT_EQ(game.last(1514).body, Bytes{4});
}

TEST_F(Summons, AFullRosterRefusesEverySummon) {
    login();
    // The roster is full at 200 heroes, so just the missing ones are added, before any page is
    // opened.
    const int missing = 200 - YLStartManager::getInstance().GetMercNum();
    heroes::addAll(game.session(), std::vector(missing, bramble));
    open(PopKey::YINGLING_ZHAOHUAN_FREE);
    EXPECT_THAT(sentBy("summon6"), IsEmpty());
    expectWarning(28);
    tap("tab_9");
    EXPECT_THAT(sentBy("summon2"), IsEmpty());
    expectWarning(30);
    // A full roster cannot summon, so the result page with its repeat button is reached by a
    // pushed result. Each of the three ways to summon has a warning text of its own.
    pushHero(bramble);
    EXPECT_THAT(sentBy("_N_Button_zzyc_1"), IsEmpty());
    expectWarning(31);
}

TEST_F(Summons, ThePaidPageFollowsTheOfferTheLuckAndThePoints) {
    login();
    open(PopKey::YINGLING_ZHAOHUAN);
    const auto hasBadge = [this](const char* name) { return view(name).q("_N_bitmapex_callbg_3")->visible(); };
    // The second number switches the offer: with 1 summon2 has the promise and the badge, with 0
    // the badge is on summon3 instead.
    push(9005, SCMD9005{1, 1});
    EXPECT_EQ(textIn("summon2", "_N_label_text"), text(29));
    EXPECT_TRUE(hasBadge("summon2"));
    push(9005, SCMD9005{1, 0});
    EXPECT_EQ(textIn("summon2", "_N_label_text"), "One hero of 3 to 5 stars");
    EXPECT_FALSE(hasBadge("summon2"));
    EXPECT_TRUE(hasBadge("summon3"));

    // Luck above its maximum counts as full, so the width measured here serves as the 100 percent
    // for the next step.
    push(1527, SCMD1527{1500, 1000});
    expectText("_N_label_lucky", text(1287));
    const double full = shown("_N_canvas_lucky_green")->width();
    push(1527, SCMD1527{1, 1000});
    expectText("_N_label_lucky_rate", "1%");
    expectText("_N_label_lucky", text(1285) + "999" + text(1286));
    // The bar follows the rounded percentage: 1 of 1000 is drawn as one hundredth of the full
    // width, not one thousandth.
    EXPECT_NEAR(shown("_N_canvas_lucky_green")->width(), full / 100, 0.01);

    setPurse(Currency::summonPoints, 70);
    expectText("_N_label_jf", "积分：70");
}

TEST_F(Summons, TheFirstSummonsPromiseEndsThoughItsAnswerWasLostWithTheLink) {
    login();
    setPurse(Currency::diamonds, 1000);
    // The offer is set in the server's state as well as pushed to the client, because the client
    // will ask for it again after the link is lost.
    game.session().state().edit("typeValues").set("1", 1);
    push(9005, SCMD9005{1, 1});
    open(PopKey::YINGLING_ZHAOHUAN);
    EXPECT_EQ(textIn("summon2", "_N_label_text"), text(29));
    tap("summon2");
    // The answer to this summon never arrives, so the promise can only end through the 9005 that
    // the client sends afterwards.
    loseTheWordAbout(game, [&] { tap("okBtn"); });
    expectSent(9005);
    pass(100);
    EXPECT_NE(textIn("summon2", "_N_label_text"), text(29));
}

TEST_F(Summons, AFreeSummonCountsDownUntilItIsDueAgain) {
    game.replaceAnswer(1514, R"([{"1542": {}}])"); // no new hero's pop-up in the way
    login();
    // Without this, the 1528 sent at login could pass for the one that opening the page must send.
    game.requests.clear();
    open(PopKey::YINGLING_ZHAOHUAN_FREE);
    expectSent(1528);
    // One tap summons and then asks again for the waiting times and the remaining counts, which
    // the page needs for its countdown.
    EXPECT_THAT(sentBy("summon7"), ElementsAre(1514, 1526, 1528));
    await("the result", [] { return MainContent::getInstance().currentPanel()->key == 305; });
    EXPECT_FALSE(isShown("_N_Button_zzyc_1"));

    tap("_M_btn_return");
    EXPECT_THAT(textIn("summon7", "_N_label_time"), testing::MatchesRegex("9/10.*Iron Ore\\*5"));
    const std::string before = textIn("summon7", "_N_time_label");
    // A little over two seconds, so the label must have changed. The two labels are compared as
    // text, which orders times rightly only while both have the same number of digits.
    pass(2100);
    EXPECT_LT(textIn("summon7", "_N_time_label"), before);
    EXPECT_THAT(sentBy("summon7"), IsEmpty());

    // The clock jumps 900 seconds to the end of the wait, and the 1100 ms after it give the label
    // time for its next change.
    moveClock(900);
    pass(1100);
    EXPECT_EQ(textIn("summon7", "_N_time_label"), text(27));
    // With no summons left the kind stays closed although its time has come: the label changes and
    // a tap sends nothing.
    push(1528, SCMD1528{{{7, 0}}});
    EXPECT_EQ(textIn("summon7", "_N_time_label"), text(1674));
    EXPECT_THAT(sentBy("summon7"), IsEmpty());
    moveToNextDay();
    await("the new day's summons", [this] { return textIn("summon7", "_N_label_time").starts_with("10/10"); });
    EXPECT_THAT(sentBy("summon6"), ElementsAre(1514, 1526));
}

TEST_F(Summons, TheResultShowsAtTheDarkestMomentAndALaterOneJoinsOrStartsOver) {
    login();
    pushHero(bramble);
    waitFor("revealVeil");
    EXPECT_EQ(MainContent::getInstance().type(), 24);
    pass(300);
    pushHero(zephyr);
    // Counted from the veil's appearance, the second result came at 300 ms. It joins the running
    // reveal: still hidden at 500 ms, shown at 700.
    pass(200);
    EXPECT_FALSE(isShown("summoned106"));
    pass(200);
    EXPECT_TRUE(isShown("summoned106"));

    // The heroes are already visible, so this result starts a reveal of its own, with the same
    // times: hidden at 500 ms, shown at 700.
    push(1514, SCMD1514{{{2, marinaFragment, 1, 1}}});
    pass(500);
    EXPECT_FALSE(isShown("summoned105"));
    pass(200);
    EXPECT_TRUE(isShown("_N_award"));
    EXPECT_THAT(sentBy("_N_Button_zzyc_1"), IsEmpty()); // nothing was summoned that could be repeated
    // sentBy() has used 100 ms too, so this looks at the veil at about 900 ms and the next check
    // at about 1500.
    pass(100);
    EXPECT_TRUE(isShown("revealVeil"));
    pass(600);
    EXPECT_FALSE(isShown("revealVeil"));

    // A fragment was won, yet its cell opens the hero it belongs to.
    tap("summoned105");
    expectText("_N_name", "Marina");
}

TEST_F(Summons, AResultThatComesLateLeavesThePlayerWhereHeHasGoneSince) {
    login();
    for (const Millis timeOnPage : {0, 1480}) { // at last the other page is still on its way
        open(PopKey::YINGLING_ZHAOHUAN_FREE);
        // The answer takes 1500 ms. The first round leaves the page at once, the second about 20
        // ms before the answer arrives. Each round uses another free kind, since the first is
        // spent.
        game.setDelay(1500);
        tap(timeOnPage == 0 ? "summon6" : "summon7");
        pass(timeOnPage);
        ShowContentEvent::send(ContentType::TYPE_MAIL);
        // Long enough for the late answer to arrive and for a whole reveal to run, had it been
        // started.
        pass(4000);
        awaitPage(PopKey::MAIL);
        game.setDelay(0);
    }
}

TEST_F(Summons, AnArrowLeadsToTheHeroesBelow) {
    login();
    // Eight heroes fit on the page without an arrow. The ninth below does not, and it is Marina
    // because fewer stars sort later.
    push(1514, SCMD1514{{{1, isolde, 8, 0}}});
    waitFor("summoned107");
    EXPECT_FALSE(isShown("_N_more"));
    push(1514, SCMD1514{{{1, isolde, 8, 0}, {1, marina, 1, 0}}});
    waitFor("summoned107");
    tap("_N_more");
    EXPECT_FALSE(isShown("_N_more"));
    tap("summoned105");
    expectText("_N_name", "Marina");
}

TEST_F(Summons, TheRevealEndsWithItsPageAndComesAgainOnTheWayBack) {
    login();
    pushHero(bramble);
    waitFor("revealVeil");
    pass(200);
    // The page changes in the middle of the reveal, before the heroes are shown. Nothing may stay
    // behind in the effect layer, which is not part of the page.
    open(PopKey::LIANJI);
    EXPECT_FALSE(isShown("revealVeil"));
    EXPECT_EQ(LayerMgr::EffectLayer->numChildren(), 0);

    tap("_M_btn_return");
    waitFor("summoned101");
}

TEST_F(Summons, NewHeroesShowOneAfterAnotherInOneWindow) {
    login();
    push(1542, SCMD1542{{{isolde}, {zephyr}, {marina}}});
    // An announcement waits before its window opens, and after 1150 ms it is not yet there.
    pass(1150);
    EXPECT_FALSE(isShown("_N_btn_share"));
    for (const char* title : {"5-star Queen Isolde", "4-star Zephyr", "3-star Marina"}) {
        expectText("_N_label_name", title);
        pass(100);
        // Closing a window brings up the next hero, and after the third no window is left.
        tap("_N_btn_close");
    }
    EXPECT_FALSE(isShown("_N_btn_share"));
}

TEST_F(Summons, OneWelcomeTooManyLeavesThePlayerWhereHeIs) {
    login();
    const std::pair<const char*, std::function<void()>> places[] = {
        {"mainpage_icon_achieve", [] {}},
        {"_N_Button_zzyc_1", [this] { pushHero(isolde); }},
    };
    for (const auto& [control, goThere] : places) {
        SCOPED_TRACE(control);
        goThere();
        waitFor(control);
        // The reveal of the pushed hero has to be over before the announcements come.
        pass(2000);
        push(1542, SCMD1542{{{isolde}, {zephyr}}});
        const Ref<DisplayObject> button = waitFor("_N_btn_close");
        const Point place = button->getBounds(&stage).center();
        // Two heroes need two taps. The third hits the same spot with no window there, and must
        // neither leave the page nor send a command.
        for (int welcome = 0; welcome < 3; ++welcome) {
            game.requests.clear();
            tap(place);
            pass(1000);
        }
        EXPECT_FALSE(isShown("_N_btn_close"));
        EXPECT_TRUE(isShown(control));
        EXPECT_THAT(game.commands(), IsEmpty());
    }
}

TEST_F(Summons, EachAnnouncementReplacesThoseWhoWaitAndALogOutDropsThem) {
    login();
    push(1542, SCMD1542{{{marina}}});
    // Marina's window has not opened after 600 ms, so the next announcement takes her place and
    // she is never shown.
    pass(600);
    push(1542, SCMD1542{{{isolde}, {zephyr}, {bramble}}});
    expectText("_N_label_name", "5-star Queen Isolde");
    pass(1000);
    tap("_N_btn_close");
    expectText("_N_label_name", "4-star Zephyr");

    // Zephyr's window is open and Bramble still waits when Marina replaces him. The log-out then
    // closes the open window and drops the waiting hero.
    push(1542, SCMD1542{{{marina}}});
    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    pass(3000);
    EXPECT_FALSE(isShown("_N_btn_share"));
}

TEST_F(Summons, OnlyTwoChannelsShare) {
    RecordingChannel& channel = RecordingChannel::install();
    reachLoginScreen();
    waitFor("loginPrompt");
    channel.reportLogin();
    waitFor("_N_btn_loginbtn");
    login();
    // Only Isolde has a picture here, so Zephyr's message carries an empty one, seen as an extra
    // space.
    putXmlTable("yl_share.xml", R"(<item id="107" url="isolde.png"/>)");
    push(1542, SCMD1542{{{marina}, {bramble}, {isolde}, {zephyr}}});
    waitFor("_N_btn_share");
    // Each call closes one window and shares from the next, so Marina is passed over and the three
    // codes meet Bramble, Isolde and Zephyr. The code is set first, so that the new window opens
    // under it.
    const auto nextSharedOn = [&](int code) {
        PlatformSDK::PLATFORM_NAME = code;
        channel.calls.clear();
        tap("_N_btn_close");
        tap("_N_btn_share");
        EXPECT_EQ(isGreyedOut("_N_btn_share"), channel.calls.empty()) << code;
        return channel.calls;
    };
    const std::string lead = "facebookShare " + text(1608) + ' ' + text(1609) + ' ';
    EXPECT_THAT(nextSharedOn(43), IsEmpty());
    EXPECT_THAT(nextSharedOn(17), ElementsAre(lead + "5-star Queen Isolde has joined my company.  isolde.png 2001"));
    EXPECT_THAT(nextSharedOn(73), ElementsAre(lead + "4-star Zephyr has joined my company.   2001"));
}

TEST_F(Summons, TheFirstOrangeCardsPrizeIsClaimedOnce) {
    login();
    open(PopKey::YINGLING_ZHAOHUAN);
    tap("_N_btn_rkbtn");
    EXPECT_EQ(expectSent(1306).as<CCMD1306>().a_type.value, 9);
    // The button's text colour tells whether the prize can be claimed: grey when not, white when
    // it can.
    const auto claimColor = [this] { return view("prize1").b("_N_btn_lingqu")->fontColor(); };
    EXPECT_EQ(claimColor(), 0x999999u);
    EXPECT_EQ(textIn("prize1", "_N_lbl_hdz"), "");
    tap("_N_btn_lingqu");
    pass(100);
    EXPECT_EQ(std::ranges::count(game.commands(), 1310), 0);

    game.session().state().edit("summonRace").set("orange", 1);
    // Leaving the tab and coming back makes the page ask again, which is how it learns of the
    // changed state.
    tap("tab_351");
    tap("tab_350");
    expectText("_N_lbl_name", "Rowan");
    tap("_M_btn_return");
    waitFor("_N_lbl_rk_nb");
    tap("_N_btn_rkbtn");
    EXPECT_EQ(claimColor(), 0xFFFFFFu);
    const int diamonds = purse::amount(game.session(), Currency::diamonds);
    // With 300 ms until the answer, the second tap falls while the first claim is still on its
    // way.
    game.setDelay(300);
    tap("_N_btn_lingqu");
    tap("_N_btn_lingqu");
    EXPECT_EQ(expectSent(1310).as<CCMD1310>().a_rankType.value, 9);
    pass(700);
    EXPECT_EQ(claimColor(), 0x999999u);
    EXPECT_FALSE(TipsManager::current());

    // This claim goes past the client's button straight to the session. The purse has still grown
    // by 300 only once.
    game.session().serve({1310, {0, 9}});
    game.settle();
    EXPECT_EQ(purse::amount(game.session(), Currency::diamonds), diamonds + 300);
}

TEST_F(Summons, APrizesPictureAsksWhatItHolds) {
    login();
    open(PopKey::YL_CALL_ACTIVITY_LIST);
    tapIn("prize2", "_N_bit_wupin");
    EXPECT_EQ(expectSent(1298).as<CCMD1298>().a_id.value, 2302);
}

TEST_F(Summons, ARankingShowsThePlayerWithOrWithoutAPlace) {
    login();
    open(PopKey::YL_CALL_ACTIVITY_LIST);
    tapIn("prize2", "_N_btn_look");
    expectText("_N_lbl_mypm", "无");
    EXPECT_EQ(textIn("place1", "_N_lbl_name_0"), "Seraphine");
    // Without a place the rank and the score are dashes, while the name and level still come from
    // the player himself.
    const std::pair<const char*, const char*> own[] = {{"_N_lbl_pm_0", "-"},
                                                       {"_N_lbl_sju", "-"},
                                                       {"_N_lbl_name_0", "Rowan"},
                                                       {"_N_lbl_lv", "Lv.18"},
                                                       {"_N_lbl_sjbq", "新抽紫卡数"}};
    for (const auto& [label, words] : own)
        EXPECT_EQ(textIn("ownPlace", label), words);

    // 51 summons put the player second, and opening the other tab fetches the ranking that shows
    // it.
    game.session().state().edit("summonRace").set("summons", 51);
    tap("tab_352");
    expectText("_N_lbl_mypm", "2");
    EXPECT_EQ(textIn("place2", "_N_lbl_name_0"), "Rowan");
    EXPECT_EQ(textIn("ownPlace", "_N_lbl_sju"), "51");

    for (const int diamondType : {11, 15, 21, 26}) {
        push(1306, SCMD1306{diamondType, 0, {}});
        // A ranking of these types is not kept, so there is no list at all rather than an empty
        // one.
        EXPECT_EQ(YLCallActivityManager::getInstance().getListByType(diamondType), nullptr);
    }
}

TEST_F(Summons, TheEntryCountsDownToTheFirstRunningRacesEnd) {
    login();
    open(PopKey::YINGLING_ZHAOHUAN);
    activities::end(game.session(), 48);
    // Race 49 ends in three seconds while race 50 goes on. The label still reports the end, so it
    // follows the race that ends first; the button goes only when no race is left.
    activities::set(game.session(), {.a_id = 49, .b_endTime = worldClock::now() + 3});
    expectText("_N_lbl_rk_time", "时间到了！！");

    activities::end(game.session(), 50);
    pass(100);
    EXPECT_FALSE(isShown("_N_btn_rkbtn"));
}

TEST_F(Summons, ThePracticeWorldKeepsItsPromises) {
    game.world.startWith("hasRole", true);
    login(Realm::newPlayer);
    setPurse(Currency::diamonds, 10'000);
    EXPECT_GE(draw(2).at(0), 4);
    EXPECT_EQ(game.session().state()["typeValues"]["1"].toInt(), 0);

    // Ten heroes bring the luck to 100. The next single summon then gives five stars and uses the
    // luck up.
    EXPECT_EQ(draw(3).size(), 10u);
    EXPECT_EQ(summons().GetLuckCurr(), 100);
    EXPECT_THAT(draw(2), ElementsAre(5));
    EXPECT_EQ(summons().GetLuckCurr(), 0);
    const EconomyInfo purse = EconomyManager::getInstance().economy();
    // The sums cover all three draws, 1 + 10 + 1 heroes, for 3076 diamonds together.
    EXPECT_EQ(std::tuple(purse.diamond, purse.gold, purse.call_point), std::tuple(10'000 - 3076, 120'000, 120));

    // Nine of the day's ten are used up beforehand, so the first draw takes the last one. One more
    // hero and 5 ore show that the second gave nothing.
    daily::add(game.session(), "freeSummon7", 9);
    const int owned = YLStartManager::getInstance().GetMercNum();
    draw(7);
    draw(7); // refused
    EXPECT_EQ(YLStartManager::getInstance().GetMercNum(), owned + 1);
    EXPECT_EQ(bag::count(game.session(), ironOre), 5);
}

} // namespace
