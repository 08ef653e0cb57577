// The village window's second page: the open dungeons, and after them those that the town hall opens next.
// A tap claims a dungeon's awards, or else opens the choice of its crew.
#pragma once

#include "core/color/ColorTxt.h"
#include "ui/view/ModuleBaseView.h"
#include "ui/virtual/QVList.h"
#include "village/expeditions/VillageDunItem.h"

class VillageDunView : public ModuleBaseView {
public:
    void updateInfo();
    void updateTimers(); // only while one is on show

protected:
    void init() override;
    void onInitView() override;

private:
    using VillageDunList = QVList<SCMD5000Info, VillageDunItem>;

    void showCrewCount();

    Ref<VillageDunList> list;
    Ref<ColorTxt> crewLine;
    bool countsDown = false;
};
