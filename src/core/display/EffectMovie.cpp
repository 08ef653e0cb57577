#include "core/display/EffectMovie.h"

#include "core/assets/GAssetsMgr.h"
#include "core/assets/assetFiles.h"
#include "core/assets/clipAnchor.h"
#include "core/log/SLOG.h"
#include "core/time/TimerManage.h"
#include "engine/base/numbers.h"
#include "engine/loop/EventLoop.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/MovieClip.h"
#include "engine/texture/TextureAtlas.h"

EffectMovie::EffectMovie(std::string_view path, double clipScale, std::optional<Point> center)
    : atlasPath(path), clipScale(clipScale), center(path.empty() ? std::nullopt : center) {}

EffectMovie::~EffectMovie() {
    releaseAtlas();
}

void EffectMovie::init() {
    Sprite::init();
    if (!atlasPath.empty())
        ResetAndPlay(std::exchange(atlasPath, {}));
}

void EffectMovie::setSize(double clipWidth, double clipHeight) {
    clipSize = {clipWidth, clipHeight};
}

void EffectMovie::ResetAndPlay(std::string_view path, double newDuration, bool newLoop, double stretchX) {
    if (path.empty())
        return SLOG::ERROR("EffectMovie path error");
    setScaleX(stretchX);
    duration = newDuration;
    loop = newLoop;
    if (!atlasPath.empty())
        dispose();
    atlasPath = path;
    request = std::make_unique<Owner>();
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    if (assets.hasTextureAltas(atlasPath))
        return onAtlasLoaded();
    assets.load({atlasPath, assetFiles::descriptionOf(atlasPath)},
                {request.get(), [this] { share(this)->onAtlasLoaded(); }}, {request.get(), [this] { fail(); }});
}

void EffectMovie::Play() {
    if (failed)
        return fail();
    if (playing || !clip)
        return;
    playing = true;
    addChild(clip);
    Juggler::getInstance().add(clip.get());
    clip->play();
    if (duration > 0)
        TimerManage::getInstance().Add(toInt32(roundHalfUp(duration * 1000)), {this, &EffectMovie::end});
    else if (!loop)
        clip->addEventListener(MovieClip::COMPLETE, {this, &EffectMovie::end});
}

void EffectMovie::Stop() {
    playing = false;
    if (!clip)
        return;
    clip->stop();
    Juggler::getInstance().remove(clip.get());
}

void EffectMovie::pause() {
    playing = false;
    if (clip)
        clip->pause();
}

void EffectMovie::RemoveTimer() {
    TimerManage::getInstance().Remove({this, &EffectMovie::end});
}

void EffectMovie::dispose() {
    playing = false;
    RemoveTimer();
    if (clip)
        clip->removeFromParent(true);
    releaseAtlas();
    Sprite::dispose();
}

void EffectMovie::onAtlasLoaded() {
    GAssetsMgr& assets = GAssetsMgr::getInstance();
    std::vector<Ref<Texture>> frames = assets.getTexturesFromAtlas(atlasPath, {});
    const std::optional<Point> anchor = takeAnchor(frames);
    if (frames.empty()) {
        SLOG::ERROR("EffectMovie has no frames: " + atlasPath);
        return fail();
    }
    clip = make<MovieClip>(std::move(frames), FrameRate);
    assets.getTextureAtlas(atlasPath); // the clip's reference
    clip->loop = loop;
    placeClip(anchor);
    Play();
}

// Later, since listeners are added after the call that starts an effect.
void EffectMovie::fail() {
    failed = true;
    EventLoop::getInstance().post({request.get(), [this] { share(this)->reportFailure(); }});
}

void EffectMovie::reportFailure() {
    dispatchEventWith(EVENT_FAILED);
    if (failed && (duration > 0 || !loop))
        dispatchEventWith(EVENT_COMPLETE);
}

void EffectMovie::placeClip(std::optional<Point> anchor) {
    const Point half{clip->width() / 2, clip->height() / 2};
    if (ForceToCenter || (IsCenterPivot && !anchor))
        clip->setPosition(-half.x, -half.y);
    else if (anchor)
        clip->setPosition(anchor->x, anchor->y);
    if (center)
        setPosition(center->x - half.x, center->y - half.y);
    clip->setScale(clipScale);
    if (clipSize)
        clip->setSize(clipSize->x, clipSize->y);
}

void EffectMovie::end() {
    playing = false;
    RemoveTimer();
    clip->removeEventListeners(MovieClip::COMPLETE);
    removeChild(clip);
    dispatchEventWith(EVENT_COMPLETE);
}

void EffectMovie::releaseAtlas() {
    request.reset();
    failed = false;
    if (std::exchange(clip, nullptr))
        GAssetsMgr::getInstance().disposeTexture(atlasPath);
    atlasPath.clear();
}
