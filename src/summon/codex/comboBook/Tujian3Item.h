// A team combo in the combo book: its members, its bonus and that of the next grade. A tap on a member opens its
// details. Its name is "combo" and the id of the row shown.
#pragma once

#include "heroes/roster/YLStartManager.h"
#include "ui/lists/ItemCell.h"

class Tujian3Item : public ItemCell<ComboStanding> {
public:
    static constexpr std::string_view LAYOUT = "tujian/tujian_combo_item.ui";

    Tujian3Item() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ComboStanding& combo) override;
    void showEffect(std::string_view label, const MercComboVo* row, std::string_view standing = {});
    void openMember(std::size_t slot);

    std::vector<int> members; // as drawn: the hero details reorder those of the table's row
};
