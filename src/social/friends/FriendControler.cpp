/*
 * Connects the friends' messages from the server to `FriendProxy`, which stores them, and opens
 * the pages and the details window. For the shops it is also the source of a gift's receiver:
 * `beginGift` notes the shop, the picker page fills the picked ids, and `findGift` puts both
 * together. The gift lasts until the shop flags are cleared, which happens when the player opens
 * his ordinary friends' page.
 */
#include "social/friends/FriendControler.h"

#include "core/display/PopKey.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "items/market/MarketMgr.h"
#include "net/CustomSocket.h"
#include "races/shops/SmShopMgr.h"
#include "social/friends/FriendInfoView.h"
#include "social/friends/FriendProxy.h"
#include "social/friends/FriendRequest.h"
#include "social/friends/FriendView.h"

FriendControler::FriendControler()
    : friends(PopKey::FRIEND_MAIN_PANEL, {.answersTab = false}),
      picker(PopKey::FRIEND_MAIN_PANEL_SPECIAL, {.answersTab = false}) {
    FriendGiftSource::provide(this);
    // These handlers open the pages, because the gift's flags must first be cleared for the one
    // and checked for the other.
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::FRIEND_MAIN_PANEL), {this, &FriendControler::openFriends});
    GameDispatcher::addNotify(MGUIEvent::getUIEvent(PopKey::FRIEND_MAIN_PANEL_SPECIAL),
                              {this, &FriendControler::openPicker});

    FriendProxy* model = &FriendProxy::getInstance();
    _Socket.addCmdListener(1800, {model, &FriendProxy::updateList});
    // The details are the one answer that is not stored in the model; they go straight to the
    // window.
    _Socket.addCmdListener(1801, {this, &FriendControler::onDetails});
    _Socket.addCmdListener(1802, {model, &FriendProxy::moveToBlack});
    _Socket.addCmdListener(1803, {model, &FriendProxy::delFriend});
    _Socket.addCmdListener(1804, {model, &FriendProxy::updateSearchList});
    _Socket.addCmdListener(1805, {model, &FriendProxy::addFriend});
    _Socket.addCmdListener(1806, {model, &FriendProxy::updateJiaoHu});
    _Socket.addCmdListener(1807, {model, &FriendProxy::updataGaveTiLiState});
    _Socket.addCmdListener(1808, {model, &FriendProxy::updateGetTiliState});
    _Socket.addCmdListener(1809, {model, &FriendProxy::updatePowerStatusList});
}

void FriendControler::beginGift(Shop shop) {
    // Both flags are written each time, so at most one is set and a gift begun in one shop ends
    // that of the other.
    FriendProxy::getInstance().iscomFromMarket = shop == Shop::market;
    FriendProxy::getInstance().iscomFromSmShop = shop == Shop::mysteryShop;
}

std::optional<FriendGiftSource::Gift> FriendControler::findGift() const {
    const FriendProxy& model = FriendProxy::getInstance();
    const MarketMgr& market = MarketMgr::getInstance();
    const std::vector<int>& picked = model.selectFriendArr;
    // Only the first picked id counts. Without one there is still a gift, just no receiver yet,
    // which is why `openPicker` can open on it.
    const auto friendId = picked.empty() ? std::nullopt : std::optional(picked.front());
    if (model.iscomFromMarket)
        return Gift{Shop::market, market.sendFriendTipStr, market.friendName, friendId};
    // The tip comes from the shop's own manager, but the friend's name from `MarketMgr` for both
    // shops.
    if (model.iscomFromSmShop)
        return Gift{Shop::mysteryShop, SmShopMgr::getInstance().friendTipStr, market.friendName, friendId};
    return std::nullopt;
}

void FriendControler::openFriends() {
    FriendProxy& model = FriendProxy::getInstance();
    model.iscomFromMarket = false;
    model.iscomFromSmShop = false;
    friends.show();
}

void FriendControler::openPicker() {
    if (!findGift())
        return; // the way back leads past it once the player has gone to his friends instead
    // Picks from an earlier gift must not carry over. The notification then makes a page that is
    // already listening draw its rows and its button again without them.
    FriendProxy::getInstance().selectFriendArr.clear();
    GameDispatcher::sendNotify(FriendMessage::updateReturnBtnType);
    picker.show();
}

void FriendControler::onDetails(const SCMDFriendInfo& player) {
    // An answer that comes when neither page exists is dropped, so the window does not open over
    // something else.
    if (friends.get() || picker.get())
        details->showPlayer(player);
}
