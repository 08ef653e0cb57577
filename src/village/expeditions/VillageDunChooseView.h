// The chosen dungeon with its yield, its crew and its run, above the heroes that may join it. The list keeps its order
// while heroes are sent and recalled. Its controller holds it.
#pragma once

#include "core/color/ColorTxt.h"
#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"
#include "village/expeditions/VillageDunChooseItem.h"
#include "village/expeditions/expeditionRules.h"

struct VillageDunCfg;

class VillageDunChooseView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;

private:
    using VillageDunChooseList = QVList<const MercInitCfgVo*, VillageDunChooseItem>;

    void stepTo(int dungeonId);
    void showYield(const VillageDunCfg& dungeon);
    void showCrew();
    void showRun();

    Ref<VillageDunChooseList> list;
    Ref<ColorTxt> goods;
    expeditionRules::Heroes candidates;
    bool countsDown = false;
};
