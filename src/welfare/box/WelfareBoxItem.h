// One parcel, 530 x 110, with the button that asks the server for it.
#pragma once

#include "items/cards/CardFrame.h"
#include "net/records/welfare.h"
#include "ui/lists/ItemCell.h"

class WelfareBoxItem : public ItemCell<SCMD4100Info> {
public:
    static constexpr std::string_view LAYOUT = "welfare/welfare_box_item.ui";

    WelfareBoxItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD4100Info& parcel) override;

    CardFrame card;
};
