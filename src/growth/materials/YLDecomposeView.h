// All heroes under a filter, of which the player ticks spare ones and decomposes them. `YLCailiaoCtrl` holds it.
#pragma once

#include "growth/materials/MaterialPage.h"
#include "growth/materials/YLDecomposeList.h"

class YLDecomposeView : public MaterialPage {
public:
    YLDecomposeView() : MaterialPage(FILTERED_LAYOUT, YLDecomposeItem::LAYOUT) {}

private:
    void onInitView() override;
    void onActive() override;
    void onDeactive() override;
    void fill() override;

    std::vector<MercBaseInfo> listed() const;
    void setAll(bool isOn);
    void pick(const MercBaseInfo& hero);

    Ref<YLDecomposeList> list;
    bool selectsAll = false;
    bool isOpen = false;
};
