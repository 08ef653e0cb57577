// The picker's rows. It reports a tap on a row as "select", but not one on the row's portrait.
#pragma once

#include "heroes/picker/YLSelectItem.h"
#include "ui/virtual/QVList.h"

class YLSelectList : public QVList<MercBaseInfo, YLSelectItem> {
public:
    YLSelectList() : QVList({.ItemWidth = 595, .ItemHeight = 115, .PageSize = 4}) {}

private:
    // The touch goes on to the stage all the same, where it closes an open sort menu.
    void onCellTouchHandler(TouchEvent& event) override {
        if (!static_cast<YLSelectItem*>(event.currentTarget)->isPortraitTouched(event))
            QVList::onCellTouchHandler(event);
    }
};
