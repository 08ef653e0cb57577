// One good of either guild shop, named "goods" and its item id. One that the tables lack is an empty row.
#pragma once

#include "net/records/guild.h"
#include "ui/lists/ItemCell.h"
#include "ui/widgets/Countdown.h"

class ColorTxt;

class GuildShowItem : public ItemCell<SCMD1151Info> {
public:
    GuildShowItem() : ItemCell("guild/item1.ui") {}

private:
    void onInitView() override;
    void showItem(const SCMD1151Info& entry) override;
    void buy();

    Ref<ColorTxt> openingLevel, price, purchasesLeft;
    Countdown offerTime;
};
