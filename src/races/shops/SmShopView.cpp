/*
 * Shows the mystery shop's offers from `SmShopMgr` in a scrolling list. On activation the offers
 * already held appear, and each announced change of the list fills it again. `askServer` requests
 * a fresh list, whose reply comes back as such a change.
 */
#include "races/shops/SmShopView.h"

#include "core/tables/LanguageConfig.h"
#include "races/shops/SmShopCtrl.h"
#include "races/shops/SmShopMgr.h"

namespace {

constexpr int greetingText = 1447;

} // namespace

void SmShopView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    loadClass({ShopItem::LAYOUT}, {this, [this] { setUiRPath("smshop/smshop.ui"); }});
}

void SmShopView::onInitView() {
    setText("_N_lbl_speak", LanguageConfig::Get(greetingText));
    list = make<SmShopList>(QVLayout{.ItemWidth = 575, .ItemHeight = 129, .PageSize = 3, .RowSpace = 2});
    list->IsResetScrollPos = false; // an offer that is bought or replaced leaves the player where he is
    replaceElement(list, q("_list"));
}

void SmShopView::listen(Listening& on) {
    on.notification(SmShopEvent::SM_SHOP_GOODS_CHANGE, {this, &SmShopView::showOffers});
}

void SmShopView::onActive() {
    ContentView::onActive();
    showOffers();
}

void SmShopView::askServer() {
    // A notice left from an earlier list is taken away until `showOffers` judges anew.
    hide("nothing");
    SmShopCtrl::getInstance().toGetShopList();
}

void SmShopView::showOffers() {
    const std::vector<SmShopVO>& offers = SmShopMgr::getInstance().goods();
    setShown("nothing", offers.empty());
    list->setItems(offers);
}
