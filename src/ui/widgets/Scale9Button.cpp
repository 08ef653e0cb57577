/*
 * Shows every look on one `Scale9Image`: `showLook` chooses the textures from the grey and pressed
 * states. Selection goes past it, since `setSelected` puts up the selected look directly. While
 * selected, `follow` leaves out the press cycle, and a lifted finger just clicks and triggers.
 */
#include "ui/widgets/Scale9Button.h"

#include "engine/display/Touch.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Scale9Image.h"

namespace {

Scale9Textures cutSkin(const Style& style, std::string_view skin) {
    return TextureManager::getInstance().cutUiTexture(skin, style.rect);
}

} // namespace

// Without a down state both looks are the same. `upState_` is declared first, so it is ready when
// `downState_` copies it.
Scale9Button::Scale9Button(Scale9Textures upState, std::string_view text, std::optional<Scale9Textures> downState)
    : upState_(std::move(upState)), downState_(std::move(downState).value_or(upState_)), firstText(text) {}

// `style` is declared after both textures, so the skins are cut before the argument is moved from.
Scale9Button::Scale9Button(Ref<const Style> style)
    : upState_(cutSkin(*style, style->upSkin)), downState_(cutSkin(*style, style->downSkin)), style(std::move(style)) {}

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
    // Outside a press the new picture is merely stored, and the next press shows it.
    if (pressed())
        showLook();
}

void Scale9Button::setStyle(std::string_view styleName) {
    const Ref<const Style> found = CssManager::getStyle(styleName);
    if (!found)
        return;
    style = found;
    upState_ = cutSkin(*style, style->upSkin);
    downState_ = cutSkin(*style, style->downSkin);
    // Ends a press and, through `showLook`, puts the new skins on the background.
    resetPress();
}

void Scale9Button::setGreyedOut(bool value) {
    if (std::exchange(greyedOut_, value) == value)
        return;
    // A disabled skin shows the state by itself, so no grey is laid over it.
    setGrey(greyedOut_ && !hasDisabledSkin());
    showLook();
}

bool Scale9Button::hasDisabledSkin() const {
    return style && !style->disabledSkin.empty();
}

void Scale9Button::setSelected(bool value) {
    if (!selectedState)
        return;
    // An unchanged value is not filtered out: selecting a selected button sends "triggered" again.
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
    // The disabled skin takes precedence over the pressed look.
    if (greyedOut_ && hasDisabledSkin())
        background->setTextures(cutSkin(*style, style->disabledSkin));
    else
        background->setTextures(pressed() ? downState_ : upState_);
}

// As it shows: a button narrower than its picture is squeezed.
Point Scale9Button::backgroundSize() const {
    // A picture 100 wide squeezed to 60 reports a width of 100 and a scale of 0.6, which gives 60.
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
