// The village window's third page: the tools, the chosen one with the button that uses it, and the effects that run.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/view/ModuleBaseView.h"
#include "village/tools/VillageToolItem.h"

class VillageToolView : public ModuleBaseView {
public:
    void updateInfo();
    void updateTimers(); // only while one is on show

protected:
    void init() override;
    void onInitView() override;

private:
    using VillageToolList = SimpleList<const VillageToolCfg*, VillageToolItem>;

    void choose(const VillageToolCfg* const& tool);
    void showChosen(const VillageToolCfg& tool);
    void onUseTap();

    Ref<VillageToolList> list;
    Ref<VillageToolItem> chosenCell;
    bool buysIfLacking = false;
    bool countsDown = false;
};
