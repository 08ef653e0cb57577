/*
 * Sets the grid's measures and searches the buttons below the first ones for a red dot.
 */
#include "home/mainpage/buttons/MainBtnList.h"

namespace {

constexpr ListSetup gridSetup{
    .grid = {.row = 2, .col = 4, .rowSide = 135, .colSide = 130, .rowGap = 15, .colGap = -3},
    .pageSize = 12,
    .isTween = true,
    .isShowScrollBar = false,
};

constexpr std::size_t buttonsNearTheTop = 6;

} // namespace

MainBtnList::MainBtnList(Ref<DisplayObject> placeholder) : SimpleList(gridSetup, std::move(placeholder)) {}

bool MainBtnList::hasNewsFurtherDown() const {
    const std::vector<Ref<MainBtn>> cells = getCells();
    // Only the cells getCells() returns are searched; with six or fewer the loop does not run and
    // the answer is false.
    for (std::size_t index = buttonsNearTheTop; index < cells.size(); ++index)
        if (cells[index]->isNew())
            return true;
    return false;
}
