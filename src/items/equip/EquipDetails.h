// The equipment screen's panel about one item: name, main value, attributes, price, lock, and the arrow that compares
// it with what the hero wears. The page owns it, and makes it once its controls stand.
#pragma once

#include "items/equip/equipRules.h"

class BaseView;
class ColorTxt2;
class VerdictArrow;

class EquipDetails : public Owner {
public:
    explicit EquipDetails(BaseView& page);

    void show(const ItemBase& item, const ItemCfg& row, const ItemManager::Slots& worn);
    void clear();
    void showArrow(equipRules::Verdict wanted); // none for "same"

private:
    void showMainValue(const std::optional<equipRules::MainValue>& value);

    BaseView& page;
    Ref<ColorTxt2> attributes;
    Ref<VerdictArrow> arrow;
};
