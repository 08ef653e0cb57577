/*
 * Shortens the slider against the end that the content is pulled past.
 */
#include "ui/scroll/SimpleScrollBar.h"

#include <algorithm>

void SimpleScrollBar::init() {
    ScrollTrack::init();
    fullSliderHeight = sliderHeight();
}

void SimpleScrollBar::setSliderHeight(double value) {
    fullSliderHeight = std::max(shortestSlider, value);
    placeSlider(position(), fullSliderHeight);
}

void SimpleScrollBar::setPosition(double place) {
    // On a track of 200 with a full slider of 80, place -30 gives length 50 at 0, and place 150
    // also gives length 50; 180 leaves only 20, so the slider stays as it was.
    const double left = height() - place;
    if (place <= 0)
        placeSlider(0, std::max(fullSliderHeight + place, shortestSlider));
    else if (left > fullSliderHeight || left < 0)
        placeSlider(place, fullSliderHeight);
    else if (left > shortestSlider)
        placeSlider(place, left);
}

void SimpleScrollBar::layout() {
    placeSlider(position(), sliderHeight());
}
