/*
 * Keeps cells for part of a provider's items and moves them between onStage and a hidden pool.
 * Giving a provider empties the stage, sizes the content and fills the window at once. After that,
 * assigning the container's y leads to onMoved, which hides cells out of view, now and then lets
 * distant ones go and queues the missing indices; advanceTime then adds one cell a tick until the
 * queue is done. shownLength is the item count of the last fill and 0 after a clear, and at 0
 * itemsInView does not touch the provider.
 */
#include "ui/virtual/QVListBase.h"

#include "engine/base/numbers.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "engine/motion/Juggler.h"
#include "net/CustomSocket.h"

#include <algorithm>

namespace {

constexpr int RENDERS_POOL_MAX = 20;
constexpr int ACTION_WHEN_N_POS_CHG = 5;
constexpr int marginBelowContent = 4; // which only a move to the bottom shows

} // namespace

void QVListBase::init() {
    Sprite::init();
    items = add<QVSprite>();
    extent = items->add<Quad>(1, 1);
    extent->setAlpha(0); // unseen, but a finger that comes down between two cells holds the content by it
    pool = items->add<Sprite>();
    pool->setVisible(false);
    viewHeight = toInt32(layout.view().height);
    // The scroller takes the list's first child as its content, so items has to be added before it
    // is made.
    scroller_ = std::make_unique<QVScroller>(*this, layout.view());
    AddListener();
}

void QVListBase::AddListener() {
    items->yAssigned.add({this, &QVListBase::onMoved});
    if (provider)
        provider->addEventListener(QVDataProviderBase::EVENT_CLEAR, {this, &QVListBase::letAllCellsGo});
}

void QVListBase::RemoveListener() {
    items->yAssigned.remove({this, &QVListBase::onMoved});
    if (provider)
        provider->removeEventListener(QVDataProviderBase::EVENT_CLEAR, {this, &QVListBase::letAllCellsGo});
}

void QVListBase::showProvider(Ref<QVDataProviderBase> given, bool goesOn) {
    const EventHandler clear{this, &QVListBase::letAllCellsGo};
    // showAgain may pass in the same provider; removing before adding leaves it with one listener.
    if (provider)
        provider->removeEventListener(QVDataProviderBase::EVENT_CLEAR, clear);
    provider = std::move(given);
    provider->addEventListener(QVDataProviderBase::EVENT_CLEAR, clear);

    // The order matters: the cells go to the pool for reuse and shownLength to 0 before the new
    // length is set, and scrolling needs the new content size.
    letAllCellsGo();
    resetContentSize();
    shownLength = provider->length();
    if (shownLength == 0)
        return;
    if (IsResetScrollPos && !goesOn && !CustomSocket::getInstance().isCatchingUp()) // which may bring all anew
        scroller_->ScrollToTop();
    scroller_->FixBlankIssueAfterDPChanged();
    queueMissingCells();
    while (addNextMissingCell()) {
    }
}

void QVListBase::showAgain() {
    if (shownLength != provider->length()) // it was cleared, or its own provider has grown or shrunk
        return showProvider(provider);
    for (auto& [index, shown] : onStage)
        shown.Data = provider->itemAt(index);
    // Over a copy, since drawing a cell is the screen's code.
    for (const auto& [index, shown] : std::map(onStage))
        redrawCell(*shown.DisplayItem, shown.Data);
}

void QVListBase::resetContentSize() {
    contentHeight = layout.contentHeight(provider->length());
    extent->setSize(layout.contentWidth() + marginBelowContent, contentHeight + marginBelowContent);
    scroller_->SetScrollTargetSize(contentHeight);
}

QVLayout::Window QVListBase::visibleWindow() const {
    // With the content at y -300 and a view of 410, the window is 300 to 710. Pulled past the top,
    // it starts below 0.
    const int top = toInt32(-items->y());
    return {top, std::min(top + viewHeight, contentHeight)};
}

QVLayout::Window QVListBase::expandWindow() const {
    return layout.expanded(visibleWindow(), contentHeight);
}

std::vector<Ref<DisplayObject>> QVListBase::cellsInView(int most) const {
    std::vector<Ref<DisplayObject>> cells;
    for (const auto& [index, shown] : onStage)
        if (std::ssize(cells) < most && layout.reachesInto(visibleWindow(), index))
            cells.push_back(shown.DisplayItem);
    return cells;
}

std::vector<Payload> QVListBase::itemsInView() const {
    std::vector<Payload> seen;
    if (shownLength == 0)
        return seen;
    // The provider may have changed its length since the fill, so the shorter count bounds the
    // reading.
    const auto [first, end] = layout.indicesFor(visibleWindow(), std::min(shownLength, provider->length()));
    for (int index = std::max(first, 0); index < end; ++index)
        seen.push_back(provider->itemAt(index));
    return seen;
}

void QVListBase::AddTouchableLayer() {
    if (!touchLayer) {
        touchLayer = make<Quad>(1, 1);
        touchLayer->setAlpha(0);
    }
    touchLayer->setSize(layout.contentWidth(), contentHeight);
    items->addChild(touchLayer);
}

void QVListBase::MoveToBottom() {
    // A full counter makes the next move refill instead of only counting.
    movesSinceRefill = ACTION_WHEN_N_POS_CHG;
    scroller_->ScrollToBottom();
}

bool QVListBase::IsAtBottom() const {
    return visibleWindow().bottom == contentHeight;
}

void QVListBase::MoveToIndex(int) {
    movesSinceRefill = ACTION_WHEN_N_POS_CHG;
}

void QVListBase::onMoved() {
    // A MOVED handler may drop the last other reference to the list, which is still needed below.
    const auto held = share(this);
    dispatchEventWith(MOVED);
    for (const auto& [index, shown] : onStage)
        shown.DisplayItem->setVisible(layout.reachesInto(visibleWindow(), index));
    // Five moves only count and the sixth refills, unless the view has left the filled window
    // sooner.
    if (!provider || (movesSinceRefill++ < ACTION_WHEN_N_POS_CHG && !hasOutrunItsCells()))
        return;
    movesSinceRefill = 0;

    const QVLayout::Window kept = expandWindow();
    // The iterator steps on before its node is extracted, so it stays valid.
    for (auto shown = onStage.begin(); shown != onStage.end();) {
        if (layout.reachesInto(kept, shown->first))
            ++shown;
        else
            letCellGo(onStage.extract(shown++).mapped().DisplayItem);
    }
    queueMissingCells();
    Juggler::getInstance().add(this);
}

// A few long moves can carry a low view beyond its spare page, and it might come to rest there with blank rows.
bool QVListBase::hasOutrunItsCells() const {
    const QVLayout::Window view = visibleWindow();
    // Pulled past the top, the view starts below 0 but the filled window never does; without the
    // max each such move would refill.
    return shownLength > 0 && (std::max(view.top, 0) < filled.top || view.bottom > filled.bottom);
}

void QVListBase::queueMissingCells() {
    filled = expandWindow();
    waiting = layout.indicesFor(filled, provider->length());
}

void QVListBase::advanceTime(double) {
    if (!addNextMissingCell())
        Juggler::getInstance().remove(this);
}

bool QVListBase::addNextMissingCell() {
    while (onStage.contains(waiting.first))
        ++waiting.first;
    // The provider can shrink between ticks, so its length is asked again.
    if (waiting.first >= waiting.end || waiting.first >= provider->length())
        return false;

    const int index = waiting.first++;
    const Payload item = provider->itemAt(index);
    Ref<DisplayObject> cell;
    if (pool->numChildren() == 0) {
        cell = buildCell(item);
        // Added once, when the cell is built; one from the pool still has it.
        cell->addTouchListener({this, &QVListBase::onCellTouchHandler});
    } else {
        cell = pool->children().back();
        cell->setVisible(true);
        redrawCell(*cell, item);
    }
    const Point place = layout.placeOf(index);
    cell->setPosition(place.x, place.y);
    items->addChild(cell);
    onStage[index] = {cell, item};
    return true;
}

void QVListBase::letCellGo(const Ref<DisplayObject>& cell) {
    if (pool->numChildren() >= RENDERS_POOL_MAX)
        return cell->removeFromParent(true);
    cell->setPosition(0, 0); // hidden cells count in the content's height too
    pool->addChild(cell);
}

void QVListBase::letAllCellsGo() {
    // With 0 to 0 waiting, the next tick finds nothing and leaves the juggler.
    waiting = {};
    shownLength = 0;
    for (const auto& [index, shown] : std::exchange(onStage, {}))
        letCellGo(shown.DisplayItem);
}

void QVListBase::onCellTouchHandler(TouchEvent& event) {
    const Touch* touch = event.touch(TouchPhase::ended);
    if (!touch || touch->lost)
        return;
    for (const auto& [index, shown] : onStage) {
        if (shown.DisplayItem.get() == event.currentTarget && shown.DisplayItem->visible()) {
            // Set before the event, so a SELECT handler can already ask for it. The loop ends with
            // the dispatch, since a handler may change onStage.
            lastTouched = shown.DisplayItem;
            return dispatchEventWith(SELECT, shown.Data);
        }
    }
}

void QVListBase::dispose() {
    // The provider is shared and can outlive the list, so its listener has to go.
    RemoveListener();
    waiting = {};
    onStage.clear();
    Sprite::dispose();
}
