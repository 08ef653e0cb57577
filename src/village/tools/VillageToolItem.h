// One tool: its picture, how long it works and how many the bag holds. The chosen one is marked.
#pragma once

#include "ui/lists/ItemCell.h"

struct VillageToolCfg;

class VillageToolItem : public ItemCell<const VillageToolCfg*> {
public:
    static constexpr std::string_view LAYOUT = "village/village_housegood.ui";

    VillageToolItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const VillageToolCfg* const& tool) override;
};
