// The rules of the gold alchemy, on a veil over the whole stage. It is no window: it lies on the tips layer.
// `LianJiCtrl` keeps it from its first use on.
#pragma once

#include "ui/view/BaseView.h"

class LianJinTipView : public BaseView {
public:
    void open(); // it shows as soon as its layout stands

protected:
    void init() override;
    void onInitView() override;
};
