/*
 * Fills a row with one VIP level's stamina gift and handles the tap that takes it. The tap adds
 * the gift to the present stamina: within the cap the request goes out at once, above it the
 * player is asked first and the same handler is passed to the question.
 */
#include "welfare/gifts/TLItem.h"

#include "core/assets/heroPictures.h"
#include "core/tables/LanguageConfig.h"
#include "items/economy/EconomyManager.h"
#include "tips/question.h"
#include "ui/widgets/usable.h"
#include "vip/VipManager.h"
#include "welfare/WelfareManager.h"
#include "welfare/centre/WelfareRequest.h"
#include "welfare/gifts/giftRules.h"

namespace {

constexpr int takeText = 228, notNowText = 229, unitText = 230, portionText = 1577, overTheCapText = 1644;

void takeOrAsk() {
    const Handler<> take{&WelfareRequest::getInstance(), &WelfareRequest::requestTiLiAward};
    VipManager& vip = VipManager::getInstance();
    // The amount comes from `VipManager` and not from the row, so the check needs no access to the
    // cell.
    if (giftRules::passesTheCap(EconomyManager::getInstance().economy().power, vip.getDailyAwardPower(),
                                vip.getMaxPowerLimit()))
        ask(LanguageConfig::Get(overTheCapText), take);
    else
        take();
}

} // namespace

void TLItem::onInitView() {
    setText("_R_Label_tili1", LanguageConfig::Get(portionText));
    bindTouchEvent("_R_Button_lingqu", {this, [] { takeOrAsk(); }});
    ItemCell::onInitView();
}

void TLItem::showItem(const TLCfg& gift) {
    name = "gift" + std::to_string(gift.lv);
    bitmap("_R_BitmapEx_yingling")->load(heroPictures::head(gift.icon));
    setText("_R_Label_info1", gift.title);
    setText("_R_Label_info2", gift.des);
    setText("_R_Label_tili2", std::to_string(gift.value) + LanguageConfig::Get(unitText));

    const bool isOwn = gift.lv == VipManager::getInstance().vipLev();
    // The own level is not enough: with no gift waiting the button is shown, but unusable and with
    // `notNowText`.
    const bool isWaiting = isOwn && WelfareManager::getInstance().hasStaminaGift();
    setShown("_R_Button_lingqu", isOwn);
    setText("_R_Button_lingqu", LanguageConfig::Get(isWaiting ? takeText : notNowText));
    setUsable(*b("_R_Button_lingqu"), isWaiting, Color::COLOR_GREEN);
    c("_row")->setStyle(isWaiting ? "RowGold" : "Row");
}
