/*
 * Shows one offer of the mystery shop and handles its three taps. Buying and replacing first ask
 * through `offerQuestions`, and a gift goes through `friendGifts`. The requests leave by way of
 * `SmShopCtrl`.
 */
#include "races/shops/ShopItem.h"

#include "core/tables/LanguageConfig.h"
#include "races/shops/SmShopCtrl.h"
#include "races/shops/SmShopMgr.h"
#include "races/shops/friendGifts.h"
#include "races/shops/offerQuestions.h"

#include <algorithm>

namespace {

constexpr int buyText = 268;

void askForList() {
    SmShopCtrl::getInstance().toGetShopList();
}

void buy(int sid) {
    SmShopCtrl::getInstance().toBuyGoods(sid);
    // `SmShopCtrl` listens for no reply to the purchase itself, so the list is requested right
    // behind it.
    askForList();
}

void replace(int sid) {
    // The origin makes `onReplaced` put the new offer into the list instead of the stage result.
    SmShopCtrl::getInstance().toRefreshGoods(sid, SmShopCtrl::Origin::shopList);
}

// Another list may come while a question is open.
Handler<> ifStillListed(const SmShopVO& offer, void (*act)(int sid)) {
    return {nullptr, [offer, act] {
                // The whole offer is compared, not just its slot: if slot 3 was asked about at 50
                // and now costs 60, `act` is not called. The handler keeps its own copy of the
                // offer for this.
                if (std::ranges::count(SmShopMgr::getInstance().goods(), offer) > 0)
                    act(offer.sid);
            }};
}

void giveToFriend(const SmShopVO& offer) {
    friendGifts::begin(FriendGiftSource::Shop::mysteryShop, offer.sid, offer.price, offer.name);
}

} // namespace

void ShopItem::onInitView() {
    card.emplace(*this, "");
    setText("_N_btn_buy", LanguageConfig::Get(buyText));
    bindTouchEvent("_N_btn_buy", {this, [this] { offerQuestions::askToBuy(*data(), ifStillListed(*data(), buy)); }});
    bindTouchEvent("_N_bitmap_sx2", {this, [this] { offerQuestions::askToReplace(ifStillListed(*data(), replace)); }});
    bindTouchEvent("_N_btn_zs", {this, [this] { giveToFriend(*data()); }});
    ItemCell::onInitView();
}

void ShopItem::showItem(const SmShopVO& offer) {
    name = "slot" + std::to_string(offer.sid);
    card->show(offer, &askForList);
    setShown("_N_btn_zs", friendGifts::areAllowed());
}
