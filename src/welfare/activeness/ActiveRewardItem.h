// One mission in the list of the daily activeness: its words, its points, and its progress or a tick.
#pragma once

#include "ui/lists/ItemCell.h"
#include "welfare/activeness/ActiveRewardContentCfg.h"

class ColorTxt;

class ActiveRewardItem : public ItemCell<ActiveRewardContentCfg> {
public:
    static constexpr std::string_view LAYOUT = "activeReward/item.ui";

    ActiveRewardItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const ActiveRewardContentCfg& mission) override;

    Ref<ColorTxt> words;
};
