/*
 * Puts a close button on the canvas, moves it along with the background's right edge, and turns a
 * finger lifted from it into a CLOSE event.
 */
#include "ui/widgets/Panel.h"

#include "engine/display/TouchEvent.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/ButtonEx.h"

namespace {

constexpr double closeFromRight = 20, closeFromTop = 25;

} // namespace

void Panel::init() {
    Canvas::init();
    const Ref<Texture> skin = TextureManager::getInstance().requireUiTexture("Button_upSkin");
    closeBtn = add<ButtonEx>(skin, " ", skin);
    closeBtn->playsClick = false;
    closeBtn->addTouchListener({this, &Panel::onCloseTouched});
    // Until now the button was missing and background changes passed it by, so it gets its place
    // here.
    onBackgroundChanged();
}

Ref<const Style> Panel::defaultStyle() const {
    return std::make_shared<const Style>(
        Style{.kind = Style::Kind::panel, .name = "PanelNo", .skin = "Panel_backgroundSkin"});
}

void Panel::onBackgroundChanged() {
    if (closeBtn)
        closeBtn->setPosition(background()->width() - closeFromRight, closeFromTop);
}

bool Panel::hasCloseBtn() const {
    return contains(closeBtn.get());
}

void Panel::setHasCloseBtn(bool value) {
    if (!value)
        removeChild(closeBtn);
    else if (closeBtn && !hasCloseBtn())
        addChild(closeBtn);
}

void Panel::onCloseTouched(TouchEvent& event) {
    if (const Touch* touch = event.touch(TouchPhase::ended); touch && !touch->lost)
        dispatchEventWith(CLOSE);
}

void Panel::dispose() {
    // Leaving the parent may drop the last other reference, and `Canvas::dispose` has yet to run.
    const Ref<Panel> held = share(this);
    removeChild(closeBtn, true);
    // From here on, background changes and `setHasCloseBtn(true)` find no button and do nothing.
    closeBtn = nullptr;
    removeFromParent();
    Canvas::dispose();
}
