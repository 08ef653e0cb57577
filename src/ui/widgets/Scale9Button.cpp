#include "ui/widgets/Scale9Button.h"

#include "engine/display/Touch.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Scale9Image.h"

Scale9Button::Scale9Button(Scale9Textures upState, std::string_view text, std::optional<Scale9Textures> downState)
    : upState_(std::move(upState)), downState_(std::move(downState).value_or(upState_)), firstText(text) {}

void Scale9Button::init() {
    CaptionButton::init();
    background = contents().add<Scale9Image>(upState_);
    fitTextBoundsToBackground();
    setText(firstText);
}

void Scale9Button::setUpState(const Scale9Textures& value) {
    if (value == upState_)
        return;
    upState_ = value;
    showLook();
}

void Scale9Button::setDownState(const Scale9Textures& value) {
    downState_ = value;
    if (pressed())
        showLook();
}

void Scale9Button::setStyle(std::string_view styleName) {
    const Ref<const Style> style = CssManager::getStyle(styleName);
    if (!style)
        return;
    const TextureManager& skins = TextureManager::getInstance();
    upState_ = skins.cutUiTexture(style->upSkin, style->rect);
    downState_ = skins.cutUiTexture(style->downSkin, style->rect);
    resetPress();
}

void Scale9Button::setSelected(bool value) {
    if (!selectedState)
        return;
    selected_ = value;
    if (!selected_) {
        resetPress();
        return;
    }
    background->setTextures(*selectedState);
    trigger();
}

void Scale9Button::setWidth(double value) {
    background->setWidth(value);
    resetPress();
    fitTextBoundsToBackground();
}

void Scale9Button::setHeight(double value) {
    background->setHeight(value);
    resetPress();
    fitTextBoundsToBackground();
}

void Scale9Button::destory() {
    dispose();
    contents().removeChildren();
    removeChildren();
    selectedState.reset();
}

void Scale9Button::showLook() {
    background->setTextures(pressed() ? downState_ : upState_);
}

// As it shows: a button narrower than its picture is squeezed.
Point Scale9Button::backgroundSize() const {
    return {background->width() * background->scaleX(), background->height()};
}

void Scale9Button::follow(const Touch& touch) {
    if (!selected_) {
        CaptionButton::follow(touch);
    } else if (touch.phase == TouchPhase::ended && !touch.lost) {
        playClick();
        trigger();
    }
}
