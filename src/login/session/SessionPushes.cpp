/*
 * Keeps the account's level, experience and clock in step with what the server pushes, and hands a
 * pay code on to the platform's payment. setListening switches the three command handlers
 * together, so one call with the opposite flag undoes the other. A rise in level is announced
 * before AccountInfo changes, the general update after it.
 */
#include "login/session/SessionPushes.h"

#include "boot/channel/PayGoods.h"
#include "boot/channel/PlatformSDK.h"
#include "core/config/AccountInfo.h"
#include "core/log/Log.h"
#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/time/TimeMgr.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "login/LoginMessage.h"
#include "login/session/PurchaseSource.h"
#include "login/session/listening.h"
#include "net/records/login.h"
#include "net/records/welfare.h"

#include <cmath>

void SessionPushes::setListening(bool on) {
    setCommandListener(on, 103, {this, &SessionPushes::onLevel});
    setCommandListener(on, 105, {this, &SessionPushes::onTime});
    setCommandListener(on, 4204, {this, &SessionPushes::onPayCode});
}

void SessionPushes::takeLevel(const SCMD103& level) {
    AccountInfo::level = level.a_level.value;
    AccountInfo::currExp = level.b_currExp;
    AccountInfo::totalExp = level.c_totalExp;
}

void SessionPushes::onLevel(const SCMD103& push) {
    const int oldLevel = AccountInfo::level, newLevel = push.a_level.value;
    // Sent ahead of takeLevel, so its listeners still find the old level and experience in
    // AccountInfo. From 29 to 30 it carries both numbers; an equal or lower level sends nothing.
    if (newLevel > oldLevel)
        GameDispatcher::sendNotify(MGEvents::Event_Role_Upgrade, RoleUpgrade{oldLevel, newLevel});

    takeLevel(push);
    // Unlike the upgrade notice, this also runs when the level has fallen.
    if (newLevel != oldLevel)
        YLMateCtrl::getInstance().onLevelReached(newLevel);
    GameDispatcher::sendNotify(LoginMessage::userDataUpdate);
}

void SessionPushes::onTime(const SCMD105& push) {
    TimeMgr& time = TimeMgr::getInstance();
    // NaN marks a clock that has not been set, so this must be read before setServerTime
    // overwrites it.
    const bool isFirst = std::isnan(time.serverTime());
    // The double factor keeps the product out of integer range: 1,700,000,000 becomes 1.7e12, more
    // than 32 bits hold.
    time.setServerTime(push.a_time * 1000.0);
    if (isFirst)
        GameDispatcher::sendNotify(MGEvents::MAINPAGE_OPEN_CHANGE); // the page may stand there already
}

void SessionPushes::onPayCode(const SCMD4204& push) {
    const Payload goods = PurchaseSource::goods();
    // Goods that hold no PayGoods only miss the log line; the payment below starts all the same.
    if (const auto* named = goods.find<PayGoods>()) {
        const std::string line = "server response pay code : " + push.a_payCode +
                                 ",money : " + std::to_string(push.b_money) + "desc : " + named->desc +
                                 "serverId : " + std::to_string(AccountInfo::serverId);
        Log::writeLog(line);
        SLOG::INFO(line);
    }
    PlatformSDK::getInstance().pay(std::to_string(AccountInfo::serverId), push.b_money, {push.a_payCode, goods});
}
