/*
 * Shows the server list and turns a tap into the address of the next connection. Taps on the grid
 * and on the last server both send `selectServerId`, and the panel hears its own message in
 * `onServerChosen`, which accepts the server and closes the panel. `refresh` fills both parts from
 * `LoginProxy`, at first and whenever the list changes.
 */
#include "login/screens/servers/SelectServerPanel.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "login/LoginMessage.h"
#include "login/screens/servers/serverChoice.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int lastServerText = 1401, allServersText = 1402;
constexpr serverChoice::Notices cannotChoose{.maintaining = 1116, .down = 1117, .notOpenYet = 1118};
// `row` times `col`, 3 x 2, gives the `pageSize` of 6, so the three numbers belong together.
constexpr ListSetup gridSetup{.grid = {.row = 3, .col = 2, .rowSide = 55, .colSide = 220, .rowGap = 25, .colGap = 3},
                              .pageSize = 6,
                              .isTween = true,
                              .barGap = 13};

} // namespace

void SelectServerPanel::addToStage(Sprite& host) {
    // The parent tells whether the panel is shown, so a second call neither adds it twice nor asks
    // for the layout again.
    if (parent())
        return;
    host.addChild(share(this));
    setUiRPath("login/login_xfitem.ui");
}

void SelectServerPanel::removeFromStage() {
    removeFromParent();
}

void SelectServerPanel::dispose() {
    // Handlers go first, so that no notification reaches the panel while it is taken down.
    dropHandlers();
    removeFromStage();
    ModuleBaseView::dispose();
}

void SelectServerPanel::onInitView() {
    setText("_N_label_zjdlfwqtext", LanguageConfig::Get(lastServerText));
    setText("_N_label_qbfwqlbtext", LanguageConfig::Get(allServersText));
    // Has to be found before `refresh`, which writes into its labels.
    serverItem = container("_N_yj_zjdl");
    t("_N_label_fwqnametext1", serverItem)->setText(" ");
    t("_N_label_fwqzttext1", serverItem)->setText(" ");
    grid = container("_N_empty_servelist")->add<ServerGridList>(gridSetup);

    grid->onSelect({this, &SelectServerPanel::onCellTapped});
    bindTouchEvent("_N_btn_close", {this, &SelectServerPanel::removeFromStage}); // an empty list has no other way out
    serverItem->addTouchListener({this, &SelectServerPanel::onLastServerTouch});
    GameDispatcher::addNotify(LoginMessage::selectServerId, {this, &SelectServerPanel::onServerChosen});
    GameDispatcher::addNotify(MGEvents::Event_SERVER_LIST_CHANGE, {this, &SelectServerPanel::refresh});

    // The remembered server is accepted without a tap, so its address is ready at once; if it is
    // closed, its notice appears instead.
    if (const ServerEntry* remembered = LoginProxy::getInstance().getServer(AccountInfo::serverId))
        serverChoice::accept(*remembered, cannotChoose);
    refresh();
}

void SelectServerPanel::refresh() {
    const LoginProxy& model = LoginProxy::getInstance();
    grid->data().update(model.getList());

    // Reset first: when the current id is not in the list, no old entry is left for
    // `onLastServerTouch` to send.
    lastLoginServerObj.reset();
    if (const ServerEntry* last = model.getServer(AccountInfo::serverId)) {
        // A copy, so that a later change of the model's list can't pull the entry away before a
        // touch.
        lastLoginServerObj = *last;
        t("_N_label_fwqnametext1", serverItem)->setText(last->name);
        t("_N_label_fwqzttext1", serverItem)->setText(model.getState(last->online_state));
    }
}

// Also a server that can't be entered becomes the current one: the start panel shows it, and refuses it.
void SelectServerPanel::onCellTapped(const ServerEntry& server) {
    // The id is set before the message goes out, so that listeners who read `AccountInfo` find the
    // new one.
    AccountInfo::serverId = server.id;
    GameDispatcher::sendNotify(LoginMessage::selectServerId, server);
}

// The choice is made before it is announced, since the start panel hears of it sooner than this panel does.
void SelectServerPanel::onLastServerTouch(TouchEvent& event) {
    // Acts on the release of the touch, and not at all while there is no last server.
    if (!TouchEventCheck::isRelease(event) || !lastLoginServerObj)
        return;
    serverChoice::accept(*lastLoginServerObj, cannotChoose);
    GameDispatcher::sendNotify(LoginMessage::selectServerId, *lastLoginServerObj);
}

void SelectServerPanel::onServerChosen(Event& event) {
    // The result of `accept` is not used: the panel closes after a refusal too, and even when the
    // message carries no server.
    if (const auto* server = event.data.find<ServerEntry>())
        serverChoice::accept(*server, cannotChoose);
    removeFromStage();
}
