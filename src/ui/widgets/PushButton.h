// What all buttons share: a press begins under the finger, shrinks the button about its centre, is cancelled far
// outside it, and ends with the click sound and "triggered". Buttons share their textures and dispose none.
#pragma once

#include "engine/display/Sprite.h"

struct Touch;

class PushButton : public Sprite {
public:
    static constexpr std::string_view TRIGGERED = "triggered"; // bubbles
    static constexpr double MAX_DRAG_DIST = 50;                // stage pixels
    static constexpr int clickSound = 30;

    double scaleWhenDown = 1;
    double alphaWhenDisabled = 0.5; // counts from the next time that it is disabled
    bool playsClick = true;

    bool enabled() const { return enabled_; }
    void setEnabled(bool value); // a change ends a press
    bool pressed() const { return pressed_; }

    // A disabled button shows no hand.
    bool useHandCursor() const { return handWanted; }
    void setUseHandCursor(bool value);

    // The button listens by itself. A container that stands in for it hands its own touch events to this.
    void onTouch(TouchEvent& event);

protected:
    void init() override;

    virtual void showLook() = 0; // of `pressed`
    virtual Point backgroundSize() const = 0;
    virtual void follow(const Touch& touch);

    Sprite& contents() const { return *contents_; }
    void resetPress();
    void playClick() const;
    void trigger();

private:
    void press();

    Ref<Sprite> contents_;
    bool enabled_ = true, pressed_ = false, handWanted = true;
};
