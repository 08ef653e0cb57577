// The hero bag's page of heroes, where spare ones are ticked and decomposed.
#pragma once

#include "growth/bag/BagPage.h"

class YLBagDecomposeView : public BagPage {
public:
    YLBagDecomposeView() : BagPage("yingling/yingling_bag_decompose.ui", 95) {}

private:
    void onInitView() override;
    std::vector<BagEntry> listEntries() override;
    std::optional<Description> describe() const override;
    void choose(int mercId) override;

    void setAll(bool isOn);

    bool selectsAll = false;
};
