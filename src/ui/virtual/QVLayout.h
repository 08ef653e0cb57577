// The geometry of a virtual list: rows of equal cells, scrolled vertically. A plain value.
// The view is one page high, and cells are kept for a further page above and below it.
#pragma once

#include "engine/base/geometry.h"

struct QVLayout {
    int ItemWidth = 100, ItemHeight = 100;
    int PageSize = 4; // items
    int Col = 1;
    int RowSpace = 2, ColSpace = 2; // negative lets cells overlap
    int TopSpace = 2, LeftSpace = 0, RightSpace = 3, BottomSpace = 2;

    // A stretch of the content.
    struct Window {
        int top, bottom;
    };
    struct Indices {
        int first, end;
    };

    Rect view() const;
    int contentWidth() const;
    int contentHeight(int itemCount) const;
    Point placeOf(int index) const;

    Window expanded(Window visible, int contentHeight) const;
    bool reachesInto(Window window, int index) const;
    Indices indicesFor(Window window, int itemCount) const;

private:
    double rowsInPage() const { return static_cast<double>(PageSize) / Col; }
    int rowStep() const { return ItemHeight + RowSpace; }
};
