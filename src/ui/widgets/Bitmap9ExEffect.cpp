/*
 * Loads its picture by path and then fades it with tweens that start one another. A flag set on
 * arrival tells disposal whether there is a texture to give back.
 */
#include "ui/widgets/Bitmap9ExEffect.h"

#include "core/assets/GAssetsMgr.h"
#include "core/display/LayerMgr.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"

namespace {

constexpr double firstSize = 100;

} // namespace

Bitmap9ExEffect::Bitmap9ExEffect(std::string_view picturePath, double interval, const Rect& grid)
    : path(picturePath), interval(interval) {
    scale9Rect = grid;
}

void Bitmap9ExEffect::init() {
    Bitmap9Ex::init();
    setSize(firstSize, firstSize);
    LayerMgr::getInstance();
    LayerMgr::GuideLayer->addChild(share(this));
    GAssetsMgr::getInstance().load({path}, {this, &Bitmap9ExEffect::onLoaded});
}

void Bitmap9ExEffect::onLoaded() {
    setTexture(GAssetsMgr::getInstance().getTexture(path));
    holdsPicture = texture() != nullptr;
    setAlpha(0);
    if (holdsPicture)
        pulse();
}

void Bitmap9ExEffect::pulse() {
    // From alpha 0 the tween goes to 1, from 1 to 0, and its end calls this method again until
    // disposal removes it.
    Tween::to(this, interval).fadeTo(alpha() == 0 ? 1 : 0).onComplete = {this, &Bitmap9ExEffect::pulse};
}

void Bitmap9ExEffect::dispose() {
    Juggler::getInstance().removeTweens(this);
    dropHandlers(); // the picture may still be on its way
    setTexture(nullptr);
    // The flag is cleared as it is read, so a second disposal gives nothing back.
    if (std::exchange(holdsPicture, false))
        GAssetsMgr::getInstance().disposeTexture(path);
    Bitmap9Ex::dispose();
}
