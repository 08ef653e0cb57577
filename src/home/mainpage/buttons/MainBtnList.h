// The home page's grid of feature buttons, four to a row and two rows in view.
// Made by `make` in place of its placeholder; it holds the buttons.
#pragma once

#include "home/mainpage/buttons/MainBtn.h"
#include "ui/lists/SimpleList.h"

class MainBtnList : public SimpleList<const FeatureRow*, MainBtn> {
public:
    explicit MainBtnList(Ref<DisplayObject> placeholder);

    bool hasNewsFurtherDown() const; // a red dot on the seventh button or a later one

protected:
    Ref<MainBtn> fillCell(const FeatureRow* const& row) override { return make<MainBtn>(*row); }
    void updateCell(MainBtn& cell, const FeatureRow* const& row) override { cell.setInfo(*row); }
};
