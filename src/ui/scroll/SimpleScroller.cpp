/*
 * Joins a clipped sprite to a drag helper and a bar. Adding, removing or showing a child is passed
 * on to the helper, which then measures anew; the helper's events come back here and move or
 * resize the slider. The helper is made in `init`, so children can be added only after that. The
 * bar is made when it is first to be shown and the scroller has a parent.
 */
#include "ui/scroll/SimpleScroller.h"

#include "ui/scroll/SimpleScrollBar.h"
#include "ui/view/BaseView.h"

#include <cmath>

SimpleScroller::SimpleScroller(Ref<DisplayObject> placeholder, std::optional<Rect> clip,
                               std::optional<Point> correctPoint, ScrollDirection direction)
    : placeholder(std::move(placeholder)), firstCorrectPoint(correctPoint), firstDirection(direction),
      showsBar(direction == ScrollDirection::vertical) {
    setClipRect(clip);
}

void SimpleScroller::init() {
    Sprite::init();
    const std::optional<Rect> clip = clipRect();
    help = make<ScrollPanelHelp>(share<Sprite>(this), clip.value_or(Rect{}), firstCorrectPoint, firstDirection);
    // The helper sets the clip rectangle it was given, which is an empty one if there was none;
    // this puts the absent clip back.
    setClipRect(clip);
    addScrollEventListener(ScrollPanelHelp::SCROLL_CHANGE, {this, &SimpleScroller::onScrollChange});
    addScrollEventListener(ScrollPanelHelp::UPDATE_VIEW, {this, &SimpleScroller::onViewUpdate});
    addScrollEventListener(ScrollPanelHelp::SCROLL_END, {this, &SimpleScroller::onRest});
    addScrollEventListener(ScrollPanelHelp::CORRECT_TARGET, {this, &SimpleScroller::onRest});
    addScrollEventListener(ScrollPanelHelp::SCROLL_BOTTOM, {this, &SimpleScroller::scrollBottomHandler});
    if (placeholder)
        BaseView::replaceElement(share(this), std::exchange(placeholder, nullptr));
}

void SimpleScroller::dispose() {
    help->dispose();
    Sprite::dispose();
}

void SimpleScroller::addScrollEventListener(std::string_view type, const EventHandler& handler) {
    help->addEventListener(type, handler);
}

void SimpleScroller::addChildAt(Ref<DisplayObject> child, int index) {
    Sprite::addChildAt(child, index);
    help->appendChild(child, false, false);
    help->updateViewArg();
}

Ref<DisplayObject> SimpleScroller::removeChildAt(int index, bool andDispose) {
    // Keeps the scroller alive to the end of the method, even if the removal drops the last other
    // reference to it.
    const auto held = share(this);
    Ref<DisplayObject> child = Sprite::removeChildAt(index, andDispose);
    help->removeChild(child.get());
    help->updateViewArg();
    return child;
}

void SimpleScroller::setChildVisible(DisplayObject& child, bool visible) {
    help->changeTouchTargetProperty(child, visible);
    help->updateViewArg();
}

Point SimpleScroller::windowSize() const {
    return clipRect() ? Point{clipRect()->width, clipRect()->height} : Point{width(), height()};
}

double SimpleScroller::barLength() const {
    return std::trunc(help->isVertical() ? windowSize().y : windowSize().x) - barOffset;
}

double SimpleScroller::phyBound() const {
    const double side = help->singleBound();
    const double inGrid = grid.contentLength(help->direction, length(), side);
    // Without a positive length from the grid, the children count as one line of equal cells: 5 of
    // 40 make 200.
    return inGrid > 0 ? inGrid : length() * side;
}

double SimpleScroller::pscale() const {
    const double content = phyBound();
    // A bar of 200 for content of 800 gives 0.25: the slider is 50 long, and an offset of -400
    // puts it at 100. Content no longer than the bar gives 1.
    return barLength() > 0 && barLength() < content ? barLength() / content : 1;
}

void SimpleScroller::createScrollBar(bool anew) {
    if (bar && anew)
        std::exchange(bar, nullptr)->removeFromParent(true);
    // Without a parent nothing is made, and the next scroll tries again.
    if (bar || !parent())
        return;
    bar = make<SimpleScrollBar>();
    bar->setHeight(barLength());
    bar->setSliderHeight(pscale() * barLength());
    if (help->isVertical()) {
        bar->setPosition(x() + windowSize().x + barGap, y() + barOffset);
    } else {
        bar->setPosition(x() + barOffset, y() + windowSize().y + barGap);
        bar->setRotation(ScrollTrack::lyingRotation);
    }
    parent()->addChild(bar);
}

void SimpleScroller::showScrollBar() {
    createScrollBar();
    if (bar)
        bar->setVisible(true);
}

void SimpleScroller::showScrollBarIfNeeded() {
    setIsShowScrollBar(pscale() < 1);
    onScrollChange();
}

void SimpleScroller::setIsShowScrollBar(bool value) {
    showsBar = value;
    if (bar)
        bar->setVisible(showsBar);
}

void SimpleScroller::onScrollChange() {
    if (!showsBar)
        return;
    showScrollBar();
    // The offset falls below 0 as the content moves on, hence the sign; content pulled down from
    // its top gives a negative place, which shortens the slider.
    if (bar)
        bar->setPosition(-help->offset() * pscale());
}

void SimpleScroller::onViewUpdate() {
    if (!showsBar || !clipRect() || !bar)
        return;
    // The full length has to be set before the position, which shortens the slider from it near
    // the ends.
    bar->setSliderHeight(pscale() * bar->height());
    onScrollChange();
}

// Content that fits into the window may have been dragged out of sight.
void SimpleScroller::onRest() {
    const double windowLength = help->isVertical() ? windowSize().y : windowSize().x;
    // With a window of 300 and content of 200, an offset of 40 is answered by a scroll of -40,
    // back to the start.
    if (const double offset = help->offset(); offset != 0 && phyBound() <= windowLength)
        help->scrollOffset(-offset, -offset);
    if (bar && autoShowScollBar)
        bar->setVisible(false);
}
