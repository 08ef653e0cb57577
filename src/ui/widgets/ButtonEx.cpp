/*
 * Draws one of two textures in a single image and chooses between them anew whenever `showLook`
 * runs.
 */
#include "ui/widgets/ButtonEx.h"

#include "engine/display/Image.h"

#include <stdexcept>

namespace {

constexpr double scaleWithoutDownState = 0.9;

Ref<Texture> required(Ref<Texture> texture) {
    if (!texture)
        throw std::invalid_argument("Texture cannot be null");
    return texture;
}

} // namespace

ButtonEx::ButtonEx(Ref<Texture> upState, std::string_view text, Ref<Texture> downState)
    : upState_(required(std::move(upState))), downState_(downState ? downState : upState_), firstText(text) {
    // The parameter is tested because `downState_` already holds the up texture in this case.
    if (!downState)
        scaleWhenDown = scaleWithoutDownState;
}

void ButtonEx::init() {
    CaptionButton::init();
    background = contents().add<Image>(upState_);
    // Reads the size of the background, which must be there by now. The text comes last, so its
    // field is made with these bounds.
    fitTextBoundsToBackground();
    setText(firstText);
}

void ButtonEx::setUpState(Ref<Texture> value) {
    // Null throws before the assignment, so the old texture stays.
    upState_ = required(std::move(value));
    showLook();
}

void ButtonEx::setDownState(Ref<Texture> value) {
    downState_ = std::move(value);
    showLook();
}

void ButtonEx::showLook() {
    background->setTexture(pressed() && downState_ ? downState_ : upState_);
}

Point ButtonEx::backgroundSize() const {
    return {background->width(), background->height()};
}
