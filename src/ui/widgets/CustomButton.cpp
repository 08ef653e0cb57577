/*
 * Shows an up or a down texture in one image, which is made for the first up texture. A search
 * stores its names, keeps the up picture's asset and fills both looks in the callback; a refill
 * repeats it from the stored names.
 */
#include "ui/widgets/CustomButton.h"

#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "ui/widgets/textureSearch.h"

namespace {

constexpr double usualPressedScale = 0.8;

} // namespace

CustomButton::CustomButton(Ref<Texture> upState, Ref<Texture> downState)
    : upState_(std::move(upState)), downState_(downState ? downState : upState_) {
    // `upState` has been moved from, so the member is tested; `downState_` may hold the up
    // texture, so there it is the parameter.
    if (upState_ && !downState)
        scaleWhenDown = usualPressedScale;
}

void CustomButton::init() {
    PushButton::init();
    addEventListener(TextureEventDefine::TEXTURE_REFILL, {this, &CustomButton::refill});
    if (upState_) {
        showLook();
        return;
    }
    removeTouchListeners();
    setEnabled(false);
    contents().setAlpha(1); // a shell is drawn in full once it is filled
}

void CustomButton::setUpState(Ref<Texture> value) {
    if (!value)
        return;
    upState_ = std::move(value);
    showLook();
}

void CustomButton::setDownState(Ref<Texture> value) {
    if (!value)
        return;
    downState_ = std::move(value);
    showLook();
}

void CustomButton::autoSearchTexture(std::string_view upName, std::string_view downName, std::string_view atlasName) {
    if (upName.empty() || downName.empty())
        return;
    // The names are copied before the old search is replaced, because `refill` passes views into
    // it.
    lastSearch = {std::string(upName), std::string(downName), std::string(atlasName)};
    kept.keep(textureSearch::find(lastSearch.upName, lastSearch.atlasName).asset, {this, &CustomButton::showSearched});
}

void CustomButton::showSearched() {
    // Both setters ignore null, so one look can change while the other, not found, stays.
    setUpState(textureSearch::find(lastSearch.upName, lastSearch.atlasName).texture);
    setDownState(textureSearch::find(lastSearch.downName, lastSearch.atlasName).texture);
}

void CustomButton::dispose() {
    PushButton::dispose();
    kept.onUserDisposed();
}

void CustomButton::refill() {
    if (textureSearch::namesAPicture(lastSearch.upName))
        autoSearchTexture(lastSearch.upName, lastSearch.downName, lastSearch.atlasName);
}

void CustomButton::showLook() {
    if (!upState_)
        return;
    if (!background)
        background = contents().add<Image>(upState_);
    // A shell that was given just an up texture has no down one and shows the up one when pressed
    // too.
    background->setTexture(pressed() && downState_ ? downState_ : upState_);
}

Point CustomButton::backgroundSize() const {
    // Zero by zero for a shell that is not filled yet.
    return background ? Point{background->width(), background->height()} : Point{};
}
