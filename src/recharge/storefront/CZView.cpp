/*
 * Shows the recharge tiers as a list, together with the promotion lines. Notifications and command
 * 4105 refill the list, while a timer watches the promotion times and redraws the lines.
 * hasChannelButton picks the layout, the row height and the button to bind, so its answer has to
 * stay the same from init on.
 */
#include "recharge/storefront/CZView.h"

#include "boot/channel/PlatformSDK.h"
#include "core/config/PlatformName.h"
#include "net/CommandHandler.h"
#include "recharge/storefront/StorefrontCtrl.h"
#include "recharge/storefront/orders.h"
#include "welfare/WelfareEvent.h"

namespace {

constexpr Millis promotionInterval = 500;

} // namespace

void CZView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setDataRequester({this, &CZView::dataBuilder});
    setUiRPath(StorefrontCtrl::hasChannelButton() ? "welfare/welfare_cz_tw.ui" : "welfare/welfare_cz.ui");
}

void CZView::onInitView() {
    if (PlatformSDK::PLATFORM_NAME == PlatformName::PLATFORM_LUNDER)
        PlatformSDK::getInstance().spicialCall("preGettingData");
    list = make<CZList>(
        QVLayout{.ItemWidth = 566, .ItemHeight = CZItem::rowHeight(), .PageSize = 4, .RowSpace = 5, .ColSpace = 0});
    replaceElement(list, q("_N_list"));
    // The button is bound only under the condition that chose the layout in init.
    if (StorefrontCtrl::hasChannelButton())
        bindTouchEvent("_N_btn_cz", {this, [] { orders::buyThroughChannel(); }});
}

void CZView::dataBuilder() {
    // The page waits for no answer of its own and reports its data complete at once; later changes
    // arrive through listen.
    onDataCompleted();
    if (!StorefrontCtrl::hasChannelButton())
        PlatformSDK::getInstance().spicialCall("showBindingView");
}

void CZView::listen(Listening& on) {
    for (const std::string_view change : {WelfareEvent::WELFARE_FIRST_CZ_CHANGE, WelfareEvent::WELFARE_GG_CHANGE})
        on.notification(change, {this, &CZView::updateList});
    on.command(4105, {this, &CZView::updateList}); // the tiers' gifts
    // Checks twice a second but redraws only if the times differ from those last drawn.
    on.every(promotionInterval, {this, [this] {
                                     if (storefrontRules::promotionTimes() != shownTimes)
                                         showTxt();
                                 }});
}

void CZView::onActive() {
    ContentView::onActive();
    updateList();
    showTxt();
}

void CZView::updateList() {
    // The tier's id serves as the key of its row.
    list->setItems(storefrontRules::listedTiers(), &WelfareChargeVo::id);
}

void CZView::showTxt() {
    // Stored with each drawing, so the timer stays quiet until the times change again.
    shownTimes = storefrontRules::promotionTimes();
    // The first text goes to _N_label_act1 and _N_activitybg1, the next to number 2. An empty text
    // still uses up its number and just hides its ground, so the others keep their places.
    for (int label = 1; const std::string& lines : storefrontRules::promotionLines()) {
        const std::string number = std::to_string(label++);
        setText("_N_label_act" + number, lines);
        setShown("_N_activitybg" + number, !lines.empty());
    }
}
