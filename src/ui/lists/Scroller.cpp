/*
 * Keeps one entry in `activeList` for each item of the provider, at the same position, so an index
 * means the same in both. The provider's events edit that list, and `layout` then places the cells
 * anew and returns to the start. Touches arrive twice: the list's own listener scrolls and decides
 * whether the touch is a drag, while a listener on each cell turns a release into a tap and moves
 * the selection.
 */
#include "ui/lists/Scroller.h"

#include "engine/base/numbers.h"
#include "engine/display/TouchEvent.h"
#include "ui/scroll/ScrollBar.h"
#include "ui/scroll/ScrollPanelHelp.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

constexpr double tapTolerance = 5;
constexpr double rowSpacing = 1;
// Listening and stopping both walk this one list, so they cover the same events.
constexpr std::string_view followedEvents[] = {ListEvent::ItemAdd, ListEvent::ItemRemove, ListEvent::ItemRemoveAll,
                                               ListEvent::ItemDataChange, ListEvent::ItemSort};

} // namespace

void Scroller::init() {
    Sprite::init();
    itemContainer = add<Sprite>();
    scrollBar = add<ScrollBar>();
    listen();
    flatten();
}

void Scroller::dispose() {
    const auto held = share(this);
    stopListening();
    removeCells();
    removeChild(scrollBar);
    scrollBar->dispose();
    setClipRect({});
    Sprite::dispose();
    // Comes after `stopListening`, so the events of this change no longer reach a list that is
    // already taken down.
    provider->removeAll();
}

void Scroller::listen() {
    for (const std::string_view type : followedEvents)
        provider->addEventListener(type, {this, &Scroller::onProviderEvent});
    addTouchListener({this, &Scroller::onTouchEvent});
}

void Scroller::stopListening() {
    for (const std::string_view type : followedEvents)
        provider->removeEventListener(type, {this, &Scroller::onProviderEvent});
    removeTouchListener({this, &Scroller::onTouchEvent});
}

void Scroller::setRender(CellRender::Class cellClass) {
    renderClass = cellClass;
    // `makeCell` prefers a name to a class, so an old name would hide the new class.
    renderName.clear();
}

void Scroller::setRender(std::string_view className) {
    if (className.empty())
        throw std::invalid_argument("cell item renderStyle class error !");
    renderName = className;
}

void Scroller::setUpTexture(std::optional<Scale9Textures> value) {
    if (value)
        upTexture_ = std::move(value);
}

void Scroller::setDataProvider(Ref<DataProvider> value) {
    if (!value)
        return;
    // The old provider is emptied while it is still listened to, because its event is what takes
    // the cells down.
    if (value != provider && provider->length() > 0) {
        provider->removeAll();
        stopListening();
    }
    if (value->length() == 0)
        return;
    // Still needed here: when the same provider is given again, or the old one was empty, nothing
    // above has stopped listening.
    stopListening();
    provider = std::move(value);
    listen();
    buildCells();
    layout();
}

void Scroller::onProviderEvent(Event& event) {
    const auto& change = event.data.get<ListEvent>();
    if (event.type == ListEvent::ItemDataChange)
        return refreshCells(change);
    if (event.type == ListEvent::ItemRemoveAll)
        return removeCells();
    // An event whose index was left at -1 names no place to change.
    if (change.index < 0)
        return;
    if (event.type == ListEvent::ItemAdd)
        insertCells(change);
    else if (event.type == ListEvent::ItemRemove)
        removeCellAt(change.index);
    else
        buildCells();
    layout();
}

Ref<CellRender> Scroller::makeCell(const ListItem& item) {
    const CellRender::Class cellClass = renderName.empty() ? renderClass : CellRender::classNamed(renderName);
    // Callers store the null too, so that the cells after it keep the positions of their items.
    if (!item || !cellClass)
        return nullptr;
    Ref<CellRender> cell = cellClass();
    cell->setStyle(upTexture_, selectTexture);
    cell->setData(item);
    cell->addTouchListener({this, &Scroller::onCellTouch});
    itemContainer->addChild(cell);
    return cell;
}

void Scroller::buildCells() {
    if (provider->length() == 0)
        throw std::runtime_error("not dataProvider ,please set item data !");
    removeCells();
    beforeBuild();
    for (const ListItem& item : provider->toArray())
        activeList.push_back(makeCell(item));
    // The stored position outlives the old cells; this marks the new cell that stands there.
    setCurrentItemIndex(currentItemIndex_);
}

void Scroller::insertCells(const ListEvent& added) {
    // Done before the cells go in, while the position still points to the selected cell. With 4
    // selected, two items added at 3 move it to 6; added at 5, they leave it.
    if (getActiveItem(currentItemIndex_) && currentItemIndex_ >= added.index)
        currentItemIndex_ += static_cast<int>(added.items.size());
    std::size_t index = added.index;
    for (const ListItem& item : added.items) {
        Ref<CellRender> cell = makeCell(item);
        // Fills up with nulls when the position lies past the end, so that `insert` gets a valid
        // place.
        activeList.resize(std::max(activeList.size(), index));
        activeList.insert(activeList.begin() + index++, std::move(cell));
    }
}

void Scroller::refreshCells(const ListEvent& changed) {
    int index = changed.index;
    for (const ListItem& item : changed.items)
        if (const Ref<CellRender> cell = getActiveItem(index++))
            cell->setData(item);
}

void Scroller::removeCellAt(int index) {
    if (index >= std::ssize(activeList))
        return;
    // A `Ref` of its own keeps the cell for `removeChild` after the erase.
    const Ref<CellRender> cell = activeList[index];
    activeList.erase(activeList.begin() + index);
    // With 4 selected, removing 2 gives 3, and removing 4 itself gives -1, no selection.
    if (currentItemIndex_ >= index)
        currentItemIndex_ = currentItemIndex_ == index ? -1 : currentItemIndex_ - 1;
    itemContainer->removeChild(cell, true);
}

void Scroller::removeCells() {
    activeList.clear();
    itemContainer->removeChildren(true);
}

Ref<CellRender> Scroller::getActiveItem(int index) const {
    return index >= 0 && index < std::ssize(activeList) ? activeList[index] : nullptr;
}

void Scroller::layout() {
    itemContainer->setY(0);
    // The place comes from the cell's own height, so a column needs cells of equal height: at 50
    // high, index 3 stands at 153.
    for (int index = 0; index < std::ssize(activeList); ++index)
        if (const Ref<CellRender>& cell = activeList[index])
            cell->setPosition(0, index * (cell->height() + rowSpacing));
    scrollBar->setPosition(itemContainer->width(), 0);
    // Without a clip rectangle `window()` is empty and would give the bar no height.
    if (clipRect())
        scrollBar->setHeight(window().height);
    scrollBar->setMaxScrollPosition(toInt32(itemContainer->height()));
    scrollBar->setScrollValue(0);
}

void Scroller::selectCell(int index, bool selected) {
    if (const Ref<CellRender> cell = getActiveItem(index))
        cell->setSelected(selected);
}

void Scroller::setCurrentItemIndex(int index) {
    const bool hasCell = getActiveItem(index) != nullptr;
    if (hasCell)
        currentItemIndex_ = index;
    // With 2 current, asking for 5 stores and selects 5. Asking for 99 among ten cells unselects
    // 2, which stays stored.
    selectCell(currentItemIndex_, hasCell);
}

void Scroller::onCellTouch(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::ended);
    const auto tapped = std::ranges::find(activeList, event.currentTarget, &Ref<CellRender>::get);
    if (!touch || touch->lost || tapped == activeList.end())
        return;
    const int index = static_cast<int>(tapped - activeList.begin());
    // Sent before the selection moves, so listeners can still read the former position, and sent
    // also when the tapped cell is already current.
    dispatchEventWith(ListEvent::ItemTouchCell, ListEvent{.index = index, .touched = share(touch->target())}, true);
    if (index == currentItemIndex_)
        return;
    selectCell(std::exchange(currentItemIndex_, index), false);
    selectCell(index, true);
}

bool Scroller::showBar() const {
    return scrollBar->parent() == this;
}

void Scroller::setShowBar(bool value) {
    if (value)
        addChild(scrollBar);
    else
        removeChild(scrollBar);
}

// None of the four scroll methods keeps to a range: `onTouch` clamps afterwards, and `GridList`
// springs back on release.
void Scroller::scrollUp(int distance) {
    itemContainer->setY(itemContainer->y() - distance);
    scrollBar->setScrollValue(toInt32(std::abs(itemContainer->y())));
}

void Scroller::scrollDown(int distance) {
    itemContainer->setY(itemContainer->y() + distance);
    // Pulled below its top, the content has a positive y, and the bar rests at 0.
    scrollBar->setScrollValue(toInt32(std::max(-itemContainer->y(), 0.0)));
}

void Scroller::scrollLeft(int distance) {
    itemContainer->setPosition(itemContainer->x() - distance, 0);
    scrollBar->setScrollValue(toInt32(std::abs(itemContainer->x())));
}

void Scroller::scrollRight(int distance) {
    itemContainer->setPosition(itemContainer->x() + distance, 0);
    scrollBar->setScrollValue(toInt32(std::max(-itemContainer->x(), 0.0)));
}

int Scroller::distanceMoved(const Touch& touch) {
    // The full length of the movement without a sign, so callers choose the direction: 3 across
    // and 4 down give 5.
    return toInt32(
        std::hypot(touch.position.x - touch.previousPosition.x, touch.position.y - touch.previousPosition.y));
}

void Scroller::onTouchEvent(TouchEvent& event) {
    const Touch* touch = event.touch();
    if (!touch)
        return;
    // Runs first, because it may set `moved` for this very movement, which is then claimed at
    // once.
    onTouch(*touch);
    if (moved && touch->phase == TouchPhase::moved && ScrollPanelHelp::GlobalScrollEnabled())
        event.claimAsDrag(*touch);
}

void Scroller::onTouch(const Touch& touch) {
    if (touch.phase == TouchPhase::began) {
        moved = false;
        yWhenTouched = itemContainer->y();
    }
    if (touch.phase != TouchPhase::moved)
        return;
    if (touch.position.y < touch.previousPosition.y)
        scrollUp(distanceMoved(touch));
    else
        scrollDown(distanceMoved(touch));
    // Content shorter than the window would give a positive lower bound; `min` makes it 0, which
    // pins the content to the top.
    itemContainer->setY(std::clamp(itemContainer->y(), std::min(window().height - itemContainer->height(), 0.0), 0.0));
    // Measures how far the content went, not the finger: pulling against an end that holds it
    // remains a tap. Once set, it lasts until the next touch begins, even if the content returns.
    moved = moved || std::abs(itemContainer->y() - yWhenTouched) > tapTolerance;
}
