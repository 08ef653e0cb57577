// A hero that a level-up or breakthrough will consume, or an empty card that invites one more. Its list holds it.
#pragma once

#include "core/display/EffectSlot.h"
#include "heroes/roster/MercBaseInfo.h"
#include "items/cards/CardFrame.h"
#include "ui/lists/ItemCell.h"

class YLCard : public ItemCell<MercBaseInfo> {
public:
    static constexpr std::string_view LAYOUT = "yingling/yingling_sj_item.ui";

    YLCard() : ItemCell(LAYOUT) {}

    void playEffect(std::string_view path); // an empty card plays nothing

private:
    void onInitView() override;
    void showItem(const MercBaseInfo& hero) override;
    void setStar(int star);

    CardFrame portrait;
    EffectSlot effect;
};
