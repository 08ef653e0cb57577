/*
 * Turns a path, a name or a ready texture into one child that draws it. Requests by path and by
 * name go through `kept`, whose callbacks look the texture up again, and all ways end in `show`.
 * The wanted size is stored apart from the picture's real one, so it can be set while the holder
 * is empty.
 */
#include "ui/widgets/BitmapEx.h"

#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "ui/widgets/textureSearch.h"

#include <algorithm>

namespace {

constexpr double leastShown = 0.8; // of a picture that is cut to its holder's shape

} // namespace

void BitmapEx::init() {
    Sprite::init();
    addEventListener(TextureEventDefine::TEXTURE_REFILL, {this, &BitmapEx::refill});
}

void BitmapEx::load(std::string_view picturePath, const Handler<>& filled) {
    request(picturePath, false, filled);
}

void BitmapEx::loadFitted(std::string_view picturePath) {
    request(picturePath, true, {});
}

void BitmapEx::request(std::string_view picturePath, bool fit, const Handler<>& filled) {
    if (picturePath.empty())
        return clear();
    // The same request again leaves the picture standing; another path or way of fitting empties
    // the holder at once.
    if (picturePath != path_ || fit != fitted)
        show(nullptr);
    path_ = picturePath;
    textureName.clear();
    fitted = fit;
    whenFilled = filled;
    kept.keep(path_, {this, &BitmapEx::showLoaded});
}

void BitmapEx::showLoaded() {
    if (Ref<Texture> loaded = textureSearch::find(path_, {}).texture; loaded != texture_)
        show(std::move(loaded));
    // The handler is taken out before it runs, so it runs once, and a `load` made inside it can
    // set its own.
    if (texture_)
        std::exchange(whenFilled, {})();
}

void BitmapEx::autoSearchTexture(std::string_view pictureName, std::string_view atlasName) {
    if (pictureName.empty())
        return;
    // `refill` passes views of these two members, so clearing them before the assignment would
    // spoil the arguments.
    textureName = pictureName;
    altasName = atlasName;
    path_.clear();
    fitted = false;
    textureSearch::Found found = textureSearch::find(textureName, altasName);
    show(std::move(found.texture));
    kept.keep(found.asset, {this, &BitmapEx::showNamed});
}

void BitmapEx::showNamed() {
    // A texture that was found at once and is still alive stays; one that is missing or disposed
    // is searched again.
    if (!texture_ || texture_->disposed())
        show(textureSearch::find(textureName, altasName).texture);
}

void BitmapEx::setTexture(Ref<Texture> value) {
    path_.clear();
    textureName.clear();
    fitted = false;
    kept.clear();
    show(std::move(value));
}

void BitmapEx::show(Ref<Texture> value) {
    texture_ = std::move(value);
    if (!texture_) {
        removeChild(std::exchange(picture, nullptr));
        return;
    }
    picture = pictureOf(texture_);
    picture->setPosition(0, 0);
    picture->setSize(wantedWidth, wantedHeight);
    if (children().empty() || children().back() != picture)
        addChild(picture);
    if (fitted)
        fitPicture();
    else if (autoSize_)
        autoAdjustSize();
}

// A picture of nearly the holder's shape loses what is too much of its top or of its sides: a hero in a square frame the
// sky over his head. Any other stands whole in the middle.
void BitmapEx::fitPicture() {
    const double width = texture_->width(), height = texture_->height();
    // In a 100 x 100 holder, a 100 x 120 picture gives 0.83 and 1: it fills at scale 1 and loses
    // its top 20. One of 100 x 200 gives 0.5 and 1: it stands whole as 50 x 100, at x 25.
    const auto [whole, filling] = std::minmax({wantedWidth / width, wantedHeight / height});
    const bool fills = whole >= leastShown * filling;
    const double scale = fills ? filling : whole;
    const double shownWidth = std::min(width, wantedWidth / scale), shownHeight = std::min(height, wantedHeight / scale);
    // `texture_` stays the whole picture, so a later change of size cuts afresh. The result can be
    // dropped because `pictureOf` returns the same child each time.
    pictureOf(Texture::fromTexture(texture_, {(width - shownWidth) / 2, height - shownHeight, shownWidth, shownHeight}));
    picture->setSize(shownWidth * scale, shownHeight * scale);
    picture->setPosition((wantedWidth - picture->width()) / 2, (wantedHeight - picture->height()) / 2);
}

Ref<DisplayObject> BitmapEx::pictureOf(const Ref<Texture>& shown) {
    if (!image)
        image = make<Image>();
    image->setTexture(shown);
    image->readjustSize();
    return image;
}

void BitmapEx::refill() {
    if (textureSearch::namesAPicture(textureName))
        autoSearchTexture(textureName, altasName);
}

void BitmapEx::setAutoSize(bool value) {
    autoSize_ = value;
    autoAdjustSize();
}

void BitmapEx::enableAutoSize(bool wanted) {
    if (wanted)
        setAutoSize(true);
}

void BitmapEx::autoAdjustSize() {
    // The wanted size is left alone, so a later texture shown without auto size gets it.
    if (picture)
        picture->setSize(texture_->frame().width, texture_->frame().height);
}

double BitmapEx::width() const {
    // This can differ from the width that was set: a fitted picture that stands whole may be
    // narrower than its holder.
    return picture ? picture->width() : wantedWidth;
}

double BitmapEx::height() const {
    return picture ? picture->height() : wantedHeight;
}

void BitmapEx::setWidth(double value) {
    wantedWidth = value;
    if (picture && fitted)
        fitPicture();
    else if (picture)
        picture->setWidth(value);
}

void BitmapEx::setHeight(double value) {
    wantedHeight = value;
    if (picture && fitted)
        fitPicture();
    else if (picture)
        picture->setHeight(value);
}

void BitmapEx::dispose() {
    Sprite::dispose();
    kept.onUserDisposed();
}

void BitmapEx::destory() {
    dispose();
    setTexture(nullptr);
}
