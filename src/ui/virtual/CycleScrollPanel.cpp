/*
 * Scrolls two page-high cells in a loop. They start one below the other, a scroll helper moves
 * them, and its change events reach onStep, which brings a cell that has gone below the view back
 * above it. Requests made during a turn are kept by waitsForTurn and run once the helper stands
 * still. The cells can only be set after init, which makes the helper.
 */
#include "ui/virtual/CycleScrollPanel.h"

#include "engine/loop/EventLoop.h"
#include "ui/scroll/ScrollPanelHelp.h"

CycleScrollPanel::CycleScrollPanel(int pageWidth, int pageHeight, Ref<DisplayObject> attach, ScrollDirection direction)
    : page{0, 0, static_cast<double>(pageWidth), static_cast<double>(pageHeight)}, placeholder(std::move(attach)),
      direction(direction) {}

void CycleScrollPanel::init() {
    Sprite::init();
    if (placeholder)
        BaseView::replaceElement(share(this), std::exchange(placeholder, nullptr));
    scrollHelp = make<ScrollPanelHelp>(share<Sprite>(this), page, std::nullopt, direction);
    scrollHelp->setIsTween(true);
    scrollHelp->addEventListener(ScrollPanelHelp::SCROLL_CHANGE, {this, &CycleScrollPanel::onStep});
}

void CycleScrollPanel::setCells(Cells made) {
    cells = std::move(made);
    for (int slot = 0; const Ref<CyclePanelCell>& cell : cells) {
        cell->setY(slot * page.height);
        cell->setIndex(slot++);
        scrollHelp->appendChild(cell, true);
        addChild(cell);
        cell->addEventListener(BaseView::COMPLETE, {this, &CycleScrollPanel::completeWhenBuilt});
    }
    // Cells whose layout was in memory have said "complete" already.
    EventLoop::getInstance().post({this, &CycleScrollPanel::completeWhenBuilt});
}

void CycleScrollPanel::completeWhenBuilt() {
    // The flag is exchanged last, so it is set only once both skins exist, and completion is
    // announced a single time.
    if (!cells[0]->skin() || !cells[1]->skin() || std::exchange(completed, true))
        return;
    judgeFocus();
    dispatchEventWith(COMPLETE);
}

void CycleScrollPanel::setIsLockTouchMove(bool locked) {
    scrollHelp->isLock = locked;
}

bool CycleScrollPanel::waitsForTurn(const Handler<>& request) {
    // A request replaces an earlier one; while nothing moves, the stored one is dropped and the
    // caller goes ahead itself.
    afterTurn = scrollHelp->isMoving() ? request : nullptr;
    return scrollHelp->isMoving();
}

void CycleScrollPanel::moveNext() {
    if (!waitsForTurn({this, &CycleScrollPanel::moveNext}))
        scrollHelp->scrollOffset(0, page.height);
}

void CycleScrollPanel::judgeFocus() {
    if (waitsForTurn({this, &CycleScrollPanel::judgeFocus}))
        return;
    for (const Ref<CyclePanelCell>& cell : cells)
        if (cell && cell->dataActive() && (cell->y() < 0 || cell->y() >= page.height))
            return moveNext();
}

void CycleScrollPanel::onStep() {
    // With a page of 400 and an offset of 30, a cell that has passed 400 goes to -370.
    for (const Ref<CyclePanelCell>& cell : cells)
        if (cell && cell->y() > page.height)
            cell->setY(scrollHelp->offset() - page.height);
    // The field is emptied before the call, so the request can store another.
    if (!scrollHelp->isMoving())
        std::exchange(afterTurn, nullptr)();
}

void CycleScrollPanel::removeEvent() {
    afterTurn = nullptr;
    for (const Ref<CyclePanelCell>& cell : cells) {
        if (!cell)
            continue;
        scrollHelp->removeChild(cell.get());
        cell->removeEvent();
    }
    scrollHelp->dispose();
}
