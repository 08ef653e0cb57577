/*
 * Moves a content object vertically under the finger and lets it glide on after release. A touch
 * goes through begin, drag and letGo; letGo joins the juggler, whose advanceTime calls slow the
 * glide until it is spent or meets an end, and stop then returns to the ready state. A new touch
 * leaves the juggler, so that finger and glide do not both move the content.
 */
#include "ui/virtual/QVScroller.h"

#include "engine/display/Sprite.h"
#include "engine/display/TouchEvent.h"
#include "engine/motion/Juggler.h"
#include "ui/scroll/ScrollPanelHelp.h"
#include "ui/scroll/SimpleScrollBar.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double SPEED_DOWN_RATE = 1800; // units a second, each second
constexpr double HUMAN_MAX_SPEED = 1500;
constexpr double SPEED_ZERO = 1;
constexpr double THRESHOLD_OF_MOVED = 5;
constexpr double NO_MOVE_RATE = 0.6; // the share of the view by which a drag may pull the content past an end
constexpr double BAR_OFFSET = 2;

// One flag for all scrollers, reset by each new touch.
bool moved = false;

double stepOf(const Touch& touch) {
    return touch.position.y - touch.previousPosition.y;
}

} // namespace

QVScroller::QVScroller(Sprite& target, const Rect& view) : target(target), content(target.getChildAt(0)), view(view) {
    target.setClipRect(Rect{view.x, view.y, view.width + SimpleScrollBar::SCROLL_BAR_WIDTH, view.height});
    content->addTouchListener({this, &QVScroller::onTouch});
}

bool QVScroller::IsMoved() {
    return moved;
}

void QVScroller::SetScrollTargetSize(int height) {
    contentHeight = height;
    if (bar)
        bar->setSliderHeight(viewShare() * view.height);
}

void QVScroller::ScrollToTop() {
    content->setY(0);
}

void QVScroller::ScrollToBottom() {
    // A view of 400 puts content of 1004 at -604; content shorter than the view stays at 0.
    content->setY(std::min(view.height - content->height(), 0.0));
}

void QVScroller::FixBlankIssueAfterDPChanged() {
    if (content->y() < view.height - content->height())
        ScrollToBottom();
}

void QVScroller::showScrollBar() {
    if (!bar) {
        bar = target.add<SimpleScrollBar>();
        bar->setHeight(view.height);
        bar->setSliderHeight(viewShare() * view.height);
        bar->setPosition(view.right(), view.y + BAR_OFFSET);
    }
    bar->setVisible(true);
}

void QVScroller::setIsShowScrollBar(bool wanted) {
    barWanted = wanted;
    if (bar)
        bar->setVisible(wanted);
}

void QVScroller::onTouch(TouchEvent& event) {
    const Touch* touch = event.touch();
    if (!touch)
        return;
    switch (touch->phase) {
    case TouchPhase::began:
        if (state_ == State::flying && speed != 0)
            event.claimAsDrag(*touch); // it only stops the list
        return begin();
    case TouchPhase::moved: return drag(event, *touch);
    case TouchPhase::ended: return letGo(*touch);
    case TouchPhase::stationary: return;
    }
}

void QVScroller::begin() {
    yWhenTouched = content->y();
    moved = false;
    state_ = State::dragging;
    speed = 0;
    Juggler::getInstance().remove(this);
}

void QVScroller::drag(TouchEvent& event, const Touch& touch) {
    const double overshoot = std::trunc(NO_MOVE_RATE * view.height);
    const double wanted = std::trunc(content->y() + stepOf(touch));
    // With a view of 400 and content of 1000, y may run from -760 to 240. A step beyond that is
    // ignored, not cut short.
    if (wanted >= overshoot - contentHeight && wanted <= overshoot)
        content->setY(wanted);
    // Once true it stays so until the next touch, even if the finger comes back.
    moved = moved || std::abs(content->y() - yWhenTouched) > THRESHOLD_OF_MOVED;
    if (moved && ScrollPanelHelp::GlobalScrollEnabled())
        event.claimAsDrag(touch);

    // Two events with one timestamp would divide by zero; the earlier speed then stands.
    if (touch.timestamp != lastMoveTime)
        speed = std::clamp(stepOf(touch) / (touch.timestamp - lastMoveTime), -HUMAN_MAX_SPEED, HUMAN_MAX_SPEED);
    lastMoveTime = touch.timestamp;
    followWithBar();
}

void QVScroller::letGo(const Touch& touch) {
    state_ = State::flying;
    content->setY(content->y() + stepOf(touch));
    Juggler::getInstance().add(this);
}

void QVScroller::advanceTime(double seconds) {
    // At a speed of 900, a tick of 0.1 seconds takes off 180 and moves the content by 72.
    const double slowed = std::abs(speed) - SPEED_DOWN_RATE * seconds;
    const bool spent = std::abs(speed) <= SPEED_ZERO || slowed < 0;
    if (!spent) {
        speed = std::copysign(slowed, speed);
        content->setY(content->y() + speed * seconds);
        followWithBar();
    }
    // clampToEdge is called first, so that it also runs when the speed is spent and brings back
    // content dragged past an end.
    if (clampToEdge() || spent)
        stop();
}

void QVScroller::stop() {
    Juggler::getInstance().remove(this);
    speed = 0;
    state_ = State::ready;
    if (bar)
        bar->setVisible(false);
}

bool QVScroller::clampToEdge() {
    const double end = std::trunc(view.height - contentHeight);
    // The outer min decides for short content: a view of 400 and content of 200 give an end of
    // 200, but y becomes 0.
    const double y = std::min(std::max(std::trunc(content->y()), end), 0.0);
    content->setY(y);
    return y == 0 || y == end;
}

void QVScroller::followWithBar() {
    if (!barWanted)
        return;
    showScrollBar();
    // With a view of 400, content of 1000 and y at -300, this passes 120.
    bar->setPosition(-content->y() * viewShare());
}

double QVScroller::viewShare() const {
    // Content that fits gives 1, which also avoids dividing by a height of 0.
    return contentHeight > view.height ? view.height / contentHeight : 1;
}
