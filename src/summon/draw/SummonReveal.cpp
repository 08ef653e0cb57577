/*
 * Runs the effect as a chain of two tweens on one veil: `darken` leads to `brighten`, and that to
 * `end`, 1.4 seconds in all. The circle plays beside it and removes itself when its film is over.
 * `darkening` tells whether the first tween is still running.
 */
#include "summon/draw/SummonReveal.h"

#include "core/display/EffectMovie.h"
#include "core/display/LayerMgr.h"
#include "engine/display/Image.h"
#include "engine/motion/Juggler.h"
#include "engine/motion/Tween.h"
#include "ui/view/veil.h"

namespace {

constexpr double secondsToDarken = 0.6, secondsToClear = 0.8;
constexpr std::string_view circleFile = "Assets/Ui/yingling/effect/zh_circle.atf";
constexpr double circleScale = 2, circleFrameRate = 18;
constexpr Point circleCentre{320, 480};

} // namespace

void SummonReveal::PlayEffect(Handler<> darkest, Handler<> clear) {
    whenDarkest = std::move(darkest);
    whenClear = std::move(clear);
    // A call during the darkening keeps the veil and its tween, and only the handlers are
    // replaced. Once the screen is clearing, a new veil starts from transparent and the earlier
    // `clear` is never called.
    if (!darkening)
        darken();
    playCircle();
}

// Neither handler is called after this, as the tween that would lead to them goes with the veil.
void SummonReveal::stop() {
    darkening = false;
    removeCircle();
    removeVeil();
}

void SummonReveal::darken() {
    removeVeil();
    darkening = true;
    veil = makeVeil(Veil::night);
    veil->name = "revealVeil";
    veil->touchable = false;
    veil->setAlpha(0);
    LayerMgr::EffectLayer->addChild(veil);
    Tween::to(veil.get(), secondsToDarken).fadeTo(1).onComplete = {this, &SummonReveal::brighten};
}

void SummonReveal::brighten() {
    darkening = false;
    // The second tween starts before the handler runs, because the handler may call `stop`, which
    // leaves no veil to fade.
    Tween::to(veil.get(), secondsToClear).fadeTo(0).onComplete = {this, &SummonReveal::end};
    whenDarkest();
}

void SummonReveal::end() {
    removeVeil();
    whenClear();
}

void SummonReveal::playCircle() {
    removeCircle();
    circle = LayerMgr::EffectLayer->add<EffectMovie>();
    circle->touchable = false;
    circle->FrameRate = circleFrameRate;
    circle->IsCenterPivot = true;
    circle->setPosition(circleCentre.x, circleCentre.y);
    circle->setScaleY(circleScale);
    circle->ResetAndPlay(circleFile, 0, false, circleScale);
    circle->addEventListener(EffectMovie::EVENT_COMPLETE, {this, &SummonReveal::removeCircle});
}

void SummonReveal::removeCircle() {
    if (const Ref<EffectMovie> ended = std::exchange(circle, nullptr))
        ended->removeFromParent(true);
}

void SummonReveal::removeVeil() {
    if (const Ref<Image> ended = std::exchange(veil, nullptr)) {
        // The tweens must go first, or they would go on to call `brighten` or `end` for a veil
        // that has been taken away.
        Juggler::getInstance().removeTweens(ended.get());
        ended->removeFromParent(true);
    }
}
