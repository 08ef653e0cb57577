// One recipe: the treasure as it would be made, and the fragments for it. Its name is "recipe" and the fragment's id.
// Its list holds it.
#pragma once

#include "ui/lists/ItemCell.h"
#include "ui/view/ModuleBaseView.h"

class EquipItem;
struct TreasureCpCfg;

class TComposeItem : public ItemCell<const TreasureCpCfg*, ModuleBaseView> {
public:
    static constexpr std::string_view LAYOUT = "item/item_compose.ui";

    TComposeItem() : ItemCell(LAYOUT) {}

    static int rowHeight(); // some channels have lower rows

private:
    void onInitView() override;
    void showItem(const TreasureCpCfg* const& recipe) override;
    void showTreasure(int cfgId);

    Ref<EquipItem> card;
};
