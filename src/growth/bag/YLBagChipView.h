// The hero bag's page of fragments, where full sets are composed. An entry's id is the place of its row in the table.
#pragma once

#include "growth/bag/BagPage.h"

class YLBagChipView : public BagPage {
public:
    YLBagChipView() : BagPage("yingling/yingling_bag_chip.ui", 97) {}

private:
    void onInitView() override;
    std::vector<BagEntry> listEntries() override;
    std::optional<Description> describe() const override;
    void choose(int place) override;
};
