#include "ui/widgets/BitmapEx.h"

#include "core/notify/notifications.h"
#include "engine/display/Image.h"
#include "ui/widgets/textureSearch.h"

void BitmapEx::init() {
    Sprite::init();
    addEventListener(TextureEventDefine::TEXTURE_REFILL, {this, &BitmapEx::refill});
}

void BitmapEx::setTexture(Ref<Texture> value) {
    texture_ = std::move(value);
    if (!texture_) {
        removeChild(std::exchange(picture, nullptr));
        return;
    }
    picture = pictureOf(texture_);
    picture->setSize(wantedWidth, wantedHeight);
    if (children().empty() || children().back() != picture)
        addChild(picture);
    if (autoSize_)
        autoAdjustSize();
}

Ref<DisplayObject> BitmapEx::pictureOf(const Ref<Texture>& shown) {
    if (!image)
        image = make<Image>();
    image->setTexture(shown);
    image->readjustSize();
    return image;
}

void BitmapEx::autoSearchTexture(std::string_view pictureName, std::string_view atlasName) {
    if (pictureName.empty())
        return;
    setTexture(textureSearch::find(*this, pictureName, atlasName));
    textureName = pictureName;
    altasName = atlasName;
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
    if (picture)
        picture->setSize(texture_->frame().width, texture_->frame().height);
}

double BitmapEx::width() const {
    return picture ? picture->width() : wantedWidth;
}

double BitmapEx::height() const {
    return picture ? picture->height() : wantedHeight;
}

void BitmapEx::setWidth(double value) {
    wantedWidth = value;
    if (picture)
        picture->setWidth(value);
}

void BitmapEx::setHeight(double value) {
    wantedHeight = value;
    if (picture)
        picture->setHeight(value);
}

void BitmapEx::destory() {
    dispose();
    setTexture(nullptr);
}
