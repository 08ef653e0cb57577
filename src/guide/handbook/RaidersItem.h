// A row of any of the game guide's list pages. The list holds it and reuses it.
#pragma once

#include "guide/handbook/raidersPages.h"
#include "ui/lists/ItemCell.h"

class ColorTxt;

class RaidersItem : public ItemCell<RaidersRow> {
public:
    explicit RaidersItem(std::string_view layout) : ItemCell(layout) {}

private:
    void onInitView() override;
    void showItem(const RaidersRow& row) override;

    std::map<std::string, Ref<ColorTxt>> blocks; // by the label that each stands in for
};
