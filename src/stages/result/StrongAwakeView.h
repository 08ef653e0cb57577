// The captain's advice after a defeat: a tip, and shortcuts to where the team grows stronger. The result window holds
// it.
#pragma once

#include "ui/view/ModuleBaseView.h"

class ColorTxt;

class StrongAwakeView : public ModuleBaseView {
public:
    explicit StrongAwakeView(Handler<> closeResult) : closeResult(std::move(closeResult)) {}

    void updateInfo();

protected:
    void init() override;
    void onInitView() override;

private:
    void follow(int linkId);
    void toggle();

    Handler<> closeResult;
    Ref<ColorTxt> tip;
};
