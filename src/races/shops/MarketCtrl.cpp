/*
 * Connects the market to the server and to its page. A list reply is stored in `MarketMgr` and
 * announced, which makes an open page refill itself. A gift takes a longer way: `friendGifts`
 * notes the pack and the question, the player's OK arrives as a notification, and `buyForFriend`
 * sends the request.
 */
#include "races/shops/MarketCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/bag/ItemEvent.h"
#include "items/market/MarketMgr.h"
#include "login/SysController.h"
#include "net/CustomSocket.h"
#include "pages/MainContent.h"
#include "races/shops/MarketView.h"
#include "races/shops/friendGifts.h"
#include "races/shops/marketRules.h"

namespace {

void onPacks(const SCMD1243& list) {
    // Stored before the announcement, because listeners read the list from `MarketMgr`.
    MarketMgr::getInstance().markrtCfgs = list;
    GameDispatcher::sendNotify(ItemEvent::MARKET_CHANGE);
}

} // namespace

MarketCtrl::MarketCtrl() : page(PopKey::UI_MARKET, {.answersTab = false}) {
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::UI_MARKET), {this, &MarketCtrl::openPage});
    GameDispatcher::addNotify(MainContent::BUY_FOR_FRIEND_ENSURE, {this, &MarketCtrl::buyForFriend});
    _Socket.addCmdListener(1243, {this, [](const SCMD1243& list) { onPacks(list); }});
    _Socket.addCmdListener(1248, {this, [](const SCMD1248& bill) { friendGifts::tellPaid(bill.a_payDiamond.value); }});
}

void MarketCtrl::toGetMarketCfgList() {
    send(1243, CCMD1243{});
}

void MarketCtrl::openPage() {
    SysController::getInstance().setTypeValue(SysController::marketNews);
    page.show();
}

void MarketCtrl::buyForFriend() {
    const MarketMgr& market = MarketMgr::getInstance();
    // The pack must carry the noted id and still yield the question that was agreed to. If that
    // named 80 diamonds and the pack now costs 100, `receiverOf` returns nothing and no request
    // goes out.
    for (const SCMD1243Info& pack : market.getSeverMarketCfgArr())
        if (const auto friendId = friendGifts::receiverOf(marketRules::priceOf(pack), pack.e_name);
            friendId && pack.a_id.value == market.buyGoodId)
            send(1248, CCMD1248{market.getBuyMD5(), *friendId, pack.a_id, 1});
}
