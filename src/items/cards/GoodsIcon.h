// One item as a reward: its picture in the frame of its quality, and the amount unless that is 0. A tap opens the
// item's details. Whoever makes it holds it; once its textures were released it must be given its entry again.
#pragma once

#include "items/cards/IconEntry.h"
#include "ui/view/ModuleBaseView.h"

class GoodsIcon : public ModuleBaseView {
public:
    static constexpr int side = 98;

    const IconEntry& goodsInfo() const { return entry; }
    void setGoodsInfo(const IconEntry& value); // an unknown item leaves the frame empty

protected:
    void init() override;
    void onInitView() override;

private:
    void showEntry();
    void showAmount();
    void onTap();

    IconEntry entry;
    Control<BitmapEx> picture; // null until the layout is built
};
