// The cells that show a rune: in a slot of a piece of gear, and in the bag.
#pragma once

#include "items/bag/ItemBase.h"
#include "treasures/cards/FairyCard.h"

// A slot in its colour, with its rune if it has one. Without a slot it shows nothing.
class RuneEquipItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "item/item_rune_item.ui";

    void setInfo(std::optional<SCMDItemRune> slot); // drawn at once, or as soon as the layout stands

    std::optional<SCMDItemRune> _vo;

protected:
    void init() override;
    void onInitView() override { setInfo(_vo); }
};

// A stack of the bag, in the frame of its colour. Its name is "rune" and the table id.
class RuneItem : public FairyCard {
public:
    void setInfo(ItemRef item);

    ItemRef _vo;

private:
    void onInitView() override;
    Face face() const override;
    void showLevelPicture();
};
