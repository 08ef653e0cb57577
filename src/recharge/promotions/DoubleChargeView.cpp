/*
 * Fills a page with the gifts of the first charge. Opening the page and each change notification
 * fetch the gifts anew from HappyChargeMgr and then select the remembered slot again, which
 * redraws all slots. A tap on a small slot goes through the same select, so the large slot follows
 * the choice.
 */
#include "recharge/promotions/DoubleChargeView.h"

#include "core/notify/notifications.h"
#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemCfg.h"
#include "pages/rechargeQuestion.h"
#include "recharge/cards/giftFrame.h"
#include "recharge/promotions/promotionRules.h"

namespace {

constexpr int backgroundPicture = 1;
constexpr std::pair<std::string_view, int> doubleChargeTexts[] = {{"_N_label_title_1", 1415},
                                                                  {"_N_label_title_3", 211},
                                                                  {"_N_label_title_4", 1416},
                                                                  {"_N_label_title_5", 1417},
                                                                  {"_N_btn_purchase", 1418}};

// Slot 1 gives "good_1", the large picture; slots 2 to 5 give the small ones.
std::string goodsControl(int slot) {
    return "good_" + std::to_string(slot);
}

} // namespace

void DoubleChargeView::init() {
    ContentView::init();
    setBackgroundKey(backgroundPicture);
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchasefirst.ui");
}

void DoubleChargeView::onInitView() {
    for (const auto& [controlName, text] : doubleChargeTexts)
        setText(controlName, LanguageConfig::Get(text));
    for (int slot = firstSlot; slot <= lastSlot; ++slot)
        bindTouchEvent(goodsControl(slot), {this, [this, slot] { select(slot); }});
    // The gift is looked up at the tap, not at binding, so it follows later choices and later
    // lists. An empty slot opens nothing.
    bindTouchEvent(goodsControl(largeSlot), {this, [this] {
                                                 if (const ChargeCfgVo* gift = giftIn(selectedSlot))
                                                     giftFrame::openDetails(gift->goodsId);
                                             }});
    bindTouchEvent("_N_btn_purchase", {this, [] { openStorefront(); }});
}

void DoubleChargeView::listen(Listening& on) {
    on.notification(MGEvents::EVENT_HAPPYCHARGE_CHANGE, {this, &DoubleChargeView::showGifts});
}

void DoubleChargeView::onActive() {
    ContentView::onActive();
    showGifts();
}

void DoubleChargeView::showGifts() {
    // The list shares ownership of its tiers, so the pointers from giftIn hold until the next call
    // replaces it.
    gifts = HappyChargeMgr::getInstance().getFirstChargeAwardByCareerId(promotionRules::mainHeroCareer());
    select(selectedSlot);
}

// Slot 2 is gifts[0] and slot 5 is gifts[3]; with three gifts, slot 5 yields null. Only the upper
// end is checked, so the slot must be at least firstSlot.
const ChargeCfgVo* DoubleChargeView::giftIn(int slot) const {
    return slot - firstSlot < std::ssize(gifts) ? gifts[slot - firstSlot].get() : nullptr;
}

void DoubleChargeView::select(int slot) {
    // Set before the drawing, because showGift compares each slot with it to place the choice
    // mark.
    selectedSlot = slot;
    for (int each = firstSlot; each <= lastSlot; ++each)
        showGift(each, giftIn(each));
    showGift(largeSlot, giftIn(slot));
}

// Without a gift the goods id is 0, and when no item comes back, number and texts are emptied so
// that nothing of an earlier gift stays.
void DoubleChargeView::showGift(int slot, const ChargeCfgVo* gift) {
    const auto frame = q(goodsControl(slot));
    const ItemCfg* item = giftFrame::show(*this, frame, gift ? gift->goodsId : 0);
    t("_N_label_num", frame)->setText(item ? std::to_string(gift->num) : "");
    q("_N_canvas_numbg", frame)->setVisible(item != nullptr);
    // The large slot never carries the mark, since selectedSlot stays within 2 to 5.
    q("_N_canvas_choose", frame)->setVisible(slot == selectedSlot);
    if (slot == largeSlot) {
        setText("_N_label_title_6", item ? item->name : std::string());
        setText("_N_label_title_7", item ? item->desc() : std::string());
    }
}
