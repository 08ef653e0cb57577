#include "recharge/overseas/PCChargeView.h"

#include "core/config/AccountInfo.h"

void PCChargeView::init() {
    ContentView::init();
    setBtnStyle(ContentBtnType::BTN_RETURN);
    setUiRPath("purchase/purchase_pc.ui");
}

void PCChargeView::onActive() {
    ContentView::onActive();
    setText("_N_label_code", AccountInfo::userName);
}
