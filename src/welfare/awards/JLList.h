// A list of awards. It keeps its scroll position while the same ones are listed.
#pragma once

#include "ui/virtual/QVList.h"
#include "welfare/awards/JLCellRender.h"

class JLList : public QVList<AwardRow, JLCellRender> {
public:
    JLList()
        : QVList({.ItemWidth = JLCellRender::rowWidth,
                  .ItemHeight = JLCellRender::rowHeight,
                  .PageSize = 4,
                  .RowSpace = 5}) {}

    void setRows(std::vector<AwardRow> rows) { setItems(std::move(rows), &AwardRow::id); }
};
