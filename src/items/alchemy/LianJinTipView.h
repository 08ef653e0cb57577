// The rules of the gold alchemy, on a veil over the whole stage. It lies on the tips layer.
// `LianJiCtrl` keeps it from its first use on.
#pragma once

#include "ui/windows/PopWindow.h"

class LianJinTipView : public PopWindow {
protected:
    void init() override;
};
