// The card that names all who share a title, from the fourth place to the tenth.
#pragma once

#include "net/records/titles.h"
#include "ui/lists/ItemCell.h"

class TitleItemBig : public ItemCell<SCMD4803Info> {
public:
    static constexpr std::string_view LAYOUT = "title/item_big.ui";

    TitleItemBig() : ItemCell(LAYOUT) {}

    Handler<> tapped;

private:
    void onInitView() override;
    void showItem(const SCMD4803Info& fourth) override;
};
