// The window of the parcels. It closes by itself when none is left. `WelfareBoxCtrl` keeps it from its first use on.
#pragma once

#include "ui/lists/SimpleList.h"
#include "ui/windows/PopWindow.h"
#include "welfare/box/WelfareBoxItem.h"

class WelfareBoxView : public PopWindow {
private:
    using WelfareBoxList = SimpleList<SCMD4100Info, WelfareBoxItem>;

    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
    void fill() override;

    Ref<WelfareBoxList> list;
};
