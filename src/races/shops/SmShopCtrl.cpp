/*
 * Carries the mystery shop's messages between the server and `SmShopMgr`, which keeps the offers
 * and announces most changes. A replacement can be asked for from the list or from a stage result,
 * and the reply is handled according to the remembered origin. Gifts wait for the player's OK and
 * end with a bill, after which the list is requested again.
 */
#include "races/shops/SmShopCtrl.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "pages/MainContent.h"
#include "races/shops/SmShopMgr.h"
#include "races/shops/SmShopView.h"
#include "races/shops/friendGifts.h"

namespace {

SmShopMgr& shop() {
    return SmShopMgr::getInstance();
}

} // namespace

SmShopCtrl::SmShopCtrl() : page(PopKey::SM_SHOP) {
    _Socket.addCmdListener(1231, {this, [](const SCMD1231& list) { shop().setGoods(list.goods); }});
    _Socket.addCmdListener(1233, {this, &SmShopCtrl::onNewOffers});
    _Socket.addCmdListener(1234, {this, &SmShopCtrl::onReplaced});
    _Socket.addCmdListener(1249, {this, &SmShopCtrl::onGiftPaid});
    GameDispatcher::addNotify(MainContent::BUY_FOR_FRIEND_ENSURE_SMSHOP, {this, &SmShopCtrl::buyForFriend});
}

void SmShopCtrl::toBuyGoods(int sid) {
    send(1232, CCMD1232{sid});
}

void SmShopCtrl::toRefreshGoods(int sid, Origin origin) {
    // No field read from the reply tells where the request came from, so it is noted here for
    // `onReplaced`. One value serves all requests, so the latest origin applies.
    type = origin;
    send(1234, CCMD1232{sid});
}

void SmShopCtrl::onNewOffers(const SCMD1233& push) {
    shop().newSmGoodNum = static_cast<int>(push.a_smGoods.size());
    // A single new offer becomes the one on show. With any other number, `showVo` keeps what it
    // had and just the count changes.
    if (push.a_smGoods.size() == 1)
        shop().setShowVo(&push.a_smGoods.front());
    GameDispatcher::sendNotify(SmShopEvent::REFRESH_SMSHOP); // a result may be open already
}

void SmShopCtrl::onReplaced(const SCMD1234& reply) {
    if (type == Origin::shopList)
        return shop().refreshGoods(reply);
    // The count is set first, because `refreshSetShowVo` notifies its listeners, who may read
    // both.
    shop().newSmGoodNum = 1;
    shop().refreshSetShowVo(reply);
}

void SmShopCtrl::buyForFriend() {
    for (const SmShopVO& offer : shop().goods())
        if (const auto friendId = friendGifts::receiverOf(offer.price, offer.name);
            friendId && offer.sid == shop().buyForFriendGoodsId)
            send(1249, CCMD1249{*friendId, offer.sid});
}

void SmShopCtrl::onGiftPaid(const SCMD1249& bill) {
    friendGifts::tellPaid(bill.a_payNum.value);
    toGetShopList();
}
