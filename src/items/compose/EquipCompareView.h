// The pop-up that holds a piece of equipment beside what each hero of the battle team wears, or describes a gem.
// EquipComposeCtrl opens it for `_cp_target` of the compose model.
#pragma once

#include "items/compose/CompareSlot.h"
#include "ui/windows/PopWindow.h"

class EquipCompareView : public PopWindow {
public:
    void popBack(Sprite& layer) override;

protected:
    void init() override;
    void onInitView() override;
    void fill() override;

private:
    void showHeading(const ItemCfg& item);

    std::vector<CompareSlot> slots;
};
