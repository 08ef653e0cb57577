// The rows of the decompose screen. It reports a tap on a row as "select", but not one on the row's portrait.
#pragma once

#include "growth/materials/YLDecomposeItem.h"
#include "ui/virtual/QVList.h"

class YLDecomposeList : public QVList<MercBaseInfo, YLDecomposeItem> {
public:
    YLDecomposeList() : QVList({.ItemWidth = 595, .ItemHeight = 124, .PageSize = 3, .RowSpace = 0}) {
        IsResetScrollPos = false;
    }

private:
    void onCellTouchHandler(TouchEvent& event) override {
        if (!static_cast<YLDecomposeItem*>(event.currentTarget)->isPortraitTouched(event))
            QVList::onCellTouchHandler(event);
    }
};
