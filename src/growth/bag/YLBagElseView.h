// The hero bag's page of the items that have no screen of their own.
#pragma once

#include "growth/bag/BagPage.h"

class YLBagElseView : public BagPage {
public:
    YLBagElseView() : BagPage("yingling/yingling_bag_else.ui", 97) {}

private:
    std::vector<BagEntry> listEntries() override;
    std::optional<Description> describe() const override;
    void choose(int worldId) override;
};
