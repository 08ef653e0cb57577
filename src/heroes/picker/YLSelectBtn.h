// One option of the picker's sort menu. Its item is a `SortOption`, which a tap announces.
#pragma once

#include "ui/lists/ItemCell.h"

class YLSelectBtn : public ItemCell<int> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_select_btn.ui";

    YLSelectBtn() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const int& option) override;
    void announce();
};
