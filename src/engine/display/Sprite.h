// The container of the display tree. It holds its children, which are drawn in index order, the last on top.
// A child that is taken off stays usable; disposing a sprite disposes its children.
#pragma once

#include "engine/display/DisplayObject.h"

#include <vector>

struct QuadList;

class Sprite : public DisplayObject {
public:
    Sprite();
    ~Sprite() override;

    // A child that has a parent moves. An index past the end means on top. Null, or an ancestor, is an error.
    void addChild(const Ref<DisplayObject>& child) { addChildAt(child, numChildren()); }
    virtual void addChildAt(Ref<DisplayObject> child, int index);

    // Makes a child and puts it on top: `auto icon = add<Image>(texture);`
    template <class T, class... Args>
    Ref<T> add(Args&&... args) {
        Ref<T> child = make<T>(std::forward<Args>(args)...);
        addChild(child);
        return child;
    }

    // What is not a child is left alone. An index out of range is an error.
    void removeChild(const DisplayObject* child, bool andDispose = false);
    void removeChild(const Ref<DisplayObject>& child, bool andDispose = false) { removeChild(child.get(), andDispose); }
    virtual Ref<DisplayObject> removeChildAt(int index, bool andDispose = false);
    void removeChildren(bool andDispose = false);

    int numChildren() const { return static_cast<int>(children_.size()); }
    const std::vector<Ref<DisplayObject>>& children() const { return children_; } // copy it to change it in a loop
    Ref<DisplayObject> getChildAt(int index) const;
    int getChildIndex(const DisplayObject* child) const; // -1 when it is no child
    void setChildIndex(const DisplayObject* child, int index);
    bool contains(const DisplayObject* object) const { return object && object->isWithin(this); }

    Ref<DisplayObject> getChildByName(std::string_view childName) const; // direct children only
    Ref<DisplayObject> findByName(std::string_view childName) const;     // those first, then depth first

    // In the sprite's own coordinates. It cuts drawing, hits and bounds; the sprite must not be rotated.
    const std::optional<Rect>& clipRect() const { return clipRect_; }
    void setClipRect(const std::optional<Rect>& rect);

    // Keeps the children's drawing as one run of vertices, which is made again whenever one of them changes.
    // Everything below hears `DisplayEvent::flatten` first.
    void flatten();
    void unflatten();

    DisplayObject* hitTest(Point local, bool forTouch = true) override;
    void dispose() override;

protected:
    void render(Renderer& renderer) override;

private:
    Rect boundsUnder(const Matrix& matrix) const override;
    void collectListeners(std::string_view type, Objects& found) override;
    void collectFrameListeners(Objects& found) override;
    bool validateTree() override;
    void detach(DisplayObject& child);
    void renderChildren(Renderer& renderer);

    std::vector<Ref<DisplayObject>> children_;
    std::optional<Rect> clipRect_;
    std::unique_ptr<QuadList> flattened;
};
