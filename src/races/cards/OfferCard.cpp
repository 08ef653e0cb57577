#include "races/cards/OfferCard.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "engine/display/Quad.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/cards/CardFrame.h"
#include "ui/view/TouchEventCheck.h"

namespace {

constexpr int timeLeftText = 823, oldPriceText = 391;
constexpr double strikeHeight = 2.8, priceGap = 12;

int gradeOf(const ItemCfg& item) {
    const MercInitCfgVo* hero =
        item.role_cfg > 0 ? YLStartManager::getInstance().getMercInitCfgVo(item.role_cfg) : nullptr;
    return hero ? hero->star : item.quality;
}

} // namespace

OfferCard::OfferCard(BaseView& view, std::string nameSuffix) : view(view), suffix(std::move(nameSuffix)) {
    view.setText(named("_N_lbl_sysj"), LanguageConfig::Get(timeLeftText));
    strike = view.q(named("_N_lbl_yj"))->parent()->add<Quad>(1, strikeHeight, Color::COLOR_RED);
    view.q(named("_N_bit_wp"))->addTouchListener({this, [this](TouchEvent& event) {
                                                      if (TouchEventCheck::isRelease(event))
                                                          ItemController::getInstance().request_bagInfo(itemId);
                                                  }});
}

void OfferCard::show(const SmShopVO& offer, const Handler<>& ended) {
    itemId = offer.goodsId;
    showItem();
    view.setText(named("_N_lbl_wpmc"), offer.name);
    view.setText(named("_N_lbl_wpms"), offer.desc);
    showPrices(offer);
    const bool isLive = offer.lastTimes > TimeMgr::getInstance().serverTimeSec();
    countdown.start(view.t(named("_N_lbl_time")), offer.lastTimes, {.ended = isLive ? ended : Handler<>()});
}

void OfferCard::showItem() {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(itemId);
    const std::string frame = named("_N_cav_sframe"), picture = named("_N_bit_wp");
    CardFrame(view, {frame, picture})
        .showPicture(item ? item->IconPath() : "", item ? gradeOf(*item) : CardFrame::plainGrade);
}

void OfferCard::showPrices(const SmShopVO& offer) {
    const auto price = view.t(named("_N_lbl_jg")), oldPrice = view.t(named("_N_lbl_yj"));
    price->setText(std::to_string(offer.price));
    oldPrice->setText(LanguageConfig::Get(oldPriceText) + std::to_string(offer.old_price));
    oldPrice->setX(price->x() + price->textWidth() + priceGap);
    strike->setPosition(oldPrice->x(), oldPrice->y() + oldPrice->height() / 2);
    strike->setWidth(oldPrice->textWidth());
}
