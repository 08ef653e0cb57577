// All the player's equipment, worn or not, the best first.
// `YLCailiaoCtrl` holds it.
#pragma once

#include "growth/materials/MaterialPage.h"
#include "growth/materials/YLEquipItem.h"
#include "ui/virtual/QVList.h"

using YLEquipList = QVList<ItemRef, YLEquipItem>;

class YLEquipView : public MaterialPage {
public:
    YLEquipView() : MaterialPage(PLAIN_LAYOUT, YLEquipItem::LAYOUT) {}

private:
    void onInitView() override;
    void fill() override;

    Ref<YLEquipList> list;
};
