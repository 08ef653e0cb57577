// A floor of the boss tower, 595 x 115. Its boss opens the drops, and its stars their conditions.
#pragma once

#include "net/records/bossTower.h"
#include "ui/lists/ItemCell.h"

class SignTowerItem : public ItemCell<SCMD5300Info> {
public:
    static constexpr std::string_view LAYOUT = "signTower/item_gate.ui";

    SignTowerItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD5300Info& record) override;
    void openWindow(std::string_view notification);
};
