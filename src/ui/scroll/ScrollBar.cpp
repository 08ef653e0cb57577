/*
 * Derives the slider's place and length from height, maximum and value, anew at each change.
 */
#include "ui/scroll/ScrollBar.h"

#include "ui/widgets/Scale9Image.h"

#include <cmath>

void ScrollBar::setMaxScrollPosition(int value) {
    maximum = value;
    layout();
}

void ScrollBar::setScrollValue(int value) {
    value_ = value;
    layout();
}

void ScrollBar::setWidth(double value) {
    constexpr double sliderInset = 2;
    if (value == width())
        return;
    track->setWidth(value);
    slider->setWidth(value - sliderInset);
}

void ScrollBar::layout() {
    // Also keeps a maximum of 0 out of the division.
    if (maximum <= 0 || maximum <= height())
        placeSlider(0, height());
    else
        placeSlider(std::trunc(value_ * height() / maximum), height() * height() / maximum);
}

void ScrollBar::dispose() {
    ScrollTrack::dispose();
    removeChildren();
}
