// The prices of the platform that was picked last, and what the chosen one gains. A bank transfer's may be typed.
#pragma once

#include "pages/ContentView.h"
#include "recharge/overseas/PriceTable.h"
#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"

class TextInput;

struct PriceChoice {
    int index = 0;
    std::string caption;
    bool isChosen = false;
};

class PDovrelPriceItem : public ItemCell<PriceChoice> {
public:
    PDovrelPriceItem() : ItemCell("purchase/purchase_numlist.ui") {}

private:
    void showItem(const PriceChoice& choice) override;
};

class PriceChargeView : public ContentView {
public:
    void onActive() override;

protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;

private:
    using PDovrelPriceList = QVList<PriceChoice, PDovrelPriceItem>;

    void fillPrices();
    void choose(int index);
    void onAmountChanged();
    void purchase();

    Ref<PDovrelPriceList> list;
    Ref<TextInput> amountBox;
    PriceTable::Rows rows;
    int price = 0;
};
