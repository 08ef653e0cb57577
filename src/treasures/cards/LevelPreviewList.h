// Every level of a fairy or of an awakening skill, five in view. Its page holds it.
#pragma once

#include "ui/lists/ItemCell.h"
#include "ui/virtual/QVList.h"

// The page has already put both texts into words, so the list needs to know nothing of skills or
// fairies.
struct LevelLine {
    std::string level, effect;

    bool operator==(const LevelLine&) const = default;
};

// Pages may pass different layouts, but each has to contain the two labels that `showItem` fills.
class LevelPreViewCell : public ItemCell<LevelLine> {
public:
    explicit LevelPreViewCell(std::string_view layout) : ItemCell(layout) {}

private:
    void showItem(const LevelLine& line) override {
        setText("_N_label_lv", line.level);
        setText("_N_label_skilldes", line.effect);
    }
};

class LevelPreviewList : public QVList<LevelLine, LevelPreViewCell> {
public:
    LevelPreviewList(std::string_view rowLayout, int rowWidth, int rowHeight)
        : QVList({.ItemWidth = rowWidth, .ItemHeight = rowHeight, .PageSize = 5, .RowSpace = 0}), rowLayout(rowLayout) {
    }

private:
    // A cell can't be made without its layout, so the list makes it here and passes on the one it
    // was given.
    Ref<LevelPreViewCell> fillCell(const LevelLine& line) override {
        const auto cell = make<LevelPreViewCell>(rowLayout);
        cell->setData(line);
        return cell;
    }

    // A copy, because cells are made after the constructor has returned, when the text behind the
    // caller's view might be gone.
    std::string rowLayout;
};
