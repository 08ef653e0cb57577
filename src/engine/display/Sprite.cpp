/*
 * Keeps an ordered list of children in step with their parent pointers and frame listener counts,
 * and passes hit tests, bounds, validation, event collection and drawing down through it. Adding
 * attaches the child first and sends its events last, while removing sends the events first and
 * detaches last, so in both cases listeners see the child in the tree. Those listeners may change
 * the tree themselves, so the methods hold references to what they work on and look at `parent_`
 * again afterwards.
 */
#include "engine/display/Sprite.h"

#include "engine/display/Matrix.h"
#include "engine/display/Stage.h"
#include "engine/render/Renderer.h"

#include <algorithm>
#include <stdexcept>

namespace {

// Lowers the flag even when a listener throws. It sets false instead of restoring an earlier
// value, so it must not be nested on one flag; `removeChildAt` tests the flag first.
struct RaisedFlag {
    explicit RaisedFlag(bool& flag) : flag(flag) { flag = true; }
    ~RaisedFlag() { flag = false; }

    bool& flag;
};

} // namespace

Sprite::Sprite() = default;

// Others may still hold a child, so its pointer to the dying sprite is cleared. No event is sent.
Sprite::~Sprite() {
    for (const auto& child : children_)
        child->parent_ = nullptr;
}

void Sprite::addChildAt(Ref<DisplayObject> child, int index) {
    // Refusing a child that holds this sprite keeps the tree free of circles, without which the
    // recursive walks would not end.
    if (!child || isWithin(child.get()))
        throw std::invalid_argument("a child must be a display object that does not hold its new parent");
    if (index < 0)
        throw std::out_of_range("a child's index cannot be negative");
    // A child that is already here only changes its place: no events, and its `arrival` stays.
    if (child->parent_ == this)
        return setChildIndex(child.get(), index);

    // Listeners of the removal may drop the last other reference to this sprite.
    const auto held = share(this);
    child->removeFromParent();
    if (child->parent_) // a listener has put it somewhere else meanwhile
        child->parent_->detach(*child);

    // The index is limited only now, since the removal may have changed the count: index 5 with 3
    // children left becomes 3, the end.
    children_.insert(children_.begin() + std::min(index, numChildren()), child);
    child->parent_ = this;
    static std::int64_t arrivals = 0;
    // One counter serves all sprites, so a later attachment has a higher number wherever it
    // happens.
    child->arrival = ++arrivals;
    countFrameListeners(child->frameListenersWithin);
    redraw();

    child->dispatchEventWith(DisplayEvent::added, {}, true);
    // The stage is asked for only after `added` has run, because a listener may have taken the
    // child off again.
    if (child->stage())
        child->broadcastEventWith(DisplayEvent::addedToStage);
}

void Sprite::removeChild(const DisplayObject* child, bool andDispose) {
    if (const int index = getChildIndex(child); index >= 0)
        removeChildAt(index, andDispose);
}

Ref<DisplayObject> Sprite::removeChildAt(int index, bool andDispose) {
    const auto held = share(this);
    Ref<DisplayObject> child = getChildAt(index);
    // A listener may take the child off itself; it is told only once.
    if (!child->leaving) {
        const RaisedFlag leaving(child->leaving);
        child->dispatchEventWith(DisplayEvent::removed, {}, true);
        if (stage())
            child->broadcastEventWith(DisplayEvent::removedFromStage);
    }
    // A listener may already have removed the child or given it to another parent, whose list must
    // stay as it is.
    if (child->parent_ == this)
        detach(*child);
    if (andDispose)
        child->dispose();
    return child;
}

// Sends no events. The caller must hold a reference to the child, because erasing it from the list
// may drop the last other one.
void Sprite::detach(DisplayObject& child) {
    child.parent_ = nullptr;
    countFrameListeners(-child.frameListenersWithin);
    std::erase_if(children_, [&](const auto& other) { return other.get() == &child; });
    redraw();
}

void Sprite::removeChildren(bool andDispose) {
    const auto held = share(this);
    // Walks a copy, because each removal shortens `children_`. What a listener has removed
    // meanwhile is passed over by `removeChild`; what it adds stays.
    for (const auto& child : Objects(children_))
        removeChild(child, andDispose);
}

Ref<DisplayObject> Sprite::getChildAt(int index) const {
    if (index < 0 || index >= numChildren())
        throw std::out_of_range("there is no child at index " + std::to_string(index));
    return children_[index];
}

int Sprite::getChildIndex(const DisplayObject* child) const {
    if (!child || child->parent_ != this)
        return -1;
    return static_cast<int>(std::ranges::find(children_, child, &Ref<DisplayObject>::get) - children_.begin());
}

void Sprite::setChildIndex(const DisplayObject* child, int index) {
    const int oldIndex = getChildIndex(child);
    if (oldIndex < 0)
        throw std::invalid_argument("only a child can be moved to another index");
    // Moving keeps the count, so the last valid index is the limit: with 4 children, 9 becomes 3.
    const auto from = children_.begin() + oldIndex, to = children_.begin() + std::clamp(index, 0, numChildren() - 1);
    if (from == to)
        return;
    // The children between the two places shift by one. In a b c d, moving a to 2 gives b c a d;
    // moving d to 1 gives a d b c.
    if (from < to)
        std::rotate(from, from + 1, to + 1);
    else
        std::rotate(to, from, from + 1);
    redraw();
}

Ref<DisplayObject> Sprite::getChildByName(std::string_view childName) const {
    // Where names are equal, the lowest index wins.
    const auto found = std::ranges::find_if(children_, [&](const auto& child) { return child->name == childName; });
    return found == children_.end() ? nullptr : *found;
}

Ref<DisplayObject> Sprite::findByName(std::string_view childName) const {
    if (auto direct = getChildByName(childName))
        return direct;
    for (const auto& child : children_) {
        const auto* container = dynamic_cast<const Sprite*>(child.get());
        if (auto deeper = container ? container->findByName(childName) : nullptr)
            return deeper;
    }
    return nullptr;
}

void Sprite::setClipRect(const std::optional<Rect>& rect) {
    if (std::exchange(clipRect_, rect) != rect)
        redraw();
}

void Sprite::flatten() {
    // The list is only made here and gets its content in `render`. A second call keeps the list
    // but broadcasts again.
    if (!flattened)
        flattened = std::make_unique<QuadList>();
    redraw();
    broadcastEventWith(DisplayEvent::flatten);
}

void Sprite::unflatten() {
    flattened.reset();
}

DisplayObject* Sprite::hitTest(Point local, bool forTouch) {
    if ((forTouch && !(visible_ && touchable)) || (clipRect_ && !clipRect_->contains(local)))
        return nullptr;
    // A hit area replaces the children: they are not asked, and the sprite itself is the hit.
    // Without one, a sprite is never its own hit.
    if (const auto area = hitArea())
        return area->contains(local) ? this : nullptr;
    // Goes from the top down, so that the child drawn last wins. Each child gets the point in its
    // own coordinates.
    for (auto child = children_.rbegin(); child != children_.rend(); ++child) {
        if (DisplayObject* hit = (*child)->hitTest((*child)->transform().inverse().apply(local), forTouch))
            return hit;
    }
    return nullptr;
}

void Sprite::dispose() {
    const auto held = share(this);
    for (const auto& child : Objects(children_))
        child->dispose();
    unflatten();
    DisplayObject::dispose();
}

Rect Sprite::boundsUnder(const Matrix& matrix) const {
    if (const auto area = hitArea(); area || children_.empty())
        return matrix.apply(area.value_or(Rect{}));
    // Starts without a rectangle, since uniting with an empty one would pull the bounds to the
    // origin. There is at least one child here, so it is filled after the loop.
    std::optional<Rect> all;
    for (const auto& child : children_) {
        const Rect one = child->boundsUnder(child->transform().then(matrix));
        all = all ? all->united(one) : one;
    }
    if (!clipRect_)
        return *all;
    // With everything cut away it stays at its clip, or the parent's bounds would reach to the origin of the space.
    const Rect clip = matrix.apply(*clipRect_);
    return all->intersects(clip) ? all->intersection(clip) : Rect{clip.x, clip.y, 0, 0};
}

void Sprite::collectListeners(std::string_view type, Objects& found) {
    DisplayObject::collectListeners(type, found);
    for (const auto& child : children_)
        child->collectListeners(type, found);
}

void Sprite::collectFrameListeners(Objects& found) {
    DisplayObject::collectFrameListeners(found);
    for (const auto& child : children_) {
        // The counts kept by `addChildAt` and `detach` let whole branches without frame listeners
        // be skipped.
        if (child->frameListenersWithin > 0)
            child->collectFrameListeners(found);
    }
}

bool Sprite::validateTree() {
    bool worked = DisplayObject::validateTree();
    // Counts by index and reads the size anew, because validating a child may change the list and
    // make iterators invalid. The extra reference keeps that child alive during its own call.
    for (std::size_t index = 0; index < children_.size(); ++index) {
        if (children_[index]->changed && children_[index]->visible_)
            worked |= Ref<DisplayObject>(children_[index])->validateTree();
    }
    return worked;
}

void Sprite::render(Renderer& renderer) {
    // The clip goes to the outer renderer and not into the recorded run, so it applies with and
    // without flattening.
    if (clipRect_)
        renderer.clipTo(*clipRect_);
    if (!flattened)
        return renderChildren(renderer);
    if (changed || flattened->stale()) {
        Renderer recorder(*flattened);
        renderChildren(recorder);
    }
    renderer.add(*flattened);
}

void Sprite::renderChildren(Renderer& renderer) {
    for (const auto& child : children_)
        renderer.add(*child);
}
