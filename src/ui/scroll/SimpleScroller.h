// A clipped container whose children scroll under the finger, with a thin bar beside it. Made by `make`; it holds its
// `ScrollPanelHelp`. The bar is made at the first scroll, placed once, and belongs to the scroller's parent.
#pragma once

#include "ui/scroll/ScrollPanelHelp.h"

class SimpleScrollBar;

class SimpleScroller : public Sprite {
public:
    static constexpr int defaultBarGap = 20;

    // It takes the placeholder's position and its place in its parent. The placeholder is not disposed.
    explicit SimpleScroller(Ref<DisplayObject> placeholder = nullptr, std::optional<Rect> clip = {},
                            std::optional<Point> correctPoint = {},
                            ScrollDirection direction = ScrollDirection::vertical);

    int barGap = defaultBarGap;    // from the window's right or bottom edge
    int barOffset = 0;             // along the window, and off the bar's length
    bool autoShowScollBar = false; // the bar hides whenever a scroll ends

    ScrollPanelHelp& scrollHelp() const { return *help; }
    void addScrollEventListener(std::string_view type, const EventHandler& handler);

    // Whether scrolling shows the bar; at first, only when made vertical.
    bool isShowScrollBar() const { return showsBar; }
    void setIsShowScrollBar(bool value);
    void showScrollBar();
    const Ref<SimpleScrollBar>& scrollBar() const { return bar; } // null until it is made

    virtual int length() const { return help->length(); }
    virtual void moveTo(int index) { help->scrollTo(index); }
    void move(int offset) { moveTo(help->currentIndex + offset); }
    void moveToTop(bool immediately = false) { help->moveViewToTop(immediately); }

    // Every child scrolls, and shows exactly while it touches the window.
    void addChildAt(Ref<DisplayObject> child, int index) override;
    Ref<DisplayObject> removeChildAt(int index, bool andDispose = false) override;
    void setChildVisible(DisplayObject& child, bool visible);

    void dispose() override;

protected:
    void init() override;
    virtual void scrollBottomHandler() {} // the content is pulled past its end

    void createScrollBar(bool anew = false); // not before the scroller has a parent
    void showScrollBarIfNeeded();            // now and while scrolling, only if the content doesn't fit
    double barLength() const;
    double phyBound() const; // the content's length
    double pscale() const;   // from the content's lengths to the bar's

    GridArgs grid{.row = 0, .col = 0};

private:
    void onScrollChange();
    void onViewUpdate();
    void onRest();
    Point windowSize() const;

    Ref<DisplayObject> placeholder;
    std::optional<Point> firstCorrectPoint;
    ScrollDirection firstDirection;
    Ref<ScrollPanelHelp> help;
    Ref<SimpleScrollBar> bar;
    bool showsBar;
};
