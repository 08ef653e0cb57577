// A prize of the ranking race, 595 x 105. A tap on a gift pack asks the server what is inside.
#pragma once

#include "items/cards/CardFrame.h"
#include "races/race/raceRules.h"
#include "ui/lists/ItemCell.h"

class ColorTxt;

class ChongBangCell : public ItemCell<ChongBangVo> {
public:
    static constexpr std::string_view LAYOUT = "chongbang/item.ui";

    ChongBangCell() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ChongBangVo& row) override;
    void showName(const ChongBangVo& row, raceRules::Look look);
    void showButton(raceRules::Look look);
    void onButtonTap();
    void onPrizeTap();

    CardFrame card;
    Ref<ColorTxt> prizeText;
};
