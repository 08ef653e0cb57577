// One item in a grid, or one of a hero's four slots. Its list or its screen holds it.
// It shows `EquipMgr`'s mark and hero as they were when it was last drawn.
#pragma once

#include "items/bag/ItemBase.h"
#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

struct ItemCfg;

class EquipItem : public ModuleBaseView {
public:
    static constexpr std::string_view layoutFile = "item/item_equip_item.ui";
    static constexpr int WIDTH = 92, HEIGHT = 97, GAP = 7;
    static constexpr int SLOTS = 4;

    explicit EquipItem(ItemRef item = nullptr, int slot = 0) : _vo(std::move(item)), _isEquip(slot) {}

    static std::string emptySlotPicture(int slot); // the empty path for what is no slot

    void setInfo(ItemRef item); // drawn at once, or as soon as the layout stands

    ItemRef _vo;
    int _isEquip;          // the slot, 1 to 4; 0 in a grid
    bool _hasMask = false; // it lies under a red veil: the shown hero can't wear it

protected:
    void init() override;
    void onInitView() override;

    virtual bool isChosen(int worldId) const;
    virtual bool isMasked(const ItemCfg& row) const;

private:
    void draw();
    void showItem(const ItemCfg& row);

    CardFrame card;
    Ref<DisplayObject> cover;
};
