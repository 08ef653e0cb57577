// What both scroll bars are: an upright track with a slider on it, in a "ScrollBar" style, drawn as one batch.
// It only shows, and takes no touches. Its parent holds it.
#pragma once

#include "engine/display/Sprite.h"

#include <numbers>

class Scale9Image;

class ScrollTrack : public Sprite {
public:
    static constexpr double lyingRotation = -std::numbers::pi / 2; // the bar's length then runs along x

    void setStyle(std::string_view styleName); // a name that the sheet lacks gives "ScrollBar"
    void setDefaultStyle();

    double width() const override; // the track's
    double height() const override;
    void setHeight(double value) override;

    double position() const; // the slider's
    double sliderHeight() const;

protected:
    void init() override;
    virtual void layout() = 0;
    void placeSlider(double place, double length); // kept on the track

    Ref<Scale9Image> track, slider;
};
