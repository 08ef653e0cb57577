/*
 * Shows the server the player will enter and starts the login there. `AccountInfo::serverId` is
 * the shared state: `refresh` settles it and writes it back, and `enter` looks it up again. A
 * choice in the server panel and a changed list both arrive as messages that lead to `refresh`. An
 * empty list is asked for again when the player taps either button.
 */
#include "login/screens/host/LoginPanel.h"

#include "boot/channel/PlatformSDK.h"
#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "login/LoginController.h"
#include "login/LoginMessage.h"
#include "login/LoginProxy.h"
#include "login/WebRequest.h"
#include "login/screens/servers/serverChoice.h"
#include "ui/modal/Alert.h"

namespace {

constexpr int noServerText = 1109, serverPrefixText = 1113, accountText = 1397, hintText = 1398;
constexpr serverChoice::Notices cannotEnter{.maintaining = 1110, .down = 1111, .notOpenYet = 1112};
constexpr double belowLogo = 80;

// Without a server neither button leads anywhere, and the network may have come back since the request failed.
void fetchMissingServers() {
    if (LoginProxy::getInstance().getList().empty())
        WebRequest::getInstance().requestNotic(WebRequest::serverListType);
}

// The choice opens whether or not a request was needed; the login window answers this message by
// adding the server panel.
void askForServerList() {
    fetchMissingServers();
    GameDispatcher::sendNotify(LoginMessage::selectServer);
}

} // namespace

void LoginPanel::addToStage(Sprite& host) {
    host.addChild(share(this));
    setUiRPath("login/login_item.ui");
}

void LoginPanel::removeFromStage() {
    // The two notifications are bound to this panel, so they end here together with its touch
    // handlers.
    dropHandlers();
    removeFromParent(true);
}

void LoginPanel::onInitView() {
    setText("_N_btn_playername", LanguageConfig::Get(accountText));
    setText("_N_label_djxftext", LanguageConfig::Get(hintText));
    hide("_N_btn_playername", "_N_icon_logo");
    t("_N_label_fwqnametext")->setFontName(gameFontName);
    bindTouchEvent("_N_btn_selectbtn", &askForServerList);
    bindTouchEvent("_N_btn_loginbtn", {this, &LoginPanel::enter});
    GameDispatcher::addNotify(LoginMessage::selectServerId, {this, &LoginPanel::refresh});
    GameDispatcher::addNotify(MGEvents::Event_SERVER_LIST_CHANGE, {this, &LoginPanel::refresh});
    // Adds to the present position, so running this twice on one panel would push it down by 160
    // instead of 80.
    setY(y() + belowLogo);
    // Messages sent before the layout was ready went unheard, so the labels are filled once by
    // hand.
    refresh();
}

void LoginPanel::refresh() {
    if (!visible())
        return;
    const LoginProxy& model = LoginProxy::getInstance();
    const ServerEntry* remembered = model.getServer(AccountInfo::serverId);
    // A remembered id may be missing from the list. If it is 7 and the newest server is 12, the
    // label shows 12 and `serverId` becomes 12.
    const ServerEntry* server = remembered ? remembered : model.newestServerVo();
    // With no server to show, the labels and the remembered id stay as they are.
    if (!server)
        return;
    setText("_N_label_fwqnametext", LanguageConfig::Get(serverPrefixText) + server->name);
    setText("_N_label_fwqzttext", model.getState(server->online_state));
    AccountInfo::serverId = server->id;
}

void LoginPanel::enter() {
    // Looked up at the tap, not kept from `refresh`, because the list may have changed since.
    // Without a match the player gets a notice and an empty list is requested anew, so a later tap
    // can succeed.
    const ServerEntry* server = LoginProxy::getInstance().getServer(AccountInfo::serverId);
    if (!server) {
        Alert::show(LanguageConfig::Get(noServerText));
        fetchMissingServers();
        return;
    }
    // A refused server leaves the panel showing, so the player can choose another.
    if (!serverChoice::accept(*server, cannotEnter))
        return;
    PlatformSDK::getInstance().spicialCall("setServerId");
    hide(); // first, for a connection that fails at once brings the panel back
    LoginController::getInstance().login();
}
