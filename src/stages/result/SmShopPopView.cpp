/*
 * Shows one offer and asks the player before buying or replacing it. Buying, dismissing and the
 * card's callback all meet in `returnHandle`, which takes the view off and turns to the shop. They
 * share `vo`: once it is empty the view has withdrawn, and the button handlers do nothing.
 */
#include "stages/result/SmShopPopView.h"

#include "core/tables/LanguageConfig.h"
#include "races/shops/SmShopCtrl.h"
#include "races/shops/SmShopMgr.h"
#include "races/shops/offerQuestions.h"
#include "tips/ifUnchanged.h"

namespace {

constexpr int greetingText = 1448, buyText = 838, dismissText = 1449;

} // namespace

void SmShopPopView::init() {
    ModuleBaseView::init();
    setUiRPath("smshop/tanchuang.ui");
}

void SmShopPopView::onInitView() {
    card.emplace(*this, "_1");
    setText("_N_lbl_yuju", LanguageConfig::Get(greetingText));
    setText("_N_btn_gm", LanguageConfig::Get(buyText));
    setText("_N_btn_mk", LanguageConfig::Get(dismissText));
    bindTouchEvent("_N_btn_gm", {this, &SmShopPopView::askToBuy});
    bindTouchEvent("_N_bitmap_sx", {this, &SmShopPopView::askToReplace});
    bindTouchEvent("_N_btn_mk", {this, &SmShopPopView::returnHandle});
    showOffer();
}

// The same offer again changes nothing: its end may have come while the window was covered, and is still to be told.
void SmShopPopView::setVo(const SmShopVO& offer) {
    if (std::exchange(vo, offer) != offer)
        showOffer();
}

// `setVo` and `onInitView` may come in either order; whichever is second finds both card and
// offer, and draws.
void SmShopPopView::showOffer() {
    if (card && vo)
        card->show(*vo, {this, &SmShopPopView::returnHandle});
}

void SmShopPopView::askToBuy() {
    if (!vo)
        return;
    const auto buy = [this] {
        // The id is read before `returnHandle`, which empties `vo`.
        SmShopCtrl::getInstance().toBuyGoods(vo->sid);
        returnHandle();
    };
    offerQuestions::askToBuy(*vo, ifUnchanged([this] { return vo; }, {this, buy}, {this, &SmShopPopView::askToBuy}));
}

void SmShopPopView::askToReplace() {
    if (!vo)
        return;
    // Unlike a purchase, this keeps `vo` and leaves the view on the window.
    const auto replace = [this] { SmShopCtrl::getInstance().toRefreshGoods(vo->sid, SmShopCtrl::Origin::stageResult); };
    offerQuestions::askToReplace(
        ifUnchanged([this] { return vo; }, {this, replace}, {this, &SmShopPopView::askToReplace}));
}

void SmShopPopView::returnHandle() {
    if (!vo)
        return;
    withdraw();
    SmShopCtrl::getInstance().toGetShopList();
    SmShopMgr::getInstance().setShowVo(nullptr);
}

// `vo` goes first, so a `returnHandle` set off by the removal does nothing. GONE goes last, so its
// listeners find the view already taken off.
void SmShopPopView::withdraw() {
    vo.reset();
    removeFromParent();
    releaseTextures();
    dispatchEventWith(GONE);
}
