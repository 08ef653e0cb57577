// One title and its holder, in the list of the titles' window.
#pragma once

#include "net/records/titles.h"
#include "ui/lists/ItemCell.h"

class TitleItem : public ItemCell<SCMD4803Info> {
public:
    static constexpr std::string_view LAYOUT = "title/item_small.ui";

    TitleItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const SCMD4803Info& holder) override;
};
