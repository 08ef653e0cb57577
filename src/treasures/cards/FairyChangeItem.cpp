/*
 * Shows one offer with its count and price, and exchanges points for it. The count is not kept
 * here but in `FairyMgr` under the offer's id, so it doesn't depend on which cell shows the offer.
 * `changeCount` writes it there and refreshes the row, while `showItem` and `exchange` read it
 * back.
 */
#include "treasures/cards/FairyChangeItem.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "emblems/cards/pageControls.h"
#include "items/bag/ItemController.h"
#include "items/bag/ItemManager.h"
#include "tips/question.h"
#include "treasures/fairies/FairyCtrl.h"
#include "treasures/fairies/FairyMgr.h"

namespace {

using namespace FairyInstance;

constexpr int highestCount = 99;
constexpr int fairyQuestion = 1673, agreeText = 341, cancelText = 342;

// One factor is widened before the product, so a high price times the count can't overflow an int.
std::int64_t priceOf(const ItemChangeVo& offer, int count) {
    return std::int64_t{offer.point} * count;
}

// An exact balance is enough: at 20 points each, a count of 5 needs 100, so 100 will do and 99
// won't.
bool canPay(const ItemChangeVo& offer, int count) {
    return priceOf(offer, count) <= FairyMgr::getTypePoint(offer.type);
}

} // namespace

void FairyChangeItem::onInitView() {
    goods = make<FairyCfgItem>();
    // The binding below finds the cell by this name, so it has to be set first.
    goods->name = "goods";
    replaceElement(goods, q("item_fairy"));
    bindTouchEvent("goods", {this, &FairyChangeItem::previewGoods});
    bindTouchEvent("_N_btn_change", {this, &FairyChangeItem::exchange});
    // The result of `changeCount` goes back to the stepper, which ends a held repeat when it is
    // false.
    stepper.attach(*q("_N_touch1"), *q("_N_touch2"), [this](int by) { return changeCount(by); });
    ItemCell::onInitView();
}

void FairyChangeItem::showItem(const ItemChangeVo& offer) {
    FairyMgr& fairies = FairyMgr::getInstance();
    const ItemCfg* row = ItemManager::getInstance().get_cfg(offer.item_id);
    const int count = fairies.getBuyNum(offer.id);
    name = "offer" + std::to_string(offer.id);
    goods->setInfo(row);
    pageControls::showName(*this, "_N_label_name", row);
    setText("_N_label_dhnum", std::to_string(count));
    setText("_N_label_jf", LanguageConfig::phrase(offer.type == FAIRY_CHANGE_TYPE_RUNE ? "星星：" : "积分："));
    setText("_N_label_jfnum", std::to_string(priceOf(offer, count)));
    t("_N_label_jfnum")->setColor(canPay(offer, count) ? Color::COLOR_GREEN : Color::COLOR_RED);

    const bool isFairy = offer.type == FAIRY_CHANEG_TYPE_FAIRY;
    // Other types of offer get empty texts instead, which also wipes what an earlier fairy left in
    // the row.
    const FairyAttriVo* firstLevel = isFairy ? fairies.getAttriVo(offer.item_id, 1) : nullptr;
    setText("_N_label_lv", isFairy ? "Lv.1" : "");
    setText("_N_label_skill", firstLevel ? firstLevel->des : "");
}

bool FairyChangeItem::changeCount(int by) {
    FairyMgr& fairies = FairyMgr::getInstance();
    const int count = fairies.getBuyNum(data()->id) + by;
    // The balance matters only on the way up, so a count that has become too dear can still be
    // lowered. With 100 points and a price of 30, a step to 3 costs 90 and is taken; a step to 4
    // costs 120 and is refused. A refused step changes nothing.
    if (count < 1 || count > highestCount || (by > 0 && !canPay(*data(), count)))
        return false;
    fairies.setBuyNum(data()->id, count);
    refresh();
    return true;
}

// The count is the one that was asked about, even if a change of the currencies sets the row back meanwhile.
void FairyChangeItem::exchange() {
    const auto send = [type = data()->type, id = data()->id, count = FairyMgr::getInstance().getBuyNum(data()->id)] {
        ItemController::getInstance().change_point(type, id, count);
    };
    // Only a fairy is worth a question; offers of the other types are sent at the first tap.
    if (data()->type != FAIRY_CHANEG_TYPE_FAIRY)
        return send();
    askWide(LanguageConfig::Get(fairyQuestion), agreeText, cancelText, {this, send});
}

void FairyChangeItem::previewGoods() const {
    // Goods without a row, and kinds other than fairies, don't react to the tap.
    if (goods->_vo && goods->_vo->type_1 == ItemType::FAIRY)
        FairyCtrl::getInstance().showPreviewOfKind(goods->_vo->id);
}
