// One combo in the hero details: its members, and its bonus now and at the next grade. A tap on a member opens it.
#pragma once

#include "heroes/detail/comboCardRules.h"
#include "ui/lists/ItemCell.h"

class YLZiliaoComboItem : public ItemCell<MercComboVo> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_ziliao_combo.ui";

    YLZiliaoComboItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const MercComboVo& combo) override;
    void showMember(std::size_t slot);
    void openMember(std::size_t slot);

    std::vector<ComboMember> members; // one for each slot
};
