/*
 * Takes LoginController through whole sessions: the sign-in at the channel, the login commands 100
 * to 102, the main screen, a lost link and the ways back out. View, channel and server are doubles
 * that record what reaches them, and listenFor gathers notices in heard, so a test mostly acts and
 * then compares these records. signIn and enter go step by step, while play leads to the main
 * screen and leaves the records of calls and commands empty. The Reconnection fixture adds two
 * commands that betray when the features are refreshed.
 */
#include "login/LoginController.h"

#include "battle/run/MSSceneManger.h"
#include "boot/channel/platformEvents.h"
#include "boot/game/settings/SettingManager.h"
#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/display/FlutterWordEffect.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimeMgr.h"
#include "engine/system/Device.h"
#include "heroes/lineup/YLMateMgr.h"
#include "login/LoginMessage.h"
#include "login/LoginRequest.h"
#include "login/session/SessionTest.h"
#include "net/records/notices.h"
#include "net/records/welfare.h"
#include "pages/startup/StartUp.h"
#include "practice/game/recordValues.h"
#include "support/CopyScreenDouble.h"
#include "support/WatchedDisk.h"
#include "support/storedTables.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"
#include "ui/mvc/ForRole.h"
#include "ui/windows/PopContainer.h"
#include "welfare/centre/WelfareRequest.h"

#include <gmock/gmock.h>

#include <cmath>

using testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::Not, testing::SizeIs;

namespace {

class Login : public SessionTest {
protected:
    // Does what the role screen does when its button is tapped: it sets isFirstLogin and then
    // sends command 102. settle lets the answers come in before the test goes on.
    void createRole(const char* name) {
        login.isFirstLogin = true;
        LoginRequest::getInstance().createRole(
            {.a_serverId = AccountInfo::serverId, .b_userName = name, .c_sex = 2, .m_role_cfg = 1691});
        game.settle();
    }

    // Reports a login with a chosen account, where signIn uses the usual one.
    void signInAs(ChannelLogin account) {
        channelEvents().dispatchEventWith(PlatformEventDefine::loginSuccess, ChannelAnswer{.data = std::move(account)});
    }
};

class Reconnection : public Login {
protected:
    // Stands in for the features: 2500 is what they ask for after each login, and 5506 what they
    // ask for after a reconnection alone. Their place among the commands shows whether and when
    // each of the two ran.
    Reconnection() {
        startUp().batches = {{[this] { socket.sendMessage(2500); }}};
        startUp().reconnection = {[this] { socket.sendMessage(5506); }};
    }

    void playWithTheBusyIndicator() {
        play();
        // Show is called again on each try, because nothing plays until the clip has loaded. Hide
        // then makes sure that a test begins without the indicator.
        ASSERT_TRUE(passUntil([] { return Loading::Show(), Loading::isPlaying(); })) << "its clip loads";
        Loading::Hide();
    }

    void dropAndReconnect() {
        // Emptied before the drop, so that the first request seen afterwards must have come over
        // the new link.
        game.requests.clear();
        game.drop();
        ASSERT_TRUE(passUntil([&] { return !game.requests.empty(); }));
    }
};

using Logout = Login;

TEST_F(Login, LeadsAKnownAccountToTheMainScreen) {
    // The quote and the backslash have to arrive escaped in the JSON text that submitExtenData
    // hands to the channel.
    game.world.initialState.edit("role").set("a_userName", "\"Ro\\");
    listenFor("evt_logined_in");
    listenFor("evt_show_ui_1111");
    socket.addToHungerList({1200, {}}); // left over from an earlier session
    login.go();
    signIn();
    EXPECT_TRUE(view.panelVisible);
    enter();

    EXPECT_THAT(game.commands(), ElementsAre(100, 101));
    // Text that the channel did not give is sent as one blank and not as an empty string, as in
    // a_Account and h_mac.
    EXPECT_EQ(game.last(100).fields().toJson(),
              R"({"a_Account":" ","b_serverId":4,"c_timeStamp":0,"d_SinKey":"practice-session","e_ReConnect":0,)"
              R"("f_uid":"practice-session","g_platformId":26,"h_mac":" "})");
    EXPECT_THAT(view.calls, ElementsAre("open", "start panel", "close"));
    EXPECT_THAT(heard, ElementsAre("evt_logined_in", "evt_show_ui_1111 onLogin"));
    EXPECT_THAT(channel.calls,
                ElementsAre("setRoleInfo", R"(submitExtenData loginGameRole )"
                                           R"({"roleId":10001,"roleName":"\"Ro\\","roleLevel":18,"zoneId":4})"));
    EXPECT_EQ(std::tuple(AccountInfo::currExp, AccountInfo::totalExp, AccountInfo::creat_cfg),
              std::tuple(11000u, 19760u, 1651));
    EXPECT_TRUE(isRemembered());

    login.login(); // while connected
    game.settle();
    EXPECT_THAT(game.commands(), SizeIs(2));
}

TEST_F(Login, SendsWhatTheChannelAndThePhoneTell) {
    ConfigManager::OSType = OS_ANDROID;
    Device::getInstance().description = "Linux";
    Device::getInstance().info = {"9", "brand", "model", "1080*1920", "operator", "id", "WIFI"};
    signIn();
    signInAs({.userName = "ann", .timestamp = 77, .suid = "uid", .bindphone = 1, .mac = "0a"});
    enter();

    const auto record = game.last(100).as<CCMD100>();
    EXPECT_EQ(std::tuple(record.a_Account, record.c_timeStamp, record.f_uid, record.h_mac),
              std::tuple("ann", 77, "uid", "0a"));
    // The account above carries no sign, so the one from the build settings takes its place.
    EXPECT_EQ(record.d_SinKey, buildSettings::fallbackSign);
    EXPECT_EQ(game.last(101).fields().toJson(),
              R"({"a_mobileSys":"Linux","b_ver":"9","c_deviceName":"brand","d_deviceType":"model",)"
              R"("e_screen":"1080*1920","f_operator":"operator","g_netModel":"WIFI","h_bindPhone":1,)"
              R"("i_deviceId":"id"})");
    // On this system nothing is told about the device, so the record has to equal an untouched
    // CCMD101.
    ConfigManager::OSType = OS_WINDOWS;
    EXPECT_EQ(toValue(FieldView::of(deviceRecord())), toValue(FieldView::of(CCMD101{})));
}

TEST_F(Login, ANewAccountMakesItsRoleOnceAndNoNameTwice) {
    game.world.initialState.set("hasRole", false);
    GameDispatcher::addNotify(EffectMessage::FlutterWordEffect,
                              {this, [this](Event& event) { heard.push_back(event.data.get<FlutterWord>().txt); }});
    signIn();
    enter();
    EXPECT_THAT(game.commands(), ElementsAre(100));
    EXPECT_EQ(view.calls.back(), "create role");
    createRole("Wren");
    EXPECT_EQ(std::tuple(AccountInfo::nickName, AccountInfo::sex, AccountInfo::creat_cfg), std::tuple("Wren", 2, 1691));

    // Another account asks for the name that is already taken. It gets the tip and stays on the
    // role screen, and its second try makes role 10002.
    login.logout();
    signInAs({.suid = "another"});
    enter();
    createRole("Wren");
    EXPECT_THAT(heard, ElementsAre(text(1131)));
    EXPECT_TRUE(view.open);
    createRole("Moss");
    EXPECT_EQ(AccountInfo::id, 10002);

    login.logout();
    // play signs in with the usual account again, which has to find its own role, 10001, and not
    // the one made last.
    play();
    EXPECT_EQ(std::tuple(AccountInfo::id, AccountInfo::nickName), std::tuple(10001, "Wren"));
}

TEST_F(Login, TheSameAccountOnAnotherServerIsAnotherRole) {
    ForRole<int> ofTheRole;
    ForLogin<int> ofTheLogin;
    listenFor("evt_role_changed");
    play();
    const auto announcesAfter = [&](const std::function<void()>& change) {
        login.logout();
        heard.clear();
        // Set to 0 so that both outcomes can be told apart: the same role leaves it alone, another
        // one sets it back to 1.
        AccountInfo::isLogout = 0; // he has fought
        ofTheRole = ofTheLogin = 1;
        signIn();
        // The change comes after the sign-in and before the login, so that command 100 already
        // names the other server.
        change();
        login.login();
        // EXPECT and not ASSERT, because the lambda returns a value and ASSERT would leave it with
        // a plain return.
        EXPECT_TRUE(passUntil([] { return LoginController::LoginProgress() == LoginController::LOGIN_STAT_MAIN_UI; }));
        return heard.size();
    };
    EXPECT_EQ(announcesAfter([] {}), 0u);
    EXPECT_EQ(AccountInfo::isLogout, 0);
    // A second login of the same role keeps what belongs to the role and drops what belongs to the
    // login. With another server, and so another role, both go.
    EXPECT_TRUE(ofTheRole && !ofTheLogin);
    EXPECT_EQ(announcesAfter([] { ++AccountInfo::serverId; }), 1u);
    EXPECT_FALSE(ofTheRole || ofTheLogin);
    EXPECT_EQ(AccountInfo::isLogout, 1) << "the battle's speed was the other's choice";
}

TEST_F(Login, ANoticeAheadOfItsAnswersThrowsNobodyOut) {
    game.intercept = [](Session& session, const Request& request) {
        // The notice is sent ahead of the answer to each login command. Returning false lets the
        // server give its usual answer afterwards.
        if (request.cmd <= 102)
            session.send(9002, SCMD9002{1, "Welcome!"});
        return false;
    };
    play();
    // Time enough for a logout to show that would come with a delay.
    pass(10'000);
    EXPECT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
}

TEST_F(Login, OnlyANewRoleWithTheBattleFlagPlaysTheIntroduction) {
    listenFor("evt_logined_in");
    // Counts across all three logins: the controllers are registered with the first one and must
    // not be registered again by the next. Being static, it can be used by a lambda without a
    // capture.
    static int registryRuns = 0;
    startUp().controllers = {[] { ++registryRuns; }};
    putCopies(R"([{"id":10000, "type":11}])");
    CopyScreenDouble screen;
    const struct {
        bool isNew, flag;
        Notes heard;
    } cases[] = {{true, true, {}}, {true, false, {"evt_logined_in"}}, {false, true, {"evt_logined_in"}}};
    // The introduction needs both a new role and the flag. When it plays, evt_logined_in has to
    // stay away, since the main view would open over the battle.
    for (const auto& c : cases) {
        login.logout();
        heard.clear();
        login.isFirstLogin = c.isNew;
        game.replaceAnswer(101, R"([{"101": {"h_isBattle": )" + std::to_string(c.flag) + "}}]");
        signIn();
        enter();
        EXPECT_EQ(heard, c.heard) << &c - cases;
        // Reads the scene and sets it back to 0, so the next case can't pass on the scene of the
        // one before.
        EXPECT_EQ(std::exchange(MSSceneManger::getInstance().sceneId, 0), c.heard.empty() ? 10000 : 0) << &c - cases;
        EXPECT_EQ(registryRuns, 1) << "the battles need the features' controllers";
    }
}

TEST_F(Login, AnIntroductionThatCannotBeEnteredLeadsToTheMainView) {
    // The copies have no row for 10000, so the introduction can't begin although role and flag ask
    // for it. The login has to end in the main view instead of waiting for a battle.
    putCopies("[]");
    listenFor("evt_logined_in");
    login.isFirstLogin = true;
    game.replaceAnswer(101, R"([{"101": {"h_isBattle": 1}}])");
    signIn();
    enter();
    EXPECT_THAT(heard, ElementsAre("evt_logined_in"));
}

// He has tapped twice, or the link died behind his tap and all was asked again on the next one.
TEST_F(Login, WhatIsAnsweredTwiceNeitherDisownsANameNorEndsTheIntroduction) {
    game.world.initialState.set("hasRole", false);
    game.world.initialState.set("playsIntroduction", true);
    putCopies(R"([{"id":10000, "type":11}])");
    CopyScreenDouble screen;
    listenFor("evt_logined_in");
    listenFor(EffectMessage::FlutterWordEffect);
    signIn();
    enter();
    createRole("Wren");
    ASSERT_EQ(MSSceneManger::getInstance().sceneId, 10000);

    constexpr int refused = 1;
    // The role exists by now, so a second "created" must not ask for 101 again, and a refusal must
    // not show a tip about the name.
    for (const int state : {int{SCMD102::created}, refused})
        push(102, SCMD102{.a_state = state, .b_accountId = AccountInfo::id});
    push(101, SCMD101{.a_userName = "Wren", .c_level = 2, .h_isBattle = 1});
    EXPECT_THAT(game.commands(), ElementsAre(100, 102, 101));
    EXPECT_THAT(heard, IsEmpty());
    EXPECT_EQ(takeTip(), "");
    // The repeated 101 starts nothing anew, but its data still counts: the level becomes 2.
    EXPECT_EQ(AccountInfo::level, 2);
}

TEST_F(Login, ABannedAccountStartsOverAndAnUnknownStateDoesNothing) {
    // State 7 is none that the controller knows, so the answer changes nothing on the view.
    game.replaceAnswer(100, R"([{"100": {"a_state": 7}}])");
    signIn();
    view.calls.clear();
    enter();
    EXPECT_THAT(view.calls, IsEmpty());

    push(100, SCMD100{.a_state = SCMD100::Banned});
    EXPECT_EQ(takeTip(), text(1130));
    EXPECT_THAT(view.calls, ElementsAre("close", "open"));
    EXPECT_THAT(game.commands(), ElementsAre(100));
    // A ban ends the link as well and sets the progress back to 0, so the account has to begin
    // again from the sign-in.
    EXPECT_EQ(game.linkCount(), 0u);
    EXPECT_EQ(LoginController::LoginProgress(), 0);
}

TEST_F(Login, GoesOnWhenNothingCanBeWritten) {
    WatchedDisk::install().unwritable = {"cookie.data", "server_list.data"};
    play();
    EXPECT_FALSE(isRemembered());
}

TEST_F(Login, AFailedLoginAsksTheChannelAgainAndThenStartsAfresh) {
    // The server answers 100 with an error instead of a role. The channel then has to log out and
    // in again, so that the player can choose another account.
    game.play("expect 100\nsend 9002 {\"a_ErrCode\": 120, \"b_Content\": \"Too old.\"}");
    signIn();
    enter();
    EXPECT_THAT(channel.calls, ElementsAre("logout", "login"));
    EXPECT_EQ(takeTip(), "Too old.");

    loseLinkForGood(); // and the channel reports no logout
    game.setRefusing(false);
    game.requests.clear();
    signInAs({.suid = "fresh"});
    enter();
    EXPECT_THAT(game.commands(), ElementsAre(100, 101));
    EXPECT_EQ(game.last(100).as<CCMD100>().f_uid, "fresh");
    // A lost link came before, but this is another account, so the command must not claim to
    // continue a session.
    EXPECT_EQ(game.last(100).as<CCMD100>().e_ReConnect.value, 0);
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
}

TEST_F(Login, ARefusedSessionEndsEvenIfServerAndChannelKeepIt) {
    // The server takes command 100 and gives no answer, so the login hangs half way.
    game.play("expect 100");
    signIn();
    enter();
    // The first round refuses the login that is still waiting, the second a session that has
    // reached the main screen by the end of the first. Both times the next sign-in has to go out
    // with its own uid.
    for (const std::string uid : {"refused at the door", "refused while playing"}) {
        pushError(SCMD9002::ERROR_LOGIN_FAIL);
        view.calls.clear();
        signInAs({.suid = uid});
        EXPECT_EQ(view.calls.back(), "start panel");
        EXPECT_EQ(view.open, uid == "refused while playing");
        enter();
        EXPECT_EQ(game.last(100).as<CCMD100>().f_uid, uid);
        EXPECT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
    }
}

TEST_F(Login, TakesTheLevelInTheOrderThatListenersRelyOn) {
    play();
    // The upgrade is told before the new level is stored, so a listener still finds the old one in
    // AccountInfo and can compare the two. userDataUpdate follows it.
    GameDispatcher::addNotify(MGEvents::Event_Role_Upgrade,
                              {this, [this](Event& event) {
                                   const auto [oldLevel, newLevel] = event.data.get<RoleUpgrade>();
                                   EXPECT_EQ(AccountInfo::level, oldLevel);
                                   heard.push_back(std::to_string(oldLevel) + " to " + std::to_string(newLevel));
                               }});
    listenFor("userDataUpdate");

    // Starting from 18, the same level is no upgrade. 18 to 21 is one, but it skips the slot of
    // level 20. Reaching 20 opens the slot, here even from above and without an upgrade, and a
    // second 20 opens nothing more.
    const struct {
        int level;
        bool opensMateSlot;
        Notes heard;
    } cases[] = {
        {18, false, {"userDataUpdate"}},
        {21, false, {"18 to 21", "userDataUpdate"}}, // past the slot of level 20
        {20, true, {"userDataUpdate"}},
        {20, false, {"userDataUpdate"}},
    };
    for (const auto& [level, opensMateSlot, expected] : cases) {
        // Both amounts are above 2,147,483,647, so they would turn negative in a signed 32-bit
        // number on the way.
        push(103, SCMD103{level, 3'000'000'000u + level, 4'000'000'000u});
        EXPECT_EQ(std::exchange(heard, {}), expected);
        EXPECT_EQ(std::exchange<bool>(YLMateMgr::getInstance()._mainpageBlick, false), opensMateSlot) << level;
        EXPECT_EQ(std::tuple(AccountInfo::level, AccountInfo::currExp, AccountInfo::totalExp),
                  std::tuple(level, 3'000'000'000u + level, 4'000'000'000u));
    }
}

TEST_F(Login, SetsTheServerClockAndHandsPayCodesToTheChannel) {
    play();
    TimeMgr::getInstance().setServerTime(NAN); // as long as the server hasn't told it
    listenFor("mainpage_open_change");
    push(105, SCMD105{4'000'000'000u});
    push(105, SCMD105{4'000'000'000u});
    // The server tells seconds and the clock keeps milliseconds, so 4,000,000,000 becomes 4e12.
    // The same time is pushed twice, but the main page is told just once.
    EXPECT_EQ(TimeMgr::getInstance().serverTime(), 4e12);
    EXPECT_THAT(heard, ElementsAre("mainpage_open_change")) << "the first time opens what depends on it";

    push(4204, SCMD4204{"first", 6});
    // The goods are set between the two codes, so the first call ends with an empty name and the
    // second with "gems".
    WelfareRequest::getInstance().goods = "gems";
    push(4204, SCMD4204{"second", 30});
    EXPECT_THAT(channel.calls, ElementsAre("pay 4 6 first ", "pay 4 30 second gems"));
}

TEST_F(Login, ANameMustBeDrawable) {
    EXPECT_TRUE(LoginRequest::IsNickNameValid("Wren"));
    EXPECT_FALSE(LoginRequest::IsNickNameValid(""));
    EXPECT_FALSE(LoginRequest::IsNickNameValid("Wren🐦"));
}

// Runs without the fixture and so without its font: a name that can't be checked counts as not
// drawable.
TEST(NickName, IsNeverValidWithoutTheFont) {
    EXPECT_FALSE(LoginRequest::IsNickNameValid("Wren"));
}

TEST_F(Reconnection, SilenceShowsTheBusyIndicatorUntilTheProbeIsAnswered) {
    playWithTheBusyIndicator();

    game.setSilent(true);
    socket.sendMessage(1200);
    // The indicator and the probe 106 come after one second without an answer: not yet at 999 ms,
    // but at 1001.
    pass(999);
    EXPECT_FALSE(Loading::isPlaying());
    pass(2);
    EXPECT_TRUE(Loading::isPlaying());
    // A second command during the same silence must not send a probe of its own; the traffic shows
    // a single 106.
    socket.sendMessage(1200);
    pass(1500);
    EXPECT_THAT(game.traffic(), ElementsAre(1200, 106, 1200));

    push(106, {});
    EXPECT_FALSE(Loading::isPlaying());
    Loading::Show(); // somebody else's
    // No probe is waiting now, so this answer has no right to take away an indicator that other
    // code has shown.
    push(106, {});
    EXPECT_TRUE(Loading::isPlaying());
}

TEST_F(Reconnection, ALinkThatDiesAfterALateAnswerIsFoundUnderTheBusyIndicator) {
    playWithTheBusyIndicator();
    socket.echoes().markHere(); // the server echoes, so its silence will tell
    game.settle();
    game.setSilent(true);
    socket.sendMessage(1200);
    // More than the one second after which the probe goes out, so the answer below comes too late
    // to prevent it.
    pass(1500);
    push(1200, {}); // the last sign of life; the probe stays unanswered
    EXPECT_TRUE(Loading::isPlaying());

    pass(8000);
    // A new command 100 shows that the link was given up as dead and the login repeated over a new
    // one.
    EXPECT_THAT(game.commands(), Contains(100));
}

TEST_F(Reconnection, ALateAnswerOfAServerThatEchoesNothingCostsNoLogin) {
    playWithTheBusyIndicator();
    // This server ignores the probe, and its other answers take 1500 ms, longer than the second
    // after which the indicator appears.
    game.replaceAnswer(106, "[]");
    game.setDelay(1500);
    socket.sendMessage(1200);
    pass(3000);
    EXPECT_FALSE(Loading::isPlaying());
    // The probe stays unanswered all this time. As this server has not echoed one before, its
    // silence proves nothing and must not cost the link.
    pass(20'000);
    EXPECT_THAT(game.traffic(), ElementsAre(1200, 106));
}

TEST_F(Reconnection, RepeatsTheLoginAndTheKeptCommandsAndRefreshesTheFeatures) {
    play();
    ForLogin<bool> known;
    known = true;
    // The repeated login has to carry the uid with which the session began, not what stands in
    // AccountInfo now.
    AccountInfo::suid = "changed meanwhile";
    // The server takes 9011 without answering it, so the command is kept and has to be sent again
    // after the drop.
    game.play("expect 9011");
    socket.sendMessage(9011);
    game.settle();
    dropAndReconnect();

    EXPECT_EQ(game.last(100).as<CCMD100>().f_uid, "practice-session");
    EXPECT_EQ(game.last(100).as<CCMD100>().e_ReConnect.value, 1);
    // The order matters: the login first, then the kept command, then what the features ask for.
    // Command 101 is missing because the role is already known.
    EXPECT_THAT(game.commands(), ElementsAre(100, 9011, 2500, 5506));
    EXPECT_THAT(view.calls, IsEmpty());
    EXPECT_TRUE(known) << "a new link is no login";
}

TEST_F(Reconnection, AFeatureThatThrowsCostsOnlyItsOwnRequests) {
    // The broken feature runs ahead of the one that sends 5506, so that command can only arrive if
    // the error stopped nothing else.
    startUp().batches.front().front() = [] { throw std::runtime_error("broken"); };
    play();
    dropAndReconnect();
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("broken"));
    EXPECT_EQ(game.commands().back(), 5506);
}

TEST_F(Reconnection, BeforeTheRoleTheLoginGoesOn) {
    // Command 101 gets no answer, so the link is lost before the role is known. The new link has
    // to finish the login and not refresh features that have not started.
    game.play("expect 101");
    signIn();
    enter();
    dropAndReconnect();
    EXPECT_THAT(game.commands(), Not(Contains(2500)));
    EXPECT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
}

TEST_F(Reconnection, AfterFourInVainOneAlertAsks) {
    play();
    game.setSilent(true);
    // The server accepts each link but answers nothing, so each drop uses up one of the four
    // attempts.
    for (int attempt = 0; attempt < 4; ++attempt)
        dropAndReconnect();
    game.drop();
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
    // A further error while the alert is open must not put a second one on top of it.
    socket.dispatchEventWith(CustomSocket::SOCKET_ERROR, 1);
    EXPECT_EQ(theAlert().text(), text(1126));
    EXPECT_EQ(textOf("OK"), text(1127));
    EXPECT_FALSE(view.panelVisible);

    game.setSilent(false);
    pass(10'000);
    // The server would answer again, but with the attempts used up no link is made until the
    // player taps OK.
    EXPECT_EQ(game.linkCount(), 0u);
    answerAlert("OK");
    EXPECT_THAT(game.commands(), Contains(2500));
    dropAndReconnect(); // the reply has given the four attempts back
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
}

TEST_F(Reconnection, TheAlertClosesByItselfOnceTheServerIsBack) {
    play();
    loseLinkForGood();
    pass(10'000);
    EXPECT_EQ(theAlert().text(), text(1126));
    game.setRefusing(false);
    // The attempts go on behind this alert, and 2100 ms are enough for the next one to find the
    // server.
    pass(2100);
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
    EXPECT_THAT(game.commands(), ElementsAre(100, 2500, 5506));
}

TEST_F(Reconnection, WhoeverIsAwayForLongerThanAMinuteIsAskedFirst) {
    play();
    loseLinkForGood();
    // Just past the minute: from here on the attempts stop, and even a server that is back is not
    // called without the player's consent.
    pass(61'000);
    game.setRefusing(false);
    pass(10'000);
    EXPECT_EQ(game.linkCount(), 0u) << "he may play on another device by now";
    EXPECT_THAT(game.requests, IsEmpty());
    answerAlert("OK");
    EXPECT_THAT(game.commands(), ElementsAre(100, 2500, 5506));

    loseLinkForGood();
    pass(10'000);
    game.setRefusing(false);
    pass(2100);
    EXPECT_THAT(Alert::openAlerts(), IsEmpty()) << "the next alert has a minute of its own";
}

TEST_F(Reconnection, ANewLoginInheritsNeitherTheAlertNorTheUsedUpAttempts) {
    play();
    game.setSilent(true);
    // Uses up the attempts and leaves the alert open, so that the logout has both to clear away.
    for (int attempt = 0; attempt < 4; ++attempt)
        dropAndReconnect();
    loseLinkForGood();
    channel.reportLogout();
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());

    game.setRefusing(false);
    signIn();
    enter();
    // Fails unless a request goes out after the drop, and for that the new login must have
    // attempts of its own.
    dropAndReconnect();
}

TEST_F(Reconnection, AnUnreachableServerBringsTheStartPanelBack) {
    const auto enterInVain = [&] {
        game.setRefusing(true);
        enter();
        ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
        EXPECT_TRUE(view.panelVisible);
        game.setRefusing(false);
    };
    signIn();
    enterInVain();
    EXPECT_EQ(stage.hitTest({320, 900}, true), &stage) << "a mask would cover the panel";
    // Choosing a server closes the alert, but connecting is left to the start button, so nothing
    // may be sent yet.
    GameDispatcher::sendNotify(LoginMessage::selectServerId);
    pass(100);
    EXPECT_THAT(Alert::openAlerts(), IsEmpty());
    EXPECT_THAT(game.requests, IsEmpty());

    enterInVain();
    // The link now succeeds without an answer, so this shows the moment in between: 100 has been
    // sent and the start panel is hidden.
    game.setSilent(true);
    answerAlert("OK");
    EXPECT_THAT(game.commands(), ElementsAre(100));
    EXPECT_FALSE(view.panelVisible);
}

TEST_F(Logout, ALoginElsewhereReturnsToTheLoginScreensAndKeepsTheAccount) {
    play();
    pushError(SCMD9002::ERROR_LOGIN_OTHERPLACE);
    game.drop();
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
    // After this notice the dropped link must not be rebuilt, as that would throw out the other
    // device in turn. The alert is all that may follow.
    pass(10'000);
    EXPECT_THAT(game.requests, IsEmpty());
    EXPECT_EQ(theAlert().text(), text(1128));
    answerAlert("OK");
    EXPECT_THAT(view.calls, ElementsAre("open"));
    EXPECT_TRUE(isRemembered());

    listenFor("evt_logined_in");
    play();
    EXPECT_THAT(heard, SizeIs(1)); // no listener is doubled
    // The new login has to lift the ban on reconnecting: the alert is now the one for a lost link,
    // 1126, and not 1128.
    loseLinkForGood();
    EXPECT_EQ(theAlert().text(), text(1126));
}

TEST_F(Logout, TheChannelsLogoutClosesEverythingAndForgetsTheAccount) {
    play();
    // Reading the head sends command 104 if the server has not been told yet. The lambda removes
    // these requests and returns their number, so a second read counts only what is new.
    const auto headsToldAtARead = [this] {
        SettingManager::getInstance().headId();
        game.settle();
        return std::erase_if(game.requests, [](const Request& sent) { return sent.cmd == 104; });
    };
    SettingManager::getInstance().setHeadId(101);
    headsToldAtARead();
    EXPECT_EQ(headsToldAtARead(), 0u);
    const auto window = make<PopContainer>();
    window->setKey(1);
    window->setIsPop(true);
    // The shutdown is announced for a moment in server time, two minutes ahead, so its countdown
    // is still on the stage when the logout comes.
    const auto inTwoMinutes = static_cast<int>(TimeMgr::getInstance().serverTimeSec()) + 120;
    push(4300, SCMD4300{SCMD4300::shutdown, "Soon", std::to_string(inTwoMinutes)});
    waitFor("_N_label_time");

    channel.reportLogout();
    game.settle();
    EXPECT_THAT(PopManager::getInstance().openWindows(), IsEmpty());
    EXPECT_FALSE(isShown("_N_label_time"));
    EXPECT_FALSE(isRemembered());
    EXPECT_THAT(view.calls, ElementsAre("open"));
    EXPECT_EQ(game.linkCount(), 0u);

    play();
    EXPECT_EQ(headsToldAtARead(), 1u) << "the account's settings are read anew";
}

TEST_F(Logout, WithoutAChannelLoginTheAccountOfTheLastRunStays) {
    // The account is remembered although the channel has reported no login in this run, so the
    // logout report does not concern it.
    AccountInfo::save();
    channel.reportLogout();
    EXPECT_TRUE(isRemembered());
    EXPECT_THAT(view.calls, ElementsAre("open"));
}

TEST_F(Logout, AResetShowsTheLogoAndLeavesTheLoginScreensClosed) {
    play();
    const std::size_t before = engine.nativeStage().children().size();
    GameDispatcher::sendNotify(ModuleCmuEvents::RESET_GAME);
    game.settle();
    // The one additional child is the logo. The login screens stay shut, and unlike after the
    // channel's logout the account is kept.
    EXPECT_EQ(engine.nativeStage().children().size(), before + 1);
    EXPECT_THAT(view.calls, IsEmpty());
    EXPECT_EQ(LoginController::LoginProgress(), 0);
    EXPECT_EQ(game.linkCount(), 0u);
    EXPECT_TRUE(isRemembered());
}

} // namespace
