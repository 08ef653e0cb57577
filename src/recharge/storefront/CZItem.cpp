/*
 * Draws a recharge tier as a row of the storefront. storefrontRules works out the offer, and the
 * cell turns it into picture, marks and texts. The bonus item is kept from the last drawing, so
 * that a later tap can ask for its contents.
 */
#include "recharge/storefront/CZItem.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "recharge/cards/giftFrame.h"
#include "recharge/storefront/StorefrontCtrl.h"
#include "recharge/storefront/orders.h"
#include "recharge/storefront/storefrontRules.h"

namespace {

constexpr int diamondItem = 532;
constexpr int buyText = 268, gainStart = 1672, gainEnd = 183, bonusStart = 181, bonusEnd = 182;

std::string between(int startText, std::int64_t number, int endText) {
    return LanguageConfig::Get(startText) + std::to_string(number) + LanguageConfig::Get(endText);
}

} // namespace

// Static, because CZView needs the height for the list's layout before there is a cell.
int CZItem::rowHeight() {
    return StorefrontCtrl::hasChannelButton() ? 110 : 122;
}

void CZItem::onInitView() {
    const auto ground = q("_R_btn_dk1");
    // Centres the contents by the ground's height in the layout, so it must run before the ground
    // is resized. A ground of 100 in a row of 122 gives y = 11.
    q("contents")->setY((rowHeight() - ground->height()) / 2);
    ground->setHeight(rowHeight());
    setText("_R_btn_buy", LanguageConfig::Get(buyText));
    bindTouchEvent("_R_btn_buy", {this, [this] { orders::buyTier(*data()); }});
    bindTouchEvent({"_R_btn_dk1", "icon"}, {this, &CZItem::showInfo});
    ItemCell::onInitView();
}

void CZItem::showItem(const WelfareChargeVo& tier) {
    name = "tier" + std::to_string(tier.id);
    const TierOffer offer = storefrontRules::offerOf(tier);
    bonusItem = offer.bonusItem;
    // A tier without a bonus item shows the diamond picture instead, and bonusItem stays 0 so that
    // showInfo ignores taps on it.
    giftFrame::show(*this, q("icon"), bonusItem != 0 ? bonusItem : diamondItem);
    setShown("_N_bitmap_prize", bonusItem != 0);
    setShown("_R_double", offer.isDoubled);
    setText("_R_label_1", between(gainStart, offer.diamonds, gainEnd));
    setText("_R_label_money", storefrontRules::priceText(tier.money));

    const auto description = t("_R_label_des"), bonus = t("_R_label_bonus");
    description->setText(tier.desc());
    bonus->setText(offer.bonus > 0 ? between(bonusStart, offer.bonus, bonusEnd) : "");
    // The bonus follows directly on the description, whose text must be set before its width is
    // read.
    bonus->setX(description->x() + description->textWidth());
}

void CZItem::showInfo() const {
    if (bonusItem != 0)
        ItemController::getInstance().request_bagInfo(bonusItem);
}
