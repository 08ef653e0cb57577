// The stamina gift of one VIP level. Only the row of the player's own level has the button that takes it.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/gifts/TLCfg.h"

class TLItem : public ItemCell<TLCfg> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_tl_item.ui";

    TLItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const TLCfg& gift) override;
};
