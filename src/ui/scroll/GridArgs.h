// The grid of a scrolling list, as a plain value: one window-full of cells, their size and the gaps between them.
#pragma once

enum class ScrollDirection { vertical, horizontal };

struct GridArgs {
    int row = 1, col = 1;         // in view
    int rowSide = 0, colSide = 0; // a cell's height and width
    int rowGap = 0, colGap = 0;   // between rows and between columns

    // How many rows or columns `count` cells fill; none when a line holds none.
    static constexpr int linesFor(int count, int perLine) { return perLine > 0 ? (count + perLine - 1) / perLine : 0; }
    static constexpr double span(int lines, double side, double gap) { return lines * (side + gap) - gap; }

    // The length of `count` cells that are each `side` long in the direction of scrolling.
    constexpr double contentLength(ScrollDirection direction, int count, double side) const {
        return direction == ScrollDirection::vertical ? span(linesFor(count, col), side, rowGap)
                                                      : span(linesFor(count, row), side, colGap);
    }
};
