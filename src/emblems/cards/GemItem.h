// A stack of gems or runes in a grid. Its name is "goods" and the table id. Its list holds it.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

class GemItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "item/item_equip_item.ui";

    static std::string levelPicture(const ItemCfg* row); // of a rune; else the empty path

    void setInfo(ItemRef item); // drawn at once, or as soon as the layout stands

    ItemRef _vo;

protected:
    void init() override;
    void onInitView() override;

private:
    void draw();

    CardFrame card;
};
