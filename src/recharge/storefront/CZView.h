// The storefront: the recharge tiers and the running promotions. Two channels have a button of their own on it.
#pragma once

#include "pages/ContentView.h"
#include "recharge/storefront/CZItem.h"
#include "recharge/storefront/storefrontRules.h"
#include "ui/virtual/QVList.h"

class CZView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using CZList = QVList<WelfareChargeVo, CZItem>;

    void dataBuilder();
    void updateList();
    void showTxt();

    Ref<CZList> list;
    storefrontRules::PromotionTimes shownTimes{};
};
