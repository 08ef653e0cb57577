/*
 * Keeps an object's placement, tells the tree above it about changes, and answers questions of
 * geometry, touch and events. Setters store a value and, where it differs, mark the chain of
 * parents through `redraw`. Bounds and coordinate conversions rest on `transform` and on the
 * `hitArea` that a subclass supplies. `listensToFrames` and the counts in the ancestors have to
 * change together, so both are touched in the same step. Events first collect references to their
 * receivers and only then call handlers, because a handler may change the tree.
 */
#include "engine/display/DisplayObject.h"

#include "engine/display/EndlessMotion.h"
#include "engine/display/Matrix.h"
#include "engine/display/Stage.h"
#include "engine/loop/EventLoop.h"

#include <algorithm>
#include <cmath>

namespace {

// Makes a table entry from two member pointers known at compile time. The lambdas capture nothing,
// so they convert to the plain function pointers of `NumberProperty`. The calls stay virtual:
// setting "width" by name reaches a subclass's own `setWidth`.
template <auto get, auto set>
constexpr NumberProperty property(std::string_view name) {
    return {name, [](const DisplayObject& object) { return (object.*get)(); },
            [](DisplayObject& object, double value) { (object.*set)(value); }};
}

constexpr NumberProperty properties[] = {
    property<&DisplayObject::x, &DisplayObject::setX>("x"),
    property<&DisplayObject::y, &DisplayObject::setY>("y"),
    property<&DisplayObject::alpha, &DisplayObject::setAlpha>("alpha"),
    property<&DisplayObject::scaleX, &DisplayObject::setScaleX>("scaleX"),
    property<&DisplayObject::scaleY, &DisplayObject::setScaleY>("scaleY"),
    property<&DisplayObject::width, &DisplayObject::setWidth>("width"),
    property<&DisplayObject::height, &DisplayObject::setHeight>("height"),
    property<&DisplayObject::rotation, &DisplayObject::setRotation>("rotation"),
    property<&DisplayObject::pivotX, &DisplayObject::setPivotX>("pivotX"),
    property<&DisplayObject::pivotY, &DisplayObject::setPivotY>("pivotY"),
};

// Also points at an object that is still in its constructor, where it cannot be shared yet.
Ref<DisplayObject> hold(DisplayObject* object) {
    return {share(object), object};
}

bool anyoneListensAbove(const DisplayObject* object, std::string_view type) {
    while (object && !object->hasEventListener(type))
        object = object->parent();
    return object != nullptr;
}

} // namespace

DisplayObject::DisplayObject() = default;
DisplayObject::~DisplayObject() = default;

void DisplayObject::setX(double value) {
    place(x_, value);
}

void DisplayObject::setY(double value) {
    place(y_, value);
}

void DisplayObject::setPivotX(double value) {
    place(pivotX_, value);
}

void DisplayObject::setPivotY(double value) {
    place(pivotY_, value);
}

void DisplayObject::setScaleX(double value) {
    place(scaleX_, value);
}

void DisplayObject::setScaleY(double value) {
    place(scaleY_, value);
}

void DisplayObject::setRotation(double value) {
    place(rotation_, value);
}

void DisplayObject::setAlpha(double value) {
    // The test is written so that NaN fails it and becomes 0. Likewise 1.7 becomes 1 and -0.2
    // becomes 0.
    place(alpha_, value > 0 ? std::min(value, 1.0) : 0);
}

void DisplayObject::setVisible(bool value) {
    // Tells the parent for either new value. Hiding has to be drawn too, although `visible_` is
    // already false by then and `place` would stay silent.
    if (std::exchange(visible_, value) != value)
        redrawParent();
}

void DisplayObject::setGrey(bool value) {
    if (std::exchange(grey_, value) != value)
        redrawParent();
}

void DisplayObject::place(double& member, double value) {
    // The exchange comes first so that the value is stored even while the object is hidden. Such a
    // change is not reported; `setVisible` reports once the object shows again.
    if (std::exchange(member, value) != value && visible_)
        redrawParent();
}

double DisplayObject::width() const {
    return bounds().width;
}

double DisplayObject::height() const {
    return bounds().height;
}

void DisplayObject::setWidth(double value) {
    // Measures at scale 1 by writing the member directly, which asks for no redraw, then puts the
    // old scale back so that `setScaleX` compares against the real one. A quad 50 wide at scale 2
    // measures 50 here, so a value of 200 gives scale 4. An object without width gets scale 1
    // instead of a division by zero.
    const double scale = std::exchange(scaleX_, 1);
    const double unscaled = bounds().width;
    scaleX_ = scale;
    setScaleX(unscaled != 0 ? value / unscaled : 1);
}

void DisplayObject::setHeight(double value) {
    const double scale = std::exchange(scaleY_, 1);
    const double unscaled = bounds().height;
    scaleY_ = scale;
    setScaleY(unscaled != 0 ? value / unscaled : 1);
}

void DisplayObject::setPosition(double newX, double newY) {
    setX(newX);
    setY(newY);
}

void DisplayObject::setPivot(double newX, double newY) {
    setPivotX(newX);
    setPivotY(newY);
}

void DisplayObject::setScale(double both) {
    setScaleX(both);
    setScaleY(both);
}

void DisplayObject::setSize(double newWidth, double newHeight) {
    setWidth(newWidth);
    setHeight(newHeight);
}

const NumberProperty* DisplayObject::findProperty(std::string_view propertyName) const {
    const auto* found = std::ranges::find(properties, propertyName, &NumberProperty::name);
    return found == std::end(properties) ? nullptr : found;
}

Stage* DisplayObject::stage() const {
    auto* top = const_cast<DisplayObject*>(this);
    while (top->parent_)
        top = top->parent_;
    // The cast gives null when the topmost ancestor is no stage, which is the case for a detached
    // subtree.
    return dynamic_cast<Stage*>(top);
}

bool DisplayObject::isWithin(const DisplayObject* other) const {
    const DisplayObject* object = this;
    while (object && object != other)
        object = object->parent_;
    return object != nullptr;
}

std::int64_t DisplayObject::shown() const {
    // The latest arrival on the way up counts, so adding a parent makes its whole content newer:
    // with 5 here and 9 at the parent, the result is 9.
    return parent_ ? std::max(arrival, parent_->shown()) : arrival;
}

void DisplayObject::removeFromParent(bool andDispose) {
    // Leaving the parent may drop the last other reference, and this one keeps the object alive
    // until the method returns.
    const auto held = share(this);
    if (parent_)
        parent_->removeChild(this, andDispose);
    else if (andDispose)
        dispose();
}

void DisplayObject::dispose() {
    const auto held = share(this);
    removeEventListeners();
    removeTouchListeners();
    framePassed.clear();
    // Clearing the signal bypasses `removeFrameListener`, so the ancestors' counts are put right
    // here. The exchange keeps a second `dispose` from subtracting again.
    if (std::exchange(listensToFrames, false))
        countFrameListeners(-1);
}

Rect DisplayObject::bounds() const {
    return boundsUnder(transform());
}

Rect DisplayObject::getBounds(const DisplayObject* space) const {
    return boundsUnder(transformTo(space));
}

Rect DisplayObject::boundsUnder(const Matrix& matrix) const {
    // An object without a hit area is measured as an empty rectangle at its own origin.
    return matrix.apply(hitArea().value_or(Rect{}));
}

Point DisplayObject::localToGlobal(Point local) const {
    return transformTo(nullptr).apply(local);
}

Point DisplayObject::globalToLocal(Point global) const {
    return transformTo(nullptr).inverse().apply(global);
}

Matrix DisplayObject::transform() const {
    // Scales, rotates, then shifts so that the pivot lands on (x, y). With x 100, pivotX 10 and
    // scaleX 2 the shift is 80, and the local 10 maps to 2 * 10 + 80 = 100. The unrotated case
    // gives the same result without sine and cosine.
    if (rotation_ == 0)
        return {scaleX_, 0, 0, scaleY_, x_ - pivotX_ * scaleX_, y_ - pivotY_ * scaleY_};
    const double cosine = std::cos(rotation_), sine = std::sin(rotation_);
    const double a = scaleX_ * cosine, b = scaleX_ * sine, c = -scaleY_ * sine, d = scaleY_ * cosine;
    return {a, b, c, d, x_ - pivotX_ * a - pivotY_ * c, y_ - pivotX_ * b - pivotY_ * d};
}

Matrix DisplayObject::transformTo(const DisplayObject* space) const {
    Matrix upwards;
    const DisplayObject* shared = this;
    // Climbs to the nearest ancestor that also contains `space`, or past the top if there is none
    // or `space` is null. From there the way down is the inverse of the way up from `space`. For
    // two siblings that is this object's transform followed by the inverse of the other's. The
    // inner call starts below `shared`, so it ends there and recurses no further.
    for (; shared && !(space && space->isWithin(shared)); shared = shared->parent_)
        upwards = upwards.then(shared->transform());
    return shared == space ? upwards : upwards.then(space->transformTo(shared).inverse());
}

DisplayObject* DisplayObject::hitTest(Point local, bool forTouch) {
    if (forTouch && !(visible_ && touchable))
        return nullptr;
    const auto area = hitArea();
    return area && area->contains(local) ? this : nullptr;
}

void DisplayObject::addTouchListener(const TouchHandler& handler, int priority) {
    touched.add(handler, priority);
}

void DisplayObject::removeTouchListener(const TouchHandler& handler) {
    touched.remove(handler);
}

DisplayObject* DisplayObject::control() {
    DisplayObject* object = this;
    while (object && object->touched.empty())
        object = object->parent();
    return object;
}

void DisplayObject::removeTouchListeners() {
    touched.clear();
}

void DisplayObject::addFrameListener(const FrameHandler& handler) {
    framePassed.add(handler);
    // The count is of listening objects, not of handlers, so a second handler on the same object
    // leaves it alone.
    if (!std::exchange(listensToFrames, true))
        countFrameListeners(1);
}

void DisplayObject::removeFrameListener(const FrameHandler& handler) {
    framePassed.remove(handler);
    if (framePassed.empty() && std::exchange(listensToFrames, false))
        countFrameListeners(-1);
}

void DisplayObject::countFrameListeners(int change) {
    for (DisplayObject* object = this; object; object = object->parent_)
        object->frameListenersWithin += change;
}

void DisplayObject::collectFrameListeners(Objects& found) {
    if (listensToFrames)
        found.push_back(hold(this));
}

void DisplayObject::dispatchEvent(Event& event) {
    // With no listener on the way up, this returns before a reference is taken, and `event.target`
    // stays as it was.
    if (!anyoneListensAbove(this, event.type))
        return;
    Objects route;
    // The route is fixed before the first handler runs, so a handler that moves or removes an
    // object does not change who comes next.
    for (DisplayObject* object = this; object; object = object->parent_)
        route.push_back(hold(object));

    event.target = this;
    for (const auto& object : route) {
        object->deliver(event);
        // Checked after the delivery, so the target itself gets an event that does not bubble.
        if (event.stopped || !event.bubbles)
            return;
    }
}

void DisplayObject::broadcastEvent(Event& event) {
    Objects listening;
    collectListeners(event.type, listening);
    // This object need not be among the listeners, so it is held separately while their handlers
    // run.
    const auto held = share(this);
    for (const auto& object : listening) {
        // Stopping the event in one object must not keep it from the others, so both flags start
        // afresh for each.
        event.stopped = event.stoppedAtOnce = false;
        event.target = object.get();
        object->deliver(event);
    }
}

void DisplayObject::broadcastEventWith(std::string_view type, Payload data) {
    Event event(type, std::move(data));
    broadcastEvent(event);
}

void DisplayObject::collectListeners(std::string_view type, Objects& found) {
    if (hasEventListener(type))
        found.push_back(hold(this));
}

void DisplayObject::invalidate() {
    invalid = true;
    redraw();
}

bool DisplayObject::validateTree() {
    // The flag is cleared before `validate` runs, so an `invalidate` from inside it sets the flag
    // again and is not lost.
    if (!std::exchange(invalid, false))
        return false;
    EventLoop::getInstance().runEvent([this] { validate(); });
    return true;
}

void DisplayObject::redraw() {
    // What changes inside an invisible object is of no concern above it.
    for (DisplayObject* object = this; object; object = object->parent_) {
        // A hidden object is still marked itself, but nothing above it is. `noteChange` is reached
        // only when the whole way up is visible.
        object->changed = true;
        if (!object->visible_)
            return;
    }
    EndlessMotion::noteChange();
}

void DisplayObject::redrawParent() {
    // A stage has no parent to tell.
    (parent_ ? parent_ : this)->redraw();
}
