// The thin bar beside a scrolling list, whose slider shrinks while the content is pulled past either end.
// It belongs to the list's parent. Lengths and places are the bar's own, not the content's.
#pragma once

#include "ui/scroll/ScrollTrack.h"

class SimpleScrollBar : public ScrollTrack {
public:
    static constexpr int SCROLL_BAR_WIDTH = 20; // what containers leave free for a bar
    static constexpr double shortestSlider = 28;

    using ScrollTrack::setPosition;
    void setPosition(double place); // of the slider
    void setSliderHeight(double value);

protected:
    void init() override;
    void layout() override;

private:
    double fullSliderHeight = 0;
};
