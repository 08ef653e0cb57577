/*
 * Shows a unit's clip, picture or text and drives it frame by frame. `setEffect` clears what was
 * there, finds the new look and loads its file if it has one; once that is shown, `start` plays
 * the sound and joins the juggler. From then on `advanceTime` moves the clip and the tween and
 * calls `complete` at the end. A tween therefore stands still while a file is loading.
 */
#include "battle/map/MSUnit.h"

#include "battle/run/CopyScreen.h"
#include "battle/run/StepHandOut.h"
#include "core/assets/clipAnchor.h"
#include "core/sound/SoundMgr.h"
#include "engine/base/numbers.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/MovieClip.h"
#include "engine/motion/Tween.h"
#include "engine/text/TextField.h"
#include "ui/style/TextureManager.h"

#include <cmath>

namespace {

constexpr double tweenSeconds = 1.5;
constexpr double flatCell = 40;

} // namespace

void MSUnit::setEffect(const SceneUnit& unit, bool isNewMap) {
    clearEffect();
    look = lookOf(unit, isNewMap);
    loops = unit.loop;
    slanted = isNewMap;

    const Handler<> loaded{this, [this] {
                               showFrames(asset.textures());
                               start();
                           }};
    if (look.path.empty()) {
        if (unit.kind == UnitType::CAIJI_GAIN)
            showGainIcon(toInt32(parseNumber(unit.key)));
        start();
    } else if (look.isAtlas) {
        asset.loadAtlas(look.path, loaded);
    } else {
        asset.loadPicture(look.path, loaded);
    }
}

void MSUnit::showGainIcon(int gainType) {
    const auto showCoin = [&](std::string_view skin) {
        showFrames({TextureManager::getInstance().requireUiTexture(skin)});
    };
    if (gainType == StepGain::DIAMOND)
        showCoin("CanvasSkin35");
    else if (gainType == StepGain::GOLD)
        showCoin("CanvasSkin29");
    else if (gainType == StepGain::WOOD)
        showCoin("CanvasSkin34");
    else if (gainType == StepGain::EXP)
        show(make<TextField>(48, 28, "EXP", gameFontName, 20, 0xFFFFFF, true));
}

void MSUnit::showFrames(std::vector<Ref<Texture>> frames) {
    const std::optional<Point> anchor = look.isAtlas ? takeAnchor(frames) : std::nullopt;
    if (frames.empty())
        return;
    clip = make<MovieClip>(std::move(frames), StepHandOut::fps());
    clip->loop = loops;
    show(clip, anchor);
}

void MSUnit::show(const Ref<DisplayObject>& shown, std::optional<Point> anchor) {
    const auto half = [](double length) { return std::floor(length / 2); };
    const double width = shown->width(), height = shown->height();
    // Without an anchor a 30 by 60 picture goes to (-15, -60) on a slanted map, with its foot on
    // the unit's position, and to (5, -10) on a flat one.
    const Point at = anchor.value_or(slanted ? Point{half(-width), -height}
                                             : Point{half(flatCell - width), half(flatCell - height)});
    picture = shown;
    picture->setPosition(at.x, at.y);
    // At the bottom, so that children such as the label of `GainUp` stay above it.
    addChildAt(picture, 0);
    onShown(picture->bounds());
}

void MSUnit::start() {
    // Covers a file without frames too: `clip` is then null, and the next `advanceTime` reports
    // the end unless a tween is running.
    endDue = !clip && !loops;
    if (!CopyScreen::isClosed())
        playSound();
    Juggler::getInstance().add(this);
}

void MSUnit::playSound() const {
    if (!look.sound.empty())
        SoundMgr::getInstance().playEffect(look.sound);
    else if (look.soundId > 0)
        SoundMgr::getInstance().playEffect(look.soundId);
}

Tween& MSUnit::tween() {
    if (!ownTween)
        ownTween = make<Tween>(this, tweenSeconds / StepHandOut::multiple);
    return *ownTween;
}

void MSUnit::advanceTime(double seconds) {
    bool ended = std::exchange(endDue, false);
    if (clip && !clip->isComplete()) {
        if (clip->fps() != StepHandOut::fps())
            clip->setFps(StepHandOut::fps());
        clip->advanceTime(seconds);
        ended = clip->isComplete();
    }
    if (ownTween && !ownTween->isComplete()) {
        // The tween was already shortened when it was made: at double speed its 1.5 seconds become
        // 0.75 and pass in 0.375.
        ownTween->advanceTime(seconds * StepHandOut::multiple);
        ended = ownTween->isComplete();
    }
    // Done last, since a listener may remove this unit, as the one in `MapField::showGain` does.
    if (ended)
        complete();
}

void MSUnit::clearEffect() {
    Juggler::getInstance().remove(this);
    removeChild(picture, true);
    picture = clip = nullptr;
    // Only after the picture is gone, since its frames are textures of this asset.
    asset.release();
}

void MSUnit::dispose() {
    clearEffect();
    Sprite::dispose();
}
