/*
 * Turns touches into presses: `onTouch` hands an enabled button's touch to `follow`, which begins,
 * cancels or completes the press. The drawing sits in `contents_`, so shrinking and fading leave
 * the button's own scale and alpha to its user. Subclasses supply the look and the size.
 */
#include "ui/widgets/PushButton.h"

#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "engine/display/TouchEvent.h"

namespace {

bool isWithinEdges(const Rect& rect, Point point) {
    return point.x >= rect.x && point.x <= rect.right() && point.y >= rect.y && point.y <= rect.bottom();
}

} // namespace

void PushButton::init() {
    Sprite::init();
    contents_ = add<Sprite>();
    setUseHandCursor(true);
    addTouchListener({this, &PushButton::onTouch});
}

void PushButton::setEnabled(bool value) {
    if (value == enabled_)
        return;
    enabled_ = value;
    contents_->setAlpha(enabled_ ? 1 : alphaWhenDisabled);
    // Applied again because the cursor depends on `enabled_` as well as on the wish.
    setUseHandCursor(handWanted);
    resetPress();
}

void PushButton::setUseHandCursor(bool value) {
    handWanted = value;
    DisplayObject::useHandCursor = handWanted && enabled_;
}

void PushButton::onTouch(TouchEvent& event) {
    // A listener may drop the button while its touch is still being handled.
    const Ref<PushButton> held = share(this);
    if (const Touch* touch = event.getTouch(this); touch && enabled_)
        follow(*touch);
}

void PushButton::follow(const Touch& touch) {
    if (!pressed_) {
        if (touch.phase == TouchPhase::began)
            press();
    } else if (touch.lost) {
        resetPress();
    } else if (touch.phase == TouchPhase::moved) {
        // With a right edge at 200 the press lasts up to and including x = 250.
        if (!isWithinEdges(getBounds(nullptr).inflated(MAX_DRAG_DIST), touch.position))
            resetPress();
    } else if (touch.phase == TouchPhase::ended) {
        playClick();
        // The press ends before the event goes out, so listeners find the button up.
        resetPress();
        trigger();
    }
}

void PushButton::press() {
    pressed_ = true;
    showLook();
    const Point size = backgroundSize();
    // At scale 0.9 a button 100 wide moves by 5, which leaves 5 free on either side and the centre
    // in place.
    const double margin = (1 - scaleWhenDown) / 2;
    contents_->setScale(scaleWhenDown);
    contents_->setPosition(margin * size.x, margin * size.y);
}

void PushButton::resetPress() {
    pressed_ = false;
    showLook();
    contents_->setScale(1);
    contents_->setPosition(0, 0);
}

void PushButton::playClick() const {
    if (playsClick)
        GameDispatcher::sendNotify(EffectMessage::PlaySoundEffect, SoundRequest{.soundId = clickSound});
}

void PushButton::trigger() {
    dispatchEventWith(TRIGGERED, {}, true);
}
