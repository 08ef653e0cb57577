/*
 * Takes in the server's system messages and hands each to whatever shows it: a warning, the
 * marquee, the banner, the shutdown countdown or the market's badge. The constructor ties command
 * numbers to handlers. Server-kept values make a round trip: `reqTypeValue` asks, `onTypeValue`
 * stores the answer and tells the listeners, and `getTypeValue` reads the stored copy.
 */
#include "login/SysController.h"

#include "core/log/SLOG.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/stage/Global.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLCommonEvent.h"
#include "items/economy/EnergyBuyMgr.h"
#include "login/GameScreenSource.h"
#include "login/LoginProxy.h"
#include "login/jsonLists.h"
#include "login/notices/CloseNoticeTip.h"
#include "login/notices/SysNotic.h"
#include "login/notices/SysNoticTop.h"
#include "login/session/errorReactions.h"
#include "net/CustomSocket.h"
#include "net/records/notices.h"
#include "pages/MainStatusEvent.h"
#include "tips/warn.h"

namespace {

void showMarketBadge(bool hasNews) {
    constexpr int shopContent = 5, marketTab = 63, newsCount = 6;
    GameDispatcher::sendNotify(MainStatusEvent::MAIN_TAB_MSG_CHANGE,
                               TabCount{.type = shopContent, .key = marketTab, .msgNum = hasNews ? newsCount : 0});
    Global::IsShowMenuTip_SYS = hasNews;
    // The shop's button serves two flags, so it stays marked while either holds: with no market
    // news but `IsShowMenuTip_ZH` set, the mark remains.
    GameDispatcher::sendNotify(MainStatusEvent::NEW_TIP_STATUS_CHANGE,
                               ButtonMark{.type = shopContent, .show = hasNews || Global::IsShowMenuTip_ZH});
}

void onTextMessage(const SCMD9004& message) {
    warn(message.content);
}

void onBulletins(const SCMD9011& reply) {
    // An empty list is still a list and replaces the earlier bulletins; only an unreadable reply
    // leaves them as they were.
    if (auto bulletins = listedObjects(reply.a_noticeStr))
        LoginProxy::getInstance().setEnterGameNotice(std::move(*bulletins));
    else
        SLOG::WARN("the bulletins are no list");
}

void onSystemNotice(const SCMD4300& notice) {
    // Every type but the shutdown is plain text for the marquee.
    if (notice.a_type.value != SCMD4300::shutdown)
        return SysNotic::getInstance().stackNotic(notice.b_Content);
    CloseNoticeTip& countdown = CloseNoticeTip::getInstance();
    // Both fields must be set before `showTip`, which gives up on an empty `desc` and starts the
    // ticks that read `leftTime`.
    countdown.desc = notice.b_Content;
    countdown.leftTime = toInt32(parseNumber(notice.c_other));
    countdown.showTip();
}

void onBanner(const SCMD4301& banner) {
    // A banner that comes during a battle is dropped, not kept for later.
    if (!GameScreenSource::isBattleShown())
        SysNoticTop::getInstance().stackNotic(banner.c_content);
}

} // namespace

// Only 9005 is bound to this object, because its handler writes `typeValues`; the other handlers
// are free functions without state here.
SysController::SysController() {
    _Socket.addCmdListener(9002, &errorReactions::onError);
    _Socket.addCmdListener(9003, &errorReactions::onItemShortage);
    _Socket.addCmdListener(9004, &onTextMessage);
    _Socket.addCmdListener(9005, {this, &SysController::onTypeValue});
    _Socket.addCmdListener(9011, &onBulletins);
    _Socket.addCmdListener(4300, &onSystemNotice);
    _Socket.addCmdListener(4301, &onBanner);
    // The summons read this copy of the market's news.
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [] { Global::IsShowMenuTip_SYS = false; }});
}

void SysController::reqTypeValue(int type) {
    send(9005, CCMD9005{type});
}

void SysController::setTypeValue(int type, int value) {
    // The local copy stays as it is, so `getTypeValue` gives the old value until a 9005 message
    // brings the new one.
    send(9006, CCMD9006{type, value});
}

int SysController::getTypeValue(int type) const {
    // A lookup by `find` adds no entry for a type that was never received.
    const auto found = typeValues.find(type);
    return found != typeValues.end() ? found->second : 0;
}

void SysController::showBuy() {
    EnergyBuyMgr::getInstance().offerDiamonds();
}

void SysController::onTypeValue(const SCMD9005& kept) {
    const int type = kept.a_type.value;
    // Stored before the notification, so that a listener that calls `getTypeValue` already gets
    // the new value. Types other than the two below are just stored.
    typeValues[type] = kept.b_value;
    if (type == summonOffer)
        GameDispatcher::sendNotify(YLCommonEvent::MERC_ZHAOHUAN_CHANGE);
    else if (type == marketNews)
        showMarketBadge(kept.b_value > 0);
}
