/*
 * Keeps a slot for each of the provider's first items and turns the slots into cells one at a
 * time. Provider events insert, erase or mark slots; advanceTime builds the cell of the first slot
 * that waits, and once none waits, stale cells are redrawn and CACHECELL_COMPLETE goes out.
 * Reaching the bottom, or a moveTo past the last slot, can add slots for another page. Cells stand
 * by their rank among the built cells, not by slot index, so adjustListView places them all again
 * when one comes or goes.
 */
#include "ui/lists/SimpleListBase.h"

#include "engine/display/TouchEvent.h"
#include "engine/motion/Juggler.h"

#include <algorithm>

namespace {

constexpr int noPaging = -1;
constexpr int defaultSide = 72;

void fillIn(int& value, int otherwise) {
    if (value == 0)
        value = otherwise;
}

} // namespace

// initGirdArgs is virtual and an override could not be reached from here, so init completes the
// grid. grid and pageSize are copies that init may change, while setup stays as given.
SimpleListBase::SimpleListBase(Ref<DataProvider> provider, const ListSetup& setup, Ref<DisplayObject> placeholder)
    : SimpleScroller(std::move(placeholder), {}, Point{0, 0}), pageSize(setup.pageSize), provider(std::move(provider)),
      setup(setup) {
    grid = setup.grid;
    barGap = setup.barGap;
}

void SimpleListBase::init() {
    // Comes first because the page size and the window are worked out from grid: 4 rows of 2 raise
    // a page of 5 to 8.
    initGirdArgs();
    if (pageSize != noPaging) // a window that its first page leaves half empty doesn't show that there is more
        pageSize = std::max(pageSize, grid.row * grid.col);
    setClipRect(window());
    SimpleScroller::init();
    scrollHelp().setGridArgs(grid);
    scrollHelp().direction = setup.direction;
    scrollHelp().setIsTween(setup.isTween);
    setIsShowScrollBar(setup.isShowScrollBar);

    provider->addEventListener(ListEvent::ItemAdd, {this, &SimpleListBase::onItemsAdded});
    provider->addEventListener(ListEvent::ItemRemove, {this, &SimpleListBase::onItemRemoved});
    provider->addEventListener(ListEvent::ItemRemoveAll, {this, &SimpleListBase::onAllRemoved});
    provider->addEventListener(ListEvent::ItemDataChange, {this, &SimpleListBase::onItemsChanged});
    provider->addEventListener(ListEvent::ItemInvalidata, {this, &SimpleListBase::onItemsChanged});
    Juggler::getInstance().add(this);
}

void SimpleListBase::initGirdArgs() {
    fillIn(grid.row, 1);
    fillIn(grid.col, 1);
    fillIn(grid.rowSide, defaultSide);
    fillIn(grid.colSide, defaultSide);
}

void SimpleListBase::changeGirdArgs(const GridArgs& changed) {
    grid = changed;
    setClipRect(window());
    scrollHelp().setGridArgs(grid);
    createScrollBar(true);
    showLength();
}

void SimpleListBase::showLength() {
    if (setup.isShowScrollBar)
        showScrollBarIfNeeded();
    scrollHelp().updateViewArg();
}

Rect SimpleListBase::window() const {
    return {0, 0, GridArgs::span(grid.col, grid.colSide, grid.colGap),
            GridArgs::span(grid.row, grid.rowSide, grid.rowGap)};
}

void SimpleListBase::dispose() {
    provider->removeEventListeners();
    Juggler::getInstance().remove(this);
    slots.clear();
    pendingTarget.reset();
    SimpleScroller::dispose();
}

int SimpleListBase::cellCount() const {
    return static_cast<int>(std::ranges::count_if(slots, [](const Ref<Slot>& slot) { return slot->cell != nullptr; }));
}

std::vector<Ref<DisplayObject>> SimpleListBase::builtCells() const {
    std::vector<Ref<DisplayObject>> cells;
    for (const Ref<Slot>& slot : slots)
        if (slot->cell)
            cells.push_back(slot->cell);
    return cells;
}

Ref<DisplayObject> SimpleListBase::cellOfItemAt(int index) {
    // The first waiting slot is built now instead of in a later frame. The bounds are tested
    // afterwards, since building can run handlers that change the slots.
    if (index == minCacheIndex())
        apendFromCacheDatas();
    return index >= 0 && index < slotCount() ? slots[index]->cell : nullptr;
}

int SimpleListBase::minCacheIndex() const {
    return static_cast<int>(std::ranges::find(slots, true, &Slot::waiting) - slots.begin());
}

// Sees to it that the first `itemCount` items have a cell or wait for one.
void SimpleListBase::pushToCache(int itemCount) {
    // Only adds: with 11 slots, 15 items and a request for 21 it stops at 15.
    while (slotCount() < std::min(itemCount, length()))
        slots.push_back(std::make_shared<Slot>());
}

void SimpleListBase::onItemsAdded(Event& event) {
    const auto& added = event.data.get<ListEvent>();
    for (int index = added.index; index < added.index + std::ssize(added.items); ++index) {
        // An item that lands among the slots gets a waiting slot there and moves the later ones
        // along. Past the last slot the page limit counts: with pages of 10, indexes up to 10 get
        // a slot at page 0, up to 20 at page 1.
        if (index < slotCount())
            slots.insert(slots.begin() + index, std::make_shared<Slot>());
        else if (pageSize == noPaging || index <= (page + 1LL) * pageSize)
            pushToCache(index + 1);
    }
    showLength();
}

void SimpleListBase::onItemRemoved(Event& event) {
    const auto& removed = event.data.get<ListEvent>();
    const ListItem& item = removed.items.at(0);
    Ref<DisplayObject> cell;
    if (removed.index < slotCount()) {
        // After a change of order that is not redrawn yet, the item shows in another slot than its own.
        Ref<Slot>& own = slots[removed.index];
        // With items C, A, B and cells still showing A, B, C, removing C swaps slots 0 and 2: the
        // cell of C goes, and the one with A stays and is marked for redrawing.
        if (const auto showing = std::ranges::find(slots, item, &Slot::shown);
            own->shown != item && showing != slots.end()) {
            std::swap(own, *showing);
            (*showing)->stale = true;
        }
        cell = own->cell;
        slots.erase(slots.begin() + removed.index);
    }
    // The first page stays full: a list without cells could not be dragged for more.
    pushToCache(pageSize + 1);
    // The slot is gone already, so the remaining cells close the gap before this one leaves. An
    // item without a cell moves nothing.
    if (cell) {
        adjustListView();
        removeCell(cell);
    }
    showLength();
}

void SimpleListBase::onAllRemoved() {
    const auto cells = builtCells();
    slots.clear();
    for (const Ref<DisplayObject>& cell : cells)
        removeCell(cell);
    showLength();
}

void SimpleListBase::removeCell(const Ref<DisplayObject>& cell) {
    removeChild(cell);
    cell->removeTouchListener({this, &SimpleListBase::onCellTouchHandler});
    releaseCell(*cell);
}

void SimpleListBase::onItemsChanged(Event& event) {
    const auto& changed = event.data.get<ListEvent>();
    // Slots before the first waiting one are redrawn at once, later ones by cacheAddCompleted.
    // Items past the last slot need nothing: their cells read the provider when they are built.
    const int firstWaiting = minCacheIndex();
    for (int index = changed.index; index < changed.index + std::ssize(changed.items) && index < slotCount(); ++index) {
        if (index < firstWaiting)
            invalidAt(index);
        else
            slots[index]->stale = true;
    }
    // An update ends so, after it has taken some items and brought others: what is left may all fit now.
    const double windowLength = scrollHelp().isVertical() ? window().height : window().width;
    if (scrollHelp().offset() < 0 && phyBound() <= windowLength && !scrollHelp().isDrag())
        moveToTop(true);
}

void SimpleListBase::invalidAt(int index) {
    // Slot and item are both held here because redrawCell runs a subclass's code, which may change
    // the slots.
    const Ref<Slot> slot = slots[index];
    slot->stale = false;
    if (!slot->cell)
        return;
    const ListItem item = slot->shown = provider->getItemAt(index);
    redrawCell(*slot->cell, item.data());
}

void SimpleListBase::advanceTime(double) {
    apendFromCacheDatas();
}

void SimpleListBase::apendFromCacheDatas() {
    const int index = minCacheIndex();
    // Without this return the completion event would go out in every idle frame.
    if (index == slotCount())
        return;
    // Handlers that run below may let go of the list; this keeps it alive to the end.
    const auto held = share(this);
    const Ref<Slot> slot = slots[index];
    slot->waiting = false; // a cell that cannot be built is not tried again
    const ListItem item = slot->shown = provider->getItemAt(index);
    if (const Ref<DisplayObject> cell = buildCell(item.data())) {
        slot->cell = cell;
        cell->addTouchListener({this, &SimpleListBase::onCellTouchHandler});
        adjustListView();
    }
    if (minCacheIndex() == slotCount())
        cacheAddCompleted();
}

void SimpleListBase::cacheAddCompleted() {
    for (int index = 0; index < slotCount(); ++index)
        if (slots[index]->stale)
            invalidAt(index);
    showLength();
    dispatchEventWith(CACHECELL_COMPLETE);
}

void SimpleListBase::adjustListView() {
    const auto cells = builtCells();
    const double offset = scrollHelp().offset();
    for (int index = 0; index < std::ssize(cells); ++index)
        setCellPosition(*cells[index], index, offset);
    for (const Ref<DisplayObject>& cell : cells)
        if (cell->parent() != this)
            addChild(cell);
    if (pendingTarget)
        moveTo(*pendingTarget);
}

void SimpleListBase::setCellPosition(DisplayObject& cell, int index, double offset) const {
    // With sides of 72, gaps of 4 and 3 columns, cell 4 of a vertical list stands at 76, 76 +
    // offset. Horizontal lists fill a column first: with 2 rows, cell 5 stands at 152 + offset,
    // 76.
    const int across = grid.colSide + grid.colGap, down = grid.rowSide + grid.rowGap;
    const int columns = std::max(grid.col, 1), rows = std::max(grid.row, 1);
    if (scrollHelp().isVertical())
        cell.setPosition(index % columns * across, index / columns * down + offset);
    else
        cell.setPosition(index / rows * across + offset, index % rows * down);
}

void SimpleListBase::scrollBottomHandler() {
    const int cells = cellCount();
    if (pageSize == noPaging || cells >= length() || slotCount() - cells >= 2 * pageSize)
        return;
    // Also raises the limit up to which onItemsAdded gives slots to items that come later.
    ++page;
    pushToCache(cells + pageSize);
    scrollHelp().updateViewArg();
}

void SimpleListBase::moveTo(int index) {
    if (index < cellCount()) {
        pendingTarget.reset();
        SimpleScroller::moveTo(index);
        return;
    }
    // adjustListView calls again with this target after a cell is built, and each call may ask for
    // a further page, until enough cells stand.
    pendingTarget = index;
    if (index >= slotCount())
        scrollBottomHandler();
}

void SimpleListBase::onCellTouchHandler(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::ended);
    if (!touch || touch->lost)
        return;
    const auto tapped =
        std::ranges::find(slots, event.currentTarget, [](const Ref<Slot>& slot) { return slot->cell.get(); });
    // Sends the item that the cell shows, which can differ from the provider's item at that index
    // until a change of order is redrawn.
    if (tapped != slots.end())
        dispatchEventWith(SELECT, (*tapped)->shown.data());
}
