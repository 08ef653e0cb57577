// Anything that has a place in the display tree. Made by `make`, held by its parent and by whoever keeps a `Ref`.
// It is drawn only when something has changed, so subclasses call `invalidate` or `redraw` when their look does.
#pragma once

#include "engine/base/EventDispatcher.h"
#include "engine/base/Signal.h"
#include "engine/base/geometry.h"

#include <cstdint>
#include <optional>
#include <string>

class DisplayObject;
class Renderer;
class Sprite;
class Stage;
struct Matrix;
struct TouchEvent;

using TouchHandler = Handler<TouchEvent&>;
using FrameHandler = Handler<double>; // seconds since the last frame

namespace DisplayEvent {
constexpr std::string_view added = "added";     // bubbles
constexpr std::string_view removed = "removed"; // bubbles; sent while the object still has its parent
constexpr std::string_view addedToStage = "addedToStage";
constexpr std::string_view removedFromStage = "removedFromStage";
constexpr std::string_view flatten = "flatten";
} // namespace DisplayEvent

// A number of a display object that tweens and layouts reach by name.
struct NumberProperty {
    std::string_view name;
    double (*get)(const DisplayObject&);
    void (*set)(DisplayObject&, double);
};

class DisplayObject : public EventDispatcher {
public:
    ~DisplayObject() override;

    std::string name;
    bool touchable = true;      // false hides the object and its children from touches
    bool useHandCursor = false; // a mouse pointer over it, or over a child, becomes a hand

    double x() const { return x_; }
    double y() const { return y_; }
    double pivotX() const { return pivotX_; }
    double pivotY() const { return pivotY_; }
    double scaleX() const { return scaleX_; }
    double scaleY() const { return scaleY_; }
    double rotation() const { return rotation_; } // radians, clockwise
    double alpha() const { return alpha_; }
    bool visible() const { return visible_; }
    bool grey() const { return grey_; } // this object's own flag; children are drawn grey with it

    virtual void setX(double value);
    virtual void setY(double value);
    void setPivotX(double value);
    void setPivotY(double value);
    virtual void setScaleX(double value);
    virtual void setScaleY(double value);
    void setRotation(double value);
    virtual void setAlpha(double value); // kept within 0 and 1
    virtual void setVisible(bool value);
    void setGrey(bool value);

    // The displayed size in the parent's coordinates. Writing it scales the object, unless a widget overrides that.
    virtual double width() const;
    virtual double height() const;
    virtual void setWidth(double value);
    virtual void setHeight(double value);

    void setPosition(double newX, double newY);
    void setPivot(double newX, double newY);
    void setScale(double both);
    void setSize(double newWidth, double newHeight);

    // x, y, pivotX, pivotY, scaleX, scaleY, rotation, alpha, width, height and what a subclass adds. Else null.
    virtual const NumberProperty* findProperty(std::string_view propertyName) const;

    Sprite* parent() const { return parent_; }
    Stage* stage() const;                            // null while not displayed
    bool isWithin(const DisplayObject* other) const; // true for the object itself and for its ancestors
    std::int64_t shown() const;                      // the higher, the later it came on its stage
    void removeFromParent(bool andDispose = false);  // may free the object
    virtual void dispose();                          // drops the listeners; the object stays where it is

    // Invisible children count. A null space is the one that the topmost ancestor lies in.
    Rect bounds() const; // in the parent's coordinates
    Rect getBounds(const DisplayObject* space) const;
    Point localToGlobal(Point local) const;
    Point globalToLocal(Point global) const;
    Matrix transform() const; // into the parent's coordinates
    Matrix transformTo(const DisplayObject* space) const;

    // The topmost object at a point in this object's coordinates, or null. Alpha plays no part.
    virtual DisplayObject* hitTest(Point local, bool forTouch = true);

    // Touches of this object and of its children.
    void addTouchListener(const TouchHandler& handler, int priority = 0);
    void removeTouchListener(const TouchHandler& handler);
    void removeTouchListeners();
    // What the player takes for one thing: the object, or its nearest ancestor, that has touch listeners. Else null.
    DisplayObject* control();

    // Once a frame while the object is on a stage, visible or not. A listener may remove itself.
    void addFrameListener(const FrameHandler& handler);
    void removeFrameListener(const FrameHandler& handler);

    // An event that bubbles rises through the ancestors as they stand now, which stay alive meanwhile.
    void dispatchEvent(Event& event) override;
    // To this object and to everything below it.
    void broadcastEvent(Event& event);
    void broadcastEventWith(std::string_view type, Payload data = {});

protected:
    DisplayObject();

    // The rectangle, in the object's own coordinates, that is its bounds and takes its touches. A container that
    // gives one is hit as a whole; without one it is measured and hit by its children.
    virtual std::optional<Rect> hitArea() const { return std::nullopt; }

    // Has `validate` called once, just before the object is next drawn: the place for work that can wait.
    void invalidate();
    virtual void validate() {}

    // Says that `render` would now give something else.
    void redraw();
    virtual void render(Renderer&) {}

private:
    friend class Renderer;
    friend class Sprite;
    friend class Stage;
    friend class TouchRouter;
    using Objects = std::vector<Ref<DisplayObject>>;

    virtual Rect boundsUnder(const Matrix& matrix) const;
    virtual void collectListeners(std::string_view type, Objects& found);
    virtual void collectFrameListeners(Objects& found);
    virtual bool validateTree();
    void countFrameListeners(int change);
    void place(double& member, double value);
    void redrawParent();

    Sprite* parent_ = nullptr;
    double x_ = 0, y_ = 0, pivotX_ = 0, pivotY_ = 0, scaleX_ = 1, scaleY_ = 1, rotation_ = 0, alpha_ = 1;
    bool visible_ = true, grey_ = false;
    std::int64_t arrival = 0; // at its parent
    bool changed = true, invalid = false, leaving = false, listensToFrames = false;
    int frameListenersWithin = 0;
    Signal<TouchEvent&> touched;
    Signal<double> framePassed;
};
