#include "login/LoginController.h"

#include "boot/channel/PlatformSDK.h"
#include "boot/channel/platformEvents.h"
#include "boot/loader/buildSettings.h"
#include "core/config/AccountInfo.h"
#include "core/config/ConfigManager.h"
#include "core/config/ServerList.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/overlays.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/sound/SoundMgr.h"
#include "core/tables/LanguageConfig.h"
#include "engine/app/Application.h"
#include "heroes/roster/YLStartManager.h"
#include "login/GameScreenSource.h"
#include "login/ILoginView.h"
#include "login/LoginMessage.h"
#include "login/LoginRequest.h"
#include "login/WebRequest.h"
#include "login/serverListCache.h"
#include "login/session/listening.h"
#include "net/records/notices.h"
#include "tips/warn.h"
#include "ui/modal/Loading.h"
#include "ui/mvc/ForRole.h"

#include <stdexcept>

namespace {

constexpr int mainScreenMusic = 2;
constexpr int bannedText = 1130, roleRefusedText = 1131;
constexpr int loginAnswers[] = {100, 101, 102};
constexpr Millis longestWait = 3000; // for an answer behind a notice

void logChannelError(Event& event) {
    SLOG::ERROR("the channel reports " + event.type);
}

void takeChannelAccount(const ChannelLogin& login) {
    AccountInfo::userName = login.userName;
    AccountInfo::timestamp = login.timestamp;
    AccountInfo::signStr = login.signStr;
    AccountInfo::suid = login.suid;
    AccountInfo::bindphone = login.bindphone;
    AccountInfo::mac = login.mac;
}

CCMD100 loginRecord() {
    return {.a_Account = AccountInfo::userName,
            .b_serverId = AccountInfo::serverId,
            .c_timeStamp = AccountInfo::timestamp,
            .d_SinKey = AccountInfo::signStr.empty() ? Text(buildSettings::fallbackSign) : AccountInfo::signStr,
            .f_uid = AccountInfo::suid,
            .g_platformId = PlatformSDK::PLATFORM_NAME,
            .h_mac = AccountInfo::mac};
}

void takeRole(const SCMD101& role) {
    AccountInfo::nickName = role.a_userName;
    if (YLStartManager* roster = YLStartManager::existing())
        roster->nameChange(); // the role screen has named the main heroes before there was a nickname
    AccountInfo::sex = role.b_sex.value;
    AccountInfo::creat_cfg = role.g_creatCfg.value;
}

void reportRoleToChannel() {
    const Value role(Value::Object{{"roleId", AccountInfo::id},
                                   {"roleName", std::string(AccountInfo::nickName)},
                                   {"roleLevel", AccountInfo::level},
                                   {"zoneId", AccountInfo::serverId}});
    PlatformSDK::getInstance().spicialCall("setRoleInfo");
    PlatformSDK::getInstance().spicialCall("submitExtenData", {"loginGameRole", role.toJson()});
}

} // namespace

LoginController::LoginController() {
    LoginSource::provide(this);
    channelEvents().addEventListener(PlatformEventDefine::loginSuccess, {this, &LoginController::onChannelLogin});
    GameDispatcher::addNotify(PlatformEventDefine::netWorkError, &logChannelError);
    GameDispatcher::addNotify(PlatformEventDefine::programError, &logChannelError);
    GameDispatcher::addNotify(LoginMessage::selectServer, {this, &LoginController::abandonAttempt});
    GameDispatcher::addNotify(LoginMessage::selectServerId, {this, &LoginController::abandonAttempt});

    // The background closes the link, and only a session that a server has answered is brought back afterwards.
    constexpr int afterTheLinkIsClosed = -1;
    const auto onBackground = [this] {
        if (!_Socket.mainSocket().connected())
            abandonAttempt();
    };
    Application::getInstance().deactivated.add({this, onBackground}, afterTheLinkIsClosed);
}

void LoginController::go() {
    view().setIsPop(true);
}

void LoginController::showLoginView() {
    WebRequest::getInstance().sendRecord(WebRequest::ChannelLoggedIn);
    WebRequest::getInstance().requestNotic(WebRequest::serverListType);
    view().showLoginPanel();
    view().openLogin();
}

void LoginController::login() {
    if (_Socket.mainSocket().connected())
        return;
    clearLoginRuntime();
    setListening(true);
    Loading::Show(); // first, for a connection that fails at once hides it
    _Socket.clearReconnectTime();
    _Socket.start(ConfigManager::ip, ConfigManager::port);
    CustomSocket::inStrictOrder = false;
}

void LoginController::gotoMainView() {
    GameDispatcher::sendNotify(MGEvents::EVENT_GAME_LOGINED_IN);
    GameDispatcher::sendNotify(MGUIEvent::EVENT_SHOW_UI_MAINVIEW, "onLogin");
    SoundMgr::getInstance().playBgMusic(mainScreenMusic);
}

void LoginController::logout() {
    clearLoginRuntime();
    go();
}

void LoginController::clearLoginRuntime() {
    link.dismissAlert();
    CustomSocket::inStrictOrder = true;
    setListening(false);
    _Socket.close(); // first: what the overlays do when they are taken away must not reach the server
    if (reached == LOGIN_STAT_MAIN_UI)
        dismissOverlays();
    hasConnected = false;
    refusal.reset();
    reached = 0;
    isAccepted = false;
    Loading::Hide();
}

void LoginController::getServerList() {
    if (auto cached = serverListCache::read())
        ServerList::list = std::move(*cached);
}

void LoginController::saveServerList() {
    serverListCache::write(ServerList::list);
}

ILoginView& LoginController::view() const {
    if (!loginView)
        throw std::logic_error("the login has no view");
    return *loginView;
}

void LoginController::setListening(bool on) {
    listening = on;
    setSocketListener(on, CustomSocket::CONNECT, {this, &LoginController::onConnect});
    setSocketListener(on, CustomSocket::SOCKET_ERROR, {this, &LoginController::onLinkLost});
    setCommandListener(on, 100, {this, &LoginController::onLoginReply});
    setCommandListener(on, 101, {this, &LoginController::onRole});
    setCommandListener(on, 102, {this, &LoginController::onRoleCreated});
    setCommandListener(on, 9002, {this, &LoginController::onError});
    answer.stop();
    for (const int cmd : loginAnswers)
        setCommandListener(on, cmd, {&answer, &Timer::stop});
    link.setListening(on);
    pushes.setListening(on);
}

// What the game has laid over its screens ends with it. Only the reason for the end is still of use.
void LoginController::dismissOverlays() const {
    overlays::dismissAll();
    if (refusal)
        warn(*refusal);
}

void LoginController::acceptAccount(int id) {
    isAccepted = true;
    AccountInfo::id = id;
    try {
        AccountInfo::save();
    } catch (const std::exception& error) {
        SLOG::ERROR(std::string("the account is not remembered: ") + error.what());
    }
    LoginRequest::getInstance().tellDevice(deviceRecord());
}

// The list changes the current server under an attempt, which would then log in at one server's address with
// another's id.
void LoginController::abandonAttempt() {
    if (!listening || reached > 0)
        return;
    clearLoginRuntime();
    view().showLoginPanel();
}

// For a channel that signs in anew without having reported a logout: the session would keep its link, or repeat the
// very login that the server has refused.
void LoginController::endRefusedSession() {
    if (reached == 0)
        clearLoginRuntime();
    else
        GameDispatcher::sendNotify(ModuleCmuEvents::LOGOUT_COUNT);
}

void LoginController::onChannelLogin(Event& event) {
    if (refusal)
        endRefusedSession();
    AccountInfo::readSDCard();
    if (const auto* answer = event.data.find<ChannelAnswer>())
        if (const auto* account = answer->data.find<ChannelLogin>())
            takeChannelAccount(*account);
    showLoginView();
}

void LoginController::onConnect() {
    Loading::Hide();
    if (reached == 0)
        view().hideLoginPanel();

    LoginRequest& request = LoginRequest::getInstance();
    if (std::exchange(hasConnected, true)) {
        request.SetRecconTime(1);
        _Socket.mainSocket().resetData();
        if (reached != LOGIN_STAT_MAIN_UI)
            _Socket.beginAnew();
        request.logInAgain();
    } else {
        _Socket.clearHungerList();
        request.logIn(loginRecord());
    }
}

// Until a server has answered, the player may prefer another: the start panel returns, and no mask covers it.
void LoginController::onLinkLost() {
    SLOG::WARN("the link to the game server is lost");
    Loading::Hide();
    const bool answered = reached > 0;
    if (!answered)
        view().showLoginPanel();
    link.showLostAlert(answered);
}

void LoginController::onLoginReply(const SCMD100& reply) {
    Loading::Hide();
    _Socket.clearReconnectTime();
    if (reached == LOGIN_STAT_MAIN_UI)
        return LoginRequest::getInstance().reconnectRequest();

    reached = LOGIN_STAT_LOGIN_UI;
    AccountInfo::suid = reply.c_suid;
    switch (reply.a_state.value) {
    case SCMD100::Known: return acceptAccount(reply.b_userId.value);
    case SCMD100::NoRole: view().onCreateRole(); return WebRequest::getInstance().sendRecord(WebRequest::NoRoleYet);
    case SCMD100::Banned:
        warn(bannedText);
        view().setIsPop(false);
        return logout();
    default: SLOG::ERROR("the login reply has the unknown state " + reply.a_state.toString());
    }
}

// Where it was asked for twice, or again on a new link, the second answer calls his own name taken.
void LoginController::onRoleCreated(const SCMD102& reply) {
    if (isAccepted)
        return;
    if (reply.a_state.value == SCMD102::created)
        return acceptAccount(reply.b_accountId.value);
    FlutterWordEffect::showWordEff(
        {.txt = LanguageConfig::Get(roleRefusedText), .fontSize = 24, .color = 0x00FF00, .delay = 2});
}

void LoginController::onRole(const SCMD101& role) {
    takeRole(role);
    const SCMD103 level{role.c_level, role.d_currExp, role.e_totalExp};
    if (std::exchange(reached, LOGIN_STAT_MAIN_UI) == LOGIN_STAT_MAIN_UI)
        return pushes.onLevel(level); // he may have risen while the link was lost
    SessionPushes::takeLevel(level);
    AccountInfo::headIcon = role.f_headIcon.value; // from now on the player's choice counts
    if (const std::pair arrived(AccountInfo::serverId, AccountInfo::id); std::exchange(lastRole, arrived) != arrived) {
        AccountInfo::isLogout = 1; // his first battle starts at the usual speed
        beginAnotherRole();
    } else {
        beginLogin();
    }
    view().setIsPop(false);
    reportRoleToChannel();
    WebRequest::getInstance().sendRecord(WebRequest::RoleArrived);

    const bool wantsIntroduction = isFirstLogin && role.h_isBattle.value == 1;
    if (!wantsIntroduction || !GameScreenSource::startIntroduction())
        gotoMainView();
}

void LoginController::onError(const SCMD9002& error) {
    if (error.a_ErrCode.value == SCMD9002::ERROR_LOGIN_OTHERPLACE) {
        link.noteLoginElsewhere();
    } else if (error.a_ErrCode.value == SCMD9002::ERROR_LOGIN_FAIL) {
        refusal = error.b_Content;
        PlatformSDK::getInstance().logout();
        PlatformSDK::getInstance().login();
    } else if (reached != LOGIN_STAT_MAIN_UI) {
        answer.start(longestWait, {this, &LoginController::leaveUnanswered});
    }
}

// Refused for another reason, such as a full realm.
void LoginController::leaveUnanswered() {
    if (isAccepted)
        logout(); // without the role there is nothing to show
    else
        abandonAttempt();
}
