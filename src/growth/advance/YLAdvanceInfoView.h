// How the advance works, on a veil over the whole stage. `YLAdvanceView` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"

class YLAdvanceInfoView : public PopWindow {
private:
    void init() override;
    void onInitView() override;
    void listen(Listening& on) override;
};
