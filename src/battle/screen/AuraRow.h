// The icons of one side's auras, behind their caption. The row is there only while the side has an aura.
#pragma once

#include "ui/view/BaseView.h"

class AuraRow {
public:
    AuraRow(const BaseView& screen, bool isOwn); // empty at first

    void show(const std::vector<int>& buffIds); // the first ten

private:
    Ref<DisplayObject> ground, caption;
    std::vector<Ref<BitmapEx>> slots;
};
