// How talents work, with the pictures of their six colours. `TalentController` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"

class TalentTipView : public PopWindow {
protected:
    void init() override;
    void onInitView() override;
};
