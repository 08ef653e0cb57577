/*
 * Drives the login controllers directly, with a recording view in place of the real login panel
 * and test servers behind them. A test usually calls play, which signs in, enters a server and
 * empties the recordings, and then pushes messages, drops the link or answers alerts. The helpers
 * let the game settle after acting, so that a test can check the outcome at once.
 */
#include "login/session/SessionTest.h"

#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/files/FileUtil.h"
#include "core/files/GetPath.h"
#include "core/notify/GameDispatcher.h"
#include "core/tables/LanguageConfig.h"
#include "home/joinHome.h"
#include "login/LoginController.h"
#include "login/LoginProxy.h"
#include "login/LogoutController.h"
#include "login/SysController.h"
#include "net/records/notices.h"
#include "ui/modal/Alert.h"
#include "ui/modal/Loading.h"
#include "ui/modal/TipsManager.h"
#include "welfare/joinWelfare.h"

namespace {

// Stands in for the real warning tip and keeps its text as the sprite's name, which is where
// takeTip reads it.
struct PlainTip : Sprite {
    void setData(const Payload& data) { name = data.toText(); }
};

} // namespace

// A lone space is what marks an id without text. The check records a failure but does not stop the
// test, so the space is still returned.
std::string text(int id) {
    const std::string& found = LanguageConfig::Get(id);
    EXPECT_NE(found, " ") << "the pack has no text " << id;
    return found;
}

void SessionTest::RecordingView::setIsPop(bool shown) {
    open = shown;
    calls.push_back(shown ? "open" : "close");
}

SessionTest::SessionTest() : login(LoginController::getInstance()) {
    game.world.initialState.set("hasRole", true);
    ConfigManager::OSType = OS_WINDOWS;
    ConfigManager::ListServer = server.web.address(WebServices::listServerPath);
    Loading::Init();
    TipsManager::regist<PlainTip>("WarnTip");
    joinHome();
    joinWelfare();
    login.setLoginView(view);
    // The returned objects are dropped; the calls are there so that both controllers exist before
    // a test begins.
    LogoutController::getInstance();
    SysController::getInstance();
}

SessionTest::~SessionTest() {
    socket.close();
}

void SessionTest::signIn() {
    // The list is emptied first, so that the wait below ends only with a list fetched by this
    // sign-in.
    LoginProxy::getInstance().setServerListConfig({});
    channel.reportLogin();
    ASSERT_TRUE(turnUntil([] { return LoginProxy::getInstance().newestServerVo() != nullptr; }));
}

// Needs the server list from signIn, because the entry found is dereferenced straight away.
// Address and server id are set before the login starts.
void SessionTest::enter() {
    const ServerEntry chosen = *LoginProxy::getInstance().getServer(static_cast<int>(Realm::level18));
    AccountInfo::serverId = chosen.id;
    ConfigManager::ip = chosen.ip;
    ConfigManager::port = chosen.port;
    login.login();
    view.hideLoginPanel();
    game.settle();
}

void SessionTest::play() {
    signIn();
    enter();
    ASSERT_EQ(LoginController::LoginProgress(), LoginController::LOGIN_STAT_MAIN_UI);
    // What the login itself caused is forgotten, so a test sees only the effects of its own steps.
    game.requests.clear();
    view.calls.clear();
    channel.calls.clear();
}

void SessionTest::push(int cmd, const Message& record) {
    game.session().send(cmd, record);
    game.settle();
}

void SessionTest::pushError(int code) {
    push(9002, SCMD9002{code, "the server's text"});
}

void SessionTest::loseLinkForGood() {
    // Refusal has to come before the drop, or the client could reconnect and the alert would not
    // open.
    game.setRefusing(true);
    game.drop();
    ASSERT_TRUE(passUntil([] { return !Alert::openAlerts().empty(); }));
}

// Adds one line to heard per event: the type alone, or the type, a space and the data, so data of
// 5 ends the line with " 5".
void SessionTest::listenFor(std::string_view notification) {
    GameDispatcher::addNotify(notification, {this, [this](Event& event) {
                                                 const std::string data = event.data.toText();
                                                 heard.push_back(data.empty() ? event.type : event.type + " " + data);
                                             }});
}

std::string SessionTest::takeTip() {
    // The reference keeps the tip alive through hide, as its name is read afterwards. With no tip
    // open the result is empty.
    const Ref<DisplayObject> tip = TipsManager::current();
    if (!tip)
        return "";
    TipsManager::hide();
    return tip->name;
}

Alert& SessionTest::theAlert() {
    // Throws because the fatal GoogleTest assertions work only in functions that return void; the
    // exception fails the test just as well.
    if (Alert::openAlerts().size() != 1)
        throw std::runtime_error(std::to_string(Alert::openAlerts().size()) + " alerts are open");
    return *Alert::openAlerts().front();
}

void SessionTest::answerAlert(std::string_view button) {
    theAlert().removeAlert(button);
    game.settle();
}

bool SessionTest::isRemembered() {
    return FileUtil::exist(GetPath::SDCardPath("cookie.data"));
}

// The game settles before the UI moves on, so the tick already sees what the server sent.
void SessionTest::tick() {
    game.settle();
    UiTest::tick();
}
