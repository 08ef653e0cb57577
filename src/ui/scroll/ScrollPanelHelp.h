// Lets the finger drag the children (the targets) of a clipped container along one axis, at once or gliding, and snaps
// them into place afterwards. Made by `make` and held by the container's owner; it doesn't keep the container alive.
#pragma once

#include "engine/display/Sprite.h"
#include "engine/loop/Timer.h"
#include "engine/motion/Animatable.h"
#include "ui/scroll/GridArgs.h"

class Quad;
struct Touch;

class ScrollPanelHelp : public EventDispatcher, public Animatable {
public:
    static constexpr std::string_view SCROLL_CHANGE = "SCROLL_CHANGE_SCROLLPANELHELP"; // after every step
    static constexpr std::string_view SCROLL_BOTTOM = "SCROLL_BOTTOM_SCROLLPANELHELP"; // pulled past the end
    static constexpr std::string_view SCROLL_END = "SCROLL_END_SCROLLPANELHELP";       // a drag was released
    static constexpr std::string_view UPDATE_VIEW = "UPDATE_VIEW_SCROLLPANELHELP";
    static constexpr std::string_view CORRECT_TARGET = "CORRECT_TARGET_SCROLLPANELHELP"; // a `Ref<DisplayObject>`
    static constexpr double BOUND = 50; // so much of the content always stays in the window

    // Sets the container's clip rectangle. After a drag the nearest target snaps to the correct point, if there is one.
    ScrollPanelHelp(const Ref<Sprite>& container, const Rect& clip, std::optional<Point> correctPoint = {},
                    ScrollDirection direction = ScrollDirection::vertical);
    ~ScrollPanelHelp() override;

    // Whether the list that this cell lies directly in is being dragged; still true while the drag's end is sent.
    // No control needs it to tell a tap from a drag: see `Touch::lost`.
    static bool onDrag(const DisplayObject* child);
    static bool& GlobalScrollEnabled();                                      // while false, no list follows the finger
    static ScrollPanelHelp* getScrollPanelHelp(const DisplayObject* target); // null when it is nobody's
    static void changeSPHTouchTargetProperty(DisplayObject& target, bool visible);

    ScrollDirection direction;
    std::optional<Point> correctPoint;
    bool correctFull;     // pulled past its end it shows the last page; not so when made horizontal
    bool isLock = false;  // it ignores touches
    int currentIndex = 0; // of the target that snapped last
    double bgAlpha = 0.001;
    std::uint32_t bgColor = 0;

    void setGridArgs(const GridArgs& args) { grid = args; }
    bool isTween() const { return gliding; }
    void setIsTween(bool value);

    void appendChild(const Ref<DisplayObject>& child, bool adjustOffset = false, bool forceAdd = true);
    void removeChild(const DisplayObject* child); // it stays in the container
    void start();                                 // all children of the container become targets
    void stop();                                  // and stop being so
    bool isTouchTarget(const DisplayObject* object) const;
    void moveTargetTo(DisplayObject& target, double x, double y, bool adjustOffset = true);
    void changeTouchTargetProperty(DisplayObject& target, bool visible = false);

    void updateViewArg(); // measures and sorts the targets anew
    void layout();        // shows exactly the targets that touch the window

    void scrollTo(int index);
    void scrollOffset(double x, double y);
    void moveViewToTop(bool immediately = false); // else in a moment, unless the view is updated first
    void moveViewToBottom();

    bool isVertical() const { return direction == ScrollDirection::vertical; }
    bool isDrag() const { return dragging; }
    bool isMoving() const { return pending != 0; } // a glide has not run out yet
    bool isBottom() const { return windowEnd() - offset() >= phyBound(); }
    int length() const { return static_cast<int>(targets.size()); }
    double offset() const;      // where the content starts: 0 at the top, less further on
    double singleBound() const; // one cell's length
    double phyBound() const;    // the content's length

    void advanceTime(double seconds) override;
    void dispose();

protected:
    void init() override;

private:
    void onTouch(TouchEvent& event);
    bool follow(const Touch& touch); // whether it has gone far enough for a drag
    void endDrag();
    void release();

    void request(double change, bool reset);
    void step(double distance);
    void correct(Ref<DisplayObject> aimed = nullptr);
    void sortTargets();
    void fitBackground();

    Ref<DisplayObject> nearestTarget() const;
    int lastPageCount() const;
    bool isInRange(double place) const;
    bool isAstray() const;
    double cellSize() const { return cachedCellSize != 0 ? cachedCellSize : singleBound(); }
    double along(Point point) const { return isVertical() ? point.y : point.x; }
    double placeOf(const DisplayObject& target) const { return along({target.x(), target.y()}); }
    void shift(DisplayObject& target, double distance) const;
    Rect window() const;
    double windowEnd() const;

    WeakRef<Sprite> container;
    std::vector<Ref<DisplayObject>> targets;
    Ref<Quad> background; // takes the touches between the targets
    GridArgs grid;
    double cachedCellSize = 0;
    bool viewChanged = false;
    Timer moveToTop;

    bool gliding = false;
    double pending = 0; // what the glide has still to pay out

    struct Grip {
        double startValue;
        Millis startTime;
        double travel = 0;
    };
    std::optional<Grip> grip;
    bool dragging = false;
};
