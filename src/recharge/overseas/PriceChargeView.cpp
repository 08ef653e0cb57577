#include "recharge/overseas/PriceChargeView.h"

#include "core/tables/LanguageConfig.h"
#include "engine/text/TextInput.h"
#include "pages/ShowContentEvent.h"
#include "recharge/overseas/PDovrelRechargeMgr.h"
#include "recharge/overseas/payPlatforms.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int nextText = 1114, payText = 1934, gainText = 1929;
constexpr std::size_t longestAmount = 25;
constexpr double amountSize = 25;

bool paysByBilling() {
    return overseasPayment().curPlatform() == PayPlatform::BILLING;
}

} // namespace

void PDovrelPriceItem::showItem(const PriceChoice& choice) {
    name = "price" + std::to_string(choice.index);
    b("_N_btn_")->setStyle(choice.isChosen ? "ButtonRed" : "ButtonSea");
    setText("_N_btn_", choice.caption);
    setShown("chosen", choice.isChosen);
}

void PriceChargeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_num.ui");
}

void PriceChargeView::onInitView() {
    list = make<PDovrelPriceList>(
        QVLayout{.ItemWidth = 111, .ItemHeight = 65, .PageSize = 9, .Col = 3, .RowSpace = 0, .ColSpace = 30});
    replaceElement(list, q("_N_pruchaselist"));
    list->onSelect({this, [this](const PriceChoice& choice) { choose(choice.index); }});

    amountBox = TextInput::over(*t("_N_label_numpaid"));
    amountBox->name = "amount";
    amountBox->setFontSize(amountSize);
    amountBox->setHAlign(HAlign::center);
    amountBox->maxChars = longestAmount;
    amountBox->allowedCharacters = "0123456789";
    amountBox->changed.add({this, &PriceChargeView::onAmountChanged});
    bindTouchEvent("_N_btn_purchase", {this, &PriceChargeView::purchase});
}

void PriceChargeView::listen(Listening& on) {
    on.event(WelfareManager::getInstance(), PDovrelRechargeMgr::EVT_BILLING_PRICE_BACK, {this, [this] {
                                                                                             if (paysByBilling())
                                                                                                 fillPrices();
                                                                                         }});
}

void PriceChargeView::onActive() {
    ContentView::onActive();
    amountBox->setText("");
    amountBox->setEditable(overseasPayment().curPlatform() == PayPlatform::BANK_TRANSFER);
    setShown("typingHint", amountBox->editable());
    setText("_N_btn_purchase", LanguageConfig::Get(paysByBilling() ? nextText : payText));
    fillPrices();
}

void PriceChargeView::fillPrices() {
    rows = overseasPayment().curPriceList();
    list->setItems({}, &PriceChoice::index); // back to its top, where the first price is
    if (rows.empty())
        return;
    setText("_N_lable_des1", rows.front().dsc1);
    setText("_N_lable_des2", rows.front().dsc2);
    setText("_N_lable_des3", rows.front().dsc3);
    setText("_N_lable_des4", rows.front().dsc4);
    choose(0);
}

void PriceChargeView::choose(int index) {
    std::vector<PriceChoice> choices;
    for (int each = 0; each < std::ssize(rows); ++each)
        choices.push_back({each, std::to_string(rows[each].cost) + rows[each].cost_label, each == index});
    list->setItems(std::move(choices), &PriceChoice::index);
    amountBox->setText(std::to_string(rows.at(index).cost));
    onAmountChanged();
}

void PriceChargeView::onAmountChanged() {
    const int largest = overseasPayment().curMaxPrice();
    const double typed = parseNumber(amountBox->text());
    if (typed > largest)
        amountBox->setText(std::to_string(largest));
    price = toInt32(std::min<double>(typed, largest));
    setText("_N_lable_numget", LanguageConfig::substitute(gainText, overseasPayment().table().gainFor(
                                                                        overseasPayment().curPlatform(), price)));
}

void PriceChargeView::purchase() {
    if (!paysByBilling())
        return overseasPayment().reqOrderId(price);
    overseasPayment().billing_price = price;
    ShowContentEvent::send(ContentType::TYPE_PDOVREL_RECHARGE_PAY_METHOD);
}
