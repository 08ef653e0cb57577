// One hero in a row of heroes, ticked while a mode of `YLSelectManager` has chosen it.
// Its list holds it.
#pragma once

#include "heroes/picker/YLSelectManager.h"
#include "heroes/roster/MercBaseInfo.h"
#include "items/cards/CardFrame.h"
#include "ui/view/ModuleBaseView.h"

class EquipMer : public ModuleBaseView {
public:
    explicit EquipMer(std::optional<MercBaseInfo> hero = {}, int mode = YLSelectInstance::MERC_SELECT_EQUIP)
        : _vo(hero), selection(mode) {}

    void setInfo(std::optional<MercBaseInfo> hero); // drawn at once, or as soon as the layout stands

    std::optional<MercBaseInfo> _vo;
    int selection; // the mode; it counts from the next drawing

protected:
    void init() override;
    void onInitView() override;

private:
    void draw();

    CardFrame card;
};
