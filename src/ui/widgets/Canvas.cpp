/*
 * Draws a style's skin as the lowest child. `restyled` reuses the present background or makes one
 * of the other kind, then `drawBackground` puts it at index 0 and calls the subclass's hook. The
 * default style is drawn in `init`.
 */
#include "ui/widgets/Canvas.h"

#include "engine/display/Image.h"
#include "ui/style/CssManager.h"
#include "ui/style/TextureManager.h"
#include "ui/widgets/Scale9Image.h"

namespace {

// The background that there is, when it is of the style's kind; else a new one.
Ref<DisplayObject> restyled(const Ref<DisplayObject>& background, const Style& style) {
    const Ref<Texture> skin = TextureManager::getInstance().requireUiTexture(style.skin);
    if (style.isPlain()) {
        // The cast of a null background gives null too, so the first style takes the same path as
        // a change of kind.
        auto* image = dynamic_cast<Image*>(background.get());
        if (!image)
            return make<Image>(skin);
        image->setTexture(skin);
    } else {
        auto* slices = dynamic_cast<Scale9Image*>(background.get());
        if (!slices)
            return make<Scale9Image>(Scale9Textures(skin, style.rect));
        slices->setTextures({skin, style.rect});
    }
    return background;
}

} // namespace

void Canvas::init() {
    Sprite::init();
    drawBackground(defaultStyle());
}

Ref<const Style> Canvas::defaultStyle() const {
    return std::make_shared<const Style>(Style{.name = "CanvasNo", .skin = "CanvasSkin"});
}

void Canvas::setStyle(std::string_view styleName) {
    if (style && style->name == styleName)
        return;
    // When the name is not found, `style` takes the default's name, so asking for the missing one
    // again repeats the lookup.
    const Ref<const Style> found = CssManager::getStyle(styleName);
    drawBackground(found ? found : defaultStyle());
}

std::string_view Canvas::styleName() const {
    return style ? style->name : std::string_view();
}

void Canvas::drawBackground(Ref<const Style> wanted) {
    // The old background may also be the result, so this comes before it is taken off.
    const Ref<DisplayObject> drawn = restyled(background_, *wanted);
    removeChild(background_);
    style = std::move(wanted);
    background_ = drawn;
    addChildAt(background_, 0);
    onBackgroundChanged();
}

void Canvas::setWidth(double value) {
    // Without a background the value is dropped, not stored for later.
    if (!background_)
        return;
    background_->setWidth(value);
    onBackgroundChanged();
}

void Canvas::setHeight(double value) {
    if (!background_)
        return;
    background_->setHeight(value);
    onBackgroundChanged();
}

void Canvas::dispose() {
    removeChild(background_, true);
    background_ = nullptr;
    style = nullptr;
    Sprite::dispose();
}
