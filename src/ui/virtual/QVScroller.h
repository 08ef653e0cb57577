// Scrolls a virtual list under the finger and lets it fly on afterwards, with a thin bar while it moves.
// The list owns it, and the content that it moves.
#pragma once

#include "engine/base/Owner.h"
#include "engine/base/geometry.h"
#include "engine/motion/Animatable.h"

class DisplayObject;
class SimpleScrollBar;
class Sprite;
struct Touch;
struct TouchEvent;

class QVScroller : public Owner, public Animatable {
public:
    enum class State { ready, dragging, flying };

    // Moves the target's first child, and clips the target to the view with room for the bar beside it.
    QVScroller(Sprite& target, const Rect& view);

    // Whether the current or last touch on any virtual list was a drag. No control needs it: see `Touch::lost`.
    static bool IsMoved();

    State state() const { return state_; }
    void SetScrollTargetSize(int height);

    // None of these stops a flight.
    void ScrollToTop();
    void ScrollToBottom();
    void FixBlankIssueAfterDPChanged(); // when the content has shrunk and ends above the view's end

    void showScrollBar();
    bool isShowScrollBar() const { return barWanted; }
    void setIsShowScrollBar(bool wanted);

    void advanceTime(double seconds) override;

private:
    void onTouch(TouchEvent& event);
    void begin();
    void drag(TouchEvent& event, const Touch& touch);
    void letGo(const Touch& touch);
    void stop();
    bool clampToEdge(); // whether the content is at one
    void followWithBar();
    double viewShare() const;

    Sprite& target;
    Ref<DisplayObject> content;
    Ref<SimpleScrollBar> bar;
    Rect view;
    int contentHeight = 0;
    State state_ = State::ready;
    double speed = 0; // units a second; positive moves the content down
    double lastMoveTime = 0, yWhenTouched = 0;
    bool barWanted = true;
};
