/*
 * Ties the settings page and the two pop-ups to their keys, and carries a rename through command
 * 114, which serves as both request and answer. `ToChangeName` only sends; the stored name, the
 * main hero and the listeners follow in `onRenamed`, so a request without an answer changes
 * nothing here.
 */
#include "home/settings/SettingViewCtrl.h"

#include "boot/game/settings/SettingManager.h"
#include "core/config/AccountInfo.h"
#include "core/display/FlutterWordEffect.h"
#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartManager.h"
#include "home/settings/BugReportView.h"
#include "home/settings/SettingMainView.h"
#include "login/LoginMessage.h"
#include "login/cards/EnterNoticePanel.h"
#include "net/CustomSocket.h"
#include "net/records/settings.h"

namespace {

constexpr int renamedText = 1653;

} // namespace

SettingViewCtrl::SettingViewCtrl()
    : page(PopKey::SYSSETTING), bulletins(PopKey::ENTER_GAME_NOTICE), bugReport(PopKey::BUG_REPORT) {
    // Called for its effect alone: the manager exists from here on, before the page asks it for
    // the head.
    SettingManager::getInstance();
    _Socket.addCmdListener(114, {this, &SettingViewCtrl::onRenamed});
}

void SettingViewCtrl::ToChangeName(std::string_view nickName, int isNoticeWorld) {
    send(114, CCMD114{std::string(nickName), isNoticeWorld});
}

void SettingViewCtrl::onRenamed(const SCMD114& reply) {
    // This comes first because neither `nameChange` nor the notification below is handed the new
    // name.
    AccountInfo::nickName = reply.a_newNickName;
    YLStartManager::getInstance().nameChange(); // the main hero bears the player's name
    GameDispatcher::sendNotify(LoginMessage::userDataUpdate);
    FlutterWordEffect::showWordEff({.txt = LanguageConfig::Get(renamedText),
                                    .fontSize = 26,
                                    .color = 0x00FF00,
                                    .bold = true,
                                    .delay = 0.7,
                                    .sy = 500,
                                    .ty = 350,
                                    .alpha = 0});
}
