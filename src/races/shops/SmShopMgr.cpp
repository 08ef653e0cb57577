/*
 * Keeps the shop's offers and the single offer that a stage result shows, converting both from
 * server records into `SmShopVO`. Changes to the list end in `announceList`, which sends the
 * number of offers and then the change itself. The list and the offer on show are separate:
 * replacing one leaves the other alone.
 */
#include "races/shops/SmShopMgr.h"

#include "core/notify/GameDispatcher.h"

#include <algorithm>

namespace {

SmShopVO offerOf(const SCMD1231GoodsInfo& entry) {
    // The values are matched by position, so their order must follow the fields of `SmShopVO`.
    // Note that `b_goodsId` lands in `id` and `c_itemId` in `goodsId`.
    return {entry.a_sid.value, entry.b_goodsId.value,  entry.c_itemId.value,   entry.d_num.value,      entry.e_itemName,
            entry.f_itemDesc,  entry.g_newPrice.value, entry.h_oldPrice.value, entry.i_lastTimes.value};
}

SmShopVO newOfferOf(const SCMD1234& reply) {
    return offerOf({reply.b_newsid, reply.c_goodsId, reply.d_itemId, reply.e_num, reply.f_itemName, reply.g_itemDesc,
                    reply.h_newPrice, reply.i_oldPrice, reply.j_lastTimes});
}

} // namespace

void SmShopMgr::setGoods(const List<SCMD1231GoodsInfo>& listed) {
    offers.clear();
    std::ranges::transform(listed, std::back_inserter(offers), offerOf);
    std::ranges::stable_sort(offers, {}, &SmShopVO::sid);
    announceList();
}

void SmShopMgr::refreshGoods(const SCMD1234& replacement) {
    // The new offer stays at the old one's position, without another sort. If the old slot is no
    // longer listed nothing is inserted, yet the list is still announced.
    if (const auto old = std::ranges::find(offers, replacement.a_oldsid.value, &SmShopVO::sid); old != offers.end())
        *old = newOfferOf(replacement);
    announceList();
}

// Sends no notification, unlike `refreshSetShowVo`; `SmShopCtrl::onNewOffers` sends it afterwards.
void SmShopMgr::setShowVo(const SCMD1233Info* pushed) {
    shown = pushed ? std::optional(offerOf(*pushed)) : std::nullopt;
}

void SmShopMgr::refreshSetShowVo(const SCMD1234& replacement) {
    shown = newOfferOf(replacement);
    GameDispatcher::sendNotify(SmShopEvent::REFRESH_SMSHOP);
}

void SmShopMgr::forgetNewOffers() {
    newSmGoodNum = 0;
    shown.reset();
}

void SmShopMgr::announceList() const {
    GameDispatcher::sendNotify(SmShopEvent::SM_SHOP_ICON_SHOW, static_cast<int>(offers.size()));
    GameDispatcher::sendNotify(SmShopEvent::SM_SHOP_GOODS_CHANGE);
}
