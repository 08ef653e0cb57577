// One dungeon of the list: its state, and a track with its crew and the monsters that are still ahead of them.
#pragma once

#include "core/display/EffectSlot.h"
#include "ui/lists/ItemCell.h"
#include "village/expeditions/expeditionRules.h"

struct VillageDunMonCfg;

class VillageDunItem : public ItemCell<SCMD5000Info> {
public:
    static constexpr std::string_view LAYOUT = "village/village_dun_item.ui";

    VillageDunItem() : ItemCell(LAYOUT) {}

private:
    void onInitView() override;
    void showItem(const SCMD5000Info& expedition) override;
    void showState(const SCMD5000Info& expedition, ExpeditionState state);
    void showCrew(const SCMD5000Info& expedition, double progress);
    void showMarker(int index, const VillageDunMonCfg* figure); // null hides it
    void showDigging(bool running, double progress);

    EffectSlot digging;
};
