/*
 * Checks what the client asks the server for when the main screen starts, in which order, and what
 * it shows then. Requests are turned into text by takeRequests(), which also empties the game's
 * list, so each check sees only what was sent since the last one. The batches are tested frame by
 * frame after a finished login, and then as part of whole logins: a first, a second, one after a
 * lost link and one that begins with a battle. Follow-up requests that may fall between batches
 * are stripped before exact comparisons.
 */
#include "pages/startup/StartUp.h"
#include "Walk.h"
#include "core/config/AccountInfo.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "home/hud/MainView.h"
#include "home/hud/MainViewCtrl.h"
#include "items/bag/ItemManager.h"
#include "login/LoginController.h"
#include "login/LoginMessage.h"
#include "pages/ContentPopDic.h"
#include "pages/startup/MainEssentialProxy.h"
#include "support/CopyScreenDouble.h"
#include "support/RecordingChannel.h"
#include "support/storedTables.h"
#include "ui/modal/Loading.h"
#include "ui/modules/ModuleFactory.h"

#include <gmock/gmock.h>

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

namespace {

// A command, and after a colon its body in hexadecimal.
const std::string registryRequests = "4800 1231 2005 4700 3902 ";
// One string for each batch, in the order of sending. Every request ends with a space, as
// takeRequests() writes it. Neither 1231 nor 2005 may stand here, because withoutFollowUps() takes
// them out of what was sent.
const std::vector<std::string> batches = {
    "2013 2001 2011 500 501 1200 1210 3010 5200 5400 ",
    "2015 4703 4105 4104 ",
    "1100:00 1130:00 1900:01 1904 2500 ",
    "4000:00 4006:00 4002:00 4015:01 4004:00 4000 4200 4010 4012 4203 4100:00 4210 ",
    "1500 1518:00000000 1522:00000000 1526 1527 3900:00 1703:00 1407 ",
    "2206:00 2202:00 2010 107 2900 9005:0001 ",
    "9005:0002 9011 1530 1800:00 4102:02 4102:03 ",
    "2700:00 3902 1544 1561 1155:0005 ",
    "1549:01 5100 1163:0100 1156 1243 4603 ",
    "602 601 4700 4800 4803 ",
    "1544 4900 4901 4917 1561 4915 1562 5301 ",
};

constexpr int keepAlive = 106; // behind each batch

// Writes each request as its number and, if it has a body, a colon and two digits for each byte:
// command 1155 with the bytes 0 and 5 becomes "1155:0005 ". The list is swapped for an empty one,
// so a second call gives only newer requests.
std::string takeRequests(GameServer& game) {
    std::string sent;
    for (const Request& request : std::exchange(game.requests, {})) {
        if (request.cmd == keepAlive)
            continue;
        sent += std::to_string(request.cmd) + (request.body.empty() ? "" : ":");
        for (const auto byte : request.body)
            sent += {"0123456789ABCDEF"[byte / 16], "0123456789ABCDEF"[byte % 16]};
        sent += " ";
    }
    return sent;
}

// The home page asks for the mystery shop's offers whenever it shows, which may be between any two batches.
// A VIP record makes the boss trial ask for its list again.
std::string withoutFollowUps(std::string sent) {
    // Both entries are four digits and a space, hence the 5 below; a follow-up of another length
    // would need its own count.
    for (const char* followUp : {"1231 ", "2005 "})
        for (std::size_t at; (at = sent.find(followUp)) != std::string::npos;)
            sent.erase(at, 5);
    return sent;
}

// Global, so that steps and listeners without a capture can write to it. The test of a repeated
// login appends and needs it empty at the start; the one about the HUD overwrites it.
std::string steps;

class Batches : public Walk {
protected:
    // The login makes a run of its own, whose requests are thrown away here so that the tests see
    // only the run they start.
    Batches() {
        login();
        takeRequests(game);
    }

    // Lets one frame pass and the answers settle before it reads, so that what the answers set off
    // counts towards the same frame.
    std::string nextFrame() {
        frames();
        game.settle();
        return withoutFollowUps(takeRequests(game));
    }

    MainEssentialProxy& proxy = MainEssentialProxy::getInstance();
};

class MainScreenStart : public Walk {
protected:
    // Listens before any login. An entry is the event's name with its data straight behind it, so
    // "evt_show_content_1" with the data 35 is noted as "evt_show_content_135".
    MainScreenStart() {
        for (const char* name : {"evt_show_content_1", "evt_show_ui_1001"})
            GameDispatcher::addNotify(
                name, {this, [this](Event& event) { shownAtLogin.push_back(event.type + event.data.toText()); }});
    }

    void askForMainView(const Payload& payload) {
        GameDispatcher::sendNotify(MGUIEvent::EVENT_SHOW_UI_MAINVIEW, payload);
    }

    std::vector<std::string> shownAtLogin;
};

} // namespace

TEST_F(Batches, LeaveOneAFrame) {
    proxy.requestEssentialData();
    for (const std::string& batch : batches)
        EXPECT_EQ(nextFrame(), batch);
    // Two idle frames after the last batch show that the run ends and does not start over.
    EXPECT_EQ(nextFrame(), "");
    EXPECT_EQ(nextFrame(), "");
}

TEST_F(Batches, ALoginDuringARunBeginsAgain) {
    // With a single step in the first batch, the text counts how often a run has begun. Two frames
    // take the first run past that batch, so the second "request " can only come from starting
    // again.
    startUp().batches.front() = {[] { steps += "request "; }};
    proxy.requestEssentialData();
    nextFrame();
    nextFrame();
    proxy.requestEssentialData();
    nextFrame();
    EXPECT_EQ(steps, "request request ");
}

TEST_F(Batches, AFeatureThatThrowsCostsOnlyItsOwnRequests) {
    startUp().batches[0][1] = [] { throw std::runtime_error("broken"); }; // in place of the VIP's
    proxy.requestEssentialData();
    // Only 500 and 501 are gone. The steps after the broken one still run in the same frame, and
    // the next batch comes in its turn.
    EXPECT_EQ(nextFrame(), "2013 2001 2011 1200 1210 3010 5200 5400 ");
    EXPECT_EQ(nextFrame(), batches[1]);
    EXPECT_THAT(takeUncaughtErrors(), ElementsAre("broken"));
}

TEST_F(MainScreenStart, TheFirstLoginRunsTheRegistryAndASecondOnlyTheBatches) {
    std::string allBatches;
    for (const std::string& batch : batches)
        allBatches += batch;

    login();
    const std::string first = takeRequests(game);
    EXPECT_THAT(first, HasSubstr(registryRequests));
    // Both sides are stripped, as a follow-up between two batches would break the one long
    // substring. That substring also proves that the batches come right behind the registry's
    // requests.
    EXPECT_THAT(withoutFollowUps(first), HasSubstr(withoutFollowUps(registryRequests) + allBatches));
    EXPECT_THAT(shownAtLogin, ElementsAre("evt_show_content_135", "evt_show_ui_1001"));
    EXPECT_FALSE(Loading::isPlaying());
    const Ref<MainView> hud = MainViewCtrl::view();

    GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
    EXPECT_FALSE(isShown("_T_txt_name"));
    // The second login gets an empty bag, while the item from the first is still held. It must be
    // gone afterwards, so the answer has to replace the old things and not add to them.
    game.replaceAnswer(1200, "[]");
    ASSERT_TRUE(ItemManager::getInstance().get_item_by_id(1));
    login();
    const std::string again = takeRequests(game);
    EXPECT_THAT(withoutFollowUps(again), HasSubstr(allBatches));
    // The two stand next to each other only in the registry's requests, not in the batches, so the
    // pair tells whether the registry ran again.
    EXPECT_THAT(again, Not(HasSubstr("4700 3902")));
    EXPECT_FALSE(ItemManager::getInstance().get_item_by_id(1));
    EXPECT_EQ(MainViewCtrl::view(), hud);
    // Two entries for each login.
    EXPECT_EQ(shownAtLogin.size(), 4u);
    expectText("_T_txt_name", "Rowan");
}

TEST_F(MainScreenStart, AfterALostLinkTheFeaturesAskAgainForAllButTablesThatTheyHave) {
    RecordingChannel& channel = RecordingChannel::install();
    reachLoginScreen();
    waitFor("loginPrompt");
    channel.reportLogin();
    waitFor("_N_btn_loginbtn");
    login();
    // Emptied before the link is dropped, so that what is read later was sent after the loss.
    game.requests.clear();
    game.drop();
    expectSent(5506);
    EXPECT_EQ(channel.calls.back(), "reconnect");
    game.settle();
    const std::string sent = takeRequests(game);
    std::string again;
    for (const std::string& batch : batches)
        again += batch;
    // Takes out the requests for tables that are kept over a lost link. Each piece must occur in
    // the batches exactly as written here: if one isn't found, erase() throws std::out_of_range.
    for (const std::string known : {"4703 4105 4104 ", "2202:00 ", "4917 "})
        again.erase(again.find(known), known.size());
    EXPECT_THAT(sent, HasSubstr(again));
    // Neither of these is in a batch, so they come on top of the repeated ones.
    EXPECT_THAT(sent, HasSubstr("1809 4910 "));
}

// The table has two tabs without a page, to which nothing leads.
TEST_F(MainScreenStart, EveryTabIsAnswered) {
    login();
    // The two sides must differ: a tab has a listener or is one of the two exceptions, never both
    // and never neither. The test thus also fails once an exception gets its page.
    for (const auto& [type, row] : ContentPopDic::KEY_MAP_DIC())
        for (const Ref<TabEntry>& tab : row.tabs)
            EXPECT_NE(GameDispatcher::getInstance().hasEventListener(MGUIEvent::getUIEvent(tab->key)),
                      tab->key == PopKey::UI_WELFARE_SJ || tab->key == PopKey::APPSTORE)
                << tab->key << " of type " << type;
}

TEST_F(MainScreenStart, TheHudHearsBeforeTheFeatures) {
    reachLoginScreen(); // the features have joined
    const auto readName = [] {
        if (const Ref<MainView> hud = MainViewCtrl::view())
            steps = hud->t("_T_txt_name")->text();
    };
    // Put first, so that this listener joins ahead of those that the controllers add at the login.
    // If it already reads the new name from the HUD, the HUD was told before it, and so before
    // them.
    startUp().controllers.insert(startUp().controllers.begin(), [readName] {
        GameDispatcher::addNotify(LoginMessage::userDataUpdate, {nullptr, readName});
    });
    login();
    AccountInfo::nickName = "Willow";
    GameDispatcher::sendNotify(LoginMessage::userDataUpdate);
    EXPECT_EQ(steps, "Willow");
}

TEST_F(MainScreenStart, BulletinsComeFromLevelSevenAndOnlyWithALogin) {
    login();
    // The count covers both requests, the plain one and the one with "onLogin". At level 6 they
    // may show one thing together and at level 7 two, so anything shown for the plain request
    // would be one too many.
    for (const auto& [level, shownCount] : {std::pair{6, 1u}, {7, 2u}}) {
        shownAtLogin.clear();
        AccountInfo::level = level;
        askForMainView({});
        askForMainView("onLogin");
        EXPECT_EQ(shownAtLogin.size(), shownCount) << level;
    }
}

TEST_F(MainScreenStart, ASecondRequestBeforeTheLayoutShowsTheLoginOnce) {
    game.world.initialState.set("hasRole", true);
    reachStartPanel();
    bool busyWhileLoading = false;
    // Once seen, busy stays noted, because later requests for the main view may come when the
    // loading is over.
    GameDispatcher::addNotify(MGUIEvent::EVENT_SHOW_UI_MAINVIEW,
                              {this, [&] { busyWhileLoading |= Loading::isPlaying(); }});
    const auto askTwice = [this] {
        askForMainView("onLogin");
        // Makes sure that both requests really fall into the time when the view exists but its
        // layout doesn't.
        EXPECT_FALSE(MainViewCtrl::view()->skin());
        askForMainView("onLogin");
    };
    ModuleFactory::getInstance().addEventListener(ModuleFactory::EVENT_MODULE_INITCOMPLETED, {this, askTwice});
    login();
    EXPECT_TRUE(busyWhileLoading);
    // Two entries are what a single login shows, however often it was asked for meanwhile.
    EXPECT_EQ(shownAtLogin.size(), 2u);
}

TEST_F(MainScreenStart, IntroductionBattlesHaveTheControllersButNoHud) {
    putCopies(R"([{"id":10000, "type":11, "bgRes":1}])");
    for (const int sceneRequest : {2002, 2000})
        game.replaceAnswer(sceneRequest, "[]");
    game.world.initialState.set("hasRole", true);
    game.world.initialState.edit("role").set("h_isBattle", 1);
    reachStartPanel();
    CopyScreenDouble screen;
    // Has to be set before the tap that starts the login.
    LoginController::getInstance().isFirstLogin = true;
    tap("_N_btn_loginbtn");
    await("the first battle", [&] { return screen.shown; });
    pass(1000);
    // During the battle the controllers have asked for their things, but not even the first batch
    // has gone out.
    EXPECT_THAT(takeRequests(game), AllOf(HasSubstr(registryRequests), Not(HasSubstr(batches[0]))));
    EXPECT_FALSE(MainViewCtrl::view());

    LoginController::getInstance().gotoMainView();
    // 5301 is the last request of the last batch, so once it is sent the whole run is in the list
    // that is read next.
    expectSent(5301);
    EXPECT_THAT(takeRequests(game), AllOf(HasSubstr(batches[0]), Not(HasSubstr(registryRequests))));
    expectText("_T_txt_name", "Rowan");
}
