// One row of the compose page: the piece, its materials with what the bag holds of them, and the button.
// The list holds it and reuses it.
#pragma once

#include "items/cards/CardFrame.h"
#include "items/compose/EquipComposeCfg.h"
#include "ui/view/ModuleBaseView.h"
#include "ui/virtual/QVList.h"

class EquipComposeItem : public ModuleBaseView {
public:
    static constexpr std::string_view layoutFile = "item/item_cp_item.ui";

    void setInfo(const EquipComposeCfg* value);

protected:
    void init() override;
    void onInitView() override;

private:
    void showRow();
    void bindTap(std::string_view controlName, const Handler<>& act); // only while it shows a row

    const EquipComposeCfg* row = nullptr;
    CardFrame target;
    std::array<CardFrame, EquipComposeCfg::places> materials;
};

using EquipComposeList = QVList<const EquipComposeCfg*, EquipComposeItem>;
