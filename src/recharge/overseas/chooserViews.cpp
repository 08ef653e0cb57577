#include "recharge/overseas/chooserViews.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "recharge/overseas/ChoiceList.h"
#include "recharge/overseas/PDovrelRechargeMgr.h"

namespace {

constexpr int methodsTitle = 1930, priceLine = 1931;

} // namespace

void PDovrelRechargeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_platform.ui");
}

void PDovrelRechargeView::onInitView() {
    std::vector<PayChoice> choices;
    for (const PDovrelRechargeCfg& row : overseasPayment().table().platforms())
        choices.push_back(
            {row.type, row.title, row.dsc, {this, [key = row.type] { overseasPayment().clickPlatformBack(key); }}});
    const auto list = make<ChoiceList>("purchase/purchase_platformlist.ui");
    replaceElement(list, q("_list_platform"));
    list->setChoices(std::move(choices));
}

void PDovrelRechargeView::onActive() {
    ContentView::onActive();
    setText("_N_label_name", AccountInfo::nickName);
}

void BillingPayMethodView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_next.ui");
}

void BillingPayMethodView::onInitView() {
    setText("_N_label_title", LanguageConfig::Get(methodsTitle));
    list = make<ChoiceList>("purchase/purchase_nextlist.ui");
    replaceElement(list, q("_N_list"));
}

void BillingPayMethodView::onActive() {
    ContentView::onActive();
    setText("_N_label_numget", LanguageConfig::substitute(priceLine, int{overseasPayment().billing_price}));
    std::vector<PayChoice> choices;
    for (const PayMethod& method : overseasPayment().curMethods())
        choices.push_back({method.sku, method.title, "", {this, [method] {
                                                              overseasPayment().reqOrderId(method.price, {method.sku});
                                                          }}});
    setShown("nothing", choices.empty());
    list->setChoices(std::move(choices));
}
