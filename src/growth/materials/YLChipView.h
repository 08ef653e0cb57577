// The hero fragments in the bag, complete sets first.
// `YLCailiaoCtrl` holds it.
#pragma once

#include "growth/materials/MaterialPage.h"
#include "growth/materials/YLChipItem.h"
#include "ui/virtual/QVList.h"

using YLChipList = QVList<const MercStuff1Vo*, YLChipItem>;

class YLChipView : public MaterialPage {
public:
    YLChipView() : MaterialPage(PLAIN_LAYOUT, YLChipItem::LAYOUT) {}

private:
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

    Ref<YLChipList> list;
};
