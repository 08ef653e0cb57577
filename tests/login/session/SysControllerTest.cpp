/*
 * Checks what the client makes of the server's messages: error codes, shortages, plain texts,
 * counters, bulletins and notices. The fixture signs a role in and forgets what that recorded. A
 * test then pushes a record and looks for its effect, which may be a tip, an alert, a notification
 * in `heard`, a request at the practice server or a view on the stage. Tips are closed as they are
 * read and alerts are answered, so that one step's result isn't taken for the next one's.
 */
#include "login/SysController.h"

#include "battle/joinBattle.h"
#include "battle/run/MSSceneManger.h"
#include "core/display/FlutterWordEffect.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/stage/Global.h"
#include "guild/joinGuild.h"
#include "items/bag/ItemManager.h"
#include "items/economy/EnergyBuyMgr.h"
#include "login/LoginProxy.h"
#include "login/notices/CloseNoticeTip.h"
#include "login/notices/SysNotic.h"
#include "login/notices/SysNoticTop.h"
#include "login/session/SessionTest.h"
#include "net/records/notices.h"
#include "pages/MainStatusEvent.h"
#include "raids/joinRaids.h"
#include "summon/joinSummon.h"
#include "summon/race/YLCallActivityManager.h"
#include "support/CopyScreenDouble.h"
#include "ui/modal/Alert.h"
#include "ui/mvc/ForRole.h"

#include <gmock/gmock.h>

using testing::ElementsAre, testing::IsEmpty, testing::SizeIs;

namespace {

class MessageHub : public SessionTest {
protected:
    // play() comes last because it forgets what has been recorded, so nothing from joining or
    // signing in counts as a test's result.
    MessageHub() {
        joinBattle();
        joinGuild();
        joinRaids();
        joinSummon();
        play();
    }

    SysController& hub = SysController::getInstance();
};

// Three kinds of reaction are gathered in one list per code: notifications as they come, then
// requests, then the tip. An empty list therefore says that the code is passed over in silence.
TEST_F(MessageHub, EachErrorCodeHasItsReaction) {
    GameDispatcher::addNotify("evt_show_content_78", {this, [this] { heard.push_back("hunt"); }});
    YLCallActivityManager::getInstance().addEventListener(
        YLCallActivityManager::EVENT_GET_REWARD_SUCC,
        {this, [this](Event& event) { heard.push_back("taken " + event.data.toText()); }});
    GameDispatcher::addNotify(EffectMessage::FlutterWordEffect,
                              {this, [this](Event& event) { heard.push_back(event.data.get<FlutterWord>().txt); }});

    // Code 105, for example, makes the client send command 2502, which the loop below notes as
    // "sent 2502".
    const std::pair<int, Notes> cases[] = {
        {105, {"sent 2502"}},
        {4800, {ItemManager::getInstance().get_cfg(531)->describe}},
        {4801, {"taken 9"}},
        {5404, {"hunt"}},
        {115, {}},
        {4802, {}},
        {4803, {}},
        {4804, {}},
        {4900, {}},
        {120, {"the server's text"}},
        {2006, {"the server's text"}}, // no offer is known yet
        {9999, {"the server's text"}},
    };
    for (const auto& [code, expected] : cases) {
        pushError(code);
        // The exchange empties the recorded requests, so a request is counted for the code that
        // caused it and not again for the next.
        for (const Request& request : std::exchange(game.requests, {}))
            heard.push_back("sent " + std::to_string(request.cmd));
        if (const std::string tip = takeTip(); !tip.empty())
            heard.push_back(tip);
        EXPECT_EQ(std::exchange(heard, {}), expected) << code;
    }
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
}

// Code 0 stands for no push at all: that pass calls showBuy() directly and must end in the same
// alert.
TEST_F(MessageHub, TooFewDiamondsOfferTheRechargeAlsoAfterAnEnergyShortage) {
    for (const int code : {107, 108, 0}) {
        // Set anew in each pass, because the diamond alert has to take it back: the offer that
        // comes afterwards is then answered with text 1152.
        EnergyBuyMgr::getInstance().setClientKnowNotEnoughEnergy(true);
        code ? pushError(code) : hub.showBuy();
        EXPECT_EQ(theAlert().text(), text(1138)) << code;
        answerAlert("CANCEL");
        EnergyBuyMgr::getInstance().onOffer({.a_ResultType = SCMD2502::RESULT_NO_TIME_NO_CHARGE});
        EXPECT_EQ(theAlert().text(), text(1152)) << "the shortage was another's";
        answerAlert("OK");
    }
}

TEST_F(MessageHub, AShortageOffersThePageThatHelps) {
    listenFor("evt_show_content_49");
    listenFor("evt_show_content_30");
    // The CANCEL pass must leave nothing in `heard`, so the two entries expected at the end both
    // come from the YES pass.
    for (const char* button : {"CANCEL", "YES"}) {
        pushError(106);
        EXPECT_EQ(theAlert().text(), text(1202));
        EXPECT_EQ(textOf("YES"), text(1203));
        answerAlert(button);
        push(9003, SCMD9003{7593});
        answerAlert(button);
    }
    EXPECT_THAT(heard, ElementsAre("evt_show_content_49", "evt_show_content_30 137"));
}

// Once the price and the number of tries are known, 2006 opens an offer instead of showing the
// server's text as in the table above.
TEST_F(MessageHub, OffersMoreTriesOneAlertAtATime) {
    MSSceneManger::getInstance().sceneId = 70'000;
    MSSceneManger::getInstance().setBuyInfo({.a_diamond = 20, .b_add_tiems = 3});
    pushError(2006);
    // The repeated code must not stack a second alert, as theAlert() throws unless exactly one is
    // open.
    pushError(2006);
    EXPECT_EQ(theAlert().text(), text(1256) + "20" + text(338) + text(838) + "3" + text(337) + "?");
    // A tap beside the alert closes it without buying, and the next 2006 can open it again.
    tap(Point{10, 10}); // the mask
    EXPECT_THAT(game.requests, IsEmpty());

    pushError(2006);
    answerAlert("YES");
    EXPECT_THAT(game.commands(), ElementsAre(2014, 2013));
    EXPECT_EQ(game.last(2014).as<int>(), 70'000);
}

TEST_F(MessageHub, NamesAMissingItemAndShowsPlainMessages) {
    push(9003, SCMD9003{3001});
    EXPECT_EQ(takeTip(), "Iron Ore" + text(295));
    push(9003, SCMD9003{13});
    EXPECT_EQ(takeTip(), "");
    push(9004, SCMD9004{"Hello"});
    EXPECT_EQ(takeTip(), "Hello");
}

TEST_F(MessageHub, KeepsTheServersValuesAndTheMarketsBadge) {
    TabCount tab;
    ButtonMark mark;
    GameDispatcher::addNotify("MAIN_TAB_MSG_CHANGE", {this, [&](Event& event) { tab = event.data.get<TabCount>(); }});
    GameDispatcher::addNotify("NEW_TIP_STATUS_CHANGE",
                              {this, [&](Event& event) { mark = event.data.get<ButtonMark>(); }});
    listenFor("MERC_zhaohuan_CHANGE");
    // settle() lets the answers and notifications arrive first. The numbers are the tab's type,
    // key and count, then the mark's type and whether it shows.
    const auto badges = [&] {
        game.settle();
        return std::vector{tab.type, tab.key, tab.msgNum, mark.type, int{std::get<bool>(mark.show)}};
    };

    EXPECT_EQ(hub.getTypeValue(2), 0);
    hub.reqTypeValue(2);
    EXPECT_THAT(badges(), ElementsAre(5, 63, 6, 5, 1));
    hub.setTypeValue(2);
    EXPECT_THAT(badges(), ElementsAre(5, 63, 0, 5, 0));
    // With the menu flag set, the mark shows although the count is 0. The value -4 is kept as it
    // is but counted as 0 on the tab.
    Global::IsShowMenuTip_ZH = true;
    hub.setTypeValue(2, -4);
    EXPECT_THAT(badges(), ElementsAre(5, 63, 0, 5, 1));
    EXPECT_EQ(hub.getTypeValue(2), -4);

    EXPECT_THAT(heard, IsEmpty());
    push(9005, SCMD9005{1, 8});
    EXPECT_THAT(heard, SizeIs(1));

    // Value 2 and its menu flag belong to one role, so both must be gone when another begins.
    push(9005, SCMD9005{2, 1});
    beginAnotherRole();
    EXPECT_FALSE(hub.getTypeValue(2) || Global::IsShowMenuTip_SYS);
}

TEST_F(MessageHub, SortsTheBulletinsAndIgnoresWhatIsNoList) {
    const auto ids = [] {
        std::vector<int> found;
        for (const auto& bulletin : LoginProxy::getInstance().enterGameNotice())
            found.push_back(bulletin["id"].toInt());
        return found;
    };
    listenFor("Event_EnterGameNotice_Change");
    hub.requestNotice();
    game.settle();
    EXPECT_THAT(ids(), ElementsAre(2, 1, 3));

    // The bulletin on top comes first, and one without `is_top` counts as not on top. The ids are
    // compared as numbers: 9 precedes 10, which as text would be the other way round.
    push(9011, SCMD9011{R"([{"id": "10", "is_top": "0"}, {"id": "9"}, {"id": 30, "is_top": "1"}])"});
    push(9011, SCMD9011{"{broken"});
    EXPECT_THAT(ids(), ElementsAre(30, 9, 10));
    // Three replies came but two were lists; the broken one neither changes the bulletins nor
    // announces a change.
    EXPECT_THAT(heard, SizeIs(2));
}

TEST_F(MessageHub, HandsEachNoticeToItsView) {
    CloseNoticeTip& countdown = CloseNoticeTip::getInstance();
    push(4300, SCMD4300{SCMD4300::shutdown, "Soon", "2100000000"});
    waitFor("_N_label_time");
    EXPECT_FALSE(SysNotic::getInstance().parent());

    push(4300, SCMD4300{1, "News", "5"});
    EXPECT_TRUE(SysNotic::getInstance().parent());
    // The ordinary notice went to its own view and left the text and the time of the countdown
    // alone.
    EXPECT_EQ(std::tuple(countdown.desc, countdown.leftTime), std::tuple("Soon", 2'100'000'000));

    const auto bannerShows = [] { return SysNoticTop::getInstance().parent() != nullptr; };
    CopyScreenDouble battle;
    push(4301, SCMD4301{.c_content = "Before"});
    ASSERT_TRUE(passUntil(bannerShows));
    battle.shown = true;
    push(4301, SCMD4301{.c_content = "During"});
    battle.shown = false;
    // Long enough for "Before" to run out. The banner is then gone, so "During" was dropped and
    // not kept for after the battle.
    frames(210);
    EXPECT_FALSE(bannerShows());
}

} // namespace
