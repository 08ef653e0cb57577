#include "races/shops/SmShopCtrl.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "net/CustomSocket.h"
#include "races/shops/SmShopMgr.h"

namespace {

SmShopMgr& shop() {
    return SmShopMgr::getInstance();
}

} // namespace

SmShopCtrl::SmShopCtrl() {
    _Socket.addCmdListener(1231, {this, [](const SCMD1231& list) { shop().setGoods(list.goods); }});
    _Socket.addCmdListener(1233, {this, &SmShopCtrl::onNewOffers});
    _Socket.addCmdListener(1234, {this, &SmShopCtrl::onReplaced});
    GameDispatcher::addNotify(MGEvents::EVENT_ROLE_CHANGED, {this, [] { shop().forgetNewOffers(); }});
    toGetShopList();
}

void SmShopCtrl::toGetShopList() {
    _Socket.sendMessage(1231);
}

void SmShopCtrl::toBuyGoods(int sid) {
    _Socket.sendMessage(1232, CCMD1232{sid});
}

void SmShopCtrl::toRefreshGoods(int sid, Origin origin) {
    type = origin;
    _Socket.sendMessage(1234, CCMD1232{sid});
}

void SmShopCtrl::onNewOffers(const SCMD1233& push) {
    shop().newSmGoodNum = static_cast<int>(push.a_smGoods.size());
    if (push.a_smGoods.size() == 1)
        shop().setShowVo(&push.a_smGoods.front());
}

void SmShopCtrl::onReplaced(const SCMD1234& reply) {
    if (type == Origin::shopList)
        return shop().refreshGoods(reply);
    shop().newSmGoodNum = 1;
    shop().refreshSetShowVo(reply);
}
