// One emblem in a grid, or one of a hero's three slots. Its list or its screen holds it. A slot is named "slot" and
// its number, a cell "item" and the world id. It shows `EmblemMgr`'s tick as it was when it was last drawn.
#pragma once

#include "core/display/EffectSlot.h"
#include "items/bag/ItemBase.h"
#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

class EmblemItem : public ModuleBaseView {
public:
    static constexpr std::string_view LAYOUT = "emblem/emblem_mer2.ui";
    static constexpr int WIDTH = 106, HEIGHT = 99;
    static constexpr int FAILURE_RING = 0, SUCCESS_RING = 1;

    explicit EmblemItem(ItemRef item = nullptr, int mode = 0, int slot = 0)
        : _vo(std::move(item)), mode(mode), _isEquip(slot) {}

    void setInfo(ItemRef item); // drawn at once, or as soon as the layout stands
    void PlayEffect(int type);  // a ring for half a second

    ItemRef _vo;
    int mode;     // a slot mode of `EmblemInstance`
    int _isEquip; // the slot, 1 to 3; 0 in a grid

protected:
    void init() override;
    void onInitView() override;

private:
    void draw();

    CardFrame card;
    EffectSlot ring;
};
