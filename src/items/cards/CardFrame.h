// Draws an item, or whatever else has a picture and a grade, into controls of a layout.
// A member of the view that has the controls.
#pragma once

#include "ui/view/GradeFrame.h"

struct ItemCfg;

class CardFrame : public GradeFrame {
public:
    using GradeFrame::GradeFrame;

    void showItem(const ItemCfg& item);
};
