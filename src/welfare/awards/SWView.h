// The present step of the level award, above the upgrade targets. `WelfareCtrl` holds it.
#pragma once

#include "pages/ContentView.h"
#include "ui/lists/SimpleList.h"
#include "welfare/awards/JLCellRender.h"

using SWList = SimpleList<AwardRow, JLCellRender>;

class SWView : public ContentView {
public:
    void onActive() override;

private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void showLevelAward();
    void showTargets();

    Ref<JLCellRender> levelAward;
    Ref<SWList> targets;
};
