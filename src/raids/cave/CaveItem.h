// One cell of the maze. It keeps its kind of floor, and what it was last drawn as, for the life of its screen.
#pragma once

#include "raids/cave/cellRules.h"
#include "ui/lists/ItemCell.h"
#include "ui/view/ModuleBaseView.h"

class EffectMovie;

class CaveItem : public ItemCell<SCMD5201Info, ModuleBaseView> {
public:
    static constexpr const char* LAYOUT = "cave/cave_item.ui";

    CaveItem() : ItemCell(LAYOUT) {}

    void clear(); // hides it until it gets a record

private:
    void onInitView() override;
    void showItem(const SCMD5201Info& cell) override;
    void showPicture(std::string_view holder, const std::string& path);
    void PlayEffect(cellRules::Effect kind);
    void onTap();

    int variant = 1;
    double fullBar = 0;
    cellRules::Effect lastEffect = cellRules::Effect::none;
    WeakRef<EffectMovie> playing;
};
