// An endless column of pages made of two cells: the one that glides out at the bottom comes back at the top.
// Made by `make`; it takes the place of its placeholder and holds its cells.
#pragma once

#include "ui/scroll/GridArgs.h"
#include "ui/virtual/CyclePanelCell.h"

#include <array>

class ScrollPanelHelp;

class CycleScrollPanel : public Sprite {
public:
    // Once both cells have their layouts and the active one is on its way into view; never inside `setCellClass`.
    static constexpr std::string_view COMPLETE = "complete";

    CycleScrollPanel(int pageWidth, int pageHeight, Ref<DisplayObject> attach = nullptr,
                     ScrollDirection direction = ScrollDirection::vertical);

    template <class Cell>
    void setCellClass() {
        setCells({make<Cell>(), make<Cell>()});
    }
    void setIsLockTouchMove(bool locked);

    // Asked for during a turn, the last of these waits for its end: the panel never stops between two pages.
    void moveNext();
    void judgeFocus(); // turns the page when the active cell is out of view
    void removeEvent();

protected:
    void init() override;

private:
    using Cells = std::array<Ref<CyclePanelCell>, 2>;

    void setCells(Cells made);
    void completeWhenBuilt();
    bool waitsForTurn(const Handler<>& request);
    void onStep();

    Rect page;
    Ref<DisplayObject> placeholder;
    ScrollDirection direction;
    Ref<ScrollPanelHelp> scrollHelp;
    Cells cells;
    Handler<> afterTurn;
    bool completed = false;
};
