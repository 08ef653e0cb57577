// The growth materials that the player owns, under a filter.
// `YLCailiaoCtrl` holds it.
#pragma once

#include "growth/materials/MaterialPage.h"
#include "growth/materials/YLStuffItem.h"
#include "ui/virtual/QVList.h"

using YLStuffList = QVList<const MercStuff2Vo*, YLStuffItem>;

class YLStuffView : public MaterialPage {
public:
    YLStuffView() : MaterialPage(FILTERED_LAYOUT, YLStuffItem::LAYOUT) {}

private:
    void onInitView() override;
    void fill() override;

    Ref<YLStuffList> list;
};
