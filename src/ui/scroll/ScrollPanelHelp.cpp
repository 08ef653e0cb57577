/*
 * Scrolls a clipped container along one axis by moving the targets themselves; the position isn't
 * stored, `offset` reads it from their places. Touches go through `onTouch` and `follow` to
 * `request`, which moves at once by `step` or, while gliding, adds to `pending`, which
 * `advanceTime` pays out. At the end `correct` closes a gap or brings a target to its point.
 * Changes to the targets set `viewChanged`, and the next `request` measures and sorts anew.
 * Touches arrive only after `init`.
 */
#include "ui/scroll/ScrollPanelHelp.h"

#include "engine/base/numbers.h"
#include "engine/base/singleton.h"
#include "engine/display/Quad.h"
#include "engine/display/TouchEvent.h"
#include "engine/loop/EventLoop.h"
#include "engine/motion/Juggler.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace {

constexpr double fingerGain = 1.1;
constexpr double dragThreshold = 12;
constexpr double lastGlideStep = 5;
constexpr Millis topDelay = 1;

std::vector<ScrollPanelHelp*>& registerScroll() {
    static auto& all = forever(new std::vector<ScrollPanelHelp*>);
    return all;
}

// A quick movement carries further, up to twice as far.
double flicked(double pending, Millis sinceBegan) {
    constexpr Millis earliest = 10;
    constexpr double longest = 500, strongest = 0.1;
    if (sinceBegan < earliest || std::abs(pending) >= longest)
        return pending;
    const auto time = static_cast<double>(sinceBegan);
    // 100 in 50 ms gives 100 / 2500 = 0.04, so 140. `follow` applies this at every move, so the
    // gain compounds until 500 is reached.
    return pending * (1 + 10 * std::min(std::abs(pending) / (time * time), strongest));
}

} // namespace

ScrollPanelHelp::ScrollPanelHelp(const Ref<Sprite>& container, const Rect& clip, std::optional<Point> correctPoint,
                                 ScrollDirection direction)
    : direction(direction), correctPoint(correctPoint), correctFull(isVertical()), container(container) {
    if (!container)
        throw std::invalid_argument("Scrolling needs a container that is already shared");
    // This rectangle is the window. `window` reads it from the container each time, so a changed
    // one counts at once.
    container->setClipRect(clip);
}

ScrollPanelHelp::~ScrollPanelHelp() {
    std::erase(registerScroll(), this);
}

void ScrollPanelHelp::init() {
    registerScroll().push_back(this);
    container.lock()->addTouchListener({this, &ScrollPanelHelp::onTouch});
}

void ScrollPanelHelp::dispose() {
    // The container is held weakly and may be gone already. Emptying the reference first makes a
    // second `dispose` pass this by.
    if (const Ref<Sprite> panel = std::exchange(container, {}).lock()) {
        panel->removeTouchListener({this, &ScrollPanelHelp::onTouch});
        panel->removeFrameListener({this, &ScrollPanelHelp::release});
    }
    std::erase(registerScroll(), this);
    removeEventListeners();
    setIsTween(false);
    moveToTop.stop();
    targets.clear();
    dragging = false;
}

bool& ScrollPanelHelp::GlobalScrollEnabled() {
    static bool enabled = true;
    return enabled;
}

bool ScrollPanelHelp::onDrag(const DisplayObject* child) {
    // The parent is tested first because an expired container gives null too, and two nulls would
    // match. `dragging` outlasts the finger until `release`, so a handler of the same touch still
    // gets true.
    return child && child->parent() && std::ranges::any_of(registerScroll(), [&](const ScrollPanelHelp* each) {
               return each->dragging && each->container.lock().get() == child->parent();
           });
}

ScrollPanelHelp* ScrollPanelHelp::getScrollPanelHelp(const DisplayObject* target) {
    for (ScrollPanelHelp* each : registerScroll())
        if (each->isTouchTarget(target))
            return each;
    return nullptr;
}

void ScrollPanelHelp::changeSPHTouchTargetProperty(DisplayObject& target, bool visible) {
    if (ScrollPanelHelp* help = getScrollPanelHelp(&target))
        help->changeTouchTargetProperty(target, visible);
}

void ScrollPanelHelp::setIsTween(bool value) {
    gliding = value;
    if (gliding) {
        Juggler::getInstance().add(this);
    } else {
        Juggler::getInstance().remove(this);
        // What the glide still owed is dropped, not jumped.
        pending = 0;
    }
}

bool ScrollPanelHelp::isTouchTarget(const DisplayObject* object) const {
    return std::ranges::find(targets, object, &Ref<DisplayObject>::get) != targets.end();
}

void ScrollPanelHelp::appendChild(const Ref<DisplayObject>& child, bool adjustOffset, bool forceAdd) {
    const Ref<Sprite> panel = container.lock();
    if (!panel || !child)
        return;
    // For a child placed as if nothing were scrolled: in a list at -120, one set at 300 goes to
    // 180.
    if (adjustOffset)
        shift(*child, offset());
    if (forceAdd && !panel->contains(child.get()))
        panel->addChild(child);
    // Nothing is measured yet; the next `request` does that once for all changes.
    viewChanged = true;
    if (!isTouchTarget(child.get()))
        targets.push_back(child);
}

void ScrollPanelHelp::removeChild(const DisplayObject* child) {
    std::erase_if(targets, [&](const Ref<DisplayObject>& target) { return target.get() == child; });
    if (isAstray())
        moveViewToTop(true);
    viewChanged = true;
}

void ScrollPanelHelp::start() {
    stop();
    if (const Ref<Sprite> panel = container.lock())
        for (const Ref<DisplayObject>& child : panel->children())
            if (child != background)
                appendChild(child, false, false);
}

void ScrollPanelHelp::stop() {
    const Ref<Sprite> panel = container.lock();
    // Targets that lie deeper than the container's own children stay.
    std::erase_if(targets, [&](const Ref<DisplayObject>& target) { return target->parent() == panel.get(); });
}

void ScrollPanelHelp::moveTargetTo(DisplayObject& target, double x, double y, bool adjustOffset) {
    // Read before the move, as this target may be the very one that `offset` is taken from.
    const double scrolled = adjustOffset ? offset() : 0;
    target.setPosition(x, y);
    shift(target, scrolled);
    viewChanged = true;
}

void ScrollPanelHelp::changeTouchTargetProperty(DisplayObject& target, bool visible) {
    target.setVisible(visible);
    viewChanged |= isTouchTarget(&target);
    if (isAstray())
        moveViewToTop();
}

void ScrollPanelHelp::shift(DisplayObject& target, double distance) const {
    if (isVertical())
        target.setY(target.y() + distance);
    else
        target.setX(target.x() + distance);
}

Rect ScrollPanelHelp::window() const {
    const Ref<Sprite> panel = container.lock();
    return panel ? panel->clipRect().value_or(Rect{}) : Rect{};
}

double ScrollPanelHelp::windowEnd() const {
    return isVertical() ? window().bottom() : window().right();
}

double ScrollPanelHelp::offset() const {
    if (targets.empty())
        return 0;
    // The window's end is the most it reports, even if all targets lie beyond it.
    double least = windowEnd();
    for (const Ref<DisplayObject>& target : targets)
        least = std::min(least, placeOf(*target));
    return least;
}

// Without a grid: the first length that two targets share, else the last target's.
double ScrollPanelHelp::singleBound() const {
    if (const int side = isVertical() ? grid.rowSide : grid.colSide)
        return side;
    std::vector<double> seen;
    for (const Ref<DisplayObject>& target : targets) {
        const double side = isVertical() ? target->height() : target->width();
        // Heights of 80, 40, 60 and 40 give 40, so a single odd one at the front doesn't set the
        // cell size.
        if (std::ranges::find(seen, side) != seen.end())
            return side;
        seen.push_back(side);
    }
    return seen.empty() ? 0 : seen.back();
}

double ScrollPanelHelp::phyBound() const {
    // Seven cells in three columns fill 3 rows; 50 high with gaps of 10 they are 3 * 60 - 10 = 170
    // long.
    return grid.contentLength(direction, length(), cellSize());
}

int ScrollPanelHelp::lastPageCount() const {
    // Without a grid it is what fits the window; this also keeps a 0 out of the `%` below.
    if (grid.row == 0 || grid.col == 0)
        return toInt32(windowEnd() / cellSize());
    const int perLine = isVertical() ? grid.col : grid.row;
    const int inLastLine = length() % perLine;
    // With 3 rows of 4 and 18 cells the last row has 2, so the last page holds 12 - 2 = 10.
    return grid.row * grid.col - (inLastLine == 0 ? 0 : perLine - inLastLine);
}

// The top is always in range, even for content or a window shorter than the bound.
bool ScrollPanelHelp::isInRange(double place) const {
    return place > std::min(BOUND - phyBound(), -1.0) && place < std::max(windowEnd() - BOUND, 1.0);
}

bool ScrollPanelHelp::isAstray() const {
    const double place = offset();
    // True when less than BOUND of the content still reaches past 0 at its end, or before the
    // window's end at its start.
    return place < BOUND - phyBound() || place > windowEnd() - BOUND;
}

void ScrollPanelHelp::onTouch(TouchEvent& event) {
    const Touch* touch = event.touch();
    if (!touch)
        return;
    if (touch->phase == TouchPhase::began && std::abs(pending) > dragThreshold)
        event.claimAsDrag(*touch); // a tap would hit what happens to pass by
    // A drag ends even when the list was locked or emptied meanwhile.
    if (touch->phase == TouchPhase::ended)
        return endDrag();
    if (!GlobalScrollEnabled() || isLock || targets.empty())
        return;
    // A movement counts only with a grip, so a touch that began on a locked or empty list moves
    // nothing later. The start value is the distance still owed while gliding, else the place.
    if (touch->phase == TouchPhase::began)
        grip = Grip{.startValue = gliding ? pending : offset(), .startTime = EventLoop::getInstance().now()};
    else if (touch->phase == TouchPhase::moved && grip && follow(*touch))
        event.claimAsDrag(*touch);
}

bool ScrollPanelHelp::follow(const Touch& touch) {
    const double change = along(touch.getMovement(container.lock().get())) * fingerGain;
    request(change, false);
    // Listeners have run within `request`, and may have ended the drag or let the container go.
    if (!grip || container.expired())
        return false;
    // A glide pays a slow movement out as fast as it comes, so what has been asked for in all counts too.
    grip->travel += std::trunc(change);
    const double distance = gliding ? std::max(std::abs(pending - grip->startValue), std::abs(grip->travel))
                                    : std::abs(offset() - grip->startValue);
    // `dragging` stays set when the finger returns to its start, while the result tells only of
    // the present distance.
    dragging |= distance > dragThreshold;
    // Without a glide `pending` is 0 and stays so.
    pending = flicked(pending, EventLoop::getInstance().now() - grip->startTime);
    return distance > dragThreshold;
}

void ScrollPanelHelp::endDrag() {
    grip.reset();
    const Ref<Sprite> panel = container.lock();
    if (!dragging || !panel)
        return;
    panel->addFrameListener({this, &ScrollPanelHelp::release});
    // With distance still pending, the correction is left to `advanceTime`.
    if (pending == 0)
        correct();
}

void ScrollPanelHelp::release() {
    if (const Ref<Sprite> panel = container.lock())
        panel->removeFrameListener({this, &ScrollPanelHelp::release});
    // Cleared before the event, so listeners of SCROLL_END find the drag over.
    dragging = false;
    dispatchEventWith(SCROLL_END);
}

void ScrollPanelHelp::scrollOffset(double x, double y) {
    request(along({x, y}), true);
}

void ScrollPanelHelp::request(double change, bool reset) {
    // First of all, since the limits that `step` tests come from the cell size and the targets.
    if (viewChanged)
        updateViewArg();
    // Drops what an earlier movement still owes, so the new distance counts from the present
    // place.
    if (reset)
        pending = 0;
    if (gliding)
        pending += std::trunc(change);
    else
        step(std::trunc(change));
}

void ScrollPanelHelp::advanceTime(double) {
    if (pending == 0)
        return;
    // A third at a time, and the last 5 at once: 30 is paid as 10, 6, 4, 3, 2 and 5. By thirds
    // alone a rest of 2 would truncate to 0 and never end.
    const double distance = std::abs(pending) > lastGlideStep ? std::trunc(pending / 3) : pending;
    // Taken off before `step`, whose listeners may set `pending` anew; the test below then sees
    // their value.
    pending -= distance;
    step(std::trunc(distance)); // a flick leaves a fraction, which no snap would take back
    if (pending == 0 && !dragging)
        correct();
}

void ScrollPanelHelp::step(double distance) {
    // Keeps the object alive while listeners run, as one of them may drop the last reference from
    // outside.
    const auto held = share(this);
    const double before = offset();
    // A step that would leave the range is turned round, not shortened; if that way is barred too,
    // nothing moves. The events go out in either case.
    const double moved = isInRange(before + distance) ? distance : isInRange(before - distance) ? -distance : 0;
    for (const Ref<DisplayObject>& target : targets)
        shift(*target, moved);
    dispatchEventWith(SCROLL_CHANGE);
    // Sent at both ends: when the content's end has come in before the limit, and when its start
    // has gone past it.
    if (const double place = offset(), limit = windowEnd() - BOUND; place + phyBound() < limit || place > limit)
        dispatchEventWith(SCROLL_BOTTOM);
    layout();
}

void ScrollPanelHelp::scrollTo(int index) {
    // The index counts the targets as they are sorted now. Any other index is ignored.
    if (index >= 0 && index < length())
        correct(targets[index]);
}

void ScrollPanelHelp::correct(Ref<DisplayObject> aimed) {
    if (targets.empty())
        return;
    const auto held = share(this);
    // All measured before anything moves, so the last test below still sees the gap as it was
    // found.
    const double limit = windowEnd() - BOUND, content = phyBound();
    const double endPastLimit = offset() + content - limit, startPastLimit = offset() - limit;
    // With a point, the aimed or else the nearest target is brought onto it. Without one only a
    // gap is closed: at limit 380, content of 1000 at -650 ends at 350 and moves on by 30.
    if (correctPoint) {
        const Ref<DisplayObject> target = aimed ? aimed : nearestTarget();
        currentIndex = static_cast<int>(std::ranges::find(targets, target) - targets.begin());
        request(along(*correctPoint) - placeOf(*target), true);
        dispatchEventWith(CORRECT_TARGET, target);
    } else if (endPastLimit < 0) {
        request(-endPastLimit, false);
    } else if (startPastLimit > 0) {
        request(-startPastLimit, false);
    }
    // `aimed` is set when `moveViewToBottom` comes back here through `scrollTo`, and so ends the
    // recursion.
    if (correctFull && !aimed && endPastLimit < 0 && content >= limit)
        moveViewToBottom();
}

Ref<DisplayObject> ScrollPanelHelp::nearestTarget() const {
    const auto distance = [this](const Ref<DisplayObject>& target) {
        // Whole units only, so places that differ by a fraction can tie, and the earlier target
        // then wins.
        return std::abs(std::trunc(placeOf(*target)) - std::trunc(along(*correctPoint)));
    };
    Ref<DisplayObject> nearest = targets.front();
    // Hidden targets are passed over, except the last. The front one is the starting candidate,
    // hidden or not.
    for (const Ref<DisplayObject>& target : targets)
        if ((target->visible() || target == targets.back()) && distance(target) < distance(nearest))
            nearest = target;
    return nearest;
}

void ScrollPanelHelp::moveViewToBottom() {
    if (phyBound() <= windowEnd())
        return moveViewToTop(true);
    // The index below counts from the end, which needs the order of place.
    sortTargets();
    if (const int onLastPage = lastPageCount(); onLastPage < length())
        scrollTo(length() - std::max(onLastPage, 1));
}

void ScrollPanelHelp::moveViewToTop(bool immediately) {
    viewChanged = true;
    moveToTop.stop();
    // At -240 the step is +240 and ends at 0, which `isInRange` accepts for content of any length.
    if (immediately)
        step(-offset());
    else
        moveToTop.start(topDelay, {this, [this, distance = -offset()] { step(distance); }});
}

void ScrollPanelHelp::sortTargets() {
    // Stable, so the cells of one row, whose places are equal, keep their order.
    std::ranges::stable_sort(targets, {}, [this](const Ref<DisplayObject>& target) { return placeOf(*target); });
}

void ScrollPanelHelp::updateViewArg() {
    const auto held = share(this);
    cachedCellSize = singleBound();
    sortTargets();
    // Cleared before the event, so that a change made by a listener marks the view again.
    viewChanged = false;
    // A return to the top that is still waiting is cancelled by the new measuring.
    moveToTop.stop();
    fitBackground();
    dispatchEventWith(UPDATE_VIEW);
    layout();
}

void ScrollPanelHelp::fitBackground() {
    const Ref<Sprite> panel = container.lock();
    if (!panel)
        return;
    if (!background) {
        // Made once, at the first measuring, and stretched to the window at each.
        background = make<Quad>(1, 1, bgColor);
        background->setAlpha(bgAlpha);
        panel->Sprite::addChildAt(background, 0); // past a scroller's override, which would scroll it
    }
    background->setSize(window().width, window().height);
}

void ScrollPanelHelp::layout() {
    const double side = cellSize(), first = along({window().x, window().y}), last = windowEnd();
    for (std::size_t index = 0; index < targets.size(); ++index) {
        const Ref<DisplayObject> target = targets[index];
        // Touching an edge is enough: in a window from 0 to 400, cells of 50 show at places from
        // -50 to 400. The common cell size is used, not the target's own.
        target->setVisible(placeOf(*target) + side >= first && placeOf(*target) <= last);
    }
}
