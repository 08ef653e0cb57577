/*
 * Fills one row of the market and turns its taps into a purchase, a gift or a look at the
 * contents. A purchase passes through a question, and the pack is looked up again after the
 * answer. Prices come from `marketRules`, so the label, the question and the check reckon the
 * discount in the same way.
 */
#include "races/shops/MarketItem.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "items/market/MarketMgr.h"
#include "races/shops/friendGifts.h"
#include "races/shops/marketRules.h"
#include "tips/question.h"

namespace {

using marketRules::priceOf;

constexpr int buyPackText = 268, leftText = 392;

// Another list may have come while the question was open.
void buyIfOnSale(const SCMD1243Info& named, std::int64_t price) {
    // Id, item and present price must all match, so the player pays no price he was not asked
    // about. A pack offered at 80 whose discount has since ended and which now costs 100 finds no
    // match, and nothing is bought. The return after the first match keeps it to one request.
    const MarketMgr& market = MarketMgr::getInstance();
    for (const SCMD1243Info& pack : market.getSeverMarketCfgArr())
        if (pack.a_id == named.a_id && pack.c_cfg == named.c_cfg && priceOf(pack) == price)
            return ItemController::getInstance().buy(market.getBuyMD5(), pack.a_id.value, 1);
}

void askToBuy(const SCMD1243Info& pack) {
    const std::int64_t price = priceOf(pack);
    constexpr int okText = 395, cancelText = 396;
    // `questionUpTo` leaves its quotation mark open, so it is closed here. The handler holds
    // copies of pack and price and needs nothing from the row when the answer comes.
    askWide(friendGifts::questionUpTo(price, pack.e_name) + "”?", okText, cancelText,
            {nullptr, [pack, price] { buyIfOnSale(pack, price); }});
}

void giveToFriend(const SCMD1243Info& pack) {
    friendGifts::begin(FriendGiftSource::Shop::market, pack.a_id.value, priceOf(pack), pack.e_name);
}

} // namespace

void MarketItem::onInitView() {
    card = CardFrame(*this, {"_R_Canvas_back2", "_R_BitmapExl_icon"});
    // `showItem` uses `prices` unchecked, so it has to be made before a pack is shown.
    prices.emplace(t("_R_Label_price"), t("_R_Label_price_old"));
    setText("_R_btn", LanguageConfig::Get(buyPackText));
    // `data()` is read at the tap, not at the binding, so the row acts on the pack it holds by
    // then.
    bindTouchEvent("_R_btn", {this, [this] { askToBuy(*data()); }});
    bindTouchEvent("_sen_btn", {this, [this] { giveToFriend(*data()); }});
    bindTouchEvent("_R_BitmapExl_icon",
                   {this, [this] { ItemController::getInstance().request_bagInfo(data()->c_cfg.value); }});
    ItemCell::onInitView();
}

void MarketItem::showItem(const SCMD1243Info& pack) {
    const MarketMgr& market = MarketMgr::getInstance();
    const ItemCfg* item = ItemManager::getInstance().get_cfg(pack.c_cfg.value);
    // A pack whose item is missing from the table gets the plain grade, for the frame as well as
    // the colour of the name.
    const int grade = item ? item->quality : CardFrame::plainGrade;
    name = "pack" + pack.a_id.toString();

    card.showPicture("Assets/GoodsIcon/" + pack.d_icon.toString() + ".png", grade);
    bitmap("_R_tips")->load(market.isTagged(pack) ? "Assets/GoodsIcon/welfare/" + pack.i_tips.toString() + ".png" : "");
    setShown("_R_tips", market.isTagged(pack));
    setText("_R_Label_info1", pack.e_name);
    t("_R_Label_info1")->setColor(Color::StarColor(grade));
    setText("_R_Label_info2", pack.f_des1);
    setText("_R_Label_time1", pack.g_des2);
    setText("_R_Label_time2", LanguageConfig::Get(leftText) + std::to_string(market.countLeft(pack)));
    prices->show(priceOf(pack), pack.k_oldprice.value);
    setShown("_sen_btn", friendGifts::areAllowed());
}
