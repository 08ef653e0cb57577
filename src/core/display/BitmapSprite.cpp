#include "core/display/BitmapSprite.h"

#include "core/assets/GAssetsMgr.h"
#include "engine/display/Image.h"

BitmapSprite::~BitmapSprite() {
    releasePicture();
}

void BitmapSprite::init() {
    Sprite::init();
    ChangeImage(std::exchange(path, {}));
}

void BitmapSprite::ChangeImage(std::string_view newPath) {
    if (newPath.empty() || newPath == path)
        return;
    if (!path.empty())
        Dispose();
    path = newPath;
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (assets.hasTexture(path))
        return fill();
    request = std::make_unique<Owner>();
    assets.load({path}, {request.get(), [this] { share(this)->fill(); }});
}

void BitmapSprite::Dispose() {
    removeChildren(true);
    releasePicture();
}

void BitmapSprite::dispose() {
    Dispose();
    Sprite::dispose();
}

void BitmapSprite::fill() {
    const Ref<Texture> texture = GAssetsMgr::getInstance().getTexture(path);
    if (!texture)
        return;
    filled = true;
    addChildAt(make<Image>(texture), 0);
    dispatchEventWith(EVENT_LOAD_COMPLETE);
}

void BitmapSprite::releasePicture() {
    request.reset();
    if (std::exchange(filled, false))
        GAssetsMgr::getInstance().disposeTexture(path);
    path.clear();
}
