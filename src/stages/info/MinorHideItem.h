// A hidden copy's row: its scenery, name and level, and how it was found. Its list holds it.
#pragma once

#include "battle/run/MSSceneManger.h"
#include "ui/lists/ItemCell.h"

class MinorHideItem : public ItemCell<HideVo> {
public:
    static constexpr const char* LAYOUT = "minorFight/minorFight_hideItem.ui";

    MinorHideItem() : ItemCell(LAYOUT) {}

private:
    void showItem(const HideVo& hidden) override;
};
