// The choice of a building for the chosen plot. Its controller holds it.
#pragma once

#include "ui/virtual/QVList.h"
#include "ui/windows/PopWindow.h"
#include "village/town/VillageBuildSelectItem.h"

class VillageBuildSelectView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void onOpen() override;
    void fill() override;

private:
    using VillageBuildSelectList = QVList<const VillageBuildCfg*, VillageBuildSelectItem>;

    Ref<VillageBuildSelectList> list;
};
