// The scrolling column of reward rows, four in view, with its bar to the right.
// The view that shows it owns it and fills its `data`.
#pragma once

#include "tips/awards/AwardItem.h"
#include "ui/lists/SimpleList.h"

class AwardList : public SimpleList<SCMD1299Info, AwardItem> {
public:
    AwardList()
        : SimpleList({.grid = {.row = 4, .col = 1, .rowSide = 96, .colSide = 300, .rowGap = 5, .colGap = 10},
                      .isTween = true,
                      .barGap = 35}) {}

private:
    void updateCell(AwardItem& row, const SCMD1299Info& entry) override { row.setInfo(entry); }
};
