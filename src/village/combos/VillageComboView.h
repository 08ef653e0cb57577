// The combo catalogue, the village window's last page: all combos, or the levels of the one that was tapped.
#pragma once

#include "ui/view/ModuleBaseView.h"
#include "ui/virtual/QVList.h"
#include "village/combos/comboCells.h"

class VillageComboView : public ModuleBaseView {
public:
    void updateInfo();

protected:
    void init() override;
    void onInitView() override;

private:
    using VillageComboBList = QVList<const VillageBuildComboVo*, VillageComboBItem>;
    using VillageComboSList = QVList<const VillageBuildComboVo*, VillageComboSItem>;

    void showLevelsOf(const VillageBuildComboVo* combo); // null: back to all combos

    Ref<VillageComboBList> combos;
    Ref<VillageComboBItem> header;
    Ref<VillageComboSList> levels;
    const VillageBuildComboVo* opened = nullptr;
};
