/*
 * Fills one offer's controls, finding each by its base name plus the suffix, so that one view can
 * hold several offers. The constructor does what stays the same, the caption and the tap listener;
 * `show` puts in the offer and may be called again with another.
 */
#include "races/cards/OfferCard.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "recharge/cards/giftFrame.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int endsInText = 823;

} // namespace

// `prices` is built with `named`, which reads `suffix`; this works because `suffix` is declared
// before `prices` in the class.
OfferCard::OfferCard(BaseView& view, std::string nameSuffix)
    : view(view), suffix(std::move(nameSuffix)), prices(view.t(named("_N_lbl_jg")), view.t(named("_N_lbl_yj"))) {
    view.setText(named("_N_lbl_sysj"), LanguageConfig::Get(endsInText));
    // The listener reads `itemId` at the tap, so it follows every later `show` without being added
    // again.
    view.q(named("_N_bit_wp"))->addTouchListener({this, [this](TouchEvent& event) {
                                                      if (TouchEventCheck::isRelease(event))
                                                          ItemController::getInstance().request_bagInfo(itemId);
                                                  }});
}

// `itemId` must be set before `showItem`, which reads it. The comparison is strict: an offer that
// ends at 1000 is over when the server time is 1000, and the countdown then gets an empty handler
// in place of `ended`.
void OfferCard::show(const SmShopVO& offer, const Handler<>& ended) {
    itemId = offer.goodsId;
    showItem();
    view.setText(named("_N_lbl_wpmc"), offer.name);
    view.setText(named("_N_lbl_wpms"), offer.desc);
    prices.show(offer.price, offer.old_price);
    const bool isLive = offer.lastTimes > TimeMgr::getInstance().serverTimeSec();
    countdown.start(view.t(named("_N_lbl_time")), offer.lastTimes, {.ended = isLive ? ended : Handler<>()});
}

// An item that the table lacks shows an empty picture in the plain frame.
void OfferCard::showItem() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    const std::string frame = named("_N_cav_sframe"), picture = named("_N_bit_wp");
    CardFrame(view, {frame, picture})
        .showPicture(item ? item->IconPath() : "", item ? giftFrame::gradeOf(*item) : CardFrame::plainGrade);
}
